/*
 * Shows the gift for a first recharge with a sparkle on its first item; the message's leading
 * number is skipped to reach the rewards.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/UI/ChongZhi/UI_shouchong.h"
#include "message/Records.h"
#include "platform/armature/Particles.h"

// The gift for a player's first recharge.
bool Act05_FirstCharge(Activity &page, ByteReader &body)
{
	body.i();
	Rewards gift = readRewards(body);
	if (!body.ok())
		return false;
	page.load("ui_shouchong");
	showFirstRechargeGift(page, gift);
	widget(page, "item1").make<Particles>("particle/shanguang.plist");
	return true;
}
