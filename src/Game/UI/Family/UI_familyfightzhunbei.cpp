/*
 * Presents one dungeon stage from a StageInfo and sends the request to fight it. The number of
 * drops picks one of three layouts, and the figure appears only if the tables know the stage.
 */
#include "Game/UI/Family/UI_familyfightzhunbei.h"

#include "Game/tables/Tables.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/MapFight/StageFigure.h"
#include "message/ids/Family.h"
#include "message/MsgFight.h"
#include "message/Request.h"

void UI_familyfightzhunbei::create()
{
	PopUp::create();
	// Set before the form is shown, because GameUIManager sorts the open forms by z as it inserts
	// this one.
	z = std::max(z, 1);
	StageInfo info = given<StageInfo>();
	ShownRewards drops = createObjs(info.drops);
	growFrom({0, 0}, pickLayout(drops.size(), {"ui_zhandouzhunbei_fuben", "ui_zhandouzhunbei_fuben_two_lines",
											   "ui_zhandouzhunbei_fuben_three_lines"}));
	const StageCfg *stage = recordOrEmpty<FuBenCfg>(info.m_fubenId).stage(info.m_fightIndex);
	int64_t left = int64_t(info.m_num) - info.m_curnum;
	setText("name", stage ? stage->name : "");
	if (stage)
		lookOver(widget("bglayer"), stage->card);
	setNumber("Label_868", info.m_use);
	setText("Label_865", std::to_string(left) + "/" + std::to_string(info.m_num));
	Widget &sweep = widget("bt_fenxiang"), &fight = widget("bt_sure"); // here nothing is swept
	sweep.visible = false;
	// Centres the remaining button between the two places: with boxes at 100 and 300 it moves left
	// by 100, to 200.
	fight.at.x -= (fight.box().x - sweep.box().x) / 2;
	fillRewardGrid(*layer, "list", drops, RewardCount::none);
	onTap("bt_sure", [this, info, left] {
		if (left <= 0)
			return front().toast("主人，挑战次数不足了哦！");
		closeForm();
		// The tables count stages from 1 and the request from 0, so stage 3 goes out as 2.
		request(SEND_FAMILY, C_GUILD_CHAPTER_PK).i(info.m_fubenId).i(int64_t(info.m_fightIndex) - 1).send();
	});
}
