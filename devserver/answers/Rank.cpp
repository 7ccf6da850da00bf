#include "answers/Answers.h"
#include "answers/Arena.h"
#include "answers/Family.h"
#include "answers/Force.h"
#include "answers/Tower.h"
#include "Neighbour.h"

#include "message/ids/Family.h"
#include "message/ids/Ranking.h"

#include <algorithm>

using namespace devserver;

// Somebody in a ranking: a player or a family, and what it is ranked by.
struct RankedPlayer
{
	int id, value;
};

// The best first. Who has nothing to show isn't ranked.
static void sort(std::vector<RankedPlayer> &all)
{
	std::erase_if(all, [](const RankedPlayer &each) { return each.value <= 0; });
	std::ranges::stable_sort(all, std::greater(), &RankedPlayer::value);
}

// A ranking begins with the asker's own place and value, and ends after its hundredth row. His value is that of his row
// unless another one is told.
static void tellRanking(Guest &guest, int type, int command, const std::vector<RankedPlayer> &ranked, int own,
						std::optional<int> ownValue,
						const std::function<void(ByteWriter &, const RankedPlayer &, int rank)> &writeRow)
{
	constexpr size_t most = 100;
	auto found = std::ranges::find(ranked, own, &RankedPlayer::id);
	bool isRanked = found != ranked.end();
	ByteWriter body;
	body.i(isRanked ? found - ranked.begin() + 1 : -1).i(isRanked ? ownValue.value_or(found->value) : 0);
	int rows = int(std::min(ranked.size(), most));
	body.i(rows);
	for (int row = 0; row < rows; row++)
		writeRow(body, ranked[size_t(row)], row + 1);
	guest.tell(type, command, body);
}

static void tellPlayers(Guest &guest, int command, const std::vector<RankedPlayer> &ranked,
						std::optional<int> ownValue = {})
{
	World &world = guest.world;
	tellRanking(guest, REC_RANKING, command, ranked, guest.account->id, ownValue,
				[&](ByteWriter &out, const RankedPlayer &each, int rank) {
					Neighbour player = *neighbour(world, each.id);
					out.i(player.id).s(player.name).i(player.level).s(familyNameOf(world, player.id)).i(0);
					out.i(player.face().card).i(player.face().costume).i(rank).i(each.value);
				});
}

static void rankPlayers(Guest &guest, int command, const std::function<int(World &, int player)> &valueOf)
{
	std::vector<RankedPlayer> ranked;
	for (int player : everybody(guest.world))
		ranked.push_back({player, valueOf(guest.world, player)});
	sort(ranked);
	tellPlayers(guest, command, ranked);
}

static int powerOfPlayer(World &world, int player) { return neighbour(world, player)->power; }

// In the arena the place on its ladder counts; the rows tell how strong somebody is, and the player reads his honour.
static void rankArena(Guest &guest)
{
	World &world = guest.world;
	std::map<int, RankedPlayer> ladder;
	for (int player : everybody(world))
		if (int rank = arenaRank(world, player); rank > 0)
			ladder[rank] = {player, powerOfPlayer(world, player)};
	std::vector<RankedPlayer> ranked;
	for (const auto &[rank, player] : ladder)
		ranked.push_back(player);
	tellPlayers(guest, S_RANKING_ARENA, ranked, guest.account->honour);
}

// A family counts with all its members.
static void rankFamilies(Guest &guest, int type, int command)
{
	World &world = guest.world;
	auto &families = familiesOf(world);
	std::vector<RankedPlayer> ranked;
	for (const auto &[id, family] : families)
		ranked.push_back({id, int(std::min<int64_t>(powerOf(world, family), 2'000'000'000))});
	sort(ranked);
	const Family *own = familyOf(world, guest.account->id);
	tellRanking(guest, type, command, ranked, own ? own->id : 0, {},
				[&](ByteWriter &out, const RankedPlayer &each, int rank) {
					const Family &family = families.at(each.id);
					out.i(rank).s(family.name).i(family.level).s(nameOf(world, family.chief())).i(each.value);
				});
}

static const Answers rankings = {
	{SEND_RANKING, C_RANKING_BP, [](Guest &guest) { rankPlayers(guest, S_RANKING_BP, powerOfPlayer); }},
	{SEND_RANKING, C_RANKING_ZDF, [](Guest &guest) { rankPlayers(guest, S_RANKING_ZDF, peakScoreOf); }},
	{SEND_RANKING, C_RANKING_YTOWER, [](Guest &guest) { rankPlayers(guest, S_RANKING_YTOWER, towerFloorsOf); }},
	{SEND_RANKING, C_RANKING_ARENA, rankArena},
	{SEND_RANKING, C_RANKING_GUILD, [](Guest &guest) { rankFamilies(guest, REC_RANKING, S_RANKING_GUILD); }},
	{SEND_FAMILY, C_GUILD_REFRUSHRANKING,
	 [](Guest &guest) { rankFamilies(guest, REC_FAMILY, S_GUILD_REFRUSHRANKING); }},
};
