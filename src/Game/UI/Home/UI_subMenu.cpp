#include "Game/UI/Home/UI_subMenu.h"

#include "Game/UI/Art/Marks.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/MsgChongZhi.h"
#include "message/RedDots.h"
#include "platform/widget/MyGui.h"

constexpr float unfoldSeconds = 0.3f;

void UI_subMenu::create()
{
	BaseForm::create();
	addColorBg(layer.get(), 140);
	auto &around = layer->make<Panel>(VogGetWinSize());
	around.onTap([this] { fold(); });
	auto *asked = ifGiven<SubMenu>();
	if (!asked || !asked->targetWidget) {
		closeForm();
		return;
	}
	unfold(*asked->targetWidget);
	addEntries();
	on<RedDotsChanged>([this] {
		if (!account<RedDots>().lit(RD_GIFT_TEMP))
			closeForm();
	});
}

// The tapped key shows again above the shade, and the menu grows out of it to the lower left.
void UI_subMenu::unfold(Widget &key)
{
	auto copy = key.clone();
	copy->at = key.toWindow(Point{});
	copy->onTap([this] { fold(); });
	auto built = MyGui::createGui(given<SubMenu>().json);
	menu = built.get();
	menu->anchor = {1, 1};
	menu->at = copy->at;
	menu->setScale(0);
	menu->run(scaleTo(unfoldSeconds, 1));
	layer->add(built, 1);
	layer->add(copy, 2);
}

void UI_subMenu::fold()
{
	if (std::exchange(folding, true))
		return;
	menu->stopActions();
	menu->run(sequence(scaleTo(unfoldSeconds, 0), call([this] { closeForm(); })));
}

void UI_subMenu::addEntries()
{
	static const RedDot dots[] = {RD_GIFT_LOGIN, RD_GIFT_SERVER, RD_GIFT_LEVEL, RD_GIFT_TEMP};
	const SubMenu asked = given<SubMenu>();
	for (size_t i = 0; i < asked.widgetTagName.size(); i++) {
		Widget &entry = ::widget(*menu, asked.widgetTagName[i]);
		entry.onTap([act = asked.buttonFunc, number = int(i) + 1] { act(number); });
		if (i < std::size(dots))
			showRedPoint(account<RedDots>().lit(dots[i]), &entry);
	}
	if (!account<MsgChongZhi>().isShowServerBtn && asked.widgetTagName.size() > 1) {
		::widget(*menu, asked.widgetTagName[1]).remove();
		menu->resize({menu->size.width - 120, menu->size.height});
	}
}
