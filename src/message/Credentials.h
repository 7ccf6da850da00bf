#pragma once

#include <optional>
#include <string>

// The account name and password with which this run logs in, always of one account. Login, registration and the server
// set them, so a reconnection sends what the last login sent.
struct Credentials
{
	std::string usernameText;
	std::optional<std::string> passwordText; // only what was typed or assigned in this run

	// Log in with them; false while the player registers an account.
	bool isLoginOrZhuce = true;
};

inline Credentials &credentials()
{
	static Credentials current;
	return current;
}
