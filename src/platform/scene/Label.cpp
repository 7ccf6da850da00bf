/*
 * Breaks a text into lines, places its letters and pictures, and draws them. Setters that change
 * the reading go through `relay`, which parses the text again, and those that change only the
 * arrangement call `layOut`; this breaks the lines, a second time if they must shrink, and has
 * `placeLines` fill `placed`. Places are counted in points from the upper left corner, with y
 * negative downwards, and `draw` moves the origin there from the anchor. Letters that are still
 * being drawn are placed without a page and settled in a later `draw`.
 */
#include "platform/scene/Label.h"

#include "platform/base/Text.h"
#include "platform/scene/Canvas.h"
#include "platform/scene/Glyphs.h"

#include <algorithm>

// One line of a text while it is laid out.
struct Label::Line
{
	struct Piece
	{
		// Points into the label's `runs`, so lines are used up before these change.
		const Markup::Run *run;
		char32_t letter; // 0 for a picture
		float x, size;
		PicturePtr picture;
	};
	std::vector<Piece> pieces;
	float width = 0, size = 0, tallest = 0;
	bool closed = false; // by a line break in the text
};

Label::Label() { anchor = {0.5f, 0.5f}; }

Label::Label(std::string_view text, float fontSize, Color color) : Label()
{
	style.size = fontSize;
	tint = color;
	setText(text);
}

// ---- what it says ----

void Label::write(std::string_view text, Reading how)
{
	// After ready-made markup `reading` is empty, so this never matches then and the text is read.
	if (reading == how && written == text)
		return;
	written = text;
	reading = how;
	relay();
}

void Label::setText(std::string_view text) { write(text, Reading::plain); }
void Label::setMarkup(std::string_view text) { write(text, Reading::markup); }
void Label::setPlayerMarkup(std::string_view text) { write(text, Reading::player); }

void Label::setMarkup(const Markup &markup)
{
	if (!reading && runs == markup && !runs.runs.empty())
		return;
	// No reading means that the runs were given as they are, and `relay` keeps them when the style
	// changes.
	reading.reset();
	runs = markup;
	written = markup.text();
	layOut();
}

// Reads the text again, since the look that it starts from has changed.
void Label::relay()
{
	if (reading) {
		runs = Markup(style);
		if (*reading == Reading::plain)
			runs.plain(written);
		else if (*reading == Reading::markup)
			runs.tagged(written);
		else
			runs.written(written);
	}
	layOut();
}

// ---- how it looks ----

void Label::setFont(std::string_view font)
{
	if (style.font == font)
		return;
	style.font = font;
	relay();
}

void Label::setFontSize(float newSize)
{
	if (style.size == newSize)
		return;
	style.size = newSize;
	relay();
}

// Needs no new layout, since colours don't move letters.
void Label::setColor(Color color) { tint = color; }

// The game's pure signal colours, in the tones of its lamps and water.
static std::optional<Color> signalTone(Color color, bool onPaper)
{
	static const struct
	{
		Color signal, onNight, onPaper;
	} tones[] = {{rgb(0xff0000), rgb(0xff7060), rgb(0xff0000)}, {rgb(0xfd0000), rgb(0xff7060), rgb(0xfd0000)},
				 {rgb(0xff00ff), rgb(0xd9a6ff), rgb(0x8a3fc0)}, {rgb(0x00ffff), rgb(0x8fd0ff), rgb(0x2468bc)},
				 {rgb(0x00ff00), rgb(0x86e6a6), rgb(0x1f8258)}, {rgb(0xffff00), rgb(0xf9d774), rgb(0x9a5a10)},
				 {rgb(0xdaf20c), rgb(0xf9d774), rgb(0x9a5a10)}};
	for (auto &tone : tones)
		if (tone.signal == color)
			return onPaper ? tone.onPaper : tone.onNight;
	return {};
}

Color Label::toned(Color color, bool onPaper)
{
	// A listed signal colour has its own tone for each ground; others stay as they are, or are
	// deepened on paper.
	return signalTone(color, onPaper).value_or(onPaper ? deepened(color) : color);
}

Color Label::deepened(Color color)
{
	constexpr float deepEnough = 88;
	float light = color.light();
	if (light <= deepEnough)
		return color;
	auto [low, high] = std::minmax({color.r, color.g, color.b});
	// Channels this close together make a grey or white, which would only become a dull grey if
	// darkened.
	if (high - low < 40)
		return {0x3a, 0x2a, 0x30}; // what is white elsewhere is ink here
	// All channels shrink alike, which keeps the hue: (200, 180, 100) has a light of 177, so the
	// share is 88 / 177 and the result (99, 89, 49).
	float share = deepEnough / light;
	return {uint8_t(color.r * share), uint8_t(color.g * share), uint8_t(color.b * share)};
}

