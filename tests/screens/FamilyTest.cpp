/*
 * Plays through life in a family: finding one, joining, leading, fighting in the dungeon,
 * worshipping and shopping. The fixture moves the clock to an hour when the dungeons are open and
 * offers the ways into a family, by joining or by founding. The tests then tap through the forms
 * and compare them with the client's family data and, where it matters, with the server's world.
 * Some requests are sent directly, past the menus, to see that the server itself refuses or tidies
 * what it is told.
 */
#include "ScreenTest.h"

#include "Families.h"
#include "Game/objs/Player.h"
#include "Game/UI/Boards/UI_menu.h"
#include "Game/UI/Family/UI_family_mine.h"
#include "message/Account.h"
#include "message/ids/Family.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/widget/CheckBox.h"

constexpr const char *slowWalkers = "3"; // a family that takes whoever is of the level

class FamilyTest : public ScreenTest
{
protected:
	// The dungeons sleep until eight.
	FamilyTest()
	{
		// Nine hours are added to an early hour and none to a later one: 0:30 becomes 9:30 and
		// 8:59 becomes 17:59, so the day doesn't change.
		if (Clock::localHour() < 9)
			Clock::shift(9 * 3600);
	}
	// The shift belongs to the whole process, so it is taken back before the next test.
	~FamilyTest() override { Clock::shift(0); }

	// Goes back to the main screen first, because the family button is tapped there. A failed
	// ASSERT ends this helper but not the test that called it.
	void enter(const std::string &expected)
	{
		GameUIManager::returnToUI("MainUI");
		tap("btn_family");
		ASSERT_TRUE(opens(expected));
	}

	void join(const std::string &family)
	{
		enter("UI_family_main");
		find(family + "/btn_request");
		tap(family + "/btn_request");
	}

	// The same button name is tapped twice: first to get to the form with the name, then on that
	// form to found the family.
	void found(const std::string &name)
	{
		enter("UI_family_main");
		tap("btn_create");
		write("inputText", name);
		shot("family_found");
		tap("btn_create");
		ASSERT_TRUE(opens("UI_family_mine"));
	}

	// A member's row is named by his id, so this is the path to the player's own row.
	static std::string own() { return std::to_string(player().m_guid); }
};

TEST_F(FamilyTest, ANewcomerSeesFirstWhoWouldTakeHim)
{
	change([](devserver::Account &account) { account.level = 22; });
	enter("UI_family_main");
	// The first condition on the list has to be one that a level of 22 just meets.
	EXPECT_NE(textOf("joinCondition").find("22级"), std::string::npos);
}

