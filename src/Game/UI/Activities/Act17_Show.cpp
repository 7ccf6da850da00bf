/*
 * Lists what is new, each entry a text with its rewards and no key to claim them. It borrows
 * addRewardRow from the claim pages but gives the list a row layout of its own.
 */
#include "Game/UI/Activities/ClaimRows.h"

#include "message/Records.h"
#include "platform/widget/ListView.h"

namespace {
struct Novelty
{
	std::string message;
	Rewards rewards;
};
}

// What is new in the street, and what can be won there.
bool Act17_Show(Activity &page, ByteReader &body)
{
	std::string title = body.s(), message = body.s(), period = body.s();
	auto news = body.list(body.count(), [](ByteReader &in) {
		// The entries are counted by count, but the rewards inside each by shortCount.
		return Novelty{in.s(), in.list(in.shortCount(), readReward)};
	});
	if (!body.ok())
		return false;
	page.load("ui_duocichongzhi_zhanli");
	setMarkup(page, "text", title);
	setMarkup(page, "text2", message);
	setText(page, "hd_time", period);
	auto &list = widget<ListView>(page, "scroll");
	list.setItemModel("ui_activity_showItem");
	for (const Novelty &each : news)
		addRewardRow(list, each.message, each.rewards);
	return true;
}
