/*
 * Builds the bottom bar and the two boards that its keys btn_risk and btn_battle raise.
 * createMainMenu wires the keys and a frame function, which first releases the keys and then
 * refreshes the red dots every 1.5 seconds. A key that leads to a screen closes the boards before
 * it opens or returns to that screen; most keys on a board go through leaveFor, which closes the
 * board first as well. The dots are read from the player and from shared account records, so a
 * change made there shows at the next refresh.
 */
#include "Game/UI/Bars/MainMenu.h"

#include "Game/Cons/Requests.h"
#include "Game/Cons/Words.h"
#include "Game/objs/Player.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Bars/MenuBoard.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UserOption.h"
#include "message/Account.h"
#include "message/ids/Ranking.h"
#include "message/ids/Ui.h"
#include "message/MsgGacha.h"
#include "message/MsgLogin.h"
#include "message/RedDots.h"
#include "message/UIMessage.h"
#include "platform/native/config.h"
#include "platform/native/Http.h"
#include "platform/widget/Image.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"
#include "sdk/Tracking.h"

// Closes the board and goes to a screen, unless that is open already.
static void leaveFor(MenuBoard &menu, const char *form, const std::function<void()> &go)
{
	if (GameUIManager::isOpen(form))
		return;
	menu.close();
	go();
}

static void leaveFor(MenuBoard &menu, const char *form)
{
	leaveFor(menu, form, [form] { GameUIManager::openFromHome(form); });
}

// ---- strengthening ----

static void createStrengthen(TouchLayer &bar)
{
	MenuBoard &menu = MenuBoard::open(bar, "UIRes/UIProject/ui_main_strengthen.json", MENU_BOARD1_TAG);
	// The steps are copied into a vector, because the array behind an initializer list is gone
	// once the call has ended, long before a tap. The names are kept as bare pointers, so pass
	// literals.
	auto leadTo = [&menu](const char *button, const char *form, std::initializer_list<int> steps = {}) {
		onTap(*menu.layer, button, [&menu, form, steps = std::vector<int>(steps)] {
			leaveFor(menu, form);
			sendFirstLogInfo(steps);
		});
	};
	leadTo("btn_1", "UI_teamList", {34});
	leadTo("btn_2", "UI_equip");
	leadTo("btn_3", "UI_treasure");
	leadTo("btn_4", "UI_jewel_list");
	leadTo("btn_5", "UI_resolve");
	leadTo("btn_6", "UI_smill");
	leadTo("btn_7", "UI_Fashion");
	onTap(*menu.layer, "btn_8", [&menu] {
		menu.close();
		requestTrainingArts();
	});
	// These two are set once, when the board is raised; only the dots on the bar are refreshed.
	showRedPoint(player().cardCombine() > 0, findWidget(*menu.layer, "btn_1"));
	showRedPoint(player().propCombine() > 0, findWidget(*menu.layer, "btn_2"));
}

// ---- people ----

static void openWebSite()
{
	if (qyxConfig().webSite.empty())
		return front().toast(comesSoon);
	const MsgLogin &login = account<MsgLogin>();
	std::string address = qyxConfig().webSite + "/interfaces/gw.mob?u=" + addressValue(getUserOption("username")) +
						  "&r=" + addressValue(login.playername) + "&pn=" + addressValue(login.serverGameCode) +
						  "&c=" + addressValue(SDK_PLAMFORM()) + "&v=" + addressValue(config::getClientVersion()) +
						  "&sn=" + addressValue(getPhoneModel());
	if (TARGET_PLAMFORM() == PLAMFORM_ANDROID)
		address += "&uid=" + addressValue(sdk_getUId()) + "&token=" + addressValue(sdk_getSessionId());
	openWebPage(address);
}

static void openChat()
{
	GameUIManager::returnToUI("MainUI");
	account<UIMessage>().chatType = CHAT_WORLD;
	request(SEND_UI, C_CHAT_FORM_REQUEST).i(1).send();
}

