#include "Game/skill/CardHalf.h"

#include "platform/scene/Canvas.h"

PicturePtr CardHalf::takePicture(Node &card)
{
	constexpr Size room{400, 500};
	Size area{room.width * card.scaleX, room.height * card.scaleY};
	card.at = {area.width / 2, area.height / 2};
	return drawOnce(card, area);
}

// The cut is drawn as a row of narrow strips, each a little longer than the one before.
void CardHalf::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	constexpr int strips = 24;
	constexpr float slant = 0.105f;
	Size size = whole->size;
	float pixels = whole->source.width / size.width;
	float along = across ? size.width : size.height, other = across ? size.height : size.width, strip = along / strips;
	for (int i = 0; i < strips; i++) {
		float from = strip * float(i), cut = other / 2 + (from + strip / 2 - along / 2) * slant;
		Rect part; // counted from the picture's lower left corner
		if (across)
			part = upper ? Rect{from, cut, strip, other - cut} : Rect{from, 0, strip, cut};
		else
			part = upper ? Rect{0, from, cut, strip} : Rect{cut, from, other - cut, strip};
		Rect source{whole->source.x + part.x * pixels, whole->source.y + (size.height - part.y - part.height) * pixels,
					part.width * pixels, part.height * pixels};
		part.x -= size.width / 2, part.y -= size.height / 2;
		canvas.part(whole->page, source, part, matrix, ink);
	}
}
