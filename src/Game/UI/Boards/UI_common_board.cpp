#include "Game/UI/Boards/UI_common_board.h"

#include "Game/UI/Boards/BoardParts.h"
#include "message/Request.h"
#include "platform/widget/TextLabel.h"

void showCommonBoard(const CommonBoard &board) { open("UI_common_board", board); }

void UI_common_board::create()
{
	BaseForm::create();
	z = 2500;
	layer->setPriority(-128);
	layer->takesEveryTouch = true;
	Widget &root = load("ui_common_board");
	auto board = given<CommonBoard>();
	setText("bt_ok", board.left.name);
	setText("cancel", board.right.name);
	showText(board.text);
	onTap("bt_ok", [this, board] {
		press(board.left);
		if (board.fun)
			board.fun();
	});
	onTap("cancel", [this, board] { press(board.right); });
	topboardEffect(root, [this] { addColorBg(layer.get()); });
}

void UI_common_board::showText(const std::string &text)
{
	constexpr float lineWidth = 500, around = 37;
	Widget &holder = widget("text_layer");
	auto &label = holder.make<TextLabel>("", 25.0f, rgb(0x5a3418));
	label.setOnPaper(true);
	label.setAlign(Align::center);
	label.setArea(lineWidth);
	label.setMarkup(text);
	float height = label.textSize().height;
	widget("bglayer").resize({640, height + 285});
	holder.resize({holder.size.width, height + 2 * around});
	label.setBox({(holder.size.width - lineWidth) / 2, around, lineWidth, height});
}

// What the server may have the client do, by name. What isn't known here is ignored.
static const std::map<std::string, std::function<void()>> actions;

void UI_common_board::press(const BoardButton &button)
{
	if (button.bigOrder > 0 && button.smallOrder > 0) {
		Request answer = request(button.bigOrder, button.smallOrder);
		writeAgreement(answer.body, button.data);
		answer.send();
	}
	closeForm();
	if (auto action = actions.find(button.fun); action != actions.end())
		action->second();
}
