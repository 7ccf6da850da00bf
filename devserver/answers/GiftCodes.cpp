/*
 * Answers requests for the notices and redeems gift codes, each once per account.
 */
#include "answers/Answers.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Ui.h"

#include <set>

using namespace devserver;

// The codes that an account has used.
struct GiftCodes
{
	std::set<std::string> used;

	KEPT(GiftCodes, used)
};

static void redeem(Guest &guest, const std::string &code)
{
	static const std::map<std::string, Rewards> gifts = {
		{"XINGHE", {{Gold, 0, 100}, {Silver, 0, 20000}}},
		{"LANTERN2026", {{ItemReward, staminaPill, 2}, {ItemReward, silverScroll, 1}}},
	};
	auto gift = gifts.find(code);
	if (gift == gifts.end())
		return guest.say("激活码不存在");
	// insert returns false for a code already in the set, so the test and the mark are one step,
	// done before anything is granted.
	if (!guest.account->own<GiftCodes>("gift codes").used.insert(code).second)
		return guest.say("这个激活码已经用过了");
	guest.account->grant(gift->second);
	tellRewards(guest, "领取成功", "您得到了：", gift->second);
}

static const Answers notices = {
	{SEND_UI, C_ASKGONGGAO, tellNotices},
	{SEND_UI, C_SYSTEM_DUIHUAN, redeem},
};
