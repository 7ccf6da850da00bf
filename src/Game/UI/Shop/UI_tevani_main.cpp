/*
 * Runs a shop screen whose goods come by message. create prepares an empty list and the listeners,
 * then asks for the goods; the answer arrives as MysteryShopFilled, and refresh redraws list,
 * refresh price and countdown. A purchase redraws just the list and a change of currency just the
 * purse. The goods are read from the account each time, so the account has to be up to date when
 * the news arrives.
 */
#include "Game/UI/Shop/UI_tevani_main.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Looks.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/MysteryShop.h"
#include "message/Request.h"
#include "platform/base/Random.h"

enum Asked
{
	ByThePlayer = 1,
	ForNewGoods = 2,
};

static void showPrice(Widget &row, const MysteryGoods &good)
{
	static const std::map<int, std::pair<const char *, int>> currencies = {
		{TYPE_GOLD, {"银币", icon_yinbi}},
		{TYPE_PGOLD, {"金币", icon_jinbi}},
		{TYPE_PRES, {"威望", icon_gouyu}},
		{TYPE_SOULP, {"勾玉", icon_gouyu}},
	};
	// A price type outside the table leaves name and picture empty, while the number is still
	// shown.
	auto currency = currencies.find(good.priceType);
	bool known = currency != currencies.end();
	setText(row, "sourceName", known ? currency->second.first : "");
	setPicture(row, "sourceImage", known ? iconResPath[size_t(currency->second.second)] : "");
	setNumber(row, "sourceNum", good.priceNum);
}

static void fill(Widget &row, const MysteryGoods &good, int index)
{
	fillObject(row, createObj(good.itemType, good.itemId), {.icon = "icon", .name = "itemName", .details = true});
	setText(row, "itemNum", good.num > 1 ? std::to_string(good.num) : "");
	showPrice(row, good);
	setVisible(row, "btn_exchange", good.excgNum == 0);
	setVisible(row, "hasExchange", good.excgNum != 0);
	// The request names the good by its row index alone, so the rows have to keep the order of
	// goodsForm.
	onTap(row, "btn_exchange", [index] { request(SEND_TEVANI, C_MYSTERYSHOP_CLICK_BUY).i(index).send(); });
}

void UI_tevani_main::create()
{
	FullScreen::create();
	show("ui_tevani_main", Above::nothing);
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg5.jpg", 100);
	SoundManager::playEffect("sound/module/tevani_shop.mp3", true);
	goods = Rows<MysteryGoods>(*this, "listLayer", "ui_tevani_shopItem", fill);
	goods.whenEmpty("阿岚正在换货，别偷看");
	// Puts up the text for an empty list until the first answer comes.
	goods.show({});
	onTap("btn_resolve", lead("UI_resolve"));
	onTap("btn_refresh", [] { request(SEND_TEVANI, C_MYSTERYSHOP_CLICK_UPDATE).i(ForNewGoods).send(); });

	// The listeners are set before the request goes out, so that its answer finds them.
	on<MysteryShopFilled>([this](const MysteryShopFilled &news) { refresh(news); });
	on<MysteryGoodsBought>([this] { goods.show(account<MsgMysteryShop>().goodsForm); });
	on<CurrencyChanged>([this] { showPurse(); });
	showPurse();
	auto askForGoods = [] { request(SEND_TEVANI, C_MYSTERYSHOP_REQ_FORM).i(ByThePlayer).send(); };
	on<LoggedInAnew>(askForGoods);
	askForGoods();
}

void UI_tevani_main::showPurse()
{
	setNumber("moneyNum", player().m_money);
	setNumber("gouyuNum", player().m_Soulpoint);
}

void UI_tevani_main::refresh(const MysteryShopFilled &news)
{
	// exchange hands back the old value and clears the flag: the first filling is silent, later
	// ones sound.
	if (!std::exchange(firstRefresh, false))
		SoundManager::playEffect("sound/uiEffect/common_shop_refresh_success.mp3");
	goods.show(account<MsgMysteryShop>().goodsForm);
	ListEffect(goods.list());
	setNumber("curNum", news.curNum);
	constexpr float gap = 5;
	Widget &times = widget("text3");
	Rect number = widget("curNum").box();
	// Shifts the text so that it begins 5 behind the number, whose width changes with its digits;
	// hence it is measured after curNum is set. A number ending at 130 and a text beginning at 120
	// give a shift of 15.
	times.at.x += number.x + number.width + gap - times.box().x;
	setText("needResNum", std::to_string(news.refreshPrice) + "金币");
	if (news.refreshTime >= 0) // else the countdown goes on
		countDown(widget("leftTime"), news.refreshTime);
	leanIn();
}

// She comes round the shelf anew each time, now and then with another face.
void UI_tevani_main::leanIn()
{
	Widget &keeper = widget("tevaniImage");
	std::string face = randomBetween(0, 10) <= 8 ? "tevani1" : "tevani3";
	keeper.setPicture("UIRes/UIProject/UI_res/UI_peopleImage/" + face + ".png");
	// A slide from the last refresh may still be running and would pull against the new one.
	keeper.stopActions();
	keeper.at.x = -160;
	keeper.run(moveTo(0.2f, {80, keeper.at.y}));
}
