/*
 * Draws a knob at the end of a loading bar's filled part and sets the percent from the finger's
 * place.
 */
#include "platform/widget/Slider.h"

#include "platform/scene/Canvas.h"

Slider::Slider() { touchable = true; }

void Slider::setKnob(const std::string &picture) { knob = Pictures::get(picture); }

void Slider::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	LoadingBar::draw(canvas, matrix, ink);
	if (!knob)
		return;
	Rect full = filled();
	Size own = knob->natural();
	float x = fromRight ? full.x : full.x + full.width, middle = full.y + full.height / 2;
	canvas.picture(*knob, {x - own.width / 2, middle - own.height / 2, own.width, own.height}, matrix, ink);
}

void Slider::follow(Point where)
{
	// With width 220 and rim 10, a finger 60 points in gives 50 / 200 * 100 = 25. The lower bound
	// of 1 prevents a division by zero.
	float way = (fromWindow(where).x - ownRect().x - rim) / std::max(1.0f, size.width - 2 * rim) * 100;
	setPercent(fromRight ? 100 - way : way);
}

void Slider::copyFrom(const Widget &model)
{
	LoadingBar::copyFrom(model);
	knob = static_cast<const Slider &>(model).knob;
}
