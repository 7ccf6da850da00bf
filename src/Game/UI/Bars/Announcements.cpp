#include "Game/UI/Bars/Announcements.h"

#include "message/Account.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"

void passLines(Widget &text, std::deque<ChatRecord> &waiting, Widget *frame)
{
	constexpr float speed = 100, margin = 50;
	text.onFrame([&text, &waiting, frame](float dt) {
		if (text.at.x >= -margin - text.size.width) {
			text.at.x -= speed * dt;
			return;
		}
		if (frame)
			frame->visible = !waiting.empty();
		if (waiting.empty())
			return;
		text.setPlayerMarkup(waiting.front().words);
		text.at.x = VogGetWinSize().width + 10;
		waiting.pop_front();
	});
}

std::shared_ptr<TouchLayer> createTopScroll()
{
	auto layer = std::make_shared<TouchLayer>();
	layer->tag = TOP_SCROLL_TAG;
	layer->load("UIRes/UIProject/ui_main_topScroll.json");
	passLines(widget(*layer, "scrollText"), account<UIMessage>().systemRadio, &widget(*layer, "topScroll"));
	return layer;
}
