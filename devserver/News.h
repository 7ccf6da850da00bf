#pragma once

#include "Guest.h"

#include "Game/tables/Kinds.h"

// What the server tells a client about its account. Each function sends one piece of news as it stands now.
namespace devserver {
// Rewards, prices and drops, as they travel: what kind of thing, which one, how many.
enum RewardKind
{
	Silver = TYPE_GOLD,
	Gold = TYPE_PGOLD,
	Soul = TYPE_EXPP,
	Stamina = TYPE_STM,
	Energy = TYPE_ENY,
	CardReward = TYPE_CARD,
	GearReward = TYPE_EQUIP,
	ItemReward = TYPE_ITEM
};
struct Reward
{
	int kind, id, count;
};
using Rewards = std::vector<Reward>;
ByteWriter &write(ByteWriter &out, const Reward &reward);

// Puts a reward into the account's purse or bag; nothing is sent.
void grant(Account &account, const Rewards &rewards);

// Bags by their number on the wire.
enum BagKind
{
	ItemBag = 1,
	GearBag = 2,
	TreasureBag = 3,
	JewelBag = 4,
	SoulStoneBag = 5,
	GearPieceBag = 6,
	TreasurePieceBag = 7,
	CardBag = 8
};

void tellLogin(Guest &guest);
void tellEverything(Guest &guest);

void tellLevel(Guest &guest);
void tellPurse(Guest &guest);
void tellMeters(Guest &guest);
void tellOrder(Guest &guest);
void tellCard(Guest &guest, const Card &card);
void tellTeam(Guest &guest, const std::vector<Card> &changed);
void tellItems(Guest &guest, const std::vector<Stack> &changed);
void tellGears(Guest &guest, const std::vector<Gear> &changed);
void tellCapacity(Guest &guest, int bag);
void tellStage(Guest &guest, const Stage &stage, StageState state);
void tellRewards(Guest &guest, const std::string &title, const std::string &message, const Rewards &rewards);
}
