/*
 * Lists the player's stacks and turns a tap on a row's button into a use. A use only sends a
 * request: the rows change when ItemsChanged arrives and refreshItem reads the player's list
 * again. The selling screen shares showStack, while fill adds the button that belongs to the bag
 * alone.
 */
#include "Game/UI/Pack/UI_pack.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Pack/UI_pack_useNum.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/MsgEquip.h"
#include "message/Request.h"

// Presents go to a partner, everything else is used here: at once, or after asking how many.
static void use(const std::shared_ptr<Item> &item)
{
	int type = item->getItemType();
	if (type == ITEM_TYPE_QINMI && item->m_data->value[0] > 0) {
		if (!GameUIManager::isOpen("UI_smill"))
			open("UI_smill");
		return;
	}
	// These two types go one at a time, whatever the stack holds. For the others a usable count of
	// 0 meets neither condition below, so nothing happens.
	bool oneByOne = type == ITEM_TYPE_FASHION || type == ITEM_TYPE_SELECT_REWARD;
	int usable = oneByOne ? 1 : item->checkAvailableNum();
	if (usable == 1)
		useItem(*item, 1);
	if (usable > 1)
		open("UI_pack_useNum", UsableItem{item, usable});
}

void showStack(Widget &row, const std::shared_ptr<Item> &item)
{
	row.name = std::to_string(item->m_dataId);
	IconItem icon(item);
	icon.ResetWidget(widget(row, "icon"));
	icon.ResetWidgetForName(widget(row, "name"));
	setText(row, "num", "数量：" + std::to_string(item->m_num));
	setText(row, "desc", item->getDesc());
}

static void fill(Widget &row, const std::shared_ptr<Item> &item)
{
	showStack(row, item);
	// Set for usable and unusable items alike, since the row may have shown another item before.
	setVisible(row, "bt_do", item->m_data->canUse);
	onTap(row, "bt_do", [item] { use(item); });
}

void UI_pack::create()
{
	FullScreen::create();
	show("ui_pack");
	items = Rows<std::shared_ptr<Item>>(*this, "listLayer", "ui_pack_item", fill);
	items.whenEmpty("行囊空空，去街上走走吧");
	onTap("chushou", lead("UI_pack_chushou"));
	onTap("kuochong", [] { request(SEND_EQUIP, C_PACK_EXPAND).i(PACK_ITEM).send(); });

	on<ItemsChanged>([this] { refreshItem(); });
	refreshItem();
}

void UI_pack::refreshItem()
{
	const List<Item> &owned = player().m_itemList;
	items.show({owned.begin(), owned.end()});
	setText("curNum", std::to_string(owned.size()) + "/" + std::to_string(player().itemVolume));
}
