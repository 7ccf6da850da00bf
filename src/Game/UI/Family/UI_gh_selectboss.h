#pragma once

#include "Game/UI/MapFight/StageMap.h"
#include "message/MsgFamily.h"

// The map of a chapter of the family's dungeon, with what the family has already done to each stage. Opened with a
// `FamilyChapter`, or, after a battle, with a `ChapterMap`.
class UI_gh_selectboss : public StageMap
{
public:
	void create() override;
	void onClose() override; // back to the list of chapters

protected:
	void dress(StageFigure &figure, int stage) override;
	void tapStage(int stage) override;

private:
	Point startingPlace(const FuBenCfg &record) const;
	FamilyChapter::Stage stateOf(int stage) const; // from 1

	FamilyChapter chapter;
};
