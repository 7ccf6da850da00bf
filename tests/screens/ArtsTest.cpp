/*
 * Tests the screen on which a partner's three arts are trained. A lesson costs a book and only
 * proposes a change, an exchange keeps it, and the stage goes up for all three arts together. The
 * first tests play this with btn_study and btn_exchange after setting up the account where needed;
 * the last one hands made-up records straight to the screen and checks the words, arrows and books
 * that follow.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "message/MsgHelp.h"
#include "message/Present.h"
#include "platform/widget/Image.h"

#include <regex>

using ArtsTest = ScreenTest;

// What stands there, without the tags that colour it.
static std::string read(const std::string &label)
{
	// Only tags like "[c 0xff0000]" are taken out; the text around them stays as it is.
	return std::regex_replace(Finger::textOf(label), std::regex("\\[c \\w+\\]"), "");
}

// Life is the first entry of the current data. The slot must hold a partner, since he is used
// unchecked.
static int lifeOf(int slot) { return player().getCardByPos(slot)->getCurData()[0]; }

// The strengthen board leads there, with the partner who stands first.
TEST_F(ArtsTest, TrainsUntilAllThreeArtsRise)
{
	tap("btn_risk");
	tap("btn_8");
	ASSERT_TRUE(opens("UI_team_spitInfo"));
	shot("arts_begin");
	int life = lifeOf(0), books = player().getItemNum(trainingBook);
	EXPECT_EQ(read("info1"), "无节操一式：脸皮微红");

	tap("btn_study");
	shot("arts_lesson");
	// The book is spent with the lesson itself, while life has to wait for the exchange.
	EXPECT_TRUE(until([=] { return player().getItemNum(trainingBook) == books - 1; }));
	EXPECT_EQ(lifeOf(0), life) << "nothing is kept yet";
	tap("btn_exchange");
	// How many lessons it takes isn't fixed here, so the pair repeats until the stage rises. The
	// limit of 200 turns a rise that doesn't come into a failure instead of an endless loop.
	for (int lesson = 0; lesson < 200 && !GameUIManager::isOpen("UI_team_spitLevelUp"); lesson++) {
		tap("btn_study");
		tap("btn_exchange");
	}
	ASSERT_TRUE(opens("UI_team_spitLevelUp"));
	shot("arts_rose");
	EXPECT_EQ(textOf("text1"), "无节操二式：装没听见");
	EXPECT_TRUE(until([=] { return lifeOf(0) == life + 400; }));
	EXPECT_TRUE(until([] { return player().getCardByPos(0)->spitLevel == std::array{2, 2, 2}; }));
	tap("close");
	ASSERT_TRUE(GameUIManager::isOpen("UI_team_spitInfo"));
	shot("arts_second_stage");
}

// The screen says that such an art has reached its most, and nothing of a loss.
TEST_F(ArtsTest, TakesNothingFromWhatIsComplete)
{
	const int complete = devserver::artLimits(1)[0];
	change([=](devserver::Account &account) { account.cardAt(0)->training.gained[0] = complete; });
	tap("btn_risk");
	tap("btn_8");
	ASSERT_TRUE(opens("UI_team_spitInfo"));
	for (int lesson = 0; lesson < 20; lesson++) {
		tap("btn_study");
		tap("btn_exchange");
		// The check asks for at least the limit, not for equality, so that a gain after the stage
		// has risen doesn't fail it.
		change([=](devserver::Account &account) { EXPECT_GE(account.cardAt(0)->training.gained[0], complete); });
		if (GameUIManager::isOpen("UI_team_spitLevelUp"))
			tap("close");
	}
}

TEST_F(ArtsTest, ChoosesAnotherPartner)
{
	int chosen = 0;
	change([&](devserver::Account &account) {
		chosen = account.cardAt(11)->guid;
		account.cardAt(11)->training.stage = 9;
	});
	// Stage 9 is entered in the client's card as well as on the server. Choosing this partner
	// therefore makes the screen jump from one stage to a higher one, which is the case that could
	// be mistaken for a success.
	player().getCardByPos(11)->spitLevel = {9, 9, 9};
	tap("btn_risk");
	tap("btn_8");
	ASSERT_TRUE(opens("UI_team_spitInfo"));
	tap("btn_change");
	ASSERT_TRUE(opens("UI_team_spitSelect"));
	shot("arts_choice");
	tap("check_SS");
	shot("arts_choice_ss");
	tap("btn_select");
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_spitSelect"));
	ASSERT_TRUE(GameUIManager::isOpen("UI_team_spitInfo"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_spitLevelUp")) << "another partner's stage is no success";
}

// Makes a record for the first partner in which all three arts have the same values; a test that
// needs them to differ changes one afterwards. The 50 is the most that an art can reach, as the
// words checked below show.
static TrainingArtRecord record(int level, int cur, int temp, bool isChange)
{
	TrainingArtRecord all{player().getCardByPos(0)->m_guid, 3, isChange, {}};
	all.valueForm.fill({level, cur, 50, temp});
	return all;
}

TEST_F(ArtsTest, SaysWhatALessonChanges)
{
	open("UI_team_spitInfo", record(3, 20, 0, false));
	// Text and arrow are joined into one string, so that a single comparison catches a wrong arrow
	// too.
	auto state = [](const TrainingArtRecord &news) {
		present("UI_team_spitInfo", news);
		return read("state1") + (shown("arrowUp1") ? " up" : "") + (shown("arrowDown1") ? " down" : "");
	};
	// Without a pending change the label names the maximum; with one it names the difference, even
	// when that is 0. At 50 of 50 it says that the most is reached, although 5 more are proposed.
	EXPECT_EQ(state(record(3, 20, 0, false)), "(生命+20  最大50)");
	EXPECT_EQ(state(record(3, 20, 5, true)), "(生命+20  +5) up");
	EXPECT_EQ(state(record(3, 20, 0, true)), "(生命+20  +0)");
	EXPECT_EQ(state(record(3, 20, -5, true)), "(生命+20  -5) down");
	EXPECT_EQ(state(record(3, 50, 5, true)), "(生命+50  已达最大)");
	auto lit = [](int book) { return !dynamic_cast<Image *>(shown("book" + std::to_string(book)))->grey; };
	EXPECT_TRUE(lit(3));
	EXPECT_FALSE(lit(4));

	// The server's numbers may be larger or smaller than the words reach; two arts that rise are no success.
	state(record(12, 50, 0, false));
	// Stage 12 still gets the words of the tenth and stage 0, further down, those of the first.
	// All three arts went from 3 to 12 here, so this one is a success.
	EXPECT_EQ(read("info2"), "吐槽第十式");
	EXPECT_TRUE(GameUIManager::isOpen("UI_team_spitLevelUp"));
	tap("close");
	TrainingArtRecord two = record(13, 50, 0, false);
	// The third art stays at 12 while the others go on to 13, so the screen of success must not
	// open again.
	two.valueForm[2].level = 12;
	state(two);
	state(record(0, 0, 0, false));
	EXPECT_EQ(read("info2"), "吐槽第一式：小声嘀咕");
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_spitLevelUp"));
}
