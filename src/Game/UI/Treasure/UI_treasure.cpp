/*
 * Lists the player's treasures and leads from a row to refining or strengthening. The rows are
 * filled by fillTreasure, and refreshTreasure shows the whole bag again on opening and after each
 * change. Lookups of widgets by name go to the first row before the screen itself.
 */
#include "Game/UI/Treasure/UI_treasure.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Equip/GearRow.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Treasure/UI_treasure_grade_up.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/MsgEquip.h"
#include "message/Request.h"

static void fillTreasure(Widget &row, const std::shared_ptr<Treasure> &treasure)
{
	fillGearRow(row, treasure, ":");

	// Where there is no key for refining, the letter of the grade stands.
	constexpr float besideKey = 366, inPlaceOfKey = 446;
	bool canBeRefined = treasure->getQuality() >= Quality_A;
	setVisible(row, "btn_refine", canBeRefined);
	widget(row, "mark").at.x = canBeRefined ? besideKey : inPlaceOfKey;

	constexpr int crystal = 6;
	// Crystals keep the keys that their grade gives them, but can't press them.
	for (const char *key : {"btn_refine", "btn_strengthen"})
		setEnabled(row, key, treasure->m_data->posType != crystal);
	// Refining goes through openRefining, which may refuse with a toast; strengthening opens its
	// screen directly.
	onTap(row, "btn_refine", [treasure] { openRefining(treasure); });
	onTap(row, "btn_strengthen", lead("UI_treasure_str", ShownObject{treasure}));
}

void UI_treasure::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("UI_treasure_list");
	widget("chBox_equip").touchable = false; // the only tab, always chosen
	setVisible("textYellow1", false);
	setVisible("chBox_multi_compose", false);
	// The rows must be bound to their layer and model before refreshTreasure can show anything in
	// them.
	treasures = {*this, "showLayer", "UI_treasure_listItem", fillTreasure};
	treasures.whenEmpty("匣子空了，夺宝能集齐碎片");
	onTap("btn_find", [] { GameUIManager::openFromHome("UI_grab"); });
	onTap("btn_expend", [] { request(SEND_EQUIP, C_PACK_EXPAND).i(PACK_TREASURE).send(); });
	onTap("btn_fenjie", lead("UI_resolve_list", KilnChoice{KilnGoods::treasures}));
	on<TreasuresChanged>([this] { refreshTreasure(); });
	refreshTreasure();
}

Widget *UI_treasure::getWidget(std::string_view widgetName)
{
	// A name that occurs both in the row and on the screen means the one in the row. With nothing
	// found there, as in an empty bag, the screen's own widgets are searched.
	Widget *inFirst = treasures.inFirstRow(widgetName);
	return inFirst ? inFirst : FullScreen::getWidget(widgetName);
}

void UI_treasure::refreshTreasure()
{
	const Player &own = player();
	treasures.show({own.m_treasureList.begin(), own.m_treasureList.end()});
	setText("catchNum", std::to_string(own.m_treasureList.size()) + "/" + std::to_string(own.treasureVolume));
	// The way to find treasures is offered only while the bag is empty.
	setVisible("btn_find", own.m_treasureList.size() == 0);
}
