/*
 * Drives one shared connection as a state machine: Connect() notes the target and a callback, and
 * each update() then carries out at most one step, from closing the old socket to calling back.
 * Above it, net() picks the address from the configuration or the chosen server, and the callback
 * sends the first request once the link stands. loginGameServer() guards that path with a timer
 * which login() sets, and both login() and zhuce() build on the same leading request fields.
 */
#include "net.h"

#include "cover/ServerList.h"
#include "engine/CommonUitls.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Boards/ChoiceBoard.h"
#include "Game/UserOption.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Credentials.h"
#include "message/ids/Login.h"
#include "platform/base/Log.h"
#include "platform/native/TcpManager.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"
#include "sdk/Tracking.h"

// Counted in seconds, as update() subtracts its frame time from the wait.
constexpr float retryWait = 5, loginPause = 5;
constexpr int triesBeforeAsking = 2;

Connection &Connection::getInstance()
{
	static Connection connection;
	return connection;
}

void Connection::Connect(const std::string &newHost, const std::string &newPort, std::function<void()> function)
{
	// A refused call drops its callback too; the attempt under way keeps its own target and
	// callback.
	if (busy())
		return;
	host = newHost;
	port = newPort;
	onConnected = std::move(function);
	state = State::closing;
	auto layer = loadingCover(-128);
	cover = *layer;
	VogGetMainScene().add(layer, 999);
	stage().surviveClearing(*layer);
	// The count survives a connection that was made, so two attempts without an answer from the
	// server bring the board at once on the third call.
	if (tries >= triesBeforeAsking)
		ask();
}

void Connection::update(float dt)
{
	TcpManager &tcp = TcpManager::GetInstance();
	switch (state) {
	case State::closing:
		// Counted at the start of an attempt: the first failure leaves 1 and waits 5 seconds, the
		// second leaves 2 and asks.
		tries++;
		tcp.closeConnect();
		if (front().state() == GameState_Cover)
			resetAccount(); // late replies of another account must not fill the next one
		state = State::creating;
		break;
	case State::creating:
		if (tcp.CreatConnect() == -1) {
			fail("无法创建socket");
		} else {
			tcp.Connect(host, port);
			state = State::connecting;
		}
		break;
	case State::connecting:
		// While the socket reports neither result, the state stays and the next update looks
		// again.
		if (tcp.getConnectState() == ConnectState_fail)
			fail("socket无法连接远程服务器");
		else if (tcp.getConnectState() == ConnectState_ok)
			state = State::connected;
		break;
	case State::connected: {
		// Taken out first, because uncover() clears the callback. It runs last, when the state is
		// idle, so it may itself call Connect() without being refused.
		auto connected = std::exchange(onConnected, nullptr);
		uncover();
		front().endLoginAttempt();
		if (connected)
			connected();
		break;
	}
	case State::failed:
		if (tries >= triesBeforeAsking)
			ask();
		else if ((wait -= dt) <= 0)
			state = State::closing;
		break;
	case State::idle:
	case State::asking:
		break;
	}
}

void Connection::fail(const char *reason)
{
	logLine(reason);
	wait = retryWait;
	state = State::failed;
}

void Connection::finish()
{
	countAnew();
	uncover();
}

void Connection::uncover()
{
	state = State::idle;
	onConnected = nullptr;
	for (Ref<TouchLayer> *layer : {&cover, &board})
		if (*layer)
			(*layer)->remove();
}

void Connection::ask()
{
	state = State::asking;
	// The count isn't reset here, so another failure brings the board back without the five
	// seconds of waiting.
	auto retry = [this] { state = State::closing; };
	auto leave = [this] {
		// Idle must come before leaving; otherwise a later Connect() would still find the
		// connection busy.
		finish();
		if (front().state() == GameState_Cover)
			stage().quit();
		else
			front().returnToCover();
	};
	board = showChoiceBoard({noConnectionText, "重试", retry, "退出", leave});
	stage().surviveClearing(*board);
}

