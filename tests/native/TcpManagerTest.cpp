/*
 * Runs the TcpManager against servers on this machine, encrypted and plain, to check messages,
 * trust, time limits, broken input and closing. A test picks its settings, and connect() gives
 * them to the manager and waits until the attempt has ended. The server side runs on threads of
 * Loopback, where an asio error, such as a client hanging up or refusing the handshake, ends that
 * connection's thread quietly. All tests share one manager and one set of certificates.
 */
#include "native/Loopback.h"

#include "../devserver/Certificate.h"
#include "platform/native/ByteStream.h"
#include "platform/native/TcpManager.h"

#include <asio/ssl.hpp>
#include <gtest/gtest.h>

namespace {
const std::string serverName = "game.test";

// Certificates for all tests, with another authority's beside them.
struct Papers
{
	Papers()
	{
		// Both certificates carry the same server name, so a refusal of the foreign one comes from
		// its authority and not from the name.
		certificate::make(folder.path + "/own", serverName);
		certificate::make(folder.path + "/foreign", serverName);
	}
	std::string file(const std::string &name) { return folder.path + "/" + name; }
	TemporaryFolder folder;
};

Papers &papers()
{
	// Made at first use and kept until the program ends, as making certificates for each test
	// would be wasted work.
	static Papers all;
	return all;
}

// Greets as the game server does and hands the encrypted connection on.
auto serveTls(std::function<void(asio::ssl::stream<Loopback::Socket> &)> serve)
{
	return [serve = std::move(serve)](Loopback::Socket guest) {
		asio::ssl::context security(asio::ssl::context::tls_server);
		security.use_certificate_file(papers().file("own/server.pem"), asio::ssl::context::pem);
		security.use_private_key_file(papers().file("own/server.key"), asio::ssl::context::pem);
		asio::ssl::stream<Loopback::Socket> stream(std::move(guest), security);
		// Throws when the client turns the certificate down, so `serve` runs only on a finished
		// handshake.
		stream.handshake(asio::ssl::stream_base::server);
		serve(stream);
	};
}

TcpManager &connect(const Loopback &server, const ConnectionSettings &settings)
{
	TcpManager::init(settings);
	TcpManager &manager = TcpManager::GetInstance();
	EXPECT_NE(manager.CreatConnect(), -1);
	manager.Connect("127.0.0.1", server.port());
	// Waits for either outcome; whether it had to be ok or fail is for the caller to check.
	EXPECT_TRUE(comes([&] { return manager.getConnectState() != ConnectState_waiting; }));
	return manager;
}

ConnectionSettings trusted() { return {papers().file("own/authority.pem"), serverName}; }

ConnectionSettings plain()
{
	ConnectionSettings settings;
	settings.plain = true;
	return settings;
}

// Sends back what it gets, in one piece with a second message.
void echo(auto &stream)
{
	while (true) {
		// The head has a fixed size and tells how long the body is, so exactly one message is
		// taken from the stream in each round.
		std::string head(Message::headSize, '\0');
		asio::read(stream, asio::buffer(head));
		Message message;
		message.body.resize(message.readHead(head).value());
		asio::read(stream, asio::buffer(message.body));
		// One write for two messages: the manager has to find the border between them itself.
		asio::write(stream, asio::buffer(message.packed() + Message{message.type, 0, "next"}.packed()));
	}
}

TEST(TcpManager, CarriesMessagesBothWays)
{
	Loopback secure(serveTls([](auto &stream) { echo(stream); })), open([](auto guest) { echo(guest); });
	for (auto &[server, settings] : {std::pair(&secure, trusted()), std::pair(&open, plain())}) {
		TcpManager &manager = connect(*server, settings);
		ASSERT_TRUE(manager.isContented());
		std::string longBody(Message::longestBody, 'x');
		manager.sendMessage(2, 5);
		manager.sendMessage(6, -1, longBody);
		manager.sendMessage(6, 1, longBody + "x"); // too long: never sent
		std::vector<Message> replies;
		ASSERT_TRUE(comes([&] {
			while (auto reply = manager.getFirstMsg())
				replies.push_back(*reply);
			// Two messages are sent, and each brings its echo and a "next": 2 * 2 = 4.
			return replies.size() == 4;
		}));
		EXPECT_EQ(replies[0].type, 2);
		EXPECT_EQ(replies[0].command, 5);
		EXPECT_EQ(replies[0].body, "");
		EXPECT_EQ(replies[1].body, "next");
		// The echo of the second message, since replies 0 and 1 belong to the first. A negative
		// command must survive the trip.
		EXPECT_EQ(replies[2].command, -1);
		EXPECT_EQ(replies[2].body, longBody);
		EXPECT_TRUE(manager.isContented());

		manager.closeConnect();
		EXPECT_EQ(manager.getConnectState(), ConnectState_none);
	}
}

TEST(TcpManager, TrustsOnlyTheServerOfTheSettings)
{
	Loopback server(serveTls([](auto &stream) { echo(stream); }));
	ConnectionSettings otherName = trusted(), otherAuthority = trusted();
	otherName.serverName = "127.0.0.1";
	otherAuthority.authorityFile = papers().file("foreign/authority.pem");
	EXPECT_EQ(connect(server, trusted()).getConnectState(), ConnectState_ok);
	EXPECT_EQ(connect(server, otherName).getConnectState(), ConnectState_fail);
	EXPECT_EQ(connect(server, otherAuthority).getConnectState(), ConnectState_fail);

	ConnectionSettings noAuthority = trusted();
	noAuthority.authorityFile = papers().file("missing.pem");
	TcpManager::init(noAuthority);
	// An authority file that can't be read shows here already, before anything is dialled.
	EXPECT_EQ(TcpManager::GetInstance().CreatConnect(), -1);
}

TEST(TcpManager, GivesUpOnAServerThatNeverAnswers)
{
	// Takes the connection but never answers the handshake, so the time limit has to cover more
	// than reaching the server.
	Loopback silent([](auto guest) {
		char byte;
		while (true)
			asio::read(guest, asio::buffer(&byte, 1));
	});
	ConnectionSettings settings = trusted();
	settings.timeLimit = 0.2;
	EXPECT_EQ(connect(silent, settings).getConnectState(), ConnectState_fail);

	TcpManager::init(trusted());
	// Names ending in .invalid never resolve, so this fails at the lookup.
	TcpManager::GetInstance().Connect("no-such-host.invalid", "1");
	EXPECT_TRUE(comes([] { return TcpManager::GetInstance().getConnectState() == ConnectState_fail; }));
}

TEST(TcpManager, EndsAtAMessageThatIsCutOffOrTooLong)
{
	std::string good = Message{262, 1, "good"}.packed();
	// In turn: a body one byte short, a head cut after 5 bytes, a negative length, and a length
	// one above the longest allowed.
	for (const std::string &bad :
		 {good.substr(0, good.size() - 1), good.substr(0, 5), ByteWriter().i(-1).i(2).i(3).bytes,
		  ByteWriter().i(int64_t(Message::longestBody) + 1).i(2).i(3).bytes}) {
		Loopback server([&](auto guest) { asio::write(guest, asio::buffer(good + bad)); });
		TcpManager &manager = connect(server, plain());
		EXPECT_TRUE(comes([&] { return manager.getConnectState() == ConnectState_fail; }));
		auto first = manager.getFirstMsg();
		ASSERT_TRUE(first);
		// What arrived whole before the break can still be read after the failure.
		EXPECT_EQ(first->body, "good");
		EXPECT_FALSE(manager.getFirstMsg());
	}
}

TEST(TcpManager, DropsWhatIsUnreadWhenItCloses)
{
	Loopback server([](auto guest) {
		asio::write(guest, asio::buffer(Message{262, 1, "old"}.packed() + Message{262, 2, ""}.packed()));
		echo(guest);
	});
	TcpManager &manager = connect(server, plain());
	// Takes "old" only; the second message is unread or still on its way when the connection
	// closes.
	ASSERT_TRUE(comes([&] { return manager.getFirstMsg().has_value(); }));
	manager.closeConnect();
	EXPECT_FALSE(manager.getFirstMsg());
	manager.sendMessage(2, 1); // lost, and harmless
	// The same manager connects again after closing, without another init().
	manager.Connect("127.0.0.1", server.port());
	EXPECT_TRUE(comes([&] { return manager.isContented(); }));
	manager.closeConnect();
}
}
