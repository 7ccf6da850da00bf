#include "message/MsgGift.h"

#include "message/Account.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/RedDots.h"
#include "message/Replies.h"
#include "platform/base/Clock.h"

struct DotStates
{
	std::vector<std::pair<int, bool>> dots;
	std::vector<std::pair<int, bool>> limited;
};

static std::pair<int, bool> readDot(ByteReader &in)
{
	int id = in.i();
	return {id, in.i() == 1};
}

static DotStates readDots(ByteReader &in)
{
	DotStates states;
	for (int n = in.i(); n > 0 && in.ok(); n--) {
		int id = in.i();
		if (id != RD_LIMIT_ACT) {
			states.dots.push_back({id, in.i() == 1});
			continue;
		}
		auto limited = in.list(in.i(), readDot);
		states.limited.insert(states.limited.end(), limited.begin(), limited.end());
	}
	return states;
}

static void setDots(const DotStates &states)
{
	RedDots &dots = account<RedDots>();
	for (auto &[id, lit] : states.dots)
		dots.Rd_State_Form[id] = lit;
	for (auto &[id, lit] : states.limited)
		dots.Rd_LimitState_Form[id] = lit;
	if (!dots.lit(RD_GIFT_TEMP)) {
		front().close("UI_activity_awardList");
		front().close("UI_subMenu");
	}
	changed(RedDotsChanged{});
}

static GiftRow readGiftRow(ByteReader &in) { return {in.i(), readRewards(in), in.i()}; }

static auto readGifts(GiftKind kind)
{
	return [kind](ByteReader &in) {
		int tips = kind == GiftKind::OpenServer ? in.i() : 0;
		return GiftList{kind, in.list(in.i(), readGiftRow), tips};
	};
}

static TestSignList readTestSign(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) { return GiftRow{in.i(), in.list(in.i(), readLooseReward), in.i()}; })};
}

static void showTestSign(const TestSignList &list)
{
	present("UI_fengceqiandao", list, OpenOrRefresh);
	front().close("UI_3chongli");
}

static GiftClaimed readLevelClaim(ByteReader &in) { return {GiftKind::Level, in.i(), in.i()}; }

// Daily gifts are numbered from 1, the others from 0.
static GiftClaimed readDailyClaim(ByteReader &in) { return {GiftKind::DailySign, int(int64_t(in.i()) - 1)}; }

static GiftClaimed readOpenServerClaim(ByteReader &in) { return {GiftKind::OpenServer, in.i()}; }

static void setOnlineReward(int seconds)
{
	account<MsgGift>().onlineRewardLeftTime = seconds;
	changed(OnlineRewardChanged{});
}

static void mealTaken(const std::string &text)
{
	front().toast(text);
	int hour = Clock::localHour();
	account<MsgGift>().chiji_time12 |= hour == 12 || hour == 13;
	account<MsgGift>().chiji_time18 |= hour == 18 || hour == 19;
}

struct MealsTaken
{
	bool noon;
	bool evening;
};

static MealsTaken readMeals(ByteReader &in)
{
	bool noon = in.i() == 1;
	return {noon, in.i() == 1};
}

static void setMeals(const MealsTaken &meals)
{
	account<MsgGift>().chiji_time12 = meals.noon;
	account<MsgGift>().chiji_time18 = meals.evening;
}

void giftReplies(Replies &on)
{
	on.family(REC_GIFT);
	on(S_ALL_RED_DOT, readDots, setDots);

	on.show(S_GIFT_LEVEL_SENDUI, readGifts(GiftKind::Level), "UI_activity_giftList", OpenOrRefresh);
	on.show(S_GIFT_DAILYSIGN_SENDUI, readGifts(GiftKind::DailySign), "UI_activity_giftList", OpenOrRefresh);
	on.show(S_GIFT_OPENSERVER_SENDUI, readGifts(GiftKind::OpenServer), "UI_activity_giftList", OpenOrRefresh);
	on.show(S_GIFT_LEVEL_CLICKGET, readLevelClaim, "UI_activity_giftList", RefreshIfOpen);
	on.show(S_GIFT_DAILYSIGN_CLICKGET, readDailyClaim, "UI_activity_giftList", RefreshIfOpen);
	on.show(S_GIFT_OPENSERVER_CLICKGET, readOpenServerClaim, "UI_activity_giftList", RefreshIfOpen);
	on.show(
		S_GIFT_LEVEL_SENDSTATE, [](ByteReader &in) { return LevelGiftStates{readInts(in)}; }, "UI_activity_giftList",
		RefreshIfOpen);

	on(S_GIFT_INGIFT_SENDUI, readTestSign, showTestSign);
	on.show(
		S_GIFT_INGIFT_CLICKGET, [](ByteReader &in) { return TestSignClaimed{in.i()}; }, "UI_fengceqiandao",
		RefreshIfOpen);

	on.show(
		S_GIFT_ONLINE_SENDUI,
		[](ByteReader &in) {
			return OnlineReward{readRewards(in), in.i()};
		},
		"UI_zaixianjiangli", OpenUnlessOpen);
	on(S_GIFT_ONLINE_CLICKGET, [] { front().close("UI_zaixianjiangli"); });
	on(S_GIFT_ONLINE_GETSTATE, readInt, setOnlineReward);

	on(S_STA_UIDATA, [] {
		front().close("UI_3chongli");
		front().close("UI_fengceqiandao");
	});
	on(S_STA_DAYGET, readText, mealTaken);
	on(S_STA_REPORT, readMeals, setMeals);
}