void Label::setOutline(float width, Color color)
{
	if (outline == width && outlineColor == color)
		return;
	outline = width;
	outlineColor = color;
	layOut();
}

void Label::setArea(float width, float height)
{
	if (area == Size{width, height})
		return;
	area = {width, height};
	layOut();
}

void Label::resize(Size newSize) { setArea(newSize.width, newSize.height); }

void Label::setAlign(Align newHorizontal, Align newVertical)
{
	if (horizontal == newHorizontal && vertical == newVertical)
		return;
	horizontal = newHorizontal;
	vertical = newVertical;
	layOut();
}

void Label::setLineGap(float factor)
{
	if (lineGap == factor)
		return;
	lineGap = factor;
	layOut();
}

void Label::shrinkTo(float width)
{
	if (widest == width)
		return;
	widest = width;
	layOut();
}

// ---- laying out ----

// Marks that must not open a line; they may stand out over the edge a little instead.
static bool closes(char32_t letter)
{
	return std::u32string_view(U"，。、！？；：）】」》…,.!?;:)").find(letter) != std::u32string_view::npos;
}

static bool isDigit(char32_t letter) { return letter >= '0' && letter <= '9'; }

static bool opens(char32_t letter)
{
	return std::u32string_view(U"（【「《(").find(letter) != std::u32string_view::npos;
}

// What a bracket opens, a mark and the letter before it, a number with its signs and with what it counts, and the two
// halves of a long dash or of omission points.
static bool staysWith(char32_t letter, char32_t before)
{
	// Only the second half is bound to the first, so the pair may begin a line, except after a
	// bracket.
	if (letter == U'…' || letter == U'—')
		return letter == before || opens(before);
	// In "共20元" the 0 stays with the 2 and 元 with the 0, while the 2 may part from 共.
	bool number =
		isDigit(letter) ? isDigit(before) || before == '+' : isDigit(before) && letter != ' ' && !opens(letter);
	return opens(before) || closes(letter) || number;
}

// Moves the pieces from that one on to the beginning of another line.
static void carryOver(auto &line, size_t first, auto &next, float lineGap)
{
	auto begin = line.pieces.begin() + long(first);
	if (begin == line.pieces.end())
		return;
	float left = begin->x, wide = line.width - left;
	// The other line may hold pieces already, when `fillUp` calls; they make room on the left.
	for (auto &piece : next.pieces)
		piece.x += wide;
	for (auto piece = begin; piece != line.pieces.end(); ++piece) {
		piece->x -= left;
		next.size = std::max(next.size, piece->size);
	}
	next.tallest = std::max(next.tallest, next.size * lineGap);
	next.width += wide;
	next.pieces.insert(next.pieces.begin(), std::move_iterator(begin), std::move_iterator(line.pieces.end()));
	line.pieces.resize(first);
	// The line now ends where the first moved piece began.
	line.width = left;
}

// Opens a new line; what belongs together is not torn apart, unless it is longer than a line.
void Label::breakBefore(char32_t letter, std::vector<Line> &lines) const
{
	const std::vector<Line::Piece> &pieces = lines.back().pieces;
	size_t first = pieces.size();
	// Goes back while each letter clings to the one before: with "買了12" and a 3 to come it stops
	// at the 1, so "12" moves along. If it reaches the start, the whole line belongs together and
	// nothing is moved.
	for (char32_t next = letter; first > 0 && staysWith(next, pieces[first - 1].letter); first--)
		next = pieces[first - 1].letter;
	Line next;
	if (first > 0)
		carryOver(lines.back(), first, next, lineGap);
	// Last, because growing the list may move the line that `pieces` refers to.
	lines.push_back(std::move(next));
}

// A text doesn't end on one or two letters alone, nor on a number: the line before gives some of its own, as long as it
// stays the longer.
static void fillUp(auto &last, auto &before, float lineGap)
{
	constexpr int fewest = 3;
	int letters = 0; // what stays together counts as one
	auto &own = last.pieces, &given = before.pieces;
	// "12元" counts as one here, so such an ending is filled up too.
	for (size_t i = 0; i < own.size(); i++)
		letters += i == 0 || !staysWith(own[i].letter, own[i - 1].letter);
	size_t first = given.size();
	// Each round takes one whole group from the line before. An empty last line counts 0 and gets
	// nothing.
	for (; first > 0 && letters > 0 && letters < fewest; letters++)
		for (first--; first > 0 && staysWith(given[first].letter, given[first - 1].letter);)
			first--;
	// With 200 before, a cut at 160 and 20 in the last line, 40 + 20 is not more than 160, so it
	// moves. Otherwise both lines stay as they were.
	if (first < given.size() && before.width - given[first].x + last.width <= given[first].x)
		carryOver(before, first, last, lineGap);
}

