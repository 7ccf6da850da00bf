/*
 * Registers the message, waiting and menu boards under the names by which they are opened.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/Boards/TestSendMessage.h"
#include "Game/UI/Boards/UI_common_board.h"
#include "Game/UI/Boards/UI_menu.h"
#include "Game/UI/Boards/UI_topboard.h"
#include "Game/UI/Boards/Waiting.h"

void registerBoardsForms()
{
	registerForm<UI_topboard>("UI_topboard");
	registerForm<UI_zhuanju>("UI_zhuanju");
	registerForm<GameLoading>("GameLoading");
	registerForm<UI_menu>("UI_menu");
	registerForm<UI_common_board>("UI_common_board");
	registerForm<TestSendMessage>("TestSendMessage");

	// These names share one class: what differs between the shops comes in the Quantity that each
	// is opened with.
	for (const char *name : {"UI_shop_buyNum", "UI_shop_baoshi_buyNum", "UI_fightshop_buyNum", "UI_family_shop_choose",
							 "UI_activity_selectNum"})
		registerForm<QuantityBoard>(name);
}
