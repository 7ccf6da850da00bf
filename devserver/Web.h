#pragma once

#define ASIO_STANDALONE
#include <asio.hpp>

#include <optional>
#include <string>

namespace devserver {
// The HTTP endpoints that a client asks before it connects: the version list, the update archives, the list of game
// servers and the counter of first steps.
class Web
{
public:
	Web(std::string update, int gamePort);

	// Answers one GET request.
	void serve(asio::ip::tcp::socket socket) const;

private:
	std::optional<std::string> page(const std::string &path) const;

	std::string update, archive, servers;
};
}
