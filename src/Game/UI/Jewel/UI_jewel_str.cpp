/*
 * Shows a jewel beside what it would become and asks for the combining. The form works on a copy
 * of its own, which is replaced when the answer brings the new jewel or when the bag changes, and
 * showJewel then redraws everything from it. So the player can tap on from level to level without
 * leaving.
 */
#include "Game/UI/Jewel/UI_jewel_str.h"

#include "Game/Cons/Words.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Jewel/JewelRow.h"
#include "message/Changes.h"
#include "message/ids/Jewel.h"
#include "message/MsgEquip.h"
#include "message/Request.h"
#include "platform/scene/Markup.h"

void UI_jewel_str::create()
{
	PopUp::create();
	auto given = std::dynamic_pointer_cast<Jewel>(this->given<ShownObject>().data);
	if (!given)
		return closeForm();
	jewel = *given;
	show("UI_Jewel_str");
	setText("textInfo",
			"宝石合成规则：\n1.三颗同种类、同等级的宝石可以合成一颗等级+1的新宝石；\n2.合成宝石需要消耗银币；\n"
			"3.宝石最高等级为" +
				std::to_string(jewel.m_data->maxlv) + "级，达到最高等级的宝石无法再合成。");
	onTap("btn_combine", [this] { request(SEND_JEWEL, C_JEW_COMPOSE).i(jewel.m_guid).send(); });
	on<JewelComposed>([this](const JewelComposed &news) {
		jewel = *news.jewel;
		showJewel();
		flashWord(*layer, "UIRes/UIProject/UI_res/UI_bigWords/jewel_combine.png");
	});
	on<JewelsChanged>([this] {
		// The lookup is by guid here. If the bag no longer holds that jewel, the copy stays as it
		// was last told and is drawn again.
		if (auto owned = player().getJewelByPos(jewel.m_guid))
			jewel = *owned;
		showJewel();
	});
	showJewel();
}

// The level is used directly as an index into the numerals, so it must lie within that table.
static std::string levelText(int level) { return numToChinese[size_t(level)] + "级"; }

void UI_jewel_str::showJewel()
{
	const JewCfg &now = *jewel.m_data, &next = recordOrEmpty<JewCfg>(now.mix_id);
	// A negative ownerPos means that nobody wears it, and the line about the wearer is then
	// emptied.
	auto wearer = jewel.ownerPos < 0 ? nullptr : player().getCardByPos(jewel.ownerPos);
	widget("name").setMarkup(wearer ? Markup()
										  .color(rgb(0xffff00))
										  .plain("装备于")
										  .color(qualityColor(wearer->getQuality()))
										  .plain(wearer->getName())
									: Markup());
	setPicture("icon1", now.icon_path);
	setText("level1", levelText(now.level));
	setNumber("yinbi_num", now.price);

	// The jewel itself is one of those used up, so the others need to make up one less than
	// mix_num. With mix_num 3 and two others, curNum reads 3/3 in green; with one other it reads
	// 2/3 in red.
	bool grows = canGrow(jewel), enough = jewel.getUseNum() >= now.mix_num - 1;
	for (const char *part : {"icon2", "level2", "arrowImage", "curNum", "fusion", "arrow", "num2"})
		setVisible(part, grows);
	setEnabled("btn_combine", grows && enough);
	const AttributeCfg *attribute = valueNameForm(now.att.attribute);
	setText("value", attribute ? attribute->name : "");
	setText("num1", attribute ? "+" + valueExchange(now.att.value, attribute->form) : "");
	// Nothing above reads the next record's fields, and below this point there is a next level to
	// show.
	if (!grows)
		return;
	setPicture("icon2", next.icon_path);
	setText("level2", levelText(next.level));
	setText("num2", attribute ? "+" + valueExchange(next.att.value, attribute->form) : "");
	setText("curNum", std::to_string(jewel.getUseNum() + 1) + "/" + std::to_string(now.mix_num));
	widget("curNum").setTextColor(enough ? rgb(0x00ff00) : rgb(0xff0000));
}
