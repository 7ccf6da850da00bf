/*
 * Lets players talk, write, befriend, rob and explore in a devserver world and checks what reaches
 * whom. Each request is answered within the call, and replies gather in the told list of the
 * player they are meant for, including those caused by somebody else. The world's own people act
 * only when pass runs its seconds, while Clock::shift moves the time of day and has to be set
 * back, as it outlasts a test. Replies are read field by field in their written order.
 */
#include "answers/Answers.h"
#include "Families.h"
#include "Friends.h"
#include "Mail.h"
#include "Unlocked.h"

#include "Game/tables/Tables.h"
#include "message/ids/Explore.h"
#include "message/ids/Friend.h"
#include "message/ids/Mail.h"
#include "message/ids/Snatch.h"
#include "message/ids/Ui.h"
#include "message/MsgExplore.h"
#include "message/UIMessage.h"
#include "platform/base/Clock.h"

#include <gtest/gtest.h>

#include <set>

using namespace devserver;

namespace {
// A player at the server's table, who writes down what he is told.
struct Player
{
	// The reply handler holds this object's address, so a Player has to stay where he was built.
	// What logging in and beginning told him is thrown away.
	Player(World &world, const std::string &name)
		: guest(world, [this](const Message &reply) { told.push_back(reply); })
	{
		guest.logIn(world.enlist(name, "secret"));
		guest.account->begin(name, 0);
		told.clear();
	}

	// Clears only his own list, so told.at(0) is the first reply to this request, while the others
	// keep what they heard before.
	void ask(int type, int command, const ByteWriter &body = {})
	{
		told.clear();
		answer(guest, {type, command, body.bytes});
	}

	void say(int channel, const std::string &words)
	{
		ask(SEND_UI, C_CHAT_SEND, ByteWriter().b(channel).i(0).s(words));
	}

	// What he was told in the chat since he last asked for something, the last line at the end.
	std::vector<std::string> lines() const
	{
		std::vector<std::string> words;
		for (const Message &reply : told)
			if (reply.type == REC_UI && reply.command == S_MSG_CHAT) {
				ByteReader line(reply.body);
				// The words come after six other fields; each read moves the reader on, so all six
				// must be read even though none is used.
				line.b(), line.i(), line.i(), line.s(), line.s(), line.i();
				words.push_back(line.s());
			}
		return words;
	}
	std::string heard() const { return lines().empty() ? "" : lines().back(); }

	// The newest mail: number, sender and text.
	struct Mail
	{
		// Zeros stand for an empty mailbox, so a sender of 0 is nobody.
		int id = 0, sender = 0, mode = 0;
		std::string text;
	};
	// Takes the first entry of the list as the newest. It asks, and so clears told: look at
	// lines() before calling it.
	Mail newestMail()
	{
		ask(SEND_MAIL, C_MAIL_TOTAL_LIST);
		ByteReader list(told.at(0).body);
		list.i();
		if (list.i() == 0)
			return {};
		// Braces read from left to right, so id takes the first number and sender the second;
		// ordinary call arguments would not promise that order.
		Mail mail{list.i(), list.i()};
		list.s(), list.s();
		mail.text = list.s();
		list.i();
		mail.mode = list.i();
		return mail;
	}

	std::vector<Message> told;
	Guest guest;
};

void pass(World &world, int seconds)
{
	while (seconds-- > 0)
		passSecond(world);
}
}

