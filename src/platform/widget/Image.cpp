/*
 * Draws one picture in its rectangle, greyed or lit as asked, and lets that picture set the size
 * only until resize() is called.
 */
#include "platform/widget/Image.h"

#include "platform/scene/Canvas.h"
#include "platform/widget/Captioned.h"

Image::Image(const std::string &picture)
{
	anchor = {0.5f, 0.5f};
	setPicture(picture);
}

void Image::setPicture(const std::string &name)
{
	// A name that found no picture is looked up again.
	if (name == named && (picture || name.empty()))
		return;
	setPicture(Pictures::get(name));
	// Set after the call, because the other overload clears it.
	named = name;
}

void Image::setPicture(PicturePtr newPicture)
{
	named.clear();
	picture = std::move(newPicture);
	// Goes past the override, so that sized stays false and the next picture can set the size
	// again.
	if (!sized && picture)
		Widget::resize(picture->natural());
}

void Image::resize(Size newSize)
{
	sized = true;
	Widget::resize(newSize);
}

void Image::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (!picture)
		return;
	Ink own = ink;
	own.add = own.add || light;
	// What lies on a button that is switched off looks like it.
	auto *button = dynamic_cast<const Captioned *>(parent());
	bool colorless = grey || !bright || (button && !button->bright);
	canvas.picture(colorless ? *Pictures::grey(picture) : *picture, ownRect(), matrix, own);
}

void Image::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &image = static_cast<const Image &>(model);
	named = image.named, picture = image.picture;
	sized = image.sized, grey = image.grey, light = image.light;
}
