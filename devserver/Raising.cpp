/*
 * Works out what the next step of raising a card or treasure costs, and what all steps so far have
 * cost. For these, `spentOn` walks a copy up from its beginning and adds up the prices, so a
 * changed price also changes the sum for things that were raised before. Gear is different: it
 * carries its own sum.
 */
#include "Raising.h"

#include "Economy.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"

using namespace devserver;

static Price &operator+=(Price &all, const Price &more)
{
	all.insert(all.end(), more.begin(), more.end());
	return all;
}

Price devserver::priceOfLevel(const Treasure &treasure)
{
	constexpr int amulet = 4;
	bool isAmulet = recordOrEmpty<TreasureCfg>(treasure.dataId).posType == amulet;
	return {{Silver, 0, treasureSilver(treasure.level)},
			{ItemReward, isAmulet ? amuletEssence : ringEssence, treasureEssence(treasure.level)}};
}

Price devserver::priceOfRefining(const Treasure &treasure)
{
	constexpr int firstWithCrystal = 5;
	const TreasureCfg &record = recordOrEmpty<TreasureCfg>(treasure.dataId);
	// The next refinement must have a record, or the price stays empty and adds nothing to a sum.
	if (record.quality < Quality_A || record.id == refiningCrystal || !getTreasureRefineCfg(treasure.refined + 1))
		return {};
	Price price = {{ItemReward, refiningOre, oreToRefine(treasure.refined)}};
	// With five refinements behind it, the sixth is the first that takes a crystal.
	if (record.quality >= Quality_S && treasure.refined >= firstWithCrystal)
		price.push_back({TreasureReward, refiningCrystal, 1});
	return price;
}

Price devserver::priceOfAdvance(const Card &card)
{
	Price price = {{Silver, 0, silverToAdvance(card.advance)}, {ItemReward, advancePill, pillsToAdvance(card.advance)}};
	if (card.advance == highestAdvance - 1)
		price.push_back({CardReward, card.dataId, 1});
	return price;
}

Price devserver::spentOn(const Card &card)
{
	Price spent;
	// A card of level 4 has paid for the steps from 1, 2 and 3, as much soul as silver.
	for (int level = 1; level < card.level; level++)
		spent += {{Silver, 0, partnerPrice(level)}, {Soul, 0, partnerPrice(level)}};
	// `priceOfAdvance` reads the advance from the card, so the loop counts on a copy and leaves
	// the real one alone.
	Card young = card;
	for (young.advance = 0; young.advance < card.advance; young.advance++)
		spent += priceOfAdvance(young);
	// With no books read the count is 0, and `summed` leaves the entry out.
	spent.push_back({ItemReward, trainingBook, card.training.books});
	return summed(spent);
}

Price devserver::spentOn(const Gear &gear) { return summed({{Silver, 0, gear.spent}}); }

Price devserver::spentOn(const Treasure &treasure)
{
	Price spent;
	Treasure young = treasure;
	for (young.level = 1; young.level < treasure.level; young.level++)
		spent += priceOfLevel(young);
	for (young.refined = 0; young.refined < treasure.refined; young.refined++)
		spent += priceOfRefining(young);
	return summed(spent);
}
