/*
 * Turns text into runs, each of them characters in one style or the name of a picture. `tagged`
 * and `written` cut the text at its brackets and let `readTag` judge what stands between. A tag
 * changes the shared `style`, which text and pictures added later take over. No tag closes
 * another, so a look lasts until it is replaced, even across calls.
 */
#include "platform/scene/Markup.h"

#include "platform/scene/Picture.h"

#include <algorithm>
#include <charconv>

static std::optional<Color> readColor(std::string_view code)
{
	// `from_chars` takes no 0x prefix for base 16, so it goes first; then exactly six digits must
	// remain: FFCC00 is read, FFF is refused.
	if (code.starts_with("0x") || code.starts_with("0X"))
		code.remove_prefix(2);
	uint32_t number = 0;
	auto [end, fault] = std::from_chars(code.data(), code.data() + code.size(), number, 16);
	if (fault != std::errc() || end != code.data() + code.size() || code.size() != 6)
		return {};
	return rgb(number);
}

static std::optional<int> readNumber(std::string_view digits)
{
	int number = 0;
	auto [end, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
	// The number must fill the whole value: 25 is read, 25px is refused.
	if (fault != std::errc() || end != digits.data() + digits.size())
		return {};
	return number;
}

static bool knownFont(std::string_view font) { return font.starts_with("fzpww") || font.starts_with("FZShaoEr"); }

void Markup::addText(std::string_view text)
{
	if (text.empty())
		return;
	// Joining keeps a refused tag in one piece: a[b] arrives as "a", "[" and "b]" but ends as one
	// run.
	if (!runs.empty() && !runs.back().picture && runs.back().style == style)
		runs.back().text += text;
	else
		runs.push_back({std::string(text), style});
}

// Takes one tag, without its brackets; false when it is none.
bool Markup::readTag(std::string_view tag, bool byPlayer)
{
	if (tag.size() < 3 || tag[1] != ' ')
		return false;
	std::string_view value = tag.substr(2);
	while (value.starts_with(' '))
		value.remove_prefix(1);
	while (value.ends_with(' '))
		value.remove_suffix(1);
	switch (tag[0]) {
	case 'c':
		if (auto read = readColor(value)) {
			style.color = read;
			return true;
		}
		return false;
	case 's':
		if (auto read = readNumber(value); read && *read > 0) {
			// [s 100] gives a player 60 and other texts 100, while zero and less are refused and
			// stay visible as text.
			style.size = float(std::clamp(*read, byPlayer ? 8 : 1, byPlayer ? 60 : 200));
			return true;
		}
		return false;
	case 'f':
		if (value.empty() || (byPlayer && !knownFont(value)))
			return false;
		style.font = value;
		return true;
	case 'i':
		if (value.empty() || (byPlayer && !Pictures::isIcon(value)))
			return false;
		icon(value);
		return true;
	case 'm':
		return readNumber(value).has_value(); // read for the sake of old texts, and without effect
	default:
		return false;
	}
}

void Markup::read(std::string_view text, bool byPlayer)
{
	while (!text.empty()) {
		size_t open = text.find('[');
		size_t close = open == std::string_view::npos ? open : text.find(']', open);
		if (close == std::string_view::npos) {
			addText(text);
			return;
		}
		addText(text.substr(0, open));
		if (readTag(text.substr(open + 1, close - open - 1), byPlayer)) {
			text.remove_prefix(close + 1);
		} else {
			// Only the bracket is written and reading goes on right behind it, so in [[s 30] the
			// inner tag still works.
			addText("[");
			text.remove_prefix(open + 1);
		}
	}
}

Markup &Markup::plain(std::string_view text)
{
	addText(text);
	return *this;
}

Markup &Markup::tagged(std::string_view text)
{
	read(text, false);
	return *this;
}

Markup &Markup::written(std::string_view text)
{
	read(text, true);
	return *this;
}

Markup &Markup::color(Color color)
{
	style.color = color;
	return *this;
}

Markup &Markup::size(float size)
{
	style.size = size;
	return *this;
}

Markup &Markup::icon(std::string_view picture)
{
	runs.push_back({std::string(picture), style, true});
	return *this;
}

std::string Markup::text() const
{
	std::string all;
	for (const Run &run : runs)
		if (!run.picture)
			all += run.text;
	return all;
}
