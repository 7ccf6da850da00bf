/*
 * Shows a long list with widgets for little more than the rows in view. measure() gives the
 * content the length of all rows; showRows() moves rows out of view to `spare` and has takeRow()
 * reuse them, or clone the model, for indexes that lack one. Listeners are called through tell()
 * and may change the list meanwhile: while `showing` is set, showRows() just notes in `again` that
 * another pass is wanted.
 */
#include "platform/widget/UIListViewExTwo.h"

#include "platform/widget/MyGui.h"

// ---- what it shows ----

void UIListViewExTwo::setItemModel(const std::string &layoutPath) { setItemModel(MyGui::createGui(layoutPath)); }

void UIListViewExTwo::setItemModel(std::shared_ptr<Widget> row)
{
	// An empty range keeps no row, so all go to `spare` and are removed with it: they were cloned
	// from the old model.
	dropRows(0, 0);
	for (auto &widget : spare)
		widget->remove();
	spare.clear();
	if (model)
		rowCount = 0; // what filled the old rows knows nothing of the new ones
	model = std::move(row);
	refreshView();
}

void UIListViewExTwo::setListExTwoListener(Listener function)
{
	// Shared, so that tell() can hold on to the function while a call replaces it.
	listener = std::make_shared<Listener>(std::move(function));
	updateAll();
}

void UIListViewExTwo::onFill(std::function<void(Widget &, int)> function)
{
	setListExTwoListener([function = std::move(function)](UIListViewExTwo &, int event, int index, Widget &row) {
		if (event == fillRow)
			function(row, index);
	});
}

void UIListViewExTwo::onRowShown(std::function<void(Widget &, int)> function)
{
	setListExTwoListener(
		[before = listener, function = std::move(function)](UIListViewExTwo &list, int event, int index, Widget &row) {
			// The earlier listener still runs, and runs first. A later onFill() replaces the whole
			// chain.
			if (before)
				(*before)(list, event, index, row);
			if (event == rowCameIntoView)
				function(row, index);
		});
}

void UIListViewExTwo::setCount(int count)
{
	rowCount = std::max(0, count);
	measure();
	updateAll();
}

void UIListViewExTwo::updateAll()
{
	if (showing) {
		again = true;
		return;
	}
	// Copied, since showRows() and the listener change `rows`. New rows were filled when taken, so
	// the loop fills those that stood before and still have their widget.
	auto before = rows;
	showRows();
	for (const Row &row : before)
		if (this->row(row.index) == row.widget.get())
			tell(fillRow, row);
}

void UIListViewExTwo::refreshView()
{
	measure();
	showRows();
}

// Calls the listener; it may close the list, or take its rows away.
void UIListViewExTwo::tell(int event, const Row &row)
{
	// Keeps the list alive during the call.
	auto self = shared_from_this();
	if (auto function = listener; function && !dead() && !row.widget->dead())
		(*function)(*this, event, row.index, *row.widget);
}

// ---- where the rows are ----

float UIListViewExTwo::step() const
{
	if (!model)
		return 1;
	// At least 1, because showRows() divides by it.
	return std::max(1.0f, (horizontal ? model->size.width : model->size.height) + margin);
}

// Gives the content the length of all rows and puts those in view where they now belong.
void UIListViewExTwo::measure()
{
	// Nothing is laid out between the new size and the new places of the rows. The old value comes
	// back at the end, as a fill may call this in the middle of a pass.
	bool outer = std::exchange(showing, true);
	// No margin follows the last row: 5 rows of 50 with margin 10 take 5 * 60 - 10 = 290.
	float total = rowCount > 0 && model ? float(rowCount) * step() - margin : 0;
	setContentSize(horizontal ? Size{std::max({total, size.width, least.width}), size.height}
							  : Size{size.width, std::max({total, size.height, least.height})});
	for (const Row &row : rows)
		place(row, false);
	showing = outer;
}

void UIListViewExTwo::place(const Row &row, bool isNew)
{
	Size own = row.widget->size;
	float along = float(row.index) * step();
	Point before = row.widget->at;
	if (horizontal)
		row.widget->setBox({along, (size.height - own.height) / 2, own.width, own.height});
	else
		row.widget->setBox(
			{(size.width - own.width) / 2, content.size.height - along - own.height, own.width, own.height});
	// A row that is sliding in from the side is left to it.
	if (!isNew && !horizontal && row.widget->acting())
		row.widget->at.x = before.x;
}

