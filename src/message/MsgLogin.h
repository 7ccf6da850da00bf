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

	// How far the way in has come; an answer that comes twice doesn't lead there again.
	bool nameAsked = false;
	bool openingPlayed = false;
	bool entering = false;
};

// Back to the title, where the player reads why.
void leaveWith(const std::string &text);

// A role was created, or is being created, in this run: the notices don't open after the loading screen.
inline bool IsFirstGame = false;

// A name that the server proposes for a new role.
struct RandomName
{
	std::string name;
};
