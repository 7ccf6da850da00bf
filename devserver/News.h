#pragma once

#include "Guest.h"

// What the server tells a client about its account.
namespace devserver {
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

// Sends whatever has changed of the account since its client was last told: level, purse, meters, cards, the order on
// the field, everything in the bag, and what is gone from it. Experience that is enough becomes a new level first, with
// its gifts. The server does so behind every answer by itself; an answer calls it when a reply of its own builds on the
// news.
void tellChanges(Guest &guest);

// How a reward, a price or a drop travels.
ByteWriter &write(ByteWriter &out, const Reward &reward);

// Shows a player's team to another one, with all that it wears; what its cards can do is told for each.
using StatsOf = std::function<Stats(const Card &card)>;
void tellLineUp(Guest &guest, const Account &owner, const StatsOf &statsOf);

void tellLogin(Guest &guest);
void tellEverything(Guest &guest);

// What a feature tells everybody who comes into the game, after his belongings: when a draw is free again, whether mail
// waits.
//
//     static const AtLogin draws(tellDraws);
class AtLogin
{
public:
	explicit AtLogin(void (*tell)(Guest &guest));
};
void tellNotices(Guest &guest);

// Asks the player whether he wants something at its price. His yes comes as the same request, whose body then isn't
// empty any more: `agreed` tells.
void askFirst(Guest &guest, const std::string &question, int type, int command);
inline bool agreed(const ByteReader &in) { return in.left() > 0; }

// How a list of rewards travels.
ByteWriter &write(ByteWriter &out, const Rewards &rewards);

void tellStage(Guest &guest, const Stage &stage, StageState state);
void tellRewards(Guest &guest, const std::string &title, const std::string &message, const Rewards &rewards);

// How a moment is written: "2026-12-22 21:40:07".
std::string dateText(int64_t seconds);
}
