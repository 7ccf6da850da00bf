#pragma once

#include <string>

// What the way in remembers between its screens. The account itself stands in `credentials()`.
struct LoginSession
{
	bool isLoginPress = false;		 // a login or registration is on its way; every message board clears it
	bool isSelectRole = false;		 // the new role is on its way; likewise
	bool isNewPlayer = false;		 // the role was made in this visit
	bool isReturning = false;		 // a login in the middle of the game is on its way
	bool wasKicked = false;			 // the server ended the last visit, and the player hasn't entered again
	float loginGameServer_timer = 0; // seconds until another login may be tried

	// What was typed to register.
	std::string zhanghaoText, mimaText, youxiangText;
};

inline LoginSession &loginSession()
{
	static LoginSession session;
	return session;
}
