/*
 * Shows an exploration boss with its remaining health, rewards and possible drops, and offers to
 * fight, give up, leave or let the fight start by itself. The boss arrives as the opening value
 * and is copied into the handlers that need it, so they keep no tie to a local of create.
 */
#include "Game/UI/Discovery/UI_zhandouzhunbei.h"

#include "Game/Fight/Fight.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Discovery/FightAlone.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "Game/UI/MapFight/StageFigure.h"
#include "message/ids/Explore.h"
#include "message/MsgExplore.h"

void UI_zhandouzhunbei::create()
{
	PopUp::create();
	z = std::max(z, 1);
	auto boss = given<ExploreBossFight>();
	// The number of drops picks the layout, so they are made before anything is shown.
	ShownRewards drops = createObjs(boss.rewardItems);
	show(pickLayout(drops.size(), {"ui_zhandouzhunbei_weituo", "ui_zhandouzhunbei_weituo_two_lines",
								   "ui_zhandouzhunbei_weituo_three_lines"}));
	lookOver(widget("board"), boss.bossId);
	setText("name", boss.bossName);
	setText("Label_865", std::to_string(boss.challegeLeftHp) + "%");
	setNumber("Label_946", boss.gold_num);
	setNumber("Label_948", boss.gouyu_num);
	setVisible("list", true);
	fillRewardGrid(*layer, "list", drops, RewardCount::none);

	onTapByHand(*this, "bt_sure", [boss] {
		clearFightHooks();
		request(SEND_EXPLORE, C_EXPLORE_FIGHT).i(boss.dunId).send();
	});
	onTapByHand(*this, "bt_fenxiang", [boss] {
		offerToGiveUp([boss] { request(SEND_EXPLORE, C_EXPLORE_CLICK_GIVEUP).i(boss.cardPos).send(); });
	});
	onTapByHand(*this, "tuichu", [] { GameUIManager::returnToUI("MainUI"); });
	// This request is only built here, without send(); fightAlone receives it together with the
	// delay.
	fightAlone(*this, AutoExplore::autoTimeDelay, request(SEND_EXPLORE, C_EXPLORE_FIGHT_AUTO).i(boss.dunId));
}
