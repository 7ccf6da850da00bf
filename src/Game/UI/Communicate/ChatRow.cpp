/*
 * Builds the row for one chat line. The speaker decides the layout, then his name and face are
 * filled in, and the bubble is sized to the words. The row takes its height from the finished
 * bubble, so that step has to come after the text is set.
 */
#include "Game/UI/Communicate/ChatRow.h"

#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/BaseForm.h"
#include "message/Account.h"
#include "message/MsgLogin.h"
#include "platform/base/Text.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/TextLabel.h"

#include <algorithm>

// A short line stands as it was written, in a bubble of its width. A longer one wraps, and the colours in it count.
static void fillBubble(Widget &bubble, const std::string &line)
{
	const std::string words = oneLine(line); // whatever was pasted
	constexpr float widest = 370, rim = 20, lowest = 90;
	auto &text = bubble.make<TextLabel>("", 25.0f);
	text.name = "words";
	text.setFont("FZShaoEr.ttf");
	text.setTextStroke();
	text.setText(words);
	Size size = text.textSize();
	// The height is measured again after the area is set, since wrapping changes it. Words 200
	// wide get a bubble of 200 + 2 * 20 = 240, wrapped ones 370 + 40 = 410.
	if (size.width > widest) {
		text.setArea(widest);
		text.setPlayerMarkup(words);
		size = {widest, text.textSize().height};
	}
	bubble.resize({size.width + 2 * rim, std::max(lowest, size.height + 2 * rim)});
	text.at = {bubble.size.width / 2, bubble.size.height / 2};
}

static void showSpeaker(Widget &row, const ChatRecord &line)
{
	setText(row, "name", line.sendName);
	std::string face = cardIcon(line.modelId, line.fashion);
	// Without a face the layout keeps its own icon and name colour.
	if (face.empty())
		return;
	setPicture(row, "icon", face);
	widget(row, "name").setTextColor(qualityColor(recordOrEmpty<CardCfg>(line.modelId).quality));
}

static void gild(Widget &row)
{
	const std::string pictures = "UIRes/UIProject/UI_res/UI_chat/";
	setPicture(row, "speak", pictures + "chat_vip_speak.png");
	setPicture(row, "textBoard", pictures + "chat_vip_board.png");
	setVisible(row, "vip", true);
	setVisible(row, "cloud", true);
}

std::shared_ptr<Widget> chatRow(const ChatRecord &line)
{
	constexpr float aboveBubble = 34, belowBubble = 10;
	bool mine = line.sendName == player().m_name;
	auto row = MyGui::createGui(mine ? "ui_chat_itemMine" : "ui_chat_item");
	showSpeaker(*row, line);
	Widget &bubble = widget(*row, "textBoard");
	fillBubble(bubble, line.words);
	// A bubble 90 high asks for 90 + 34 + 10 = 134; the layout's own height is the least.
	row->resize({row->size.width, std::max(row->size.height, bubble.size.height + aboveBubble + belowBubble)});
	if (line.vipLevel > 0)
		gild(*row);
	bool other = line.sendId > 0 && line.sendId != account<MsgLogin>().userId;
	// The handler keeps a copy of the line, because the caller's record may be gone by the time of
	// the tap.
	if (other)
		onTap(*row, "icon", [line] { open("UI_chat_playerInfo", line); });
	else
		widget(*row, "icon").setTouch(false);
	return row;
}
