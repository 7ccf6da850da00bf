/*
 * Shows one stage before its battle and sends the request to fight it or to sweep it. `create`
 * fills the board from the `StageInfo` it was given; later news of the same stage only replaces
 * `info` and redraws through `refresh`. Stages count from 1 in `info` but from 0 in the two fight
 * requests, so both subtract 1.
 */
#include "Game/UI/MapFight/UI_mapfightzhunbei.h"

#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/MapFight/StageFigure.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "message/Changes.h"
#include "message/ids/Fight.h"
#include "message/Request.h"
#include "sdk/Tracking.h"

void UI_mapfightzhunbei::create()
{
	PopUp::create();
	z = std::max(z, 1);
	info = given<StageInfo>();
	ShownRewards drops = createObjs(info.drops);
	growFrom({0, 0}, pickLayout(drops.size(), {"ui_zhandouzhunbei_fuben", "ui_zhandouzhunbei_fuben_two_lines",
											   "ui_zhandouzhunbei_fuben_three_lines"}));
	const FuBenCfg *chapter = getFuBenCfg(info.m_fubenId);
	const StageCfg *stage = chapter ? chapter->stage(info.m_fightIndex) : nullptr;
	setText("name", stage ? stage->name : "");
	if (stage)
		lookOver(widget("bglayer"), stage->card);
	setNumber("Label_868", info.m_use);
	fillRewardGrid(*layer, "list", drops, RewardCount::none);
	refresh();

	onTap("bt_sure", [this] { fight(); });
	onTap("bt_fenxiang", [this] {
		request(SEND_FIGHT, C_FIGHT_CHAPTER_FAST).i(info.m_fubenId).i(int(int64_t(info.m_fightIndex) - 1)).send();
	});
	on<StageInfo>([this](const StageInfo &news) { take(news); });
	// After a new login a visible board asks for its stage again, and the news that follows goes
	// through `take`.
	on<LoggedInAnew>([this] {
		if (layer->visible)
			askStage(info.m_fubenId, int(int64_t(info.m_fightIndex)));
	});
}

void UI_mapfightzhunbei::refresh()
{
	// With `m_num` 10 and `m_curnum` 3 this reads "7/10".
	setText("Label_865", std::to_string(int64_t(info.m_num) - info.m_curnum) + "/" + std::to_string(info.m_num));
	countDown(widget("bt_fenxiang"), info.m_time, {.atZero = "扫荡"});
}

// Another stage gets a board of its own, and so does any while this one lies hidden under a map.
void UI_mapfightzhunbei::take(const StageInfo &news)
{
	if (layer->visible && news.m_fubenId == info.m_fubenId && news.m_fightIndex == info.m_fightIndex) {
		info = news;
		refresh();
		return;
	}
	closeForm();
	open(name, news);
}

void UI_mapfightzhunbei::fight() const
{
	request(SEND_FIGHT, C_FIGHT_CHAPTER).i(info.m_fubenId).i(int(int64_t(info.m_fightIndex) - 1)).send();
	// Stage 2 of chapter 70000 sends step 29; other chapters send none.
	static const int steps[] = {17, 29, 42};
	if (info.m_fubenId == 70000 && info.m_fightIndex >= 1 && info.m_fightIndex <= 3)
		sendLogInfo(steps[info.m_fightIndex - 1]);
}
