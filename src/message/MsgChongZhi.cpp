/*
 * Turns the recharge and VIP replies into records for the shop screens. The readers take fields in
 * wire order, which holds because braces evaluate from left to right, and chargeReplies pairs them
 * with a screen or a handler. Of all this only the button flags are kept in the account; the rest
 * goes straight to a screen or to the front end.
 */
#include "message/MsgChongZhi.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Charge.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/ServerTexts.h"

static ChargeRow readRow(ByteReader &in)
{
	// These five fields lead every row. What follows depends on c_type, and a tail of the wrong
	// length would shift all later rows.
	ChargeRow row{in.i(), in.i(), in.s(), in.i(), in.i()};
	if (row.c_type == CHARGE_WEEK) {
		row.week_everyday_get_money = in.i();
		row.week_left_days = in.i();
	} else if (row.c_type == CHARGE_MONTH) {
		row.yuekalibaos = readRewards(in);
		row.mouth_left_days = in.i();
	} else if (row.c_type == CHARGE_GOLD || row.c_type == CHARGE_GOLD_TOO) {
		row.normal_get_money_str = in.s();
	}
	return row;
}

static ChargeShop readShop(ByteReader &in)
{
	ChargeShop shop;
	shop.serverType = in.i();
	// The rewards are on the wire only when this number is above 0; otherwise the row count
	// follows at once.
	shop.isHaveFirstChong = in.i() > 0;
	if (shop.isHaveFirstChong)
		shop.item_data = readRewards(in);
	shop.data = in.list(in.i(), readRow);
	shop.xian_e = in.i();
	return shop;
}

static VipPackRow readPack(ByteReader &in)
{
	return {in.i(), in.i(), in.i(), in.i(), readRewards(in), in.i(), in.i(), ""};
}

// Only the privileges reply puts a text behind each parcel, so the two pack readers can't stand in
// for each other.
static VipPackRow readPackWithTips(ByteReader &in)
{
	VipPackRow pack = readPack(in);
	pack.str_tips = in.s();
	return pack;
}

static VipPrivileges readPrivileges(ByteReader &in) { return {in.i(), in.list(in.i(), readPackWithTips)}; }

static VipPacks readPacks(ByteReader &in) { return {in.list(in.i(), readPack)}; }

static FirstCharge readFirstCharge(ByteReader &in)
{
	in.i();
	return {readRewards(in)};
}

static MsgChongZhi readButtons(ByteReader &in)
{
	// The two flags have opposite senses: 1 shows the first purchase, but 0 shows the server
	// gifts. The numbers 1, 1 thus give true, false.
	bool firstPurchase = in.i() == 1;
	return {firstPurchase, in.i() == 0};
}

struct StorePurchase
{
	int product;
	std::string address;
};

static StorePurchase readStorePurchase(ByteReader &in)
{
	in.i();
	return {in.i(), in.s()};
}

// An empty address means a purchase in the store. An address for which webAddress returns nothing
// opens no page and starts no purchase.
static void buy(const StorePurchase &purchase)
{
	std::string address = webAddress(purchase.address);
	if (purchase.address.empty())
		front().buyInStore(purchase.product);
	else if (!address.empty())
		front().openAddress(address);
}

void chargeReplies(Replies &on)
{
	on.family(REC_CHONGZHI);
	on.show(S_CHARGE_UI, readShop, "UI_chongzhi", OpenNew);
	// Nothing is parsed here: the handler gets a copy of the reader and passes it on to pay.
	on(
		S_CHARGE_THIRD_CALL, [](ByteReader &in) { return in; }, [](const ByteReader &order) { front().pay(order); });
	on(S_CHARGE_APP_STORE, readStorePurchase, buy);
	on(S_CHARGE_SHOW_TEQUAN, readPrivileges, [](const VipPrivileges &levels) {
		present("UI_chongzhi_tequan", levels, OpenOrRefresh);
		present("UI_shop", VipPacks{levels.vipGiftData}); // what was bought there is sold here, too
	});
	on.show(S_VIPGIFT_UI, readPacks, "UI_shop", OpenOrRefresh);
	on.show(S_VIPGIFT_FIRST, readFirstCharge, "UI_shouchong", OpenOrRefresh);
	on(S_VIPFIRST_BUTTON, readButtons, [](const MsgChongZhi &buttons) {
		account<MsgChongZhi>() = buttons;
		changed(PurchaseButtonsChanged{});
	});
}
