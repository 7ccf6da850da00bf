#include "answers/Answers.h"
#include "Privileges.h"
#include "VipPacks.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Rules.h"
#include "message/ids/Charge.h"
#include "message/ids/Shop.h"

using namespace devserver;

namespace {
// What the shop sells for gold. Some things get dearer with each one that is bought on a day.
struct Good
{
	int item;
	int price;				  // of one
	int ladder;				  // or the row of the price table, 0 none
	int perDay;				  // -1 as many as one likes
	const char *promise = ""; // or as many as the VIP level allows
};
}
static const std::vector<Good> goods = {
	{staminaPill, 0, 5, 0, "每天可购买体力丹"},
	{energyPill, 0, 6, 0, "每天可购买精力丹"},
	{goldScroll, goldDrawPrice, 0, 1},
	{silverScroll, silverDrawPrice, 0, 5},
	{goldChest, goldChestPrice, 0, 0, "每天可购买金宝箱"},
	{goldKey, goldKeyPrice, 0, -1},
	{silverChest, 30, 0, 0, "每天可购买银宝箱"},
	{silverKey, 15, 0, -1},
	{soulBead, 10, 0, 0, "每天可购买侍魂珠"},
	{pepperFish, 0, 19, 0, "每天可购买椒麻鱼片"}, // a present for partners
	{truceSign, 10, 0, 5},						  // peace for four hours
	{sweepScroll, 5, 0, -1},
	{barrageLauncher, 5, 0, -1}, // words that fly over the harbour
};

// Pills are counted together, wherever they are bought.
static int &boughtToday(Account &account, int item)
{
	if (item == staminaPill || item == energyPill)
		return account.pillsBought(item == staminaPill ? Stamina : Energy);
	return account.today["shop " + std::to_string(item)];
}

static int leftToday(Account &account, const Good &good)
{
	int perDay = *good.promise ? privilege(account.vipLevel, good.promise) : good.perDay;
	return perDay < 0 ? -1 : std::max(0, perDay - boughtToday(account, good.item));
}

static int64_t priceOf(Account &account, const Good &good, int count)
{
	const ShopCfg *ladder = getShopCfg(good.ladder);
	return ladder ? ladderTotal(*ladder, boughtToday(account, good.item), count) : int64_t(good.price) * count;
}

static void showGoods(Guest &guest)
{
	Account &account = *guest.account;
	ByteWriter body;
	body.i(std::ssize(goods));
	for (const Good &good : goods) {
		int bought = good.ladder ? boughtToday(account, good.item) : -1;
		body.i(ItemReward).i(good.item).i(Gold).i(priceOf(account, good, 1)).i(good.ladder).i(bought);
		body.i(leftToday(account, good)).i(account.held(ItemReward, good.item));
	}
	guest.tell(REC_SHOP, S_ITEMSHOP_REQ_FORM, body);
}

// False when the player can't have so many, which he is told.
static bool sell(Guest &guest, int kind, int item, int count)
{
	Account &account = *guest.account;
	auto good = std::ranges::find(goods, item, &Good::item);
	if (kind != ItemReward || good == goods.end() || count < 1 || count > 99) {
		guest.say("柜上没有这样东西");
		return false;
	}
	if (int left = leftToday(account, *good); left >= 0 && count > left) {
		guest.say(*good->promise ? "今天买够了，VIP等级越高，每天能买的越多" : "今天买够了，明早补货");
		return false;
	}
	if (!guest.pay({{Gold, 0, int(priceOf(account, *good, count))}}))
		return false;
	boughtToday(account, item) += count;
	account.give(item, count);
	tellChanges(guest);
	return true;
}

static void buy(Guest &guest, int kind, int item, int count)
{
	if (!sell(guest, kind, item, count))
		return;
	guest.say("购买成功，放进背包了");
	showGoods(guest);
}

// The board of those who are short of stamina or energy shows the next pill's price.
static void buyPill(Guest &guest, int kind, int item, int count)
{
	if ((item == staminaPill || item == energyPill) && sell(guest, kind, item, count))
		guest.tell(REC_SHOP, S_ITEMSHOP_CLICK_BUY_BUZU, ByteWriter().i(boughtToday(*guest.account, item)));
}

static void showPacks(Guest &guest)
{
	std::vector<VipPack> packs = vipPacks(*guest.account);
	ByteWriter body;
	body.i(std::ssize(packs));
	for (const VipPack &pack : packs)
		write(body, pack);
	guest.tell(REC_CHONGZHI, S_VIPGIFT_UI, body);
}

static void buyPack(Guest &guest, int level)
{
	if (buyVipPack(guest, level))
		showPacks(guest);
}

static const Answers shop = {
	{SEND_SHOP, C_ITEMSHOP_REQ_FORM, showGoods},	 {SEND_SHOP, C_ITEMSHOP_CLICK_OK, buy},
	{SEND_SHOP, C_ITEMSHOP_CLICK_BUY_BUZU, buyPill}, {SEND_CHONGZHI, C_VIPGIFT_UI, showPacks},
	{SEND_CHONGZHI, C_VIPGIFT_GET, buyPack},
};
