#pragma once

#include "platform/scene/Geometry.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// How a run of text looks.
struct TextStyle
{
	std::string font = "fzpww.ttf";
	float size = 24;
	std::optional<Color> color; // the label's own unless given

	bool operator==(const TextStyle &) const = default;
};

// A text in runs of different looks, with small pictures between them. Built from tags, or by hand where names join a
// marked-up line, since a name is never read for tags:
//
//	label.setMarkup(Markup().color(gold).plain(player.name).color(white).plain(" 获得了 ").icon("icon_jinbi.png"));
class Markup
{
public:
	struct Run
	{
		std::string text; // or the picture's name
		TextStyle style;
		bool picture = false;

		bool operator==(const Run &) const = default;
	};

	Markup &plain(std::string_view text);
	Markup &tagged(std::string_view text);	// reads tags; what is none is written as it stands
	Markup &written(std::string_view text); // the same for what players wrote: nothing that names a file
	Markup &color(Color color);
	Markup &size(float size);
	Markup &icon(std::string_view picture);

	// Starts from this look; styles that tags don't name stay as they are here.
	explicit Markup(TextStyle start = {}) : style(std::move(start)) {}

	std::string text() const; // the characters alone
	bool operator==(const Markup &other) const { return runs == other.runs; }

	std::vector<Run> runs;

private:
	void read(std::string_view text, bool byPlayer);
	bool readTag(std::string_view tag, bool byPlayer);
	void addText(std::string_view text);

	TextStyle style;
};
