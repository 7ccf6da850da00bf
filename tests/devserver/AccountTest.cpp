/*
 * Puts requests to the development server's accounts without a client or a network. Most tests
 * build a World from the data folder, let a Player log in, pass requests to answer, and look at
 * the account or at the replies collected in told. A second Player in the same World comes back to
 * the same account, which is how leaving and returning is played. Time is moved by hand with Clock
 * and passSecond; since the clock is shared, a test that sets it calls Clock::run at its end.
 */
#include "answers/Answers.h"
#include "Battle.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "Mail.h"
#include "Market.h"
#include "message/ids/Activity.h"
#include "message/ids/Arena.h"
#include "message/ids/Beach.h"
#include "message/ids/Decisive.h"
#include "message/ids/Equip.h"
#include "message/ids/Fight.h"
#include "message/ids/Gacha.h"
#include "message/ids/Gift.h"
#include "message/ids/Heartbeat.h"
#include "message/ids/Login.h"
#include "message/ids/Money.h"
#include "message/ids/Player.h"
#include "message/ids/Snatch.h"
#include "message/ids/Ui.h"
#include "message/ids/WorldBoss.h"
#include "message/RedDots.h"
#include "native/Loopback.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"
#include "Unheard.h"
#include "Unlocked.h"

#include <gtest/gtest.h>

#include <fstream>

using namespace devserver;

namespace {
constexpr int sword = 20001, amulet = 30101;

// A player at the server's table, without a client: what is sent to him is only counted.
struct Player
{
	// The reply function keeps a pointer to this object, so a Player must stay where it was built
	// and not be copied or moved. The account is enlisted only the first time, and its role begins
	// only while it has no name; later Players find everything as it was left.
	explicit Player(World &world) : guest(world, [this](const Message &reply) { told.push_back(reply); })
	{
		auto known = world.accounts.find("muxiang");
		guest.logIn(known == world.accounts.end() ? world.enlist("muxiang", "secret") : known->second);
		if (guest.account->roleName.empty())
			guest.account->begin("木香", 0);
	}

	// Returns only what tellChanges sends now; earlier replies are thrown away.
	std::vector<Message> news()
	{
		told.clear();
		tellChanges(guest);
		return told;
	}

