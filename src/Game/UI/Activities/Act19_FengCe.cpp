/*
 * Lists rewards that can each be claimed once, and takes a row away when the server says that it
 * was claimed. A key sends the reward's id, and the news name the same id, which itemForm turns
 * back into a row.
 */
#include "Game/UI/Activities/ClaimRows.h"

#include "message/Records.h"
#include "platform/widget/ListView.h"

namespace {
struct Thanks
{
	int id;
	std::string title;
	Rewards rewards;
};
}

static Thanks readThanks(ByteReader &in)
{
	int id = in.i();
	std::string title = in.s();
	// Read past and not kept; the rewards come after it.
	in.s();
	return {id, title, readRewards(in)};
}

// Rewards for those who were there before the game opened. What is claimed goes from the list.
bool Act19_FengCe(Activity &page, ByteReader &body)
{
	constexpr int claim = 2, claimed = 3;
	std::string title = body.s(), text = body.s();
	auto thanks = body.list(body.count(), readThanks);
	if (!body.ok())
		return false;
	page.load("ui_activity_zhanli");
	setMarkup(page, "text", "[s 35]" + title);
	setMarkup(page, "text0", text);
	setText(page, "hd_time", "");

	auto &list = widget<ListView>(page, "scroll");
	list.setItemModel("ui_fanli_list");
	// The ids in the order of the rows: place n here must be row n of the list.
	std::vector<int> itemForm;
	for (const Thanks &each : thanks) {
		onTap(addRewardRow(list, each.title, each.rewards), "bt_get", page.sends(claim, each.id));
		itemForm.push_back(each.id);
	}
	page.updateData = [&list, itemForm](ByteReader news) mutable {
		int kind = news.i();
		auto row = std::ranges::find(itemForm, news.i());
		if (!news.ok() || kind != claimed || row == itemForm.end())
			return;
		// Both must lose the same place. With ids 7, 9, 12 and news of 9, row 1 goes from the list
		// and from itemForm, and 12 becomes row 1 in both.
		list.removeItem(int(row - itemForm.begin()));
		itemForm.erase(row);
	};
	return true;
}
