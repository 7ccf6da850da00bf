#pragma once

#include <optional>
#include <string>

// One request to the game server or one reply from it: a family (`type`), what is asked or told (`command`), and the
// values that go with it.
struct Message
{
	int type = 0;
	int command = 0;
	std::string body;

	// No message is longer than this, in either direction.
	static constexpr size_t longestBody = 1 << 20;

	// How many bytes stand before the body on the connection.
	static constexpr size_t headSize = 12;

	// The message as it travels: length of the body, type and command, 32 bits each, then the body.
	std::string packed() const;

	// The length of the body that follows such a head, or nothing when it can't be one.
	std::optional<size_t> readHead(const std::string &head);
};
