/*
 * Prepares the opponent of a duel and, once it is fought, grants the winner his gains and reports
 * the outcome. The battle must be over before tellDuel is called, which then sends waves, result
 * and field in that order.
 */
#include "Duel.h"

#include "Neighbour.h"
#include "News.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/FightSession.h"
#include "message/ids/Fight.h"
#include "platform/base/Random.h"

namespace devserver {
std::optional<Rival> rival(World &world, int player)
{
	auto seen = neighbour(world, player);
	if (!seen)
		return {};
	const Person *person = world.person(player);
	return Rival{seen->name, seen->power, person ? lineUp(world, *person) : lineUp(world, *accountOf(world, player))};
}

// Fragments of gear and treasures, and soul stones.
static int someFragment()
{
	std::vector<int> fragments;
	for (const PieceCfg &piece : tables().all<PieceCfg>())
		if (piece.quality == Quality_A)
			fragments.push_back(piece.id);
	return oneOf(fragments);
}

static Reward drawCard()
{
	// The weights add up to 100 and so are percentages: 50 for essences, 2 for a fragment in the
	// last case.
	switch (drawn({50, 33, 10, 5, 2})) {
	case 0:
		return {ItemReward, randomBetween(0, 1) ? amuletEssence : ringEssence, 2};
	case 1:
		return {ItemReward, advancePill, 1};
	case 2:
		return {Gold, 0, 10};
	case 3:
		return {ItemReward, bronzeScroll, 1};
	default:
		return {PieceReward, someFragment(), 1};
	}
}

// Three different ones: else there would be nothing to choose.
Rewards drawCards()
{
	Rewards cards;
	while (cards.size() < 3) {
		cards.push_back(drawCard());
		// Equal rewards merge when summed. If two cards give one sum, the new card repeats the old
		// and is drawn again.
		if (summed(cards).size() < cards.size())
			cards.pop_back();
	}
	return cards;
}

void tellDuel(Guest &guest, const Battle &battle, const Rival &rival, const Duel &duel)
{
	constexpr int sand = 50010, roofs = 50012;
	Rewards cards = drawCards();
	if (battle.won) {
		guest.account->grant(duel.gains);
		// The first card is the one he gets; the others are only shown.
		guest.account->grant({cards[0]});
	}
	if (duel.shown)
		tellWaves(guest, battle);
	ByteWriter result;
	// 0 is a defeat, 1 a victory, 2 a victory with a fragment.
	result.i(int(duel.kind)).i(battle.won ? 1 + duel.gotFragment : 0).s(rival.name).s(duel.comfort).i(rival.power);
	// A loser's lists are sent empty, so the message keeps its shape.
	write(write(result, battle.won ? duel.gains : Rewards()), battle.won ? cards : Rewards());
	guest.tell(REC_FIGHT, duel.shown ? S_SNATCH_STAGE_REWARD : S_SNATCH_STAGE_REWARD_AUTO, result);
	if (!duel.shown)
		return;
	tellChanges(guest);
	tellField(guest, {.kind = FIGHT_TYPE_PVP, .map = duel.kind == DuelKind::arena ? sand : roofs, .other = rival.name},
			  battle);
}
}
