/*
 * Reads the replies of the peak battle and passes them on as records, without keeping any in the
 * account. The screen UI_force gets five kinds of them: the state, the shop, one changed shop row,
 * the enemies and the attempts. The ranking and the reward tiers have screens of their own.
 */
#include "message/MsgDecisive.h"

#include "message/Families.h"
#include "message/ids/Decisive.h"
#include "message/MessageIds.h"
#include "message/Replies.h"
#include "platform/base/Clock.h"

// A contest row has the grade between force and the skipped number, a podium row doesn't. The
// caller must choose rightly, or heroID and all that follows is read one number off.
static PeakOpponentRecord readOpponent(ByteReader &in, bool withGrade)
{
	PeakOpponentRecord opponent{in.i(), in.s(), in.i(), in.i()};
	if (withGrade)
		opponent.grade = in.i();
	in.i();
	opponent.heroID = in.i();
	opponent.fid = in.i();
	return opponent;
}

static PeakState readState(ByteReader &in)
{
	// Other kinds are taken to end after this number; their remaining fields keep the defaults,
	// and showState then drops them.
	PeakState state{in.i()};
	if (state.cmdType != PEAK_CONTEST && state.cmdType != PEAK_PODIUM)
		return state;
	state.rank = in.i();
	state.score = in.i();
	state.fightCount = in.i();
	state.buyCount = in.i();
	// The wire tells the seconds left. Adding the clock makes a fixed moment of it: 60 seconds
	// left at 1000 gives 1060.
	state.leftTime = Clock::wallSeconds() + in.i();
	// No count precedes the opponents: exactly as many are read as the array holds.
	for (PeakOpponentRecord &opponent : state.playerList)
		opponent = readOpponent(in, state.cmdType == PEAK_CONTEST);
	return state;
}

static void showState(const PeakState &state)
{
	if (state.cmdType == PEAK_CONTEST || state.cmdType == PEAK_PODIUM)
		present("UI_force", state, QueueRefresh);
}

// The player's own rank and score come first, then the number of rows and the rows.
static PeakRanking readRanking(ByteReader &in)
{
	return {in.i(), in.i(), in.list(in.i(), [](ByteReader &in) {
				return PeakRanking::Row{in.i(), in.s(), in.i(), in.i(), readTeamIcons(in)};
			})};
}

static PeakRewards readTiers(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) { return PeakRewards::Tier{in.s(), readRewards(in)}; })};
}

static DecisiveShopItem readShopItem(ByteReader &in)
{
	return {in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i()};
}

static PeakShop readShop(ByteReader &in) { return {in.i(), in.list(in.i(), readShopItem)}; }

static PeakEnemies readEnemies(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) {
		return PeakEnemies::Row{in.i(), in.s(), in.i(), in.i(), in.i(), readTeamIcons(in)};
	})};
}

void decisiveReplies(Replies &on)
{
	on.family(REC_DECISIVE);
	// Both messages have the same layout and the same handling, so a change to readState affects
	// both.
	on(S_DECISIVE_UI, readState, showState);
	on(S_DECISIVE_REFRESH, readState, showState);
	on.show(S_DECISIVE_RANK, readRanking, "UI_force_rangeList", OpenOrRefresh);
	on.show(S_DECISIVE_JL, readTiers, "UI_force_rewardList", OpenOrRefresh);
	on.show(S_DECISIVE_EXCHANGE, readShop, "UI_force", RefreshIfOpen);
	on.show(S_DECISIVE_ENEMY, readEnemies, "UI_force", RefreshIfOpen);
	// The new balance comes before the row, which has the same layout as a row of the full shop
	// list.
	on.show(
		S_DECISIVE_SHOP_UPDATE,
		[](ByteReader &in) {
			return PeakShopChange{in.i(), readShopItem(in)};
		},
		"UI_force", RefreshIfOpen);
	on.show(
		S_DECISIVE_BUY_TIMES,
		[](ByteReader &in) {
			return PeakAttempts{in.i(), in.i()};
		},
		"UI_force", RefreshIfOpen);
}
