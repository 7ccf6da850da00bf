#pragma once

#include "message/Request.h"
#include "platform/base/Signal.h"
#include "platform/widget/TouchLayer.h"

#include <functional>
#include <string>

// Gets the connection to the game server up and the player logged in on it. An attempt that fails, or that no answer
// follows, is repeated once by itself; after that a board asks whether to try again. A cover takes all touches
// meanwhile.
class Connection
{
public:
	static Connection &getInstance();

	// Starts an attempt; ignored while one is under way.
	void Connect(const std::string &host, const std::string &port, std::function<void()> onConnected);

	// Every frame, with the time that really passed.
	void update(float dt);

	// Gives up: cover and board go.
	void finish();
	bool busy() const { return state != State::idle; }

	// The count of tries starts anew: the server has answered, or the player wants in.
	void countAnew() { tries = 0; }

private:
	enum class State
	{
		idle,
		closing,
		creating,
		connecting,
		connected,
		failed,
		asking
	};
	void fail(const char *reason);
	void ask();
	void uncover();

	State state = State::idle;
	int tries = 0; // since the server's last answer
	float wait = 0;
	std::string host, port;
	std::function<void()> onConnected;
	Ref<TouchLayer> cover, board;
};

inline const char *const noConnectionText = "主人，您的网络不通畅。请您检查网络设置！";

// Connects to the chosen server and logs in or registers there; says so when no server is chosen or it is closed.
void net();

// Sends what a closing screen has to say: only in the game and on a connection that stands. It is never held and
// connects nothing.
void notify(const Request &request);

// What the title and the login screens call: refused for some seconds after a login was sent.
void loginGameServer();

// Logs in on the connection that stands: through the store's account kit, with the known account, or by asking for one.
void login();

// Registers the account that was typed.
void zhuce();
