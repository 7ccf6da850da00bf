#pragma once

#include "Game/tables/Kinds.h"

#include <vector>

namespace devserver {
// What rewards, prices and drops can name: money, meters, and things that are kept in a bag.
enum RewardKind
{
	Silver = TYPE_GOLD,
	Gold = TYPE_PGOLD,
	Experience = TYPE_EXP,
	Honour = TYPE_PRES,
	Magatama = TYPE_SOULP,
	Soul = TYPE_EXPP,
	Stamina = TYPE_STM,
	Energy = TYPE_ENY,
	FamilyCoins = TYPE_FAMILYMONEY,
	PeakCoins = TYPE_DFMONEY,
	PeakPoints = TYPE_51_DFJIFEN,

	CardReward = TYPE_CARD,
	GearReward = TYPE_EQUIP,
	TreasureReward = TYPE_TREASURE,
	JewelReward = TYPE_JEW,
	ItemReward = TYPE_ITEM,
	PieceReward = TYPE_ITEMPOINT, // of a card, of gear or of a treasure
	CostumeReward = TYPE_FASHION
};

// So many of something. The id is that of a thing; money has none.
struct Reward
{
	int kind, id, count;
};
using Rewards = std::vector<Reward>;
using Price = Rewards;

// Names each thing once, with all there is of it.
Rewards summed(const Rewards &rewards);
}
