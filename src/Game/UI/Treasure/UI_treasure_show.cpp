/*
 * Shows a treasure's sheet with its level and refinement, and for a worn one also the keys to
 * change, take off, strengthen or refine it. UI_treasure_info builds on the create of
 * UI_treasure_show and then binds the keys. That shared create tells the two apart by the form's
 * name and hides the keys for the plain sheet.
 */
#include "Game/UI/Treasure/UI_treasure_show.h"

#include "engine/SoundManager.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Treasure/TreasureSheet.h"
#include "Game/UI/Treasure/UI_treasure_grade_up.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/widget/ListView.h"

static bool isOfGrade(const Treasure &treasure) { return treasure.getQuality() >= Quality_A; }

void UI_treasure_show::create()
{
	PopUp::create();
	fillsWindow = true;
	shade = 0;
	treasure = std::dynamic_pointer_cast<Treasure>(given<ShownObject>().data);
	if (!treasure)
		return closeForm();
	show("UI_treasure_info");
	showTreasure(*layer, *treasure);
	// Level 1 is the start and gets no mark; level 2 shows "+2".
	setText("addN", treasure->m_level > 1 ? "+" + std::to_string(treasure->m_level) : "");
	centreTogether(widget("decoName"), widget("addN"));
	showRefinement();

	// Only who wears it has keys; without them there is more room for the text.
	if (name != "UI_treasure_info") {
		setVisible("btnLayer", false);
		Widget &shown = widget("showLayer");
		Rect room = shown.box();
		// The lower edge goes down to 0 while the upper one stays: y 120 with height 400 becomes y
		// 0 with height 520.
		shown.setBox({room.x, 0, room.width, room.y + room.height});
		// The list has a new height, so it is set to its top once more.
		widget<ListView>("infoScroll").jumpToTop();
	}
}

void UI_treasure_show::showRefinement()
{
	if (!isOfGrade(*treasure)) {
		auto &list = widget<ListView>("infoScroll");
		// Below grade A there is no refinement to tell of. The layer is taken out of the list
		// instead of being hidden, so that it holds no empty row.
		return list.removeItem(list.indexOf(widget("refineLayer")));
	}
	int refined = treasure->m_refine_level;
	setMarkup("label_refine_name", "精炼等级：[i UIRes/UIProject/UI_res/UI_button_spc/refine_select.png]" +
									   (refined < 0 ? "0" : "×" + std::to_string(refined)));
	auto bonus = treasure->getRefineInfo();
	setText("label_refine_value", bonus ? attributeLine(bonus->attribute, bonus->value, "+") : "");
}

// ---- worn ----

void UI_treasure_info::create()
{
	UI_treasure_show::create();
	// The shared create closes the form when it was given no treasure; going on would read a null
	// pointer.
	if (closed())
		return;
	if (!isOfGrade(*treasure)) {
		// Without the refine key the other three are spread out to fill the row.
		setVisible("btn_refine", false);
		widget("btn_change").at.x = 125;
		widget("btn_putoff").at.x = 325;
		widget("btn_strengthen").at.x = 513;
	}
	onTap("btn_change", [this] {
		SoundManager::playEffect("sound/uiEffect/common_change_filter2.mp3");
		// The place is given by who wears the treasure and which slot it takes. Unlike the other
		// keys, this one doesn't close the sheet.
		open("UI_equip_change", GearPlace{treasure->ownerPos, treasure->m_data->posType});
	});
	onTap("btn_putoff", [this] {
		request(SEND_EQUIP, C_EQUIP_TAKEOFF).i(treasure->m_guid).i(treasure->m_data->posType).send();
		closeForm();
	});
	onTap("btn_strengthen", [this] {
		open("UI_treasure_str", ShownObject{treasure});
		closeForm();
	});
	onTap("btn_refine", [this] {
		// When refining is refused there is just a toast, and the sheet stays open.
		if (openRefining(treasure))
			closeForm();
	});
}
