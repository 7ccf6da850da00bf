/*
 * Shows the name and face of whoever said the given line, and lets the player befriend him or talk
 * to him alone.
 */
#include "Game/UI/Communicate/UI_chat_playerInfo.h"

#include "Game/tables/Rules.h"
#include "Game/UI/Communicate/UI_chat.h"
#include "message/ids/Friend.h"
#include "message/Present.h"
#include "message/Request.h"

void UI_chat_playerInfo::create()
{
	PopUp::create();
	show("ui_chat_board");
	auto line = given<ChatRecord>();
	setText("title", line.sendName);
	if (std::string face = cardIcon(line.modelId, line.fashion); !face.empty())
		setPicture("icon", face);
	onTap("btn_add", [line] { request(SEND_FRIEND, C_FRIEND_ADD).i(line.sendId).send(); });
	// UI_chat listens for TalkTo: it turns to the private page and fills in this name.
	onTap("btn_chat", [this, line] {
		closeForm();
		present("UI_chat", TalkTo{line.sendName});
	});
}
