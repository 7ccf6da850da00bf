/*
 * Reads what the exploration finds and opens, refreshes or closes its screens. A step is read by
 * its type, while bosses and other players also have replies of their own that queue a screen
 * before the fight. Only the exploration points are stored with the player; everything else lives
 * in the record given to the screen.
 */
#include "message/MsgExplore.h"

#include "Game/objs/Player.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Explore.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

// The level goes through readFromZero, unlike the other numbers. The boss in readStep does the
// same, so both give the grade on one scale.
static ExploreBoss readBoss(ByteReader &in) { return {in.i(), in.s(), readFromZero(in), in.i()}; }

static ExploreData readExplore(ByteReader &in) { return {in.list(in.i(), readBoss), in.i(), in.i(), in.i(), in.i()}; }

static ExploreOpponent readOpponent(ByteReader &in)
{
	return {in.i(), in.s(), in.i(), in.i(), in.i(), in.i(), in.i(), readTeamIcons(in)};
}

static ExploreStep readStep(ByteReader &in)
{
	ExploreStep step;
	step.rewardType = in.i();
	// The type decides what follows on the wire. An unknown type reads nothing more and leaves the
	// other fields at their defaults.
	switch (step.rewardType) {
	case EXPLORE_COINS:
		step.gold_num = in.i();
		step.gouyu_num = in.i();
		step.baoji_num = in.i();
		break;
	case EXPLORE_OBJECT:
		step.item = readReward(in);
		break;
	case EXPLORE_BOSS:
		step.cardId = in.i();
		step.cardName = in.s();
		step.cardLevel = readFromZero(in);
		break;
	// Both player types carry the same opponent, in the layout that the reply for the player fight
	// screen uses too.
	case EXPLORE_PLAYER:
	case EXPLORE_PLAYER_TOO:
		step.opponent = readOpponent(in);
		break;
	}
	return step;
}

static ExploreBossFight readBossFight(ByteReader &in)
{
	return {in.i(), in.i(), in.i(), in.i(), in.i(), in.s(), in.i(), in.i(), in.i(), in.i(), readRewards(in)};
}

static ExploreRewards readCountRewards(ByteReader &in)
{
	return {in.i(), in.list(in.i(), [](ByteReader &in) {
				ExploreRewards::Row row{in.i(), in.list(in.i(), readLooseReward)};
				// The flag stands behind the row's rewards, so it can be read only after them.
				// Just 1 counts as claimed.
				row.claimed = in.i() == 1;
				return row;
			})};
}

// The flags carry no ids. The third flag belongs to the third row of ExploreRewards, so those rows
// must keep the order in which they came.
static ExploreClaims readClaims(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) { return in.i() == 1; })};
}

struct ExplorePoints
{
	int points;
	int maximum;
};

static ExplorePoints readPoints(ByteReader &in)
{
	ExplorePoints points{in.i(), in.i()};
	// A third number ends the message; it is read but not used.
	in.i();
	return points;
}

static void setPoints(const ExplorePoints &news)
{
	// Maximum and value are both set before the event, so listeners never see new points beside an
	// old maximum.
	player().explorePoint.setMaxValue(news.maximum);
	player().explorePoint.setValue(news.points);
	changed(MetersChanged{});
}

// The number tells which preparation screen has done its work: 1 the one against a player, 2 the
// one against a boss. Others leave both open.
static void fightBegan(int which)
{
	if (which == 1)
		front().close("UI_discover_pvp");
	else if (which == 2)
		front().close("UI_zhandouzhunbei");
}

void exploreReplies(Replies &on)
{
	on.family(REC_EXPLORE);
	on.show(S_EXPLORE_REQ_FORM_DATA, readExplore, "UI_discovery", HomeThenOpen);
	on.show(S_EXPLORE_DATA, readStep, "UI_discovery", RefreshIfOpen);
	on.show(
		S_EXPLORE_ISRED, [](ByteReader &in) { return ExploreRedDot{in.i() > 0}; }, "UI_discovery", RefreshIfOpen);
	on.show(S_EXPLORE_CLICK_FIGHT_CARD, readBossFight, "UI_zhandouzhunbei", QueueOpen);
	on(S_EXPLORE_CLICK_GIVEUP, [] { front().close("UI_zhandouzhunbei"); });
	on.show(S_EXPLORE_JIANGLI, readCountRewards, "UI_tansuojiangli", QueueOpen);
	on.show(S_EXPLORE_LINGJIANG, readClaims, "UI_tansuojiangli", RefreshIfOpen);
	on.show(S_EXPLORE_SEND_PVP_FIGHT_FORM, readOpponent, "UI_discover_pvp", QueueOpen);
	on(S_EXPLORE_SEND_POINT, readPoints, setPoints);
	on(S_EXPLORE_IS_FIGHT, readInt, fightBegan);
}
