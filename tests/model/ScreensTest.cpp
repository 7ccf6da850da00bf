/*
 * Plays the server's part and watches what reaches the screens. A test hands reply bodies to
 * receive or calls present, and the recording front held in screens notes what is opened, told,
 * closed or played instead of showing it. The tests then compare those notes, the last view data
 * of a type, or the state kept in the account's message objects. Work that was put off appears in
 * the notes only after runQueue.
 */
#include "Body.h"
#include "Game/objs/Player.h"
#include "message/ids/Beach.h"
#include "message/ids/Favor.h"
#include "message/ids/Gift.h"
#include "message/ids/Help.h"
#include "message/ids/Money.h"
#include "message/ids/Ui.h"
#include "message/ids/WorldBoss.h"
#include "message/MsgBeach.h"
#include "message/MsgGift.h"
#include "message/MsgHelp.h"
#include "message/MsgMoney.h"
#include "message/MsgSmile.h"
#include "message/MsgWorldBoss.h"
#include "message/UIMessage.h"
#include "RecordingFront.h"

// What the screens are told, and when they open.
class Screens : public ModelTest
{
protected:
	using Calls = std::vector<std::string>;

	// Empties the list while handing it over, so each comparison covers only what happened since
	// the take before.
	Calls take() { return std::exchange(screens.calls, {}); }
};

// Runs every listed presentation twice, with UI_pack closed and then open, which makes 7 * 2 = 14
// rounds.
TEST_F(Screens, OpenOrAreToldAsTheReplyWantsIt)
{
	struct Case
	{
		Presentation how;
		Calls whileClosed, whileOpen;
	};
	const std::string open = "open UI_pack", tell = "tell UI_pack", home = "return MainUI";
	for (const Case &c :
		 {Case{RefreshIfOpen, {}, {tell}}, Case{OpenOrRefresh, {open}, {tell}},
		  Case{HomeThenOpen, {home, open}, {tell}}, Case{OpenUnlessOpen, {open}, {}}, Case{OpenNew, {open}, {open}},
		  Case{QueueOpen, {"queued", open}, {"queued", open}}, Case{QueueRefresh, {home, open}, {"queued", tell}}})
		for (bool isOpen : {false, true}) {
			// Without this, the UI_pack inserted for one case's open round would still count as
			// open in the next case's closed round.
			screens.forms.clear();
			if (isOpen)
				screens.forms.insert("UI_pack");
			present("UI_pack", Nothing{}, c.how);
			// The test adds this mark itself, before the queue runs, so it stands ahead of the
			// calls that were put off. QueueRefresh on a closed form has no mark: it goes home and
			// opens at once.
			if (!screens.queued.empty())
				screens.calls.push_back("queued");
			screens.runQueue();
			EXPECT_EQ(take(), isOpen ? c.whileOpen : c.whileClosed) << c.how;
		}
}

TEST_F(Screens, HearOfSpendingAndStrength)
{
	// Three amounts but one sound: the repeated 500 spends nothing, the step from 500 to 300
	// spends 200.
	for (int silver : {500, 500, 300})
		receive(REC_MONEY, S_GOLD_UPDATA, Body().i(silver));
	EXPECT_EQ(take(), Calls{"sound sound/uiEffect/common_coin_change1.mp3"});

	receive(REC_MONEY, S_BP_UPDATA, Body().i(4000)); // the first one only tells how strong the team is
	EXPECT_FALSE(screens.last<BattlePowerChanged>());
	receive(REC_MONEY, S_BP_UPDATA, Body().i(3900));
	ASSERT_TRUE(screens.last<BattlePowerChanged>());
	// New minus old, 3900 - 4000, so a loss is negative.
	EXPECT_EQ(screens.last<BattlePowerChanged>()->change, -100);

	receive(REC_MONEY, S_STM_UPDATA, Body().i(130, 100, 0, 0));
	// The 130 is kept as sent and not cut down to the 100 that follows it.
	EXPECT_EQ(player().m_Stamina.getValue(), 130);
}