	// Stands before guest because members are built in this order and destroyed in reverse: the
	// list exists as long as guest can send to it.
	std::vector<Message> told;
	Guest guest;
};

// However many play already.
TEST(Accounts, CanHaveTheNameThatIsProposed)
{
	World world(SOURCE_DIR "/data");
	for (int player = 0; player < 80; player++) {
		// The guest is gone after each turn but his account stays in the world, so the names
		// already given remain taken.
		Guest guest(world, [](const Message &) {});
		guest.logIn(world.enlist(std::to_string(player), ""));
		std::string name = world.freeRoleName();
		answer(guest, {SEND_LOGIN, C_LOGIN_CREATEPLAYER, ByteWriter().i(0).s(name).i(0).bytes});
		EXPECT_EQ(guest.account->roleName, name);
	}
}

TEST(Accounts, PayAllOrNothing)
{
	World world(SOURCE_DIR "/data");
	Account account;
	account.grant({{Silver, 0, 100},
				   {PeakCoins, 0, 7},
				   {ItemReward, staminaPill, 3},
				   {GearReward, sword, 2},
				   {CostumeReward, 13100, 1},
				   {CostumeReward, 13100, 1}});
	// A new account starts with 50000 silver, so 100 more make 50100. The costume is granted twice
	// and owned once.
	EXPECT_EQ(account.silver, 50100);
	EXPECT_EQ(account.costumes.size(), 1u);
	account.gears[0].level = 5;

	// Each price fails in its own way. The first begins with silver that could be paid, which
	// would show a payment stopped halfway; the second asks for 2 and 2 pills, each covered by the
	// 3 held but not together; the negative one would add silver; the amulet was never owned.
	const Price tooMuch[] = {
		{{Silver, 0, 1}, {PeakCoins, 0, 8}},
		{{ItemReward, staminaPill, 2}, {ItemReward, staminaPill, 2}},
		{{GearReward, sword, 2}}, // one of them has been worked on
		{{Silver, 0, -5}},
		{{TreasureReward, amulet, 1}},
	};
	for (const Price &price : tooMuch)
		EXPECT_FALSE(account.pay(price)) << price[0].kind;
	EXPECT_EQ(account.silver, 50100);
	EXPECT_EQ(account.held(ItemReward, staminaPill), 3);

	EXPECT_TRUE(
		account.pay({{Silver, 0, 100}, {PeakCoins, 0, 7}, {ItemReward, staminaPill, 3}, {GearReward, sword, 1}}));
	// Of the two swords the untouched one is taken, and the one at level 5 stays.
	EXPECT_EQ(account.silver, 50000);
	EXPECT_EQ(account.peakCoins, 0);
	EXPECT_TRUE(account.items.empty());
	ASSERT_EQ(account.gears.size(), 1u);
	EXPECT_EQ(account.gears[0].level, 5);
}

// The link breaks, or the game ends, while ten partners are on their way to the player.
TEST(Accounts, TellGainsThatNobodyHeardOf)
{
	Clock::set(Clock::wallSeconds(), 0);
	World world(SOURCE_DIR "/data");
	// Counts in everything told so far, so a list that was already sent at the log-in counts as
	// well.
	auto timesTold = [](Player &player) {
		tellUnheard(player.guest, false);
		return std::ranges::count_if(
			player.told, [](const Message &reply) { return reply.type == REC_UI && reply.command == S_REWARD_LIST; });
	};
	{
		Player player(world);
		EXPECT_EQ(timesTold(player), 0);
		player.guest.account->gold = 5000;
		answer(player.guest, {SEND_GACHA, C_GACHA_JINZU10, ByteWriter().i(0).bytes});
		EXPECT_GT(player.guest.account->cards.size(), 10u);
		answer(player.guest, {SEND_TEST_HOTUPDATE, C_TEST_HEART, ""}); // it waited behind the request
	}
	// The first Player leaves after one second, so the second is told again. That one stays 20
	// seconds, and the Player after the loop hears nothing.
	for (int stays : {1, 20}) { // he has no time to read it, and then he has
		Player player(world);
		EXPECT_EQ(timesTold(player), 1);
		Clock::advance(stays);
	}
	Player player(world);
	EXPECT_EQ(timesTold(player), 0);

	// He loses, and has his energy back.
	answer(player.guest, {SEND_ARENA, C_ARENA_REQ_DATA, ""});
	answer(player.guest, {SEND_ARENA, C_ARENA_CHALLENGE, ByteWriter().i(0).bytes});
	// Shows that the fight took place; energy at 30 alone could also mean that the challenge was
	// refused.
	EXPECT_EQ(player.guest.account->today["rivals challenged"], 1);
	EXPECT_EQ(player.guest.account->energy.value, 30);
	EXPECT_EQ(timesTold(player), 0);
	Clock::run();
}

// The client counts down to what grows back, and asks for nothing.
TEST(Accounts, AreToldWhatHasGrownBack)
{
	Clock::set(Clock::wallSeconds(), 0);
	World world(SOURCE_DIR "/data");
	Player player(world);
	player.guest.account->energy.value--;
	// Tells the loss itself now and then drops it, so that only the regained energy can be found
	// below.
	player.news();
	player.told.clear();
	Clock::advance(16 * 60);
	passSecond(world);
	EXPECT_TRUE(std::ranges::any_of(player.told, [](const Message &reply) {
		return reply.type == REC_MONEY && reply.command == S_ENY_UPDATA && ByteReader(reply.body).i() == 30;
	}));
	Clock::run();
}

// Each change is told once; what is gone is told again to a client that comes back, since it may not have heard.
TEST(Accounts, TellWhatHasChanged)
{
	World world(SOURCE_DIR "/data");
	Player player(world);
	player.news();
	EXPECT_TRUE(player.news().empty());

	Account &account = *player.guest.account;
	// Noted before the removal, after which items[0] is no longer this item.
	int guid = account.items[0].guid;
	account.remove(guid);
	account.grant({{Silver, 0, 5}});
	auto news = player.news();
	ASSERT_EQ(news.size(), 2u);
	EXPECT_EQ(news[0].command, S_GOLD_UPDATA);
	ByteWriter removal;
	// An entry of -1 followed by the guid says that the item is gone; the same pair is looked for
	// below, when everything is told again.
	removal.i(ItemBag).i(100).i(1).i(-1).i(guid);
	EXPECT_EQ(news[1].body, removal.bytes);
	EXPECT_TRUE(player.news().empty());

	player.told.clear();
	tellEverything(player.guest);
	EXPECT_TRUE(std::ranges::any_of(player.told, [&](const Message &reply) {
		return reply.command == S_PACKAGE_UPDATA && reply.body.ends_with(ByteWriter().i(-1).i(guid).bytes);
	}));
}

TEST(Accounts, BeginANewDayAtMidnight)
{
	Clock::set(1'700'000'000, 0);
	// The first set matters, because nextMidnight is reckoned from the current time. One second
	// later it is 23:59:59 and the 3 wishes still count; one more and the day is new.
	Clock::set(Clock::nextMidnight() - 2, 0);
	Account account;
	account.today["wishes"] = 3;
	Clock::advance(1);
	EXPECT_EQ(account.today["wishes"], 3);
	Clock::advance(1);
	EXPECT_EQ(account.today["wishes"], 0);
	Clock::run();
}

// Whatever begins to wait while he plays lights its dot, and so does the next day, without a new login.
TEST(Accounts, HearWhatWaitsWhileTheyPlay)
{
	Clock::set(1'700'000'000, 0);
	Clock::set(Clock::nextMidnight() - 60, 0);
	seedRandom(1); // nobody happens to write to him meanwhile
	World world(SOURCE_DIR "/data");
	Player player(world);
	Account &account = *player.guest.account;
	tellEverything(player.guest);
	auto ask = [&](int type, int command, const ByteWriter &body) {
		answer(player.guest, {type, command, body.bytes});
	};
	// Exactly one such reply counts: both silence and a repetition give false.
	auto heard = [&](int type, int command) {
		return std::ranges::count_if(player.told,
									 [=](auto &reply) { return reply.type == type && reply.command == command; }) == 1;
	};
	// Throws away what was told before and lets the world pass one second. To check another reply
	// of that same second, use heard, which leaves the list alone.
	auto hears = [&](int type, int command) { // within the next second
		player.told.clear();
		passSecond(world);
		return heard(type, command);
	};
	EXPECT_FALSE(account.dots.contains(RD_GIFT_SERVER)) << "its key opens at level 13";
	account.level = 13;
	EXPECT_TRUE(hears(REC_GIFT, S_ALL_RED_DOT));
	EXPECT_TRUE(account.dots.contains(RD_GIFT_SERVER));
	EXPECT_FALSE(hears(REC_GIFT, S_ALL_RED_DOT));
	account.pay({{Gold, 0, 100}}); // an event rewards it, beside others that wait already
	EXPECT_TRUE(hears(REC_GIFT, S_ALL_RED_DOT));

	// Sign-in, free draw and online gifts are used up just before midnight, so that the new day
	// has something to bring back.
	ask(SEND_GIFT, C_GIFT_DAILYSIGN_CLICKGET, ByteWriter().i(1));
	EXPECT_FALSE(account.dots.contains(RD_GIFT_LOGIN));
	ask(SEND_GACHA, C_GACHA_YINZU, ByteWriter().i(1));
	account.today["online gifts"] = 4;
	Clock::advance(60);
	EXPECT_TRUE(hears(REC_GIFT, S_GIFT_ONLINE_GETSTATE));
	EXPECT_TRUE(heard(REC_ACTIVITYS, S_ACTIVITY_LIST)) << "he may be looking at an event";
	EXPECT_TRUE(account.dots.contains(RD_GIFT_LOGIN));
	// Midnight doesn't free the draw, which was taken only a minute before; the 24 hours added
	// next do.
	EXPECT_FALSE(hears(REC_GACHA, S_UPDATE_GACHA));
	Clock::advance(24 * 3600);
	EXPECT_TRUE(hears(REC_GACHA, S_UPDATE_GACHA)) << "the draw is free again";
	Clock::run();
}

// Sixty others, who grow while the days pass; the stronger one usually wins.
TEST(Accounts, LiveAmongOthers)
{
	Clock::set(1'700'000'000, 0);
	World world(SOURCE_DIR "/data");
	ASSERT_EQ(world.people().size(), 60u);
	EXPECT_EQ(world.families().size(), 12u);
	EXPECT_FALSE(world.sheet("chatter").empty());
	// A copy, since this person grows while the days pass and is compared with himself.
	const Person before = *world.person(102);
	EXPECT_EQ(before.level, 41);
	EXPECT_EQ(std::ranges::count(before.order, -1), 0);
	Clock::advance(10 * 24 * 3600);
	const Person &later = *world.person(102);
	EXPECT_GT(later.level, before.level);
	EXPECT_GT(later.power, before.power);
	EXPECT_TRUE(fight(lineUp(world, later), {lineUp(world, *world.person(105))}).won);
	Clock::run();
}

// The server sleeps when nobody plays: what the nights were worth is there all the same.
TEST(Accounts, AreOwedWhatCameWhileTheyWereAway)
{
	constexpr int nineInTheEvening = -3 * 3600;
	// Starting at 21:00, 16 minutes end before midnight and three days pass three nights. The
	// thanks for the boss come once in both cases, the arena's award once a night, and the peak
	// award once however many nights there were.
	for (auto [minutes, nights] : {std::pair(16, 0), {3 * 24 * 60, 3}}) {
		Clock::set(1'700'000'000, 0);
		Clock::set(Clock::nextMidnight() + nineInTheEvening, 0);
		World world(SOURCE_DIR "/data");
		{
			// He leaves at the end of this block, so the awards fall due while nobody plays.
			Player player(world);
			unlock(world, *player.guest.account);
			passSecond(world);
			answer(player.guest, {SEND_ARENA, C_ARENA_REQ_DATA, ""});
			answer(player.guest, {SEND_WORLD_BOSS, C_BOSS_HIT, ByteWriter().i(0).bytes});
			// Goes through everybody until ten battles are counted. If none of the requests
			// counted, this would never end.
			while (player.guest.account->today["peak battles"] < 10)
				for (const Person &other : world.people()) // three of them are his opponents
					answer(player.guest, {SEND_DECISIVE, C_DECISIVE_FIGHT, ByteWriter().i(other.id).bytes});
		}
		Clock::advance(minutes * 60);
		passSecond(world);

		Player player(world);
		tellEverything(player.guest); // he comes into the game
		// Clears the replies to his coming in, so that the award list is the first one.
		player.told.clear();
		answer(player.guest, {SEND_UI, C_MATCH_AWARD_LIST, ""});
		std::map<std::string, int> awards;
		ByteReader list(player.told.at(0).body);
		for (int left = list.count(); left > 0; left--) {
			awards[list.s()]++;
			// The remaining fields of an entry have to be read too, or the next title would be
			// read from the wrong place; the sum only serves to consume three numbers.
			list.s(), list.s();
			list.list(list.count(), [](ByteReader &in) { return in.i() + in.i() + in.i(); });
		}
		EXPECT_EQ(awards["擂台发赏"], nights);
		EXPECT_EQ(awards["大娘的谢礼"], 1) << nights;
		EXPECT_EQ(awards["巅峰奖励"], nights > 0);
	}
	Clock::run();
}

// Whoever goes on to the next stall reads what the first has brought; whoever gives one up sees it.
TEST(Accounts, AreToldAllThatAStallHasBrought)
{
	Clock::set(Clock::wallSeconds(), 0);
	World world(SOURCE_DIR "/data");
	Player player(world);
	Account &account = *player.guest.account;
	unlock(world, account);
	std::vector<int> free;
	for (const auto &[id, stall] : marketOf(world).stalls)
		if (stall.holder == 0 && !stall.golden())
			free.push_back(id);
	auto ask = [&](int command, int stall) {
		player.told.clear();
		answer(player.guest, {SEND_BEACH, command, ByteWriter().i(0).i(0).i(stall).bytes});
	};
	// Nine hours are enough for the first stall to run out. Its gains are then found in a mail,
	// whereas those of the second come on a board when it is given up.
	for (int place : {0, 1}) {
		ask(C_BEACH_DO, free.at(size_t(place)));
		ask(C_BEACH_EXPANDTIME, free[size_t(place)]);
		Clock::advance(9 * 3600);
	}
	EXPECT_NE(mailsOf(account).at(0).text.find("银币和10本吐槽宝典"), std::string::npos) << mailsOf(account)[0].text;
	ask(C_BEACH_GIVEUP, free[1]);
	auto board = std::ranges::find(player.told, int(S_REWARD_LIST), &Message::command);
	ASSERT_NE(board, player.told.end());
	ByteReader gains(board->body);
	gains.s(), gains.s();
	EXPECT_EQ(gains.i(), 2);
	Clock::run();
}

// Whoever leaves before a guide's end isn't led back to what is there only once.
TEST(Accounts, AreLedOnWhenTheyComeBack)
{
	constexpr int levelGift = 200008, freeDraw = 200009, newPartner = 200010;
	constexpr int snatch = 200019, spoils = 200020, compose = 200021;
	constexpr int elite = 200025, trainingArts = 210003, firstElite = 71001;
	World world(SOURCE_DIR "/data");
	Player player(world);
	auto ask = [&](int type, int command, const ByteWriter &body) {
		player.told.clear();
		answer(player.guest, {type, command, body.bytes});
	};
	// The first guide that he is sent on his return, or 0 if there is none.
	auto comeBack = [&] {
		player.told.clear();
		tellEverything(player.guest);
		auto next = std::ranges::find_if(player.told, [](const Message &reply) {
			return reply.type == REC_PLAYER && reply.command == S_PLAYER_GUIDNEXT;
		});
		return next == player.told.end() ? 0 : ByteReader(next->body).i();
	};
	// Sets the level and acknowledges every guide except the unseen ones, as though he had
	// finished them.
	auto reach = [&](int level, const std::set<int> &unseen) {
		player.guest.account->level = level;
		for (const ModuleCfg &guide : tables().all<ModuleCfg>())
			if (!unseen.contains(guide.id))
				ask(SEND_PLAYER, C_PLAYER_GUIDBACK, ByteWriter().i(guide.id));
	};
	// Each action moves him past the guide that leads to it. The silver draw alone doesn't:
	// freeDraw comes again until the gold draw is made as well.
	reach(5, {levelGift, freeDraw, newPartner, snatch, spoils, compose, elite, trainingArts});
	EXPECT_EQ(comeBack(), levelGift);
	ask(SEND_GIFT, C_GIFT_LEVEL_CLICKGET, ByteWriter().i(5));
	EXPECT_EQ(comeBack(), freeDraw);
	ask(SEND_GACHA, C_GACHA_YINZU, ByteWriter().i(1));
	EXPECT_EQ(comeBack(), freeDraw); // the gold one waits
	ask(SEND_GACHA, C_GACHA_JINZU, ByteWriter().i(1));
	EXPECT_EQ(comeBack(), newPartner);

	reach(10, {snatch, spoils, compose, elite, trainingArts});
	EXPECT_EQ(comeBack(), snatch);
	ask(SEND_SNATCH, C_SNATCH_LIST, ByteWriter().i(amulet));
	ByteReader holders(player.told.at(0).body);
	holders.i();
	// The two reads are done from left to right, as separate declarators are; as arguments of one
	// call their order wouldn't be certain.
	int holder = holders.i(), fragment = holders.i();
	ask(SEND_SNATCH, C_DO_SNATCH, ByteWriter().i(holder).i(fragment));
	// The fight for the fragment is over, so neither snatch nor spoils comes again.
	EXPECT_EQ(comeBack(), compose);

	reach(17, {elite, trainingArts});
	EXPECT_EQ(comeBack(), elite);
	player.guest.account->progress[firstElite][0] = Appeared;
	ask(SEND_FIGHT, C_ASK_CHAPTER_INFO, ByteWriter().i(firstElite).i(0));
	EXPECT_EQ(comeBack(), trainingArts) << "he doesn't have to win there first";
}

// A feature that exists only here, to see how any type is kept in an account or in the world. Its
// initial values are what a missing or unreadable entry falls back to.
struct Tower
{
	int floor = 1, resets = 2;
	KEPT(Tower, floor, resets)
};

TEST(Accounts, AreKeptBetweenRuns)
{
	TemporaryFolder folder;
	std::string file = folder.path + "/players.json";
	Json before;
	{
		World world(SOURCE_DIR "/data");
		world.keepIn(file);
		Player player(world);
		Account &account = *player.guest.account;
		account.grant({{TreasureReward, amulet, 1}, {JewelReward, 101, 1}, {PieceReward, 3301011, 2}});
		account.today["wishes"] = 2;
		account.own<Tower>("tower").floor = 12;
		world.own<Tower>("ladder").floor = 3;
		world.save();
		// Taken as Json, so that the comparison after loading covers all that an account writes.
		before = account;
	}
	World again(SOURCE_DIR "/data");
	again.keepIn(file);
	Account &account = *again.accounts.at("muxiang");
	EXPECT_EQ(Json(account), before);
	EXPECT_TRUE(account.password == "secret");
	EXPECT_FALSE(account.password == "other");
	EXPECT_EQ(account.own<Tower>("tower").floor, 12);
	EXPECT_EQ(again.own<Tower>("ladder").floor, 3);

	// What an older file lacks takes its first value; what a feature can't read begins anew.
	Json old = *readJson(file);
	// Expected below: gold returns to 500, the missing resets become 2, and the ladder, now a
	// text, starts again at floor 1.
	old["accounts"][0].erase("gold");
	old["accounts"][0]["features"]["tower"] = {{"floor", 5}};
	old["world"]["ladder"] = "broken";
	// The stream is a temporary, closed at the end of the statement, so the file is complete
	// before keepIn reads it.
	std::ofstream(file) << old;
	World later(SOURCE_DIR "/data");
	later.keepIn(file);
	EXPECT_EQ(later.accounts.at("muxiang")->gold, 500);
	EXPECT_EQ(later.accounts.at("muxiang")->own<Tower>("tower").resets, 2);
	EXPECT_EQ(later.own<Tower>("ladder").floor, 1);

	// A file cut off in the middle gives a world without accounts, and it is set aside under
	// another name instead of being lost.
	std::ofstream(file) << "{\"accounts\": [";
	World anew(SOURCE_DIR "/data");
	anew.keepIn(file);
	EXPECT_TRUE(anew.accounts.empty());
	EXPECT_TRUE(std::filesystem::exists(file + ".damaged"));
}
}
