/*
 * Shows what can be bought for money, books orders and sells VIP packs. An order is looked up in
 * the product table, answered with a payment call and booked straight away, without waiting for a
 * reply. The offers and the gifts depend on whether the account has recharged before, which is
 * read from its recharge record each time and not stored here.
 */
#include "answers/Answers.h"
#include "answers/Gifts.h"
#include "Events.h"
#include "Ledger.h"
#include "VipPacks.h"

#include "message/ids/Charge.h"
#include "message/MsgChongZhi.h"

using namespace devserver;

namespace {
struct Product
{
	int id, yuan, gold;
	int bonus;	// from the second recharge on
	int ribbon; // 1 or 2
};
}
// The shop lists these in this order, while an order finds its product by id, so the ids needn't
// be consecutive.
static const Product products[] = {
	{monthCardProduct, 30, 300, 0, 1},
	{1, 6, 60, 0, 0},
	{2, 30, 300, 30, 0},
	{3, 98, 980, 110, 2},
	{5, 198, 1980, 260, 0},
	{6, 328, 3280, 480, 0},
	{7, 648, 6480, 1200, 2},
};

static bool neverRecharged(Account &account) { return recharges(account).days.empty(); }

// ---- what is on offer ----

static void writeProduct(ByteWriter &out, Account &account, const Product &product)
{
	bool card = product.id == monthCardProduct;
	std::string price = std::to_string(product.yuan) + "元";
	out.i(product.id).i(card ? CHARGE_MONTH : CHARGE_GOLD).s(card ? "月卡 " + price : price);
	out.i(product.gold).i(product.ribbon);
	// The card's row ends with its pay and the days left, every other row with one text, which is
	// sent even when empty so that the row keeps its shape.
	if (card)
		write(out, monthCardPay()).i(monthCard(account).daysLeft());
	else if (neverRecharged(account))
		out.s("头一回再送" + std::to_string(2 * product.gold) + "金币");
	else
		out.s(product.bonus > 0 ? "再送" + std::to_string(product.bonus) + "金币" : "");
}

static void showProducts(Guest &guest)
{
	Account &account = *guest.account;
	ByteWriter body;
	body.i(0).i(neverRecharged(account));
	if (neverRecharged(account))
		write(body, firstRechargeGift());
	body.i(std::ssize(products));
	for (const Product &product : products)
		writeProduct(body, account, product);
	guest.tell(REC_CHONGZHI, S_CHARGE_UI, body.i(0));
}

static void tellButtons(Guest &guest)
{
	guest.tell(REC_CHONGZHI, S_VIPFIRST_BUTTON,
			   ByteWriter().i(neverRecharged(*guest.account)).i(openingGiftsOver(*guest.account)));
}

// ---- paying ----

// The payment service of this machine: whatever is ordered is paid, at once and with nothing.
static void order(Guest &guest, const std::string &, int id)
{
	Account &account = *guest.account;
	auto product = std::ranges::find(products, id, &Product::id);
	if (product == std::end(products))
		return guest.say("没有这件商品");
	std::string number = std::to_string(account.id) + "-" + std::to_string(recharges(account).since(0) + 1);
	std::string name = std::to_string(product->gold) + "金币";
	guest.tell(REC_CHONGZHI, S_CHARGE_THIRD_CALL,
			   ByteWriter().s("").s("").s(number).s(name).i(product->yuan).s(number).s(std::to_string(id)));

	// gift only feeds the closing message and isn't handed over here. Whether this is the first
	// recharge has to be asked before the purchase is booked.
	devserver::Rewards gift;
	if (neverRecharged(account))
		gift = firstRechargeGift();
	int before = account.gold;
	if (id == monthCardProduct) {
		if (monthCardGiftDays(account) > 0)
			std::ranges::copy(monthCardGift(), std::back_inserter(gift));
		buyMonthCard(account);
	} else {
		// In this branch an empty gift means a later recharge, and only then is the bonus added:
		// product 3 passes 980 the first time and 980 + 110 = 1090 afterwards.
		recharge(account, product->yuan, product->gold + (gift.empty() ? product->bonus : 0));
	}
	// The difference covers whatever gold the purchase brought, in either branch.
	gift.insert(gift.begin(), {Gold, 0, account.gold - before});
	tellChanges(guest);
	tellButtons(guest);
	tellFair(guest);
	tellRewards(guest, "充值成功", "金掌柜数过两遍，一枚不少：", summed(gift));
}

static const AtLogin standing([](Guest &guest) {
	countVipLevel(*guest.account);
	tellButtons(guest);
	tellChanges(guest);
});

// ---- privileges ----

static void showPrivileges(Guest &guest)
{
	std::vector<VipPack> packs = vipPacks(*guest.account);
	ByteWriter body;
	// Holds the level to the last pack: with five packs, level 9 is sent as 4.
	body.i(std::min(guest.account->vipLevel, int(packs.size()) - 1)).i(std::ssize(packs));
	for (const VipPack &pack : packs)
		write(body, pack).s(pack.state < 0 ? "" : "买下当场拆给您看");
	guest.tell(REC_CHONGZHI, S_CHARGE_SHOW_TEQUAN, body);
}

static void buyPack(Guest &guest, int level)
{
	if (buyVipPack(guest, level))
		showPrivileges(guest);
}

static void showFirstGift(Guest &guest)
{
	guest.tell(REC_CHONGZHI, S_VIPGIFT_FIRST, write(ByteWriter().i(0), firstRechargeGift()));
}

static const Answers charging = {
	{SEND_CHONGZHI, C_CHARGE_UI, showProducts},
	{SEND_CHONGZHI, C_CHARGE_THIRD_ORDER, order},
	{SEND_CHONGZHI, C_CHARGE_SHOW_TEQUAN, showPrivileges},
	{SEND_CHONGZHI, C_CHARGE_SHOW_TEQUAN_GET, buyPack},
	{SEND_CHONGZHI, C_VIPGIFT_FIRST, showFirstGift},
};
