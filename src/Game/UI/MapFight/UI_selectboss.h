#pragma once

#include "Game/UI/MapFight/StageMap.h"

// The map of a story chapter or of its elite twin, opened with a `ChapterMap`.
class UI_selectboss : public StageMap
{
public:
	void create() override;
	void onClose() override; // back to the list of chapters

protected:
	void dress(StageFigure &figure, int stage) override;
	void tapStage(int stage) override;

private:
	int nextStage() const;
	void addRewardChest();
	bool isElite() const;

	int chapterId = 0;
	bool outdated = false; // a victory may have been lost on its way: the next news of the stages hold the truth
};
