/*
 * Offers the dish of the hour: the message brings its kind, and a kind of 0 or less means that
 * there is none. Tapping the picture or the button plays an effect and sends the request to eat.
 * The dish disappears only when the answer arrives through updateData.
 */
#include "Game/UI/Activities/Activity.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/AddArmature.h"
#include "platform/scene/Stage.h"

static void showDessert(Activity &page, int kind)
{
	setVisible(page, "tianPinPic", kind > 0);
	setVisible(page, "bt_chi", kind > 0);
	setVisible(page, "nothing", kind <= 0);
	if (kind > 0)
		setPicture(page, "tianPinPic", "UIRes/UIProject/UI_res/UI_activity/tianpin_" + std::to_string(kind) + ".png");
}

// The dish of the hour, for stamina.
bool Act03_SweetsTime(Activity &page, ByteReader &body)
{
	constexpr int eat = 1, eaten = 91;
	int kind = body.i();
	if (!body.ok())
		return false;
	SoundManager::playEffect("sound/module/tianpin.mp3", true);
	page.load("ui_chiji");
	addArmature(widget(page, "cook"), "cards/body_c_qorvell", 0);
	showDessert(page, kind);

	auto taste = [&page, send = page.sends(eat)] {
		flashArmature(page, "effect/skill_B14_3", 0, {VogWinCenterX(), 350}, 30);
		send();
	};
	onTap(page, "tianPinPic", taste);
	onTap(page, "bt_chi", taste);
	page.updateData = [&page](ByteReader news) {
		// Other news leaves the dish as it is.
		if (news.i() == eaten)
			showDessert(page, 0);
	};
	return true;
}
