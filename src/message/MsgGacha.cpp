/*
 * Decodes the recruiting replies. The state reply is stored with its waiting times turned into
 * points in time, while drawn cards go straight to their screens. A single card comes without the
 * kind of recruiting, which is taken from the grade that the sender of the request noted.
 */
#include "message/MsgGacha.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Gacha.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "platform/base/Clock.h"

static GachaState readState(ByteReader &in)
{
	// The last number is inverted: 0 means that isFirst is true.
	return {in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i() == 0};
}

static void setState(const GachaState &state)
{
	MsgGacha &gacha = account<MsgGacha>();
	gacha.state = state;
	// A remaining time of 600 seconds told at second 1000 gives 1600, so the wait can be measured
	// later without a new reply.
	gacha.yinOverTime = Clock::wallSeconds() + state.yinTime;
	gacha.jinOverTime = Clock::wallSeconds() + state.jinTime;
	// Worked out once, when the reply comes; a wait that ends later doesn't light the dot here.
	gacha.isShowDot = state.yinTime <= 0 || state.jinTime <= 0;
	changed(GachaChanged{});
}

static void showCard(int card)
{
	// Closes the effect of the previous card first, so that the new one starts on a fresh screen.
	front().close("UI_shop_enlistEffect");
	present("UI_shop_enlistEffect", RecruitedCard{account<MsgGacha>().grade, card}, OpenNew);
}

static RecruitedTen readTen(ByteReader &in)
{
	RecruitedTen ten;
	// No count is sent: the size of the array decides that ten numbers are read.
	for (int &card : ten.cardForm)
		card = in.i();
	return ten;
}

void gachaReplies(Replies &on)
{
	on.family(REC_GACHA);
	on.aside(S_UPDATE_GACHA, readState, setState);
	on(S_GACHA_SINGLE, readInt, showCard);
	on.show(S_GACHA_JINZU10, readTen, "UI_shop_enlistTen", OpenNew);
}
