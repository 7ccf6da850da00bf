/*
 * Sets widgets in a row or a column inside the scrolling content. "items" holds their order, while
 * "content" has them as child nodes, so both must change together. Changes to the list, the gap,
 * the direction or the size end in layOut, which works out the content size and then each item's
 * box afresh.
 */
#include "platform/widget/ListView.h"

#include "platform/widget/MyGui.h"

void ListView::setHorizontal(bool yes)
{
	setDirection(!yes, yes);
	layOut();
}

void ListView::setGap(float points)
{
	gap = points;
	layOut();
}

Widget &ListView::insert(int index, std::shared_ptr<Widget> item)
{
	Widget &added = *item;
	content.add(item);
	// An index out of range is held to the ends: with three items, 9 appends and -1 puts the item
	// first.
	items.insert(items.begin() + std::clamp(index, 0, count()), std::move(item));
	layOut();
	return added;
}

Widget &ListView::append(std::shared_ptr<Widget> item) { return insert(count(), std::move(item)); }

void ListView::removeItem(int index)
{
	if (index < 0 || index >= count())
		return;
	// This copy keeps the widget alive between leaving the list and being removed from its parent.
	auto item = items[size_t(index)];
	items.erase(items.begin() + index);
	item->remove();
	layOut();
}

void ListView::clear()
{
	// The list is emptied before the first widget is removed, so it holds no half-removed rows
	// meanwhile.
	auto all = std::move(items);
	items.clear();
	for (auto &item : all)
		item->remove();
	layOut();
}

void ListView::setItemModel(const std::string &layoutPath) { model = MyGui::createGui(layoutPath); }

// The model may be a hidden part of the screen.
Widget &ListView::appendModel()
{
	auto row = model ? model->clone() : std::make_shared<Widget>();
	row->visible = true;
	return append(std::move(row));
}

Widget *ListView::item(int index) const { return index < 0 || index >= count() ? nullptr : items[size_t(index)].get(); }

int ListView::indexOf(const Node &nodeInItem) const
{
	// Climbs from the node until an ancestor is an item, so a button deep in a row gives that
	// row's index.
	for (const Node *node = &nodeInItem; node; node = node->parent())
		for (int i = 0; i < count(); i++)
			if (items[size_t(i)].get() == node)
				return i;
	return -1;
}

void ListView::layOut()
{
	// An item may have been removed or taken elsewhere by itself.
	std::erase_if(items, [this](const auto &item) { return item->parent() != &content; });
	// Starting at -gap leaves one gap fewer than items: three of 100 with a gap of 10 give -10 +
	// 330 = 320.
	float total = items.empty() ? 0 : -gap;
	for (auto &item : items)
		total += (horizontal ? item->size.width : item->size.height) + gap;
	setContentSize(horizontal ? Size{std::max(total, size.width), size.height}
							  : Size{size.width, std::max(total, size.height)});
	// Heights count upwards, so a column starts at the top edge and subtracts: in a content 400
	// high, those three items lie at 300, 190 and 80.
	float along = horizontal ? 0 : content.size.height;
	for (auto &item : items) {
		Size own = item->size;
		if (horizontal) {
			item->setBox({along, (size.height - own.height) / 2, own.width, own.height});
			along += own.width + gap;
		} else {
			along -= own.height;
			item->setBox({(size.width - own.width) / 2, along, own.width, own.height});
			along -= gap;
		}
	}
}

void ListView::resize(Size newSize)
{
	ScrollView::resize(newSize);
	layOut();
}

void ListView::copyFrom(const Widget &original)
{
	ScrollView::copyFrom(original);
	auto &list = static_cast<const ListView &>(original);
	gap = list.gap;
	// The copy shares the model, which does no harm to either, as appendModel clones it for each
	// row.
	model = list.model;
}

void ListView::copyChildren(const Widget &original)
{
	auto &list = static_cast<const ListView &>(original);
	for (auto &item : list.items) {
		auto twin = item->clone();
		content.add(twin);
		items.push_back(std::move(twin));
	}
	layOut();
}
