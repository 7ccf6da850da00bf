#pragma once

#include "platform/scene/Geometry.h"

#include <memory>
#include <string>

struct Page;

// A letter as a picture. Measures are points; `where` is counted from the pen's place on the base line, y up.
struct Glyph
{
	std::shared_ptr<Page> page; // none for blanks
	std::shared_ptr<const void> room;
	Rect source, where;
	float advance = 0;
};

// Draws each letter once for a font, size and rim, at the true scale of the window, and keeps it. Unknown fonts give
// the default one; letters that a font lacks come from the other.
namespace Glyphs {
// `rim` is the width of an outline in points; with one, the glyph is the letter grown by it.
const Glyph &get(const std::string &font, float size, char32_t letter, float rim = 0);

void forgetAll();
}
