#pragma once

#include "platform/widget/ScrollView.h"

// A list of any length in which only the rows in view exist. They are used again for other indexes, so the function
// that fills a row sets everything in it, and nobody keeps a row: look it up by its index.
//
//	list.setItemModel("ui_pack_item");
//	list.onFill([this](Widget &row, int index) { fill(row, index); });
//	list.setCount(items.size());
class UIListViewExTwo : public ScrollView
{
public:
	enum class Direction
	{
		vertical,
		horizontal
	};
	enum Event
	{
		fillRow = 0,
		rowCameIntoView = 1
	};
	using Listener = std::function<void(UIListViewExTwo &list, int event, int index, Widget &row)>;

	static std::shared_ptr<UIListViewExTwo> create() { return std::make_shared<UIListViewExTwo>(); }

	void setItemModel(const std::string &layoutPath);
	void setItemModel(std::shared_ptr<Widget> row);
	void setListExTwoListener(Listener function);
	void onFill(std::function<void(Widget &row, int index)> function);
	void onRowShown(std::function<void(Widget &row, int index)> function); // after `onFill`: to slide a new row in

	void setCount(int count); // fills the rows in view anew and keeps the offset
	int count() const { return rowCount; }
	void updateAll();	// fills the rows in view anew
	void refreshView(); // lays out again

	void setSize(Size size) { resize(size); }
	void setDirection(Direction direction);
	void setItemsMargin(float points);
	void setBounceEnabled(bool yes) { bounces = yes; }
	void setTouchEnable(bool yes) { setTouch(yes); }
	void setInnerContainerSize(Size size); // at least this; the rows' own need unless told
	void setStartVerticalPosition(float x, float y) { setOffset({x, y}); }
	void setInitNum(int) {}
	int getCurSelectedIndex() const { return selected; } // the row last touched; -1 = none yet

	Widget *row(int index) const;			  // nothing when it is not in view
	int indexOf(const Node &nodeInRow) const; // -1 when it lies in none
	void showRow(int index);				  // scrolls as far as needed, at once

	void resize(Size newSize) override;
	void pressed(Point where) override;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<UIListViewExTwo>(); }
	void copyFrom(const Widget &model) override;
	void copyChildren(const Widget &) override {}
	void empty() override { setCount(0); }
	void moved() override { showRows(); }

private:
	struct Row
	{
		int index;
		std::shared_ptr<Widget> widget;
	};
	float step() const; // from one row to the next
	void measure();
	void showRows();
	void dropRows(int first, int last);
	void takeRow(int index);
	void place(const Row &row, bool isNew);
	void tell(int event, const Row &row);

	std::shared_ptr<Widget> model;
	std::shared_ptr<Listener> listener;
	std::vector<Row> rows; // in view, in no order
	std::vector<std::shared_ptr<Widget>> spare;
	Size least;
	float margin = 0;
	int rowCount = 0, selected = -1;
	bool showing = false, again = false;
};