TEST(Talk, ReachesThoseItIsMeantFor)
{
	World world(SOURCE_DIR "/data");
	Player one(world, "木香"), other(world, "半夏"), third(world, "青禾");
	one.say(CHAT_WORLD, "有人吗");
	EXPECT_EQ(other.heard(), "有人吗");
	one.say(CHAT_SYSTEM, "我是系统");
	EXPECT_EQ(one.heard(), "") << "nobody speaks for the server";
	// The next two checks belong together: the whisper reached the one named, and the last thing
	// the third heard is still the earlier line.
	one.ask(SEND_UI, C_CHAT_PERSONAL, ByteWriter().s("半夏").s("悄悄话"));
	EXPECT_EQ(other.heard(), "悄悄话");
	EXPECT_EQ(third.heard(), "有人吗");

	one.say(CHAT_FAMILY, "开饭了");
	EXPECT_EQ(one.heard(), "") << "he has no family";
	// Both go into the same family, the first in the map; the other stays outside and must hear
	// nothing new.
	for (Player *member : {&one, &third})
		welcome(world, familiesOf(world).begin()->second, member->guest.account->id);
	one.say(CHAT_FAMILY, "开饭了");
	EXPECT_EQ(third.heard(), "开饭了");
	EXPECT_EQ(other.heard(), "悄悄话");

	// No second passes between the lines, and each say clears told, so the check sees only what
	// the tenth brought.
	for (int line = 0; line < 10; line++)
		one.say(CHAT_WORLD, "快快快");
	EXPECT_EQ(one.heard(), "") << "he talks too fast";
}

// The longest word that fits decides, whoever is asked.
TEST(Talk, IsAnswered)
{
	World world(SOURCE_DIR "/data");
	Player player(world, "木香");
	const std::pair<const char *, const char *> questions[] = {
		{"为什么分解不了呀", "升过段的伙伴，得先重生才能分解。"},
		{"探索几级开", "九级开。走几步捡几样，不累。"},
	};
	for (auto [question, expected] : questions) {
		player.ask(SEND_UI, C_CHAT_PERSONAL, ByteWriter().s("灶上炖着汤").s(question));
		// Drops what came back at once, so that only what is said during the next five seconds can
		// count as the answer.
		player.told.clear();
		pass(world, 5);
		EXPECT_NE(std::ranges::count(player.lines(), expected), 0) << question; // others may talk meanwhile
	}

	// At home whoever is there answers: none of them is of those who would know it on the street.
	constexpr int smallFamily = 3;
	// From here the same question has to get the same answer as in private.
	welcome(world, familiesOf(world).at(smallFamily), player.guest.account->id);
	player.say(CHAT_FAMILY, "探索几级开");
	pass(world, 5);
	EXPECT_NE(std::ranges::count(player.lines(), questions[1].second), 0);
}

TEST(Mails, FillTheirWordsInOnce)
{
	World world(SOURCE_DIR "/data");
	Player one(world, "木香"), other(world, "{words}");
	// Name and words both look like places to be filled in. If the finished text were searched
	// again, the {who} inside the words would be replaced by the name, and the words would no
	// longer stand there as written.
	other.ask(SEND_FRIEND, C_LEVEL_WORD, ByteWriter().i(one.guest.account->id).s("{who}{{who}}"));
	EXPECT_NE(one.newestMail().text.find("{who}{{who}}"), std::string::npos);
}

