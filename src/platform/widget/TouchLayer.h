#pragma once

#include "platform/widget/Widget.h"

// A layer over the whole window whose widgets can be touched: every screen and pop-up stands on one. It claims a touch
// only where one of its widgets is hit; elsewhere the touch goes on to what lies below.
//
// After 10 points of way a drag goes to the innermost list or view that moves along it, and the press is cancelled.
class TouchLayer : public Node
{
public:
	// The layer with the lowest number is asked first: -128 for message boards, 0 for ordinary screens.
	explicit TouchLayer(int priority = 0);

	void setPriority(int newPriority);
	void setTouch(bool on); // switching it off during a touch cancels that

	bool takesEveryTouch = false; // nothing gets through to what lies below

	// Builds a layout, as large as the window unless it has a size of its own, and adds it.
	Widget &load(const std::string &layoutPath, int z = 0);

	// The widget that a touch there would reach, or nothing.
	Widget *hit(Point window);

	void visit(Canvas &canvas, const Affine &parentMatrix, const Ink &parentInk) override;

protected:
	void childrenChanged() override { listen(); }

private:
	bool began(Point where);
	void moved(Point where);
	void ended(Point where);
	void cancelled();
	bool startDrag(Point where);
	void letGo(Point where, const Widget *dragged);
	void listen();

	int priority, listener = 0;
	bool enabled = true;
	Ref<Widget> pressed, dragged;
	Point start;
};
