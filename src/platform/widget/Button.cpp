/*
 * Shows one of three pictures with a caption over it. `setPictures` fetches them by name, and the
 * normal one offers its size; without it, `letteringChanged` offers that of the caption. `draw`
 * chooses the look anew each time from `bright`, `held` and `highlighted`.
 */
#include "platform/widget/Button.h"

#include "platform/scene/Canvas.h"

Button::Button(const std::string &normal, const std::string &down, const std::string &off)
{
	setPictures(normal, down, off);
}

void Button::setPictures(const std::string &normal, const std::string &down, const std::string &off)
{
	if (names == std::array{normal, down, off})
		return;
	names = {normal, down, off};
	for (size_t i = 0; i < names.size(); i++)
		pictures[i] = Pictures::get(names[i]);
	if (pictures[0])
		takeSize(pictures[0]->natural());
}

void Button::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	bool down = bright && (held || highlighted);
	PicturePtr shown = pictures[!bright ? 2 : down ? 1 : 0];
	Ink own = ink;
	// Without a picture of its own, the held look is the normal picture tinted, the switched-off
	// look a grey copy.
	if (!shown && pictures[0]) {
		shown = bright ? pictures[0] : Pictures::grey(pictures[0]);
		if (down)
			own = ink.with({205, 200, 210}, 255);
	}
	if (shown)
		canvas.picture(*shown, ownRect(), matrix, own);
	// The caption sinks by 2 points while the button is down, whichever picture is shown.
	drawCaption(canvas, matrix, own, {0, down ? -2.0f : 0});
}

// A button without a picture is as large as its caption.
void Button::letteringChanged()
{
	if (!pictures[0])
		takeSize(lettering()->size);
}

void Button::copyFrom(const Widget &model)
{
	Captioned::copyFrom(model);
	auto &button = static_cast<const Button &>(model);
	names = button.names, pictures = button.pictures;
}
