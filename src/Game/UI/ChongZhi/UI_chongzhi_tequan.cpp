/*
 * Shows a page for each VIP level, with its privileges and a pack to buy. addPages makes all pages
 * as empty papers, and turned has fillPage build the contents of the current page and its
 * neighbours when they are first needed. `levels` holds the data for pages still to be filled, so
 * refreshForm must update it as well as the pages that are already built.
 */
#include "Game/UI/ChongZhi/UI_chongzhi_tequan.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Requests.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/ChongZhi/VipLine.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Shop/VipPackBoard.h"
#include "message/Changes.h"
#include "message/ids/Charge.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/PageView.h"
#include "platform/widget/TextLabel.h"

void UI_chongzhi_tequan::create()
{
	PopUp::create();
	show("ui_chongzhi_tequan");
	levels = given<VipPrivileges>();
	showVipLine(*layer);
	onTap("bt_chongzhi", [this] {
		// With the recharge board open already, closing this one is enough to return to it.
		if (GameUIManager::isOpen("UI_chongzhi"))
			closeForm();
		else
			requestRecharge();
	});
	addPages();
	// Looked up at each call, because the icon exists only after fillPage has built the page.
	findAs("tequan_pic", [this]() -> Widget * {
		Panel *page = pageView->page(levels.positing);
		return page ? findWidget(*page, "icon") : nullptr;
	});

	on<PlayerChanged>([this] { showVipLine(*layer); });
	on<VipPrivileges>([this](const VipPrivileges &news) { refreshForm(news); });
}

void UI_chongzhi_tequan::addPages()
{
	auto view = std::make_shared<PageView>();
	Widget &place = widget("showLayer");
	place.add(view, -1); // behind the arrows
	view->resize(place.size);
	pageView = view.get();
	// The index of a page is its VIP level, starting from 0.
	for (size_t level = 0; level < levels.vipGiftData.size(); level++) {
		auto paper = MyGui::createFrom({{"image", ""}, {"skin", "board/panel"}});
		paper->setBox({0, 0, place.size.width, place.size.height});
		Panel &page = view->addPage();
		page.name = "VIP" + std::to_string(level);
		page.add(paper);
	}
	// The page is set before the listener is added, so opening the board plays no sound of
	// turning; turned is called directly at the end instead.
	view->setPage(levels.positing);
	view->onTurn.add([this](int) {
		SoundManager::playSwitchEffect();
		turned();
	});
	for (auto [arrow, way] : {std::pair("arrowLeft", -1), {"arrowRight", 1}}) {
		onTap(arrow, [view = pageView, way] { view->scrollToPage(view->currentPage() + way); });
		// The arrow fades out and in for a second each, for as long as it exists.
		widget(arrow).run(forever(sequence(fadeOut(1), fadeIn(1))));
	}
	turned();
}

void UI_chongzhi_tequan::turned()
{
	int current = pageView->currentPage();
	// The neighbours are ready before the player scrolls to them. At page 0 this asks for -1 too,
	// which fillPage passes over for want of a page.
	for (int level : {current - 1, current, current + 1})
		fillPage(level);
	setVisible("arrowLeft", current > 0);
	// Of four pages the last has index 3, and 3 + 1 < 4 is false, so its right arrow goes.
	setVisible("arrowRight", current + 1 < pageView->pageCount());
}

// Used for a new page and for news alike. A negative state means bought, 1 can be bought, and
// anything else shows the usual caption on a disabled key.
static void showOffer(Widget &item, const VipPackRow &pack)
{
	setText(item, "btn_buy", pack.buy_state < 0 ? "已购买" : "购买");
	setEnabled(item, "btn_buy", pack.buy_state == 1);
	setText(item, "text_tips", pack.str_tips);
}

static void showPrivileges(ScrollView &scroll, const std::string &text)
{
	constexpr float width = 550, letters = 25;
	auto label = std::make_shared<TextLabel>("", letters, rgb(0x7d0000));
	label->setArea(width);
	label->setMarkup(text);
	// The content is at least as high as the view, so that a short text starts at the top: 120 in
	// a view of 300 stands at 180, while 500 stands at 0.
	float height = std::max(label->textSize().height, scroll.size.height);
	scroll.setContentSize({scroll.size.width, height});
	label->setBox({10, height - label->textSize().height, width, label->textSize().height});
	scroll.content.add(label);
	scroll.jumpToTop();
}

// A level without a text stays an empty page.
void UI_chongzhi_tequan::fillPage(int level)
{
	const auto &texts = tables().chongZhi.tequan_desc;
	Panel *page = pageView->page(level);
	// "showItem" marks a page that is filled, so turning back to it doesn't build it twice.
	if (!page || level >= int(texts.size()) || page->childByName("showItem"))
		return;
	// There is a page for each entry of vipGiftData, so a level with a page is a valid index.
	const VipPackRow &pack = levels.vipGiftData[size_t(level)];
	std::string vip = "VIP" + std::to_string(level);
	auto item = MyGui::createGui("ui_tequan_item");
	item->name = "showItem";
	page->add(item);

	// A negative type stands for a pack without an object to show.
	fillObject(*item, pack.buy_itemtype >= 0 ? createObj(pack.buy_itemtype, pack.buy_itemid) : nullptr,
			   {.icon = "icon"});
	::setText(*item, "giftInfo", vip + "尊享礼包");
	::setNumber(*item, "price0", pack.buy_yuan);
	::setNumber(*item, "price1", pack.buy_xian);
	::setText(*item, "title", vip + "尊贵特权");
	showPrivileges(::widget<ScrollView>(*item, "textScroll"), texts[size_t(level)]);
	showOffer(*item, pack);
	::onTap(*item, "icon", lead("UI_shop_giftView", PackContents{level, pack.items}));
	::onTap(*item, "btn_buy", [level, pack] { offerVipPack(level, pack, C_CHARGE_SHOW_TEQUAN_GET); });
}

// The player stays at the page that he is on.
void UI_chongzhi_tequan::refreshForm(const VipPrivileges &news)
{
	// News may bring more or fewer levels than there are pages; only those in both are taken.
	size_t count = std::min(levels.vipGiftData.size(), news.vipGiftData.size());
	for (size_t level = 0; level < count; level++) {
		// Stored even when the page isn't filled yet, since fillPage reads it from here later.
		levels.vipGiftData[level] = news.vipGiftData[level];
		// On a filled page only the buying key and the tip change; price, icon and text stay as
		// they were built.
		if (Node *item = pageView->page(int(level))->childByName("showItem"))
			showOffer(static_cast<Widget &>(*item), news.vipGiftData[level]);
	}
}
