/*
 * Draws a trough and over it a filling as wide as the percentage says. filled() turns value, rim
 * and fromRight into a rectangle; draw fits a sliced picture into it or cuts the same share out of
 * a plain one.
 */
#include "platform/widget/LoadingBar.h"

#include "platform/scene/Canvas.h"

LoadingBar::LoadingBar(const std::string &fill, const std::string &trough)
{
	anchor = {0.5f, 0.5f};
	setPicture(fill);
	setTrough(trough);
	if (PicturePtr larger = this->trough ? this->trough : this->fill)
		size = larger->natural();
}

// clamp alone would let NaN through; it and the infinities become 0.
void LoadingBar::setPercent(float percent) { value = std::isfinite(percent) ? std::clamp(percent, 0.0f, 100.0f) : 0; }

void LoadingBar::setPicture(const std::string &name) { fill = Pictures::get(name); }

void LoadingBar::setTrough(const std::string &name) { trough = Pictures::get(name); }

// With a width of 200, a rim of 10 and 25 percent, 45 of 180 points are filled, starting at 10
// from the left edge, or at 145 with fromRight.
Rect LoadingBar::filled() const
{
	Rect own = ownRect();
	float whole = own.width - 2 * rim, wide = whole * value / 100;
	return {own.x + rim + (fromRight ? whole - wide : 0), own.y + rim, wide, own.height - 2 * rim};
}

void LoadingBar::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (trough)
		canvas.picture(*trough, ownRect(), matrix, ink);
	Rect full = filled();
	if (!fill || full.width <= 0)
		return;
	if (fill->slice) {
		canvas.picture(*fill, full, matrix, ink);
		return;
	}
	// A picture without margins is uncovered, not stretched.
	Rect source = fill->source;
	source.width *= value / 100;
	// Filling from the right shows the right end of the picture, so the cut moves along with the
	// bar.
	if (fromRight)
		source.x += fill->source.width - source.width;
	canvas.part(fill->page, source, full, matrix, ink);
}

void LoadingBar::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &bar = static_cast<const LoadingBar &>(model);
	fill = bar.fill, trough = bar.trough;
	value = bar.value, fromRight = bar.fromRight, rim = bar.rim;
}
