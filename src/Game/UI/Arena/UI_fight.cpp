/*
 * Runs three pages over two lists: the ladder and the first ten share `players`, the shop has
 * `goods`. Choosing a tab leads to ask, which sends that page's request, and the event handlers
 * fill the list when the news comes. They compare the news with the chosen tab first, since the
 * player may have moved on meanwhile. A tap on a rival goes through challenge, which notes whether
 * a victory could change the ladder, and recoverShow uses that note to decide on a reload.
 */
#include "Game/UI/Arena/UI_fight.h"

#include "Game/Cons/RankReward.h"
#include "Game/Cons/Requests.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/RankStyle.h"
#include "Game/UI/Bars/UserInfo.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/OpenWith.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Arena.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

// ---- the rows ----

static bool isMine(const ArenaPlayerRecord &other) { return other.name == player().m_name; }

static void fillPlayer(Widget &row, const ArenaPlayerRecord &other)
{
	bool own = isMine(other);
	RankStyle style(other.range, own, RankStyle::arena);
	row.setPicture(style.board);
	setText(row, "name", other.name + (other.fName.empty() ? "" : " [" + other.fName + "]"));
	setText(row, "level", "LV" + std::to_string(other.level));
	setText(row, "rank", "排名:" + std::to_string(other.range));
	// The pair holds honour first and silver second, while the row shows silver in num1 and honour
	// in num2.
	auto [honour, silver] = getRandReward(other.range);
	setNumber(row, "num1", silver);
	setNumber(row, "num2", honour);
	fillAvatars(row, other.cardForm, 4);
	// The id is copied into the handler, since the record behind `other` may have been replaced by
	// the time of the tap.
	onTap(row, "iconLayer", [id = other.id] { viewLineup(id); });

	// Medal and fight button exclude each other: a rival who can be fought gets the button, and
	// everybody else, the player included, gets the medal if his rank has one.
	bool hasMark = (own || !other.isFight) && !style.medal.empty();
	setVisible(row, "mark", hasMark);
	if (hasMark)
		setPicture(row, "mark", style.medal);
	setVisible(row, "btn_fight", other.isFight && !own);
}

static void buy(const ArenaShop::Row &good)
{
	if (good.shop_num <= 0)
		return front().toast("今天兑换次数已经用完了");
	// The callbacks run after this function has returned, so they hold copies of the price and the
	// id. The price is widened to 64 bits before it is multiplied, so that a large count doesn't
	// overflow an int.
	open(
		"UI_fightshop_buyNum",
		Quantity{.object = createObj(good.shop_type, good.shop_itemid),
				 .picker = CountPicker(good.shop_num),
				 .price = [each = good.shop_rongyu](int count) { return int64_t(each) * count; },
				 .buy = [id = good.shop_id](int count) { request(SEND_ARENA, C_ARENA_SHOP_BUY).i(id).i(count).send(); },
				 .title = "兑换道具",
				 .owned = "共拥有" + std::to_string(good.packItemNum) + "个",
				 .currency = "需要荣誉:"});
}

static void fillGood(Widget &row, const ArenaShop::Row &good)
{
	fillObject(row, createObj(good.shop_type, good.shop_itemid),
			   {.icon = "icon", .name = "itemName", .text = "itemInfo", .details = true});
	setText(row, "leftNum", good.shop_desc);
	setText(row, "needCredit", "荣誉 : " + std::to_string(good.shop_rongyu));
	setNumber(row, "itemnum", good.shop_itemNum);
	onTap(row, "btn_convert", [good] { buy(good); });
}

// ---- the screen ----

