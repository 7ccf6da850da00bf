#include "sdk/sdk.h"

#include "Game/Cons/Words.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/GameUIManager.h"
#include "LoginSession.h"
#include "message/ids/Charge.h"
#include "message/ids/Login.h"
#include "message/Request.h"
#include "platform/native/Bridge.h"
#include "platform/native/Device.h"
#include "platform/native/Http.h"
#include "platform/scene/Stage.h"
#include "QyxConfig.h"
#include "sdk/sdk_Android.h"
#include "sdk/sdk_Ios.h"
#include "sdk/ThirdLogin.h"
#include "sdk/Tracking.h"

static const char *const iosKit = "taviro_sdk";

static bool onIos() { return TARGET_PLAMFORM() == PLAMFORM_IOS; }
static bool onAndroid() { return TARGET_PLAMFORM() == PLAMFORM_ANDROID; }

void sdk_init()
{
	IosBridge().call(iosKit, "sdk_init");
	IosBridge().call("WeChat", "init_wechat");
	IosBridge().call("WeChat", "keyboardListener");
}

bool sdk_isConnected()
{
	if (SDK_PLAMFORM() != IS_91 || IosBridge().callFlag("Lib_91", "isConnect"))
		return true;
	IosBridge().call("Lib_91", "topboard");
	return false;
}

void sdk_showLogin()
{
	sendLogInfo(7);
	if (onIos())
		sdk_Ios_showLogin();
	else if (onAndroid())
		sdk_Android_showLogin();
}

void sdk_gameCenter()
{
	if (onIos())
		IosBridge().call(iosKit, "sdk_gameCenter");
	else if (!onAndroid())
		front().toast(comesSoon);
	else
		sdk_Android_gameCenter();
}

bool sdk_login() { return onIos() ? sdk_Ios_login() : onAndroid() && sdk_Android_login(); }

void sdk_logout()
{
	if (onIos())
		sdk_Ios_logout();
	else if (onAndroid())
		sdk_Android_logout();
	else
		front().returnToCover();
}

bool sdk_hasGameCenter()
{
	if (onIos())
		return IosBridge().callInt(iosKit, "sdk_isHaveGameCenter") >= 1;
	return !onAndroid() || SDK_PLAMFORM() == IS_YOUMI || sdk_Android_hasGameCenter();
}

void sendThirdLogin(const std::string &user, const std::string &session)
{
	request(SEND_LOGIN, C_LOGIN_THIRD_LOGIN)
		.s(kitPlatform)
		.i(front().state() == GameState_Gameing)
		.i(2)
		.s(user)
		.s(session)
		.s(getPhoneModel())
		.s(SEND_VERSION())
		.s(getPlatformMac())
		.send();
	loginSession().isLoginPress = true;
}

// The desktop has no kit to hand the order to: there the server's own payment service settles it.
void sdk_send_chongzhi(int productId)
{
	request(SEND_CHONGZHI, C_CHARGE_THIRD_ORDER).s(kitPlatform).i(productId).send();
}

void sdk_rec_chongzhi(ByteReader order)
{
	if (onIos())
		sdk_Ios_rec_chongzhi(std::move(order));
	else if (onAndroid())
		sdk_Android_rec_chongzhi(std::move(order));
}

void buyInStore(int product)
{
	if (onIos())
		IosBridge().call("IapManage", "buy:", {product});
}

void sdk_setServerId(const std::string &chargeId)
{
	if (onIos())
		IosBridge().call(iosKit, "sdk_setServerId:", {chargeId});
}

void sdk_saveUserName()
{
	if (onAndroid())
		sdk_Android_saveUserName();
}

void sdk_SendPlayerInfo()
{
	if (onAndroid())
		sdk_Android_SendPlayerInfo();
}

std::string sdk_getUId() { return onAndroid() ? askKit("getUid") : ""; }
std::string sdk_getSessionId() { return onAndroid() ? askKit("getSession") : ""; }

bool sdk_isSignedIn()
{
	if (onIos())
		return !IosBridge().callText(iosKit, "sdk_sessionId").empty();
	return !onAndroid() || !sdk_getUId().empty();
}

void checkExit()
{
	std::string companion = onAndroid() ? sdk_Android_companion() : "";
	if (companion.empty() || AndroidBridge().callInt(companion, "isClickBack") <= 0)
		return;
	if (!GameUIManager::isOpen("UI_exit"))
		open("UI_exit");
	AndroidBridge().call(companion, "setClickBack", {0});
}

void quitGame()
{
	if (onAndroid())
		AndroidBridge().call(sdk_Android_companion(), "quitGame");
	else
		stage().quit();
}

void share_wechat_image() { IosBridge().call("WeChat", "share_wechat_image"); }

void openWebPage(const std::string &address)
{
	if (!onAndroid())
		Utils::openUrlIn(address);
	else if (isWebAddress(address))
		AndroidBridge().call(androidUtils, "redirectUrl", {address});
}

std::string getPhoneModel()
{
	return onAndroid() ? AndroidBridge().callText(androidUtils, "getPhoneModel") : Utils::getPhoneModel();
}

std::string getPlatformMac()
{
	return onAndroid() ? AndroidBridge().callText(androidUtils, "getAndroidMac") : Utils::getMacAddress();
}
