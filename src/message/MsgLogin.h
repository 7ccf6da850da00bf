#pragma once

#include <string>

// What the login replies told about the account.
struct MsgLogin
{
	int userId = 0;
	std::string username;	// account
	std::string playername; // role
	std::string serverGameCode;
	std::string ProductChargeId;
	std::string gameCode_91;
};

// A role was created, or is being created, in this run: the notices don't open after the loading screen.
inline bool IsFirstGame = false;

// A name that the server proposes for a new role.
struct RandomName
{
	std::string name;
};
