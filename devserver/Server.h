#pragma once

#include <functional>
#include <memory>
#include <string>

namespace devserver {
class World;

struct Settings
{
	// Where the game protocol and the HTTP endpoints listen, on this machine only; 0 takes any free port.
	int port = 20872;
	int httpPort = 8080;

	// The folder of the certificates, made when it has none: clients are given its authority.pem.
	std::string certificates = "build/certificates";

	// The folder of the game's tables.
	std::string tables = "data";

	// The version that the update check is offered; empty when there is no update.
	std::string update = "1.2.21";

	// The file that keeps the players between runs; empty when they are forgotten.
	std::string players;
};

// A small game server for playing and for tests.
class Server
{
public:
	// Listens at once; `run` begins to answer.
	explicit Server(const Settings &settings);
	~Server();

	// Answers until `stop` is called, from any thread.
	void run();
	void stop();

	// Lets a test look at what the server knows and change it, between two answers. Comes back when that is done.
	void visit(const std::function<void(World &)> &function);

	int port() const;
	int httpPort() const;

	// The name that the server's certificate bears.
	static constexpr const char *name = "devserver.test";

private:
	struct Parts;
	std::unique_ptr<Parts> parts;
};
}
