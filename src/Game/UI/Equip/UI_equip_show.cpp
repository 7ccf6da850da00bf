/*
 * Shows a piece of equipment in full, and for a worn one adds the buttons to change, take off or
 * strengthen it. The base create checks the piece, then fills values, set and story, which resize
 * or remove their panels; only then is the list laid out and scrolled to its top. The derived form
 * runs all this first and wires its buttons after it. Which of the two is open is told by the
 * form's name, and that decides whether the button bar stays.
 */
#include "Game/UI/Equip/UI_equip_show.h"

#include "engine/SoundManager.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Equip/GearRow.h"
#include "Game/UI/OpenWith.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/widget/Image.h"
#include "platform/widget/ListView.h"

void UI_equip_show::create()
{
	PopUp::create();
	fillsWindow = true;
	shade = 0;
	equip = std::dynamic_pointer_cast<Equip>(given<ShownObject>().data);
	// The cast yields null for an empty object or one that isn't equipment, and the rest of the
	// form needs a piece.
	if (!equip)
		return closeForm();
	show("ui_equip_info");
	showEquip(*layer, *equip, "decoName");
	showValues();
	showSet();
	showStory();
	// Must follow the three fillers, since they change the heights of the panels in the list.
	widget<ListView>("infoScroll").layOut();

	// Only who wears it has keys; without them there is more room for the text.
	if (name != "UI_equip_Info") {
		setVisible("btnLayer", false);
		Widget &shown = widget("showLayer");
		// The lower edge drops to 0 while the upper one stays: y 90 with height 600 becomes y 0
		// with height 690.
		Rect room = shown.box();
		shown.setBox({room.x, 0, room.width, room.y + room.height});
	}
	widget<ListView>("infoScroll").jumpToTop();
}

void UI_equip_show::showValues()
{
	Lines lines(widget("valueItem"), 30);
	auto add = [&](const std::string &name, const std::string &value) {
		Widget &line = lines.add();
		::setText(line, "valueName", name + "：");
		::setText(line, "valueNum", value);
	};
	add("等级", std::to_string(equip->m_level));
	for (auto [attribute, value] : equip->getValue())
		if (const AttributeCfg *cfg = valueNameForm(attribute); cfg && value > 0)
			add(cfg->name, valueExchange(value, cfg->form));

	// Growth is stored in tenths for each level, so 25 is written as 2.5.
	Lines growth(widget("growthItem"), 28);
	for (const GrowingValue &value : equip->m_data->baseData)
		if (value.growth > 0)
			growth.add().setText(attributeLine(value.attribute, value.growth / 10.0, "：+"));
}

// ---- the set ----

static void fillMember(Image &icon, const GearCfg &member, bool isWorn)
{
	icon.setPicture(member.icon_path);
	icon.grey = !isWorn;
	Widget &name = widget(icon, "name");
	name.setText(member.name);
	name.setTextColor(qualityColor(member.quality));
}

void UI_equip_show::showSet()
{
	// A piece without a set loses the whole panel, before the list is laid out.
	Widget &panel = widget("suit");
	const GearsetCfg *set = equip->m_data->gearset > 0 ? getGearsetCfg(equip->m_data->gearset) : nullptr;
	if (!set)
		return panel.remove();
	setText("suitName", set->name);
	for (size_t i = 0; i < set->equips.size(); i++)
		if (const GearCfg *member = getGearCfg(set->equips[i]))
			fillMember(widget<Image>("icon" + std::to_string(i + 1)), *member, equip->gearsets[i]);

	// The lowest line is that of the whole set.
	constexpr float foot = 30, step = 45;
	// functions[n - 1] is the bonus for n pieces. With three bonuses and two pieces worn, the
	// third line gets the lock, the second and first the tick and the green text. A bonus without
	// data is skipped, and the others keep their numbers.
	auto worn = std::count(equip->gearsets.begin(), equip->gearsets.end(), true);
	Lines bonuses(widget("valueModel"), -step);
	for (int pieces = int(set->functions.size()); pieces > 0; pieces--)
		if (const DowerSkillData *bonus = getDowerSkillData(set->functions[size_t(pieces) - 1])) {
			Widget &line = bonuses.add();
			line.setText(std::to_string(pieces) + "件效果：" + bonus->desc);
			if (pieces <= worn)
				line.setTextColor(rgb(0x00ff00));
			::setPicture(line, "state", pieces <= worn ? "skin/tick" : "skin/lock");
		}
	// The panel grows with the lines really added: three of them take 30 + 45 * 3 = 165 above the
	// height of the icons.
	float height = foot + step * float(bonuses.count()) + widget("suitEquip").size.height;
	panel.resize({panel.size.width, height});
}

void UI_equip_show::showStory()
{
	setMarkup("desc", equip->getDesc());
	Widget &panel = widget("introduce");
	// The text's height is known only once the markup is set, so the panel is sized after it.
	panel.resize({panel.size.width, widget("desc").size.height + 50});
}

// ---- worn ----

void UI_equip_Info::create()
{
	UI_equip_show::create();
	// The base closes the form when there is no piece; the handlers below all read `equip`.
	if (closed())
		return;
	onTap("btn_change", [this] {
		SoundManager::playEffect("sound/uiEffect/common_change_filter2.mp3");
		open("UI_equip_change", GearPlace{equip->ownerPos, equip->m_data->posType});
	});
	onTap("btn_moveOut", [this] {
		request(SEND_EQUIP, C_EQUIP_TAKEOFF).i(equip->m_guid).i(equip->m_data->posType).send();
		closeForm();
	});
	onTap("btn_strengthen", [this] {
		open("UI_equip_equipStr", ShownObject{equip});
		closeForm();
	});
}
