/*
 * Shows a chapter as a map whose stages are locked, being fought or cleared. create takes the
 * chapter from the account or from what the form was opened with, and dress, tapStage and
 * startingPlace all read it through stateOf. A tap on a fought stage asks the server for its
 * details. The form closes the chapter list when it opens, and onClose opens that list again.
 */
#include "Game/UI/Family/UI_gh_selectboss.h"

#include "Game/tables/Rules.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "message/Account.h"
#include "message/ids/Family.h"
#include "message/Request.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"
#include "platform/widget/LoadingBar.h"
#include "platform/widget/MyGui.h"

enum StageState
{
	locked = 0,
	fought = 1,
	cleared = 2,
};

void UI_gh_selectboss::create()
{
	front().close("UI_family_fuben");
	chapter = account<MsgFamily>().m_familySubFubenData;
	// A chapter handed over on opening wins. After a battle only a ChapterMap comes, and the
	// account's copy stays in use.
	if (auto *opened = ifGiven<FamilyChapter>())
		chapter = *opened;
	const FuBenCfg &record = recordOrEmpty<FuBenCfg>(chapter.id);
	showMap("ui_familyselect_boss", record, startingPlace(record));
	onTap("bt_shanghai", [id = chapter.id] { request(SEND_FAMILY, C_GUILD_DAMAGE_RANK).i(id).send(); });
	layer->make<Particles>("particle/pe_fb_yinghua.plist").at = {VogWinCenterX(), VogGetWinSize().height};
}

void UI_gh_selectboss::onClose() { open("UI_family_fuben", account<MsgFamily>().m_familyFubenData); }

FamilyChapter::Stage UI_gh_selectboss::stateOf(int stage) const
{
	// Stages count from 1, so stage 1 reads element 0 and a stage of 0 must not be passed. One
	// beyond the list gets a default Stage.
	return stage <= int(chapter.stages.size()) ? chapter.stages[size_t(stage) - 1] : FamilyChapter::Stage();
}

// The first stage that is still closed stands in the middle, so that the one being fought lies below it.
Point UI_gh_selectboss::startingPlace(const FuBenCfg &record) const
{
	auto *before = ifGiven<ChapterMap>();
	int stage = 1;
	// Stops at the first locked stage or at the last one of the record: with 1 and 2 open and 3
	// locked it ends at 3.
	while (record.stage(stage + 1) && stateOf(stage).state != locked)
		stage++;
	// With no locked stage left to centre on, the map returns to where it stood before the battle.
	if (before && stateOf(stage).state != locked)
		return before->position;
	// With the window's centre at 568, a stage at 900 shifts the map by -332, while one at 300
	// would give 268 and is held at 0.
	return record.stage(stage) ? Point{0, std::min(0.0f, VogWinCenterY() - float(record.stage(stage)->y))} : Point();
}

// How much of the stage's life the family has taken.
static std::shared_ptr<Widget> progressBar(int progress)
{
	auto bar = MyGui::createFrom({{"bar", "xuetiao"},
								  {"skin", "bar/gold"},
								  {"size", {130, 24}},
								  {"in", {{{"label", "jindu"}, {"skin", "text/count"}, {"letters", 20}}}}});
	// Progress comes in hundredths of a percent: 4550 fills the bar to 45.5.
	dynamic_cast<LoadingBar &>(*bar).setPercent(float(progress) / 100);
	setText(*bar, "jindu", valueExchange(progress, 1));
	return bar;
}

void UI_gh_selectboss::dress(StageFigure &figure, int stage)
{
	figure.addAbovePlate(std::make_shared<Image>("UIRes/fubenxuanze/banzi_td.png"));
	auto [state, progress] = stateOf(stage);
	if (state == locked)
		return figure.hide();
	if (state == cleared)
		return;
	figure.await(true);
	auto bar = progressBar(progress);
	bar->at = {80, 40};
	figure.add(bar, 4);
}

void UI_gh_selectboss::tapStage(int stage)
{
	int state = stateOf(stage).state;
	if (state == fought)
		request(SEND_FAMILY, C_GUILD_ASK_MAP_INFO).i(chapter.id).i(stage - 1).send();
	if (state == cleared)
		front().toast("已打通此关卡!");
	comeBackTo(name, [id = chapter.id](Point position) { return ChapterMap{id, position}; });
}
