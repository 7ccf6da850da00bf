#pragma once

#include "platform/widget/Panel.h"

// A window onto a larger area. What is to scroll is added to `content`. The offset is where the content's lower left
// corner stands in the view: (0, 0) shows its lower left, a y of view height less content height its top.
class ScrollView : public Panel
{
public:
	ScrollView();

	Panel &content;

	void removeChildren() override; // those of the content; the view stays as it was
	virtual void setContentSize(Size size);
	void setDirection(bool vertical, bool horizontal);
	Point offset() const { return content.at; }
	void setOffset(Point offset);
	void scrollTo(Point offset, float seconds);

	// Vertical: 0 = top, 100 = bottom. Horizontal: 0 = left, 100 = right.
	void jumpToPercent(float percent) { scrollToPercent(percent, 0); }
	void scrollToPercent(float percent, float seconds);
	void jumpToTop() { jumpToPercent(0); }
	void jumpToBottom() { jumpToPercent(100); }
	void scrollToTop(float seconds) { scrollToPercent(0, seconds); }
	float percent() const;

	bool vertical = true, horizontal = false;
	bool bounces = true, inertia = true;
	Signal<> onScroll;

	void resize(Size newSize) override;
	bool dragsAlong(bool alongX) const override;
	void dragBegan(Point where) override;
	void dragMoved(Point where) override;
	void dragEnded() override;
	void pressed(Point where) override;
	void released(Point where) override;
	void advance(float dt) override;

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<ScrollView>(); }
	void copyFrom(const Widget &model) override;
	void copyChildren(const Widget &model) override;
	Point inside(Point offset) const; // the nearest offset at which no edge of the content shows
	virtual void empty() { content.removeChildren(); }
	virtual void moved() {}	 // the content stands elsewhere now
	virtual void rested() {} // it has come to rest
	virtual Point restAfter(Point offset, Point /*speed*/) const { return inside(offset); }

private:
	void place(Point offset);
	void settle();
	void glide(float dt);
	void coast(float dt);

	enum class Motion
	{
		none,
		finger,
		glide,
		coast
	} motion = Motion::none;
	Point finger, speed, way; // `way`: the finger's since the last frame
	Point from, to;			  // of a glide
	float passed = 0, lasts = 0;
};
