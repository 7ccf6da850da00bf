/*
 * Keeps one row of slots per chapter and answers from it what is open, cleared or claimed. The
 * server's save replaces all rows, while a single change writes one slot; both then announce
 * StagesChanged. Loops over stages stop at the first unset slot, and a chapter without a row
 * counts as closed.
 */
#include "Game/objs/StageProgress.h"

#include "Game/tables/Tables.h"
#include "message/Changes.h"
#include "message/Present.h"

StageProgress &stageProgress()
{
	static StageProgress progress;
	return progress;
}

// How many stages the chapter's record has; 0 without a record.
static int stageCount(int chapterId)
{
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	return chapter ? std::min(int(chapter->subfuben.size()), StageProgress::stages) : 0;
}

static void revealChapter(int chapterId)
{
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	if (chapter && chapter->kind() == ChapterKind::Elite)
		present("UI_jy_selectboss", ChapterRevealed{chapterId});
	else if (chapter && chapter->kind() == ChapterKind::Story)
		present("UI_selectboss", ChapterRevealed{chapterId});
}

static void playAfterStage(int chapterId, int index)
{
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	const StageCfg *stage = chapter ? chapter->stage(index) : nullptr;
	if (stage && !stage->scripthou.empty())
		front().runScript("script/" + stage->scripthou, nullptr);
}

void StageProgress::setAll(std::map<int, Chapter> save)
{
	chapters = std::move(save);
	changed(StagesChanged{});
}

void StageProgress::ChapterSaveChange(int chapterId, int index, int state)
{
	if (index < 1 || index > slots)
		return;
	// A chapter first heard of through a single change gets its other slots unset, so loops over
	// its stages stop there instead of taking them for closed ones.
	Chapter fresh;
	fresh.fill(unset);
	int &held = chapters.try_emplace(chapterId, fresh).first->second[index - 1];
	// Has to be worked out before the slot is overwritten: going from 2 to 4 is a first victory,
	// while a 4 that is sent again is not.
	bool firstClear = state == ChapterState_Over && (held == ChapterState_Open || held == ChapterState_First);
	held = state;

	// Both calls run later from the queue, so they capture the ids by value.
	if (state == ChapterState_Appear && index == 1)
		front().queue([=] { revealChapter(chapterId); });
	else if (firstClear && index <= stages)
		front().queue([=] { playAfterStage(chapterId, index); });
	front().tellAll(StageChanged{chapterId, index, state});
	changed(StagesChanged{});
}

const StageProgress::Chapter *StageProgress::find(int chapterId) const
{
	auto found = chapters.find(chapterId);
	return found == chapters.end() ? nullptr : &found->second;
}

int StageProgress::getChapterState(int chapterId, int index) const
{
	const Chapter *chapter = find(chapterId);
	if (!chapter || index < 1 || index > slots || (*chapter)[index - 1] == unset)
		return ChapterState_Close;
	return (*chapter)[index - 1];
}

int StageProgress::getLastChapyer(int chapterId) const
{
	int count = stageCount(chapterId);
	if (!find(chapterId) || count == 0)
		return 1;
	// Ends at the first closed stage or, if none is closed, at the last one: with 1 to 3 open and
	// 4 closed the answer is 4.
	int index = 1;
	while (index < count && getChapterState(chapterId, index) != ChapterState_Close)
		index++;
	return index;
}

BigStageInfo StageProgress::getBigStageInfo(int chapterId) const
{
	const Chapter *chapter = find(chapterId);
	if (!chapter)
		return {};
	int cleared = 0;
	for (int i = 0; i < stages && (*chapter)[i] != unset; i++)
		cleared += (*chapter)[i] == ChapterState_Over;
	int count = stageCount(chapterId);
	return {cleared, (*chapter)[0] != ChapterState_Close, count > 0 && cleared == count};
}

std::vector<int> StageProgress::openFrom(int chapterId) const
{
	std::vector<int> ids = {chapterId};
	// The body raises the id, so the loop's last clause already looks up the next chapter. With
	// 70000 and 70001 open and 70002 closed, all three are listed.
	for (auto chapter = find(chapterId); chapter && (*chapter)[0] != ChapterState_Close; chapter = find(chapterId))
		if (getFuBenCfg(++chapterId)) // the last one has no next
			ids.push_back(chapterId);
	return ids;
}

bool StageProgress::HasNewFuBen() const
{
	int id = 70000;
	for (auto chapter = find(id); chapter && (*chapter)[0] != ChapterState_Close; chapter = find(++id)) {
		// Ends before the reward slot, so an unclaimed reward doesn't count as new.
		for (int i = 0; i < stages && (*chapter)[i] != unset; i++) {
			if ((*chapter)[i] != ChapterState_Close && (*chapter)[i] != ChapterState_Over)
				return true;
		}
	}
	return false;
}

bool StageProgress::IsStageOver(int chapterId) const
{
	int count = stageCount(chapterId);
	return count > 0 && getChapterState(chapterId, count) == ChapterState_Over;
}
