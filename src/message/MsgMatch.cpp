/*
 * Reads the arena's replies, stores ladder and lucky ranks in MsgMatch and then tells the screens.
 * Opponents and the top ten share one list, so the later reply replaces the earlier one. The shop
 * isn't stored here but travels with its message to the screen.
 */
#include "message/MsgMatch.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Arena.h"
#include "message/MessageIds.h"
#include "message/Replies.h"
#include "platform/base/Clock.h"

static ArenaPlayerRecord readPlayer(ByteReader &in)
{
	return {in.i(), in.s(), in.s(), in.i(), in.i(), in.i(), readTeamIcons(in)};
}

struct Ladder
{
	int leftTime;
	int rank;
	std::vector<ArenaPlayerRecord> players;
};

static Ladder readOpponents(ByteReader &in)
{
	Ladder ladder{in.i(), in.i(), in.list(in.i(), readPlayer)};
	// The place in the reply becomes fightIndex: three opponents get 0, 1 and 2. readPlayer leaves
	// both fields at their defaults, so the top ten keep false and -1.
	int index = 0;
	for (ArenaPlayerRecord &opponent : ladder.players) {
		opponent.isFight = true;
		opponent.fightIndex = index++;
	}
	return ladder;
}

static void showOpponents(const Ladder &ladder)
{
	MsgMatch &arena = account<MsgMatch>();
	// The reply gives a remaining time, kept here as a moment on the steady clock: 600 arriving at
	// second 1000 becomes 1600, and setting the wall clock doesn't shift it.
	arena.leftTime = Clock::steadySeconds() + ladder.leftTime;
	arena.rangeNum = ladder.rank;
	arena.playerList = ladder.players;
	present("UI_fight", ArenaChanged{});
}

// This reply has no time; the 0 only fills the field, and showTopTen leaves the stored leftTime
// alone.
static Ladder readTopTen(ByteReader &in) { return {0, in.i(), in.list(in.i(), readPlayer)}; }

static void showTopTen(const Ladder &ladder)
{
	account<MsgMatch>().rangeNum = ladder.rank;
	account<MsgMatch>().playerList = ladder.players;
	present("UI_fight", ArenaChanged{true});
}

struct LuckyRanks
{
	std::vector<LuckyRank> winners;
	std::vector<int> today;
};

static LuckyRanks readLuckyRanks(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) { return LuckyRank{in.i(), in.s(), in.i()}; }), readInts(in)};
}

static void showLuckyRanks(const LuckyRanks &ranks)
{
	account<MsgMatch>().rankForm = ranks.winners;
	account<MsgMatch>().luckForm = ranks.today;
	present("UI_fight_luck_rank", Nothing{}, OpenNew);
}

static ArenaShop readShop(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) {
		return ArenaShop::Row{in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.s()};
	})};
}

void arenaReplies(Replies &on)
{
	on.family(REC_ARENA);
	on(S_ARENA_SEND_DATA, readOpponents, showOpponents);
	on(S_ARENA_TOP10, readTopTen, showTopTen);
	on(S_ARENA_LUCK_LIST, readLuckyRanks, showLuckyRanks);
	on.show(S_ARENA_SHOP_UI, readShop, "UI_fight", RefreshIfOpen);
}