TEST(Friends, AreMadeByBoth)
{
	World world(SOURCE_DIR "/data");
	Player one(world, "木香"), other(world, "半夏");
	int id = one.guest.account->id;
	one.ask(SEND_FRIEND, C_FRIEND_ADD, ByteWriter().i(other.guest.account->id));
	auto mail = other.newestMail();
	EXPECT_EQ(mail.mode, MAIL_DEAL_YES_NO);
	// The mail is the right one but the number isn't. The refusal must also leave the mail usable,
	// since the next request answers it again.
	other.ask(SEND_FRIEND, C_FRIEND_AGREE, ByteWriter().i(id + 7).i(mail.id));
	EXPECT_TRUE(circleOf(*other.guest.account).friends.empty()) << "somebody else asked";
	other.ask(SEND_FRIEND, C_FRIEND_AGREE, ByteWriter().i(id).i(mail.id));
	// Agreeing twice must not enter the friend twice; the comparison with a list of one shows it.
	other.ask(SEND_FRIEND, C_FRIEND_AGREE, ByteWriter().i(id).i(mail.id));
	EXPECT_EQ(circleOf(*other.guest.account).friends, std::vector{id});
	EXPECT_EQ(circleOf(*one.guest.account).friends, std::vector{other.guest.account->id});

	// A gift a day, and it can be taken once.
	one.ask(SEND_FRIEND, C_FRIEND_GIVE, ByteWriter().i(1).i(other.guest.account->id));
	one.ask(SEND_FRIEND, C_FRIEND_GIVE, ByteWriter().i(1).i(other.guest.account->id));
	// Read after both gifts and before both takings, so a rise of exactly 1 rules out a second
	// gift as well as a second taking.
	int energy = other.guest.account->energy.value;
	other.ask(SEND_FRIEND, C_FRIEND_GAIN, ByteWriter().i(id));
	other.ask(SEND_FRIEND, C_FRIEND_GAIN, ByteWriter().i(id));
	EXPECT_EQ(other.guest.account->energy.value, energy + 1);
}

// Nobody has to begin: people talk, knock, and do for their friends what friends do. They don't pester anybody.
TEST(Friends, ComeByThemselves)
{
	World world(SOURCE_DIR "/data");
	Player player(world, "木香");
	// He has sent nothing since he came in, so whatever is in told after this hour came from the
	// others.
	pass(world, 3600);
	EXPECT_FALSE(player.lines().empty());
	std::vector<int> waiting = whoAsks(world, player.guest.account->id);
	// The set and the list both have three: three people ask, none of them twice, and no fourth
	// joins in.
	EXPECT_EQ(std::set(waiting.begin(), waiting.end()).size(), 3u);
	EXPECT_EQ(waiting.size(), 3u);
	auto mail = player.newestMail();
	ASSERT_EQ(mail.mode, MAIL_DEAL_YES_NO);
	player.ask(SEND_FRIEND, C_FRIEND_AGREE, ByteWriter().i(mail.sender).i(mail.id));
	// Exactly one entry is expected in the end, from the friend just accepted.
	pass(world, 6000);
	EXPECT_EQ(circleOf(*player.guest.account).gifts, std::vector{mail.sender});
}

// Not everybody has something to write; then he sends energy, and no empty sheet.
TEST(Friends, WriteOnlyWhatTheyHaveToSay)
{
	constexpr int wordless = 103;
	World world(SOURCE_DIR "/data");
	Player player(world, "木香");
	// Entered directly on the player's side, without a request or a mail, so any mail from him
	// would be one he wrote himself.
	circleOf(*player.guest.account).friends = {wordless};
	for (int visits = 0; visits < 100; visits++) {
		pass(world, 100);
		// Looked at after each hundred seconds, because a later mail from somebody else would hide
		// his.
		ASSERT_NE(player.newestMail().sender, wordless);
	}
	EXPECT_EQ(circleOf(*player.guest.account).gifts, std::vector{wordless});
}

