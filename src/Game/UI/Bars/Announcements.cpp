#include "Game/UI/Bars/Announcements.h"

#include "message/Account.h"
#include "message/UIMessage.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"

std::shared_ptr<TouchLayer> createTopScroll()
{
	constexpr float speed = 100, margin = 50;
	auto layer = std::make_shared<TouchLayer>();
	layer->tag = TOP_SCROLL_TAG;
	layer->load("UIRes/UIProject/ui_main_topScroll.json");
	Widget &text = widget(*layer, "scrollText");
	layer->onFrame([&text](float dt) {
		if (text.at.x >= -margin - text.size.width) {
			text.at.x -= speed * dt;
			return;
		}
		auto &waiting = account<UIMessage>().systemRadio;
		if (waiting.empty())
			return;
		text.setPlayerMarkup(waiting.front().words);
		text.at.x = VogGetWinSize().width + 10;
		waiting.pop_front();
	});
	return layer;
}
