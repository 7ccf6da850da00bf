/*
 * Holds a caption and a size that follows the content until it is set from outside. `resize` marks
 * it as set, after which `takeSize` does nothing; `takeSize` itself calls the base class, so as
 * not to leave that mark.
 */
#include "platform/widget/Captioned.h"

#include "platform/scene/Canvas.h"

Captioned::Captioned()
{
	anchor = {0.5f, 0.5f};
	touchable = true;
}

void Captioned::resize(Size newSize)
{
	sized = true;
	Widget::resize(newSize);
}

void Captioned::takeSize(Size natural)
{
	if (!sized)
		Widget::resize(natural);
}

void Captioned::drawCaption(Canvas &canvas, const Affine &matrix, const Ink &ink, Point shift)
{
	if (!caption)
		return;
	// For a size of 100 by 40, anchor (0, 0) gives (50, 20) and the centred anchor (0, 0).
	Point middle{(0.5f - anchor.x) * size.width, (0.5f - anchor.y) * size.height};
	caption->grey = !bright;
	caption->draw(canvas, matrix.moved(middle + captionAt + shift), ink.with(caption->tint, 255));
}

Label *Captioned::lettering() const
{
	// Made at the first request; until then `drawCaption` has nothing to draw.
	if (!caption)
		caption = std::make_unique<Label>();
	return caption.get();
}

void Captioned::copyFrom(const Widget &model)
{
	Widget::copyFrom(model);
	auto &other = static_cast<const Captioned &>(model);
	captionAt = other.captionAt, sized = other.sized;
	if (other.caption)
		lettering()->copyLook(*other.caption);
}
