/*
 * Lists what is in a pack that the opener hands over as PackContents: create writes the heading,
 * then gives each reward a row dressed by fill.
 */
#include "Game/UI/Shop/UI_shop_giftView.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"

static void fill(Widget &row, const RewardTriple &reward)
{
	fillObject(row, createObj(reward.type, reward.id, reward.num),
			   {.icon = "icon", .name = "itemName", .text = "itemInfo", .details = true});
	setText(row, "itemNum", "数量 : " + std::to_string(reward.num));
}

void UI_shop_giftView::create()
{
	PopUp::create();
	show("ui_shop_GiftView");
	PackContents pack = given<PackContents>();
	// A negative vipnum means a pack without a VIP level; 3 gives "VIP3尊享礼包".
	std::string name = pack.vipnum < 0 ? "该礼包" : "VIP" + std::to_string(pack.vipnum) + "尊享礼包";
	setText("textInfo", name + "包含以下物品");
	contents = Rows<RewardTriple>(*this, "showBoard", "ui_shop_GiftContent", fill);
	contents.show(pack.items);
}
