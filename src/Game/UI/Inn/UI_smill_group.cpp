/*
 * Lets the player choose a dinner partner from three tabs, one for each grade. showTab reports the
 * grade to MsgSmile, refreshes the badges and shows that grade's page, which addPage builds on the
 * first visit and which is kept afterwards. A tap on a partner sends the choice to the server and
 * closes the form.
 */
#include "Game/UI/Inn/UI_smill_group.h"

#include "Game/objs/Objects.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Favor.h"
#include "message/MsgSmile.h"
#include "message/Request.h"

// The order must match chBox1 to chBox3, newNum1 to newNum3 and the pages array, which all use the
// same index.
static constexpr int grades[] = {Quality_SS, Quality_S, Quality_A}; // by tab

static std::vector<IntimacyEntry> partnersOf(int quality)
{
	// A copy, so that erasing other grades leaves the account's list whole.
	std::vector<IntimacyEntry> partners = account<MsgSmile>().soldierList;
	std::erase_if(partners,
				  [=](const IntimacyEntry &entry) { return recordOrEmpty<CardCfg>(entry.id).quality != quality; });
	return partners;
}

void UI_smill_group::create()
{
	FullScreen::create();
	show("ui_smill_group", Above::nothing);
	beat(widget("heart"));
	int total = 0;
	for (int quality : grades)
		for (const IntimacyEntry &partner : partnersOf(quality))
			total += partner.level;
	setNumber("totleNum", total);
	widget("soldierScroll").visible = false; // the pages are copies of it
	on<FavorChanged>([this] { showNewcomers(); });
	tabs = Tabs(*layer, {"chBox1", "chBox2", "chBox3"}, [this](int tab) { showTab(tab); });
	tabs.select(0);
}

void UI_smill_group::showTab(int tab)
{
	// Comes before the badges are read, so that they show the counts it leaves.
	account<MsgSmile>().updateNewNum(grades[tab]);
	showNewcomers();
	for (auto &page : pages)
		if (page)
			page->visible = false;
	// A reference, so the page built below is stored in the array and found on the next visit.
	auto &page = pages[size_t(tab)];
	if (!page)
		page = Ref(addPage(grades[tab]));
	page->visible = true;
	setVisible("nobody", page->content.children().empty());
}

void UI_smill_group::showNewcomers()
{
	for (int tab = 0; tab < 3; tab++) {
		int count = account<MsgSmile>().newCards(grades[tab]);
		std::string badge = "newNum" + std::to_string(tab + 1);
		setNumber(badge, count);
		setVisible(badge, count > 0);
	}
}

ScrollView &UI_smill_group::addPage(int quality)
{
	constexpr int inRow = 5;
	constexpr float gapX = 5, gapY = 10;
	Widget &model = widget("soldierScroll"), &cell = widget("itemModel");
	auto &page = dynamic_cast<ScrollView &>(model.parent()->add(model.clone()));
	const std::vector<IntimacyEntry> partners = partnersOf(quality);
	// Rounds up: 11 partners give (11 + 4) / 5 = 3 rows, none give 0.
	int rows = (int(partners.size()) + inRow - 1) / inRow;
	// At least as high as the view, so that a few rows still begin at its top edge.
	float height = std::max(page.size.height, float(rows) * (cell.size.height + gapY) + gapY);
	page.setContentSize({page.size.width, height});
	for (int k = 0; k < int(partners.size()); k++) {
		const IntimacyEntry &partner = partners[size_t(k)];
		Widget &shown = dynamic_cast<Widget &>(page.content.add(cell.clone()));
		shown.visible = true;
		// Heights count from the bottom, so rows are placed downward from the full height. Partner
		// k = 7 lands in column 2 of row 1, two cell heights with their gaps below the top.
		shown.setBox({gapX + float(k % inRow) * (cell.size.width + gapX),
					  height - float(k / inRow + 1) * (cell.size.height + gapY), cell.size.width, cell.size.height});
		IconItem(createObj(TYPE_CARD, partner.id)).ResetWidget(::widget(shown, "icon"));
		::setText(shown, "soldierName", recordOrEmpty<CardCfg>(partner.id).name);
		::setNumber(shown, "level", partner.level);
		::onTap(shown, "icon", [this, id = partner.id] {
			// Nothing is changed locally; UI_smill seats the partner when an IntimacyRecord
			// arrives.
			request(SEND_FAVOR, C_CHANGE_CARD).i(id).send();
			closeForm();
		});
	}
	page.jumpToTop();
	return page;
}
