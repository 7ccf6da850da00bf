#pragma once

#include "message/Front.h"
#include "message/MessageIds.h"

// A request to the game server, written in the order in which its body travels:
//
//     request(SEND_EQUIP, C_ITEM_USE).i(guid).i(count).send();
//
// Sending covers the screens until the answer comes, unless told otherwise.
class Request
{
public:
	Request(int type, int command) : type(type), command(command) {}

	// Appends a whole number of 32 bits.
	Request &i(int64_t value)
	{
		body.i(value);
		return *this;
	}

	// Appends a byte.
	Request &b(int64_t value)
	{
		body.b(value);
		return *this;
	}

	// Appends a text.
	Request &s(const std::string &text)
	{
		body.s(text);
		return *this;
	}

	void send(bool waiting = true) const { front().send({type, command, body.bytes}, waiting); }

	int type;
	int command;
	ByteWriter body;
};

inline Request request(int type, int command) { return Request(type, command); }
