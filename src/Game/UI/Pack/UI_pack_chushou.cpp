/*
 * Lets the player mark whole stacks and sells them in one request. The marks are kept as guids
 * outside the rows, because rows are used again: fill reads them, mark changes them and redraws,
 * addUp and sell match them against the shown records. A change of the items rebuilds the list and
 * drops the marks.
 */
#include "Game/UI/Pack/UI_pack_chushou.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Pack/UI_pack.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/widget/CheckBox.h"

void UI_pack_chushou::create()
{
	FullScreen::create();
	show("ui_pack_chushou", Above::player, Below::nothing);
	load("ui_pack_chushou_bottom", 1);
	goods = Rows<std::shared_ptr<Item>>(*this, "list", "ui_pack_chushou_item",
										[this](Widget &row, const std::shared_ptr<Item> &item) { fill(row, item); });
	goods.whenEmpty("没有可以出售的道具");
	goods.onTap([this](const std::shared_ptr<Item> &item) { mark(*item); });
	onTap("btn_sell", [this] { sell(); });

	on<ItemsChanged>([this] { refreshList(); });
	refreshList();
}

void UI_pack_chushou::fill(Widget &row, const std::shared_ptr<Item> &item)
{
	showStack(row, item);
	::setNumber(row, "jinbinum", std::max(item->m_data->price, 0));
	auto &check = ::widget<CheckBox>(row, "check");
	check.setSelected(marked.contains(item->m_guid));
	// Without this the handlers of earlier fills would stay, and one tap could toggle several
	// stacks.
	check.onChange.clear();
	check.onChange.add(owner(), [this, item](bool) { mark(*item); });
}

void UI_pack_chushou::refreshList()
{
	marked.clear();
	std::vector<std::shared_ptr<Item>> sellable;
	for (const auto &item : player().m_itemList)
		if (item->m_data->canSell)
			sellable.push_back(item);
	goods.show(std::move(sellable));
	ListEffect(goods.list());
	addUp();
}

void UI_pack_chushou::mark(const Item &item)
{
	if (!marked.erase(item.m_guid))
		marked.insert(item.m_guid);
	goods.list().updateAll();
	addUp();
}

void UI_pack_chushou::addUp()
{
	int64_t total = 0;
	// A negative price counts as 0. A stack of 3 at a price of 50 adds 150, multiplied in 64 bits.
	for (const auto &item : goods.records())
		if (marked.contains(item->m_guid))
			total += int64_t(item->m_num) * std::max(item->m_data->price, 0);
	setNumber("sellNum", int64_t(marked.size()));
	setNumber("totlePrice", total);
}

void UI_pack_chushou::sell() const
{
	if (marked.empty())
		return front().toast("请选择要出售的道具!");
	// The number goes first, then the guids. Both agree because a refresh clears the marks before
	// it changes the records.
	Request sale = request(SEND_EQUIP, C_EQUIP_ITEMSELL).i(int64_t(marked.size()));
	for (const auto &item : goods.records())
		if (marked.contains(item->m_guid))
			sale.i(item->m_guid);
	sale.send();
}
