#pragma once

#include "Game/Cmd.h"

#include <deque>

// Who carries commands out.
class CmdHooks
{
public:
	virtual ~CmdHooks() = default;

	virtual void startCmd(Cmd &cmd) { cmd.Over(); }				// when it comes to the front
	virtual void runCmd(Cmd &cmd, float /*dt*/) { cmd.Over(); } // every frame until it is over
	virtual void endCmd(Cmd &) {}								// once, if it ran at all
};

// A queue that runs one command at a time. Those that end at their start are passed in one frame. Commands may be added
// and the queue may be cleared from inside any hook.
class CmdRuner : public CmdHooks
{
public:
	void addCmd(CmdPtr cmd);

	// Starts a command at once, past the queue, and forgets it.
	void startNow(CmdPtr cmd);

	void update(float dt);
	void clear();
	void removeAllUnUse(); // those that have not started
	bool isRuning() const { return !m_cmdList.empty(); }

protected:
	bool finishCurrent(float dt);

	std::deque<CmdPtr> m_cmdList; // the running one is at the front
	CmdPtr m_curCmd;
};

// The one queue of the client, on which screens, lines, battles and guides follow each other. A runner is registered
// for each type; a command whose type has none is over at once.
class CmdManager : public CmdRuner
{
public:
	static CmdManager &getInstance();

	void setCmdRuner(CmdType type, CmdHooks *runner);
	void removeCmdRuner(CmdType type, const CmdHooks *runner); // only if it is still that one

	void startCmd(Cmd &cmd) override;
	void runCmd(Cmd &cmd, float dt) override;
	void endCmd(Cmd &cmd) override;

	// Makes the player of a chapter's story; `registerTellers` sets it.
	std::function<std::unique_ptr<CmdRuner>(const std::string &path)> makeStory;

private:
	CmdHooks *runnerOf(const Cmd &cmd) const;

	std::map<CmdType, CmdHooks *> m_runers;
	std::shared_ptr<CmdRuner> story;
};

// Runs a function after all that is queued.
void queueFunction(std::function<void()> function);
