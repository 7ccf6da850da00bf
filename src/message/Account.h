#pragma once

#include <functional>

// What the client knows of the account that is logged in, each part made at its first use:
//
//     account<MsgMail>().mailSystem
//
// The next account starts with fresh ones. The object itself stays, so a reference to it never dangles.
template <typename T> T &account();

// Calls the function whenever the account goes.
void onAccountReset(std::function<void()> forget);

// Forgets everything about the account: at the return to the title, and again before the next login.
void resetAccount();

template <typename T> T &account()
{
	static T state;
	static const bool known = (onAccountReset([] { state = T(); }), true);
	(void)known;
	return state;
}
