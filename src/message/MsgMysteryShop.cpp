/*
 * Keeps the mystery shop's goods as the server sends them and tells the open screen. A delivery
 * replaces all goods, a later reply marks the bought ones by their row, and an expiry makes the
 * client ask for a new delivery.
 */
#include "message/MsgMysteryShop.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/MysteryShop.h"
#include "message/Replies.h"
#include "message/Request.h"

struct Delivery
{
	std::vector<MysteryGoods> goods;
	MysteryShopFilled news;
};

static Delivery readDelivery(ByteReader &in)
{
	return {in.list(in.i(),
					[](ByteReader &in) {
						// Only five of the six fields are in the reply; excgNum stays 0, not
						// bought, until markBought sets it.
						return MysteryGoods{in.i(), in.i(), in.i(), in.i(), in.i()};
					}),
			{in.i(), in.i(), in.i()}};
}

static void fill(const Delivery &delivery)
{
	// The news carries no goods, so they must be stored before the screen is told.
	account<MsgMysteryShop>().goodsForm = delivery.goods;
	present("UI_tevani_main", delivery.news);
}

static std::vector<int> readBought(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return in.b(); });
}

static void markBought(const std::vector<int> &bought)
{
	auto &goods = account<MsgMysteryShop>().goodsForm;
	// States match goods by position alone. With 6 states for 8 goods the last two rows keep
	// theirs; surplus states are dropped.
	for (size_t row = 0; row < std::min(bought.size(), goods.size()); row++)
		goods[row].excgNum = bought[row];
	present("UI_tevani_main", MysteryGoodsBought{});
}

// The goods have expired: the open shop asks for new ones.
static void askAgain()
{
	constexpr int byItself = 2;
	if (front().isOpen("UI_tevani_main"))
		request(SEND_TEVANI, C_MYSTERYSHOP_REQ_FORM).i(byItself).send();
}

void mysteryShopReplies(Replies &on)
{
	on.family(REC_TEVANI);
	on(S_MYSTERYSHOP_SEND_FORM, readDelivery, fill);
	on(S_MYSTERYSHOP_STATE_UPDATE, readBought, markBought);
	on(S_MYSTERYSHOP_TIMEUPDATE, askAgain);
}
