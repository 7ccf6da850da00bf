/*
 * Builds a new list of server replies at each call, each one made of two ids and a body whose
 * fields stand in wire order. Small lambdas write the bodies that several replies share; the
 * braced list adds the ids and whatever is special to one reply. No field is named in the bytes,
 * so a number added, dropped or moved shifts the meaning of what follows it. Cards, friends and
 * families are listed before the replies that change them, so entries are not free to change
 * places.
 */
#pragma once

#include "Body.h"
#include "message/ids/ActDun.h"
#include "message/ids/Activity.h"
#include "message/ids/Arena.h"
#include "message/ids/Beach.h"
#include "message/ids/Charge.h"
#include "message/ids/Decisive.h"
#include "message/ids/Equip.h"
#include "message/ids/Explore.h"
#include "message/ids/Family.h"
#include "message/ids/Favor.h"
#include "message/ids/Fight.h"
#include "message/ids/Friend.h"
#include "message/ids/Gacha.h"
#include "message/ids/Gift.h"
#include "message/ids/Help.h"
#include "message/ids/Jewel.h"
#include "message/ids/Login.h"
#include "message/ids/Mail.h"
#include "message/ids/Money.h"
#include "message/ids/MysteryShop.h"
#include "message/ids/Player.h"
#include "message/ids/Prayer.h"
#include "message/ids/Ranking.h"
#include "message/ids/Shop.h"
#include "message/ids/Snatch.h"
#include "message/ids/Tower.h"
#include "message/ids/Ui.h"
#include "message/ids/UpdateClient.h"
#include "message/ids/WorldBoss.h"
#include "message/MessageIds.h"
#include "platform/native/Message.h"

