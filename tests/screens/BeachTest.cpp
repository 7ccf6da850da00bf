/*
 * Tests the streets of stalls: finding, taking, extending, helping, raiding and striking back. The
 * server's market is arranged through changeWorld before the player goes there, and the other
 * players are held still for an hour so that they don't take the stall in question. A stall's id
 * tells where it is, which leads from a record on the server to a button on the screen. The last
 * test needs no screen and checks offerFor against a table.
 */
#include "OtherTime.h"
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Beach/StallOffer.h"
#include "Game/UI/Boards/Waiting.h"
#include "Market.h"
#include "message/ids/Beach.h"
#include "message/Request.h"
#include "Neighbour.h"
#include "platform/base/Clock.h"

class BeachTest : public ScreenTest
{
protected:
	BeachTest() { letOthersRest(); }

	// Nobody else moves for an hour.
	void letOthersRest()
	{
		// The next move is a point in time, not a delay, so it has to be set again after the clock
		// has been changed, as the test of the golden stalls does.
		changeWorld([](devserver::World &world) { marketOf(world).nextMove = Clock::wallSeconds() + 3600; });
	}

	void goTo(int district, int street)
	{
		request(SEND_BEACH, C_BEACH_VIEW).i(district).i(street).send();
		ASSERT_TRUE(opens("UI_fight_beach"));
		// The form may still be open from the street before, so its being open doesn't show that
		// the new street has come; the waiting must be over as well.
		ASSERT_TRUE(until([] { return !isWaiting(); }));
		play(0.1f);
	}

	// Lets the server look for a free stall, from the cheapest grade on.
	void findFree()
	{
		for (int district : {1, 2})
			for (int grade = 1; grade <= 3; grade++) {
				goTo(district, 1);
				tap("btn_search");
				tap("icon" + std::to_string(grade));
				// The search closes its screen when it has found something. While the screen
				// stays, this grade has nothing free here and the next one is tried.
				if (!GameUIManager::isOpen("UI_fight_beach_search"))
					return;
			}
		// FAIL leaves only this method; the test that called it runs on into its own checks.
		FAIL() << "no stall is free";
	}

	// Goes through the streets until somebody holds a stall who is no match for the player; gives its key.
	std::string findWeakRival()
	{
		for (int district : {1, 2})
			for (int street = 1; street <= 6; street++) {
				goTo(district, street);
				for (int slot = 1; slot <= 5; slot++) {
					const std::string key = "btn_beach_" + std::to_string(slot);
					int level = 0;
					// A held stall's label begins like "LV 28". The words on a free one don't
					// match, so sscanf doesn't return 1 and the slot is passed over.
					if (std::sscanf(textOf(key + "/label_name").c_str(), "LV %d", &level) == 1 && level < 30)
						return key;
				}
			}
		// An empty key means that nobody was weak enough, and the caller has to check for it.
		return "";
	}

	// Goes to the first stall outside the golden district for which that is so; gives its key.
	std::string visitStall(const std::function<bool(devserver::World &, const devserver::Stall &)> &condition)
	{
		int found = 0;
		changeWorld([&](devserver::World &world) {
			// The loop runs to its end, but once found is set the condition isn't asked again, so
			// the first match stays.
			for (const auto &[id, stall] : marketOf(world).stalls)
				if (!found && !stall.golden() && condition(world, stall))
					found = id;
		});
		EXPECT_NE(found, 0);
		// The id is taken apart by its digits: 20034 is district 2, street 3 (2003 % 1000) and
		// slot 4.
		goTo(found / 10000, found / 10 % 1000);
		const std::string key = "btn_beach_" + std::to_string(found % 10);
		tap(key);
		return key;
	}

	// The key of the stall that the light stands on, or of the player's own.
	static std::string lit(const char *light)
	{
		for (int slot = 1; slot <= 5; slot++) {
			const std::string key = "btn_beach_" + std::to_string(slot);
			// A slot that isn't shown, or whose button lacks this light, is passed over. If none
			// has it, the result is a word that is no button's key.
			if (Node *found = shown(key); found && found->childByName(light))
				return key;
		}
		return "(none)";
	}
};

TEST_F(BeachTest, AFreeStallIsFoundTakenExtendedAndGivenUp)
{
	findFree();
	shot("beach_found");
	// The search marks what it found with this light, which is the only hint at the slot.
	const std::string key = lit("sought");
	ASSERT_EQ(textOf(key + "/label_name"), "空摊位");
	tap(key);
	ASSERT_TRUE(opens("UI_fight_beach_info"));
	int stamina = player().m_Stamina.getValue();
	tap("btn_middle");
	EXPECT_TRUE(until([&] { return textOf("label_player_name") == player().m_name; }));
	EXPECT_EQ(player().m_Stamina.getValue(), stamina - 5);
	shot("beach_own");

	int gold = player().m_money;
	tap("btn_left");
	tap("btn_left");
	// Two extensions cost 30 together, and the label then speaks of 24 hours.
	EXPECT_EQ(player().m_money, gold - 30);
	EXPECT_EQ(textOf("label_total_time"), "占领24小时");
	EXPECT_EQ(textOf("btn_middle"), "放弃占领");
	shot("beach_extended");

	tap("btn_middle");
	EXPECT_FALSE(GameUIManager::isOpen("UI_fight_beach_info"));
	EXPECT_TRUE(until([&] { return textOf("btn_normal_beach/label_state") == "未占领"; }));
}

