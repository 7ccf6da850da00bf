#pragma once

#include "message/Payload.h"
#include "platform/native/ByteStream.h"
#include "platform/native/Message.h"

#include <functional>

struct FightData;

// Where the client stands between start and logout.
enum GameState
{
	GameState_Cover = 1,   // title, login and server choice
	GameState_Gameing = 2, // logged in
	GameState_Kick = 3,	   // logged out by the server, until the player confirms it
};

// A board with a text and one or two buttons.
struct Board
{
	std::string text;
	std::string ok = {}; // "" keeps the button's own caption
	std::function<void()> onOk = {};
	std::string cancel = {}; // "" leaves the OK button alone
	std::function<void()> onCancel = {};
};

// The front of the client as the replies see it: screens, boards, sounds, and the roads into the game, out of it and
// to the server. The running client derives from it. What is left out does nothing, so that replies and their tests
// need neither screen nor connection.
class Front
{
public:
	virtual ~Front() = default;

	// Whether a form of this name is open.
	virtual bool isOpen(const std::string &) const { return false; }

	// Opens the form, hands it the payload and tells whether it opened: a level gate may refuse.
	virtual bool open(const std::string &, const Payload &) { return false; }

	// Hands the payload to the open form of this name, if there is one.
	virtual void tell(const std::string &, const Payload &) {}

	// Hands an event to everything that listens: all open forms and the objects of the home scene.
	virtual void tellAll(const Payload &) {}

	// Closes the form if it is open.
	virtual void close(const std::string &) {}

	// Closes every form above the named one, if that one is open.
	virtual void returnTo(const std::string &) {}

	// Runs the function when the command queue gets there, so after a battle that is running or waiting.
	virtual void queue(std::function<void()>) {}

	// Runs a content script, such as "script/7200011". What it says joins the wave that is given, or, without one, the
	// command queue.
	virtual void runScript(const std::string &, FightData *) {}

	// Opens the battle screen when the command queue gets there; what is queued afterwards waits until it has closed.
	virtual void queueBattle() {}

	// Covers the screens until an answer comes, and uncovers them.
	virtual void startWaiting() {}
	virtual void stopWaiting() {}

	// Shows a short text that goes away by itself.
	virtual void toast(const std::string &) {}

	// Shows a board with buttons at once.
	virtual void ask(const Board &) {}

	// Flies a line of text across the screen, unless the player switched that off.
	virtual void barrage(const std::string &) {}

	// Plays a sound effect; a voice cuts off the one before.
	virtual void playEffect(const std::string &) {}
	virtual void playVoice(const std::string &) {}

	// Opens an address in the phone's browser. Only http and https addresses get here.
	virtual void openAddress(const std::string &) {}

	// The same, but only on phones that install what a browser has loaded.
	virtual void openDownload(const std::string &) {}

	// Hands a payment order to the channel's payment service, or buys the product of that number in the phone's store.
	virtual void pay(ByteReader) {}
	virtual void buyInStore(int) {}

	// Queues a guide of the tutorial; false when guides are switched off. `endGuide` ends the one that runs and lets
	// the next one follow.
	virtual bool runGuide(int) { return true; }
	virtual void endGuide() {}

	virtual GameState state() const { return GameState_Gameing; }

	// Logs in or registers on the connection that stands, whichever the player asked for.
	virtual void login() {}

	// Opens the loading screen, which ends in the home screen.
	virtual void startLoading() {}

	// Sends the request that was held back while there was no connection, and forgets it; or only forgets it.
	virtual void sendHeld() {}
	virtual void dropHeld() {}

	// Lets the player log in, register or create a role again at once: the server has answered the last attempt.
	virtual void endLoginAttempt() {}

	// Lets the player watch the opening battle; what is queued afterwards waits for its end.
	virtual void playOpening() {}

	// Leaves the game: everything that belongs to the account goes, and the title comes back.
	virtual void returnToCover() {}

	// The server ended the session: nothing reconnects until the player has confirmed it.
	virtual void kicked() {}

	// Keeps `credentials()` for the next start, the password sealed.
	virtual void keepCredentials() {}

	// Tells the channel's kit who logged in, by the server's charge id.
	virtual void tellChannel(const std::string &) {}

	// Sends a request, with the waiting screen or without. Without a connection it is held until the client has logged
	// in again.
	virtual void send(const Message &, bool) {}
};

// The front in use; a silent one until the client has set its own.
Front &front();

// Sets the front, or brings the silent one back with nullptr.
void setFront(Front *front);
