/*
 * Shows a lost battle with the server's message and four shortcuts to other screens. `showDefeat`
 * takes the layout's name, so a derived screen can use its own and still get the shortcuts. The
 * shortcuts leave by `leaveFor`, while "bt_sure" goes through `confirm` alone.
 */
#include "Game/UI/MapFight/UI_zhandoushibai.h"

#include "engine/SoundManager.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Player.h"
#include "Game/UI/GameUIManager.h"
#include "message/Front.h"
#include "message/ids/Activity.h"
#include "message/MsgFight.h"
#include "message/Request.h"
#include "platform/widget/Button.h"

constexpr int jewelLevel = 35;

void UI_zhandoushibai::create()
{
	ResultScreen::create();
	showDefeat("ui_zhandoushibai");
	// A snatch says more below what all defeats say.
	bool snatch = std::holds_alternative<SnatchResult>(shownFight()->overdata);
	// Without a message the layout keeps its own words.
	if (auto *defeat = ifGiven<Defeat>(); defeat && !defeat->msg.empty())
		setText(snatch ? "textInfo" : "Label", defeat->msg);
	onTap("bt_sure", [this] { confirm(); });
}

void UI_zhandoushibai::showDefeat(const std::string &layout)
{
	SoundManager::playEffect("sound/uiEffect/eff_battle_failed.mp3");
	showResult(layout, "bglayer", ResultTitle::defeat);
	addShortcuts();
}

// The battle closes without a way back to its map: the player goes elsewhere.
void UI_zhandoushibai::leaveFor(const std::function<void()> &go)
{
	// The function for the battle's end is emptied before `confirm`, and `go` comes last, so that
	// its screen opens after the return to "MainUI".
	Fight_SetOverFun({});
	confirm();
	GameUIManager::returnToUI("MainUI");
	go();
}

void UI_zhandoushibai::addShortcuts()
{
	auto leadTo = [this](const char *button, const char *form) {
		onTap(button, [this, form] { leaveFor([form] { open(form); }); });
	};
	leadTo("bt_1", "UI_teamList");
	leadTo("bt_2", "UI_equip");
	onTap("bt_3", [this] {
		// Below the level the player stays here and gets a toast. Its text names 35 itself, so it
		// has to change together with `jewelLevel`.
		if (player().m_level < jewelLevel)
			front().toast("需35级开启，为伙伴装备宝石可大幅提升战斗力");
		else
			leaveFor([] { open("UI_jewel_list"); });
	});
	// The fourth button has two uses: from VIP level 1 it opens "UI_smill", and at 0 it gets other
	// pictures and words and asks the server for an activity.
	if (player().m_vipLevel > 0)
		return leadTo("bt_4", "UI_smill");
	const std::string firstCharge = "UIRes/UIProject/UI_res/UI_button_spc/btn_godWeapon";
	widget<Button>("bt_4").setPictures(firstCharge + ".png", firstCharge + "_press.png");
	setText("bt_4", "首充");
	onTap("bt_4",
		  [this] { leaveFor([] { request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("Act05_FirstCharge2").send(); }); });
}
