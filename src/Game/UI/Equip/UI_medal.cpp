/*
 * Shows a medal with fixed sample lines, and a cabinet for medals and fragments whose two lists
 * are always empty. The cabinet's tabs switch between the lists by hiding one and showing the
 * other, with the entry effect each time.
 */
#include "Game/UI/Equip/UI_medal.h"

#include "Game/tables/Kinds.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "platform/widget/ListView.h"

void UI_medal::create()
{
	FullScreen::create();
	show("ui_medal_show", Above::nothing, Below::nothing);
	widget("medalName").setTextColor(qualityColor(Quality_S));
	auto &list = widget<ListView>("listLayer");
	for (const char *line :
		 {"攻击+100", "防御+50", "体力+500", "暴击+0.5%", "闪避+10%", "格挡+5%", "可以合成更高级勋章"}) {
		// Each line is a copy of the model, made visible by itself so that the model may stay
		// hidden.
		auto row = widget("textModel").clone();
		row->visible = true;
		::setText(list.append(row), "text", line);
	}
	onTap("btn_moveOut", [this] { closeForm(); });
}

void UI_medal_main::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_medal_main", Above::purse);
	// Both lists are shown without records, so there is no row to fill and only their texts for
	// the empty case appear.
	auto fill = [](Widget &, const std::string &) {};
	medals = {*this, "showLayer", "ui_medal_item", fill};
	medals.whenEmpty("还没有勋章");
	medals.show({});
	pieces = {*this, "pieceLayer", "ui_medal_pieceItem", fill};
	pieces.whenEmpty("还没有勋章碎片");
	pieces.show({});
	// The tab callback uses both lists, so they are built before it.
	tabs = {
		*layer, {"chBox_medal", "chBox_combine"}, [this](int tab) { tab == 0 ? showMedalList() : showPieceList(); }};
	tabs.select(0);
}

void UI_medal_main::showMedalList()
{
	for (const char *part : {"textLayer", "showLayer", "btn_expend", "btn_fenjie"})
		setVisible(part, true);
	setVisible("pieceLayer", false);
	ListEffect(medals.list());
}

void UI_medal_main::showPieceList()
{
	for (const char *part : {"textLayer", "showLayer", "btn_expend", "btn_fenjie"})
		setVisible(part, false);
	setVisible("pieceLayer", true);
	ListEffect(pieces.list());
}
