/*
 * Runs the client's reply handling without screens or server. RecordingFront takes the place of
 * the real front and notes calls as text and payloads beside them, while queued functions wait
 * until a test runs them. ModelTest installs it, loads the tables and resets the shared state
 * before each test, then passes replies directly to handleReply. A test usually receives a reply,
 * runs the queue or tells the changes if needed, and then compares the notes.
 */
#pragma once

#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "message/Account.h"
#include "message/Credentials.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

#include <gtest/gtest.h>
#include <set>

// A front without screens that writes down what it is told. Forms open at once; what is queued waits for `runQueue`.
class RecordingFront : public Front
{
public:
	bool isOpen(const std::string &form) const override { return forms.count(form); }
	bool open(const std::string &form, const Payload &payload) override
	{
		// Entered before the note, so isOpen is true as soon as the call returns.
		forms.insert(form);
		return note("open " + form, payload);
	}
	void tell(const std::string &form, const Payload &payload) override { note("tell " + form, payload); }
	void tellAll(const Payload &event) override { note("event", event); }
	void close(const std::string &form) override
	{
		// Closing a form that is not open leaves no note.
		if (forms.erase(form))
			calls.push_back("close " + form);
	}
	void returnTo(const std::string &form) override { calls.push_back("return " + form); }
	void queue(std::function<void()> function) override { queued.push_back(std::move(function)); }
	void queueBattle() override
	{
		// The note is written when the queue runs, so its place among the calls shows when the
		// battle would play.
		queued.push_back([this] { calls.push_back("battle"); });
	}
	void runScript(const std::string &name, FightData *wave) override
	{
		// The suffix tells a script run inside a wave from one run on its own.
		calls.push_back(name + (wave ? " in the wave" : ""));
	}
	void startWaiting() override { waiting = true; }
	void stopWaiting() override { waiting = false; }
	void playEffect(const std::string &file) override { calls.push_back("sound " + file); }
	void toast(const std::string &text) override { calls.push_back("toast " + text); }
	void ask(const Board &board) override
	{
		calls.push_back("board " + board.text);
		boards.push_back(board);
	}
	GameState state() const override { return gameState; }
	void login() override { calls.push_back("login"); }
	void startLoading() override { calls.push_back("load"); }
	void sendHeld() override { calls.push_back("send held"); }
	void dropHeld() override { calls.push_back("drop held"); }
	void playOpening() override { calls.push_back("opening"); }
	void returnToCover() override
	{
		calls.push_back("cover");
		// Whatever a test reads from the account after a return to the cover is fresh.
		resetAccount();
	}
	void openAddress(const std::string &address) override { calls.push_back("browse " + address); }
	void send(const Message &request, bool covers) override
	{
		sent.push_back(request);
		// A request that does not cover leaves an earlier waiting as it is.
		waiting |= covers;
	}

	void runQueue()
	{
		// The queue is emptied before its functions run. What they queue in turn waits for the
		// next call and does not disturb this loop.
		for (auto &function : std::exchange(queued, {}))
			function();
	}

	// Compares the whole text, so arguments must be given too, as in "open UI_selectrole".
	bool called(const std::string &call) const { return std::find(calls.begin(), calls.end(), call) != calls.end(); }

	// The last struct of that type that any form or listener was given.
	template <typename T> const T *last() const
	{
		// Searches from the newest back and skips payloads of other types; null if there is none.
		for (auto payload = payloads.rbegin(); payload != payloads.rend(); payload++) {
			if (auto value = payload->as<T>())
				return value;
		}
		return nullptr;
	}

	GameState gameState = GameState_Gameing;
	bool waiting = false;
	std::set<std::string> forms;
	std::vector<std::string> calls;
	std::vector<Payload> payloads;
	std::vector<Board> boards;
	std::vector<Message> sent;
	std::vector<std::function<void()>> queued;

private:
	// Always reports success, so every open succeeds.
	bool note(const std::string &call, const Payload &payload)
	{
		calls.push_back(call);
		payloads.push_back(payload);
		return true;
	}
};

// A client with its tables and a fresh account, but no screens and no server.
class ModelTest : public testing::Test
{
protected:
	static void SetUpTestSuite()
	{
		// Static, so the tables are loaded once for all suites that use this fixture.
		static const bool loaded = loadTables({std::string(SOURCE_DIR) + "/data"});
		ASSERT_TRUE(loaded);
	}

	ModelTest()
	{
		// Tells changes left by an earlier test before the new front is installed, so they do not
		// appear in its notes.
		tellChanges();
		setFront(&screens);
		resetAccount();
		stageProgress().setAll({});
		// The resets can cause changes of their own. They are told here and their notes wiped
		// below, so a test starts with an empty record.
		tellChanges();
		credentials() = {};
		screens.calls.clear();
		screens.payloads.clear();
	}
	// The front is a member and about to be destroyed, so nobody may keep pointing to it.
	~ModelTest() override { setFront(nullptr); }

	void receive(int type, int command, const std::string &body = "") { handleReply({type, command, body}); }

	RecordingFront screens;
};
