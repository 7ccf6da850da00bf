/*
 * Drives the game frame by frame and moves it between the title, loading and play. The constructor
 * hooks update() into the stage, and there the command queue, the tutorial, the replies and the
 * timers advance in a fixed order. Replies and screens reach it through Front. Requests go out
 * through TcpManager while that reports a connection; otherwise they wait in `held` until
 * sendHeld() passes them on or dropHeld() forgets them. gameState decides whether heartbeats go
 * out, whether requests may be held and whether loading ends in the game.
 */
#include "Client.h"

#include "cover/cover.h"
#include "engine/ResManager.h"
#include "engine/SoundManager.h"
#include "engine/TickActions.h"
#include "Game/CmdRuner.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Player.h"
#include "Game/Story/ContentScripts.h"
#include "Game/Story/OpeningBattle.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Art/TouchSparks.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Boards/UI_topboard.h"
#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/forms.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Guide/GuideObj.h"
#include "Game/UserOption.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Credentials.h"
#include "message/ids/Heartbeat.h"
#include "message/ids/Login.h"
#include "message/MessageIds.h"
#include "message/MsgLogin.h"
#include "message/Present.h"
#include "message/Replies.h"
#include "message/Request.h"
#include "net.h"
#include "platform/base/Log.h"
#include "platform/native/Background.h"
#include "platform/native/Files.h"
#include "platform/native/PushManager.h"
#include "platform/native/TcpManager.h"
#include "platform/sound/Sound.h"
#include "Push.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"
#include "sdk/sdk_Android.h"
#include "sdk/Tracking.h"

// Set by the constructor and nulled by the destructor, so client() may only be used between the
// two.
static Client *theClient = nullptr;

Client &client() { return *theClient; }

Client::Client(const Stage::Options &window) : stage(window)
{
	theClient = this;
	setFront(this);
	Sound::click = "sound/uiEffect/btn_click.mp3";
	registerForms();
	registerTellers();
	CmdManager::getInstance().setCmdRuner(CmdType::UI, &GameUIManager::runner());
	stage.finishedWork = deliverFinishedWork;
	stage.everyFrame(life, [this](float dt) { update(dt); });
	stage.hidden.add(life, [] {
		Sound::pauseAll();
		PushManager::leaving();
	});
	stage.returned.add(life, [] { Sound::resumeAll(); });
	PushManager::onLeaving(ALL_PUSH);
}

Client::~Client()
{
	leaveTitle();
	Connection::getInstance().finish();
	CmdManager::getInstance().clear();
	GameUIManager::closeAllUIForm();
	GameUIManager::releaseClosed();
	TickActionManager::clear();
	// Comes last, since clearing the queue and closing screens run hooks that may still need the
	// client.
	setFront(nullptr);
	theClient = nullptr;
}

void Client::start(std::vector<std::string> folders)
{
	tableFolders = std::move(folders);
	loginSession() = {};
	lastBeat = Clock::steadySeconds();
	Pictures::loadSheet("UIRes/UIProject/UI_res/UI_common.plist");
	sendLogInfo(1);
	sdk_init();
	// Without a form to open, the logo leads on to the title. With one, the way there is cut
	// short: tables, a visitor's credentials and the connection at once, and enterGame() opens the
	// form.
	if (qyxConfig().openForm.empty())
		return logo();
	prepareLetters();
	loadGame();
	gameState = GameState_Cover;
	credentials() = {"visitor", "visitor", true};
	net();
}

// An update that was just installed may bring newer tables.
void Client::loadGame()
{
	// Taking the list leaves it empty, so a second call reads nothing until start() brings folders
	// again.
	auto folders = std::exchange(tableFolders, {});
	if (folders.empty())
		return;
	folders.insert(folders.begin(), VogFileUtils::getSDPath() + VogFileUtils::filesVersion() + "/data");
	loadTables(folders);
}

// ---- a frame ----

void Client::frame(float dt)
{
	stage.frame(dt);
	// Only after stage.frame() has returned, so that no screen goes while its own code may still
	// be running.
	GameUIManager::releaseClosed();
}

