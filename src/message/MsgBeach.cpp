/*
 * Reads what the server tells about a street and its stalls and passes it to the beach forms. The
 * readers nest: a street holds stalls, a stall its holder and helpers, and each must take exactly
 * its own fields, since the next begins where it stops. The plain view and the fight-back answer
 * share readNews and showStreet; the search and the log go straight to their forms.
 */
#include "message/MsgBeach.h"

#include "message/Families.h"
#include "message/ids/Beach.h"
#include "message/MessageIds.h"
#include "message/Replies.h"
#include "platform/base/Clock.h"

static StallPlayer readPlayer(ByteReader &in, bool holder)
{
	StallPlayer player{in.i(), in.s(), in.i(), in.s()};
	// Only a holder's record has this number; it lies before the team icons.
	if (holder)
		player.vip = in.i();
	player.cardForm = readTeamIcons(in);
	return player;
}

static StallRecord readStall(ByteReader &in)
{
	StallRecord stall{in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i()};
	// With a state of 0 or less no holder follows, and the helpers come next.
	if (stall.state > 0)
		stall.holdPlayer = readPlayer(in, true);
	stall.aidPlayer = in.list(in.i(), [](ByteReader &in) { return readPlayer(in, false); });
	return stall;
}

static StreetView readStreet(ByteReader &in)
{
	StreetView street;
	// Not part of the reply: the device's time at which it was read.
	street.curTime = Clock::wallSeconds();
	street.area_id = in.i();
	street.street_id = in.i();
	constexpr int mostStreets = 1000;
	street.street_count = in.i();
	// A count of 1000 still passes, 1001 fails the reply.
	if (street.street_count > mostStreets)
		in.fail();
	for (StallRecord &stall : street.beach)
		stall = readStall(in);
	return street;
}

static OwnStall readOwnStall(ByteReader &in) { return {in.i(), readStall(in), in.i(), in.i()}; }

struct StreetNews
{
	StreetView view;
	std::vector<OwnStall> own;
};

// The street with the player's own stalls. When somebody is to be paid back, the answer points at his stall.
static StreetNews readNews(ByteReader &in, bool pointsAtStall)
{
	constexpr int goldenDistrict = 3;
	StreetNews news{readStreet(in), {}};
	// This number lies between the street and the own stalls, so it has to be read here.
	if (pointsAtStall)
		news.view.highlight = in.i();
	news.own = in.list(in.i(), readOwnStall);
	// A stall in area 3 becomes the special one, one elsewhere the normal one; of several of a
	// kind the last stays.
	for (const OwnStall &stall : news.own)
		(stall.beach->area_id == goldenDistrict ? news.view.special : news.view.normal) = stall;
	return news;
}

static StreetNews readView(ByteReader &in) { return readNews(in, false); }

static StreetNews readFightBack(ByteReader &in) { return readNews(in, true); }

// The detail of a stall changes before its street, and both wait for a battle that is running. The detail screen takes
// only news of the stall that it shows.
static void showStreet(const StreetNews &news)
{
	for (const OwnStall &stall : news.own)
		present("UI_fight_beach_info", stall);
	// The view is captured by copy, because the news may be gone when the queue gets here.
	front().queue([view = news.view] {
		for (const StallRecord &stall : view.beach)
			present("UI_fight_beach_info", stall);
		present("UI_fight_beach", view, OpenOrRefresh);
	});
}

static void fightBack(const StreetNews &news)
{
	front().close("UI_fight_beach_mail");
	showStreet(news);
}

static StreetView readFound(ByteReader &in)
{
	StreetView street = readStreet(in);
	street.highlight = in.i();
	street.searched = true;
	return street;
}

static GrabLog readLog(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) {
		return GrabLog::Row{in.i(), in.s(), in.i(), in.s(), in.i(), in.s(), in.i(), in.i(), in.i(), in.i(), in.s()};
	})};
}

void beachReplies(Replies &on)
{
	on.family(REC_BEACH);
	on(S_BEACH_VIEW, readView, showStreet);
	on(S_BEACH_FIGHT_BACK, readFightBack, fightBack);
	on.show(S_BEACH_ONEKEY_SEARCH, readFound, "UI_fight_beach", OpenOrRefresh);
	on.show(S_BEACH_LOG, readLog, "UI_fight_beach_grab_info", OpenOrRefresh);
}
