/*
 * Shows a travelling merchant in one of two states: here with goods to exchange, or away with a
 * sample of what he would bring and the price of calling him. readVisit fills the fields of one
 * state and leaves the others at their defaults. A show function, used for the first body and for
 * updates, switches the two layers and fills both lists. Places and the leave time are set by
 * showMerchant, once while the page is built.
 */
#include "Game/UI/Activities/Activity.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/Rows.h"
#include "message/Records.h"
#include "platform/base/Clock.h"
#include "platform/scene/Stage.h"

namespace {
struct MerchantGood
{
	RewardTriple good;
	int priceType, priceNum;
	bool isBuy;
};

// The merchant is either there with his goods, or shows what he would bring if he were called.
struct MerchantVisit
{
	bool isHere = false;

	int callmoney = 0;
	Rewards precious;

	int leaveTime = 0; // since the epoch; 0 he stays
	int refreshPrice = 0;
	std::vector<MerchantGood> goods;
};
}

static MerchantGood readGood(ByteReader &in)
{
	// The first value of each entry is read past and not kept.
	in.i();
	return {readReward(in), in.i(), in.i(), in.b() == 1};
}

static MerchantVisit readVisit(ByteReader &in)
{
	MerchantVisit visit;
	int show_type = in.i();
	// Any other number spoils the reader. The else branch still runs, but the caller drops the
	// visit when it checks the reader.
	if (show_type != 0 && show_type != 1)
		in.fail();
	visit.isHere = show_type == 1;
	if (visit.isHere) {
		visit.leaveTime = in.i();
		visit.refreshPrice = in.i();
		visit.goods = in.list(in.count(), readGood);
	} else {
		visit.precious = in.list(in.count(), readReward);
		visit.callmoney = in.i();
	}
	return visit;
}

static void fillGood(Widget &row, const MerchantGood &each)
{
	struct Source
	{
		const char *sourceName, *sourceImage;
	};
	// The currencies that have a name and a picture here. For any other price type the row shows
	// the bare number, with the name emptied and the picture hidden, since a row may be filled
	// again with another good.
	static const std::map<int, Source> resForm = {
		{TYPE_GOLD, {"银币", "UI_decorate/jinbi.png"}},
		{TYPE_PGOLD, {"金币", "UI_decorate/xiaopan.png"}},
		{TYPE_PRES, {"威望", "UI_decorate/gouyu.png"}},
		{TYPE_SOULP, {"勾玉", "UI_decorate/gouyu.png"}},
	};
	fillObject(row, createObj(each.good.type, each.good.id, each.good.num),
			   {.icon = "icon", .name = "itemName", .count = "itemNum", .details = true});
	// A single piece goes without its count.
	if (each.good.num <= 1)
		setText(row, "itemNum", "");
	auto source = resForm.find(each.priceType);
	bool known = source != resForm.end();
	setText(row, "sourceName", known ? source->second.sourceName : "");
	setVisible(row, "sourceImage", known);
	if (known)
		setPicture(row, "sourceImage", source->second.sourceImage);
	setNumber(row, "sourceNum", each.priceNum);
	// A good that was bought shows the mark in place of the key.
	setVisible(row, "btn_exchange", !each.isBuy);
	setVisible(row, "hasExchange", each.isBuy);
}

// Two goods side by side.
using Pair = std::array<RewardTriple, 2>;

static void fillPair(Widget &row, const Pair &pair)
{
	for (size_t i = 0; i < pair.size(); i++) {
		Widget &place = widget(row, "item" + std::to_string(i + 1));
		// A place without a good has type 0 and is hidden, as the second one is when the number of
		// goods is odd.
		place.visible = pair[i].type > 0;
		fillObject(place, createObj(pair[i].type, pair[i].id), {.icon = "icon", .name = "label", .details = true});
	}
}

static std::vector<Pair> pairs(const Rewards &goods)
{
	// Rounded up: 5 goods need (5 + 1) / 2 = 3 rows. The good at index 4 lands in row 2, place 0,
	// and place 1 of that row stays empty.
	std::vector<Pair> rows((goods.size() + 1) / 2);
	for (size_t i = 0; i < goods.size(); i++)
		rows[i / 2][i % 2] = goods[i];
	return rows;
}

