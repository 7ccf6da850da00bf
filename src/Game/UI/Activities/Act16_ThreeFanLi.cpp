/*
 * Tells how much the player has recharged and how much gold comes back for it, with a key to
 * recharge. Both sums are taken from the body as they are and not worked out here. With no
 * handlers set, an update builds the page anew.
 */
#include "Game/UI/Activities/Activity.h"

#include "platform/scene/Stage.h"

// What is recharged now comes back three times over.
bool Act16_ThreeFanLi(Activity &page, ByteReader &body)
{
	std::string title = body.s(), text = body.s(), tips = body.s();
	int paid = body.i(), returned = body.i();
	if (!body.ok())
		return false;
	page.load("ui_three_fanli");
	setMarkup(page, "text", title);
	setMarkup(page, "text2", "[s 25]" + text);
	setMarkup(page, "label_money", "[s 25][c 0xffff00]您已充值： " + std::to_string(paid) + " 元");
	setMarkup(page, "label_three_money", "[s 25][c 0xffff00]返还金币：[i icon_jinbi.png] " + std::to_string(returned));
	setMarkup(page, "tips", tips);
	onTap(page, "bt_buy_0", requestRecharge);
	if (getSceenProportion() <= SceenProportion_PAD) {
		// On low screens they shrink and move up by 39; this happens once, while the page is
		// built.
		Widget &toads = widget(page, "toads"); // they look over the board
		toads.setScale(0.85f);
		toads.at.y += 39;
	}
	return true;
}
