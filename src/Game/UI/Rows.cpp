#include "Game/UI/Rows.h"

#include "platform/widget/TextLabel.h"

// The list may have shown something else before: its rows go before the new ones are laid out.
UIListViewExTwo &virtualList(Node &root, std::string_view place, const std::string &row,
							 std::function<void(Widget &row, int index)> fill)
{
	Widget &widget = ::widget(root, place);
	auto *list = dynamic_cast<UIListViewExTwo *>(&widget);
	if (!list) {
		list = &widget.make<UIListViewExTwo>();
		list->resize(widget.size);
	}
	list->setCount(0);
	list->setItemModel(row);
	list->onFill(std::move(fill));
	return *list;
}

void showEmptyLine(Widget &list, const std::string &line)
{
	const std::string name = "emptyLine";
	if (Node *before = list.childByName(name))
		before->remove();
	if (line.empty())
		return;
	auto &label = list.make<TextLabel>(line, 26.0f, rgb(0xfff3d6));
	label.name = name;
	label.setTextStroke(2, rgb(0x2a1a24));
	label.setAlign(Align::center, Align::center);
	label.setBox({20, 0, list.size.width - 40, list.size.height});
}