// How long he stays, and where he stands: that holds until the page is opened anew.
static void showMerchant(Activity &page, const MerchantVisit &visit)
{
	bool low = getSceenProportion() <= SceenProportion_PAD;
	float height = VogGetWinSize().height;
	Widget &merchant = widget(page, "img_shangren"), &sign = widget(page, "ImageView_24128");
	// He stands higher only when he is here and the screen isn't low: 440 on a height of 1000,
	// otherwise 400.
	merchant.at = {visit.isHere ? 80.0f : 100.0f, height * (visit.isHere && !low ? 0.44f : 0.4f)};
	merchant.setScale(low ? 0.8f : 1);
	sign.at = {visit.isHere ? 100.0f : 120.0f, height * (low ? 0.63f : 0.7f)};

	// A leaveTime of 0, for one who stays or isn't here, makes this far below zero, which takes
	// the same way as a time that has run out.
	int64_t left = visit.leaveTime - Clock::wallSeconds();
	countDown(widget(page, "leaveTime"), double(left));
	if (left > 0)
		return;
	setVisible(page, "leaveTimeLayer", false);
	// With the leave time hidden, the refresh lines move up. The shift adds to where they stand,
	// so a second call on the same page would push them 15 further; that is why show leaves
	// showMerchant out.
	for (const char *name : {"refreshTime", "refreshTimeText"})
		widget(page, name).at.y += 15;
}

// A merchant with a wagon, who has what nobody else has.
bool Act18_yuzhou(Activity &page, ByteReader &body)
{
	constexpr int exchange = 1, summon = 2, refresh = 3;
	MerchantVisit visit = readVisit(body);
	if (!body.ok())
		return false;
	page.load("ui_yuzhou_main");
	setMarkup(page, "Label_bottom1", "需要[c 0xE3F008]VIP达到11级[c 0xFFFFFF]且[c 0xE3F008]百工坊等级达到40级");
	setMarkup(page, "Label_top3", " 永久召唤后，[c 0x00FF00]每日0点[c 0xFFFFFF]都会刷新珍稀商品哦！");
	onTap(page, "btn_zhaohuan", page.sends(summon));
	onTap(page, "btn_refresh", page.sends(refresh));
	onTap(page, "btn_resolve", lead("UI_resolve"));
	// Counts down to the next midnight by this device's clock, not by a time in the body.
	countDown(widget(page, "refreshTime"), double(Clock::nextMidnight() - Clock::wallSeconds()));
	showMerchant(page, visit);

	Rows<Pair> precious(page, "zhenxiListLayer", "ui_zhenxi_item", fillPair);
	Rows<MerchantGood> goods(page, "listLayerList", "ui_tevani_shopItem",
							 [&page](Widget &row, const MerchantGood &each, int index) {
								 fillGood(row, each);
								 // The server is told the place in the list and not an id, so the
								 // goods must stay in the order in which they came.
								 onTap(row, "btn_exchange", page.sends(exchange, index));
							 });
	// The copies of the rows live on in updateUI after this function has returned.
	auto show = [&page, precious, goods](const MerchantVisit &visit) mutable {
		setVisible(page, "shopLayer", visit.isHere);
		setVisible(page, "zhaohuanLayer", !visit.isHere);
		setNumber(page, "needResNum", visit.refreshPrice);
		setNumber(page, "Label_CallMoney", visit.callmoney);
		// The list of the other state gets no records here, so nothing of an earlier visit stays
		// in it.
		precious.show(pairs(visit.precious));
		goods.show(visit.goods);
	};
	show(visit);
	page.updateUI = [show](ByteReader body) mutable {
		MerchantVisit visit = readVisit(body);
		if (body.ok())
			show(visit);
	};
	// Not called here: UI_Activitys calls it once the page is added, and again when the currency
	// changes.
	page.purseChanged = [&page] {
		setNumber(page, "moneyNum", player().m_money);
		setNumber(page, "gouyuNum", player().m_Soulpoint);
	};
	return true;
}
