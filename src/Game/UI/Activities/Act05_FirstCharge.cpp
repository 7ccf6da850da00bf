#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "message/Records.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Stage.h"

// The gift for a player's first recharge.
bool Act05_FirstCharge(Activity &page, ByteReader &body)
{
	constexpr int slots = 6, hero = 13000;
	body.i();
	Rewards gift = readRewards(body);
	if (!body.ok())
		return false;
	page.load("ui_shouchong");
	setMarkup(page, "text2", tables().chongZhi.shouchong_desc);
	onTap(page, "bt_chongzhi", requestRecharge);
	gift.resize(std::min<size_t>(gift.size(), slots));
	for (size_t i = 0; i < gift.size(); i++) {
		std::string slot = std::to_string(i + 1);
		setVisible(page, "item" + slot, true);
		fillObject(page, createObj(gift[i].type, gift[i].id, gift[i].num),
				   {.icon = "item" + slot, .name = "itemname" + slot, .count = "itemnum" + slot, .details = true});
	}
	widget(page, "item1").make<Particles>("particle/shanguang.plist");

	Node &figure = showCardArt(widget(page, "bglayer"), hero, {.scale = 1.24f, .feet = {160, 272}, .badge = false});
	figure.scaleX = -figure.scaleX;
	return true;
}
