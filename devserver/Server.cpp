/*
 * Runs the game port, the HTTP port and a clock of one second on one io_context, on the thread
 * that calls `run`. The handlers start the next wait themselves, so there is work until `stop`.
 * Functions given to `visit` are posted to the same queue and run between handlers, which is why
 * the world is used without a lock; a second thread in `run` would break that.
 */
#include "Server.h"

#include "answers/Answers.h"
#include "Certificate.h"
#include "Connection.h"
#include "Web.h"

#include "platform/base/Log.h"

#include <future>

using namespace devserver;
using asio::ip::tcp;

struct Server::Parts
{
	explicit Parts(const Settings &settings)
		: world(settings.tables), players(work, here(settings.port)), browsers(work, here(settings.httpPort)),
		  web(settings.update, players.local_endpoint().port())
	{
		// Has to come before the two lines that load the files it makes.
		certificate::make(settings.certificates, Server::name);
		security.use_certificate_file(settings.certificates + "/server.pem", asio::ssl::context::pem);
		security.use_private_key_file(settings.certificates + "/server.key", asio::ssl::context::pem);
		if (!settings.players.empty())
			world.keepIn(settings.players);
		acceptPlayer();
		acceptBrowser();
		passTime();
	}

	static tcp::endpoint here(int port) { return {asio::ip::address_v4::loopback(), uint16_t(port)}; }

	void acceptPlayer()
	{
		players.async_accept([this](std::error_code fault, tcp::socket socket) {
			if (!fault)
				std::make_shared<Connection>(std::move(socket), security, world)->begin();
			// Waits for the next player after a fault as well, or nobody could come in any more.
			acceptPlayer();
		});
	}

	void acceptBrowser()
	{
		browsers.async_accept([this](std::error_code fault, tcp::socket socket) {
			if (!fault)
				web.serve(std::move(socket));
			acceptBrowser();
		});
	}

	void passTime()
	{
		second.expires_after(std::chrono::seconds(1));
		second.async_wait([this](std::error_code fault) {
			if (fault)
				return;
			passSecond(world);
			// However many answers changed the world, the clock saves it once a second at most.
			if (world.changed)
				world.save();
			passTime();
		});
	}

	World world;
	asio::io_context work;
	asio::ssl::context security{asio::ssl::context::tls_server};
	// Built in the order of declaration: the acceptors need `work`, and `web` is given the port
	// that `players` has got.
	tcp::acceptor players, browsers;
	Web web;
	asio::steady_timer second{work};
};

Server::Server(const Settings &settings) : parts(std::make_unique<Parts>(settings)) {}

Server::~Server() = default;

void Server::run()
{
	parts->work.run();
	// Starts from begin() each time, because logging out is expected to take the player out of
	// `online`; the loop ends when nobody is left.
	while (!parts->world.online.empty())
		parts->world.online.begin()->second->logOut();
	parts->world.save();
}

void Server::stop() { parts->work.stop(); }

void Server::visit(const std::function<void(World &)> &function)
{
	// The task hands an exception from `function` on to `get`. Called on the server's own thread,
	// or with nobody in `run`, this would wait forever.
	std::packaged_task<void()> task([&] { function(parts->world); });
	auto done = task.get_future();
	asio::post(parts->work, [&task] { task(); });
	done.get();
}

int Server::port() const { return parts->players.local_endpoint().port(); }

int Server::httpPort() const { return parts->browsers.local_endpoint().port(); }
