/*
 * Shows a fund that is bought once and then pays out in rows. The first message and later news
 * have the same layout, so both go through readFund and showFund. A message that can't be read in
 * full changes nothing on the page.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/tables/Tables.h"
#include "Game/UI/ChongZhi/FundRows.h"
#include "platform/scene/Stage.h"

namespace {
struct Fund
{
	int price; // 0 once it was bought
	std::vector<FundPayment> rows;
};
}

// Braces evaluate their parts from left to right, so the five numbers are read in the order of
// FundPayment's fields.
static FundPayment readRow(ByteReader &in) { return {in.i(), in.i(), in.i(), in.i(), in.i()}; }

static Fund readFund(ByteReader &in)
{
	int price = in.i();
	// This number isn't used, but it has to be read so that the count of rows comes next.
	in.i();
	return {price, in.list(in.count(), readRow)};
}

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
	// Once the fund is bought the price line is gone and the list grows by its 38. In a window 960
	// high that is 428 before and 466 after.
	list.setBox({0, below, list.size.width, VogGetWinSize().height - above - below + (bought ? priceLine : 0)});
	// sends only makes the function; the second pair of brackets calls it.
	showPayments(list, fund.rows, {"", "级成长基金"}, [&page](int id) { page.sends(claim, id)(); });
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
