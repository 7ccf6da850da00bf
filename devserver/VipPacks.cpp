/*
 * Works out the pack of each VIP level from the level alone and sells it for gold. An account
 * keeps only the levels it has bought. The list is built anew whenever it is asked for, and a
 * purchase checks the state there before it takes the gold, notes the level and hands over the
 * contents.
 */
#include "VipPacks.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "News.h"

namespace devserver {
namespace {
struct BoughtPacks
{
	std::vector<int> levels;

	KEPT(BoughtPacks, levels)
};
}

// The higher the level, the more is in it. It costs two fifths of what that is worth.
static VipPack packOf(int level)
{
	// Level 3 makes step 4: 2 scrolls, 40 pills and 80000 silver, worth two draws + 240 + 40; the
	// silver isn't counted. Level 0 has no scrolls, as 1 / 2 is 0.
	constexpr int worthOfPieces = 60;
	int step = level + 1, scrolls = step / 2, pills = 10 * step;
	Rewards contents = {
		{ItemReward, brokenTreasures, step}, {ItemReward, advancePill, pills}, {Silver, 0, 20000 * step}};
	if (scrolls > 0)
		contents.insert(contents.begin(), {ItemReward, goldScroll, scrolls});
	int worth = scrolls * goldDrawPrice + step * worthOfPieces + pills;
	return {level, 0, worth, worth * 2 / 5, contents};
}

std::vector<VipPack> vipPacks(Account &account)
{
	const std::vector<int> &bought = account.own<BoughtPacks>("VIP packs").levels;
	std::vector<VipPack> packs;
	for (int level = 0; level < std::ssize(tables().chongZhi.tequan_desc); level++) {
		packs.push_back(packOf(level));
		bool isBought = std::ranges::find(bought, level) != bought.end();
		// Replaces the 0 from packOf; true becomes 1, on sale.
		packs.back().state = isBought ? -1 : account.vipLevel >= level;
	}
	return packs;
}

ByteWriter &write(ByteWriter &out, const VipPack &pack)
{
	out.i(pack.state).i(pack.level).i(pack.before).i(pack.price).i(std::ssize(pack.contents));
	for (const Reward &reward : pack.contents)
		write(out, reward);
	return out.i(ItemReward).i(brokenTreasures);
}

bool buyVipPack(Guest &guest, int level)
{
	std::vector<VipPack> packs = vipPacks(*guest.account);
	if (level < 0 || level >= std::ssize(packs) || packs[size_t(level)].state != 1) {
		guest.say("这份礼包现在买不了");
		return false;
	}
	const VipPack &pack = packs[size_t(level)];
	// Payment comes first, so a refusal leaves the pack on sale.
	if (!guest.pay({{Gold, 0, pack.price}}))
		return false;
	guest.account->own<BoughtPacks>("VIP packs").levels.push_back(level);
	guest.account->grant(pack.contents);
	tellChanges(guest);
	tellRewards(guest, "购买成功", "礼包里装着：", pack.contents);
	return true;
}
}
