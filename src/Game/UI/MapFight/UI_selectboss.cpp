/*
 * Builds the map of one chapter, dresses its stages by their progress and keeps the reward chest
 * in step with it. `create` sets `chapterId` before the map is shown, since the methods for stages
 * and chest look everything up by it. A new login only marks the map as outdated; the stages are
 * added again when the next `StagesChanged` comes.
 */
#include "Game/UI/MapFight/UI_selectboss.h"

#include "Game/CmdRuner.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "message/Changes.h"
#include "message/Front.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "sdk/Tracking.h"

constexpr int firstChapter = 70000;

// Counts that the map was reached, once for each time that the player set out for it from the home screen.
static void countArrival()
{
	// If `checkLogInfo` holds for 14 but not for 15, step 15 is sent and the loop ends, so one
	// visit sends one step at most.
	for (int setOut : {14, 26, 39})
		if (checkLogInfo(setOut) && !checkLogInfo(setOut + 1))
			return sendLogInfo(setOut + 1);
}

void UI_selectboss::create()
{
	ChapterMap opened = given<ChapterMap>();
	chapterId = opened.m_fubenId;
	const auto &chapter = recordOrEmpty<FuBenCfg>(chapterId);
	showMap("ui_select_boss", chapter, opened.position);
	// 0 means that no stage waits, and the map isn't moved.
	if (int next = nextStage())
		bringIntoView(next);
	if (chapterId == firstChapter)
		countArrival();

	addRewardChest();
	on<LoggedInAnew>([this] { outdated = true; });
	// The flag is cleared as it is read, so one login rebuilds the stages once. The handler holds
	// a reference to the chapter's record, which must outlast it.
	on<StagesChanged>([this, &chapter] {
		if (std::exchange(outdated, false))
			addStages(chapter);
	});
	onTap("bt_wei", [this] { open("UI_weituo", ChapterLetter{chapterId}); });
	on<ChapterRevealed>([](const ChapterRevealed &news) { queueForm("ChapterBanner", news); });
	if (chapterId != 70001 && chapterId != 70002)
		layer->make<Particles>("particle/pe_fb_yinghua.plist").at = {VogWinCenterX(), VogGetWinSize().height};
}

bool UI_selectboss::isElite() const
{
	// A chapter without a record counts as not elite.
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	return chapter && chapter->kind() == ChapterKind::Elite;
}

void UI_selectboss::onClose() { open(isElite() ? "UI_jy_fubenSelect" : "UI_fubenSelect"); }

// ---- the stages ----

void UI_selectboss::dress(StageFigure &figure, int stage)
{
	if (isElite())
		figure.addAbovePlate(std::make_shared<Image>("UIRes/fubenxuanze/banzi_jy.png"));
	switch (stageProgress().getChapterState(chapterId, stage)) {
	case ChapterState_Close:
		return figure.hide();
	case ChapterState_Appear:
		// Saving the next state along with the reveal makes it happen once: the next time this
		// stage is dressed it is in `ChapterState_First` and waits instead.
		stageProgress().ChapterSaveChange(chapterId, stage, ChapterState_First);
		return figure.reveal();
	case ChapterState_First:
		return figure.await(true);
	case ChapterState_Over:
		return;
	default:
		figure.await(false);
	}
}

// The stage that waits for its first victory, if one does.
int UI_selectboss::nextStage() const
{
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	// Stages count from 1, and the first number without a stage ends the search. A missing chapter
	// gives 0 as well.
	for (int stage = 1; chapter && chapter->stage(stage); stage++) {
		int state = stageProgress().getChapterState(chapterId, stage);
		if (state == ChapterState_First || state == ChapterState_Open)
			return stage;
	}
	return 0;
}

void UI_selectboss::tapStage(int stage)
{
	static const int steps[] = {16, 28, 41};
	if (chapterId == firstChapter && stage <= 3)
		sendLogInfo(steps[stage - 1]);
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	const std::string &talk = chapter->stage(stage)->scriptqian;
	// The script plays only while the stage waits for its first victory, so later taps go straight
	// to the question below.
	if (stageProgress().getChapterState(chapterId, stage) == ChapterState_First && !talk.empty())
		front().runScript("script/" + talk, nullptr);
	// The lambda copies the chapter's number, so it doesn't need this form when the queue runs it.
	queueFunction([chapter = chapterId, stage] { askStage(chapter, stage); });
}

// ---- what clearing the chapter brings ----

// The chest on the button is shut until the chapter is cleared, then open and full, at last open and empty.
void UI_selectboss::addRewardChest()
{
	Widget &button = widget("bt_tongguanjiangli");
	auto &empty = button.make<Sprite>("UIRes/UIProject/UI_res/UI_button_spc/tongguanjiangli_over.png");
	empty.at = {0, -2};
	empty.setScale(0.64f);
	Node &full = addArmature(button, "uieffect/effect_baoxiang", 2, {0, -4});
	full.setScale(0.4f);

	// Exactly one of the three chests is visible. A claimed reward outweighs a cleared chapter,
	// and "chest", the shut one, remains when neither holds.
	auto show = [this, &empty, &full] {
		bool claimed = stageProgress().IsStageRewardOver(chapterId);
		empty.visible = claimed;
		full.visible = !claimed && stageProgress().IsStageOver(chapterId);
		setVisible("chest", !empty.visible && !full.visible);
	};
	show();
	on<StagesChanged>(show);
	// Empties the chest as soon as the reward is claimed, without waiting for `StagesChanged`. The
	// reward board calls it later, so both nodes are held as `Ref` and tested before use.
	auto claim = [empty = Ref<Node>(empty), full = Ref(full)] {
		if (empty)
			empty->visible = true;
		if (full)
			full->visible = false;
	};
	button.onTap([this, &button, claim] {
		open("UI_tongguanjiangli", ChapterReward{chapterId, button.toWindow({}), claim});
	});
}
