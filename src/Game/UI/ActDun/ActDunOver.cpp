/*
 * Fills the result screen from the ActDunFailed that it was opened with. Its text takes the first
 * of three labels, enlarged, and the other two are emptied. The reward strip is filled first and
 * centred afterwards.
 */
#include "Game/UI/ActDun/ActDunOver.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/FightSession.h"
#include "platform/widget/ListView.h"

void ActDunOver::create()
{
	ResultScreen::create();
	SoundManager::playEffect("sound/uiEffect/eff_battle_win.mp3");
	showResult("ui_family_shengli", "bglayer", ResultTitle::dungeon, 30);
	ActDunFailed over = given<ActDunFailed>();
	Widget &words = widget("l_1"); // one line in place of three
	words.at = {};
	words.setFontSize(35);
	words.setText(over.str);
	setText("l_2", "");
	setText("l_3", "");
	auto &list = widget<ListView>("list");
	list.setHorizontal(true);
	list.setGap(-22); // five are whole
	fillRewardStrip(list, createObjs(over.objs));
	centerStrip(list);
	shareOnTap("bt_fenxiang");
	onTap("bt_sure", [this] { confirm(); });
}