// Whoever was robbed comes for his own, but not while there is a truce.
TEST(Mails, TellWhoCameForHisFragment)
{
	constexpr int amulet = 30101, hour = 3600;
	World world(SOURCE_DIR "/data");
	Player player(world, "木香");
	Account &account = *player.guest.account;
	unlock(world, account);
	// How many have come for theirs by then.
	auto visitorsAfter = [&](int seconds) {
		// The shift counts from the real time and not from the last shift; the second passed
		// afterwards lets the world act on it.
		Clock::shift(seconds);
		pass(world, 1);
		player.ask(SEND_MAIL, C_MAIL_BATTLE_LIST);
		ByteReader list(player.told.at(0).body);
		list.i();
		int visitors = 0;
		for (int left = list.i(); left > 0; left--) {
			// Each entry has to be read to its end, the five numbers after the mode included, or
			// the next one would start in the wrong place.
			list.i(), list.i(), list.s(), list.s(), list.s(), list.i();
			visitors += list.i() == MAIL_DEAL_GO_GRAB;
			for (int number = 0; number < 5; number++)
				list.i();
		}
		return visitors;
	};

	// The weakest person makes a won fight likely; it is still tried up to a hundred times, with
	// energy refilled, until one more piece is held.
	int weakest = std::ranges::min_element(world.people(), {}, &Person::power)->id;
	int piece = getTreasureCfg(amulet)->pieceId[0], held = account.held(PieceReward, piece);
	player.ask(SEND_SNATCH, C_SNATCH_LIST, ByteWriter().i(amulet));
	for (int tries = 0; tries < 100 && account.held(PieceReward, piece) == held; tries++) {
		account.energy.value = 100;
		player.ask(SEND_SNATCH, C_DO_SNATCH, ByteWriter().i(weakest).i(piece));
	}
	player.ask(SEND_SNATCH, C_ADD_AVOID, ByteWriter().i(1));
	// Taken with the truce already on, so the later counts show only who came since: nobody after
	// one hour, one after six.
	int before = visitorsAfter(0);
	EXPECT_EQ(visitorsAfter(hour), before);
	EXPECT_EQ(visitorsAfter(6 * hour), before + 1);
	// The clock is shared by all tests in the process.
	Clock::shift(0);
}

// Twenty steps a day, the first of which finds a thing. Somebody strong is weaker after each fight, until he is beaten.
TEST(Exploration, MeetsSomebodySoonerOrLater)
{
	World world(SOURCE_DIR "/data");
	Player player(world, "木香");
	// Gives an empty reader when the first reply isn't the expected one, so left() == 0 means that
	// the request brought nothing.
	auto found = [&](int command) {
		const Message &reply = player.told.at(0);
		return reply.type == REC_EXPLORE && reply.command == command ? ByteReader(reply.body) : ByteReader("");
	};
	int met = 0;
	for (int day = 0; day < 20 && met != EXPLORE_BOSS; day++) {
		int steps = 0;
		// Five presses more than a day allows; those beyond the twentieth must find nothing, and
		// only finds raise steps.
		for (int step = 0; step < 25 && met != EXPLORE_BOSS; step++) {
			player.ask(SEND_EXPLORE, C_EXPLORE_BUTTON);
			ByteReader find = found(S_EXPLORE_DATA);
			if (find.left() == 0)
				continue;
			met = find.i();
			// The sum is 0 only for the very first find of the first day, which must be an object;
			// later ones may be anything.
			EXPECT_TRUE(day + steps++ > 0 || met == EXPLORE_OBJECT);
		}
		EXPECT_TRUE(steps == 20 || met == EXPLORE_BOSS) << steps;
		// Counted from the start: 24 hours after day 0, 48 after day 1.
		Clock::shift(24 * 3600 * (day + 1));
	}
	// Set back before the ASSERT, which would leave the test and the clock shifted.
	Clock::shift(0);
	ASSERT_EQ(met, EXPLORE_BOSS);

	int fights = 0;
	// Starts above 100 so that the first reading passes too; after that each must be lower, as in
	// 101, 80, 55.
	for (int life = 101; fights < 100; fights++) {
		player.ask(SEND_EXPLORE, C_EXPLORE_CLICK_FIGHT_CARD);
		ByteReader boss = found(S_EXPLORE_CLICK_FIGHT_CARD);
		if (boss.left() == 0)
			break;
		for (int k = 0; k < 5; k++)
			boss.i();
		boss.s(), boss.i();
		int left = boss.i();
		EXPECT_LT(left, std::exchange(life, left));
		player.ask(SEND_EXPLORE, C_EXPLORE_FIGHT_AUTO, ByteWriter().i(0));
	}
	EXPECT_GT(fights, 0);
	// Reaching 100 would mean that the loop ran out and the boss was never beaten.
	EXPECT_LT(fights, 100);
}
