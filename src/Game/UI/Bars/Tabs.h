#pragma once

#include "platform/widget/CheckBox.h"

// Boxes of which one is always chosen. The chosen one takes no touch; on each of the others stands its yellow caption.
//
//	tabs = Tabs(*layer, {{"check_soldier", "textYellow1"}, {"check_soldierPiece", "textYellow2"}},
//				[this](int tab) { showTab(tab); });
//	tabs.select(0);
class Tabs
{
public:
	struct Tab
	{
		std::string box;
		std::string captionWhenOff = {}; // a label of the layout, or none
	};

	Tabs() = default;
	Tabs(Node &screen, const std::vector<Tab> &tabs, std::function<void(int tab)> onSelect);

	void select(int tab) const; // counted from 0
	int chosen() const { return row ? row->chosen : -1; }

private:
	struct Row
	{
		std::vector<Ref<Widget>> boxes, captions;
		std::function<void(int)> onSelect;
		int chosen = -1;

		void choose(int tab);
	};
	std::shared_ptr<Row> row;
};
