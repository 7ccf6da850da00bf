#pragma once

#include "Game/UI/MapFight/StageMap.h"

// The dungeon (`ActiveDungeon`) whose map opens, and where its picture stands.
struct ActDunMap
{
	int huodongid = 0;
	Point position = {};
};

int chapterOf(int dungeon); // 0 for what has no chapter

// The map of an activity dungeon: five stages, each with the level that it is made for. Opened with an `ActDunMap`.
class ActDun_BossSelect : public StageMap
{
public:
	void create() override;
	void onClose() override; // back to the list of dungeons

protected:
	void dress(StageFigure &figure, int stage) override;
	void tapStage(int stage) override;

private:
	ActDunMap map;
};
