#pragma once

#include "platform/native/ByteStream.h"
#include "platform/native/TcpManager.h"

#include <deque>
#include <functional>
#include <vector>

// A connection without a network. Tests say what becomes of an attempt to connect, read what the client sent and put
// the replies in that it is to receive.
class ScriptedTcpManager : public TcpManager
{
public:
	// What the next attempts to connect come to, and what `CreatConnect` answers.
	ConnectState outcome = ConnectState_ok;
	int created = 0;

	// Where the client wanted to connect, as "host:port", oldest first.
	std::vector<std::string> attempts;

	// What the client sent, oldest first.
	std::vector<Message> sent;

	// What the client has not taken yet.
	std::deque<Message> replies;

	// Called for each request as it is sent: a place to answer from.
	std::function<void(const Message &)> onRequest;

	void reply(int type, int command, const ByteWriter &body = {}) { replies.push_back({type, command, body.bytes}); }

	// The server hangs up. Replies that came before can still be taken.
	void breakOff() { state = ConnectState_fail; }

	void closeConnect() override
	{
		state = ConnectState_none;
		replies.clear();
	}

	int CreatConnect() override { return created; }

	using TcpManager::Connect;
	void Connect(const std::string &host, const std::string &port) override
	{
		attempts.push_back(host + ":" + port);
		state = outcome;
	}

	ConnectState getConnectState() const override { return state; }

	void sendMessage(int type, int command, const std::string &body) override
	{
		if (!isContented())
			return;
		sent.push_back({type, command, body});
		if (onRequest)
			onRequest(Message(sent.back()));
	}

	std::optional<Message> getFirstMsg() override
	{
		if (replies.empty())
			return {};
		Message first = std::move(replies.front());
		replies.pop_front();
		return first;
	}

private:
	ConnectState state = ConnectState_none;
};
