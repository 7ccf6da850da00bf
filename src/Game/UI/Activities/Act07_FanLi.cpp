/*
 * Shows the parcel for a day's recharge, with the amount it takes and a claim button in one of its
 * states. claimState turns a number into a state or into nothing. On opening, nothing counts as
 * not yet claimable; in later news it leaves the button alone.
 */
#include "Game/UI/Activities/ClaimRows.h"

#include "Game/UI/Art/RewardGrid.h"
#include "message/Records.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"

// A parcel for whoever recharges enough on one day.
bool Act07_FanLi(Activity &page, ByteReader &body)
{
	constexpr int claim = 2, stateChanged = 3;
	std::string tips = body.s();
	int amount = body.i();
	// Read as h here, but as i in the news below: the two messages differ in layout.
	auto state = claimState(body.h());
	Rewards parcel = body.list(body.shortCount(), readReward);
	if (!body.ok())
		return false;
	page.load("ui_meirifanli");
	setMarkup(page, "text2",
			  "[c 0xffff00][s 30]当日累计充值满" + std::to_string(amount) +
				  "元\n[c 0xffffff][s 25]即可获得多款[c 0xffff00]稀有道具[c 0xffffff]在内的超值大礼包！");
	setText(page, "tips", tips);
	fillRewardStrip(widget<ListView>(page, "itemlist"), createObjs(parcel));
	setClaimButton(widget(page, "bt_get_0"), state.value_or(ClaimState::notYet));
	onTap(page, "bt_get_0", page.sends(claim));
	onTap(page, "bt_buy_0", requestRecharge);

	page.updateData = [&page](ByteReader news) {
		int kind = news.i();
		auto state = claimState(news.i());
		// Only a full message of the right kind with a known state may change the button.
		if (news.ok() && kind == stateChanged && state)
			setClaimButton(widget(page, "bt_get_0"), *state, true);
	};
	return true;
}
