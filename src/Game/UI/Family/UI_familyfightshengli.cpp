/*
 * Builds the result screen of a dungeon fight from the FamilyDungeonOver it was opened with: three
 * lines of text, the rewards, and buttons to share and to confirm.
 */
#include "Game/UI/Family/UI_familyfightshengli.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/FightSession.h"

void UI_familyfightshengli::create()
{
	ResultScreen::create();
	SoundManager::playEffect("sound/uiEffect/eff_battle_win.mp3");
	FamilyDungeonOver over = given<FamilyDungeonOver>();
	ShownRewards rewards = createObjs(over.objs);
	// The number of rewards chooses the layout, so they have to be created before anything is
	// shown.
	showResult(pickLayout(rewards.size(), {"ui_family_shengli", "ui_family_shengli_adapt_1"}), "biankuang",
			   ResultTitle::dungeon, 30);
	setText("l_1", over.str1);
	setText("l_2", over.str2);
	setText("l_3", over.str3);
	fillRewardGrid(*layer, "list", rewards, RewardCount::brief, true);
	shareOnTap("bt_fenxiang");
	onTap("bt_sure", [this] { confirm(); });
}
