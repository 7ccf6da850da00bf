#include "Game/UI/Boards/UI_common_board.h"

#include "Game/UI/Boards/BoardParts.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ScrollView.h"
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

// The board grows with its text, and moves down for the guide's head above it, until it fills the window. Then the text
// scrolls: its last line is cut through, so that one sees it go on.
void UI_common_board::showText(const std::string &text)
{
	constexpr float lineWidth = 500, lineHeight = 31, around = 37, besides = 285, head = 196, below = 20;
	Widget &holder = widget("text_layer");
	auto &view = holder.make<ScrollView>();
	auto &label = view.content.make<TextLabel>("", 25.0f, rgb(0x5a3418));
	label.name = "question";
	label.setOnPaper(true);
	label.setAlign(Align::center);
	label.setArea(lineWidth);
	label.setMarkup(text);
	float width = holder.size.width, whole = label.textSize().height;
	float window = VogGetWinSize().height, height = whole, room = window - head - besides - below;
	if (height > room)
		height = (std::floor(room / lineHeight) - 0.5f) * lineHeight;
	Widget &paper = widget("bglayer");
	paper.resize({640, height + besides});
	paper.at.y = std::min(paper.at.y, window - head - paper.size.height / 2);
	holder.resize({width, height + 2 * around});
	view.setBox({0, around, width, height});
	view.setContentSize({width, whole});
	label.setBox({(width - lineWidth) / 2, 0, lineWidth, whole});
	view.jumpToTop();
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
