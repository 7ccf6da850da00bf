/*
 * Shows the next gift for time spent in the game and counts down to it. The remaining time comes
 * once, with the OnlineReward; after that countDown takes off one second whenever the clock shows
 * a new one, and enables the button when none is left.
 */
#include "Game/UI/Rewards/UI_zaixianjiangli.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/ids/Gift.h"
#include "message/MsgGift.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/native/Device.h"
#include "platform/widget/MyGui.h"

void UI_zaixianjiangli::create()
{
	PopUp::create();
	show("ui_zaixianjiangli");
	auto reward = given<OnlineReward>();
	constexpr float step = 108;
	Widget &gifts = widget("giftList");
	ShownRewards objects = createObjs(reward.list);
	// The centre of the first cell, chosen so that the row is centred: 3 objects in a width of 400
	// stand at 92, 200 and 308.
	float middle = gifts.size.width / 2 - step * (float(objects.size()) - 1) / 2;
	for (const auto &object : objects) {
		auto cell = MyGui::createGui("ui_zhunbei_item");
		fillReward(*cell, object, RewardCount::brief);
		cell->setBox({middle - cell->size.width / 2, 0, cell->size.width, cell->size.height});
		gifts.add(cell);
		middle += step;
	}

	leftTime = reward.leftTime;
	lastSecond = Clock::steadySeconds();
	setText("timeShow", Utils::getStandardTime(leftTime));
	setEnabled("btn_get", leftTime == 0);
	onTap("btn_get", [] { request(SEND_GIFT, C_GIFT_ONLINE_CLICKGET).send(); });
	onFrame([this](float) { countDown(); });
}

// A second at most, however long the frame took: the server counts the time that was played.
void UI_zaixianjiangli::countDown()
{
	int64_t now = Clock::steadySeconds();
	if (now == lastSecond)
		return;
	lastSecond = now;
	// Reaching 0 changes only the display; the next tick enables the button.
	if (leftTime > 0)
		setText("timeShow", Utils::getStandardTime(--leftTime));
	else
		setEnabled("btn_get", true);
}
