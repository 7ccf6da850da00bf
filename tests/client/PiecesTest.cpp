/*
 * Puts small reusable parts on a bare panel in the main scene and follows what they show through
 * time and reuse. The panel is made after the base class has built the client, and texts reads its
 * visible direct children.
 */
#include "ClientTest.h"

#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/Countdown.h"
#include "platform/widget/Button.h"
#include "platform/widget/Panel.h"
#include "platform/widget/TextLabel.h"

// The pieces that many screens are made of.
class PiecesTest : public ClientTest
{
protected:
	Panel &board = VogGetMainScene().make<Panel>(Size{640, 960});

	std::vector<std::string> texts() const
	{
		std::vector<std::string> shown;
		for (auto &child : board.children())
			if (auto *widget = dynamic_cast<Widget *>(child.get()); widget && widget->visible)
				shown.push_back(widget->text());
		return shown;
	}
};

TEST_F(PiecesTest, ACountdownEndsOnceAndANewOneTakesItsPlace)
{
	auto &label = board.make<TextLabel>();
	int ended = 0;
	// This one would add 100, so an end count of exactly 1 shows that the replaced countdown never
	// finished.
	countDown(label, 5, {.done = [&] { ended += 100; }});
	countDown(label, 65, {.atZero = "开始", .before = "还剩", .done = [&] { ended++; }});
	EXPECT_EQ(label.text(), "还剩00:01:05");
	pass(10);
	EXPECT_EQ(label.text(), "还剩00:00:55");
	Clock::advance(3600); // the player was away
	pass(2);
	EXPECT_EQ(label.text(), "开始");
	EXPECT_EQ(ended, 1);
	countDown(label, 0, {.before = "还剩"});
	EXPECT_EQ(label.text(), "还剩00:00:00");
}

TEST_F(PiecesTest, ARowUsedAgainLosesItsStamp)
{
	auto &button = board.make<Button>();
	// Claimed comes first and again in the middle, so a stamp left over from the earlier state
	// would be counted as a second text.
	for (auto state : {ClaimState::claimed, ClaimState::claimable, ClaimState::claimed, ClaimState::notYet}) {
		setClaimButton(button, state);
		EXPECT_EQ(button.visible, state != ClaimState::claimed);
		EXPECT_EQ(button.enabled, state == ClaimState::claimable);
		EXPECT_EQ(texts().size(), 1) << "either the button or the stamp";
	}
}
