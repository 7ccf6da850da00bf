#pragma once

#include "platform/widget/LoadingBar.h"

// A bar with a knob that a finger moves. `onChange` is told when the finger leaves it, not on the way.
class Slider : public LoadingBar
{
public:
	Slider();

	void setKnob(const std::string &picture);
	void draw(Canvas &, const Affine &, const Ink &) override;

	Signal<float> onChange; // the percent

	bool dragsAlong(bool horizontal) const override { return horizontal; }
	void pressed(Point where) override { follow(where); }
	void dragMoved(Point where) override { follow(where); }
	void dragEnded() override { onChange(percent()); }
	void released(Point) override { onChange(percent()); }

protected:
	std::shared_ptr<Widget> fresh() const override { return std::make_shared<Slider>(); }
	void copyFrom(const Widget &model) override;

private:
	void follow(Point where);

	PicturePtr knob;
};
