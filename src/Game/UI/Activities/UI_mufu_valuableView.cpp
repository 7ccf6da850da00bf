/*
 * Shows prizes by tab and page and puts off the work until it is needed: a tab gets its view with
 * empty pages when it is first chosen, and a page gets its icons when it is first shown. Both a
 * choice of tab and a turn of the page end in showPage, which also sets the arrows and the page
 * number. The views' handlers keep references into `all`, so that has to be filled before the
 * first tab is chosen and to last as long as the views.
 */
#include "Game/UI/Activities/UI_mufu_valuableView.h"

#include "engine/SoundManager.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/PageView.h"

constexpr int columns = 4, perPage = 12;

void UI_mufu_valuableView::create()
{
	PopUp::create();
	show("ui_activity_valuableView");
	all = given<HuntPrizes>();
	for (const char *arrow : {"arrowLeft", "arrowRight"})
		widget(arrow).run(forever(sequence(fadeOut(1), fadeIn(1))));
	tabs = {*layer, {"chBox1", "chBox2", "chBox3"}, [this](int tab) { showTab(tab); }};
	tabs.select(0);
}

void UI_mufu_valuableView::showTab(int tab)
{
	static const char *const titles[] = {"[c 0xFF00FF]极品宝藏", "[c 0x00FFFF]稀有宝藏", "[c 0xFFFFFF]普通宝藏"};
	const Rewards *const prizes[] = {&all.data_hanjian, &all.data_xiyou, &all.data_putong};
	setMarkup("showText", titles[tab]);
	// A reference to the slot, so that the assignment below keeps the new view in `views`.
	PageView *&view = views[size_t(tab)];
	if (!view)
		view = &addPages(*prizes[tab]);
	for (PageView *each : views)
		if (each)
			each->visible = each == view;
	showPage(*view, *prizes[tab]);
}

PageView &UI_mufu_valuableView::addPages(const Rewards &prizes)
{
	Widget &place = widget("showLayer");
	auto &view = place.make<PageView>();
	view.resize(place.size);
	// One page for each dozen begun: 25 prizes start pages at 0, 12 and 24, which makes three.
	for (size_t first = 0; first < prizes.size(); first += perPage)
		view.addPage();
	view.onTurn.add([this, &view, &prizes](int) {
		SoundManager::playSwitchEffect();
		showPage(view, prizes);
	});
	return view;
}

static void fillPage(Panel &page, const Rewards &prizes, size_t first)
{
	for (size_t i = 0; i < perPage && first + i < prizes.size(); i++) {
		auto icon = MyGui::createGui("ui_activity_awardIcon");
		// Columns are 145 apart and rows 130, counted from the top: icon 5 is in column 1 of row
		// 1, so at x = 150 and y = height - 260.
		icon->at = {5 + 145 * float(i % columns), page.size.height - 130 - 130 * float(i / columns)};
		fillObject(*icon, createObj(prizes[first + i].type, prizes[first + i].id),
				   {.icon = "icon", .name = "name", .details = true});
		setVisible(*icon, "num", false);
		page.add(icon);
	}
}

// Fills the page at its first sight.
void UI_mufu_valuableView::showPage(PageView &view, const Rewards &prizes)
{
	int current = view.currentPage(), count = view.pageCount();
	if (Panel *page = view.page(current); page && page->children().empty())
		fillPage(*page, prizes, size_t(current) * perPage);
	setText("curText", std::to_string(current + 1) + "/" + std::to_string(count));
	setVisible("arrowLeft", current > 0);
	setVisible("arrowRight", current + 1 < count);
}
