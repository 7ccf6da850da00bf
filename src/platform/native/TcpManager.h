#pragma once

#include "platform/native/Message.h"

#include <memory>

enum ConnectState
{
	ConnectState_none,
	ConnectState_waiting,
	ConnectState_ok,
	ConnectState_fail
};

// How the client recognises its game server, whatever address it was told to connect to.
struct ConnectionSettings
{
	// The certificate of the authority (PEM file) that vouches for the server, and the name that the server's own
	// certificate must bear.
	std::string authorityFile;
	std::string serverName;

	// Speak without encryption. Passwords travel on this connection: for tests on the own machine only.
	bool plain = false;

	// Seconds that looking up, connecting and greeting may take together.
	double timeLimit = 10;
};

// The one connection to the game server and the replies that wait to be handled. Nothing here ever waits: connecting,
// sending and receiving go on beside the frames, and the client asks once a frame what has come of them.
class TcpManager
{
public:
	virtual ~TcpManager() = default;

	// The connection of this run. Until `init` was called it is one that always fails.
	static TcpManager &GetInstance();

	// Makes the real connection, not yet connected to anything.
	static void init(const ConnectionSettings &settings);

	// Puts another in its place: see ScriptedTcpManager.
	static void init(std::unique_ptr<TcpManager> connection);

	// Ends the current connection, if there is one, and drops every reply that was not taken yet.
	virtual void closeConnect() = 0;

	// Makes ready for a new connection; -1 when that is impossible.
	virtual int CreatConnect() = 0;

	// Starts connecting; `getConnectState` tells what becomes of it.
	virtual void Connect(const std::string &host, const std::string &port) = 0;
	void Connect(const std::string &host, int port) { Connect(host, std::to_string(port)); }

	virtual ConnectState getConnectState() const = 0;

	// Whether messages can be sent right now.
	bool isContented() const { return getConnectState() == ConnectState_ok; }

	// Sends a message; without a connection it is lost.
	virtual void sendMessage(int type, int command, const std::string &body = "") = 0;

	// Takes the oldest reply that waits, or nothing. It belongs to the caller, who may close the connection while
	// reading it.
	virtual std::optional<Message> getFirstMsg() = 0;
};
