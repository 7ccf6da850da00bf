#pragma once

#include "platform/native/ByteStream.h"

#include <string>

// The account and payment kits of the stores. The own store and the desktop have none: there the client's own account
// screens serve, and most calls do nothing.

void sdk_init();
bool sdk_isConnected(); // false when the store's library has no connection, which it tells the player itself
void sdk_showLogin();	// after each server list: the kit's own login
void sdk_gameCenter();	// the kit's user centre
bool sdk_login();		// true: the kit has taken the login over
void sdk_logout();
bool sdk_hasGameCenter();
void sdk_send_chongzhi(int productId);	 // asks the server for a payment order
void sdk_rec_chongzhi(ByteReader order); // hands the order to the kit

void sdk_setServerId(const std::string &chargeId);
void sdk_saveUserName();
void sdk_SendPlayerInfo(); // tells the kit who plays, on entering the game
bool sdk_isSignedIn();	   // for the title's own entry after ten seconds
std::string sdk_getUId();
std::string sdk_getSessionId();

void checkExit(); // every frame: the phone's back key
void quitGame();
void share_wechat_image();
void openWebPage(const std::string &address); // inside the game on Android, else in the browser; http and https only
void buyInStore(int product);

std::string getPhoneModel();
std::string getPlatformMac();
