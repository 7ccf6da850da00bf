/*
 * Shows letters about the player's stalls and checks which keys and words a row offers for its
 * mode, and when the key for older letters appears. deliver() puts the letters into the account
 * and tells the open screen, so no server has to send them. The screen must be open before the
 * first delivery.
 */
#include "ScreenTest.h"

#include "message/Account.h"
#include "message/MsgMail.h"
#include "message/Present.h"

class MailRowTest : public ScreenTest
{
protected:
	// Shows these as the letters about the player's stalls.
	static void deliver(const std::vector<MailRecord> &mails, bool more = false)
	{
		// The list goes in first, because the message carries just the type and whether there is
		// more.
		account<MsgMail>().mails[MAIL_TYPE_BEACH] = mails;
		present("UI_fight_beach_mail", MailListChanged{MAIL_TYPE_BEACH, more});
	}
};

TEST_F(MailRowTest, AMailOffersWhatItsModeSays)
{
	// What textOf() gives for a widget that isn't on the screen.
	const std::string none = "(not shown)";
	struct Case
	{
		int mode;
		std::string upper, lower, result;
	};
	open("UI_fight_beach_mail");
	play(1);
	// The last case, 99, is a mode without a meaning of its own: the row must then offer neither
	// key nor result.
	for (const Case &c :
		 {Case{MAIL_DEAL_YES_NO, "同意", "拒绝", none}, Case{MAIL_DEAL_HAS_AGREE, none, none, "已同意"},
		  Case{MAIL_DEAL_GO_MATCH, "去竞技", "查看战报", none}, Case{MAIL_DEAL_NONE, none, none, none},
		  Case{MAIL_DEAL_GO_FORCE, "去比武", "查看战报", none}, Case{MAIL_DEAL_HAS_REJECT, none, none, "已拒绝"},
		  Case{MAIL_DEAL_GO_GRAB, "去夺宝", "查看战报", none}, Case{MAIL_DEAL_REPLY, "回复", none, none},
		  Case{MAIL_DEAL_GO_BEACH, "反击", "查看战报", none}, Case{MAIL_DEAL_BEACH, none, "查看战报", none},
		  Case{MAIL_DEAL_BEACH_FIGHT_BACK, "反击", none, none}, Case{99, none, none, none}}) {
		// One letter at a time, so the names of the keys can mean no other row.
		deliver({{.id = 1, .sendId = 101, .sendTime = "今天", .title = "信", .text = "汤在灶上", .mode = c.mode}});
		EXPECT_EQ(std::tuple(textOf("btn_1"), textOf("btn_2"), textOf("textResult")),
				  std::tuple(c.upper, c.lower, c.result))
			<< "mode " << c.mode;
	}

	deliver({{.id = 1, .sendId = 101, .mode = MAIL_DEAL_REPLY}});
	tap("btn_1");
	ASSERT_TRUE(opens("MailAnswer"));
	// Nothing was written, so a notice has to come up.
	tap("btn_send");
	EXPECT_EQ(textOf("text"), "主人，您怎么也得说点什么再发送吧。");
	shot("mail_answer");
}

TEST_F(MailRowTest, AKeyBehindTheLastMailFetchesOlderOnes)
{
	open("UI_fight_beach_mail");
	play(1);
	// The same two blank letters are delivered twice, so the flag alone decides about the key.
	std::vector<MailRecord> mails(2);
	deliver(mails, true);
	EXPECT_NE(textOf("moreBoard"), "(not shown)");
	deliver(mails, false);
	EXPECT_EQ(textOf("moreBoard"), "(not shown)");
}
