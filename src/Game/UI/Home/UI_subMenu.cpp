/*
 * Unfolds a menu whose key, layout, entries and callback all come from the SubMenu it was opened
 * with. The entries are wired once; their red dots are drawn at the start and again on each
 * RedDotsChanged.
 */
#include "Game/UI/Home/UI_subMenu.h"

#include "Game/UI/Art/Marks.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/MsgChongZhi.h"
#include "message/RedDots.h"

void UI_subMenu::create()
{
	PopUp::create();
	auto *asked = ifGiven<SubMenu>();
	// Without a key to unfold from, the form closes before menu is set, and must return because
	// the later steps dereference it.
	if (!asked || !asked->targetWidget) {
		closeForm();
		return;
	}
	menu = &unfold(*asked->targetWidget, asked->json, {1, 1}); // to the lower left
	addEntries();
	on<RedDotsChanged>([this] { showDots(); });
	showDots();
}

void UI_subMenu::addEntries()
{
	const SubMenu asked = given<SubMenu>();
	for (size_t i = 0; i < asked.widgetTagName.size(); i++) {
		Widget &entry = ::widget(*menu, asked.widgetTagName[i]);
		entry.onTap([act = asked.buttonFunc, number = int(i) + 1] { act(number); });
	}
	// The second entry goes only after all are numbered, so the third still reports 3. The board
	// loses 120 in width: 500 becomes 380.
	if (!account<MsgChongZhi>().isShowServerBtn && asked.widgetTagName.size() > 1) {
		::widget(*menu, asked.widgetTagName[1]).remove();
		menu->resize({menu->size.width - 120, menu->size.height});
	}
}

// On each entry, and on the key while one is lit.
void UI_subMenu::showDots()
{
	static const RedDot dots[] = {RD_GIFT_LOGIN, RD_GIFT_SERVER, RD_GIFT_LEVEL, RD_GIFT_TEMP};
	const std::vector<std::string> entries = given<SubMenu>().widgetTagName;
	bool any = false;
	// Dots and entries are paired by position, up to the shorter of the two lists.
	for (size_t i = 0; i < std::min(entries.size(), std::size(dots)); i++) {
		bool lit = account<RedDots>().lit(dots[i]);
		showRedPoint(lit, findWidget(*menu, entries[i]));
		any |= lit;
	}
	showRedPoint(any, raisedKey);
}