// ---- the road to the game server ----

static void loginOrRegister() { front().login(); }

// Connects to the relay and names the real server as the first request. The name is captured by
// value, since the callback runs some frames after this function has returned.
static void joinThrough(const std::string &relay, const std::string &port, const std::string &server)
{
	Connection::getInstance().Connect(relay, port,
									  [server] { request(SEND_LOGIN, C_LOGIN_SELECTSERVER).s(server).send(); });
}

// News from the server list, when there is any, takes the place of the standard text in both
// closed cases.
static void sayClosed(const char *standard)
{
	const std::string &news = serverList().server_news;
	front().ask({news.empty() ? standard : news, "", {}, "", {}});
}

static void connectTo(const ServerRecord &server)
{
	if (server.serverstate == "维护")
		sayClosed("亲爱的玩家，目前服务器正在维护之中，很快就会开启了哦~");
	else if (server.serverstate == "离线" || server.socket_ip.empty() || server.socket_port.empty())
		sayClosed("亲爱的玩家，服务器尚未开启，具体开启时间请关注官方公告");
	else if (server.iddc)
		Connection::getInstance().Connect(server.socket_ip, server.socket_port, loginOrRegister);
	else
		joinThrough(server.socket_ip, server.socket_port, server.ip);
}

void net()
{
	const QyxConfig &config = qyxConfig();
	if (config.localOp == 1) {
		auto parts = string_split(config.locolip, ":");
		if (parts.size() == 2)
			Connection::getInstance().Connect(parts[0], parts[1], loginOrRegister);
	} else if (config.localOp == 2) {
		joinThrough(config.lzip, config.port, config.lip);
	} else if (const ServerRecord *server = serverList().find(getUserOption("realyId"))) {
		connectTo(*server);
	} else {
		front().toast("请先选择服务器");
	}
}

void loginGameServer()
{
	if (loginSession().loginGameServer_timer > 0) {
		front().toast("主人！不要着急。正在努力登录中");
		return;
	}
	// The player's own tap earns a full set of tries; without this, earlier failures could bring
	// the board before anything was tried.
	Connection::getInstance().countAnew();
	net();
}

void notify(const Request &request)
{
	if (front().state() == GameState_Gameing && TcpManager::GetInstance().isContented())
		request.send(false);
}

// ---- login and registration ----

// What both requests begin with: the account, and on which device and build.
static Request accountRequest(int command, const std::string &account, const std::string &password)
{
	// Fields go out in the order they are added. The caller appends its own last field and then
	// sends, so a new common field here shifts both requests.
	return request(SEND_LOGIN, command)
		.s(account)
		.s(password)
		.s("")
		.s(getPhoneModel())
		.s(SEND_VERSION())
		.s(getPlatformMac());
}

void login()
{
	// Noted before the paths part, so it holds for the account kit and the login form as well.
	loginSession().isReturning = front().state() == GameState_Gameing;
	if (sdk_login())
		return;
	const Credentials &known = credentials();
	// A password that is present but empty counts as known; a missing one opens the form.
	if (known.usernameText.empty() || !known.passwordText) {
		open("UI_login");
		return;
	}
	accountRequest(C_LOGIN_MZLOGIN, known.usernameText, *known.passwordText)
		.i(front().state() == GameState_Gameing)
		.send();
	sendLogInfo(9);
	loginSession().loginGameServer_timer = loginPause;
	loginSession().isLoginPress = true;
}

void zhuce()
{
	const LoginSession &typed = loginSession();
	// Stored before sending, so a later login() finds the account without asking.
	credentials().usernameText = typed.zhanghaoText;
	credentials().passwordText = typed.mimaText;
	accountRequest(C_LOGIN_REGISTER, typed.zhanghaoText, typed.mimaText).s(typed.youxiangText).send();
	sendLogInfo(9);
	loginSession().isLoginPress = true; // a second tap would register again
}
