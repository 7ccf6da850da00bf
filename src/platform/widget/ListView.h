#pragma once

#include "platform/widget/ScrollView.h"

// Widgets one after another, downwards or to the right, with a gap that may be negative. It lays them out only when
// items come or go: between that, code may slide them about.
class ListView : public ScrollView
{
public:
	void setHorizontal(bool yes);
	void setGap(float points);

	Widget &append(std::shared_ptr<Widget> item);
	Widget &insertFirst(std::shared_ptr<Widget> item) { return insert(0, std::move(item)); }
	Widget &insert(int index, std::shared_ptr<Widget> item);
	void removeItem(int index);
	void removeLast() { removeItem(count() - 1); }
	void clear();

	// Rows are copies of this; `appendModel` adds one.
	void setItemModel(std::shared_ptr<Widget> item) { model = std::move(item); }
	void setItemModel(const std::string &layoutPath);
	Widget &appendModel();

	int count() const { return int(items.size()); }
	Widget *item(int index) const;			   // nothing when there is none
	int indexOf(const Node &nodeInItem) const; // -1 when it lies in none
	void layOut();							   // after an item changed its size
	void resize(Size newSize) override;

	float gap = 0;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<ListView>(); }
	void copyFrom(const Widget &model) override;
	void copyChildren(const Widget &model) override;
	void empty() override { clear(); }

private:
	std::vector<std::shared_ptr<Widget>> items;
	std::shared_ptr<Widget> model;
};
