/*
 * Shows a claim as either a button or a stamp, not both at once. The stamp lies beside the button
 * in the same parent, under a name made from the button's, so a later call finds it again and
 * shows or hides it. The button therefore needs a parent and a name of its own there.
 */
#include "Game/UI/Art/ClaimButton.h"

#include "platform/widget/Image.h"
#include "platform/widget/TextLabel.h"

#include <algorithm>

// Over the button, but not over the right edge of its row.
static Widget &addStamp(Node &holder, const std::string &name, Point place)
{
	constexpr float margin = 12;
	auto seal = std::make_shared<Image>("UI_board/circle_blue.png");
	seal->name = name;
	// In a row 600 wide a seal of 120 has its centre at 528 at most.
	if (auto *row = dynamic_cast<Widget *>(&holder))
		place.x = std::min(place.x, row->size.width - seal->size.width / 2 - margin);
	seal->at = place;
	auto &words = seal->make<TextLabel>("已领取", 30.0f);
	words.setTextColor(rgb(0x00ff00));
	words.setTextStroke(2, rgb(0x2a1a24));
	words.rotation = -12;
	holder.add(seal, 5);
	return *seal;
}

static void comeDown(Node &stamp)
{
	// Kept before the stamp is lifted, because the move has to end here.
	Point place = stamp.at;
	stamp.at.y += 30;
	stamp.opacity = 0;
	stamp.setScale(3);
	stamp.run(together(fadeIn(0.5f), scaleTo(0.5f, 1), moveTo(0.5f, place)));
}

void setClaimButton(Widget &button, ClaimState state, bool justNow)
{
	bool claimed = state == ClaimState::claimed;
	button.visible = !claimed;
	button.enabled = button.bright = state == ClaimState::claimable;

	Node &holder = *button.parent();
	std::string name = "claimed " + button.name;
	Node *stamp = holder.childByName(name);
	if (!stamp && claimed) {
		Rect box = button.box();
		stamp = &addStamp(holder, name, {box.x + box.width / 2, box.y + box.height / 2});
		if (justNow)
			comeDown(*stamp);
	}
	if (stamp)
		stamp->visible = claimed;
}
