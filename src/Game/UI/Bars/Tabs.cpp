/*
 * Keeps a row of check boxes with one chosen, and tells a callback which. A tap or select ends in
 * Row::choose, which sets the boxes first and calls onSelect last; with pages, that callback
 * builds and swaps them. The boxes hold the row weakly, so taps do nothing once the last Tabs that
 * shares it is gone.
 */
#include "Game/UI/Bars/Tabs.h"

#include "engine/SoundManager.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/TextLabel.h"

Tabs::Tabs(Node &screen, const std::vector<std::string> &boxes, std::function<void(int)> onSelect)
	: row(std::make_shared<Row>())
{
	row->onSelect = std::move(onSelect);
	for (int i = 0; i < int(boxes.size()); i++) {
		auto &box = widget<CheckBox>(screen, boxes[size_t(i)]);
		row->boxes.emplace_back(box);
		box.onTap([row = std::weak_ptr(row), i] {
			if (auto tabs = row.lock())
				tabs->choose(i);
		});
		box.onChange.add([&box](bool) { box.setSelected(!box.touchable); }); // a tap flips the box once more
	}
}

// Shows the page of a tab, which is built when it is first asked for, and hides the others.
static std::function<void(int)> showPage(Tabs::Pages pages)
{
	return [built = std::vector<Ref<Node>>(pages.size()), pages](int tab) mutable {
		// The built pages are all hidden before one is shown, so two tabs may share a page. A
		// maker that gives null is asked again next time.
		for (auto &page : built)
			if (page)
				page->visible = false;
		Ref<Node> &page = built[size_t(tab)];
		if (!page)
			page = Ref(pages[size_t(tab)]());
		if (page)
			page->visible = true;
	};
}

Tabs::Tabs(Node &screen, const std::vector<std::string> &boxes, Pages pages)
	: Tabs(screen, boxes, showPage(std::move(pages)))
{
}

void Tabs::select(int tab) const
{
	// An index out of range is ignored, and so is a call on a Tabs that was made without boxes.
	if (row && tab >= 0 && tab < int(row->boxes.size()))
		row->choose(tab);
}

static void showOtherCaption(const CheckBox &box, bool shown)
{
	for (auto &child : box.children())
		if (dynamic_cast<TextLabel *>(child.get()))
			child->visible = shown;
}

void Tabs::Row::choose(int tab)
{
	SoundManager::playSwitchEffect();
	// Set before onSelect runs, so the callback already reads the new tab from chosen().
	chosen = tab;
	for (int i = 0; i < int(boxes.size()); i++) {
		CheckBox *box = boxes[size_t(i)].get();
		if (!box)
			continue;
		box->setSelected(i == tab);
		box->touchable = i != tab;
		showOtherCaption(*box, i != tab);
	}
	onSelect(tab);
}