void UIListViewExTwo::dropRows(int first, int last)
{
	std::erase_if(rows, [&](const Row &row) {
		if (row.index >= first && row.index < last)
			return false;
		row.widget->stopActions();
		// A spare row stays a hidden child of the content, which is why takeRow() adds clones
		// alone.
		row.widget->visible = false;
		spare.push_back(row.widget);
		return true;
	});
}

void UIListViewExTwo::takeRow(int index)
{
	std::shared_ptr<Widget> widget;
	if (spare.empty()) {
		widget = model->clone();
		content.add(widget);
	} else {
		widget = std::move(spare.back());
		spare.pop_back();
	}
	// A listener may have switched the row off for its former index.
	widget->visible = widget->enabled = true;
	Row row{index, widget};
	// Entered before the listener is told, so row() and indexOf() already find it.
	rows.push_back(row);
	place(row, true);
	tell(fillRow, row);
	tell(rowCameIntoView, row);
}

// Gives rows that went out of view to indexes that came into it. A fill may scroll or resize the list: then once more.
void UIListViewExTwo::showRows()
{
	again = true;
	if (showing || !model || dead())
		return;
	showing = true;
	// The limit of 8 ends a fill that scrolls the list each time.
	for (int pass = 0; again && pass < 8 && !dead(); pass++) {
		again = false;
		float from = horizontal ? -content.at.x : content.size.height + content.at.y - size.height;
		float length = horizontal ? size.width : size.height;
		// With step 60, margin 10 and a view of 300 that starts at 60, this gives 1 and `last`
		// gives 6: rows 1 to 5. Adding the margin drops a row as soon as just the gap after it is
		// left in view.
		int first = std::clamp(int(std::floor((from + margin) / step())), 0, rowCount);
		int last = std::clamp(int(std::ceil((from + length) / step())), first, rowCount);
		dropRows(first, last);
		// rowCount is read anew each time, as a fill may lower it.
		for (int index = first; index < std::min(last, rowCount) && !dead(); index++)
			if (!row(index))
				takeRow(index);
	}
	showing = false;
}

Widget *UIListViewExTwo::row(int index) const
{
	for (const Row &row : rows)
		if (row.index == index)
			return row.widget.get();
	return nullptr;
}

int UIListViewExTwo::indexOf(const Node &nodeInRow) const
{
	for (const Node *node = &nodeInRow; node; node = node->parent())
		for (const Row &row : rows)
			if (row.widget.get() == node)
				return row.index;
	return -1;
}

void UIListViewExTwo::showRow(int index)
{
	Point offset = this->offset();
	float along = float(index) * step(), length = step() - margin;
	if (horizontal) {
		// Scrolls no further than needed: for a view of 300 and a row of 50 at 600, offsets from
		// -600 to -350 show it whole, so 0 becomes -350 and -400 stays.
		offset.x = std::clamp(offset.x, -along, -along + std::max(0.0f, size.width - length));
	} else {
		float low = content.size.height - along - length;
		offset.y = std::clamp(offset.y, -low, -low + std::max(0.0f, size.height - length));
	}
	setOffset(offset);
}

// ---- how it is set up ----

void UIListViewExTwo::setDirection(Direction direction)
{
	ScrollView::setDirection(direction == Direction::vertical, direction == Direction::horizontal);
	refreshView();
}

void UIListViewExTwo::setItemsMargin(float points)
{
	margin = points;
	refreshView();
}

void UIListViewExTwo::setInnerContainerSize(Size newSize)
{
	least = newSize;
	refreshView();
}

void UIListViewExTwo::resize(Size newSize)
{
	// Holds back showRows() until the new size is measured in refreshView().
	bool outer = std::exchange(showing, true);
	ScrollView::resize(newSize);
	showing = outer;
	refreshView();
}

void UIListViewExTwo::pressed(Point where)
{
	ScrollView::pressed(where);
	// A touch between rows leaves `selected` as it was.
	for (const Row &row : rows)
		if (row.widget->ownRect().contains(row.widget->fromWindow(where)))
			selected = row.index;
}

void UIListViewExTwo::copyFrom(const Widget &original)
{
	ScrollView::copyFrom(original);
	auto &list = static_cast<const UIListViewExTwo &>(original);
	// The model is shared, not cloned. Rows are not taken over: refreshView() makes the copy's
	// own, and the listener stays behind.
	model = list.model, margin = list.margin, least = list.least;
	rowCount = list.rowCount;
	refreshView();
}
