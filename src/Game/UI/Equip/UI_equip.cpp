/*
 * Shows the gear bag in two tabs, whole pieces and fragments, both filled from the player's own
 * lists. create builds the rows and tabs once; after that each change of equipment or fragments
 * runs refresh, which refills both lists and ends in showTab for the chosen tab. Taps only send
 * requests or open other screens, so the bag changes when the player's data does, not at the tap.
 */
#include "Game/UI/Equip/UI_equip.h"

#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Equip/GearRow.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/OpenWith.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/MsgEquip.h"
#include "message/Request.h"

static void fillGear(Widget &row, const std::shared_ptr<Equip> &gear)
{
	fillGearRow(row, gear, ":");
	onTap(row, "btn_strengthen", lead("UI_equip_equipStr", ShownObject{gear}));
}

static void fillPiece(Widget &row, const std::shared_ptr<Piece> &piece)
{
	IconItem icon(piece);
	icon.ResetWidget(widget(row, "icon"));
	icon.addShowInfo(widget(row, "icon"));
	icon.ResetWidgetForName(widget(row, "pieceName"));
	setText(row, "num", "数量：" + std::to_string(piece->m_num));
	setText(row, "itemDescrib", piece->getDesc());
	setEnabled(row, "btn_combine", piece->isCanCompose());
	// The handler keeps the fragment's data id alone, which is what the compose request needs.
	onTap(row, "btn_combine", [id = piece->m_dataId] { request(SEND_EQUIP, C_EQUIP_COMPOSE).i(id).send(); });
}

void UI_equip::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_equipMain");
	gear = {*this, "showLayer1", "ui_equip_item", fillGear};
	gear.whenEmpty("架子空了，副本里常能捡到装备");
	pieces = {*this, "showLayer2", "ui_equip_pieceItem", fillPiece};
	pieces.whenEmpty("还没有装备碎片，精英副本里找找看");
	onTap("btn_find", [] { GameUIManager::openFromHome("UI_fubenSelect"); });
	onTap("btn_expend", [] { request(SEND_EQUIP, C_PACK_EXPAND).i(PACK_EQUIP).send(); });
	onTap("btn_fenjie", lead("UI_resolve_list", KilnChoice{KilnGoods::equipment}));

	tabs = {*layer, {"chBox_equip", "chBox_piece"}, [this](int tab) { showTab(tab); }};
	tabs.select(given<FirstTab>().tab);
	on<EquipsChanged>([this] { refresh(); });
	on<PiecesChanged>([this] { refresh(); });
	refresh();
}

Widget *UI_equip::getWidget(std::string_view widgetName)
{
	// Names are looked up in the first gear row before the screen itself, so a name that exists in
	// both resolves to the row.
	Widget *inFirst = gear.inFirstRow(widgetName);
	return inFirst ? inFirst : FullScreen::getWidget(widgetName);
}

void UI_equip::refresh()
{
	const Player &own = player();
	gear.show({own.m_propList.begin(), own.m_propList.end()});
	pieces.show({own.m_propPiece.begin(), own.m_propPiece.end()});
	showRedPoint(own.propCombine() > 0, &widget("chBox_piece"));
	// The count and the button that leads to more gear depend on the contents, so the chosen tab
	// is set up again after the lists change.
	showTab(tabs.chosen());
}

void UI_equip::showTab(int tab)
{
	const Player &own = player();
	bool whole = tab == 0;
	// Count, limit and btn_find follow the tab on display: 12 pieces with room for 50 read
	// "12/50", and btn_find appears only at 0.
	int held = whole ? own.m_propList.size() : own.m_propPiece.size();
	setText("catchNum", std::to_string(held) + "/" + std::to_string(whole ? own.equipVolume : own.propPieceVolume));
	setVisible("showLayer1", whole);
	setVisible("showLayer2", !whole);
	setVisible("btn_expend", whole);
	setVisible("btn_fenjie", whole);
	setVisible("btn_find", held == 0);
}
