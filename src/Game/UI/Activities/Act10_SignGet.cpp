/*
 * Shows a calendar of rewards by day, with a key on each row that claims that day. The body is
 * read whole before the layout is loaded; then fillDay fills a row for each day, and the list is
 * moved to the day that firstOpen picks. Later news carry all days again and pass through the same
 * reader, but the list isn't moved a second time.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Rows.h"
#include "message/Records.h"
#include "platform/widget/ListView.h"

namespace {
struct SignDay
{
	int id = 0;
	ClaimState state = ClaimState::notYet;
	Rewards rewards = {};
};

struct SignDays
{
	std::string text, text2;
	std::vector<SignDay> days;
};
}

// This page counts the states the other way round.
static SignDay readDay(ByteReader &in)
{
	int id = in.i(), sent = in.i();
	// Here 0 is claimed and 1 is claimable, while claimState in ClaimRows.cpp takes 0 as not yet
	// and 2 as claimed, so the two can't be swapped.
	ClaimState state = sent == 0 ? ClaimState::claimed : sent == 1 ? ClaimState::claimable : ClaimState::notYet;
	return {id, state, in.list(in.count(), readReward)};
}

static SignDays readDays(ByteReader &in) { return {in.s(), in.s(), in.list(in.count(), readDay)}; }

static void fillDay(Widget &row, const SignDay &day)
{
	row.visible = day.id > 0;
	setText(row, "title", "第" + std::to_string(day.id) + "天");
	fillRewardStrip(widget<ListView>(row, "giftList"), createObjs(day.rewards));
	setClaimButton(widget(row, "btn_get"), day.state);
}

// The day that waits for its player, else the one that comes next; -1 when all is claimed.
static int firstOpen(const std::vector<SignDay> &days)
{
	// Two passes, so a claimable day wins over an earlier one that is not yet open: claimed,
	// notYet, claimable gives 2, not 1.
	for (ClaimState wanted : {ClaimState::claimable, ClaimState::notYet})
		if (auto day = std::ranges::find(days, wanted, &SignDay::state); day != days.end())
			return int(day - days.begin());
	return -1;
}

static void showAtTop(UIListViewExTwo &list, int index)
{
	list.showRow(index); // it exists from now on
	if (const Widget *row = list.row(index)) {
		Rect box = row->box();
		// For a list 500 high and a row at y 300 that is 100 high, this gives 500 - 300 - 100 =
		// 100, which lifts the row's upper edge from 400 to 500.
		list.setOffset({0, list.size.height - box.y - box.height});
	}
}

// Rewards for each day that the player comes.
bool Act10_SignGet(Activity &page, ByteReader &body)
{
	constexpr int claim = 1;
	SignDays signs = readDays(body);
	if (!body.ok())
		return false;
	page.load("ui_huodong_qiandao");
	setText(page, "text", signs.text);
	setText(page, "text2", signs.text2);
	Rows<SignDay> rows(page, "scroll", "ui_activity_giftListItem", [&page](Widget &row, const SignDay &day) {
		fillDay(row, day);
		onTap(row, "btn_get", page.sends(claim, day.id));
	});
	rows.show(signs.days);
	if (int day = firstOpen(signs.days); day >= 0)
		showAtTop(rows.list(), day);

	page.updateData = [&page, rows](ByteReader news) mutable {
		SignDays signs = readDays(news);
		if (!news.ok())
			return;
		setText(page, "text", signs.text);
		setText(page, "text2", signs.text2);
		// A shorter update is filled up with days of id 0, which fillDay hides; a longer one is
		// cut.
		signs.days.resize(rows.records().size()); // the calendar keeps its length
		rows.show(signs.days);
	};
	return true;
}