// One sound reply of every kind that has a body, in an order in which a server could send them.
inline std::vector<Message> sampleReplies()
{
	// Writes what the three street replies have in common; each then chains its own ending.
	// S_BEACH_VIEW adds a count of 1, a 1, stall 9 and two more numbers. S_BEACH_FIGHT_BACK puts a
	// 3 before that count, and ScreensTest shows such a number coming out as the highlight.
	// S_BEACH_ONEKEY_SEARCH ends with a single 3.
	auto street = [](Body body) {
		// The call changes body itself, so its result can be dropped here.
		body.i(1, 2, 6);
		// No 5 is written in front of these stalls, so a changed loop bound would not show in the
		// head. Ids 1 to 5 stay clear of the 9 that the callers give to the player's own stall.
		for (int id = 1; id <= 5; id++)
			body.stall(id, 1);
		return body;
	};
	// Shared by S_DECISIVE_UI and S_DECISIVE_REFRESH, so a field added for one turns up in the
	// other.
	auto peak = [] {
		Body body = Body().i(1, 9, 800, 3, 1, 600);
		// A row is an id, a name and six numbers, and the rows differ in the id alone. With the
		// head that makes 6 + 3 * 8 = 30 fields; a reader that takes one field too few in each row
		// ends three fields off.
		for (int id = 1; id <= 3; id++)
			body.i(id).s("高手").i(30, 9000, 95, 0, 13100, 0);
		return body;
	};
	auto tower = [] {
		// The single 1 between the two reward lists must stay, or the second list would be read
		// from the wrong place. Both S_TOWER_UI and S_TOWER_NEWFLOOR get this body.
		return Body().i(0, 4, 9, 13100).s("守卫", "十回合内").i(2, 1).rewards().i(1).rewards().i(2, 30, 600, 0, 50);
	};
	// Two rows in the layout that ScreensTest fills with named states: number, rewards, state. Row
	// one is 5, rewards, 2 and row two is 10, rewards, 1, so the call i(2, 10) ends one row and
	// starts the next. S_GIFT_OPENSERVER_SENDUI hands in a body that already holds a 0, which
	// therefore precedes the row count. Further down, S_GIFT_LEVEL_CLICKGET counts its row from 0
	// and S_GIFT_DAILYSIGN_CLICKGET from 1, so their 0 and 1 both mean the first row.
	auto gifts = [](Body body) { return body.i(2, 5).rewards().i(2, 10).rewards().i(1); };
	// Two reward lists close this body with nothing between them, unlike in tower, where a number
	// parts them.
	auto snatch = [] { return Body().i(1, 2).s("对手", "惜败").i(900).rewards().rewards(); };
	// Six replies, S_MAIL_TOTAL_LIST to S_MAIL_MORE, bring the same two mails, so the numbers 7
	// and 8 come again in each of them.
	auto mails = [] {
		// After the head 1, 2 come two mails of twelve fields each: two numbers, three texts and
		// seven numbers, 2 + 2 * 12 = 26 fields in all. The first mail's 7 and 3 share a call with
		// the head. Mail 8 ends in 9, 77, 1, 2, 3, 4, all different, so two of them read in the
		// wrong order would give other values, which the zeros of mail 7 would not.
		return Body()
			.i(1, 2, 7, 3)
			.s("昨天", "标题", "正文")
			.i(3, 0, 0, 0, 0, 0, 0)
			.i(8, 3)
			.s("今天", "战报", "正文")
			.i(3, 9, 77, 1, 2, 3, 4);
	};
	// Up to the second text this has the same shape as families, but then five numbers follow
	// instead of one. That is why S_RANKING_GUILD takes families while the other four ranking
	// replies take this.
	auto ranking = [] { return Body().i(4, 900, 1, 5).s("甲").i(9).s("家").i(0, 13100, 0, 1, 999); };
	// Sent under two pairs of ids, S_GUILD_REFRUSHRANKING with REC_FAMILY and S_RANKING_GUILD with
	// REC_RANKING, so a change of layout reaches both.
	auto families = [] { return Body().i(2, 900, 1, 1).s("家").i(3).s("族长").i(5000); };
	// The friend's number 61 comes back in S_FRIEND_GAINALL and S_UPDATE_GAIN, so change it in all
	// three places. S_REQS_LIST hands in a body holding 5, which puts that number before the list;
	// the other two start from an empty body.
	auto friends = [](Body body) { return body.i(1, 61, 1).s("友").i(20, 5000, 0, 13100, 0, 1); };
	// S_GUILD_PLAYER_REFRESH carries the same whole body as S_GUILD_PLAYER_VIEW, not just a part
	// of it. The 8 is the number that familyRow and S_GUILD_SINGLE_REFRESH use as well.
	auto ownFamily = [] {
		// Two i calls in a row write the same fields as one call with all the numbers. The text
		// 5/20 is a single field, not two numbers.
		return Body()
			.i(3, 8)
			.s("家")
			.i(2)
			.s("5/20")
			.i(100, 900)
			.s("公告", "宣言")
			.i(0, 10)
			.i(1, 5, 13100, 0, 3)
			.s("甲")
			.i(30, 9000, 4, 5, 6, 7, 8, 9);
	};
	// S_GUILD_ALL_VIEW hands in a body with a 1, so it begins 1, 1, 8, 1, while S_GUILD_SEARCH
	// begins 1, 8, 1.
	auto familyRow = [](Body body) {
		// Three texts stand side by side, and a blank one would still have to be written as an
		// empty text: if it were left out, the reader would take the next field's bytes for a
		// length.
		return body.i(1, 8, 1).s("家").i(2).s("族长").i(30).s("5/20", "十级", "宣言").i(1);
	};

	// Some ids come more than once with a different first number and a different layout behind it:
	// S_PACKAGE_UPDATA runs from 1 to 7, with equip after 2 and treasure after 3, and
	// S_EXPLORE_DATA from 0 to 3. In S_PLAYER_CHPTER_SAVE the byte slots of chapter 70000 are
	// filled by b(1) and a text: one byte, four for the text's length and 25 zeros make 30, and
	// slot 29 is the last one that StageProgressTest uses.
	return {
		{REC_LOGIN, S_LOGIN_ACCOUNTINFO, Body().i(0).s("guest7", "secret")},
		{REC_LOGIN, S_LOGIN_LOGININFO, Body().i(42).s("guest7", "小满").i(0).s("code", "charge")},
		{REC_LOGIN, S_LOGIN_ALLOWLOGIN, Body().i(-1).s("人满")},
		{REC_LOGIN, S_LOGIN_RANDOMNAME, Body().s("星野")},
		{REC_LOGIN, S_LOGIN_MZQK, Body().i(1)},
		{REC_LOGIN, S_LOGIN_KICK, Body().s("您已下线")},
		{REC_LOGIN, S_LOGIN_DELAY, Body().s("稍候")},
		{REC_LOGIN, S_LOGIN_GAMECODE, Body().s("91")},

		{REC_MONEY, S_GOLD_UPDATA, Body().i(5000)},
		{REC_MONEY, S_PGOLD_UPDATA, Body().i(300)},
		{REC_MONEY, S_EXP_UPDATA, Body().i(2, 60)},
		{REC_MONEY, S_PRES_UPDATA, Body().i(10)},
		{REC_MONEY, S_SOULP_UPDATA, Body().i(20)},
		{REC_MONEY, S_EXPP_UPDATA, Body().i(30)},
		{REC_MONEY, S_STM_UPDATA, Body().i(130, 100, 60, 600)},
		{REC_MONEY, S_ENY_UPDATA, Body().i(10, 30, 60, 600)},
		{REC_MONEY, S_BP_UPDATA, Body().i(4000)},
		{REC_MONEY, S_FAMILY_UPDATA, Body().i(7)},

		{REC_PLAYER, S_PLAYER_EXPANDLEVEL, Body().i(150, 12, 200)},
		{REC_PLAYER, S_PLAYER_ALLCARDINFO, Body().i(2).card(1, 13100, 0).card(2, 10000)},
		{REC_PLAYER, S_PLAYER_FIGHTINDEXINFO, Body().i(1, -1, -1, -1, -1, -1)},
		{REC_PLAYER, S_PLAYER_ADDCARD, Body().card(2, 10000, 1)},
		{REC_PLAYER, S_PLAYER_UPDATE_TEAM, Body().i(1).card(2, 10000, 1)},
		{REC_PLAYER, S_PLAYER_KICKCARD, Body().i(1, 2)},
		{REC_PLAYER, S_PLAYER_CORE_CARD, Body().i(13100)},
		{REC_PLAYER, S_PLAYER_CARD_ADVANCED, Body().i(100, 1001001, 5, 2, 1, 13100, 0)},
		{REC_PLAYER, S_PLAYER_UPDATALEVEL, Body().i(10, 1, 20, 4, 30, 0, 0, 30, 31, 5, 6)},
		{REC_PLAYER, S_PLAYER_CHPTER_SAVE, Body().i(1, 70000).b(1).s(std::string(25, '\0'))},
		{REC_PLAYER, S_PLAYER_CHPTER_SAVE_CHANGE, Body().i(70000, 0, 4)},
		{REC_PLAYER, S_PLAYER_GUIDNEXT, Body().i(200003, 0).s("guest7").i(1)},
		{REC_PLAYER, S_PLAYER_VIEW_DATA,
		 Body()
			 .i(1)
			 .card(9, 13104, 0)
			 .i(1)
			 .equip(3, 21001, 0)
			 .i(1)
			 .treasure(4)
			 .i(1, 40101, 5, 0, 0)
			 .i(6, 9, -1, -1, -1, -1, -1)},
		{REC_PLAYER, S_PLAYER_TRANS_UI, Body().i(1, 10, 20, 20000, 100, 100000, 1, 20, 20000, 2)},
		{REC_PLAYER, S_PLAYER_TRANS_RESAULT, Body().i(20, 40000, 2)},
		{REC_PLAYER, S_PLAYER_VIEW_COOCHANGE, Body().i(1, 3, 1, 4)},

		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(1, 50, 1, 1001001, 10, 7)},
		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(2, 50, 1).equip(20)},
		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(3, 50, 1).treasure(30)},
		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(4, 50, 1, 40101, 40, -1, -1)},
		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(5, 50, 1, 3131001, 50, 7)},
		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(6, 50, 1, 3220011, 60, 7)},
		{REC_EQUIP, S_PACKAGE_UPDATA, Body().i(7, 50, 1, 3301011, 70, 7)},
		{REC_EQUIP, S_ALLFASHION_INFO, Body().i(1, 1310000, 0, -1)},
		{REC_EQUIP, S_FASHION_INFO, Body().i(1, 1310000, 0, -1)},
		{REC_EQUIP, S_CARD_MAX_NUM, Body().i(80)},
		{REC_EQUIP, S_PACK_EXPAND_CONFIRM, Body().i(1).s("扩充？")},
		{REC_EQUIP, S_EQUIP_STR_INFO, Body().i(0, 0, 2, 1, 130, 2, 150)},
		{REC_EQUIP, S_EQUIP_TREASURE_STR, Body().i(100, 35200, 3)},
		{REC_EQUIP, S_TREASURE_ESSENCE, Body().i(30)},
		{REC_EQUIP, S_EQUIP_COMBINE_OK, Body().i(1)},
		{REC_JEWEL, S_JEW_COMPOSE, Body().i(41, 40102, -1, -1)},
		{REC_JEWEL, S_JEW_GROUPCOMPOSE, Body().i(1)},

		{REC_FIGHT, S_FIGHT_FIGHT_DATA,
		 Body()
			 .i(1, 0, 0, 1, 30)
			 .b(1)
			 .fighter(1, 13100)
			 .b(1)
			 .fighter(1, 10000)
			 .i(9)
			 .b(5)
			 .h(1)
			 .b(2, 1)
			 .i(30)
			 .h(9000, 0)
			 .b(3, 1)
			 .i(1)
			 .b(1)
			 .target(101, 1)
			 .b(0)
			 .h(10000, 2000)
			 .b(4, 101)
			 .i(5)
			 .b(1)
			 .b(6)
			 .i(1)
			 .b(9, 1)
			 .h(10000, 0)
			 .b(8, 1, 1, 2)
			 .i(1)
			 .b(0, 0)
			 .h(1, 1)
			 .b(1)
			 .b(7, 101)},
		{REC_FIGHT, S_FIGHT_OVER_DATA, Body().b(1).s("").shortRewards()},
		{REC_FIGHT, S_FIGHT_MAP_DATA, Body().i(1, 50001, 1, 1).s("甲", "乙")},
		{REC_FIGHT, S_SNATCH_STAGE_REWARD, snatch()},
		{REC_FIGHT, S_SNATCH_STAGE_REWARD_AUTO, snatch()},
		{REC_FIGHT, S_FIGHT_OVER_FAMILYFB, Body().s("一", "二", "三").shortRewards()},
		{REC_FIGHT, S_FIGHT_ACTDUN_FAILED, Body().s("败").shortRewards()},
		{REC_FIGHT, S_FIGHT_OVER_DATA_AUTO, Body().b(1).s("").shortRewards()},
		{REC_FIGHT, S_BEACH_FIGHT_OVER, Body().i(1, 0)},
		{REC_FIGHT, S_CHAPTER_INFO, Body().i(70000, 0, 10, 1, 5, 0).rewards()},
		{REC_FIGHT, S_FIGHT_LIST, Body().i(2).rewards().rewards()},
		{REC_FIGHT, S_FIGHT_SAODONG_INFO, Body().s("重置？")},

		{REC_UI, S_UI_TOPBOARD_2S, Body().s("未开放")},
		{REC_UI, S_UI_TOPBOARD_SURE, Body().s("注意")},
		{REC_UI, S_UI_TOPBOARD_JUMP, Body().i(2).s("金币不足").i(1, 0)},
		{REC_UI, S_UI_TOPBOARD_FUN,
		 Body().s("问", "是", "否").i(3, 5).s("").i(1).b(1).i(7).i(0, 0).s("go").i(0, 1).b(2).s("x")},
		{REC_UI, S_REWARD_LIST, Body().s("获得", "").rewards()},
		{REC_UI, S_UI_AWARD_LIST, Body().i(1).s("奖", "文", "今天").rewards()},
		{REC_UI, S_UI_REWARD_SELECT, Body().s("选一个").i(4).rewards()},
		{REC_UI, S_UI_YUZHOU_SHANGREN, Body().rewards()},
		{REC_UI, S_MSG_CHAT, Body().chat(1, "你好")},
		{REC_UI, S_CHAT_MANY, Body().i(2).chat(1, "早").chat(2, "在吗")},
		{REC_UI, S_MSG_FAMILY_PACK, Body().i(1).chat(3, "集合")},
		{REC_UI, S_MSG_CHATSYSTEM, Body().i(1).s("公告", "内容")},
		{REC_UI, S_MSG_CHATSYSTEM_NEW, Body().i(2).s("一", "二")},
		{REC_UI, S_MSG_GRAB, Body().i(1).s("摊位")},
		{REC_UI, S_UI_COLSEUI, Body().s("UI_pack")},

		{REC_GIFT, S_ALL_RED_DOT, Body().i(2, 3, 1, 6, 2, 4, 1, 3, 0)},
		{REC_GIFT, S_GIFT_LEVEL_SENDUI, gifts({})},
		{REC_GIFT, S_GIFT_DAILYSIGN_SENDUI, gifts({})},
		{REC_GIFT, S_GIFT_OPENSERVER_SENDUI, gifts(Body().i(0))},
		{REC_GIFT, S_GIFT_LEVEL_SENDSTATE, Body().i(2, 0, 1)},
		{REC_GIFT, S_GIFT_LEVEL_CLICKGET, Body().i(0, 2)},
		{REC_GIFT, S_GIFT_DAILYSIGN_CLICKGET, Body().i(1)},
		{REC_GIFT, S_GIFT_OPENSERVER_CLICKGET, Body().i(0)},
		{REC_GIFT, S_GIFT_INGIFT_SENDUI, Body().i(1, 1, 1, 3, 1, 0, 500, 1)},
		{REC_GIFT, S_GIFT_INGIFT_CLICKGET, Body().i(0)},
		{REC_GIFT, S_GIFT_ONLINE_SENDUI, Body().rewards().i(300)},
		{REC_GIFT, S_GIFT_ONLINE_GETSTATE, Body().i(300)},
		{REC_GIFT, S_STA_DAYGET, Body().s("体力+50")},
		{REC_GIFT, S_STA_REPORT, Body().i(1, 0)},

		{REC_FAVOR, S_FAVOR_LIST, Body().i(2, 13100, 1, 13104, 0)},
		{REC_FAVOR, S_FAVOR_INFO, Body().i(13100, 1, 20, 2, 1, 1, 30, 2, 2, 5)},
		{REC_FAVOR, S_FAVOR_RES, Body().i(1, 15)},

		{REC_EXPLORE, S_EXPLORE_REQ_FORM_DATA, Body().i(1, 13100).s("巡夜人").i(0, 600).i(3, 10, 60, 20)},
		{REC_EXPLORE, S_EXPLORE_DATA, Body().i(0, 100, 2, 1)},
		{REC_EXPLORE, S_EXPLORE_DATA, Body().i(1, 13, 1001001, 2)},
		{REC_EXPLORE, S_EXPLORE_DATA, Body().i(2, 13100).s("首领").i(3)},
		{REC_EXPLORE, S_EXPLORE_DATA, Body().i(3, 9).s("路人").i(20, 5000, 1, 2, 3).icons()},
		{REC_EXPLORE, S_EXPLORE_CLICK_FIGHT_CARD, Body().i(1, 2, 13100, 1, 5).s("首领").i(600, 80, 100, 2).rewards()},
		{REC_EXPLORE, S_EXPLORE_JIANGLI, Body().i(12, 1, 10, 1, 3, 1, 0, 500, 1)},
		{REC_EXPLORE, S_EXPLORE_LINGJIANG, Body().i(2, 1, 0)},
		{REC_EXPLORE, S_EXPLORE_SEND_PVP_FIGHT_FORM, Body().i(9).s("路人").i(20, 5000, 1, 2, 3).icons()},
		{REC_EXPLORE, S_EXPLORE_ISRED, Body().i(1)},
		{REC_EXPLORE, S_EXPLORE_SEND_POINT, Body().i(30, 100, 0)},
		{REC_EXPLORE, S_EXPLORE_IS_FIGHT, Body().i(1)},

		{REC_FAMILY, S_GUILD_ALL_VIEW, familyRow(Body().i(1))},
		{REC_FAMILY, S_GUILD_SEARCH, familyRow({})},
		{REC_FAMILY, S_GUILD_SINGLE_REFRESH, Body().i(8, 0)},
		{REC_FAMILY, S_GUILD_PLAYER_VIEW, ownFamily()},
		{REC_FAMILY, S_GUILD_PLAYER_REFRESH, ownFamily()},
		{REC_FAMILY, S_GUILD_APPLY_LIST, Body().s("5/20").i(1, 9).s("乙").i(20, 5000, 13100)},
		{REC_FAMILY, S_GUILD_DEAL_APPLY_ALL, Body().i(1, 9)},
		{REC_FAMILY, S_GUILD_LOG_VIEW, Body().i(1, 3, 1, 2).s("入族")},
		{REC_FAMILY, S_GUILD_LIST, Body().i(50, 3600, 1, 1, 0, 13, 1001001, 1, 10, 3, 7)},
		{REC_FAMILY, S_GUILD_WORSHIP_View, Body().i(1, 3)},
		{REC_FAMILY, S_GUILD_WORSHIP_Re_View, Body().i(4, 4000)},
		{REC_FAMILY, S_GUILD_REFRUSHRANKING, families()},
		{REC_FAMILY, S_GUILD_MOTIFY_MOTICE, Body().s("公告")},
		{REC_FAMILY, S_GUILD_MOTIFY_MANIFESTO, Body().s("宣言")},
		{REC_FAMILY, S_GUILD_SETUP, Body().i(1, 20)},
		{REC_FAMILY, S_GUILD_QUITFAMILY, Body().s("已退出")},
		{REC_FAMILY, S_GUILD_CHAPTER_VIEW, Body().i(5, 2, 1, 1, 80001, 1, 1, 3, 2500)},
		{REC_FAMILY, S_GUILD_ASK_CHAPTER, Body().i(80001, 2, 2, 10000, 1, 0)},
		{REC_FAMILY, S_GUILD_ASK_MAP_INFO, Body().i(80001, 0, 3, 1, 0, 0).rewards()},
		{REC_FAMILY, S_GUILD_DAMAGE_RANK,
		 Body()
			 .i(80001, 1, 5)
			 .s("甲")
			 .i(30)
			 .icons()
			 .s("家", "昨夜")
			 .i(1, 1, 5)
			 .s("甲")
			 .i(30)
			 .icons()
			 .s("家")
			 .i(900)
			 .i(1, 1, 5)
			 .s("甲")
			 .i(30)
			 .icons()
			 .i(900)},
		{REC_FAMILY, S_GUILD_CHAPTER_VIEW_INFO, Body().i(80001).rewards()},

		{REC_FRIEND, S_FRIEND_LIST, friends({})},
		{REC_FRIEND, S_RANDS_LIST, friends({})},
		{REC_FRIEND, S_REQS_LIST, friends(Body().i(5))},
		{REC_FRIEND, S_FRIEND_GAINALL, Body().i(4, 1, 61)},
		{REC_FRIEND, S_UPDATE_GAIN, Body().i(1, 61)},

		{REC_MAIL, S_MAIL_TOTAL_LIST, mails()},
		{REC_MAIL, S_MAIL_BATTLE_LIST, mails()},
		{REC_MAIL, S_MAIL_FRIEND_LIST, mails()},
		{REC_MAIL, S_MAIL_SYS_LIST, mails()},
		{REC_MAIL, S_MAIL_BEACH_LIST, mails()},
		{REC_MAIL, S_MAIL_MORE, mails()},
		{REC_MAIL, S_MAIL_REFRESH, Body().i(1, 7, 3, 5)},

		{REC_ACTDUN, S_ACTDUN_DUNLIST, Body().i(3, 1, 1, 2, 2, 0, 2, 3, 1, 2, 1).s("10万").i(3)},
		{REC_ACTDUN, S_ACTDUN_DUNINFO, Body().i(1, 0, 2).rewards()},
		{REC_HELP, S_DAILYTASK_VIEW,
		 Body().i(1, 5).s("任务", "说明", "icons/a.png").i(1).s("go", "1/3").i(2).rewards()},
		{REC_HELP, S_DAILYTASK_RECDIVE, Body().i(5, 1)},
		{REC_HELP, S_SMALL_HELPER, Body().i(1, 2, 3, 4, 5, 6, 7, 8, 9)},
		{REC_HELP, S_WASH_VIEW, Body().i(1, 10, 1, 1, 5, 50, 2, 1, -5, 50, 2, 1, 5, 50, -2)},

		{REC_ACTIVITYS, S_ACTIVITY_LIST, Body().i(1).s("Act05", "Act05_FirstCharge2", "首充", "icons/a.png").b(1)},
		{REC_ACTIVITYS, S_ACTIVITY_OPEN_ACTIVIT, Body().s("Act05", "Act05_FirstCharge2")},
		{REC_ACTIVITYS, S_ACTIVITY_DATA, Body().s("Act05", "Act05_FirstCharge2")},
		{REC_ACTIVITYS, S_ACTIVITY_UPDATEUI, Body().s("Act05", "Act05_FirstCharge2")},
		{REC_CHONGZHI, S_CHARGE_UI,
		 Body()
			 .i(0, 1)
			 .rewards()
			 .i(3, 1, 1)
			 .s("小袋")
			 .i(60, 1)
			 .s("60金币")
			 .i(2, 3)
			 .s("周卡")
			 .i(100, 0, 30, 7)
			 .i(3, 4)
			 .s("月卡")
			 .i(300, 0)
			 .rewards()
			 .i(30)
			 .i(0)},
		{REC_CHONGZHI, S_CHARGE_APP_STORE, Body().i(0, 3).s("https://pay.example/3")},
		{REC_CHONGZHI, S_CHARGE_SHOW_TEQUAN, Body().i(1, 1, 1, 2, 100, 50).rewards().i(13, 1001001).s("超值")},
		{REC_CHONGZHI, S_VIPGIFT_UI, Body().i(1, 1, 2, 100, 50).rewards().i(13, 1001001)},
		{REC_CHONGZHI, S_VIPGIFT_FIRST, Body().i(0).rewards()},
		{REC_CHONGZHI, S_VIPFIRST_BUTTON, Body().i(1, 0)},

		{REC_SHOP, S_ITEMSHOP_REQ_FORM, Body().i(1, 13, 1001001, 2, 10, 1, 0, -1, 7)},
		{REC_SHOP, S_ITEMSHOP_REQ_FORM_BAOSHI, Body().i(1, 40101, 10, -1)},
		{REC_SHOP, S_ITEMSHOP_CLICK_BUY_BUZU, Body().i(2)},
		{REC_TEVANI, S_MYSTERYSHOP_SEND_FORM, Body().i(1, 1001001, 13, 10, 2, 1).i(3600, 20, 4)},
		{REC_TEVANI, S_MYSTERYSHOP_STATE_UPDATE, Body().i(2).b(1, 1)},
		{REC_GACHA, S_UPDATE_GACHA, Body().i(0, 3600, 5, 100, 280, 2500, 1, 2, 3, 0)},
		{REC_GACHA, S_GACHA_SINGLE, Body().i(13100)},
		{REC_GACHA, S_GACHA_JINZU10, Body().i(1, 2, 3, 4, 5, 6, 7, 8, 9, 10)},
		{REC_QIFU, S_BLESS_UI, Body().i(16, 1, 3, 0, 5, 10, 20, 1, 7, 1, 1, 7, 0, 1)},
		{REC_QIFU, S_BLESS_REWARDUI, Body().i(20, 1, 10, 1, 1, 0, 500)},

		{REC_ARENA, S_ARENA_SEND_DATA, Body().i(600, 88, 1, 5).s("甲", "").i(20, 5000, 80).icons()},
		{REC_ARENA, S_ARENA_TOP10, Body().i(88, 1, 5).s("甲", "").i(20, 5000, 1).icons()},
		{REC_ARENA, S_ARENA_LUCK_LIST, Body().i(1, 7).s("甲").i(100, 2, 17, 23)},
		{REC_ARENA, S_ARENA_SHOP_UI, Body().i(1, 1, 13, 1001001, 1, 50, 3, 7).s("每日")},
		{REC_SNATCH, S_SNATCH_LIST, Body().i(1, 5, 301011).s("甲").i(20).s("容易").i(1).icons()},
		{REC_SNATCH, S_AVOID_TIME, Body().i(3600)},
		{REC_SNATCH, S_SNATCH_10, Body().i(301011, 1, 10, 100, 2).rewards()},
		{REC_DECISIVE, S_DECISIVE_UI, peak()},
		{REC_DECISIVE, S_DECISIVE_REFRESH, peak()},
		{REC_DECISIVE, S_DECISIVE_RANK, Body().i(9, 800, 1, 5).s("甲").i(30, 900).icons()},
		{REC_DECISIVE, S_DECISIVE_JL, Body().i(1).s("第一").rewards()},
		{REC_DECISIVE, S_DECISIVE_EXCHANGE, Body().i(60, 1, 1, 10, 13, 1001001, 1, 1, 3)},
		{REC_DECISIVE, S_DECISIVE_ENEMY, Body().i(1, 5).s("甲").i(30, 9000, 12).icons()},
		{REC_DECISIVE, S_DECISIVE_SHOP_UPDATE, Body().i(50, 1, 10, 13, 1001001, 1, 1, 2)},
		{REC_DECISIVE, S_DECISIVE_BUY_TIMES, Body().i(3, 2)},

		{REC_TOWER, S_TOWER_UI, tower()},
		{REC_TOWER, S_TOWER_NEWFLOOR, tower()},
		{REC_TOWER, S_TOWER_REWARD, Body().i(1, 5).rewards()},
		{REC_TOWER, S_TOWER_RANK, Body().i(9, 30, 1, 5).s("甲").i(30).s("家").i(40).icons()},
		{REC_WORLD_BOSS, S_BOSS_UI, Body().i(1, 600, 3, 1).s("甲")},
		{REC_WORLD_BOSS, S_BOSS_FIGHT_UI, Body().i(3, 900, 1000, 1, 50, 10, 4, 600, 100, 10, 30, 20, 1).s("甲").i(500)},
		{REC_WORLD_BOSS, S_BOSS_FIGHT_DATA, Body().i(0, 500, 20)},
		{REC_WORLD_BOSS, S_BOSS_LIST, Body().i(1, 5).s("甲").i(30, 500, 1)},
		{REC_WORLD_BOSS, S_BOSS_INSPIRE, Body().i(1)},
		{REC_WORLD_BOSS, S_BOSS_BITDATA, Body().i(800, 1).s("甲").i(500, 1).s("乙").i(20)},
		{REC_WORLD_BOSS, S_BOSS_CLOSE, Body().s("甲").i(500).s("第4名").rewards()},
		{REC_BEACH, S_BEACH_VIEW, street({}).i(1, 1).stall(9, 2).i(0, 0)},
		{REC_BEACH, S_BEACH_FIGHT_BACK, street({}).i(3, 1, 1).stall(9, 3).i(0, 0)},
		{REC_BEACH, S_BEACH_ONEKEY_SEARCH, street({}).i(3)},
		{REC_BEACH, S_BEACH_LOG, Body().i(1, 2).s("昨天").i(5).s("甲").i(6).s("乙").i(1, 2, 3, 0).s("")},

		{REC_RANKING, S_RANKING_BP, ranking()},
		{REC_RANKING, S_RANKING_GUILD, families()},
		{REC_RANKING, S_RANKING_ZDF, ranking()},
		{REC_RANKING, S_RANKING_YTOWER, ranking()},
		{REC_RANKING, S_RANKING_ARENA, ranking()},
		{REC_UPDATE_CLIENT, S_UPDATE_CLIENT, Body().i(1).s("新版", "https://get.example/app")},
	};
}
