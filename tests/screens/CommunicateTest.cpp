/*
 * Plays through chat, friends and mail as a player would, by tapping, writing and reading what
 * stands on the screen. What other people do comes in two ways: hear() and handleReply() put a
 * reply straight into the client, while change() and changeWorld() alter what the server holds,
 * which the client then has to learn. Whatever needs time is waited for with until(), so a check
 * right after a tap means that the effect must be there at once.
 */
#include "ScreenTest.h"

#include "Friends.h"
#include "Game/objs/Player.h"
#include "Game/UI/Communicate/MailAnswer.h"
#include "Mail.h"
#include "message/Account.h"
#include "message/ids/Mail.h"
#include "message/ids/Ui.h"
#include "message/MessageIds.h"
#include "message/MsgMail.h"
#include "message/Present.h"
#include "message/Replies.h"
#include "message/UIMessage.h"
#include "platform/widget/ListView.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/UIListViewExTwo.h"

constexpr int patience = 300; // seconds of play, which pass in a few of the server's

// Hands a chat line to the client as if the server had sent it. The reply has no field names, so
// the order of the writes is its layout and must match what the client reads. The line is in the
// account's list when this returns, which is why the flood of lines below can be counted without
// any play in between.
static void hear(int channel, const std::string &speaker, const std::string &words)
{
	ByteWriter line;
	line.b(channel).i(105).i(0).s(speaker).s("").i(0).s(words).i(0);
	handleReply({REC_UI, S_MSG_CHAT, line.bytes});
}

class ChatTest : public ScreenTest
{
protected:
	void openChat()
	{
		tap("btn_battle");
		play(1);
		tap("btn_3");
		ASSERT_TRUE(opens("UI_chat"));
	}

	// The list must be on screen, because shown() gives null for what isn't and the result is
	// dereferenced here. A widget of another kind under that name throws std::bad_cast.
	ListView &rows(const std::string &name) { return dynamic_cast<ListView &>(*shown(name)); }

	std::string lastLine(const std::string &name)
	{
		ListView &list = rows(name);
		// An empty list gives an empty text, so until() can ask before the first line has come and
		// item(-1) is never asked for.
		return list.count() == 0 ? "" : ::widget(*list.item(list.count() - 1), "words").text();
	}
};

TEST_F(ChatTest, SaysItToEverybodyOrToOneWhoAnswers)
{
	openChat();
	EXPECT_TRUE(until([&] { return rows("scroll1").count() > 3; })) << "the street was empty before he came";
	tap("btn_send");
	EXPECT_EQ(textOf("text"), "主人，您怎么也得说点什么再发送吧。");
	play(3);

	write("inputWord1", "今晚谁去堤上");
	tap("btn_send");
	EXPECT_EQ(textOf("inputWord1"), "");
	EXPECT_TRUE(until([&] { return lastLine("scroll1") == "今晚谁去堤上"; }));

	tap("check_2");
	write("inputName", "灶上炖着汤");
	write("inputWord2", "体力不够了");
	tap("btn_send");
	// One row is his own line and the other the answer, which takes longer than an ordinary reply.
	EXPECT_TRUE(until([&] { return rows("scroll2").count() == 2; }, patience)) << "no answer";
	// The private tab is open, so an answer there leaves no mark for unread words.
	EXPECT_FALSE(account<UIMessage>().personalDot);
	shot("chat");

	write("inputName", "没有这个人");
	write("inputWord2", "在吗");
	tap("btn_send");
	EXPECT_EQ(textOf("text"), "没这个人，话说给风听了");
}

