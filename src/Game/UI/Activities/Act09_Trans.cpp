/*
 * Shows exchanges of old things for new ones, each with its costs, its result and how many times
 * are left. Whole lists arrive both at first and as later news, and readExchanges and rows.show
 * serve both. Tapping a row's button asks for one exchange by its exchangeId; the page itself
 * takes nothing away and waits for news to show the new numbers.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Rows.h"
#include "Game/UI/Shop/VipPackBoard.h"
#include "message/Records.h"

namespace {
// Something that an exchange takes.
struct ExchangeCost
{
	int type, id, need, cur;

	bool met() const { return cur >= need; }
};

struct Exchange
{
	int exchangeId;
	int iType, iId; // what it gives, or the pack that it gives
	int leftNum, maxNum;
	Rewards contents;
	std::vector<ExchangeCost> costs;

	// An exchange without costs counts as possible, since all_of is true for an empty list.
	bool isCanExchange() const
	{
		return std::ranges::all_of(costs, [](const ExchangeCost &cost) { return cost.met(); });
	}
};

struct Exchanges
{
	std::string title, limitTime;
	std::vector<Exchange> list;
};
}

static ExchangeCost readCost(ByteReader &in) { return {in.i(), in.i(), in.i(), in.i()}; }

static Exchange readExchange(ByteReader &in)
{
	// The reads run from left to right: five numbers, then the contents with their count, then the
	// costs with theirs. This order must match both the message and the fields.
	return {in.i(), in.i(), in.i(), in.i(), in.i(), in.list(in.count(), readReward), in.list(in.count(), readCost)};
}

static Exchanges readExchanges(ByteReader &in) { return {in.s(), in.s(), in.list(in.count(), readExchange)}; }

static void fillCosts(Widget &row, const std::vector<ExchangeCost> &costs)
{
	constexpr size_t places = 3;
	// The row has three places. Further costs aren't drawn, yet isCanExchange still counts them.
	size_t shown = std::min(costs.size(), places);
	for (size_t i = 0; i < places; i++) {
		std::string name = "icon" + std::to_string(i + 1);
		Widget &icon = widget(row, name);
		// Set for every place and not only the used ones, so that unused ones are hidden.
		icon.visible = i < shown;
		if (!icon.visible)
			continue;
		const ExchangeCost &cost = costs[i];
		auto object = createObj(cost.type, cost.id, cost.need);
		// The icon is looked up from the row, but the name, numbers and mark from within the icon,
		// as each place has its own under the same names.
		fillObject(row, object, {.icon = name, .details = true});
		fillObject(icon, object, {.name = "name"});
		setNumber(icon, "needNum", cost.need);
		widget(icon, "needNum").setTextColor(cost.met() ? rgb(0x00ff00) : rgb(0xff0000));
		setText(icon, "curNum", "(" + std::to_string(cost.cur) + ")");
		// The plus stands between two costs and not after the last: with two shown, the first has
		// it (1 < 2) and the second doesn't (2 < 2).
		setVisible(icon, "markAdd", i + 1 < shown);
	}
}

// One thing stands there itself; several come in a pack, which a tap opens.
static void fillResult(Widget &row, const Exchange &exchange)
{
	// Anything but exactly one content is treated as a pack, an empty list too; that one gets no
	// object to show.
	bool pack = exchange.contents.size() != 1;
	// A pack is shown by the exchange's own type and id with a number of 0, a single thing by its
	// own triple.
	RewardTriple shown = pack ? RewardTriple{exchange.iType, exchange.iId, 0} : exchange.contents[0];
	fillObject(row, exchange.contents.empty() ? nullptr : createObj(shown.type, shown.id, shown.num),
			   {.icon = "combineIcon", .name = "combineName", .count = "combineNum", .details = !pack});
	if (pack)
		onTap(row, "combineIcon", lead("UI_shop_giftView", PackContents{-1, exchange.contents}));
}

static void fillExchange(Widget &row, const Exchange &exchange)
{
	bool left = exchange.leftNum > 0;
	setText(row, "leftTimeNum",
			"可兑换次数：" + std::to_string(exchange.leftNum) + "/" + std::to_string(exchange.maxNum));
	fillResult(row, exchange);
	fillCosts(row, exchange.costs);
	setVisible(row, "hasExchange", !left);
	setVisible(row, "btn_exchange", left);
	// The button is visible while times are left, but works only if the costs are met as well.
	setEnabled(row, "btn_exchange", left && exchange.isCanExchange());
}

// Old things for new ones, each a limited number of times.
bool Act09_Trans(Activity &page, ByteReader &body)
{
	constexpr int exchange = 1;
	Exchanges exchanges = readExchanges(body);
	if (!body.ok())
		return false;
	page.load("ui_activity_limitShop");
	Rows<Exchange> rows(page, "listLayer", "ui_activity_transItem", [&page](Widget &row, const Exchange &each) {
		fillExchange(row, each);
		// The last 1 is how many exchanges a tap asks for.
		onTap(row, "btn_exchange", page.sends(exchange, each.exchangeId, 1));
	});
	// Keeps a copy of rows that outlives this function and goes on into updateData with it.
	auto show = [&page, rows](const Exchanges &exchanges) mutable {
		setText(page, "title", exchanges.title);
		setText(page, "limitTime", exchanges.limitTime);
		rows.show(exchanges.list);
	};
	show(exchanges);
	page.updateData = [show](ByteReader news) mutable {
		Exchanges exchanges = readExchanges(news);
		// News that can't be read to its end is dropped, and the page keeps the last good list.
		if (news.ok())
			show(exchanges);
	};
	return true;
}
