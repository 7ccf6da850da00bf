#pragma once

#include <array>
#include <cstdint>

// How a recruiting is paid.
enum EnlistType
{
	ENLIST_TYPE_GOLD = 0,
	ENLIST_TYPE_FREE = 1,
	ENLIST_TYPE_ITEM = 2, // with a ticket
};

// What recruiting costs, and when it is free again.
struct GachaState
{
	int yinTime = 0; // seconds until silver recruiting is free, as last told
	int jinTime = 0; // the same for gold
	int leftNum = 0; // gold recruitings before one that surely brings quality S
	int yinMoney = 0;
	int jinMoney = 0;
	int jin10Money = 0;
	int freeTongId = 0; // the tickets
	int freeYinId = 0;
	int freeJinId = 0;
	bool isFirst = false; // the first gold recruiting is still to come
};

struct MsgGacha
{
	// A free recruiting waits.
	bool isShowDot = false;

	GachaState state;
	int64_t yinOverTime = 0; // when it is free: seconds since the epoch
	int64_t jinOverTime = 0;

	// The request that was sent last (C_GACHA_...); who sends it notes it here.
	int grade = 0;
};

// What recruiting costs has changed: see MsgGacha.
struct GachaChanged
{
};

struct RecruitedCard
{
	int grade = 0; // C_GACHA_...
	int id = 0;	   // card
};

struct RecruitedTen
{
	std::array<int, 10> cardForm{};
};
