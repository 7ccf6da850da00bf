/*
 * Decodes the replies about red dots, gift pages, the test sign-in, the online reward and the
 * daily meals. The pages are kept by kind in MsgGift, and later claims and state lists change
 * single rows of them. The screen is told after the stored rows have changed, so it can read them
 * from there. Claims of the three kinds come in different forms and are brought into one Claim,
 * which a single handler applies.
 */
#include "message/MsgGift.h"

#include "message/Account.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Gift.h"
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
	// The id is read in a statement of its own, ahead of its flag.
	int id = in.i();
	return {id, in.i() == 1};
}

static DotStates readDots(ByteReader &in)
{
	DotStates states;
	// A whole nested list counts as one entry. With a count of 2, one plain dot and one
	// RD_LIMIT_ACT entry with five dots inside use it up.
	for (int n = in.i(); n > 0 && in.ok(); n--) {
		int id = in.i();
		if (id != RD_LIMIT_ACT) {
			states.dots.push_back({id, in.i() == 1});
			continue;
		}
		// This id is followed by a counted list of dots instead of a flag. Reading a flag here
		// would take the count for it.
		auto limited = in.list(in.i(), readDot);
		// Appends, so that a second list in the same message adds to the first.
		states.limited.insert(states.limited.end(), limited.begin(), limited.end());
	}
	return states;
}

static void setDots(const DotStates &states)
{
	RedDots &dots = account<RedDots>();
	// Has to be asked before the new states are written, or the change from lit to unlit couldn't
	// be seen below.
	bool awardsWaited = dots.lit(RD_GIFT_TEMP);
	// Only the dots named in the message change. If an id comes twice, the later state stays.
	for (auto &[id, lit] : states.dots)
		dots.Rd_State_Form[id] = lit;
	for (auto &[id, lit] : states.limited)
		dots.Rd_LimitState_Form[id] = lit;
	if (awardsWaited && !dots.lit(RD_GIFT_TEMP)) { // the menu has an entry too many now
		front().close("UI_activity_awardList");
		front().close("UI_subMenu");
	}
	changed(RedDotsChanged{});
}

static GiftRow readGiftRow(ByteReader &in) { return {in.i(), readRewards(in), in.i()}; }

static GiftList readGifts(ByteReader &in) { return {in.list(in.i(), readGiftRow)}; }

static GiftList readOpenServerGifts(ByteReader &in)
{
	// The tips number comes before the rows but is the last member of GiftList, so it is read into
	// a variable first.
	int tips = in.i();
	return {in.list(in.i(), readGiftRow), tips};
}

static auto showPage(GiftKind kind)
{
	// The handler keeps the kind by value, since it is called long after showPage has returned.
	// One function thus serves all three pages.
	return [kind](const GiftList &page) {
		account<MsgGift>().pages[kind] = page;
		present("UI_activity_giftList", GiftPageCame{kind}, OpenOrRefresh);
	};
}

// Sets the state of a row, if the page has it.
static void setState(GiftKind kind, size_t row, int state)
{
	// If the page hasn't come yet, an empty one is created here, and the check below then ignores
	// the row.
	auto &rows = account<MsgGift>().pages[kind].rows;
	if (row < rows.size())
		rows[row].state = state;
}

static void setLevelStates(const std::vector<int> &states)
{
	// States go to rows by position. With 3 states for 5 rows the last two rows keep theirs; with
	// more states than rows the surplus is dropped.
	for (size_t row = 0; row < states.size(); row++)
		setState(GiftKind::Level, row, states[row]);
	present("UI_activity_giftList", GiftStatesChanged{GiftKind::Level});
}

static TestSignList readTestSign(ByteReader &in)
{
	// Here the rewards are a counted list read by readLooseReward, not by readRewards as in the
	// other gift rows.
	return {in.list(in.i(), [](ByteReader &in) { return GiftRow{in.i(), in.list(in.i(), readLooseReward), in.i()}; })};
}

static void showTestSign(const TestSignList &list)
{
	present("UI_fengceqiandao", list, OpenOrRefresh);
	front().close("UI_3chongli");
}

struct Claim
{
	GiftKind kind;
	int row;
	// Stays at taken unless the reply brings a state, which only the level claim does.
	int state = GIFT_TAKEN;
};

static Claim readLevelClaim(ByteReader &in) { return {GiftKind::Level, in.i(), in.i()}; }

// Daily gifts are numbered from 1, the others from 0.
static Claim readDailyClaim(ByteReader &in) { return {GiftKind::DailySign, int(int64_t(in.i()) - 1)}; }

static Claim readOpenServerClaim(ByteReader &in) { return {GiftKind::OpenServer, in.i()}; }

static void claimed(const Claim &claim)
{
	// A daily gift 1 becomes row 0. A daily gift 0 would become row -1, which as size_t is far
	// beyond the last row, so setState leaves the page alone.
	setState(claim.kind, size_t(claim.row), claim.state);
	present("UI_activity_giftList", GiftClaimed{claim.kind, claim.row});
}

static void setOnlineReward(int seconds)
{
	account<MsgGift>().onlineRewardLeftTime = seconds;
	changed(OnlineRewardChanged{});
}

static void mealTaken(const std::string &text)
{
	front().toast(text);
	int hour = Clock::localHour();
	// The reply doesn't say which meal it was, so the local hour decides: at 13:30 noon is marked,
	// at 19:10 the evening, at 15:00 neither. A flag that is set already stays set.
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
	// Unlike mealTaken, this overwrites both flags and so can clear them too.
	account<MsgGift>().chiji_time12 = meals.noon;
	account<MsgGift>().chiji_time18 = meals.evening;
}

void giftReplies(Replies &on)
{
	on.family(REC_GIFT);
	on.aside(S_ALL_RED_DOT, readDots, setDots);

	on(S_GIFT_LEVEL_SENDUI, readGifts, showPage(GiftKind::Level));
	on(S_GIFT_DAILYSIGN_SENDUI, readGifts, showPage(GiftKind::DailySign));
	on(S_GIFT_OPENSERVER_SENDUI, readOpenServerGifts, showPage(GiftKind::OpenServer));
	on(S_GIFT_LEVEL_CLICKGET, readLevelClaim, claimed);
	on(S_GIFT_DAILYSIGN_CLICKGET, readDailyClaim, claimed);
	on(S_GIFT_OPENSERVER_CLICKGET, readOpenServerClaim, claimed);
	on(S_GIFT_LEVEL_SENDSTATE, readInts, setLevelStates);

	on(S_GIFT_INGIFT_SENDUI, readTestSign, showTestSign);
	on.show(
		S_GIFT_INGIFT_CLICKGET, [](ByteReader &in) { return TestSignClaimed{in.i()}; }, "UI_fengceqiandao",
		RefreshIfOpen);

	on.show(
		S_GIFT_ONLINE_SENDUI,
		[](ByteReader &in) {
			// The rewards come before the seconds, in the order of the members.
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
