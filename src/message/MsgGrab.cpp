/*
 * Decodes the treasure snatching replies. Opponents and the end of the truce are stored in MsgGrab
 * before the screens are told. When a snatch would end the player's truce, a question is asked
 * first, and the request is sent again for the noted target once the player agrees.
 */
#include "message/MsgGrab.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Snatch.h"
#include "message/Replies.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

using Opponents = std::vector<GrabOpponent>;

static Opponents readOpponents(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) {
		// Only exactly 1 marks an opponent as isNpc. The team icons come last and are read by
		// their own reader.
		return GrabOpponent{in.i(), in.i(), in.s(), in.i(), in.s(), in.i() == 1, readTeamIcons(in)};
	});
}

static void setTruce(int seconds)
{
	// The stored value is a point in time, while the screen gets the seconds as they came: 300 at
	// second 1000 is stored as 1300.
	account<MsgGrab>().freeOverTime = Clock::wallSeconds() + seconds;
	present("UI_grab", TruceChanged{seconds});
}

static void composed()
{
	front().playEffect("sound/uiEffect/common_craft_success2.mp3");
	front().toast("合成成功");
}

static void breakTruce()
{
	// The target is read when the player agrees, not when the question appears. Without both a
	// player and a piece nothing is sent.
	int player = account<MsgGrab>().curPlayerId, piece = account<MsgGrab>().curPieceId;
	if (player > 0 && piece > 0)
		request(SEND_SNATCH, C_DO_SNATCH_AVOID).i(player).i(piece).send();
}

static TenSnatches readTen(ByteReader &in)
{
	// First the piece, then the counted snatches with three numbers each, then the rewards for the
	// whole series.
	return {in.i(),
			in.list(in.i(),
					[](ByteReader &in) {
						return TenSnatches::Snatch{in.i(), in.i(), in.i()};
					}),
			readRewards(in)};
}

void snatchReplies(Replies &on)
{
	on.family(REC_SNATCH);
	on(S_SNATCH_LIST, readOpponents, [](const Opponents &opponents) {
		account<MsgGrab>().playerList = opponents;
		present("UI_grabList", GrabListChanged{});
	});
	on(S_AVOID_TIME, readInt, setTruce);
	on(S_COMBINE_COMPLETE, composed);
	on(S_SNATCH_RET, [] { front().ask({"抢夺玩家会立即结束免战状态，是否继续？", "是", breakTruce, "否"}); });
	on.show(S_SNATCH_10, readTen, "UI_grab_ten", OpenNew);
}
