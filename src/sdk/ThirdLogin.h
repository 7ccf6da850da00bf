#pragma once

#include <string>

// The name under which the game server knows the kits, whatever the store.
inline const char *const kitPlatform = "TAVIRO";

// Logs in to the game server with what the store's kit knows of the player.
void sendThirdLogin(const std::string &user, const std::string &session);
