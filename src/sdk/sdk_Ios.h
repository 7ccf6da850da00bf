#pragma once

#include "platform/native/ByteStream.h"

// The publisher's kit on iOS.
void sdk_Ios_showLogin();
bool sdk_Ios_login();
void sdk_Ios_logout();
void sdk_Ios_rec_chongzhi(ByteReader order);
