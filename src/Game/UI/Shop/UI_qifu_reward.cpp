/*
 * Lists the rewards that stars are exchanged for and sends the claim. Opening it asks for nothing:
 * the rows stay unfilled until PrayerRewards arrives, which the key on the prayer board requests.
 */
#include "Game/UI/Shop/UI_qifu_reward.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/GameUIManager.h"
#include "message/ids/Prayer.h"
#include "message/Request.h"

static void claim()
{
	// The mark on the prayer board goes away at once, without waiting for the answer, if that
	// board is open.
	if (auto board = GameUIManager::getUIFormByName("UI_qifu_main"))
		showRedPoint(false, board->getWidget("bt_getReward"));
	request(SEND_QIFU, C_BLESS_REWARD).send();
}

void UI_qifu_reward::create()
{
	PopUp::create();
	show("ui_qifu_reward");
	onTap("bt_get", claim);
	on<PrayerRewards>([this](const PrayerRewards &rewards) { refreshForm(rewards); });
}

void UI_qifu_reward::refreshForm(const PrayerRewards &rewards)
{
	constexpr int plaques = 6;
	setText("text", "当前福星数 : " + std::to_string(rewards.zongfuxingshu));
	// Shows six rows at most; with fewer, the remaining places aren't touched.
	for (int k = 1; k <= plaques && k <= std::ssize(rewards.rows); k++) {
		auto &[stars, state, item] = rewards.rows[size_t(k) - 1];
		std::string number = std::to_string(k);
		setVisible("paizi_" + number, true);
		fillObject(
			*layer, createObj(item.type, item.id, item.num),
			{.icon = "item_" + number, .name = "itemname_" + number, .count = "itemnum_" + number, .details = true});
		Widget &needed = widget("fuxingnum_" + number);
		needed.setText(std::to_string(stars) + "福星");
		// State 1 is yellow and others are grey. In state 2 the number gives way to the "yiling_"
		// widget.
		needed.setTextColor(state == 1 ? rgb(0xffff00) : rgb(0x959595));
		needed.visible = state != 2;
		setVisible("yiling_" + number, state == 2);
	}
}
