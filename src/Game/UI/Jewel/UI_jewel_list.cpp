/*
 * Shows the player's jewels as rows in one tab and the kinds of jewels in another, two layers of
 * the same form of which the chosen tab shows one. A jewel's row leads to the form that combines
 * single jewels, a kind's button to the one for batches. News of changed jewels refills the first
 * list and the count beside the capacity, while the kinds are filled once in create.
 */
#include "Game/UI/Jewel/UI_jewel_list.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Jewel/JewelRow.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/MsgEquip.h"
#include "message/Request.h"

static void fillJewel(Widget &row, const std::shared_ptr<Jewel> &jewel)
{
	fillJewelRow(row, jewel);
	bool grows = canGrow(*jewel);
	setText(row, "describe",
			grows ? "集齐" + std::to_string(jewel->m_data->mix_num) + "颗" + jewel->getName() + "可合成1颗" +
						recordOrEmpty<JewCfg>(jewel->m_data->mix_id).name
				  : "宝石已达到最高等级，无法再合成");
	setEnabled(row, "btn", grows);
	onTap(row, "btn", lead("UI_jewel_str", ShownObject{jewel}));
}

static void fillKinds(Widget &row, const std::vector<JewelKind> &pair)
{
	// The layout has two places a row. With just one kind in the pair the second place is hidden
	// and nothing is written to it.
	for (size_t i = 0; i < 2; i++) {
		const std::string number = std::to_string(i + 1);
		setVisible(row, "image_" + number, i < pair.size());
		if (i >= pair.size())
			continue;
		setPicture(row, "item_" + number, recordOrEmpty<JewCfg>(pair[i].jewid).icon_path);
		setText(row, "bt_" + number, "批量合成" + pair[i].jewname);
		onTap(row, "bt_" + number, lead("UI_muiltcompose", pair[i]));
	}
}

void UI_jewel_list::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("UI_treasure_list");
	widget("btn_fenjie").remove();
	setText("chBox_equip", "宝石");
	setText("textYellow1", "宝石");
	jewels = {*this, "showLayer", "UI_Jewel_Item", fillJewel};
	jewels.whenEmpty("匣子空了，萨尔沃那儿和活动里有");
	kinds = {*this, "kindLayer", "ui_xiaozhushou_help_item", fillKinds};
	// Each id has to be the highest level on offer, since UI_muiltcompose counts down from it to
	// find the lower ones.
	kinds.show({{{40107, "紫玉髓"}, {40207, "红宝石"}},
				{{40307, "蓝宝石"}, {40407, "黑玛瑙"}},
				{{40507, "祖母绿"}, {40607, "黄玉髓"}}});
	onTap("btn_expend", [] { request(SEND_EQUIP, C_PACK_EXPAND).i(PACK_JEWEL).send(); });
	tabs = {*layer, {"chBox_equip", "chBox_multi_compose"}, [this](int tab) {
				setVisible("showLayer", tab == 0);
				setVisible("kindLayer", tab == 1);
			}};
	tabs.select(0);
	on<JewelsChanged>([this] { refreshJewel(); });
	refreshJewel();
}

Widget *UI_jewel_list::getWidget(std::string_view widgetName)
{
	// When the first row yields no such widget, as with an empty bag, the search goes on in the
	// form itself.
	Widget *inFirst = jewels.inFirstRow(widgetName);
	return inFirst ? inFirst : FullScreen::getWidget(widgetName);
}

void UI_jewel_list::refreshJewel()
{
	const Player &own = player();
	jewels.show({own.m_jewelList.begin(), own.m_jewelList.end()});
	setText("catchNum", std::to_string(own.m_jewelList.size()) + "/" + std::to_string(own.jewelVolume));
}
