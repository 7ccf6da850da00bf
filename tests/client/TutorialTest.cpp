#include "ClientTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/GuideObj.h"
#include "message/ids/Fight.h"
#include "message/ids/Player.h"

class TutorialTest : public ClientTest
{
protected:
	TutorialTest()
	{
		startWithAccount();
		logIn();
		EXPECT_TRUE(opens("MainUI"));
		pass(1);
		GameUIManager::returnToUI("MainUI"); // from the day's notices
	}
	~TutorialTest() override { GuideObj::GetInstance().removeAllModule(); }

	// The server asks for a guide, and may say that the one before it is over.
	void ask(int guide, bool finished = false)
	{
		constexpr int tellAtItsEnd = 1;
		server->reply(REC_PLAYER, S_PLAYER_GUIDNEXT, ByteWriter().i(guide).i(tellAtItsEnd).s("").i(finished));
		pass(1);
	}
	std::vector<int> acknowledged() const
	{
		std::vector<int> guides;
		for (const Message &message : server->sent)
			if (message.type == SEND_PLAYER && message.command == C_PLAYER_GUIDBACK)
				guides.push_back(ByteReader(message.body).i());
		return guides;
	}
	static std::shared_ptr<BaseForm> overlay() { return GameUIManager::getTopUIFormByName("GuideLayer"); }
};

TEST_F(TutorialTest, GuidesWaitForEachOther)
{
	constexpr int secondStage = 200003, thirdStage = 200005, nothingToShow = 290001;
	using Guides = std::vector<int>;
	ask(secondStage);
	auto first = overlay();
	ASSERT_TRUE(first);

	ask(nothingToShow);
	ask(thirdStage);
	ask(thirdStage);
	EXPECT_EQ(acknowledged(), Guides{nothingToShow});
	EXPECT_EQ(GuideObj::GetInstance().getIds(), (Guides{secondStage, thirdStage}));
	EXPECT_EQ(overlay(), first);

	ask(thirdStage, true);
	EXPECT_EQ(acknowledged(), (Guides{nothingToShow, secondStage}));
	EXPECT_TRUE(first->closed());
	EXPECT_TRUE(overlay());
	ask(secondStage);
	EXPECT_EQ(GuideObj::GetInstance().getIds(), Guides{thirdStage});

	GuideObj::GetInstance().acknowledge(thirdStage); // before its end, and the server never hears it
	ask(thirdStage);
	EXPECT_EQ(acknowledged(), (Guides{nothingToShow, secondStage, secondStage, thirdStage, thirdStage}));
}

// What a sweep has brought, and the level that it has raised, are read before a new feature is announced.
TEST_F(TutorialTest, WaitsForWhatThePlayerReads)
{
	constexpr int arena = 200023;
	server->reply(REC_FIGHT, S_FIGHT_LIST, ByteWriter().i(1).i(0));
	server->reply(REC_PLAYER, S_PLAYER_UPDATALEVEL, ByteWriter().i(1).i(1));
	ask(arena);
	for (auto [board, key] :
		 {std::pair("UI_shengji", "close"), {"UI_lianzhanjiesuan", "bt_sure"}, {"UI_openguide", "bt_go"}}) {
		ASSERT_TRUE(GameUIManager::getCurForm());
		EXPECT_EQ(GameUIManager::getCurForm()->name, board);
		tap(key);
		pass(1);
		EXPECT_FALSE(GameUIManager::isOpen(board));
	}
}

// Whatever is missing, the player has his screen back soon, and the server doesn't ask again.
TEST_F(TutorialTest, LetsGoWhenItCantGoOn)
{
	int guide = 0;
	for (const GuideCmd &step : {
			 GuideCmd{.step = GuideStep::Guide, .form = "UI_pack", .widget = {"close"}},
			 GuideCmd{.step = GuideStep::Guide, .form = "MainUI", .widget = {"no such key"}},
			 GuideCmd{.step = GuideStep::WaitForm, .form = "UI_pack"},
			 GuideCmd{.step = GuideStep::WaitForm, .form = "MainUI", .subForm = "no such part"},
		 }) {
		bool wentOn = false;
		GuideCmd next{.step = GuideStep::Fun, .m_fun = [&] { wentOn = true; }};
		player().curGuideId = ++guide;
		queueForm("GuideLayer", GuideScript{.steps = {step, next}});
		EXPECT_TRUE(until([&] { return player().doGuideId == guide; }, 11)) << guide;
		pass(0.2f);
		EXPECT_FALSE(overlay()) << guide;
		EXPECT_FALSE(wentOn) << guide;
		EXPECT_EQ(acknowledged().back(), guide);
	}
}
