/*
 * Fills the pop-up for the first recharge and draws the gift again whenever a new FirstCharge
 * arrives. The drawing is done by a free function that works on whatever node it is handed, so it
 * holds no state.
 */
#include "Game/UI/ChongZhi/UI_shouchong.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "message/MsgChongZhi.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Stage.h"

void UI_shouchong::create()
{
	PopUp::create();
	show("ui_shouchong");
	setVisible("close", true);
	showFirstRechargeGift(*layer, given<FirstCharge>().item_data);
	// Added here and not with the gift, so that a later FirstCharge doesn't lay a second shower
	// over the first.
	widget("item1").make<Particles>("particle/shanguang.plist");
	on<FirstCharge>([this](const FirstCharge &news) { showFirstRechargeGift(*layer, news.item_data); });
}

void showFirstRechargeGift(Node &page, const Rewards &gift)
{
	constexpr size_t slots = 6;
	constexpr int hero = 13000;
	setMarkup(page, "text2", tables().chongZhi.shouchong_desc);
	onTap(page, "bt_chongzhi", requestRecharge);
	float apart = widget(page, "item2").at.x - widget(page, "item1").at.x;
	// With 3 gifts and places 100 apart, the first stands 100 * (3 - 1) / 2 = 100 to the left of
	// the middle.
	float left = widget(page, "jiangli_bg").at.x - apart * (float(std::min(slots, gift.size())) - 1) / 2;
	for (size_t i = 0; i < slots; i++) {
		std::string slot = std::to_string(i + 1);
		// Measured from where the item is now, so a second call with as many gifts moves nothing.
		float aside = left + apart * float(i) - widget(page, "item" + slot).at.x; // they stand in the middle
		for (const char *part : {"item", "itemname", "itemnum"})
			widget(page, part + slot).at.x += aside;
		// Places beyond the gift get no object; a seventh gift isn't shown.
		fillObject(page, i < gift.size() ? createObj(gift[i].type, gift[i].id, gift[i].num) : nullptr,
				   {.icon = "item" + slot, .name = "itemname" + slot, .count = "itemnum" + slot, .details = true});
	}
	float scale = getSceenProportion() <= SceenProportion_PAD ? 0.95f : 1.24f;
	Node &figure = showCardArt(widget(page, "bglayer"), hero, {.scale = scale, .feet = {160, 272}, .badge = false});
	figure.scaleX = -figure.scaleX;
}
