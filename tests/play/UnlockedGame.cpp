/*
 * Plays the client offscreen against a local server and can start it over on the home screen, each
 * time with a new account that has everything. The folder, the server and the client are made once
 * and serve all those starts, so begin() first clears what the last one left on both sides.
 * until(), play() and answered() move the game on through pass(), which chooses the length of a
 * frame by whether an answer is due. change() and changeWorld() reach into the server's world
 * directly, without a request from the client.
 */
#include "play/UnlockedGame.h"

#include "answers/Answers.h"
#include "Client.h"
#include "Game/CmdRuner.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/Credentials.h"
#include "message/ids/Login.h"
#include "message/MsgLogin.h"
#include "native/Loopback.h"
#include "net.h"
#include "platform/native/Files.h"
#include "platform/native/TcpManager.h"
#include "play/Announcing.h"
#include "play/LocalServer.h"
#include "QyxConfig.h"
#include "Unlocked.h"

// Answers come in the order of the requests: once this one is answered, so is everything that was asked before.
constexpr int echo = 8888;
static const devserver::Answers echoes = {{SEND_LOGIN, echo, [](devserver::Guest &guest, std::string text) {
											   guest.tell(REC_LOGIN, S_LOGIN_GAMECODE, ByteWriter().s(text));
										   }}};

struct UnlockedGame::Parts
{
	explicit Parts(int height)
	{
		VogFileUtils::setWritablePath(folder.path + "/");
		VogFileUtils::setShipped({SOURCE_DIR "/build/res", SOURCE_DIR "/res", SOURCE_DIR}, "1.2.20");
		static const bool loaded = loadTables({SOURCE_DIR "/data"});
		(void)loaded;
		setQyxConfig({.localOp = 1, .isCloseGuide = 1, .locolip = server.address()});
		TcpManager::init(ConnectionSettings{folder.path + "/authority.pem", devserver::Server::name});
		client = std::make_unique<Client>(Stage::Options{.height = height, .offscreen = true});
		client->stage.blind = true;
		Pictures::loadSheet("UIRes/UIProject/UI_res/UI_common.plist");
	}
	~Parts()
	{
		// Ends the client while the server and the folder still exist; as members they go after
		// this body.
		client = nullptr;
		TcpManager::GetInstance().closeConnect();
	}

	// Must stay above the server, which is built from this path and, destroyed in reverse order,
	// is gone before the folder.
	TemporaryFolder folder;
	LocalServer server{folder.path};
	std::unique_ptr<Client> client;
};

UnlockedGame::UnlockedGame(int height) : parts(std::make_unique<Parts>(height)) {}
UnlockedGame::~UnlockedGame() = default;

bool UnlockedGame::begin()
{
	Client &client = *parts->client;
	GameUIManager::closeAllUIForm();
	CmdManager::getInstance().clear();
	client.stage.clearScene();
	TcpManager::GetInstance().closeConnect();
	resetAccount();

	std::string name = "visitor " + std::to_string(++visitors);
	devserver::Server &server = parts->server.server;
	server.visit([&](devserver::World &world) {
		world.forget(); // what others did there, and at another hour
		auto account = world.enlist(name, "secret");
		account->begin(world.freeRoleName(), 0);
		devserver::unlock(world, *account);
	});
	credentials() = {name, "secret", true};
	client.setState(GameState_Gameing);
	net();
	// A connection isn't enough: the echo makes sure that what was asked during the login has been
	// answered too, and the name that it was this account that got in.
	if (!until([] { return TcpManager::GetInstance().isContented() && !Connection::getInstance().busy(); }, 60) ||
		!answered() || account<MsgLogin>().username != name)
		return false;
	open("MainUI");
	play(0.5f);
	return true;
}

static constexpr float step = 1.0f / 30;

static bool isAnswerDue() { return isWaiting() || Connection::getInstance().busy(); }

// While an answer is due, time passes as slowly as it does for the server.
static float pass(Client &client, bool due = isAnswerDue())
{
	// 2 ms a frame while waiting, 33 ms otherwise. A limit of 60 seconds then spans about 30000
	// frames, each with at least 1 ms of real sleep.
	float dt = due ? 0.002f : step;
	keepAnnouncing();
	client.frame(dt);
	if (due)
		std::this_thread::sleep_for(std::chrono::milliseconds(1));
	return dt;
}

bool UnlockedGame::until(const std::function<bool()> &condition, float seconds)
{
	for (float passed = 0; passed < seconds && !condition();) {
		passed += pass(*parts->client);
		std::this_thread::sleep_for(std::chrono::milliseconds(1)); // for answers that nobody seems to wait for
	}
	// Asked once more, since the last frame may have fulfilled it just as the time ran out.
	return condition();
}

void UnlockedGame::play(float seconds)
{
	for (float passed = 0; passed < seconds;)
		passed += pass(*parts->client);
}

bool UnlockedGame::answered()
{
	// A number not used before, so a late reply to an earlier question isn't taken for this one.
	std::string asked = std::to_string(++questions);
	TcpManager::GetInstance().sendMessage(SEND_LOGIN, echo, ByteWriter().s(asked).bytes);
	auto isHeard = [&] { return account<MsgLogin>().gameCode_91 == asked; };
	for (float passed = 0; passed < 60 && !isHeard();)
		passed += pass(*parts->client, true);
	return isHeard();
}

void UnlockedGame::changeWorld(const std::function<void(devserver::World &)> &function)
{
	parts->server.server.visit(function);
}

void UnlockedGame::change(const std::function<void(devserver::Account &)> &function)
{
	changeWorld([&](devserver::World &world) { function(*world.accounts.at(credentials().usernameText)); });
}

bool UnlockedGame::savePicture(const std::string &path) { return parts->client->stage.savePicture(path); }

// At least one frame, since play(0) would run none.
void UnlockedGame::letPass(float seconds) { play(std::max(seconds, step)); }
void UnlockedGame::complain(const std::string &reason) { std::fprintf(stderr, "%s\n", reason.c_str()); }
