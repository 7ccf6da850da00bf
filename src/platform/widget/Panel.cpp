/*
 * Draws a rectangle of flat colour and a picture over it, both as large as the widget. Each has
 * its own opacity, and either may be absent.
 */
#include "platform/widget/Panel.h"

#include "platform/scene/Canvas.h"

// Goes through the default constructor first, so its setup holds for sized panels too.
Panel::Panel(Size area) : Panel() { size = area; }

void Panel::setPicture(const std::string &name) { picture = Pictures::get(name); }

void Panel::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (colorAlpha > 0)
		canvas.fill(ownRect(), matrix, ink.with(color, colorAlpha));
	if (picture)
		canvas.picture(*picture, ownRect(), matrix, ink.with({}, backgroundOpacity));
}

void Panel::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &panel = static_cast<const Panel &>(model);
	picture = panel.picture;
	color = panel.color, colorAlpha = panel.colorAlpha;
	backgroundOpacity = panel.backgroundOpacity;
}
