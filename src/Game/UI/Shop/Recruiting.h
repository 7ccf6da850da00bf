#pragma once

#include "message/MsgGacha.h"

#include <string>

// One of the three groups that partners are recruited from, as the player stands to it now. It is named by the request
// that draws from it: C_GACHA_TONGZU (bronze), C_GACHA_YINZU (silver) or C_GACHA_JINZU (gold).
struct RecruitGroup
{
	explicit RecruitGroup(int command);

	// How the next draw is paid: with the free one if it is ready and counts, else with a scroll, else with gold.
	EnlistType payment(bool freeCounts) const;

	int price = 0;		   // in gold; 0: it takes scrolls alone
	int scrolls = 0;	   // that the player owns
	std::string oneScroll; // "银组召唤卷轴x1"
	int64_t untilFree = 1; // seconds, 0 or less when a free draw waits
};

// Asks for a draw from a group, or for ten from gold (C_GACHA_JINZU10).
void recruit(int command, EnlistType payment);

// What one more draw costs, on a key that has a panel for a scroll and one for gold.
struct CostWidgets
{
	std::string scrollPanel, owned, goldPanel, price;
};
class Node;
void showCost(Node &screen, const RecruitGroup &group, const CostWidgets &widgets);
