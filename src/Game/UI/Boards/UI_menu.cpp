/*
 * Builds a column of buttons from a list of captions and functions. createFamilyMenu packs both
 * into a Menu, which create takes out again and passes to createMenu; opened without one, the
 * board keeps its bare layout.
 */
#include "Game/UI/Boards/UI_menu.h"

#include "platform/widget/MyGui.h"

namespace {
struct Menu
{
	std::string title;
	std::vector<MenuEntry> entries;
};
}

void UI_menu::create()
{
	PopUp::create();
	show("ui_menu");
	if (auto *menu = ifGiven<Menu>())
		createMenu(menu->title, menu->entries);
}

// The board grows with its buttons; its title and its close button keep to the upper edge.
void UI_menu::createMenu(const std::string &title, const std::vector<MenuEntry> &entries)
{
	constexpr float row = 80, aboveRows = 50, firstRow = 110;
	setText("title", title);
	Widget &board = widget("bg");
	Rect box = board.box();
	// Three entries on a board 100 high give 3 * 80 + 100 + 50 = 390.
	float height = float(entries.size()) * row + box.height + aboveRows;
	// Lowered by half of what it gains, so the middle of the board stays in place.
	board.setBox({box.x, box.y - (height - box.height) / 2, box.width, height});
	for (size_t i = 0; i < entries.size(); i++) {
		const std::string &caption = entries[i].buttonName;
		auto button = MyGui::createFrom({{"button", caption}, {"skin", "button/menu-row"}, {"text", caption}});
		board.add(button);
		Size size = button->size;
		// Heights count from the lower edge: on a board 390 high the first row has its middle at
		// 280, the second at 200.
		button->setBox({(box.width - size.width) / 2, height - firstRow - float(i) * row - size.height / 2, size.width,
						size.height});
		// The button keeps its own copy of the function. It must not be empty, as it is called
		// without a check, and it runs while the menu is still open.
		button->onTap([this, act = entries[i].func] {
			act();
			closeForm();
		});
	}
}

void createFamilyMenu(const std::string &title, const std::vector<MenuEntry> &entries)
{
	open("UI_menu", Menu{title, entries});
}
