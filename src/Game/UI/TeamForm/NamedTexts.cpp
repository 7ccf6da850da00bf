/*
 * Stacks rows of a name and its text on a board from the bottom up. Heights grow upwards, so the
 * entries are walked in reverse and the last one stands lowest. Both labels of a row are made
 * first, because their measured sizes decide how high the row is.
 */
#include "Game/UI/TeamForm/NamedTexts.h"

#include "platform/widget/Image.h"
#include "platform/widget/TextLabel.h"

#include <ranges>

static TextLabel &write(Widget &board, Color color, const std::string &text, float letters, float width = 0)
{
	auto &label = board.make<TextLabel>("", letters);
	label.setOnPaper(true);
	label.setTextColor(color);
	label.setArea(width);
	label.setMarkup(text);
	return label;
}

static void addMark(Widget &board, const std::string &letter, Point middle)
{
	constexpr float disc = 34;
	auto &image = board.make<Image>("UI_board/circle_red.png");
	image.setBox({middle.x - disc / 2, middle.y - disc / 2, disc, disc});
	auto &label = image.make<TextLabel>(letter, 19.0f, rgb(0xfff3d6));
	label.anchor = {0.5f, 0.5f};
}

float addNamedTexts(Widget &board, const std::vector<NamedText> &texts, const TextColumns &columns)
{
	// By default the text begins at 182 and is 398 wide. With nameAbove it begins at 62 and gets
	// 182 + 398 - 62 = 518.
	float left = columns.nameAbove ? columns.name : columns.text, width = columns.text + columns.width - left;
	float y = columns.bottom;
	for (const NamedText &entry : std::views::reverse(texts)) {
		TextLabel &text = write(board, entry.textColor, entry.text, columns.letters, width);
		TextLabel &name = write(board, entry.nameColor, entry.name, columns.letters);
		float above = columns.nameAbove ? name.size.height + 4 : 0;
		float height = std::max(above + text.size.height, name.size.height), top = y + height;
		text.setBox({left, top - above - text.size.height, text.size.width, text.size.height});
		name.setBox({columns.name, top - name.size.height, name.size.width, name.size.height});
		if (!entry.mark.empty())
			addMark(board, entry.mark, {columns.name - 22, top - name.size.height / 2});
		y = top + columns.gap;
	}
	// The loop leaves one gap too many above the top row, so it is taken off here; no entries give
	// 0, not a negative height.
	return texts.empty() ? 0 : y - columns.gap - columns.bottom;
}
