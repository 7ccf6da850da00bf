/*
 * Lists the levels of one kind with the number of spare jewels, and asks for three of a level to
 * be made into one of the next. The counts are taken from the bag at the start and then kept by
 * the form itself: a successful answer moves them by hand in refreshTable. After a new login they
 * are counted afresh at the next news of the bag.
 */
#include "Game/UI/Jewel/UI_muiltcompose.h"

#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/Art/IconItem.h"
#include "message/Changes.h"
#include "message/ids/Jewel.h"
#include "message/MsgEquip.h"
#include "message/Request.h"

static int spareOf(const JewCfg &jewel)
{
	// A worn jewel has an ownerPos of 0 or more and isn't counted.
	return player().m_jewelList.count(
		[&](const Jewel &owned) { return owned.m_dataId == jewel.id && owned.ownerPos < 0; });
}

void UI_muiltcompose::create()
{
	FullScreen::create();
	show("ui_multi_compose", Above::nothing, Below::nothing);
	kind = given<JewelKind>();
	setText("lb_typeinfo", "批量合成" + kind.jewname);
	onTap("btn_close", [this] { closeForm(); });
	on<BatchComposed>([this](const BatchComposed &news) { refreshTable(news.result); });
	on<LoggedInAnew>([this] { outdated = true; });
	on<JewelsChanged>([this] {
		// Other news of the bag is passed over, as refreshTable keeps the counts. The exchange
		// clears the mark, so one login leads to one recount.
		if (std::exchange(outdated, false))
			countJewels();
	});
	list = {*this, "list", "UI_Jewel_Compose_Item", [this](Widget &row, const Level &level) { fill(row, level); }};
	countJewels();
}

void UI_muiltcompose::countJewels()
{
	levels.clear();
	int highest = recordOrEmpty<JewCfg>(kind.jewid).level;
	// The ids of a kind follow each other by level. If 40107 is of level 7, the loop runs from
	// 40101 to 40107. refreshTable takes level n to be at index n - 1, which holds as long as no
	// id in between is missing.
	for (int id = kind.jewid - highest + 1; id <= kind.jewid; id++)
		if (const JewCfg *jewel = getJewCfg(id))
			levels.push_back({jewel, spareOf(*jewel)});
	list.show(levels);
}

void UI_muiltcompose::fill(Widget &row, const Level &level)
{
	const JewCfg &jewel = *level.jewel;
	const AttributeCfg *attribute = valueNameForm(jewel.att.attribute);
	::setPicture(row, "icon", jewel.icon_path);
	::setText(row, "name", jewel.name);
	::widget(row, "name").setTextColor(qualityColor(jewel.quality));
	::setText(row, "value",
			  attribute ? attribute->name + (attribute->form == 1 ? ": 万分之" : ": ") + std::to_string(jewel.att.value)
						: "");
	::setText(row, "num", "数量:" + std::to_string(level.spare));

	// The id the form was opened with is the end of the line here, whatever the table may say
	// about combining it further.
	bool grows = jewel.id != kind.jewid;
	auto named = [this](int which) { return kind.jewname + std::to_string(which) + "级"; };
	::setText(row, "describe",
			  grows ? "3颗" + named(jewel.level) + "可合成1颗" + named(jewel.level + 1)
					: "宝石已达到最高等级，无法再合成");
	for (const char *part : {"btn", "img_money", "price"})
		::setVisible(row, part, grows);
	::setNumber(row, "price", jewel.price);
	::setEnabled(row, "btn", grows && level.spare >= 3);
	::onTap(row, "btn", [this, &jewel] { compose(jewel); });
}

void UI_muiltcompose::compose(const JewCfg &jewel)
{
	// The answer is read for its result alone, so the level has to be remembered for refreshTable.
	composed = jewel.level;
	request(SEND_JEWEL, C_JEW_GROUPCOMPOSE).i(jewel.id).send();
}

void UI_muiltcompose::refreshTable(int result)
{
	// Only result 1 moves the counts, and the level needs a next one in the list: of seven levels,
	// 1 to 6 will do.
	if (result != 1 || composed < 1 || composed >= int(levels.size()))
		return;
	// Level 2 stands at index 1, which loses three, and level 3 at index 2, which gains one.
	levels[size_t(composed) - 1].spare -= 3;
	levels[size_t(composed)].spare++;
	list.show(levels);
	flashWord(*layer, "UIRes/UIProject/UI_res/UI_bigWords/jewel_combine.png");
}
