#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"

namespace {
// What the fund pays at a level.
struct FundRow
{
	int id, needLevel, item_type, item_num;
	ClaimState state;
};

struct Fund
{
	int price; // 0 once it was bought
	std::vector<FundRow> rows;
};
}

static FundRow readRow(ByteReader &in)
{
	FundRow row{in.i(), in.i(), in.i(), in.i(), ClaimState::notYet};
	int sent = in.i();
	row.state = sent == 1 ? ClaimState::claimable : sent == -1 ? ClaimState::claimed : ClaimState::notYet;
	return row;
}

static Fund readFund(ByteReader &in)
{
	int price = in.i();
	in.i();
	return {price, in.list(in.count(), readRow)};
}

static void fillRow(Widget &row, const FundRow &fund, bool justNow)
{
	std::string level = std::to_string(fund.needLevel);
	setText(row, "title_text", level + "级成长基金");
	setText(row, "desc", "达到" + level + "级即可领取" + std::to_string(fund.item_num) + "金币");
	fillObject(row, createObj(fund.item_type, 0, fund.item_num), {.icon = "item", .count = "itemNum"});
	setClaimButton(widget(row, "bt_chongzhi"), fund.state, justNow);
}

// The list is as long as it was at first.
static void showFund(Activity &page, const Fund &fund)
{
	constexpr int claim = 5;
	bool bought = fund.price <= 0;
	setText(page, "bt_buy", bought ? "已购买" : "购买");
	setEnabled(page, "bt_buy", !bought);
	setVisible(page, "goldPic", !bought);
	setText(page, "gold_text", bought ? "" : std::to_string(fund.price));

	auto &list = widget<ListView>(page, "scroll");
	constexpr float above = 412, below = 120, priceLine = 38; // whose place the list takes
	list.setBox({0, below, list.size.width, VogGetWinSize().height - above - below + (bought ? priceLine : 0)});
	bool first = list.count() == 0;
	for (size_t i = 0; i < fund.rows.size(); i++)
		if (Widget *row = first ? &list.appendModel() : list.item(int(i))) {
			fillRow(*row, fund.rows[i], !first);
			onTap(*row, "bt_chongzhi", page.sends(claim, fund.rows[i].id));
		}
}

// Gold that is paid once and comes back with the player's levels.
bool Act04_Fund(Activity &page, ByteReader &body)
{
	constexpr int buy = 6;
	Fund fund = readFund(body);
	if (!body.ok())
		return false;
	page.load("ui_jijin");
	widget<ListView>(page, "scroll").setItemModel("ui_jijin_item");
	setMarkup(page, "text2", tables().chongZhi.bgfjj_desc);
	onTap(page, "bt_chongzhi", requestRecharge);
	onTap(page, "bt_buy", page.sends(buy));
	showFund(page, fund);
	page.updateData = [&page](ByteReader news) {
		Fund fund = readFund(news);
		if (news.ok())
			showFund(page, fund);
	};
	return true;
}
