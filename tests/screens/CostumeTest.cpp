/*
 * Follows a costume from the offer through buying and wearing to its end, and soul stones from a
 * list to a new partner or to the stage that drops them. The costume tests begin with own(), which
 * sets both the server's account and the client's knowledge; without it their gold and times would
 * not be known. Values such as face, life and stones held are noted before a tap and compared
 * after it.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

// What is looked at, worn and gained from a card's page and from the list of soul stones.
namespace {
struct CostumeTest : ScreenTest
{
	// The price has to agree with what the shop asks, because own() gives exactly 100 more than it
	// and a test expects those 100 to be left.
	static constexpr int chef = 13100, costume = 1310000, price = 2688;

	// Searches the player's list at each call, so a check sees the card as it is now.
	static std::shared_ptr<Card> partner()
	{
		return player().m_cardList.find([](const Card &card) { return card.m_dataId == chef; });
	}

	// Gives him the costume until then, and lets the client hear of it: he puts his own clothes on.
	void own(int64_t time)
	{
		change([=](devserver::Account &account) {
			account.costumes = {{costume, 0, time}};
			account.gold = price + 100;
		});
		request(SEND_EQUIP, C_CARD_USE_FASHION).i(partner()->m_guid).i(0).send();
		// Waits until the client knows the new time, so that a screen opened afterwards doesn't
		// show the old one.
		EXPECT_TRUE(until([=] { return player().getFashionByPos(costume)->m_overTime == time; }));
	}

	// One look on, or one back, and until it stands in the light.
	void turn(float way)
	{
		// A negative way draws to the left and leads to the next look, a positive one leads back.
		drag(Point{320, 600}, Point{320 + way, 600});
		play(2);
	}
};
}

TEST_F(CostumeTest, IsBoughtOnceAndWornEverywhere)
{
	// A time one second past means that he had the costume and may no longer wear it, so it has to
	// be offered for sale again.
	own(Clock::wallSeconds() - 1);
	open("UI_Fashion");
	shot("costume_list");
	std::string face = partner()->getIcon();
	int life = partner()->getCurData()[0];
	open("UI_team_fashion", OwnCard{partner()->m_guid});
	EXPECT_EQ(textOf("l_name"), "默认形象");
	EXPECT_EQ(textOf("bt_chose"), "当前形象");
	turn(-15);
	EXPECT_EQ(textOf("l_name"), "默认形象") << "a short way leads nowhere";
	turn(-100);
	EXPECT_EQ(textOf("l_name"), getFashionCfg(costume)->name);
	ASSERT_EQ(textOf("bt_chose"), "购买并穿戴");
	shot("costume_offer");

	tap("bt_chose");
	EXPECT_EQ(textOf("bt_chose"), "当前形象") << "a second tap buys nothing";
	EXPECT_EQ(textOf("l_zhuangtai"), "拥有时间:永久");
	// 2788 less 2688 leaves 100, so the price was taken once.
	EXPECT_EQ(player().m_money, 100);
	EXPECT_EQ(partner()->m_fashion, costume);
	EXPECT_NE(partner()->getIcon(), face);
	EXPECT_GT(partner()->getCurData()[0], life);

	turn(100);
	// Choosing the first look takes the costume off again, and the life it gave must go with it.
	tap("bt_chose");
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_fashion"));
	EXPECT_EQ(partner()->m_fashion, 0);
	EXPECT_EQ(partner()->getCurData()[0], life);
}

TEST_F(CostumeTest, GoesWhenItsTimeIsOver)
{
	constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
	// The 50 seconds are a reserve: the label shows no seconds, so the test may use up some of
	// them and still read three minutes.
	own(Clock::wallSeconds() + day + 2 * hour + 3 * minute + 50);
	int guid = partner()->m_guid;
	open("UI_team_fashion", OwnCard{guid});
	turn(-100);
	EXPECT_EQ(textOf("l_zhuangtai"), "拥有时间:1天2小时3分");
	tap("bt_chose");
	ASSERT_EQ(partner()->m_fashion, costume);

	// Only the server's account is changed, and the client isn't told by the test. It has to lose
	// the costume from the card and the right to use it, which the wait checks together.
	change([](devserver::Account &account) { account.costumes[0].until = Clock::wallSeconds() - 1; });
	EXPECT_TRUE(until([] { return partner()->m_fashion == 0 && !player().getFashionByPos(costume)->canUse(); }));
	open("UI_team_fashion", OwnCard{guid});
	turn(-100);
	EXPECT_TRUE(until([this] { return textOf("bt_chose") == "购买并穿戴"; })) << textOf("bt_chose");
}

TEST_F(CostumeTest, AwakensOutOfTheCardsFrame)
{
	open("UI_team_soldierShow", ShownObject{partner(), true});
	tap("soldierImage");
	ASSERT_TRUE(opens("UI_team_rouseShow"));
	touch({320, 480});
	EXPECT_TRUE(GameUIManager::isOpen("UI_team_rouseShow")) << "it has not arrived yet";
	shot("awakened");
	// The same touch as before, but now the picture has arrived and it closes the screen.
	touch({320, 480});
	EXPECT_TRUE(until([] { return !GameUIManager::isOpen("UI_team_rouseShow"); }));
	EXPECT_TRUE(shown("cardBoard"));
}

TEST_F(CostumeTest, SoulStonesBecomeAPartner)
{
	constexpr int diver = 13104;
	// The stones are counted before they are combined; 30 of them must be gone afterwards, for one
	// partner more.
	int stone = getCardCfg(diver)->fragment, held = player().getCardPieceByNum(stone);
	open("UI_team_dropView", DropsOf{stone});
	shot("soul_stones");
	int partners = player().getCardNum(diver);
	tap("btn_combine");
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_dropView"));
	EXPECT_EQ(player().getCardNum(diver), partners + 1);
	EXPECT_EQ(player().getCardPieceByNum(stone), held - 30);

	constexpr int actor = 13026; // no stage drops his stones, and nobody can recruit him
	open("UI_team_dropView", DropsOf{getCardCfg(actor)->fragment});
	EXPECT_TRUE(shown("emptyLine"));
}

TEST_F(CostumeTest, AHotPartnersStonesLeadToAStage)
{
	open("UI_team_hotCard");
	shot("hot_cards");
	EXPECT_EQ(textOf("textDes"), "灶火十八街") << "the camp of the player's first partner";
	tap("btn_hotTeam");
	ASSERT_TRUE(opens("UI_team_hotTeam"));
	shot("hot_teams");
	tap("close");
	tap("btn_dropView");
	ASSERT_TRUE(opens("UI_team_dropView"));
	tap("close"); // he is only recruited; others drop in stages
	open("UI_team_dropView", DropsOf{getCardCfg(13118)->fragment});
	shot("soul_stone_stages");
	tap("btn_go");
	EXPECT_TRUE(opens("UI_mapfightzhunbei"));
	shot("drop_stage");
	// Either of two screens may lie below, depending on which kind of stage the first row leads
	// to.
	EXPECT_TRUE(GameUIManager::isOpen("UI_selectboss") || GameUIManager::isOpen("UI_jy_selectboss"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_hotCard"));
}
