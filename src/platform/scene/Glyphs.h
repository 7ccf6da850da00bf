#pragma once

#include "platform/scene/Picture.h"

#include <string>

// A letter as a picture. Its `offset` is counted from the pen's place on the base line, y up.
struct Glyph
{
	PicturePtr picture; // none for blanks; without a page while it is being drawn
	float advance = 0;	// in points
};

// Draws each letter once for a font, size and rim, at the true scale of the window, and keeps it. Unknown fonts give
// the default one; letters that a font lacks come from the other. Where pictures may come later than they are asked
// for, letters may too: their widths are known at once.
namespace Glyphs {
// `rim` is the width of an outline in points; with one, the glyph is the letter grown by it.
const Glyph &get(const std::string &font, float size, char32_t letter, float rim = 0);

// Draws letters for later, some at a time, while nothing else is to be drawn.
void prepare(const std::string &font, float size, float rim, std::u32string letters);

// Shows the letters that have been drawn; asked every frame, and takes a few milliseconds at most.
void deliver();

// Forgets the letters that no text shows.
void forgetUnused();

void forgetAll();
}
