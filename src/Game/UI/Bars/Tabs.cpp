#include "Game/UI/Bars/Tabs.h"

#include "engine/SoundManager.h"
#include "platform/widget/Lookup.h"

Tabs::Tabs(Node &screen, const std::vector<Tab> &tabs, std::function<void(int)> onSelect) : row(std::make_shared<Row>())
{
	row->onSelect = std::move(onSelect);
	for (int i = 0; i < int(tabs.size()); i++) {
		auto &box = widget<CheckBox>(screen, tabs[i].box);
		row->boxes.emplace_back(box);
		row->captions.emplace_back(tabs[i].captionWhenOff.empty() ? nullptr
																  : findWidget(screen, tabs[i].captionWhenOff));
		box.onTap([row = std::weak_ptr(row), i] {
			if (auto tabs = row.lock())
				tabs->choose(i);
		});
		box.onChange.add([&box](bool) { box.setSelected(!box.touchable); }); // a tap flips the box once more
	}
}

void Tabs::select(int tab) const
{
	if (row)
		row->choose(tab);
}

void Tabs::Row::choose(int tab)
{
	SoundManager::playSwitchEffect();
	chosen = tab;
	for (int i = 0; i < int(boxes.size()); i++) {
		bool isChosen = i == tab;
		if (auto *box = static_cast<CheckBox *>(boxes[i].get())) {
			box->setSelected(isChosen);
			box->touchable = !isChosen;
		}
		if (captions[i])
			captions[i]->visible = !isChosen;
	}
	onSelect(tab);
}