TEST_F(ChatTest, AFaceLeadsToATalkInPrivate)
{
	openChat();
	// The world tab is in front, so this line has to raise the red mark on the other one. The
	// world line after it makes sure that there is a face to tap.
	hear(CHAT_PRIVATE, "欠你两文", "两文钱的事，我一直记着呢");
	hear(CHAT_WORLD, "门没锁", "进来擦擦脚");
	ASSERT_TRUE(until([&] { return shown("check_2/red") && rows("scroll1").count() > 0; }));
	play(1);
	tap("icon");
	ASSERT_TRUE(opens("UI_chat_playerInfo"));
	// Read from the screen and not assumed, because others may have spoken in the street as well.
	std::string name = textOf("title"); // of the first who is still heard
	tap("btn_chat");
	EXPECT_EQ(textOf("inputName"), name);
	EXPECT_EQ(textOf("words"), "两文钱的事，我一直记着呢");
	EXPECT_EQ(shown("check_2/red"), nullptr);
}

TEST_F(ChatTest, AnswersWhoeverSpokeLastAndKeepsWordsForNobody)
{
	account<UIMessage>().chatName = "门没锁"; // whom he talked to before
	// Both lines come after the old name was set, and the later one wins: the field must offer
	// neither the old partner nor the first speaker.
	for (const char *speaker : {"没人的码头", "欠你两文"})
		hear(CHAT_PRIVATE, speaker, "在吗");
	openChat();
	EXPECT_EQ(textOf("inputName"), "欠你两文");
	write("inputName", "");
	write("inputWord2", "在，刚收摊");
	tap("btn_send");
	EXPECT_EQ(textOf("text"), "没这个人，话说给风听了");
	// Only words that were sent leave the field, as in the first chat test; refused ones can be
	// sent again once a name is there.
	EXPECT_EQ(textOf("inputWord2"), "在，刚收摊");
}

// What strangers write opens no file, takes no more room than text does, and costs one row however much there is.
TEST_F(ChatTest, TakesWhateverOthersWrite)
{
	for (int line = 0; line < 10000; line++)
		hear(CHAT_WORLD, "门没锁", "第" + std::to_string(line) + "句");
	// Of 10000 lines the account keeps 100, so memory doesn't grow with the talk.
	EXPECT_EQ(account<UIMessage>().chatList.size(), 100u);
	openChat();
	play(1);
	for (int line = 0; line < 30; line++)
		hear(CHAT_WORLD, "门没锁", "新的第" + std::to_string(line) + "句");
	// The marks stand both in the name and in the words, since a stranger chooses both. The text
	// is made longer than a row on purpose, so that its size mark would count if it were obeyed.
	hear(CHAT_WORLD, "[i /etc/passwd]",
		 "[i /etc/passwd][s 9999][f /etc/passwd]这样的一句话比一行还要长，所以里面的记号要算数了");
	play(2);
	ListView &list = rows("scroll1");
	// The screen holds fewer rows than the account holds lines: 30 new ones and the long one still
	// leave 25. Index 24 is the last of them, and a size of 9999 taken at its word would push it
	// far over 600.
	EXPECT_EQ(list.count(), 25);
	EXPECT_LT(list.item(24)->size.height, 600);
	shot("chat_long");
}

TEST_F(ScreenTest, FriendsGetEnergyOnceTheServerSaysSo)
{
	open("UI_friend");
	ASSERT_TRUE(until([&] { return textOf("curFriendNum") == "7/100"; }));
	int first = player().m_friendList.ObjAtIndex(0)->m_guid;
	tap("btn_assist");
	EXPECT_EQ(textOf("text"), "援助成功！");
	EXPECT_NE(player().m_friendList.ObjAtIndex(0)->m_guid, first) << "he stays before those who still wait";
	shot("friends");

	tap("check_assist");
	ASSERT_TRUE(until([&] { return textOf("leftNum") == "20"; }));
	// Taken after the list has come and before the tap, so that the gain can only be seen against
	// the old value.
	int energy = player().m_Energy.getValue();
	tap("btn_getAll");
	EXPECT_TRUE(until([&] { return textOf("leftNum") != "20"; }));
	EXPECT_GT(player().m_Energy.getValue(), energy);

	tap("check_myFriends");
	tap("btn_communicat");
	tap("btn_delete");
	shot("friend_delete");
	tap("btn_ok");
	EXPECT_TRUE(until([&] { return textOf("curFriendNum") == "6/100"; }));
	EXPECT_FALSE(GameUIManager::isOpen("UI_friend_communicate"));
}