void UI_fight::create()
{
	FullScreen::create();
	show("ui_fight_main", Above::purse);
	players = Rows<ArenaPlayerRecord>(*this, "listLayer", "ui_fight_item_mine",
									  [this](Widget &row, const ArenaPlayerRecord &other) {
										  fillPlayer(row, other);
										  ::onTap(row, "btn_fight", [this, other] { challenge(other); });
									  });
	goods = Rows<ArenaShop::Row>(*this, "listLayer1", "ui_fight_convertItem", fillGood);
	onTap("btn_luckRank", [] { request(SEND_ARENA, C_ARENA_LUCK_LIST).send(); });
	// Rows have a btn_fight of their own, so the bare name would fit several widgets; findOnRival
	// settles which one is meant.
	findAs("btn_fight", [this] { return findOnRival("btn_fight"); });

	// Both kinds of news leave their rows in the same playerList, so the kind has to agree with
	// the tab, or the ladder would show the first ten. Ladder news that nobody asked for is passed
	// over while rows are there, which keeps the list from jumping under the player's finger.
	on<ArenaChanged>([this](const ArenaChanged &news) {
		if (news.topTen && tabs.chosen() == topTen) {
			showBars(topTen);
			players.show(account<MsgMatch>().playerList);
			players.list().jumpToTop();
		}
		if (!news.topTen && tabs.chosen() == ladder && (needRefresh || players.records().empty()))
			reloadPlayerList();
	});
	on<ArenaShop>([this](const ArenaShop &shop) {
		if (tabs.chosen() != exchange)
			return;
		showBars(exchange);
		goods.show(shop.shopInfo);
	});
	on<CurrencyChanged>([this] { showPurse(); });
	on<MetersChanged>([this] { showPurse(); });
	on<LoggedInAnew>([this] { ask(tabs.chosen()); });
	showPurse();

	// Lists and handlers are set up before this, because the first choice already sends the
	// request that they answer. The boxes stand in the order of `Page`.
	tabs = Tabs(*layer, {"check_fight", "check_range", "check_convert"}, [this](int page) { ask(page); });
	tabs.select(given<FirstTab>().tab);
}

// The ladder's bars change at once, those of the other pages with their lists.
void UI_fight::ask(int page)
{
	// Indexed by `Page`, so the commands have to keep the order ladder, topTen, exchange.
	static constexpr int commands[] = {C_ARENA_REQ_DATA, C_ARENA_TOP10, C_ARENA_SHOP_UI};
	clearFightHooks();
	if (page == ladder) {
		showBars(ladder);
		needRefresh = true;
	}
	request(SEND_ARENA, commands[page]).send();
}

void UI_fight::showBars(int page)
{
	setVisible("topInfo1", page != exchange);
	setVisible("listLayer", page != exchange);
	setVisible("topInfo2", page == exchange);
	setVisible("listLayer1", page == exchange);
	setVisible("leftTime", page == ladder);
	setVisible("jingli_board", page == ladder);
	setVisible("btn_luckRank", page == topTen);
}

void UI_fight::showPurse()
{
	showMeter(*layer, "jingliBar", "jingli", player().m_Energy);
	setNumber("curCredit", player().m_prestige);
	setNumber("curCredit1", player().m_prestige);
}

// ---- the ladder ----

void UI_fight::reloadPlayerList()
{
	const MsgMatch &arena = account<MsgMatch>();
	needRefresh = false;
	// leftTime is a moment on the steady clock and not a duration: with an end at 5000 and the
	// clock at 4400 the label starts at 00:10:00.
	countDown(widget("leftTime"), double(arena.leftTime - Clock::steadySeconds()),
			  {.atZero = "奖励发放中", .before = "领奖倒计时 "});
	setNumber("curRanking", arena.rangeNum);
	players.show(arena.playerList);
	// The index found here centres the list now and tells findOnRival later where to look.
	auto own = std::ranges::find_if(arena.playerList, isMine);
	if (own != arena.playerList.end())
		myIndex = int(own - arena.playerList.begin());
	centerRow(players.list(), myIndex);
}

void UI_fight::challenge(const ArenaPlayerRecord &rival)
{
	constexpr int seconds = 2;
	clearFightHooks();
	if (challenges.counts(seconds))
		request(SEND_ARENA, C_ARENA_CHALLENGE).i(rival.fightIndex).send();
	// A smaller number is a higher rank: for a player at 12 a rival at 7 sets this, and one at 15
	// clears it.
	isFightHigh = rival.range < account<MsgMatch>().rangeNum;
}

// Somebody may have passed him while he fought.
void UI_fight::recoverShow()
{
	if (!isFightHigh || tabs.chosen() != ladder)
		return;
	// Shows what the account holds at once, then asks for newer data. The order matters:
	// reloadPlayerList clears needRefresh and ask sets it again, and the other way round the
	// answer would be passed over.
	reloadPlayerList();
	ask(ladder);
}

// Who stands next above the player, or below the first of all.
Widget *UI_fight::findOnRival(std::string_view widgetName)
{
	// With the player in row 3 this is row 2; in row 0 nobody is above him, so row 1 serves. When
	// the list has no such row, the whole layer is searched.
	Widget *row = players.list().row(myIndex > 0 ? myIndex - 1 : 1);
	return row ? findWidget(*row, widgetName) : findWidget(*layer, widgetName);
}
