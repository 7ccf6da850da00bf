#pragma once

#include "message/Records.h"

struct MsgWorldBoss
{
	// A screen has asked for the world boss: the next answer may open something. Without it, answers only refresh what
	// is open.
	bool openRequest = false;
};

struct BossDamageRow
{
	std::string name;
	int damage = 0;
};

// The entrance: whether the fight is on, and until when.
struct BossStatus
{
	bool isOpen = false;
	int leftTime = 0; // seconds until it begins, or ends
	int bossLevel = 1;
	std::vector<std::string> rangeForm; // the leaders
};

struct BossFight
{
	int bossLevel = 1;
	int curHp = 0;
	int maxHp = 0;
	int fightTime = 0; // attacks made
	int damageNum = 0;
	int addAtt = 0;	 // bonus of inspiring, in percent
	int rankNum = 0; // 0 or less: none
	int leftTime = 0;
	int yinNum = 0; // price of inspiring in silver and in gold
	int jinNum = 0;
	int revive = 0; // seconds
	int reviveCost = 0;
	std::vector<BossDamageRow> rangeForm;
};

// What everybody's blows have done meanwhile.
struct BossHits
{
	int hp = 0;
	std::vector<BossDamageRow> leaders;
	std::vector<BossDamageRow> hits;
};

struct BossReport
{
	struct Row
	{
		int id = 0;
		std::string name;
		int level = 0;
		int damage = 0;
		bool isKiller = false;
	};
	std::vector<Row> list;
};

// The end of the event.
struct BossResult
{
	std::string killer;
	int damage = 0;
	std::string rank;
	Rewards award;
};
