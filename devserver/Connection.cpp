/*
 * Runs two chains over one TLS stream: reading, where each request is answered before the next
 * head is read, and writing from a queue. Every waiting handler holds a shared pointer, so the
 * connection lives until both chains have stopped, as they do on a fault.
 */
#include "Connection.h"

#include "answers/Answers.h"

using namespace devserver;

Connection::Connection(asio::ip::tcp::socket socket, asio::ssl::context &security, World &world)
	: stream(std::move(socket), security), guest(world, [this](const Message &reply) { send(reply.packed()); })
{
}

void Connection::begin()
{
	stream.async_handshake(asio::ssl::stream_base::server, [self = shared_from_this()](std::error_code fault) {
		if (!fault)
			self->readHead();
	});
}

void Connection::readHead()
{
	head.resize(Message::headSize);
	asio::async_read(stream, asio::buffer(head), [self = shared_from_this()](std::error_code fault, size_t) {
		auto length = fault ? std::nullopt : self->request.readHead(self->head);
		if (length)
			self->readBody(*length);
	});
}

void Connection::readBody(size_t length)
{
	request.body.resize(length);
	asio::async_read(stream, asio::buffer(request.body), [self = shared_from_this()](std::error_code fault, size_t) {
		if (fault)
			return;
		answer(self->guest, self->request);
		self->readHead();
	});
}

void Connection::send(std::string bytes)
{
	outgoing.push_back(std::move(bytes));
	// With more than one in the queue a write is already under way, and its handler will go on.
	if (outgoing.size() == 1)
		write();
}

void Connection::write()
{
	asio::async_write(stream, asio::buffer(outgoing.front()),
					  [self = shared_from_this()](std::error_code fault, size_t) {
						  if (fault)
							  return;
						  // The bytes must stay in place until they are written.
						  self->outgoing.pop_front();
						  if (!self->outgoing.empty())
							  self->write();
					  });
}
