/*
 * Fills the two screens that end a fight over a stall, with a key to fight again and one to
 * confirm.
 */
#include "Game/UI/Beach/StallResults.h"

#include "engine/SoundManager.h"
#include "Game/Fight/Fight.h"
#include "message/MsgFight.h"

void UI_beach_result_win::create()
{
	ResultScreen::create();
	SoundManager::playEffect("sound/uiEffect/eff_battle_win.mp3");
	showResult("ui_beach_result_win", "biankuang", ResultTitle::victory, 30);
	// Type 0 means that the stall itself was taken, any other that a helper was won.
	bool stall = given<BeachResult>().type == 0;
	setText("label_tips", stall ? "恭喜您占领了此摊位！" : "恭喜您成功抢到了摊位助手！");
	onTap("btn_replay", Fight_Again);
	onTap("btn_sure", [this] { confirm(); });
}

void UI_beach_result_lose::create()
{
	ResultScreen::create();
	showDefeat("ui_beach_result_lose");
	// Without a message, the text already in the label stays.
	if (auto *defeat = ifGiven<Defeat>(); defeat && !defeat->msg.empty())
		setText("Label", defeat->msg);
	onTap("btn_replay", Fight_Again);
	onTap("btn_sure", [this] { confirm(); });
}