void Client::update(float dt)
{
	// Requests held from here to the next update count as one tap's; see send().
	heldNow = false;
	CmdManager::getInstance().update(dt);
	GuideObj::GetInstance().update();
	handleReplies();
	// The exchange yields the old day and stores the new one, so NewDay is reported once, in the
	// first frame after the date changes.
	if (std::exchange(today, Clock::localDay()) != Clock::localDay())
		changed(NewDay{});
	// After the replies and the day check, so that what they report is told in this same frame.
	tellChanges();
	TickActionManager::update(dt);
	beat();
	checkExit();
	loginSession().loginGameServer_timer -= stage.realDt;
	Connection::getInstance().update(stage.realDt);
}

void Client::handleReplies()
{
	// Empties the inbox each frame, including what arrives while earlier messages are handled.
	while (auto message = TcpManager::GetInstance().getFirstMsg()) {
		// This one reply is taken as the relay's and leaves the connection's count alone; all
		// others start it anew.
		bool fromRelay = message->type == REC_LOGIN && message->command == S_LOGIN_ALLOWLOGIN;
		if (!fromRelay)
			Connection::getInstance().countAnew();
		handleReply(*message);
	}
}

// Tells the server once a minute that the player is still here, unless something waits for a connection already.
void Client::beat()
{
	constexpr int beatSeconds = 60;
	if (gameState != GameState_Gameing || Clock::steadySeconds() - lastBeat < beatSeconds || !held.empty())
		return;
	// Noted even if the request can't go out at once, so the next beat is a full minute away
	// either way.
	lastBeat = Clock::steadySeconds();
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false);
}

// ---- screens ----

bool Client::isOpen(const std::string &form) const { return GameUIManager::isOpen(form); }
bool Client::open(const std::string &form, const Payload &data)
{
	// The command only carries the name and the data here: the screen opens at once, past the
	// queue.
	UICommandSet cmd(form, data);
	return GameUIManager::openForm(cmd) != nullptr;
}

void Client::tell(const std::string &form, const Payload &data)
{
	// If the form isn't open, the data is dropped.
	if (auto shown = GameUIManager::getTopUIFormByName(form))
		shown->hand(data);
}

void Client::tellAll(const Payload &data) { GameUIManager::tellAll(data); }
void Client::close(const std::string &form) { GameUIManager::closeUIFormByName(form); }
void Client::returnTo(const std::string &form) { GameUIManager::returnToUI(form); }
void Client::queue(std::function<void()> function) { queueFunction(std::move(function)); }
// The leading colons matter: without them the member would call itself without end.
void Client::startWaiting() { ::startWaiting(); }
void Client::stopWaiting() { ::stopWaiting(); }
void Client::toast(const std::string &text) { ::open("UI_topboard", Toast{text}); }
void Client::ask(const Board &board) { addTopBoard_Data(board); }
void Client::barrage(const std::string &text)
{
	if (getUserOption("ts_danmu", 1) == 1)
		createBarrage(text);
}

// ---- sounds, stores, the web ----

void Client::playEffect(const std::string &file) { SoundManager::playEffect(file); }
void Client::playVoice(const std::string &file) { SoundManager::playEffect(file, true); }
void Client::openAddress(const std::string &address) { openWebPage(address); }
void Client::openDownload(const std::string &address) { sdk_Android_openUrl(address); }
void Client::pay(ByteReader order) { sdk_rec_chongzhi(std::move(order)); }
void Client::buyInStore(int product) { ::buyInStore(product); }
void Client::tellChannel(const std::string &chargeId) { sdk_setServerId(chargeId); }

// ---- requests ----

void Client::transmit(const Message &message, bool waiting)
{
	if (waiting) {
		startWaiting();
		keepWaiting(); // a reply that asks for more is no answer to this
		stage.touches.settleOnce();
	}
	TcpManager::GetInstance().sendMessage(message.type, message.command, message.body);
}

// What one tap asks for in several requests is held as a whole; a later tap takes its place.
void Client::send(const Message &message, bool waiting)
{
	// Checked before the connection, so that an overlong message never gets into `held` either.
	if (message.body.size() > Message::longestBody)
		return toast("内容太长了");
	if (TcpManager::GetInstance().isContented()) {
		transmit(message, waiting);
		return;
	}
	// Returns before net(), so that a request made while leaving or after a kick doesn't start a
	// new connection.
	if (GameUIManager::leavingGame || gameState == GameState_Kick)
		return;
	// Only the first waiting request of a frame clears out the earlier ones. If one tap asks for A
	// and B, both are held; a later tap's C removes both, but a heartbeat held with them remains.
	if (waiting && !std::exchange(heldNow, true)) // what nobody waits for, such as the tutorial's progress, stays
		std::erase_if(held, [](const Held &earlier) { return earlier.waiting; });
	held.push_back({message, waiting});
	net();
}