TEST_F(ScreenTest, WhoHasNoFriendsIsToldWhereTheyAre)
{
	// An empty circle replaces the whole old one on the server before the screen asks for it.
	change([](devserver::Account &account) { devserver::circleOf(account) = {}; });
	open("UI_friend");
	EXPECT_TRUE(until([&] { return shown("words") != nullptr; }));
	shot("friends_none");
	touch({300, 500});
	EXPECT_EQ(shown("words"), nullptr);

	tap("check_recommand");
	write("searchName", "门没锁");
	tap("btn_search");
	ASSERT_TRUE(until([&] { return textOf("playerInfo").ends_with("门没锁"); }));
	tap("btn_invite");
	tap("check_myFriends");
	play(3);
	// Each try leaves the tab and enters it again before it counts, so the check doesn't rely on
	// an open list renewing itself when the invited one agrees.
	auto friends = [&] {
		tap("check_recommand");
		tap("check_myFriends");
		return player().m_friendList.size();
	};
	EXPECT_TRUE(until([&] { return friends() == 1; }, patience));

	tap("check_recommand");
	write("searchName", "门没锁");
	tap("btn_search");
	// The same search now has to find a friend, and whoever is one already can't be invited twice.
	ASSERT_TRUE(until([&] { return textOf("playerState") == "已是好友"; }));
	EXPECT_FALSE(shown("btn_invite"));
	shot("friend_found");
}

// Repeats a whole text, because a Chinese character takes several bytes and std::string's own
// repetition knows single ones only. times(3, "粥") is "粥粥粥". The count must not be negative, as
// the recursion ends at 0 alone.
static std::string times(int count, const std::string &text) { return count == 0 ? "" : text + times(count - 1, text); }

// A letter may be long, but no book: what is too long stays in its field.
TEST_F(ScreenTest, LettersFitTheirSheet)
{
	open("MailAnswer", WhomToAnswer{105});
	// 121 is the shortest length that is refused and 120, below, the longest that passes, so the
	// two tries fix the limit from both sides.
	write("input", times(121, "粥"));
	tap("btn_send");
	EXPECT_EQ(textOf("text"), "内容太长了");
	EXPECT_EQ(textOf("input"), times(121, "粥"));
	play(3);
	write("input", times(120, "粥"));
	tap("btn_send");
	EXPECT_FALSE(GameUIManager::isOpen("MailAnswer"));
	EXPECT_EQ(textOf("text"), "话捎到了，燕小七跑着去的");

	open("UI_mail");
	ByteWriter list;
	// Each call appends to the same bytes, so the letter's fields follow one another here and the
	// five zeros that end the reply are added where it is handed over.
	list.i(0)
		.i(1)
		.i(1)
		.i(105)
		.s("昨天")
		.s("门缝里的纸条")
		.s("第三碗粥塞的：" + times(120, "粥"))
		.i(MAIL_TYPE_FRIEND)
		.i(MAIL_DEAL_REPLY);
	play(1);
	handleReply({REC_MAIL, S_MAIL_TOTAL_LIST, list.i(0).i(0).i(0).i(0).i(0).bytes});
	play(1);
	// The text has the seven characters in front as well as the 120 of the longest letter, and all
	// 127 must fit the height of their label.
	auto &words = dynamic_cast<TextLabel &>(*shown("words"));
	EXPECT_LE(words.textSize().height, words.size.height);
	shot("mail_long");

	// A large size in it doesn't reach across the letters below.
	account<MsgMail>().mails[MAIL_TYPE_ALL] = {{.title = "大信", .text = "[s 60]" + times(40, "粥")},
											   {.title = "小信"}};
	// The letters were written past the reply handling, so the screen has to be told that its list
	// has changed.
	present("UI_mail", MailListChanged{MAIL_TYPE_ALL});
	shot("mail_large");
}

