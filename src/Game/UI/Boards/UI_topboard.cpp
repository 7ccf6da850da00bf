/*
 * Shows one of three kinds of message, chosen by the type of the data that the form was opened
 * with. create sets height and touch priority, lets the matching method fill the layer, and then
 * animates what was added last. The two free functions wrap their arguments in that data; a toast
 * closes by a timer, a board with buttons through the callback it is given.
 */
#include "Game/UI/Boards/UI_topboard.h"

#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Boards/ChoiceBoard.h"
#include "platform/base/Log.h"

constexpr int boardZ = 2500, boardPriority = -128;
// A toast holds touches back for the first half second and lets them through for the other one and
// a half.
constexpr float letsTouchesThrough = 0.5f, toastSeconds = 2;

void UI_topboard::create()
{
	front().endLoginAttempt();
	BaseForm::create();
	z = boardZ;
	layer->setPriority(boardPriority);
	layer->takesEveryTouch = true;
	if (auto *toast = ifGiven<Toast>())
		showToast(toast->text);
	else if (auto *text = ifGiven<PlainBoard>())
		showText(*text);
	else if (auto *board = ifGiven<Board>())
		showBoard(*board);
	else
		logLine("create topboard error!!!");
	// Data of no known type may leave the layer empty, and an empty list has no back().
	if (!layer->children().empty())
		topboardEffect(*layer->children().back());
}

// Its time is the player's, however fast a battle runs beneath it.
void UI_topboard::showToast(const std::string &text)
{
	isPassing = true;
	loadTextBoard(*layer, text);
	onFrame([this, shown = 0.0f](float) mutable {
		// The frame's own time is ignored in favour of the real one; `shown` lives in the closure
		// from frame to frame.
		shown += stage().realDt;
		if (shown >= letsTouchesThrough)
			layer->setTouch(false);
		if (shown >= toastSeconds)
			closeForm();
	});
}

void UI_topboard::showText(const PlainBoard &board)
{
	load("UIRes/UIProject/ui_topboard.json");
	setText("top_msg", board.text);
	evenLines(widget<TextLabel>("top_msg"));
	if (board.dark)
		darkenBehind(*layer);
}

void UI_topboard::showBoard(const Board &board)
{
	fillChoiceBoard(*layer, board, [this] { closeForm(); });
	darkenBehind(*layer);
}

void addTopBoard(const std::string &text, bool isM) { open("UI_topboard", PlainBoard{text, isM}); }

void addTopBoard_Data(const Board &board, bool queued)
{
	// A queued board waits for its turn, any other opens at once.
	if (queued)
		queueForm("UI_topboard", board);
	else
		open("UI_topboard", board);
}
