/*
 * Covers the window during waits. startWaiting and stopWaiting open and close the screen for
 * requests and share a count of those that asked to be counted, while the screen watches its own
 * time limit. GameLoading instead runs as a queued command that counts frames.
 */
#include "Game/UI/Boards/Waiting.h"

#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/GameUIManager.h"
#include "message/Front.h"
#include "net.h"
#include "platform/base/Clock.h"

constexpr int longestWait = 10, loadingSteps = 100;

void UI_zhuanju::create()
{
	BaseForm::create();
	z = 50;
	isPassing = true;
	layer = loadingCover();
	// Only an explicit false lifts the limit; a screen opened without data has it too.
	if (auto *limit = ifGiven<WaitingLimit>(); limit && !limit->isClose)
		return;
	onFrame([this, began = Clock::steadySeconds()](float) {
		if (Clock::steadySeconds() - began < longestWait)
			return;
		front().endLoginAttempt();
		closeForm();
		// On the role screen the answer that was lost may have been the new role: the login tells.
		if (front().state() == GameState_Gameing || GameUIManager::isOpen("UI_selectrole"))
			net();
	});
}

static int waitingCount = 0;

void startWaiting(std::optional<bool> isClose)
{
	if (!isWaiting())
		open("UI_zhuanju", WaitingLimit{isClose.value_or(true)});
	// An empty optional doesn't equal true, so startWaiting() opens the screen with the limit but
	// isn't counted.
	if (isClose == true)
		waitingCount++;
}

void stopWaiting()
{
	// After two counted starts the first stop leaves 1 and the screen stays. A stop without a
	// counted start stays at 0 and closes it.
	waitingCount = std::max(0, waitingCount - 1);
	if (waitingCount == 0)
		GameUIManager::closeUIFormByName("UI_zhuanju");
}

bool isWaiting() { return GameUIManager::isOpen("UI_zhuanju"); }

void GameLoading::create()
{
	BaseForm::create();
	z = 99;
	layer = loadingCover();
	// Step 0 runs here and steps 1 to 100 in runCmd, so the work is called 101 times.
	if (auto *work = ifGiven<Loading>())
		work->doLoading(0);
}

void GameLoading::runCmd(Cmd &cmd, float)
{
	step++;
	if (auto *work = ifGiven<Loading>())
		work->doLoading(step);
	if (step >= loadingSteps)
		cmd.Over();
}
