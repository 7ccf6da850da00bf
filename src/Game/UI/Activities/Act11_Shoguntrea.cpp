/*
 * Lets the player dig for treasures and look at what the pool holds. The keys just send a request;
 * the outcome comes back later, as a whole new Hunt through updateUI or as the prize pool through
 * updateData, which opens a form of its own. The first body and the updates share readHunt and
 * showHunt.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Player.h"
#include "Game/UI/Activities/UI_mufu_valuableView.h"

namespace {
struct Hunt
{
	std::string timeStr;
	int leftTime, cost1, cost10, freeNum;
	std::string dsc;
};
}

// Values in braces are read from left to right, so the fields of Hunt must keep the order of the
// body.
static Hunt readHunt(ByteReader &in) { return {in.s(), in.i(), in.i(), in.i(), in.i(), in.s()}; }

static void showHunt(Activity &page, const Hunt &hunt)
{
	setText(page, "activityTimes", hunt.timeStr);
	setMarkup(page, "leftNum",
			  "[c 0xFFFFFF]今日还可探宝[c 0x00FF00]" + std::to_string(hunt.leftTime) +
				  "[c 0xFFFFFF]次，提升vip等级可增加探宝次数");
	setNumber(page, "cost1", hunt.cost1);
	setNumber(page, "cost10", hunt.cost10);
	setText(page, "costFree", "今日免费探宝" + std::to_string(hunt.freeNum) + "次");
	// A free dig puts its text in place of the coin and the single price; the price for ten stays.
	bool free = hunt.freeNum > 0;
	setVisible(page, "coin1", !free);
	setVisible(page, "cost1", !free);
	setVisible(page, "costFree", free);
	setMarkup(page, "textInfo", hunt.dsc);
}

// What may be dug up, sorted by how rare it is.
static void openPrizes(ByteReader news)
{
	constexpr int pool = 149;
	if (news.i() != pool)
		return;
	HuntPrizes prizes;
	news.list(news.count(), [&](ByteReader &in) {
		int rarity = in.i();
		// Below 2 goes to data_putong, 2 to data_xiyou, 3 and above to data_hanjian.
		auto &sorted = rarity < 2 ? prizes.data_putong : rarity == 2 ? prizes.data_xiyou : prizes.data_hanjian;
		sorted.push_back({in.i(), in.i(), 0});
		// The list of returned rarities goes unused; the sorting happens while reading.
		return rarity;
	});
	if (news.ok())
		open("UI_mufu_valuableView", prizes);
}

// Digging for treasures on the beach: once, or ten times.
bool Act11_Shoguntrea(Activity &page, ByteReader &body)
{
	constexpr int dig = 1, showPool = 2;
	Hunt hunt = readHunt(body);
	if (!body.ok())
		return false;
	page.load("ui_activity_valuable");
	onTap(page, "btn_view", page.sends(showPool));
	onTap(page, "explore1", page.sends(dig, 1));
	onTap(page, "explore10", page.sends(dig, 10));
	page.purseChanged = [&page] { setNumber(page, "curMoney", player().m_money); };
	page.updateUI = [&page](ByteReader body) {
		Hunt hunt = readHunt(body);
		if (body.ok())
			showHunt(page, hunt);
	};
	page.updateData = openPrizes;
	showHunt(page, hunt);
	return true;
}
