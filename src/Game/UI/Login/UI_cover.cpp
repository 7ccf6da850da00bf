/*
 * Shows the title with the chosen server and account, and starts the login by a tap, by the key or
 * after a wait. All three go through enter, which sends a player without an account to the login
 * form or else fills the credentials and calls loginGameServer. A check on every frame runs the
 * wait and switches the layer's touch off once the opening has been played.
 */
#include "Game/UI/Login/UI_cover.h"

#include "cover/ServerList.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UserOption.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Credentials.h"
#include "message/Front.h"
#include "message/MsgLogin.h"
#include "net.h"
#include "platform/base/Clock.h"
#include "platform/base/Text.h"
#include "platform/scene/Stage.h"
#include "platform/widget/TextLabel.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"
#include "update/checkUpdate.h"

constexpr int secondsBeforeEntry = 10;
static const char *const noServer = "选区";

// Stores with accounts of their own need no account button.
static bool hasOwnAccounts()
{
	bool ownStore = SDK_PLAMFORM() == IS_GUANFANG;
	// On iOS an empty kit name counts as well, on Android only IS_GUANFANG does, and on other
	// platforms the answer is yes in any case.
	if (TARGET_PLAMFORM() == PLAMFORM_IOS)
		return ownStore || SDK_PLAMFORM().empty();
	return TARGET_PLAMFORM() != PLAMFORM_ANDROID || ownStore;
}

void UI_cover::create()
{
	loginSession().isNewPlayer = false;
	BaseForm::create();
	Widget &title = load("UIRes/UIProject/ui_fengmian.json");
	title.opacity = 0;
	title.run(fadeIn(1));
	title.onTap([this] {
		// A tap may get here while another form lies on top, and that one mustn't start a login.
		if (GameUIManager::getCurForm().get() == this)
			enter();
	});

	std::string account = getUserOption("username");
	setVisible("bt_zhanghao", hasOwnAccounts());
	constexpr int fits = 14;
	// Fourteen characters are shown whole. Fifteen are cut to thirteen and the ellipsis, so that
	// the label stays within fourteen.
	if (countCharacters(account) > fits)
		account = firstCharacters(account, fits - 1) + "…";
	if (!account.empty())
		setText("bt_zhanghao", account);
	onTap("bt_zhanghao", [this] {
		// The label itself tells whether a server has been chosen, so its text until then must be
		// exactly noServer.
		if (widget("text").text() == noServer)
			front().toast("请先选择服务器");
		else
			open("UI_login");
	});
	onTap("bt_xuanqu", [] { open("UI_serverList"); });
	onTap("bt_ok", [this] { enter(); });
	showChosenServer();

	auto &version = layer->make<TextLabel>("版本:" + CUR_SCRIPT_VERSION(), 23.0f, rgb(0xfff3d6));
	version.anchor = {0, 1};
	version.at = {5, VogGetWinSize().height - 5};
	version.setTextStroke(2, rgb(0x2a1a24));
	onFrame([this](float) {
		bool waits = !::account<MsgLogin>().openingPlayed; // else the opening battle and the role screen follow
		layer->setTouch(waits);
		if (waits)
			enterByItself();
	});
}

// ---- the server ----

void UI_cover::showServer(const ServerRecord &server)
{
	setMarkup("text", server.servername);
	setVisible("pic_xin", server.xin_re == 1);
	setVisible("pic_re", server.xin_re == 2);
}

void UI_cover::showChosenServer()
{
	setVisible("pic_xin", false);
	setVisible("pic_re", false);
	// With localOp at 1 the configured address stands in for the list, and there is nothing to
	// choose.
	if (qyxConfig().localOp == 1) {
		setText("text", qyxConfig().locolip);
		setEnabled("bt_xuanqu", false);
		return;
	}
	const ServerRecord *recent = serverList().find(recentServers()[0]);
	// If the latest server isn't on the list, the first one is chosen instead. With an empty list
	// the label keeps the text it had.
	if (!recent && !serverList().server_res.empty()) {
		recent = &serverList().server_res[0];
		chooseServer(recent->id);
	}
	if (recent)
		showServer(*recent);
}

// ---- the way in ----

void UI_cover::enter()
{
	// Going in lifts the mark that holds enterByItself back.
	loginSession().wasKicked = false;
	// A store's kit brings its own account, so an empty user name doesn't stop the player there.
	bool kitAccount = SDK_PLAMFORM() != IS_GUANFANG && !SDK_PLAMFORM().empty();
	Credentials &known = credentials();
	std::string account = getUserOption("username");
	if (!kitAccount && account.empty()) {
		open("UI_login");
		return;
	}
	known.isLoginOrZhuce = true;
	known.usernameText = account;
	if (hasOwnAccounts()) {
		// Emptied first, so that a password from an earlier attempt doesn't go along when none is
		// stored.
		known.passwordText.reset();
		if (hasUserOption("password"))
			known.passwordText = getUserOption("password");
	}
	loginGameServer();
}

// The ten seconds count while nothing lies over the title and the store's kit knows who plays. Whoever has gone on
// playing on another device isn't thrown out there by the one that he left.
void UI_cover::enterByItself()
{
	if (entered || loginSession().wasKicked)
		return;
	int64_t now = Clock::steadySeconds();
	// Zero means that the wait hasn't begun; it begins in the first frame in which the kit reports
	// a player.
	if (waitingSince == 0) {
		if (sdk_isSignedIn())
			waitingSince = now;
	} else if (GameUIManager::getCurForm().get() != this) {
		// A form on top sets the wait back to its start: eight seconds at the title, then a look
		// at the server list, and the full ten count again.
		waitingSince = now;
	} else if (now - waitingSince >= secondsBeforeEntry) {
		// Set before going in, or the next frame would go in again. Nothing here takes it back, so
		// this happens once for each form.
		entered = true;
		enter();
	}
}
