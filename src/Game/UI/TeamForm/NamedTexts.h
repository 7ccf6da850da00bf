#pragma once

#include "platform/scene/Geometry.h"

#include <string>
#include <vector>

class Widget;

// A name with what it means: a bond, a skill, a talent.
struct NamedText
{
	std::string name, text; // the text may have tags
	Color nameColor, textColor;
	std::string mark = {}; // a letter in a red disc before the name
};

// Where they stand on their board.
struct TextColumns
{
	float name = 62, text = 182, width = 398; // left edges, and the room for the text
	float bottom = 15, gap = 10;			  // below the last one, and between two
	float letters = 22;
	bool nameAbove = false; // then the text has the names' room too
};

// Writes them one below the other, the last one above the board's lower edge, and gives the height that they take
// together.
float addNamedTexts(Widget &board, const std::vector<NamedText> &texts, const TextColumns &columns);
