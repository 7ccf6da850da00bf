/*
 * Fills a pop-up with one card for each entry of the topic it was given; without a topic it stays
 * empty.
 */
#include "Game/UI/Help/UI_xinshoubangzhu_info.h"

#include "Game/UI/Help/Roads.h"
#include "platform/widget/ListView.h"
#include "platform/widget/TextLabel.h"

// A card is as high as its text.
static void addCard(ListView &cards, const HelpEntry &entry)
{
	constexpr float aroundText = 100;
	Widget &card = cards.appendModel();
	setText(card, "title", entry.title);
	auto &text = widget<TextLabel>(card, "desc");
	text.setMarkup(entry.desc);
	// Only after the text is set can it be measured: a text 240 high makes a card of 340.
	card.resize({card.size.width, text.textSize().height + aroundText});
	setVisible(card, "bt_go", entry.go);
	if (entry.go)
		onTap(card, "bt_go", [go = entry.go] { follow(*go); });
}

void UI_xinshoubangzhu_info::create()
{
	PopUp::create();
	show("ui_xiaozhushou_help_info");
	auto &cards = widget<ListView>("scroll");
	if (const HelpCategory *topic = given<HelpTopic>().topic) {
		setText("text_title", topic->button_name);
		for (const HelpEntry &entry : topic->item_list)
			addCard(cards, entry);
	}
	// The cards must have their final heights by now, and the jump needs the finished layout.
	cards.layOut();
	cards.jumpToTop();
}
