/*
 * Announces the merchant with up to six of his goods. The button that leads to him asks the server
 * for his activity and closes the form.
 */
#include "Game/UI/Rewards/UI_qianwang_yuzhou.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/GameUIManager.h"
#include "message/ids/Activity.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "platform/scene/Stage.h"

constexpr int places = 6;

void UI_qianwang_yuzhou::create()
{
	PopUp::create();
	show("ui_qianwang_yuzhou");
	if (getSceenProportion() <= SceenProportion_PAD)
		widget("mainLayer").at.y -= 120;

	auto goods = given<MerchantGoods>();
	for (size_t i = 0; i < places; i++) {
		Widget &place = widget("item" + std::to_string(i + 1));
		// With four goods the places item5 and item6 are hidden; a seventh good would not be
		// shown.
		place.visible = i < goods.item_table.size();
		if (!place.visible)
			continue;
		const RewardTriple &good = goods.item_table[i];
		IconItem icon(createObj(good.type, good.id));
		icon.ResetWidget(place);
		icon.addShowInfo(place);
	}
	// Looked up in each frame, so the form is only hidden and comes back when the notice closes.
	onFrame([this](float) { layer->visible = !GameUIManager::isOpen("UI_option_notice"); }); // those are read first
	onTap("btn_close", [this] { closeForm(); });
	onTap("btn_qianwang", [this] {
		request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("Act18_BlackShop1").send();
		closeForm();
	});
}