TEST_F(BeachTest, AStallIsWonInBattle)
{
	const std::string key = findWeakRival();
	ASSERT_FALSE(key.empty());
	shot("beach_street");
	tap(key);
	ASSERT_TRUE(opens("UI_fight_beach_info"));
	shot("beach_rival");
	tap("btn_left");
	ASSERT_TRUE(opens("FightLayer"));
	tap("skip");
	ASSERT_TRUE(opens("UI_beach_result_win", 120));
	shot("beach_won");
	tap("btn_sure");
	EXPECT_EQ(textOf("label_player_name"), player().m_name);
	tap("close");
	EXPECT_EQ(lit("own"), key);
	EXPECT_EQ(textOf("btn_normal_beach/label_state"), "已占领");

	tap("btn_grab_info");
	ASSERT_TRUE(opens("UI_fight_beach_grab_info"));
	EXPECT_NE(textOf("words").find(player().m_name), std::string::npos);
	shot("beach_log");
}

static bool isFree(const devserver::World &, const devserver::Stall &stall) { return stall.holder == 0; }

TEST_F(BeachTest, AGoldenStallCostsAndPaysWhatItSays)
{
	const std::string gold = "[c 0xffff00]", stamina = "[c 0x00ff00]";
	// Both hours are tried because at 23:30 a second price, on label_tips_2, is added to the
	// first.
	for (int hour : {12, 23}) {
		OtherTime time(hour, 30);
		letOthersRest();
		int id = 0;
		changeWorld([&](devserver::World &world) {
			devserver::Market &market = marketOf(world);
			// Takes any golden stall and sends its holder away, so that the test doesn't depend on
			// one being free. Only the id is carried out, since the stall belongs to the server's
			// world.
			auto &stall = std::ranges::find_if(market.stalls, [](auto &each) { return each.second.golden(); })->second;
			leave(world, stall, stall.holder);
			id = stall.id;
		});
		goTo(id / 10000, id / 10 % 1000);
		tap("btn_beach_" + std::to_string(id % 10));
		int price = numberOn("label_tips_1", gold) + (hour == 23 ? numberOn("label_tips_2", "[i icon_jinbi.png]") : 0);
		int effort = numberOn("label_tips_1", stamina);
		int purse = player().m_money, strength = player().m_Stamina.getValue();
		tap("btn_middle");
		ASSERT_TRUE(until([] { return textOf("label_player_name") == player().m_name; }));
		EXPECT_EQ(player().m_money, purse - price) << hour;
		EXPECT_EQ(player().m_Stamina.getValue(), strength - effort);

		int perHour = std::stoi(textOf("label_per_value")), sum = numberOn("label_total_value", "预计获得");
		// The total is for the whole time of holding, so divided by its hours it must give the
		// rate: 900 for 3 hours would be 300 an hour.
		EXPECT_EQ(perHour, sum / numberOn("label_total_time", "占领"));
		// The purse is read again because the stall has been paid for, and the same label now
		// names the price of extending.
		purse = player().m_money;
		price = numberOn("label_tips_1", gold);
		tap("btn_left");
		EXPECT_EQ(player().m_money, purse - price);
		// Gives the stall up, so that the second hour starts without one.
		tap("btn_right");
		if (GameUIManager::isOpen("UI_getitem")) // a second has paid already
			tap("close");
	}
}

TEST_F(BeachTest, HelpsAtAStallAndIsPaid)
{
	// One helper is there already, so the player becomes the second of three and his name stands
	// on the second label.
	visitStall([](auto &, const auto &stall) { return stall.holder && stall.helpers.size() == 1; });
	tap("btn_right");
	EXPECT_TRUE(until([] { return textOf("btn_aid") == "助手2/3"; }));
	EXPECT_EQ(textOf("label_aid_name_2"), player().m_name);
	shot("beach_helping");
	int silver = player().m_gold;
	// An hour has to pass for the help to have earned something. The shift ends right after the
	// tap, so that the rest runs by the ordinary clock.
	Clock::shift(3600);
	tap("btn_middle");
	Clock::shift(0);
	EXPECT_TRUE(opens("UI_getitem"));
	EXPECT_GT(player().m_gold, silver);
}