// The answer to what was tapped in vain leads on from what is shown; else the screens ask what has happened meanwhile.
void Client::sendHeld()
{
	if (std::ranges::none_of(held, &Held::waiting))
		changed(LoggedInAnew{});
	// `held` is emptied before the loop, because send() puts a message back into it if the
	// connection has gone again.
	for (const Held &waited : std::exchange(held, {}))
		send(waited.message, waited.waiting);
}

// ---- the tutorial ----

bool Client::runGuide(int id)
{
	// False tells the caller that no tutorial was started.
	if (qyxConfig().isCloseGuide == 1)
		return false;
	GuideObj::GetInstance().runGuide(id);
	return true;
}

void Client::endGuide() { GuideObj::GetInstance().finish(true); }

// ---- into the game ----

void Client::login()
{
	if (credentials().isLoginOrZhuce)
		::login();
	else
		zhuce();
}

void Client::endLoginAttempt() { loginSession().isLoginPress = loginSession().isSelectRole = false; }

void Client::keepCredentials()
{
	setUserOption("username", credentials().usernameText);
	// Without a password the stored one must go, or an earlier account's password would stay
	// beside the new name.
	if (credentials().passwordText)
		setUserOption("password", *credentials().passwordText);
	else
		forgetUserOption("password");
	sdk_saveUserName();
	saveUserOption();
}

void Client::startLoading()
{
	// The loading screen calls back with its progress. Both steps are compared for equality, so it
	// has to report exactly 70 and 100; a kick in the meantime keeps the player out of the game.
	constexpr int loadCards = 70, last = 100;
	queueForm("GameLoading", Loading{[this](int step) {
				  if (step == loadCards)
					  ResManager::loadTempRes("cards", "cardanimation");
				  else if (step == last && gameState != GameState_Kick)
					  enterGame();
			  }});
}

void Client::enterGame()
{
	dropHeld(); // it was asked for at the title, or by the account before
	GameUIManager::closeAllUIForm();
	stage.clearScene();
	createTouchEffectLayer();
	ResManager::cleanTempRes();
	// Set before the main screen opens, so that whatever asks for the state while it opens finds
	// the game running.
	gameState = GameState_Gameing;
	::open("MainUI");
	const std::string &form = qyxConfig().openForm;
	// The notice is left out in a first game. A configured form takes its place, unless it is open
	// already, as it would be if it were MainUI.
	if (form.empty() && !IsFirstGame)
		open("UI_option_notice", Nothing{});
	else if (!form.empty() && !isOpen(form))
		open(form, Nothing{});

	endLoginAttempt();
	sdk_SendPlayerInfo();
}

// ---- out of the game ----

// The connection goes first: nothing that the closing screens send, and no late answer, belongs to the title.
void Client::returnToCover()
{
	// Has to be read before gameState is overwritten below.
	loginSession().wasKicked = gameState == GameState_Kick;
	Connection::getInstance().finish();
	TcpManager::GetInstance().closeConnect();
	dropHeld();
	GameUIManager::closeAllUIForm();
	GuideObj::GetInstance().removeAllModule();
	// Ends the running command through its hook and drops the rest, so that no queued screen opens
	// over the title.
	CmdManager::getInstance().clear();
	TickActionManager::clear();
	stage.clearScene();
	stage.timeScale = 1;
	// After the screens are closed, so that none is left showing an account that has been emptied.
	resetAccount();
	endLoginAttempt();
	// Also leaves GameState_Kick, in which send() refuses to hold requests, before the title is
	// entered.
	gameState = GameState_Cover;
	enterCover();
}

// ---- battles ----

void Client::runScript(const std::string &path, FightData *wave) { runContentScript(path, wave); }
void Client::queueBattle() { queueFight(); }
void Client::playOpening() { playOpeningBattle(); }
