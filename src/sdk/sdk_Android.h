#pragma once

#include "platform/base/Signal.h"
#include "platform/native/Bridge.h"
#include "platform/native/ByteStream.h"

#include <functional>
#include <string>

// The stores' kits on Android, one class each.

std::string sdk_Android_class();		// the kit's class; empty for a store without one
std::string sdk_Android_companion();	// the class that answers the back key and quits
std::string askKit(const char *method); // a text from the kit; empty without one

// The game's own class on Android, the same for every store.
inline const char *const androidUtils = "com/vog/AndroidUtils";
void sdk_Android_openUrl(const std::string &address); // in the browser; http and https only

void sdk_Android_showLogin();
bool sdk_Android_login();
void sdk_Android_logout();
void sdk_Android_saveUserName();
void sdk_Android_SendPlayerInfo();
void sdk_Android_setRoleInfo(); // before a payment
void sdk_Android_rec_chongzhi(ByteReader order);
void sdk_Android_gameCenter();
bool sdk_Android_hasGameCenter();

// What the kits offer besides.
void sdk_Android_wechat();										  // shares in a chat app
void sdk_Android_Chartge(std::vector<BridgeParameter> arguments); // a payment without an order
void sdk_show_account(const Owner &owner, std::function<void()> function);
std::string sdk_Android_getAccount();
void sdk_youmi_accountCenter();

// Two stores have an account service without screens; the client's own ask for the account.
bool sdk_Android_ownScreens();
void sdk_Android_login_Callback(const Owner &owner, std::function<void()> passed, std::function<void()> refused);
void sdk_Android_sdkLogin(const std::string &account, const std::string &password);
void sdk_Android_sdkRegist(const std::string &account, const std::string &password);
