#pragma once

#include "message/Front.h"
#include "platform/base/Clock.h"
#include "platform/scene/Stage.h"

// The running game: the frame in which everything happens, and the roads into the game and out of it. Replies reach the
// screens and the connection through it.
class Client : public Front
{
public:
	explicit Client(const Stage::Options &window);
	~Client() override;

	// Boots, and shows the way to the title. The game's tables are read from these folders once the search for updates
	// is over; without folders, those that were read before serve.
	void start(std::vector<std::string> tableFolders = {});
	void loadGame();

	// Everything that moves, moves in here.
	void frame(float dt);
	bool running() const { return stage.running(); }

	void setState(GameState newState) { gameState = newState; }

	// ---- what replies ask for ----
	bool isOpen(const std::string &form) const override;
	bool open(const std::string &form, const Payload &data) override;
	void tell(const std::string &form, const Payload &data) override;
	void tellAll(const Payload &data) override;
	void close(const std::string &form) override;
	void returnTo(const std::string &form) override;
	void queue(std::function<void()> function) override;
	void runScript(const std::string &path, FightData *wave) override;
	void queueBattle() override;
	void startWaiting() override;
	void stopWaiting() override;
	void toast(const std::string &text) override;
	void ask(const Board &board) override;
	void barrage(const std::string &text) override;
	void playEffect(const std::string &file) override;
	void playVoice(const std::string &file) override;
	void openAddress(const std::string &address) override;
	void openDownload(const std::string &address) override;
	void pay(ByteReader order) override;
	void buyInStore(int product) override;
	bool runGuide(int id) override;
	void endGuide() override;
	GameState state() const override { return gameState; }
	void login() override;
	void startLoading() override;
	void sendHeld() override;
	void dropHeld() override { held.clear(); }
	void endLoginAttempt() override;
	void playOpening() override;
	void returnToCover() override;
	void kicked() override { gameState = GameState_Kick; }
	void keepCredentials() override;
	void tellChannel(const std::string &chargeId) override;
	void send(const Message &message, bool waiting) override;

	Stage stage;

private:
	void update(float dt);
	void handleReplies();
	void beat();
	void enterGame();
	void transmit(const Message &message, bool waiting);

	struct Held
	{
		Message message;
		bool waiting;
	};
	std::vector<Held> held; // until there is a connection: what he asked for last, and what nobody waits for
	bool heldNow = false;	// in this frame: what follows belongs to it
	std::vector<std::string> tableFolders;
	GameState gameState = GameState(0);
	int64_t lastBeat = 0, today = Clock::localDay();
	Owner life;
};

Client &client();
