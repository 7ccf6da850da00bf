#pragma once

#include "Server.h"

#include <string>
#include <thread>

// A game server that answers on a thread of its own, with any free ports, until it is gone.
class LocalServer
{
public:
	explicit LocalServer(const std::string &certificates, int port = 0, int httpPort = 0)
		: server({port, httpPort, certificates, SOURCE_DIR "/data", "1.2.21"})
	{
	}
	~LocalServer()
	{
		server.stop();
		answering.join();
	}

	std::string address() const { return "127.0.0.1:" + std::to_string(server.port()); }
	std::string web() const { return "http://127.0.0.1:" + std::to_string(server.httpPort()); }

	devserver::Server server;

private:
	std::thread answering{[this] { server.run(); }};
};
