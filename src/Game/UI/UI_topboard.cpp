/*
 * Shows a single message above the screens, as a toast or as a board with buttons, depending on
 * what the form was opened with. A toast blocks touches for half a second, then lets them through
 * and closes after two. The two free functions open it; a board can also be queued.
 */
#include "Game/UI/UI_topboard.h"

#include "Game/UI/ChoiceBoard.h"
#include "engine/CommonUitls.h"
#include "platform/base/Log.h"

constexpr int boardZ = 2500, boardPriority = -128;
constexpr float letsTouchesThrough = 0.5f;
constexpr int toastSeconds = 2;

void UI_topboard::create()
{
	front().endLoginAttempt();
	BaseForm::create();
	z = boardZ;
	layer->setPriority(boardPriority);
	layer->takesEveryTouch = true;
	if (auto *toast = given<Toast>())
		showToast(toast->text);
	else if (auto *board = given<Board>())
		showBoard(*board);
	else
		logLine("create topboard error!!!");
	// When neither kind was given the layer has no children, and back() must not be called on it.
	if (!layer->children().empty())
		topboardEffect(*layer->children().back());
}

void UI_topboard::showToast(const std::string &text)
{
	load("UIRes/UIProject/ui_2secondstopboard.json");
	setText("text", text);
	after(letsTouchesThrough, [this] {
		layer->takesEveryTouch = false;
		layer->setTouch(false);
	});
	after(toastSeconds, [this] { closeForm(); });
}

void UI_topboard::showBoard(const Board &board)
{
	fillChoiceBoard(*layer, board, [this] { closeForm(); });
	addColorBg(layer.get());
}

void addTopBoard_2S(const std::string &text) { open("UI_topboard", Toast{text}); }

void addTopBoard_Data(const Board &board, bool queued)
{
	if (queued)
		queueForm("UI_topboard", board);
	else
		open("UI_topboard", board);
}
