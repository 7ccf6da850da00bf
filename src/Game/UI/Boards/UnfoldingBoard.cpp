/*
 * Unfolds a small board from a copy of the tapped key and shrinks it again before the form closes.
 * unfold must come before fold, which needs the board.
 */
#include "Game/UI/Boards/UnfoldingBoard.h"

#include "Game/UI/Boards/BoardParts.h"
#include "platform/widget/MyGui.h"

constexpr float unfoldSeconds = 0.3f;

Widget &UnfoldingBoard::unfold(Widget &key, const std::string &layout, Point corner, Point shift)
{
	addColorBg(layer.get(), 140);
	layer->make<Panel>(VogGetWinSize()).onTap([this] { fold(); });
	// The key itself lies below the shade, so a copy is raised in its place.
	auto copy = key.clone();
	copy->at = key.toWindow(Point{});
	copy->onTap([this] { fold(); });
	raisedKey = copy.get();
	auto built = MyGui::createGui(layout);
	board = built.get();
	board->anchor = corner;
	board->at = copy->at + shift;
	board->setScale(0);
	board->run(scaleTo(unfoldSeconds, 1));
	layer->add(built, 1);
	layer->add(copy, 2);
	return *board;
}

void UnfoldingBoard::fold()
{
	// Only the first call gets false here; further taps during the 0.3 seconds do nothing.
	if (std::exchange(folding, true))
		return;
	// A board caught half unfolded shrinks from the size it has.
	board->stopActions();
	board->run(sequence(scaleTo(unfoldSeconds, 0), call([this] { closeForm(); })));
}
