#pragma once

#include "Game/objs/RewardTriple.h"

#include <map>

enum class GiftKind
{
	Level,
	DailySign,
	OpenServer,
};

enum GiftState
{
	GIFT_WAITS = 0,
	GIFT_READY = 1,
	GIFT_TAKEN = 2,
};

struct GiftRow
{
	int needLevelOrDay = 0;
	Rewards rewards;
	int state = GIFT_WAITS;
};

// One page of the gift screen.
struct GiftList
{
	std::vector<GiftRow> rows;
	int isShowTextTips = 0; // above 0 hides the card beside the open-server gifts
};

// The gifts as the last replies told them, and when those that come with time can be taken.
struct MsgGift
{
	std::map<GiftKind, GiftList> pages; // of the gift screen

	int onlineRewardLeftTime = 0; // seconds; the home screen counts them down and hides the button below 0
	bool chiji_time12 = false;	  // today's noon and evening stamina were taken
	bool chiji_time18 = false;
};

// The online reward can be taken at another time than before: see MsgGift.
struct OnlineRewardChanged
{
};

// The player asked for this page of the gift screen, and it has come: see MsgGift.
struct GiftPageCame
{
	GiftKind kind = GiftKind::Level;
};

// Rows of this page have other states than before.
struct GiftStatesChanged
{
	GiftKind kind = GiftKind::Level;
};

// A gift of one of the pages was taken; its row says so already.
struct GiftClaimed
{
	GiftKind kind = GiftKind::Level;
	int row = 0; // from 0
};

// The sign-in gifts of the closed test, and one of them that was taken.
struct TestSignList
{
	std::vector<GiftRow> rows;
};
struct TestSignClaimed
{
	int row = 0; // from 0
};

struct OnlineReward
{
	Rewards list;
	int leftTime = 0; // seconds
};
