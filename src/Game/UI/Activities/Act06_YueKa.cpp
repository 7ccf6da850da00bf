/*
 * Shows the month card: the offer, the optional gift pack, the daily return and the buttons to buy
 * and to claim. Everything is read by readCard before the page loads, so a broken message leaves
 * no half-built page. Buying goes to the payment SDK with the card's charge id, claiming goes
 * through the page, and an answer of kind 147 brings the days and the claim button up to date.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/BaseForm.h"
#include "message/Records.h"
#include "message/UIMessage.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"
#include "sdk/sdk.h"

namespace {
struct MonthCard
{
	bool canBuy, bought;
	int leftDays;
	bool canClaim; // today's return
	int chargeId;  // as the payment service knows it
	int giftDays;  // how long a gift still comes with it; below 0 none
	Rewards libaoDatas;
	Rewards daily;
};
}

static MonthCard readCard(ByteReader &in)
{
	// The braces read from left to right, so the order of MonthCard's first six fields is the
	// order in the message. Moving a field would mix up the values.
	MonthCard card{in.i() > 0, in.i() != 0, in.i(), in.i() > 0, in.i(), in.i(), {}, {}};
	// The gift's rewards are in the message only while giftDays is 0 or more. Reading them in the
	// other case would swallow the daily rewards that follow.
	if (card.giftDays >= 0)
		card.libaoDatas = readRewards(in);
	card.daily = readRewards(in);
	return card;
}

static std::string offer(int giftDays)
{
	std::string text =
		"[s 25]只需[c 0xffff00]30元[c 0xffffff]，可[c 0xffff00]连续30天[c 0xffffff]享受\n"
		"每天价值高达[c 0xffff00]235金币[c 0xffffff]的返利\n（累计价值[c 0xffff00]7050金币[c 0xffffff]）\n";
	// 0 still counts as a day on which the gift is to be had, here as well as for the button.
	if (giftDays >= 0)
		text +=
			"开服7天内购买月卡更可获得稀有月卡礼包！\n[c 0x00ff00]（活动倒计时：" + std::to_string(giftDays) + "天）";
	return text;
}

static void showDays(Activity &page, bool bought, int leftDays)
{
	setText(page, "leftDays_text_0", bought ? "月卡生效中\n剩余" + std::to_string(leftDays) + "天" : "您还没购买哦");
}

// A card that pays gold on each of thirty days.
bool Act06_YueKa(Activity &page, ByteReader &body)
{
	constexpr int claim = 3, claimed = 147;
	MonthCard card = readCard(body);
	if (!body.ok())
		return false;
	page.load("ui_zhouyueka");
	if (getSceenProportion() <= SceenProportion_PAD)
		widget(page, "pass").setScale(0.52f);
	setMarkup(page, "text2", offer(card.giftDays));
	setVisible(page, "bt_yuekalibao", card.giftDays >= 0);
	onTap(page, "bt_yuekalibao", lead("UI_getitem", RewardList{"月卡礼包", "", card.libaoDatas}));
	fillRewardStrip(widget<ListView>(page, "scroll"), createObjs(card.daily));
	setEnabled(page, "bt_buy_0", card.canBuy);
	// Keeps only the id, because card is gone by the time of the tap.
	onTap(page, "bt_buy_0", [id = card.chargeId] { sdk_send_chongzhi(id); });
	showDays(page, card.bought, card.leftDays);
	// The days are checked first: without any left there is nothing to claim yet, whatever
	// canClaim says. With 12 days left and canClaim false, today's return has been taken.
	setClaimButton(widget(page, "bt_get_0"), card.leftDays <= 0 ? ClaimState::notYet
											 : card.canClaim	? ClaimState::claimable
																: ClaimState::claimed);
	onTap(page, "bt_get_0", page.sends(claim));

	page.updateData = [&page](ByteReader news) {
		// All three values are read before the check, since ok tells about the reads so far.
		int kind = news.i(), leftDays = news.i();
		bool bought = news.i() != 0;
		if (!news.ok() || kind != claimed)
			return;
		showDays(page, bought, leftDays);
		setClaimButton(widget(page, "bt_get_0"), ClaimState::claimed, true);
	};
	return true;
}
