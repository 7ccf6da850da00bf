/*
 * Loads the bar and gives its six buttons their actions: one switches the screen, the others send
 * a request to the server.
 */
#include "Game/UI/Bars/FamilyMenu.h"

#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/ids/Family.h"
#include "message/ids/Ui.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "platform/widget/Lookup.h"

std::shared_ptr<TouchLayer> createFamilyMainMenu()
{
	auto layer = std::make_shared<TouchLayer>();
	layer->load("UIRes/UIProject/UI_Family_menu.json");
	// The tap handler copies only the command; `layer` is used just while the buttons are set up,
	// so the reference doesn't outlive this function.
	auto ask = [&layer](const char *button, int command) {
		onTap(*layer, button, [command] { request(SEND_FAMILY, command).send(); });
	};
	onTap(*layer, "btn_1", [] { GameUIManager::openOrReturn("MainUI"); });
	ask("btn_2", C_GUILD_CHAPTER_VIEW);
	ask("btn_3", C_GUILD_WORSHIP_View);
	ask("btn_4", C_GUILD_LIST);
	onTap(*layer, "btn_5", [] {
		// The channel is chosen before the request goes out, so it is already set when the answer
		// arrives.
		account<UIMessage>().chatType = CHAT_FAMILY;
		request(SEND_UI, C_CHAT_FORM_REQUEST).i(1).send();
	});
	ask("btn_6", C_GUILD_REFRUSHRANKING);
	return layer;
}