// Whoever has sent something must not be able to tap again because others are talking.
TEST_F(Screens, StayCoveredWhileOthersTalk)
{
	auto line = [](const char *name, int chat = CHAT_WORLD) {
		return Body().b(chat).i(11, 0).s(name, "").i(0).s("借过").i(0);
	};
	screens.waiting = true;
	player().m_name.clear(); // he has no role yet
	// The sender's name is empty and so is the player's, but two empty names must not pass for a
	// line of his own.
	receive(REC_UI, S_MSG_CHAT, line("", CHAT_SYSTEM));
	EXPECT_TRUE(screens.waiting);
	player().m_name = "阿岚";
	receive(REC_UI, S_MSG_CHAT, line("甲"));
	receive(REC_UI, S_MSG_FAMILY_PACK, Body().i(0));
	receive(REC_UI, S_MSG_CHATSYSTEM, Body().i(0));
	receive(REC_UI, S_MSG_CHATSYSTEM_NEW, Body().i(1).s("灯会开始了"));
	receive(REC_UI, S_MSG_GRAB, Body().i(1).s("有人占了摊位"));
	receive(REC_GIFT, S_ALL_RED_DOT, Body().i(1, 9, 1));
	EXPECT_TRUE(screens.waiting);
	// Only now does the sender's name match the player's, so his own line has come back and the
	// cover goes.
	receive(REC_UI, S_MSG_CHAT, line("阿岚"));
	EXPECT_FALSE(screens.waiting);

	// More lines than the lists keep. The radio already holds one from above, so 151 come in and
	// the oldest 51 go: that one and 0 to 49, which leaves 50 at the front.
	for (int i = 0; i < 150; i++) {
		receive(REC_UI, S_MSG_CHAT, line(std::to_string(i).c_str()));
		receive(REC_UI, S_MSG_GRAB, Body().i(1).s(std::to_string(i)));
	}
	EXPECT_EQ(account<UIMessage>().chatList.size(), 100u);
	EXPECT_EQ(account<UIMessage>().chatList.back().sendName, "149");
	EXPECT_EQ(account<UIMessage>().beachRadio.size(), 100u);
	EXPECT_EQ(account<UIMessage>().beachRadio.front().words, "50");
}

TEST_F(Screens, OfferAWayToWhatIsMissing)
{
	auto lack = [this](int kind) { receive(REC_UI, S_UI_TOPBOARD_JUMP, Body().i(kind).s("不够").i(1, 3)); };
	// Lacking gold makes no call, and the single board counted further down shows that it queued
	// none either.
	lack(TYPE_GOLD);
	EXPECT_EQ(take(), Calls{});
	lack(TYPE_STM);
	EXPECT_EQ(take(), Calls{"open UI_BuyBoard"});
	EXPECT_EQ(screens.last<MeterPurchase>()->curBuyNum, 3);

	lack(TYPE_CARD); // waits for the end of a battle
	EXPECT_EQ(take(), Calls{});
	screens.runQueue();
	ASSERT_EQ(screens.boards.size(), 1u);
	// Drops what showing the board noted, so that the next comparison holds only what onOk does.
	take();
	screens.boards[0].onOk();
	EXPECT_EQ(take(), (Calls{"return MainUI", "open UI_teamList"}));
}

// Every street comes with the player's own stalls, the golden district's apart from the others.
TEST_F(Screens, ShowAStreetAndTheOwnStalls)
{
	Body street = Body().i(1, 2, 6);
	for (int id = 1; id <= 5; id++)
		street.stall(id, 1);
	// After the street come two own stalls, each led by a number: 1 puts stall 8 into special, 2
	// puts stall 9 into normal. The last number of each is its aidValue.
	receive(REC_BEACH, S_BEACH_VIEW, Body().join(street).i(2, 1).stall(8, 3).i(60, 500).i(2).stall(9, 2).i(30, 200));
	screens.runQueue();
	auto view = screens.last<StreetView>();
	ASSERT_TRUE(view);
	EXPECT_EQ(view->highlight, 0);
	EXPECT_EQ(view->special.beach->beach_id, 8);
	EXPECT_EQ(view->normal.beach->beach_id, 9);
	EXPECT_EQ(view->normal.aidValue, 200);

	// This reply has the highlight, 4, before the count of own stalls, here 0. S_BEACH_VIEW has no
	// such number, hence the 0 above.
	receive(REC_BEACH, S_BEACH_FIGHT_BACK, Body().join(street).i(4, 0));
	screens.runQueue();
	EXPECT_EQ(screens.last<StreetView>()->highlight, 4);
}

