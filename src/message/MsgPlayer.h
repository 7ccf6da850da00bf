#pragma once

#include "Game/objs/Player.h"
#include "message/Account.h"

// What a rise of the player's level brought, by place: 1 levels gained, 2 energy gained, 3 line-up places now open,
// 4 gold gained, 5 snatching and 6 arena newly open, 7 and 8 the energy cap before and after, 9 and 10 the cap of
// exploration before and after.
struct LevelUp
{
	// The value at a place, from 1; 0 when the server sent fewer.
	int at(size_t place) const { return place >= 1 && place <= values.size() ? values[place - 1] : 0; }

	std::vector<int> values;
};

// What the player's replies leave for later.
struct MsgPlayer
{
	std::optional<LevelUp> levelUp; // waits for the end of the next battle
	bool is12Level = false;			// the home screen hints at what these levels open, once
	bool is25Level = false;
};

// Opens the level-up screen if a rise waits to be shown. The battle screen calls it after every result.
void showLevelUp();

// Tells the server that a guide of the tutorial is over.
void acknowledgeGuide(int id);

// What the next advance of a card costs.
struct AdvanceCost
{
	int needMoney = 0; // silver
	int needResId = 0; // item
	int needResNum = 0;
	int curResNum = 0;
	int needCardNum = 0;
	int needCardId = 0;
	int curCardNum = 0;
};

// One exchange of gold for silver: the gold spent, the silver received and the multiplier that came out.
struct BankExchange
{
	int jin = 0;
	int yin = 0;
	int times = 0;
};

// The bank: how often gold was and may be changed today, what one and five exchanges cost and give, and the last ones.
struct BankData
{
	int curTime = 0;
	int maxTime = 0;
	int curJin = 0;
	int curYin = 0;
	int cur5Jin = 0;
	int cur5Yin = 0;
	std::vector<BankExchange> record;
};

// Another player's team, to be looked at.
struct OtherPlayer
{
	std::shared_ptr<const Player> player;
};

// The bonds that a proposed change of the line-up would bring, and those that it would end.
struct BondChanges
{
	std::vector<int> form1;
	std::vector<int> form2;
};
