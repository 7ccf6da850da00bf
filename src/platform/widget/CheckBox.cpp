#include "platform/widget/CheckBox.h"

#include "platform/scene/Canvas.h"

CheckBox::CheckBox(const std::string &off, const std::string &on)
{
	anchor = {0.5f, 0.5f};
	touchable = true;
	setPictures(off, on);
}

void CheckBox::setPictures(const std::string &newOff, const std::string &newOn)
{
	offName = newOff, onName = newOn;
	off = Pictures::get(newOff);
	on = Pictures::get(newOn);
	if (!sized && off)
		Widget::resize(off->natural());
}

void CheckBox::resize(Size newSize)
{
	sized = true;
	Widget::resize(newSize);
}

void CheckBox::acted()
{
	Widget::acted();
	if (dead())
		return;
	selected = !selected;
	onChange(selected);
}

void CheckBox::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	PicturePtr shown = selected && on ? on : off;
	if (shown && !bright)
		shown = Pictures::grey(shown);
	if (shown)
		canvas.picture(*shown, ownRect(), matrix, ink);
	if (!caption || (captionOnlyWhenOn && !selected))
		return;
	Point middle{(0.5f - anchor.x) * size.width + captionAt.x, (0.5f - anchor.y) * size.height + captionAt.y};
	caption->draw(canvas, matrix.moved(middle), ink.with(caption->tint, 255));
}

Label *CheckBox::lettering() const
{
	if (!caption)
		caption = std::make_unique<Label>();
	return caption.get();
}

void CheckBox::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &box = static_cast<const CheckBox &>(model);
	offName = box.offName, onName = box.onName;
	off = box.off, on = box.on;
	selected = box.selected, sized = box.sized;
	captionOnlyWhenOn = box.captionOnlyWhenOn, captionAt = box.captionAt;
	if (box.caption)
		lettering()->copyLook(*box.caption);
}
