#pragma once

#include "World.h"

#include "message/MessageIds.h"
#include "platform/native/ByteStream.h"
#include "platform/native/Message.h"

#include <functional>

namespace devserver {
// One client on the other end of a connection, and the account it has logged in to.
class Guest
{
public:
	Guest(World &world, std::function<void(const Message &)> send) : world(world), send(std::move(send)) {}
	~Guest() { logOut(); }
	Guest(const Guest &) = delete;

	// Sends a reply.
	void tell(int type, int command, const ByteWriter &body = {})
	{
		told++;
		send({type, command, body.bytes});
	}

	// Shows the player a short text: why a request is turned down, or that it was done.
	void say(const std::string &text);

	// Takes a price from the account, all of it or nothing. A player who can't pay is told what he is short of and
	// where to get it: the answer just returns.
	//
	//     if (!guest.pay({{Gold, 0, 20}}))
	//         return;
	bool pay(const Price &price);

	// Tells him that he is short of something, and where he gets it.
	void lacks(int kind);

	// Takes an account over. Whoever plays it elsewhere is sent back to the title.
	void logIn(std::shared_ptr<Account> account);
	void logOut();

	World &world;
	std::shared_ptr<Account> account;
	int told = 0; // how many replies it was sent

private:
	std::function<void(const Message &)> send;
};
}
