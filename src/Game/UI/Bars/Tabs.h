#pragma once

#include "platform/widget/CheckBox.h"

// Boxes of which one is always chosen. The chosen one takes no touch; each of the others shows the second caption that
// lies in it.
//
//	tabs = Tabs(*layer, {"check_soldier", "check_soldierPiece"}, [this](int tab) { showTab(tab); });
//	tabs.select(0);
//
// Tabs that differ in more than the records of a list have pages. Each is built when it is first shown, and is as the
// player left it when they come back:
//
//	tabs = Tabs(*layer, {"chBox_pub", "chBox_item"}, {[this] { return &showInn(); }, [this] { return &showGoods(); }});
//	tabs.select(given<FirstTab>().tab);
class Tabs
{
public:
	using Pages = std::vector<std::function<Node *()>>;

	Tabs() = default;
	Tabs(Node &screen, const std::vector<std::string> &boxes, std::function<void(int tab)> onSelect);
	Tabs(Node &screen, const std::vector<std::string> &boxes, Pages pages);

	void select(int tab) const; // counted from 0
	int chosen() const { return row ? row->chosen : -1; }

private:
	struct Row
	{
		std::vector<Ref<CheckBox>> boxes;
		std::function<void(int)> onSelect;
		int chosen = -1;

		void choose(int tab);
	};
	std::shared_ptr<Row> row;
};
