#pragma once

#include "Game/UI/GameUIManager.h"
#include "play/Finger.h"
#include "World.h"

#include <gtest/gtest.h>

// A screen as its player uses it: the real client and the real server, an account that has everything, and no title
// before it.
//
//	using PackTest = ScreenTest;
//
//	TEST_F(PackTest, SellsWhatIsChosen)
//	{
//		open("UI_pack");
//		tap("chushou"); // waits for the answer, if one is due
//		ASSERT_TRUE(opens("UI_pack_chushou"));
//		shot("pack_sale"); // build/shots/pack_sale.png
//	}
//
// Server and client start once; each test begins on the home screen, with an account of its own.
class ScreenTest : public testing::Test, protected Finger
{
protected:
	ScreenTest();

	// Taps as a finger does, and waits until the server has answered. What else a finger does: see Finger.h.
	void tap(const std::string &name);

	// Lets it run until something is so, or for some seconds of play; false when it doesn't come.
	bool until(const std::function<bool()> &condition, float seconds = 30);
	bool opens(const std::string &form, float seconds = 30);
	void play(float seconds);

	// The number that a widget shows behind that text.
	static int numberOn(const std::string &name, const std::string &behind);

	// Waits for a battle and goes to its result as soon as it can be skipped.
	void skipBattle();

	// Leaves a picture in build/shots/, once what was opened has come to rest.
	void shot(const std::string &name);

	// Changes the account on the server. The client hears of it with the next answers.
	void change(const std::function<void(devserver::Account &)> &function);
	void changeWorld(const std::function<void(devserver::World &)> &function);

private:
	void letPass(float seconds) override;
	void complain(const std::string &reason) override { ADD_FAILURE() << reason; }
};
