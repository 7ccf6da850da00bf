/*
 * Moves one line of text a little each frame and fetches the next from a queue when it has gone.
 * Line and queue belong to the account, not to the layer, so a new strip picks up the old
 * position.
 */
#include "Game/UI/Bars/Announcements.h"

#include "message/Account.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"

void passLines(Widget &text, PassingLine &line, std::deque<ChatRecord> &waiting, Widget &frame)
{
	constexpr float speed = 100, margin = 50;
	// The handler keeps references, so the line, the queue and both widgets must live as long as
	// it runs.
	text.onFrame([&text, &line, &waiting, &frame](float dt) {
		if (!frame.parent()->shown())
			return;
		text.setPlayerMarkup(line.words);
		// A text 200 wide counts as passing until x falls below -250, which leaves a short pause
		// before the next.
		bool passes = line.x >= -margin - text.size.width;
		frame.visible = (passes && !line.words.empty()) || !waiting.empty();
		if (passes) {
			line.x -= speed * dt;
		} else if (!waiting.empty()) {
			line = {waiting.front().words, VogGetWinSize().width + 10};
			waiting.pop_front();
		}
		text.at.x = line.x;
	});
}

std::shared_ptr<TouchLayer> createTopScroll()
{
	auto layer = std::make_shared<TouchLayer>();
	layer->tag = TOP_SCROLL_TAG;
	layer->load("UIRes/UIProject/ui_main_topScroll.json");
	Widget &text = widget(*layer, "scrollText");
	auto &line = account<PassingLine>();
	// Only an account without a line yet starts with the layout's own text and place.
	if (line.words.empty())
		line = {text.text(), text.at.x};
	passLines(text, line, account<UIMessage>().systemRadio, widget(*layer, "topScroll"));
	return layer;
}
