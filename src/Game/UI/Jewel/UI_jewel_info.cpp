/*
 * Fills a pop-up with one jewel's icon, name and bonus, then wires the buttons according to whose
 * it is. For someone else's jewel the keys to change, combine and close are taken away, and the
 * one that is left just closes the form.
 */
#include "Game/UI/Jewel/UI_jewel_info.h"

#include "Game/objs/Jewel.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/OpenWith.h"
#include "message/ids/Jewel.h"
#include "message/Request.h"

void UI_jewel_info::create()
{
	PopUp::create();
	auto shown = given<ShownObject>();
	// The cast gives null when the object is of another class, and then the form closes before a
	// layout is loaded.
	auto jewel = std::dynamic_pointer_cast<Jewel>(shown.data);
	if (!jewel)
		return closeForm();
	show("UI_Jewel_Info");
	fillObject(*layer, jewel, {.icon = "icon", .name = "name", .text = "textInfo"});
	const AttributeValue &adds = jewel->m_data->att;
	const AttributeCfg *attribute = valueNameForm(adds.attribute);
	setText("value", attribute ? attribute->name : "");
	setText("num", attribute ? "+" + valueExchange(adds.value, attribute->form) : "");
	widget("ring").run(forever(rotateBy(60, 360)));

	if (!shown.isMine) {
		for (const char *key : {"btn_change", "btn_combine", "close"})
			widget(key).remove();
		setText("btn_off", "确定");
		return onTap("btn_off", [this] { closeForm(); });
	}
	onTap("btn_change", lead("UI_jewel_select", GearPlace{jewel->ownerPos, jewel->posType}));
	// The guid is copied into the tap, which has no need of the jewel itself.
	onTap("btn_off", [this, guid = jewel->m_guid] {
		request(SEND_JEWEL, C_JEW_TAKEOFF).i(guid).send();
		closeForm();
	});
	onTap("btn_combine", [this, jewel] {
		open("UI_jewel_str", ShownObject{jewel});
		closeForm();
	});
}
