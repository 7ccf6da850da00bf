/*
 * Lists the server's notices from the account's `UIMessage`. Each entry is made from the list's
 * model and resized to its text, and the list is laid out only after the last one, when all
 * heights are known.
 */
#include "Game/UI/Option/UI_option_notice.h"

#include "Game/Cons/Looks.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/UIMessage.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"
#include "platform/widget/TextLabel.h"

// An entry is as high as its text; the last one has no line below it.
static void addNotice(ListView &list, const ServerNotice &notice, bool last)
{
	constexpr float letters = 23, margin = 6, belowText = 30, aroundText = 80;
	Widget &entry = list.appendModel();
	float width = entry.size.width - 2 * margin;
	setText(entry, "title", notice.title);
	TextColor color = colorCfg(color_Words);
	auto &text = entry.make<TextLabel>("", letters, Color{uint8_t(color.r), uint8_t(color.g), uint8_t(color.b)});
	// The first box only fixes the width, so that the text can be measured; the second gives it
	// the height found. A text 100 high makes an entry of 180, with its light at 160.
	text.setBox({margin, belowText, width, 0});
	text.setMarkup(notice.dsc);
	float height = text.textSize().height;
	text.setBox({margin, belowText, width, height});
	setVisible(entry, "Btn_Go", false);
	setVisible(entry, "line", !last);
	entry.resize({entry.size.width, height + aroundText});
	widget(entry, "light").at = {entry.size.width / 2, height + aroundText - 20};
}

void UI_option_notice::create()
{
	PopUp::create();
	z = std::max(z, 10);
	Widget &board = show("ui_option_notice");
	// Asked anew in each frame, so the board comes back by itself once "UI_getitem" is closed.
	onFrame([this](float) { layer->visible = !GameUIManager::isOpen("UI_getitem"); }); // gains are looked at first
	if (getSceenProportion() <= SceenProportion_PAD) {
		board.anchor = {0.5f, 0.5f};
		board.at = {VogWinCenterX(), VogWinCenterY()};
		board.setScale(0.9f);
	}
	auto &list = widget<ListView>("showLayer");
	const auto &notices = account<UIMessage>().CHATSYSTEM;
	// The last notice is known by its address, not its content, so the loop must go by reference.
	// Without notices `back` isn't reached.
	for (const ServerNotice &notice : notices)
		addNotice(list, notice, &notice == &notices.back());
	list.layOut();
	list.jumpToTop();
}
