/*
 * Builds the pages whose rewards are claimed row by row, and keeps their keys up to date. A row is
 * known by its index both in the claim that is sent and in the news that come back, so rows have
 * to stay in the order of the body.
 */
#include "Game/UI/Activities/ClaimRows.h"

#include "Game/UI/Art/RewardGrid.h"
#include "message/Records.h"
#include "platform/widget/ListView.h"

namespace {
struct ClaimRow
{
	ClaimState state;
	std::string message; // what has to be done
	Rewards rewards;
};
}

std::optional<ClaimState> claimState(int sent)
{
	// The cast relies on ClaimState having its values in the order 0 not yet, 1 claimable, 2
	// claimed.
	return sent < 0 || sent > 2 ? std::optional<ClaimState>() : ClaimState(sent);
}

static ClaimRow readRow(ByteReader &in)
{
	// An unknown state is shown as not yet, so the row stays; in later news it is ignored instead.
	return {claimState(in.h()).value_or(ClaimState::notYet), in.s(), in.list(in.shortCount(), readReward)};
}

Widget &addRewardRow(ListView &list, const std::string &text, const Rewards &rewards)
{
	Widget &row = list.appendModel();
	setMarkup(row, "text", text);
	fillRewardStrip(widget<ListView>(row, "scroll"), createObjs(rewards));
	return row;
}

bool showClaimRows(Activity &page, ByteReader &body, const std::string &layout, const std::string &title)
{
	constexpr int claim = 2, stateChanged = 3;
	std::string period = body.s();
	auto rows = body.list(body.count(), readRow);
	if (!body.ok())
		return false;
	page.load(layout);
	setMarkup(page, "text", title);
	setText(page, "hd_time", period);

	auto &list = widget<ListView>(page, "scroll");
	list.setItemModel("ui_fanli_list");
	for (const ClaimRow &each : rows) {
		// Taken before the row is added, so the first row gets 0.
		int index = list.count();
		Widget &row = addRewardRow(list, each.message, each.rewards);
		setClaimButton(widget(row, "bt_get"), each.state);
		onTap(row, "bt_get", page.sends(claim, index));
	}
	page.updateData = [&list](ByteReader news) {
		int kind = news.i(), index = news.i();
		auto state = claimState(news.i());
		// The index comes from the server, so there may be no such row; the pointer is checked
		// below.
		Widget *row = list.item(index);
		if (news.ok() && kind == stateChanged && row && state)
			setClaimButton(widget(*row, "bt_get"), *state, true);
	};
	return true;
}
