#pragma once

#include "platform/scene/Markup.h"
#include "platform/scene/Node.h"
#include "platform/scene/Picture.h"

enum class Align
{
	left,
	center,
	right
};

// Text on the screen. It knows its true size right after the text was set, and setting a text that it already shows
// costs nothing. With a width it wraps by character; with a height too, the text keeps to that area.
//
//	setText          shows the text as it stands: names, short chat lines
//	setMarkup        reads the tags: [c 0xRRGGBB] colour, [s 25] size, [f font] font, [i picture] picture
//	setPlayerMarkup  for longer text that players wrote: colours, sizes from 8 to 60, known fonts and bare icon names
class Label : public Node
{
public:
	Label();
	explicit Label(std::string_view text, float fontSize = 24, Color color = {255, 255, 255});

	void setText(std::string_view text);
	void setMarkup(std::string_view text);
	void setMarkup(const Markup &markup);
	void setPlayerMarkup(std::string_view text);
	const std::string &text() const { return written; }

	void setFont(std::string_view font);
	void setFontSize(float size);
	void setColor(Color color);
	void setOutline(float width, Color color = {0, 0, 0});		   // 0 = none
	void setArea(float width, float height = 0);				   // 0 = as large as the text
	void setAlign(Align horizontal, Align vertical = Align::left); // vertical: left = top, right = bottom
	void setLineGap(float factor);								   // height of a line against the font's size
	float fontSize() const { return style.size; }

	// Bright colours can't be read on light paper: there they are drawn deeper. To be set before the text.
	bool onPaper = false;
	static Color toned(Color color, bool onPaper); // as it is drawn on that ground
	static Color deepened(Color color);

	bool grey = false; // shown without colour, but for letters that tags colour

	// The text's own size, whatever the area is.
	Size textSize() const { return inner; }

	// Where the letter of that number stands, counted from the upper left corner to the middle of its left side; behind
	// the last one there is a place for the next.
	Point letterAt(int index) const;

	// Makes the text as small as it must be to fit a width of that many points in one line.
	void shrinkTo(float width);

	// Says and looks the same as the other one from now on, without laying the text out again.
	void copyLook(const Label &other);

	void draw(Canvas &, const Affine &, const Ink &) override;
	void resize(Size newSize) override;

private:
	// A glyph or a small picture in its place, counted from the upper left corner of the text.
	struct Placed
	{
		std::shared_ptr<Page> page;
		PicturePtr picture;
		Rect source, where;
		std::optional<Color> color; // the label's own unless given
		bool rim = false;
		std::shared_ptr<const void> room = nullptr; // keeps a letter's place on the page
	};
	struct Line;
	enum class Reading
	{
		plain,
		markup,
		player
	};
	void write(std::string_view text, Reading how);
	void layOut();
	std::vector<Line> breakLines(float factor) const;
	void breakBefore(char32_t letter, std::vector<Line> &lines) const;
	float heightOf(const Line &line) const;
	void placeLines(const std::vector<Line> &lines);
	void relay();

	std::string written;
	std::optional<Reading> reading;
	Markup runs;
	TextStyle style;
	float outline = 0;
	Color outlineColor{0, 0, 0};
	Size area, inner;
	Align horizontal = Align::left, vertical = Align::left;
	float lineGap = 1.24f;
	float widest = 0; // smaller letters rather than a wider line; 0 = no limit
	std::vector<Placed> placed;
};
