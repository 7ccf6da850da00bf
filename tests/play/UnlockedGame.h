#pragma once

#include "Game/UI/BaseForm.h"
#include "play/Finger.h"

namespace devserver {
struct Account;
class World;
}
class Client;

// The client on its home screen, played by somebody who has everything, against a server of its own. No title and no
// tutorial come before it.
class UnlockedGame : public Finger
{
public:
	explicit UnlockedGame(int height = 960);
	~UnlockedGame() override;

	// Begins anew on the home screen, with an account that nobody has used yet; false when the login failed.
	bool begin();

	// Lets the game run until something is so; false when it doesn't come within so many seconds of play.
	bool until(const std::function<bool()> &condition, float seconds = 30);
	void play(float seconds);
	bool answered(); // until the server has answered everything

	// Changes the account on the server, between two answers. The client hears of it with the next ones.
	void change(const std::function<void(devserver::Account &)> &function);
	void changeWorld(const std::function<void(devserver::World &)> &function);

	bool savePicture(const std::string &path);

	void letPass(float seconds) override;

private:
	void complain(const std::string &reason) override;

	struct Parts;
	std::unique_ptr<Parts> parts;
	int visitors = 0, questions = 0;
};
