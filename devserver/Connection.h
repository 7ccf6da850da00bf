#pragma once

#include "Guest.h"

#define ASIO_STANDALONE
#include <asio.hpp>
#include <asio/ssl.hpp>

#include <deque>

namespace devserver {
// A client's connection: greets, cuts the stream into requests, has each answered and sends the replies in order.
class Connection : public std::enable_shared_from_this<Connection>
{
public:
	Connection(asio::ip::tcp::socket socket, asio::ssl::context &security, World &world);
	void begin();

private:
	void readHead();
	void readBody(size_t length);
	void send(std::string bytes);
	void write();

	asio::ssl::stream<asio::ip::tcp::socket> stream;
	std::string head;
	Message request;
	std::deque<std::string> outgoing;
	Guest guest;
};
}
