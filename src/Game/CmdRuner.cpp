/*
 * Runs queued commands one at a time: the front one is started, run every frame until it is over,
 * then ended. CmdRuner keeps the order, while CmdManager picks who does the work: itself for
 * functions and stories, otherwise the runner registered for the type. Hooks may change the queue,
 * so update() looks at it again after calling them.
 */
#include "Game/CmdRuner.h"

void CmdRuner::addCmd(CmdPtr cmd)
{
	if (!cmd)
		return;
	// A command that has run before may be queued again.
	cmd->reset();
	m_cmdList.push_back(std::move(cmd));
}

void CmdRuner::startNow(CmdPtr cmd)
{
	cmd->reset();
	startCmd(*cmd);
}

// Lets the running command run. False while it goes on.
bool CmdRuner::finishCurrent(float dt)
{
	// This copy keeps the command alive if a hook clears the queue.
	CmdPtr cmd = m_curCmd;
	runCmd(*cmd, dt);
	if (m_curCmd != cmd)
		return true; // the queue was cleared meanwhile
	if (!cmd->IsOver())
		return false;
	// Taken off before endCmd(), so that a clear() inside the hook can't end it twice.
	m_curCmd = nullptr;
	m_cmdList.pop_front();
	endCmd(*cmd);
	return true;
}

void CmdRuner::update(float dt)
{
	if (m_curCmd && !finishCurrent(dt))
		return;
	while (!m_curCmd && !m_cmdList.empty()) {
		CmdPtr cmd = m_cmdList.front();
		startCmd(*cmd);
		// The start itself cleared the queue: the command is forgotten without an endCmd().
		if (m_cmdList.empty() || m_cmdList.front() != cmd)
			continue;
		if (cmd->IsOver())
			m_cmdList.pop_front();
		else
			m_curCmd = cmd;
	}
}

void CmdRuner::clear()
{
	m_cmdList.clear();
	if (CmdPtr cmd = std::exchange(m_curCmd, nullptr))
		endCmd(*cmd);
}

void CmdRuner::removeAllUnUse()
{
	// The running command goes back in, because finishCurrent() pops the front when it ends.
	m_cmdList.clear();
	if (m_curCmd)
		m_cmdList.push_back(m_curCmd);
}

CmdManager &CmdManager::getInstance()
{
	static CmdManager queue;
	return queue;
}

void CmdManager::setCmdRuner(CmdType type, CmdHooks *runner) { m_runers[type] = runner; }

void CmdManager::removeCmdRuner(CmdType type, const CmdHooks *runner)
{
	if (auto found = m_runers.find(type); found != m_runers.end() && found->second == runner)
		m_runers.erase(found);
}

CmdHooks *CmdManager::runnerOf(const Cmd &cmd) const
{
	auto found = m_runers.find(cmd.m_cmdType);
	return found == m_runers.end() ? nullptr : found->second;
}

void CmdManager::startCmd(Cmd &cmd)
{
	if (auto *call = dynamic_cast<FunctionCmd *>(&cmd)) {
		cmd.Over();
		if (call->m_fun)
			call->m_fun();
	} else if (auto *told = dynamic_cast<StoryCmd *>(&cmd)) {
		// Without a player for the story, the command is over at once and the queue moves on.
		story = makeStory ? makeStory(told->script) : nullptr;
		if (!story)
			cmd.Over();
	} else if (CmdHooks *runner = runnerOf(cmd)) {
		runner->startCmd(cmd);
		if (cmd.m_promptly)
			cmd.Over();
	} else {
		cmd.Over();
	}
}

void CmdManager::runCmd(Cmd &cmd, float dt)
{
	if (dynamic_cast<StoryCmd *>(&cmd)) {
		auto playing = story; // a step may clear the queue, which ends the story
		if (playing)
			playing->update(dt);
		if (!playing || !playing->isRuning())
			cmd.Over();
	} else if (CmdHooks *runner = runnerOf(cmd)) {
		runner->runCmd(cmd, dt);
	} else {
		cmd.Over();
	}
}

void CmdManager::endCmd(Cmd &cmd)
{
	if (dynamic_cast<StoryCmd *>(&cmd))
		story = nullptr;
	else if (CmdHooks *runner = runnerOf(cmd))
		runner->endCmd(cmd);
}

void queueFunction(std::function<void()> function)
{
	CmdManager::getInstance().addCmd(std::make_shared<FunctionCmd>(std::move(function)));
}