static void createSocialContact(TouchLayer &bar)
{
	MenuBoard &menu = MenuBoard::open(bar, "UIRes/UIProject/ui_main_socialContact.json", MENU_BOARD2_TAG);
	auto leadTo = [&menu](const char *button, const char *form, std::function<void()> go) {
		onTap(*menu.layer, button, [&menu, form, go] { leaveFor(menu, form, go); });
	};
	leadTo("btn_1", "", [] { open("UI_option"); });
	leadTo("btn_2", "UI_friend", [] { GameUIManager::openFromHome("UI_friend"); });
	leadTo("btn_3", "UI_chat", openChat);
	leadTo("btn_paihangbang", "", [] { request(SEND_RANKING, C_RANKING_BP).send(); });
	onTap(*menu.layer, "btn_4", [&menu] {
		leaveFor(menu, "UI_mail");
		// The dot goes out even if the mail screen was open already. The bar's btn_battle follows
		// at its next refresh, unless personalDot keeps it lit.
		account<RedDots>().putOut(RD_MAIL);
	});
	onTap(*menu.layer, "btn_5", [] { openWebSite(); });
	showRedPoint(account<UIMessage>().personalDot, findWidget(*menu.layer, "btn_3"));
	showRedPoint(account<RedDots>().lit(RD_MAIL), findWidget(*menu.layer, "btn_4"));
}

// ---- the bar ----

static bool isShopOpen()
{
	// A shop without a module record counts as open. With an openLevel of 12, level 11 gives false
	// and level 12 gives true.
	const ModuleCfg *shop = getModuleCfgByFormName("UI_shop");
	return !shop || player().m_level >= shop->openLevel;
}

// A key that raises a board is lit when a dot on that board would be: btn_risk for something to
// combine, btn_battle for chat or mail.
static void showDots(Node &bar)
{
	showRedPoint(player().cardCombine() > 0 || player().propCombine() > 0, findWidget(bar, "btn_risk"));
	showRedPoint(account<MsgGacha>().isShowDot && isShopOpen(), findWidget(bar, "btn_shop"));
	showRedPoint(account<UIMessage>().personalDot || account<RedDots>().lit(RD_MAIL), findWidget(bar, "btn_battle"));
}

// The key of the screen that the bar stands on is lit.
static void lightOwnKey(Node &bar, const char *button, const char *form)
{
	// Other screens may be open with bars of their own, so the key is lit only if this bar hangs
	// in that very screen's layer.
	auto screen = GameUIManager::getUIFormByName(form);
	if (!screen || bar.parent() != screen->layer.get())
		return;
	Widget &key = widget(bar, button);
	auto light = std::make_shared<Image>("skin/menubar_on");
	key.add(light, -1);
	light->setBox({3, 0, key.size.width - 6, key.size.height - 2});
}

std::shared_ptr<TouchLayer> createMainMenu()
{
	auto layer = std::make_shared<TouchLayer>();
	layer->tag = MAIN_MENU_TAG;
	layer->load("UIRes/UIProject/ui_main_menu.json");
	// The handlers are stored inside the layer, so they hold a bare pointer; a shared one would
	// make the layer keep itself alive.
	TouchLayer *bar = layer.get();

	// A touch that opened the screen must not press the bar that came with it.
	auto ready = std::make_shared<bool>(false);
	auto key = [bar, ready](const char *button, std::function<void()> act) {
		onTap(*bar, button, [ready, act] {
			if (*ready)
				act();
		});
	};
	auto leadTo = [bar, key](const char *button, const char *form, std::initializer_list<int> steps) {
		// The bar has no parent until the caller has added it, so the search for its own key has
		// to wait.
		bar->after(0, [bar, button, form] { lightOwnKey(*bar, button, form); });
		key(button, [bar, form, steps = std::vector<int>(steps)] {
			MenuBoard::closeAll(*bar);
			GameUIManager::openOrReturn(form);
			sendFirstLogInfo(steps);
		});
	};
	leadTo("btn_main", "MainUI", {25, 38});
	leadTo("btn_army", "UI_team", {21});
	leadTo("btn_shop", "UI_shop", {});
	leadTo("btn_item", "UI_pack", {});
	key("btn_risk", [bar] {
		// closeAll lowers both boards and tells whether this key's own one was up. If it was, the
		// tap has done its work; if not, the board is raised now. A second tap thus lowers it.
		if (!MenuBoard::closeAll(*bar, MENU_BOARD1_TAG))
			createStrengthen(*bar);
		sendLogInfo(33);
	});
	key("btn_battle", [bar] {
		if (!MenuBoard::closeAll(*bar, MENU_BOARD2_TAG))
			createSocialContact(*bar);
	});

	constexpr float dotSeconds = 1.5f;
	// The count starts at 0, so the first frame sets the dots at once; later ones wait until 1.5
	// seconds have passed.
	bar->onFrame([bar, ready, left = 0.0f](float dt) mutable {
		*ready = true;
		if ((left -= dt) > 0)
			return;
		left = dotSeconds;
		showDots(*bar);
	});
	return layer;
}
