#include "Game/UI/Activities/ClaimRows.h"

#include "Game/UI/Art/AddArmature.h"
#include "platform/scene/Stage.h"

// Riders of the merry-go-round, who rise and sink by turns.
static void addRider(Node &horse, const std::string &body, bool low, float rise)
{
	Armature &rider = addArmature(horse, "cards/" + body, 0, {horse.size.width / 2, low ? 100.0f : 0});
	rider.setScale(low ? 0.64f : 0.8f);
	rider.run(forever(sequence(moveBy(1, {0, rise}, ease::soft), moveBy(1, {0, -rise}, ease::soft))));
}

// Rewards for recharging again and again. Low windows have a lower board of their own.
bool Act14_ManyGet(Activity &page, ByteReader &body)
{
	if (!showClaimRows(page, body, "ui_duocichongzhi", "多次充值有好礼"))
		return false;
	const std::string offer = "在活动期间，多次充值任意金额即可领取相应奖励。";
	setText(page, "text1", offer);
	setText(page, "text2", offer);
	onTap(page, "bt_chongzhi", requestRecharge);
	onTap(page, "bt_chongzhi_1", requestRecharge);

	bool low = getSceenProportion() <= SceenProportion_PAD;
	setVisible(page, "ImageView", !low);
	setVisible(page, "ImageView_for_pad", low);
	if (low)
		widget(page, "scroll").setBox({0, 120, 640, 356});
	addRider(widget(page, "p1"), "body_dusmere", low, 6);
	addRider(widget(page, "p2"), "body_mirovale", low, -6);
	return true;
}
