/*
 * Draws one of two pictures by its mark, with the caption over it, and flips that mark on each tap
 * that leaves it alive.
 */
#include "platform/widget/CheckBox.h"

#include "platform/scene/Canvas.h"

CheckBox::CheckBox(const std::string &off, const std::string &on) { setPictures(off, on); }

void CheckBox::setPicture(const std::string &name)
{
	off = Pictures::get(name);
	if (off)
		takeSize(off->natural());
}

void CheckBox::setPictures(const std::string &newOff, const std::string &newOn)
{
	setPicture(newOff);
	on = Pictures::get(newOn);
}

void CheckBox::acted()
{
	Widget::acted();
	// The base call may end with the box dead; it then neither flips nor tells onChange.
	if (dead())
		return;
	selected = !selected;
	onChange(selected);
}

void CheckBox::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	// A marked box without an on picture keeps showing the off one.
	PicturePtr shown = selected && on ? on : off;
	if (shown && !bright)
		shown = Pictures::grey(shown);
	if (shown)
		canvas.picture(*shown, ownRect(), matrix, ink);
	if (selected || !captionOnlyWhenOn)
		drawCaption(canvas, matrix, ink);
}

void CheckBox::copyFrom(const Widget &model)
{
	Captioned::copyFrom(model);
	auto &box = static_cast<const CheckBox &>(model);
	off = box.off, on = box.on;
	selected = box.selected, captionOnlyWhenOn = box.captionOnlyWhenOn;
}