TEST_F(ScreenTest, ARequestIsAnsweredFromItsLetter)
{
	struct Case
	{
		const char *key;
		int outcome;
		bool friends;
	};
	for (const Case &each : {Case{"btn_1", MAIL_DEAL_HAS_AGREE, true}, Case{"btn_2", MAIL_DEAL_HAS_REJECT, false}}) {
		// Each case has a stranger of its own, so that the friendship made by the first can't
		// spoil the count of the second.
		int stranger = each.friends ? 110 : 112;
		changeWorld([=](devserver::World &world) {
			sendMail(world, player().m_guid, {.mode = MAIL_DEAL_YES_NO, .occasion = "asks", .from = stranger});
		});
		open("UI_mail");
		// Returns a copy, so what is compared doesn't hang on a list that a reply may replace
		// meanwhile.
		auto newest = [] { return account<MsgMail>().mails[MAIL_TYPE_ALL].at(0); };
		// The test for an empty list has to come first, since at(0) throws on one. The sender is
		// compared because an older letter may still be on top.
		ASSERT_TRUE(
			until([&] { return !account<MsgMail>().mails[MAIL_TYPE_ALL].empty() && newest().sendId == stranger; }));
		tap(each.key);
		EXPECT_TRUE(until([&] { return newest().mode == each.outcome; }));
		change([&](devserver::Account &account) {
			auto &friends = devserver::circleOf(account).friends;
			// The flag counts as 1 or 0: whoever was accepted stands in the list exactly once, and
			// whoever was turned down not at all.
			EXPECT_EQ(std::ranges::count(friends, stranger), each.friends);
		});
		// Back to the main screen, so that the next case opens the mail anew and finds its own
		// letter.
		GameUIManager::returnToUI("MainUI");
	}
}

TEST_F(ScreenTest, OlderMailsFollowWhereTheKeyStood)
{
	open("UI_mail");
	find("moreBoard");
	Node *list = shown("listLayer");
	// The button's row is also the index which the first older letter will get, since the letters
	// stand above it. With 10 letters it is 10, and mails[10] must come from the second load.
	int above = dynamic_cast<UIListViewExTwo &>(*list).indexOf(*shown("moreBoard"));
	tap("moreBoard");
	// A reference, so it sees the letters that arrive later; a copy would keep the old size and
	// the wait would fail.
	const auto &mails = account<MsgMail>().mails[MAIL_TYPE_ALL];
	ASSERT_TRUE(until([&] { return int(mails.size()) > above; }));
	EXPECT_TRUE(std::ranges::is_sorted(mails, std::greater(), &MailRecord::id));
	// Looks at the seam between the two loads. It needs at least one letter above the button, or
	// the index before it would wrap around.
	EXPECT_LT(mails[size_t(above)].id, mails[size_t(above) - 1].id);
	play(1);
	EXPECT_TRUE(dynamic_cast<UIListViewExTwo &>(*list).row(above)) << "the list has jumped away";
}

TEST_F(ScreenTest, MailsLeadOn)
{
	open("UI_mail");
	ASSERT_TRUE(until([&] { return textOf("btn_1") == "同意"; }));
	shot("mail");
	tap("check_2");
	ASSERT_TRUE(until([&] { return textOf("btn_2") == "查看战报"; }));
	tap("btn_2");
	ASSERT_TRUE(opens("FightLayer"));
	// Nobody taps here: the fight has to end and close by itself, with the mail still open beneath
	// it.
	EXPECT_TRUE(until([&] { return !GameUIManager::isOpen("FightLayer"); }, patience));
	EXPECT_TRUE(GameUIManager::isOpen("UI_mail"));
}
