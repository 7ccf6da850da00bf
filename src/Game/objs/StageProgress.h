#pragma once

#include <array>
#include <map>
#include <vector>

// How far a stage is.
enum ChapterState
{
	ChapterState_Close = 0,
	ChapterState_Appear = 1, // just revealed: the map shows it and makes it First
	ChapterState_First = 2,	 // open and never fought
	ChapterState_Open = 3,
	ChapterState_Over = 4, // cleared; for the reward of a chapter: claimed
};

// One stage's new state, told to the stage maps at once.
struct StageChanged
{
	int chapterId;
	int index; // from 1
	int state;
};

// A chapter that has just been revealed; the open list of chapters shows its banner.
struct ChapterRevealed
{
	int chapterId;
};

struct BigStageInfo
{
	int cleared = 0;
	bool opened = false;
	bool allCleared = false;
};

// How far the player has come in every chapter: the state of each stage and of the reward for the whole chapter. The
// server sends it whole after login and change by change afterwards. Story chapters are numbered from 70000, elite
// chapters from 71001, both without gaps.
class StageProgress
{
public:
	static constexpr int slots = 30;
	static constexpr int stages = 20;
	static constexpr int rewardSlot = 30;
	static constexpr int unset = -1;
	using Chapter = std::array<int, slots>; // the state of stage i stands at i - 1

	// Replaces everything.
	void setAll(std::map<int, Chapter> save);

	// Takes one change. What it brings to light waits for its turn: the banner of a new chapter, the dialogue after the
	// first victory.
	void ChapterSaveChange(int chapterId, int index, int state);

	int getChapterState(int chapterId, int index) const;

	// The stage to show first on the chapter's map, from 1.
	int getLastChapyer(int chapterId) const;

	// What the list of chapters says about one.
	BigStageInfo getBigStageInfo(int chapterId) const;

	// The chapters to list: all that are open and the next one.
	std::vector<int> getOpenFuBen() const { return openFrom(70000); }
	std::vector<int> getOpenFuBen_JingYing() const { return openFrom(71001); }

	// Whether an open story chapter has a stage left to play.
	bool HasNewFuBen() const;

	// Whether the last stage of the chapter is cleared, and whether its reward was claimed.
	bool IsStageOver(int chapterId) const;
	bool IsStageRewardOver(int chapterId) const { return getChapterState(chapterId, rewardSlot) == ChapterState_Over; }

private:
	const Chapter *find(int chapterId) const;
	std::vector<int> openFrom(int chapterId) const;

	std::map<int, Chapter> chapters;
};

// The progress of this run. It outlives the account: the next login replaces it.
StageProgress &stageProgress();
