/*
 * Grows a board with the chest's rewards out of the spot where the chest stands, and when the
 * board is freed reports the chest as collected, but only if it was the player's to take.
 */
#include "Game/UI/Tower/UI_fight_tower_chest.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/GameUIManager.h"
#include "message/Present.h"
#include "platform/widget/ListView.h"

void UI_fight_tower_chest::create()
{
	PopUp::create();
	chest = given<ShownChest>();
	growFrom(chest.m_beginPosition, "ui_fight_tower_chest");
	auto &strip = widget<ListView>("scroll");
	fillRewardStrip(strip, createObjs(chest.item));
	centerStrip(strip);
	setText("bt_ok", chest.isGet ? "领取" : "关闭");
	onTap("bt_ok", [this] { closeForm(); });
}

void UI_fight_tower_chest::free()
{
	if (chest.isGet && !GameUIManager::leavingGame)
		present("UI_fight_tower", ChestCollected{});
}