TEST_F(BeachTest, AHelperIsWonOver)
{
	// The player needs a stall of his own first, since that is where the helper is looked for at
	// the end.
	visitStall(isFree);
	tap("btn_middle");
	tap("close");
	visitStall([](devserver::World &world, const devserver::Stall &stall) {
		// The order matters: the first helper may be looked at only when the list isn't empty. His
		// level is kept below 30 so that the battle can be won.
		return world.person(stall.holder) && !stall.helpers.empty() &&
			   devserver::neighbour(world, stall.helpers[0].player)->level < 30;
	});
	const std::string helper = textOf("label_aid_name_1");
	tap("btn_grab");
	shot("beach_helpers");
	// The key has the same name on both screens: the first tap brings up the helpers, this one
	// starts the battle.
	tap("btn_grab");
	skipBattle();
	ASSERT_TRUE(opens("UI_beach_result_win"));
	tap("btn_sure");
	tap("close");
	tap("btn_normal_beach");
	EXPECT_EQ(textOf("label_aid_name_1"), helper);
}

TEST_F(BeachTest, WhoTookTheStallIsFoundFromTheLetter)
{
	const std::string key = visitStall(isFree);
	tap("btn_middle");
	tap("close");
	// Looks the stall up anew at every call, so that no pointer is kept from one change of the
	// world to the next. Null means that the player holds none.
	auto mine = [id = player().m_guid](devserver::World &world) { return marketOf(world).heldBy(id, false); };
	changeWorld([&](devserver::World &world) {
		devserver::Market &market = marketOf(world);
		// The strongest of all is chosen, so that he can be expected to win the stall.
		const devserver::Person &raider = *std::ranges::max_element(world.people(), {}, &devserver::Person::power);
		// He leaves the stall he holds and the one he helps at, so that neither ties him. Each may
		// be null.
		for (devserver::Stall *busy : {market.heldBy(raider.id, false), market.helpedBy(raider.id)})
			if (busy)
				leave(world, *busy, raider.id);
		// The list is replaced, not added to, so that this is the only grudge in the market and it
		// points at the player's stall.
		market.grudges = {{raider.id, mine(world)->id, 0}};
	});
	bool lost = false;
	EXPECT_TRUE(until(
		[&] {
			// The server's world is asked at every poll, and the answer leaves the lambda through
			// lost.
			changeWorld([&](devserver::World &world) { lost = !mine(world); });
			return lost;
		},
		300));
	tap("btn_email");
	shot("beach_letter");
	EXPECT_EQ(textOf("btn_1"), "反击");
	tap("btn_1");
	// The letter must lead back to the very slot that was taken at the start, now marked as
	// sought.
	EXPECT_TRUE(until([&] { return lit("sought") == key; }));
	EXPECT_EQ(textOf("btn_normal_beach/label_state"), "未占领");
}

// What is offered by whose the stall is and by what the player does elsewhere.
TEST(StallOffer, FollowsFromTheStallAndThePlayersOwnOne)
{
	using enum StallAction;
	// isThis says whether the player's own record is about the stall in view, while held and
	// golden describe that stall itself. For the tips only their number is expected, not their
	// words.
	struct Case
	{
		int ownState;
		bool isThis, held, golden;
		int extended;
		StallAction left, middle, right;
		size_t tips;
	};
	for (const Case &c : {
			 Case{STALL_NONE, false, false, false, 0, none, occupy, none, 1},
			 Case{STALL_NONE, false, false, true, 0, none, occupy, none, 2},
			 Case{STALL_NONE, false, true, true, 0, none, occupy, none, 2},
			 Case{STALL_NONE, false, true, false, 0, occupy, none, assist, 2},
			 Case{STALL_AIDED, false, false, false, 0, none, occupy, none, 1},
			 Case{STALL_AIDED, true, true, false, 0, none, leaveHelp, none, 2},
			 Case{STALL_AIDED, false, true, false, 0, occupy, none, assist, 2},
			 Case{STALL_HELD, false, false, false, 0, none, occupy, none, 1},
			 Case{STALL_HELD, true, true, false, 2, none, giveUp, none, 1},
			 Case{STALL_HELD, true, true, true, 1, extend, none, giveUp, 2},
			 Case{STALL_HELD, false, true, true, 0, none, occupy, none, 2},
			 Case{STALL_HELD, false, true, false, 0, occupy, none, assist, 2},
		 }) {
		// Area 3 makes the stall golden, area 1 an ordinary one.
		StallRecord stall{.beach_id = 7, .area_id = c.golden ? 3 : 1, .holdCount = c.extended, .state = c.held};
		OwnStall own{c.ownState};
		// A player without a stall has no record to compare. Otherwise 7 is the stall in view and
		// 8 some other one.
		if (c.ownState != STALL_NONE)
			own.beach = StallRecord{.beach_id = c.isThis ? 7 : 8};
		StallOffer offer = offerFor(stall, own);
		// The four results are compared as one tuple, so that a failure shows them all, and the
		// words after it tell which row it was.
		EXPECT_EQ(std::tuple(offer.left, offer.middle, offer.right, offer.tips.size()),
				  std::tuple(c.left, c.middle, c.right, c.tips))
			<< "own state " << c.ownState << ", this one " << c.isThis << ", held " << c.held << ", golden "
			<< c.golden;
	}
}
