/*
 * Shows up to four sign-in gifts under the shared row of icons and sends the claim for a tapped
 * one. The list given at opening and each later `TestSignList` pass through `updateForm`; a
 * successful claim changes just its own button. The red dot on the sign-in icon follows
 * `RedDotsChanged`.
 */
#include "Game/UI/Gifts/UI_fengceqiandao.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Activities/ClaimRows.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Gifts/BenefitMenu.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Gift.h"
#include "message/RedDots.h"
#include "message/Request.h"

void UI_fengceqiandao::create()
{
	constexpr int benefit = 2, cook = 13103;
	static const std::string rules =
		"[c 0xFFFFFF]封测期间，每天登录游戏即可获得海量金币大礼，连续登录天数越多，金币大礼就越多哦！\n"
		"[c 0xFFFF00]登录1天：金币2000 \n连续2天：金币5000\n连续3天：金币8000\n连续3天以上：金币8000\n"
		"[c 0xdd8b4f]注：奖励需要连续登录才可以领取，如果期间中断登录，则重新计数；";
	FullScreen::create();
	show("ui_huodong_fengce", Above::nothing);
	// Held as a `Ref` because the handler below runs later and asks first whether the icon is
	// there. It is empty from the start when signing in is not among the benefits on offer.
	Ref<Widget> signBtn = createMenuList(*this, benefit);
	setMarkup("zi2", rules);
	addHost(*this, cook, 540);

	on<TestSignList>([this](const TestSignList &days) { updateForm(days); });
	on<TestSignClaimed>([this](const TestSignClaimed &claimed) {
		// Rows count from 0 and buttons from 1, so row 0 marks `bt_1`.
		setClaimButton(widget("bt_" + std::to_string(int64_t(claimed.row) + 1)), ClaimState::claimed, true);
	});
	on<RedDotsChanged>([signBtn] {
		if (signBtn)
			showRedPoint(account<RedDots>().lit(RD_GIFT_ACT), signBtn.get());
	});
	updateForm(given<TestSignList>());
}

void UI_fengceqiandao::updateForm(const TestSignList &days)
{
	// The form has four places: further gifts are left out, and with fewer the remaining places
	// are not touched.
	constexpr size_t slots = 4;
	for (size_t day = 0; day < std::min(slots, days.rows.size()); day++) {
		const GiftRow &gift = days.rows[day];
		std::string slot = std::to_string(day + 1);
		if (!gift.rewards.empty()) {
			// There is room for one reward a day, and the last of the list is the one shown.
			const RewardTriple &reward = gift.rewards.back();
			fillObject(*layer, createObj(reward.type, reward.id, reward.num),
					   {.icon = "icon_" + slot, .name = "name_" + slot, .count = "num_" + slot});
		}
		setClaimButton(widget("bt_" + slot), claimState(gift.state).value_or(ClaimState::notYet));
		// Sends the day counted from 0, unlike the widget names.
		onTap("bt_" + slot, [day] { request(SEND_GIFT, C_GIFT_INGIFT_CLICKGET).i(int(day)).send(); });
	}
}
