/*
 * Shows a number as glyphs cut from a picture. Without a picture, an inner label writes it. New
 * text, picture or height leads to measure(), and draw() steps through the glyphs with the same
 * overlap and the same skips.
 */
#include "platform/widget/DigitLabel.h"

#include "platform/scene/Canvas.h"

// A character's place here is the place of its glyph in the picture: '+' is 10.
static constexpr std::string_view order = "0123456789+-";

DigitLabel::DigitLabel(const std::string &digits)
{
	anchor = {0.5f, 0.5f};
	setPicture(digits);
}

void DigitLabel::setPicture(const std::string &name)
{
	digits = Pictures::get(name);
	measure();
}

void DigitLabel::setText(std::string_view newNumber)
{
	if (newNumber == number)
		return;
	number = newNumber;
	label.setText(number);
	measure();
}

void DigitLabel::setHeight(float points)
{
	height = points;
	if (points > 0)
		label.setFontSize(points);
	measure();
}

void DigitLabel::measure()
{
	if (!digits) {
		size = label.size;
		return;
	}
	auto shown = std::count_if(number.begin(), number.end(),
							   [](char letter) { return order.find(letter) != std::string_view::npos; });
	float factor = height > 0 ? height / digits->size.height : 1;
	float wide = digits->size.width / 12 * factor - narrower;
	// Each glyph adds its width less the overlap, and the last one gets it back: 3 glyphs of 20
	// with an overlap of 4 give 16 * 3 + 4 = 52.
	size = {wide * float(shown) + (shown ? narrower : 0), digits->size.height * factor};
}

void DigitLabel::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (!digits) {
		label.anchor = anchor;
		label.draw(canvas, matrix, ink.with(label.tint, 255));
		return;
	}
	float wide = digits->source.width / 12;
	// Only the height comes from the rectangle; the width follows the glyph's proportions.
	Rect where = ownRect();
	where.width = wide * where.height / digits->source.height;
	for (char letter : number) {
		size_t glyph = order.find(letter);
		if (glyph == std::string_view::npos)
			continue;
		Rect source{digits->source.x + wide * float(glyph), digits->source.y, wide, digits->source.height};
		canvas.part(digits->page, source, where, matrix, ink);
		where.x += where.width - narrower;
	}
}

void DigitLabel::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &label = static_cast<const DigitLabel &>(model);
	number = label.number, digits = label.digits;
	this->label.copyLook(label.label);
	height = label.height, narrower = label.narrower;
}