// A text that is one number, an amount or a share: "12800", "35/120", "x20", "+15%".
static bool isNumber(const Markup &markup)
{
	constexpr size_t longest = 20;
	size_t letters = 0;
	bool digits = false;
	for (const Markup::Run &run : markup.runs) {
		if (run.picture || run.text.find_first_not_of("0123456789+-/.,:%x") != std::string::npos)
			return false;
		letters += run.text.size();
		digits = digits || run.text.find_first_of("0123456789") != std::string::npos;
	}
	// Signs without a digit, such as "x/-", are no number.
	return digits && letters <= longest;
}

std::vector<Label::Line> Label::breakLines(float factor) const
{
	std::vector<Line> lines(1);
	// A lone number stays on one line even if it is wider than the area.
	bool wraps = area.width > 0 && !isNumber(runs);
	auto put = [&](Line::Piece piece, float wide, float tall) {
		float room = area.width + 0.5f, filled = lines.back().width;
		// An empty line takes its first piece however wide it is, or breaking would gain nothing.
		bool full = wraps && filled + wide > room && !lines.back().pieces.empty();
		// A closing mark may stand out if the line fitted so far: in 100 points, 95 filled and a
		// comma of 10 make 105. Whatever follows finds the line overfull and breaks it.
		if (full && !(closes(piece.letter) && filled <= room && area.width > wide))
			breakBefore(piece.letter, lines);
		Line &line = lines.back();
		piece.x = line.width;
		line.width += wide;
		line.size = std::max(line.size, piece.size);
		line.tallest = std::max(line.tallest, tall);
		line.pieces.push_back(std::move(piece));
	};
	for (const Markup::Run &run : runs.runs) {
		float letters = run.style.size * factor;
		if (run.picture) {
			// The 2 points are a gap of one on each side, which `placeLines` counts on. An unknown
			// picture takes no room.
			if (PicturePtr picture = Pictures::get(run.text))
				put({&run, 0, 0, 0, picture}, picture->size.width * factor + 2, picture->size.height * factor);
			continue;
		}
		std::string_view rest = run.text;
		while (!rest.empty()) {
			char32_t letter = takeCharacter(rest);
			if (letter == '\n') {
				// An empty line has no piece to give it a height, so the break brings the size of
				// its run.
				lines.back().size = std::max(lines.back().size, letters);
				lines.back().closed = true;
				lines.emplace_back();
			} else if (letter == '\t') {
				put({&run, ' ', 0, letters, nullptr}, letters * 2, letters * lineGap);
			} else if (letter != '\r') {
				put({&run, letter, 0, letters, nullptr}, Glyphs::get(run.style.font, letters, letter).advance,
					letters * lineGap);
			}
		}
	}
	// Only the last line of a paragraph is filled up, and only from a line that was wrapped, not
	// ended by a break.
	for (size_t i = 1; i < lines.size(); i++)
		if (!lines[i - 1].closed && (lines[i].closed || i + 1 == lines.size()))
			fillUp(lines[i], lines[i - 1], lineGap);
	return lines;
}

void Label::layOut()
{
	// `placeLines` appends to this list.
	placed.clear();
	std::vector<Line> lines = breakLines(1);
	float width = 0;
	for (const Line &line : lines)
		width = std::max(width, line.width);
	// 300 points that must fit into 200 are broken again with all sizes times 2 / 3, since wraps
	// and rounded widths may change with the size.
	if (widest > 0 && width > widest)
		lines = breakLines(widest / width);
	placeLines(lines);
}

float Label::heightOf(const Line &line) const { return std::max(line.tallest, line.size * lineGap); }

Point Label::letterAt(int index) const
{
	Point place;
	float y = 0;
	for (const Line &line : breakLines(1)) {
		int letters = int(line.pieces.size());
		float tall = line.size > 0 ? heightOf(line) : style.size * lineGap;
		place = {index < letters ? line.pieces[size_t(index)].x : line.width, y - tall / 2};
		// A line break counts as one place: in "ab\ncd" index 2 is the end of the first line and 3
		// the start of the second. An index past the end stays at the end of the last line.
		if (index < letters + line.closed)
			break;
		index -= letters + line.closed;
		y -= tall;
	}
	return place;
}

// Puts a letter on its place once it is drawn; until then it has no page, and its place is the pen's.
static void settle(auto &letter)
{
	PicturePtr drawn = letter.picture;
	if (!drawn->page)
		return;
	letter.page = drawn->page;
	// Holding the room keeps the letter from being forgotten as unused.
	letter.room = drawn->room;
	// From here on, a piece that has a page but no picture is a letter, which is how `draw` tells
	// them apart.
	letter.picture = nullptr;
	letter.source = drawn->source;
	letter.where = {letter.where.x + drawn->offset.x, letter.where.y + drawn->offset.y, drawn->size.width,
					drawn->size.height};
}

