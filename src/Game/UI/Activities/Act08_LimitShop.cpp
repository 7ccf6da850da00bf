/*
 * A shop whose goods can each be bought a limited number of times. The first message and later
 * news carry the whole shop, are read by readShop and refill the same rows. Tapping a good's
 * button goes to buy, which either sends the purchase at once or opens a board to choose how many.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Rows.h"

namespace {
struct LimitedGood
{
	int itemId; // in this shop
	int ty, id, n;
	int price;
	bool isCanBuy;
	int leftNum;
	std::string conStr; // who may buy it
	bool perDay;		// the limit is one for each day

	std::shared_ptr<GameData> object() const { return createObj(ty, id, n); }
};

struct LimitShop
{
	std::string title, limitTime;
	std::vector<LimitedGood> goods;
};
}

static LimitedGood readGood(ByteReader &in)
{
	// The last two fields get placeholders, as another number stands before them in the message
	// and has to be skipped first. The rest is read from left to right in the order of the fields.
	LimitedGood good{in.i(), in.i(), in.i(), in.i(), in.i(), in.i() == 1, in.i(), "", false};
	in.i(); // how many there were
	good.conStr = in.s();
	good.perDay = in.i() > 0;
	return good;
}

static LimitShop readShop(ByteReader &in) { return {in.s(), in.s(), in.list(in.count(), readGood)}; }

static void buy(const std::string &shop, const LimitedGood &good)
{
	constexpr int purchase = 1, mostAtOnce = 99;
	auto send = [shop, id = good.itemId](int count) { sendEventAction(shop, purchase, id, count); };
	// With a single one left there is nothing to choose, so it is bought without the board.
	if (good.leftNum == 1)
		return send(1);
	// Nothing happens for a good that is sold out, nor while a board is already open, so a second
	// tap doesn't stack another.
	if (good.leftNum < 1 || GameUIManager::isOpen("UI_activity_selectNum"))
		return;
	// The board's limit is the smaller of the two: 150 left gives 99, and 20 left gives 20.
	int most = std::min(good.leftNum, mostAtOnce);
	open("UI_activity_selectNum", Quantity{.object = good.object(),
										   .picker = CountPicker(most, CountPicker::Manner::event),
										   .price = [each = int64_t(good.price)](int count) { return each * count; },
										   .buy = send,
										   .owned = "当前可购买" + std::to_string(most) + "个"});
}

static void fillGood(Widget &row, const LimitedGood &good)
{
	fillObject(row, good.object(), {.icon = "icon", .name = "name", .text = "dec", .count = "num", .details = true});
	setNumber(row, "text_price", good.price);
	setText(row, "text_buyNum", std::to_string(good.leftNum) + (good.perDay ? "次/天" : "次"));
	setText(row, "textc_condition", good.conStr);
	setText(row, "btn_buy", good.leftNum > 0 ? "购买" : "卖光啦");
	// The words on the button follow leftNum, but whether it can be pressed follows isCanBuy.
	setEnabled(row, "btn_buy", good.isCanBuy);
}

// Goods that are sold for some days, each a limited number of times.
bool Act08_LimitShop(Activity &page, ByteReader &body)
{
	LimitShop shop = readShop(body);
	if (!body.ok())
		return false;
	page.load("ui_activity_limitShop");
	Rows<LimitedGood> rows(page, "listLayer", "ui_activity_limitShopItem",
						   [id = page.m_id](Widget &row, const LimitedGood &good) {
							   fillGood(row, good);
							   onTap(row, "btn_buy", [=] { buy(id, good); });
						   });
	// Holds its own copy of rows, because the local one ends with this function while updateData
	// lives on. It is mutable because showing changes the rows.
	auto show = [&page, rows](const LimitShop &shop) mutable {
		setText(page, "title", shop.title);
		setText(page, "limitTime", shop.limitTime);
		rows.show(shop.goods);
	};
	show(shop);
	// Copies show after its first call, so the copy already knows the rows that are on the page.
	page.updateData = [show](ByteReader news) mutable {
		LimitShop shop = readShop(news);
		if (news.ok())
			show(shop);
	};
	return true;
}
