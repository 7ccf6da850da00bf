#include "platform/native/TcpManager.h"

#include "platform/native/ScriptedTcpManager.h"
#include "platform/native/SocketTcpManager.h"

#include <openssl/ssl.h>

static std::unique_ptr<TcpManager> &current()
{
	// The library's own clean-up is registered first, so that at the end of the run the connection goes before it.
	static std::unique_ptr<TcpManager> connection = [] {
		OPENSSL_init_ssl(0, nullptr);
		auto none = std::make_unique<ScriptedTcpManager>();
		none->outcome = ConnectState_fail;
		return none;
	}();
	return connection;
}

TcpManager &TcpManager::GetInstance() { return *current(); }

void TcpManager::init(const ConnectionSettings &settings) { init(std::make_unique<SocketTcpManager>(settings)); }

void TcpManager::init(std::unique_ptr<TcpManager> connection) { current() = std::move(connection); }
