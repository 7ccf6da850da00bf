/*
 * Lists the equipment or treasures that fit one place on a partner and puts the tapped one on. The
 * place from the opening value filters the player's two lists into one, and its type also sets the
 * texts and where the find button leads. putOn sends the request and closes this screen along with
 * the details behind it, without waiting for a reply.
 */
#include "Game/UI/Equip/UI_equip_change.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Equip/GearRow.h"
#include "Game/UI/GameUIManager.h"
#include "message/ids/Equip.h"
#include "message/Request.h"

using Fitting = std::vector<std::shared_ptr<GameData>>;

// Leaves out what this partner already wears; gear of other partners stays in, since only the
// wearer's station is compared.
template <typename Gear> static void addFitting(Fitting &fitting, const List<Gear> &owned, const GearPlace &place)
{
	for (auto &gear : owned)
		if (gear->m_data->posType == place.posType && gear->ownerPos != place.stationId)
			fitting.push_back(gear);
}

void UI_equip_change::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_equip_change", Above::nothing);
	place = given<GearPlace>();
	Fitting fitting;
	addFitting(fitting, player().m_propList, place);
	addFitting(fitting, player().m_treasureList, place);

	list = {*this, "showLayer", "ui_equip_item", [this](Widget &row, const std::shared_ptr<GameData> &gear) {
				// The row layout is shared with the gear bag, so its strengthen button gets a new
				// caption and action here.
				fillGearRow(row, gear, "：");
				::setText(row, "btn_strengthen", "装备");
				::onTap(row, "btn_strengthen", [this, guid = gear->m_guid] { putOn(guid); });
			}};
	// Place types up to 3 are equipment, those from 4 on treasures.
	bool isTreasure = place.posType > 3;
	list.whenEmpty(isTreasure ? "没有合适的宝物，夺宝能集齐碎片" : "没有合适的装备，副本里常能捡到");
	list.show(fitting);
	ListEffect(list.list());

	setText("cap_title", isTreasure ? "选择宝物" : "选择装备");
	setVisible("btn_find", fitting.empty());
	setText("btn_find", isTreasure ? "去夺宝" : "去副本");
	onTap("btn_find", [isTreasure] { GameUIManager::openFromHome(isTreasure ? "UI_grab" : "UI_fubenSelect"); });
}

// The details that led here show what nobody wears any more.
void UI_equip_change::putOn(int guid)
{
	SoundManager::playEffect("sound/uiEffect/common_equip_success.mp3");
	request(SEND_EQUIP, C_EQUIP_PUTON).i(place.stationId).i(guid).i(place.posType).send();
	GameUIManager::closeUIFormByName("UI_equip_Info");
	GameUIManager::closeUIFormByName("UI_treasure_info");
	closeForm();
}
