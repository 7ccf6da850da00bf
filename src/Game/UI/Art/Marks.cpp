/*
 * Lays small marks over a widget as child nodes: a red dot with a number, and the board of a
 * piece. The marks are found again by name or tag, so no state is kept outside the widget tree. A
 * null widget is ignored.
 */
#include "Game/UI/Art/Marks.h"

#include "Game/Cons/Words.h"
#include "platform/widget/Image.h"
#include "platform/widget/TextLabel.h"

void showRedPoint(bool show, Widget *widget, int number)
{
	if (!widget)
		return;
	auto *dot = static_cast<Widget *>(widget->childByName("red"));
	if (!show) {
		if (dot)
			dot->remove();
		return;
	}
	if (!dot) {
		auto image = std::make_shared<Image>("UI_decorate/smallBall.png");
		image->name = "red";
		Rect own = widget->ownRect();
		// The dot is set half its size in from the corner: with the right edge at 50 and a dot 20
		// wide, x is 40.
		Point corner{own.x + own.width - image->size.width / 2, own.y + own.height - image->size.height / 2};
		// If children are placed from the corner, the anchor's offset is added: 50 for a width of
		// 100 anchored in the middle.
		if (widget->childrenFromCorner)
			corner = corner + Point{widget->anchor.x * widget->size.width, widget->anchor.y * widget->size.height};
		image->at = corner;
		widget->add(image, 5);
		dot = image.get();
	}
	if (number <= 0)
		return;
	auto *digits = static_cast<TextLabel *>(dot->childByName("num"));
	if (!digits) {
		digits = &dot->make<TextLabel>("", 18.0f);
		digits->name = "num";
	}
	digits->setText(std::to_string(number));
}

constexpr int pieceTag = 12345;

void removePieceBoard(Widget *image)
{
	if (Node *board = image ? image->childByTag(pieceTag) : nullptr)
		board->remove();
}

void addPieceBoard(Widget *image, int index, Color color)
{
	if (!image)
		return;
	// Taking the old board away first keeps one board to a picture, with the newest number and
	// colour.
	removePieceBoard(image);
	auto board = std::make_shared<Image>();
	board->name = "pieceBoard";
	board->tag = pieceTag;
	board->resize(image->size);
	image->add(board);
	if (index < 1 || index >= int(numToChinese.size()))
		return;
	auto &numeral = board->make<TextLabel>(numToChinese[index], 22.0f);
	numeral.name = "pieceIndex";
	numeral.setTextColor(color);
	numeral.setTextStroke(2, rgb(0x2a1a24));
	numeral.at = {15 - image->size.width / 2, 15 - image->size.height / 2};
}
