#include "platform/widget/Button.h"

#include "platform/scene/Canvas.h"

Button::Button(const std::string &normal, const std::string &down, const std::string &off)
{
	anchor = {0.5f, 0.5f};
	touchable = true;
	setPictures(normal, down, off);
}

void Button::setPictures(const std::string &normal, const std::string &down, const std::string &off)
{
	if (names == std::array{normal, down, off})
		return;
	names = {normal, down, off};
	for (int i = 0; i < 3; i++)
		pictures[i] = Pictures::get(names[i]);
	if (!sized && pictures[0])
		Widget::resize(pictures[0]->natural());
}

void Button::resize(Size newSize)
{
	sized = true;
	Widget::resize(newSize);
}

void Button::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	bool down = bright && (held || highlighted);
	PicturePtr shown = pictures[!bright ? 2 : down ? 1 : 0];
	Ink own = ink;
	if (!shown && pictures[0]) {
		shown = bright ? pictures[0] : Pictures::grey(pictures[0]);
		if (down)
			own = ink.with({205, 200, 210}, 255);
	}
	if (shown)
		canvas.picture(*shown, ownRect(), matrix, own);
	if (!caption)
		return;
	Point middle{(0.5f - anchor.x) * size.width + captionAt.x, (0.5f - anchor.y) * size.height + captionAt.y};
	if (down)
		middle.y -= 2;
	caption->draw(canvas, matrix.moved(middle), own.with(bright ? caption->tint : Color{200, 200, 205}, 255));
}

Label *Button::lettering() const
{
	if (!caption)
		caption = std::make_unique<Label>();
	return caption.get();
}

// A button without a picture is as large as its caption.
void Button::letteringChanged()
{
	if (!sized && !pictures[0])
		Widget::resize(caption->size);
}

void Button::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &button = static_cast<const Button &>(model);
	names = button.names, pictures = button.pictures;
	captionAt = button.captionAt, sized = button.sized;
	if (button.caption)
		lettering()->copyLook(*button.caption);
}
