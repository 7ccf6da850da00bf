#pragma once

#include "platform/native/TcpManager.h"

// The connection over the network, on a thread of its own: TLS, with the server's certificate checked against the
// authority and the name of the settings, or plain where the settings say so.
class SocketTcpManager : public TcpManager
{
public:
	explicit SocketTcpManager(ConnectionSettings settings);
	~SocketTcpManager() override;

	void closeConnect() override;
	int CreatConnect() override;
	using TcpManager::Connect;
	void Connect(const std::string &host, const std::string &port) override;
	ConnectState getConnectState() const override;
	void sendMessage(int type, int command, const std::string &body) override;
	std::optional<Message> getFirstMsg() override;

private:
	class Link;
	struct Network;

	ConnectionSettings settings;
	std::unique_ptr<Network> network;
	std::shared_ptr<Link> link;
};
