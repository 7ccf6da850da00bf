/*
 * Shows three groups of cards as pages of portraits under three tabs. Choosing a tab leads to
 * showView, which hides the other views, builds the tab's PageView on first use and has fillPages
 * put faces on it; each turn of a page calls fillPages again. The pools table and the views share
 * the tab's index, so their order has to agree with the order of the check boxes.
 */
#include "Game/UI/Shop/UI_shop_enlistView.h"

#include "engine/SoundManager.h"
#include "Game/objs/Card.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/widget/Image.h"
#include "platform/widget/TextLabel.h"

constexpr int perPage = 15, perRow = 5;

namespace {
struct Pool
{
	const char *text;
	const std::vector<int> &(*cards)();
};
}
static const Pool pools[] = {
	{"使用金组招募可随机获得下列一名小伙伴", getCardViewJin},
	{"使用银组招募可随机获得下列一名小伙伴", getCardViewYin},
	{"使用铜组招募可随机获得下列一名小伙伴", getCardViewTong},
};

void UI_shop_enlistView::create()
{
	PopUp::create();
	show("ui_shop_EnlistView");
	tabs = {*layer, {"chBox1", "chBox2", "chBox3"}, [this](int tab) { showView(tab); }};
	tabs.select(0);
}

void UI_shop_enlistView::showView(int tab)
{
	setText("showText", pools[tab].text);
	for (auto &view : views)
		if (view)
			view->visible = false;
	if (!views[size_t(tab)]) {
		Widget &place = widget("showLayer");
		auto &view = place.make<PageView>();
		view.resize(place.size);
		// Rounds up: 31 cards add pages at 0, 15 and 30, so three; an empty list adds none.
		for (size_t done = 0; done < pools[tab].cards().size(); done += perPage)
			view.addPage();
		view.onTurn.add(owner(), [this, tab](int) {
			SoundManager::playSwitchEffect();
			fillPages(tab);
			showPageNumber();
		});
		views[size_t(tab)] = Ref(view);
		fillPages(tab);
	}
	views[size_t(tab)]->visible = true;
	showPageNumber();
}

static void addFace(Panel &page, int cell, int cardId)
{
	if (!getCardCfg(cardId))
		return;
	auto card = std::make_shared<Card>();
	card->setDataId(cardId);
	auto &face = page.make<Image>(card->getIcon());
	// Cell 7 is column 2 of row 1: x is 50 + 220 = 270, and y is 210 below the page's upper edge.
	face.at = {50 + float(cell % perRow) * 110, page.size.height - 70 - float(cell / perRow) * 140};
	face.onTap([card] { open("UI_team_soldierShow", ShownObject{card}); });
	auto &name = face.make<TextLabel>(card->getName(), 20.0f, qualityColor(card->getQuality()));
	name.setTextStroke(2, rgb(0x2a1a24));
	name.anchor = {0.5f, 0.5f};
	name.at = {0, -58};
}

// The page in view and its neighbours, which a finger already pulls in; what was filled stays.
void UI_shop_enlistView::fillPages(int tab)
{
	PageView &view = *views[size_t(tab)];
	const std::vector<int> &cards = pools[tab].cards();
	for (int index = view.currentPage() - 1; index <= view.currentPage() + 1; index++) {
		Panel *page = view.page(index);
		// The neighbour may lie before the first page or behind the last. A page with children was
		// filled earlier, and filling it again would double its faces.
		if (!page || !page->children().empty())
			continue;
		for (int cell = 0; cell < perPage && index * perPage + cell < std::ssize(cards); cell++)
			addFace(*page, cell, cards[size_t(index * perPage + cell)]);
	}
}

void UI_shop_enlistView::showPageNumber()
{
	// Needs the chosen tab's view to exist, which is why showView builds it before calling this.
	const PageView &view = *views[size_t(tabs.chosen())];
	setText("curText", std::to_string(view.currentPage() + 1) + "/" + std::to_string(view.pageCount()));
}