void Label::placeLines(const std::vector<Line> &lines)
{
	inner = {};
	for (const Line &line : lines) {
		inner.width = std::max(inner.width, line.width);
		inner.height += heightOf(line);
	}
	// An empty text has no height, while one that says something without a visible piece keeps
	// that of a line.
	if (lines.size() == 1 && lines[0].pieces.empty())
		inner = {0, written.empty() ? 0 : style.size * lineGap};
	size = {area.width > 0 ? area.width : inner.width, area.height > 0 ? area.height : inner.height};
	auto share = [](Align align) { return align == Align::left ? 0.0f : align == Align::center ? 0.5f : 1.0f; };
	// The free height above the text: an area of 100 around 60, centred, starts at -20.
	float y = -(size.height - inner.height) * share(vertical);
	// Rims first, so that no letter is covered by its neighbour's.
	std::vector<Placed> letters;
	for (const Line &line : lines) {
		float tall = heightOf(line);
		float x = (size.width - line.width) * share(horizontal), middle = y - tall / 2;
		for (const Line::Piece &piece : line.pieces) {
			if (piece.picture) {
				// Happens after shrinking, when the line was measured with the smaller picture but
				// the picture still has its full size.
				float factor =
					line.tallest > 0 && piece.picture->size.height > tall ? tall / piece.picture->size.height : 1;
				Size drawn{piece.picture->size.width * factor, piece.picture->size.height * factor};
				letters.push_back({piece.picture->page,
								   piece.picture,
								   piece.picture->source,
								   {x + piece.x + 1, middle - drawn.height / 2, drawn.width, drawn.height},
								   Color{}});
				continue;
			}
			// Puts the base line below the middle by a share of the size, 14.8 points at size 40,
			// so that letters look centred.
			float baseLine = middle - piece.size * 0.37f;
			auto add = [&](const Glyph &glyph, std::optional<Color> color, std::vector<Placed> &to, bool rim) {
				if (!glyph.picture)
					return;
				to.push_back({nullptr, glyph.picture, {}, {x + piece.x, baseLine, 0, 0}, color, rim});
				settle(to.back());
			};
			if (outline > 0)
				add(Glyphs::get(piece.run->style.font, piece.size, piece.letter, outline), outlineColor, placed, true);
			// Without a colour of its own the letter takes the label's in `draw`.
			std::optional<Color> color = piece.run->style.color;
			add(Glyphs::get(piece.run->style.font, piece.size, piece.letter), color ? toned(*color, onPaper) : color,
				letters, false);
		}
		y -= tall;
	}
	placed.insert(placed.end(), letters.begin(), letters.end());
}

void Label::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (placed.empty())
		return;
	// With the anchor in the middle of 100 by 40 the origin moves by (-50, 20), to the upper left
	// corner.
	Affine corner = matrix.moved({-anchor.x * size.width, (1 - anchor.y) * size.height});
	// The label's own colour is that of plain letters only: rims, tags and pictures keep theirs.
	Ink letters = ink, own = ink;
	// White leaves colours as they are, while opacity and added light still hold.
	own.tint = {};
	if (grey)
		letters.tint = ink.tint.withoutColor();
	for (Placed &piece : placed) {
		// Letters that came in since the layout find their place here; those still missing are
		// left out of this frame.
		if (!piece.page)
			settle(piece);
		if (!piece.page)
			continue;
		if (piece.picture)
			canvas.picture(grey ? *Pictures::grey(piece.picture) : *piece.picture, piece.where, corner, own);
		else if (!piece.color)
			canvas.part(piece.page, piece.source, piece.where, corner, letters);
		else
			canvas.part(piece.page, piece.source, piece.where, corner,
						own.with(grey && piece.rim ? piece.color->withoutColor() : *piece.color, 255));
	}
}

// Takes over the finished layout instead of making it again, so the fields are set directly and
// not through the setters. `placed` holds colours by value and nothing that points into the
// other's `runs`.
void Label::copyLook(const Label &other)
{
	size = other.size, tint = other.tint, opacity = other.opacity;
	onPaper = other.onPaper, grey = other.grey;
	written = other.written, reading = other.reading, runs = other.runs, style = other.style;
	outline = other.outline, outlineColor = other.outlineColor;
	area = other.area, inner = other.inner;
	horizontal = other.horizontal, vertical = other.vertical;
	lineGap = other.lineGap, widest = other.widest;
	placed = other.placed;
}
