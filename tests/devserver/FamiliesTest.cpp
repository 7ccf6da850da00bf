/*
 * Plays one guest of the server's world without any network: ask() hands a family command straight
 * to answer(), the guest's callback gathers the replies, and the tests then look at the family and
 * the account themselves. Time stands under the tests' control, since waiting periods and the
 * dungeon's night depend on it. What the world does by itself as time goes by happens in
 * passSecond(), so moving the clock alone isn't enough for that.
 */
#include "Families.h"
#include "answers/Answers.h"
#include "Neighbour.h"
#include "Unlocked.h"

#include "message/ids/Family.h"
#include "message/ids/Mail.h"
#include "message/MessageIds.h"
#include "platform/base/Clock.h"

#include <gtest/gtest.h>

using namespace devserver;

constexpr int fullTable = 1, slowWalkers = 3; // the chief of the one is asked first

struct FamiliesTest : testing::Test
{
	FamiliesTest()
	{
		// Goes on from a fixed moment to noon by the hour, because the local hour of that moment
		// depends on the time zone. Dungeons are open at noon.
		Clock::set(1'800'000'000, 0);
		while (Clock::localHour() != 12)
			Clock::advance(3600);
		guest.logIn(world.enlist("shitou", "secret"));
		guest.account->begin("石头", 0);
		guest.account->level = 40;
	}
	// The clock is shared by the whole program; tests that come later need it running again.
	~FamiliesTest() override { Clock::run(); }

	// Gives the commands of the replies.
	std::vector<int> ask(int command, const ByteWriter &body = {})
	{
		// replies holds what came since the last ask(). An empty result means that no family reply
		// came, which is how the tests recognise a refusal, though other kinds may still be in
		// replies.
		replies.clear();
		answer(guest, {SEND_FAMILY, command, body.bytes});
		std::vector<int> commands;
		for (const Message &reply : replies)
			if (reply.type == REC_FAMILY)
				commands.push_back(reply.command);
		return commands;
	}

	Family *own() { return familyOf(world, guest.account->id); }

	// The guest refers to the world and its callback to replies, so both are declared before it
	// and outlive it.
	World world{SOURCE_DIR "/data"};
	std::vector<Message> replies;
	Guest guest{world, [this](const Message &reply) { replies.push_back(reply); }};
};

TEST_F(FamiliesTest, AChiefAnswersWhoKnocks)
{
	EXPECT_EQ(ask(C_GUILD_APPLY, ByteWriter().i(fullTable)), std::vector<int>{S_GUILD_SINGLE_REFRESH});
	EXPECT_FALSE(own());
	Clock::advance(30);
	passSecond(world);
	ASSERT_TRUE(own());
	EXPECT_EQ(own()->id, fullTable);

	// Who is active is noticed, but counts for no more than a day's work.
	int before = own()->activity;
	beActive(world, guest.account->id, 1000);
	EXPECT_EQ(own()->activity, before + activityPerDay);
	EXPECT_EQ(own()->member(guest.account->id)->post, Elder);

	// Who leaves has to wait: an hour for another family, a day for the same.
	auto apply = [&](int family) { return ask(C_GUILD_APPLY, ByteWriter().i(family)); };
	ask(C_GUILD_QUITFAMILY);
	EXPECT_TRUE(apply(slowWalkers).empty());
	// Two hours lie between the two limits: long enough for another family, too short for the same
	// one.
	Clock::advance(2 * 3600);
	EXPECT_TRUE(apply(fullTable).empty());
	// This chief needs no passSecond(): the guest is a member as soon as the request is answered.
	apply(slowWalkers);
	ASSERT_TRUE(own());
	EXPECT_EQ(own()->id, slowWalkers);
}

TEST_F(FamiliesTest, ADungeonTakesTwoFightsADayAndSleepsAtNight)
{
	unlock(world, *guest.account);
	ask(C_GUILD_CREATE, ByteWriter().s("半夜灯"));
	ASSERT_TRUE(own());
	auto fight = [&] { ask(C_GUILD_CHAPTER_PK, ByteWriter().i(firstFamilyChapter).i(0)); };
	auto open = [&] { ask(C_GUILD_CHAPTER_OPEN, ByteWriter().i(firstFamilyChapter)); };
	// Before the chapter is opened, a fight must not even leave an entry in the dungeon.
	fight();
	EXPECT_TRUE(own()->dungeon.empty());
	open();
	open(); // the token is gone
	Family::Chapter &chapter = own()->dungeon[firstFamilyChapter];
	EXPECT_EQ(own()->tokens, 0);
	// So much life can't be used up in a few fights, so each fight that takes place shows as a
	// loss in the first enemy.
	chapter.life.assign(chapter.life.size(), 100'000'000);
	std::vector<int> left;
	for (int fights = 0; fights < 3; fights++) {
		fight();
		left.push_back(chapter.life[0]);
	}
	EXPECT_LT(left[0], 100'000'000);
	EXPECT_LT(left[1], left[0]);
	EXPECT_EQ(left[2], left[1]);

	// From noon this leads 17 hours on, to the next morning, when the dungeon still sleeps.
	while (Clock::localHour() != 5)
		Clock::advance(3600);
	int before = own()->dungeon[firstFamilyChapter].life[0];
	fight();
	EXPECT_EQ(chapter.life[0], before);
}

// Who lands the last blow is named, everybody who fought has his part, and the chapter can begin anew.
TEST_F(FamiliesTest, AClearedDungeonPaysAndBeginsAnew)
{
	constexpr int cleared = 3, running = 2;
	unlock(world, *guest.account);
	ask(C_GUILD_CREATE, ByteWriter().s("半夜灯"));
	ask(C_GUILD_CHAPTER_OPEN, ByteWriter().i(firstFamilyChapter));
	// Gives the seventh number of the view, the state of the first chapter. It depends on the
	// asker's post, which is set first and stays set afterwards.
	auto keyOfFirst = [&](int post) {
		own()->member(guest.account->id)->post = post;
		ask(C_GUILD_CHAPTER_VIEW);
		ByteReader view(replies.at(0).body);
		for (int before = 0; before < 6; before++)
			view.i();
		return view.i();
	};
	// Leaves a single point of life in the last enemy, so one fight against him clears the
	// chapter.
	Family::Chapter &chapter = own()->dungeon[firstFamilyChapter];
	for (int &life : chapter.life)
		life = &life == &chapter.life.back() ? 1 : 0;
	EXPECT_EQ(keyOfFirst(Chief), running);
	int coins = guest.account->familyCoins;
	ask(C_GUILD_CHAPTER_PK, ByteWriter().i(firstFamilyChapter).i(std::ssize(chapter.life) - 1));
	EXPECT_EQ(chapter.killer, guest.account->id);
	EXPECT_GE(guest.account->familyCoins, coins + 2 * familyShare + familyLastBlow);
	// answer() is called directly here, so the old replies have to go by hand or at(0) would be
	// one of them.
	replies.clear();
	answer(guest, {SEND_MAIL, C_MAIL_TOTAL_LIST, ""});
	EXPECT_NE(replies.at(0).body.find("您出的力排第1"), std::string::npos) << "nobody wrote to him about his share";
	EXPECT_EQ(keyOfFirst(PlainMember), running) << "the token isn't his to spend";
	EXPECT_EQ(keyOfFirst(Chief), cleared);

	// Opening used up the token, and a new beginning costs one too. The last keyOfFirst() has left
	// the guest a chief, who may spend it.
	own()->tokens = 1;
	ask(C_GUILD_CHAPTER_RESET, ByteWriter().i(firstFamilyChapter));
	EXPECT_EQ(own()->dungeon[firstFamilyChapter].killer, 0);
	EXPECT_GT(own()->dungeon[firstFamilyChapter].life[0], 0);
}

TEST(Search, FindsAPartOfANameAndMindsNoCapitals)
{
	for (const char *wanted : {"Lamp", "lAMP", "灯", ""})
		EXPECT_TRUE(isFoundBy(wanted, "半夜灯 Lamp")) << wanted;
	EXPECT_FALSE(isFoundBy("lamps", "半夜灯 Lamp"));
}