TEST_F(Screens, OpenTheWorldBossOnlyWhenAsked)
{
	auto status = [this] { receive(REC_WORLD_BOSS, S_BOSS_UI, Body().i(0, 600, 3, 0)); };
	status();
	EXPECT_EQ(take(), Calls{});
	// The same status reply opens the entrance only while this request is set.
	account<MsgWorldBoss>().openRequest = true;
	status();
	EXPECT_EQ(take(), (Calls{"return MainUI", "open UI_rabbit_entrance"}));

	// The fight begins: its view takes the place of the entrance and of all that was opened from there.
	receive(REC_WORLD_BOSS, S_BOSS_FIGHT_UI, Body().i(3, 900, 1000, 1, 50, 10, 4, 600, 100, 10, 30, 20, 0));
	EXPECT_EQ(take(), (Calls{"return UI_rabbit_entrance", "close UI_rabbit_entrance", "open UI_rabbit"}));
}

// A row that was scrolled away and comes back must not offer its reward again.
TEST_F(Screens, RememberWhatWasTaken)
{
	// The first state ends row one and the 10 begins row two.
	auto page = [](int state) { return Body().i(2, 5).rewards().i(state, 10).rewards().i(state); };
	receive(REC_GIFT, S_GIFT_LEVEL_SENDUI, page(GIFT_READY));
	receive(REC_GIFT, S_GIFT_DAILYSIGN_SENDUI, page(GIFT_READY));
	// Names the row counted from 0 and then its new state.
	receive(REC_GIFT, S_GIFT_LEVEL_CLICKGET, Body().i(0, GIFT_TAKEN));
	receive(REC_GIFT, S_GIFT_DAILYSIGN_CLICKGET, Body().i(2)); // counted from 1
	// There are only two rows, so 77 must change nothing.
	receive(REC_GIFT, S_GIFT_DAILYSIGN_CLICKGET, Body().i(77));
	auto states = [](GiftKind kind) {
		const auto &rows = account<MsgGift>().pages[kind].rows;
		return std::pair(rows[0].state, rows[1].state);
	};
	EXPECT_EQ(states(GiftKind::Level), std::pair(int(GIFT_TAKEN), int(GIFT_READY)));
	EXPECT_EQ(states(GiftKind::DailySign), std::pair(int(GIFT_READY), int(GIFT_TAKEN)));

	receive(REC_HELP, S_DAILYTASK_VIEW, Body().i(1, 9).s("", "", "").i(0).s("", "").i(TASK_READY).rewards());
	// The task is found by its id, 9, not by its place in the list.
	receive(REC_HELP, S_DAILYTASK_RECDIVE, Body().i(9, 1));
	EXPECT_EQ(account<MsgHelp>().dailyTasks[0].taskGetState, TASK_TAKEN);
}

TEST_F(Screens, CelebrateTheCardThatIsShown)
{
	receive(REC_FAVOR, S_FAVOR_LIST, Body().i(1, 13100, 1));
	receive(REC_FAVOR, S_FAVOR_LIST, Body().i(2, 13100, 1, 13104, 0));
	EXPECT_EQ(account<MsgSmile>().newCards(Quality_S), 1); // the first list isn't news

	auto details = [this](int card, int level) {
		// The 4 is followed by four groups of three numbers, 12 in all.
		receive(REC_FAVOR, S_FAVOR_INFO, Body().i(card, level, 0, 4, 1, 1, 10, 1, 1, 20, 2, 2, 30, 0, 0, 0));
	};
	screens.forms = {"UI_smill"};
	details(13100, 1);
	// The level falls from 1 to 0 only because the card is another one, and the repeat brings no
	// change; neither is a rise. The step from 0 to 2 on the same card is.
	details(13104, 0); // another card
	details(13104, 0);
	EXPECT_FALSE(screens.last<IntimacyRose>());
	details(13104, 2);
	ASSERT_TRUE(screens.last<IntimacyRose>());
	EXPECT_EQ(screens.last<IntimacyRose>()->levels, 2);
	const std::string &bonuses = screens.last<IntimacyRose>()->text;
	EXPECT_EQ(std::count(bonuses.begin(), bonuses.end(), '\n'), 2);
	EXPECT_NE(bonuses.find("+20"), std::string::npos);
}
