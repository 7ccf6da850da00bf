/*
 * Turns the prayer replies into the board and the list of star rewards and hands them to their
 * screens; nothing is stored here. Two further replies have no content: one tells the board that a
 * prayer was answered, the other makes an open board ask for its state again.
 */
#include "message/MsgQiFu.h"

#include "message/Families.h"
#include "message/ids/Prayer.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/Request.h"

static PrayerState::Plaque readPlaque(ByteReader &in) { return {in.i(), in.i()}; }

static PrayerState readPrayer(ByteReader &in)
{
	PrayerState state;
	state.qifuLeftCount = in.i();
	int64_t freeRefreshes = in.i();
	// The second number is taken off the first: 3 and 1 leave 2, while 3 and 5 give 0, not -2. The
	// first is read in a statement of its own, as the operands of a minus have no fixed order.
	state.freeUpdateCount = int(std::clamp<int64_t>(freeRefreshes - in.i(), 0, INT32_MAX));
	state.needGold = in.i();
	state.needItemNum = in.i();
	state.rewardFuXingNum = in.i();
	state.curFuXingNum = in.i();
	state.ups = in.list(in.i(), readPlaque);
	state.downs = in.list(in.i(), readPlaque);
	state.rewardDot = in.i() > 0;
	return state;
}

static PrayerRewards readPrayerRewards(ByteReader &in)
{
	return {in.i(), in.list(in.i(), [](ByteReader &in) { return PrayerRewards::Row{in.i(), in.i(), readReward(in)}; })};
}

void prayerReplies(Replies &on)
{
	on.family(REC_QIFU);
	on.show(S_BLESS_UI, readPrayer, "UI_qifu_main", OpenOrRefresh);
	on.show(S_BLESS_REWARDUI, readPrayerRewards, "UI_qifu_reward", OpenOrRefresh);
	on(S_BLESS_UPDATE_2, [] { present("UI_qifu_main", PrayerAnswered{}); });
	on(S_BLESS_NEEDFRESHUI, [] {
		if (front().isOpen("UI_qifu_main"))
			request(SEND_QIFU, C_BLESS_UI).send();
	});
}
