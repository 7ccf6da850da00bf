#pragma once

#include "message/Records.h"

#include <optional>

enum FamilyPost
{
	FAMILY_MEMBER = 1,
	FAMILY_ELDER = 2,
	FAMILY_LEADER = 3,
};

// The player's own family.
struct FamilyInfo
{
	int myWork = 0; // FamilyPost
	int id = 0;
	std::string name;
	int level = 0;
	std::string num; // members, as text
	int activeNum = 0;
	int needExp = 0; // activity that the next level needs; 0 when there is none
	std::string notice;
	std::string voice; // manifesto
	int joinType = 0;
	int joinLevel = 0;
};

struct FamilyMemberRecord
{
	int id = 0;
	int dataId = 0;		 // card of the avatar
	int offLineTime = 0; // hours, 0 while online
	int work = 0;		 // FamilyPost
	std::string name;
	int level = 0;
	int fightNum = 0;  // battle power
	int rank = 0;	   // in the arena, 0 or less none
	int activeNum = 0; // activity over the last `activeDayNum` days
	int curActiveNum = 0;
	int activeDayNum = 0;
	int fubenTimes = 0;
	int fubenDayNum = 0;
};

// A row of the list of all families.
struct FamilyRecord
{
	int id = 0;
	int rank = 0;
	std::string name;
	int level = 0;
	std::string masterName;
	int masterLevel = 0;
	std::string numStr;
	std::string condition;
	std::string voice;
	bool isClick = false; // the player may still apply
};

// The chapters of the family dungeon.
struct FamilyDungeon
{
	struct Chapter
	{
		int id = 0;
		int state = 0;	  // 0 locked
		int bt_state = 0; // which button is offered
		int num = 0;	  // attempts left today
		int jindu = 0;	  // progress in hundredths of a percent
	};
	int activeValue = 0; // activity towards the next token
	int lp = 0;			 // tokens
	int level = 0;
	std::vector<Chapter> chapters;
};

// The stages of one of its chapters.
struct FamilyChapter
{
	struct Stage
	{
		int state = 0; // 0 locked, 1 open, 2 cleared
		int jindu = 0;
	};
	int id = 0;
	std::vector<Stage> stages;
};

// What the replies told about families.
struct MsgFamily
{
	static constexpr int createCost = 500; // gold that founding a family costs

	std::vector<FamilyRecord> familyDataList; // listed so far, or found
	std::vector<FamilyMemberRecord> memberDataList;
	FamilyDungeon m_familyFubenData;
	FamilyChapter m_familySubFubenData;
};

// The list of families has grown or changed; `isLast` is known when a page or a search brought it.
struct FamilyListChanged
{
	std::optional<bool> isLast;
};

struct FamilyNotice
{
	std::string text;
};
struct FamilyManifesto
{
	std::string text;
};
struct FamilyJoinRule
{
	int type = 0;
	int level = 0;
};

// Players who want to join, and those whose requests were dealt with.
struct FamilyRequests
{
	struct Row
	{
		int id = 0;
		std::string name;
		int level = 0;
		int fightNum = 0;
		int dataId = 0; // card of the avatar
	};
	std::string numStr;
	std::vector<Row> dataList;
};
struct FamilyRequestsDone
{
	std::vector<int> ids;
};

struct FamilyLog
{
	struct Entry
	{
		int rizhi_sign = 0;
		std::string rizhi_info;
	};
	int curPage = 0;
	int allPage = 0;
	std::vector<Entry> entries;
};

// How often the player may worship others today.
struct Worships
{
	int cur_num = 0;
	int all_num = 0;
};

// How often the player was worshipped, and the silver that this brought.
struct Worshipped
{
	int mobaiNum = 0;
	int item_num = 0;
};

struct FamilyShop
{
	struct Item
	{
		int id = 0;
		int duihuan = 0; // family level that it needs, 0 or less when it can be bought
		RewardTriple goods;
		int need_jiazubi = 0; // price in family coins
		int leftTimes = 0;	  // below 0: no limit
		int packItemNum = 0;  // owned
	};
	int coins = 0;
	int resetTime = 0; // seconds
	std::vector<Item> items;
};

// Who did how much damage in a chapter of the family dungeon.
struct DamageRank
{
	struct Row
	{
		int rank = 0;
		int id = 0;
		std::string name;
		int level = 0;
		TeamIconList iconData;
		std::string familyName;
		int damage = 0;
	};
	struct Killer
	{
		Row who;
		std::string killTime;
	};
	int id = 0; // chapter
	std::optional<Killer> killer;
	std::vector<Row> allPlayers;
	std::vector<Row> memberPlayers;
};

struct FamilyChapterDrops
{
	int fubenId = 0;
	Rewards dataForm;
};
