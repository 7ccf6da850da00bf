/*
 * Shows a question with one or two buttons. `fillChoiceBoard` fills any layer and leaves the
 * closing to its caller; `showChoiceBoard` puts a new layer on the scene and closes by removing
 * it, and `showRetryBoard` is one use of that. An empty `cancel` caption is what makes a board
 * with a single button.
 */
#include "Game/UI/Boards/ChoiceBoard.h"

#include "Game/UI/Boards/BoardParts.h"
#include "platform/widget/Lookup.h"

// Without a second button the first stands in the middle.
static void centerOkButton(Node &layer)
{
	widget(layer, "cancel").remove();
	Widget &ok = widget(layer, "bt_ok");
	Rect box = ok.box();
	// On a background 500 wide, a button of 140 starts at 180.
	if (Widget *background = findWidget(layer, "bglayer"))
		box.x = (background->size.width - box.width) / 2;
	ok.setBox(box);
}

void fillChoiceBoard(TouchLayer &layer, const Board &board, std::function<void()> close)
{
	layer.takesEveryTouch = true;
	layer.load("UIRes/UIProject/ui_topboard_data.json");
	setText(layer, "text", board.text);
	evenLines(widget<TextLabel>(layer, "text"));
	// An empty caption leaves the one from the layout.
	if (!board.ok.empty())
		setText(layer, "bt_ok", board.ok);
	if (board.cancel.empty())
		centerOkButton(layer);
	else
		setText(layer, "cancel", board.cancel);

	// Copies both functions into the handler, as the board's description may be gone by the time
	// of the tap.
	auto answer = [close](const std::function<void()> &action) {
		return [close, action] {
			if (action)
				action();
			close();
		};
	};
	onTap(layer, "bt_ok", answer(board.onOk));
	if (!board.cancel.empty())
		onTap(layer, "cancel", answer(board.onCancel));
}

TouchLayer &showChoiceBoard(const Board &board, int z)
{
	auto layer = std::make_shared<TouchLayer>(-128);
	fillChoiceBoard(*layer, board, [shown = layer.get()] { shown->remove(); });
	darkenBehind(*layer);
	VogGetMainScene().add(layer, z);
	return *layer;
}

void showRetryBoard(const std::string &text, std::function<void()> retry)
{
	showChoiceBoard({text, "重试", std::move(retry), "退出", [] { stage().quit(); }});
}