TEST_F(FamilyTest, JoinsAndLeaves)
{
	// Raised before the list is opened, so that the info of this family, joined below, ends with
	// the words for the highest level.
	changeWorld([](devserver::World &world) { devserver::familiesOf(world)[3].level = devserver::highestFamilyLevel; });
	enter("UI_family_main");
	shot("family_list");
	write("searchText", "没有这家");
	tap("btn_search");
	EXPECT_EQ(textOf("text"), "此家族名不存在");
	play(3);
	write("searchText", "不赶路");
	tap("btn_search");
	shot("family_found_by_name");
	tap("btn_request");
	ASSERT_TRUE(opens("UI_family_mine"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_family_main"));
	shot("family_member");
	std::string info = GameUIManager::getUIFormByName("UI_family_mine")->getWidget("info")->text();
	EXPECT_TRUE(info.ends_with("升级所需：已满级")) << info;
	// The key to the management is missing for a plain member; the leader's test below taps it.
	EXPECT_EQ(shown("bt_guanli"), nullptr);

	// Whoever looks up to a new member has left him something.
	ASSERT_TRUE(opens("UI_family_mobai"));
	shot("family_thanks");
	int silver = player().m_gold;
	tap("bt_get");
	EXPECT_GT(player().m_gold, silver);
	tap("close");

	find(own() + "/bt_zuwu");
	tap(own() + "/bt_zuwu");
	shot("family_affairs");
	tap("退出家族");
	tap("bt_ok");
	EXPECT_FALSE(GameUIManager::isOpen("UI_family_mine"));
	play(3);
	// He has just left this family, and it doesn't take him back on the same day.
	join(slowWalkers);
	EXPECT_EQ(textOf("text"), "这家的门，明天才认得您");
}

// What a player may do in a family depends on his post; the server doesn't leave it to the menus.
TEST_F(FamilyTest, NobodyDoesWhatHisPostForbids)
{
	using Captions = std::vector<std::string>;
	// Any id other than his own makes the menu one about somebody else; no such member has to
	// exist, since the list of affairs is built from the record given here.
	const int self = player().m_guid, other = self + 1;
	struct Case
	{
		int ownPost, member, post;
		Captions expected;
	};
	// A row reads: his own post, whose row he taps, that member's post, and the captions in their
	// order. A leader finds dismissal for an elder but appointment for a member, and an elder may
	// throw out a member but not another elder.
	for (const Case &each : {
			 // For himself a leader isn't offered to leave, as the elder in the next row is.
			 Case{FAMILY_LEADER, self, FAMILY_LEADER, {"活跃值说明"}},
			 Case{FAMILY_ELDER, self, FAMILY_ELDER, {"退出家族", "活跃值说明"}},
			 Case{FAMILY_LEADER, other, FAMILY_LEADER, {}},
			 Case{FAMILY_LEADER, other, FAMILY_ELDER, {"私聊", "加好友", "撤职长老", "转让族长", "踢出家族"}},
			 Case{FAMILY_LEADER, other, FAMILY_MEMBER, {"私聊", "加好友", "任命长老", "转让族长", "踢出家族"}},
			 Case{FAMILY_ELDER, other, FAMILY_LEADER, {"私聊", "加好友"}},
			 Case{FAMILY_ELDER, other, FAMILY_ELDER, {"私聊", "加好友"}},
			 Case{FAMILY_ELDER, other, FAMILY_MEMBER, {"私聊", "加好友", "踢出家族"}},
			 Case{FAMILY_MEMBER, other, FAMILY_MEMBER, {"私聊", "加好友"}},
		 }) {
		Captions captions;
		for (const MenuEntry &entry : affairsWith({.id = each.member, .work = each.post}, each.ownPost))
			captions.push_back(entry.buttonName);
		EXPECT_EQ(captions, each.expected) << each.ownPost << " " << each.post;
	}

	join(slowWalkers);
	size_t before = account<MsgFamily>().memberDataList.size();
	int chief = account<MsgFamily>().memberDataList[0].id;
	// Sent past the menu, which wouldn't offer it to a plain member, so the refusal has to come
	// from the server.
	request(SEND_FAMILY, C_GUILD_KICKFAMILYMEMBER).i(chief).send();
	ASSERT_TRUE(until([] { return textOf("text") == "这事得族长点头"; }));
	// The refusal must also leave the list as it was, with the chief still in it.
	EXPECT_EQ(account<MsgFamily>().memberDataList.size(), before);

	// Whoever has to go while he chooses what to do there has nothing left to choose.
	ASSERT_TRUE(opens("UI_family_mobai"));
	tap("close");
	find(own() + "/bt_zuwu");
	tap(own() + "/bt_zuwu");
	ASSERT_TRUE(opens("UI_menu"));
	// Leaves while the menu is still open over the family's form; both have to close.
	request(SEND_FAMILY, C_GUILD_QUITFAMILY).send();
	EXPECT_TRUE(until([] { return !GameUIManager::isOpen("UI_family_mine"); }));
	EXPECT_FALSE(GameUIManager::isOpen("UI_menu"));
}

TEST_F(FamilyTest, LeadsItsOwn)
{
	// The account's gold arrives in the player's m_money. Founding takes 500 of these 600, which
	// leaves the 100 checked below.
	change([](devserver::Account &account) { account.gold = 600; });
	found("[s 60]半夜灯");
	std::vector<int> asking; // word gets about, and people want to come in
	EXPECT_TRUE(until([&] {
		// The condition is tried again and again, so the list starts empty each time; otherwise
		// one request would be counted repeatedly.
		asking.clear();
		changeWorld([&](devserver::World &world) {
			for (auto &request : devserver::familyOf(world, player().m_guid)->requests)
				asking.push_back(request.player);
		});
		// Three are needed: one to accept, one to reject, and one for the key that deals with the
		// rest.
		return asking.size() >= 3;
	}));
	shot("family_leader");
	EXPECT_EQ(player().m_money, 100);

	tap("bt_guanli");
	shot("family_management");
	tap("修改公告");
	write("inputWord", "");
	play(0.1f);
	EXPECT_EQ(textOf("showText"), "输入家族公告");
	shot("family_notice");
	tap("btn_ok");
	EXPECT_EQ(textOf("gonggao"), "") << "the prompt isn't a notice";
	// Sent directly, because of the line breaks. Two breaks must come back as two spaces, and the
	// bracketed part must stay as plain text.
	request(SEND_FAMILY, C_GUILD_MOTIFY_MOTICE).s("今晚\n\n[s 60]开饭").send();
	EXPECT_TRUE(until([] { return textOf("gonggao") == "今晚  [s 60]开饭"; })) << textOf("gonggao");
	shot("family_notice_wild");

	tap("bt_guanli");
	tap("家族设置");
	// One above the highest level allowed, so the form has to answer with the range and keep the
	// old rule.
	write("inputText", "71");
	shot("family_settings");
	tap("btn_ok");
	EXPECT_EQ(textOf("text"), "最低百工坊等级需在22至70之间");
	play(3);
	write("inputText", "30");
	tap("check2");
	tap("btn_ok");
	tap("bt_guanli");
	tap("家族设置");
	EXPECT_EQ(textOf("inputText"), "30");
	// Choosing the second box has to clear the first, and the next check finds the same choice in
	// the server's world.
	EXPECT_FALSE(dynamic_cast<CheckBox &>(*shown("check1")).selected);
	changeWorld([](devserver::World &world) { EXPECT_FALSE(devserver::familyOf(world, player().m_guid)->asks); });
	tap("close");

	tap("bt_guanli");
	tap("加入申请");
	ASSERT_TRUE(opens("UI_family_dealRequest"));
	shot("family_requests");
	ASSERT_GE(asking.size(), 3u);
	tap(std::to_string(asking[0]) + "/btn_agree");
	tap(std::to_string(asking[1]) + "/btn_reject");
	auto isMember = [](int player) {
		// Exactly one record is asked for, so a member entered twice would fail as well.
		return std::ranges::count(account<MsgFamily>().memberDataList, player, &FamilyMemberRecord::id) == 1;
	};
	EXPECT_TRUE(isMember(asking[0]));
	EXPECT_FALSE(isMember(asking[1]));
	tap("btn_oneKey");
	EXPECT_TRUE(isMember(asking[2]));
	EXPECT_FALSE(shown("btn_agree"));
	tap("close");
	int member = asking[0];
	tap(std::to_string(member) + "/bt_zuwu");
	tap("任命长老");
	// The new elder is expected in the second record, right behind the leader.
	EXPECT_EQ(account<MsgFamily>().memberDataList[1].work, FAMILY_ELDER);

	tap("bt_rizhi");
	shot("family_log");
	tap("close");
	tap("btn_6");
	shot("family_ranking");
	tap("close");
	tap("bt_guanli");
	tap("解散家族");
	tap("bt_ok");
	EXPECT_FALSE(GameUIManager::isOpen("UI_family_mine"));
}

TEST_F(FamilyTest, FightsItsWayThroughTheDungeon)
{
	found("打灯的");
	tap("btn_2");
	ASSERT_TRUE(opens("UI_family_fuben"));
	shot("family_dungeon");
	tap("73001/bt_view");
	shot("family_drops");
	tap("close");
	// The founder leads this family, so the key for opening a chapter is there for him; it
	// disappears once the chapter is open.
	tap("73001/bt_open");
	tap("bt_ok");
	EXPECT_FALSE(shown("73001/bt_open"));
	tap("73001");
	ASSERT_TRUE(opens("UI_gh_selectboss"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_family_fuben"));
	shot("family_map");

	// Counts down with the label: 2/2 before the first fight, 1/2 before the second.
	for (int fights = 2; fights > 0; fights--) {
		int coins = player().m_familyNum;
		// If the first fight brought stage 0 to state 2, the second goes to boss2; otherwise boss1
		// is fought once more.
		tap(account<MsgFamily>().m_familySubFubenData.stages[0].state == 2 ? "boss2" : "boss1");
		ASSERT_TRUE(opens("UI_familyfightzhunbei"));
		play(1);
		EXPECT_EQ(textOf("Label_865"), std::to_string(fights) + "/2");
		tap("bt_sure");
		ASSERT_TRUE(opens("UI_familyfightshengli", 300));
		shot("family_result");
		tap("bt_sure");
		ASSERT_TRUE(opens("UI_gh_selectboss"));
		EXPECT_GT(player().m_familyNum, coins);
		// Stage 0 is checked after both fights, since its progress has to stay above zero even
		// when the second fight was against boss2.
		EXPECT_GT(account<MsgFamily>().m_familySubFubenData.stages[0].jindu, 0);
	}
	tap("bt_shanghai");
	ASSERT_TRUE(opens("UI_family_damageRank"));
	shot("family_damage");
	// The two lists take turns: the box for the whole ranking brings list1 and hides list2.
	EXPECT_FALSE(shown("list1"));
	tap("check_allRank");
	shot("family_damage_all");
	EXPECT_TRUE(shown("list1"));
	EXPECT_FALSE(shown("list2"));
}

TEST_F(FamilyTest, WorshipsAndSpendsItsCoins)
{
	change([](devserver::Account &account) { account.level = 25; });
	join(slowWalkers);
	int coins = player().m_familyNum;
	if (GameUIManager::isOpen("UI_family_mobai")) // somebody looks up to him already
		tap("close");
	tap("btn_3");
	ASSERT_TRUE(opens("UI_family_mobai_fangshi"));
	shot("family_worship");
	// A row names the price label, the key and the purse that pays. The first way is paid in
	// silver, which is m_gold, the other two in gold, which is m_money.
	for (auto [price, key, purse] : {std::tuple("need_1", "bt_mianfei", &Player::m_gold),
									 {"need_yinbi", "bt_yinbi", &Player::m_money},
									 {"need_jinbi", "bt_jinbi", &Player::m_money}}) {
		int before = player().*purse;
		tap(key);
		// The colour tag before the price is cut off at its bracket: if 100 was paid, the rest
		// must read "] 100". A label without a bracket would make substr throw.
		EXPECT_EQ("] " + std::to_string(before - player().*purse), textOf(price).substr(textOf(price).find(']')));
	}
	EXPECT_EQ(player().m_familyNum, coins + 330);
	EXPECT_EQ(textOf("tips"), "今日膜拜剩余次数 : 0/3");
	tap("close");

	tap("btn_4");
	ASSERT_TRUE(opens("UI_family_shop"));
	shot("family_shop");
	EXPECT_EQ(textOf("1/leftNum"), "今日还可兑换10个");
	tap("1/btn_buy");
	// One step up from a single piece makes two. They cost 100 coins, so 330 earned become 230,
	// and the 10 left for today become 8.
	tap("btn_1_add");
	EXPECT_EQ(textOf("totelPrice"), "100");
	shot("family_shop_count");
	tap("btn_yes");
	EXPECT_EQ(player().m_familyNum, coins + 230);
	EXPECT_EQ(textOf("1/leftNum"), "今日还可兑换8个");
}
