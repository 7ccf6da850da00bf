/*
 * Puts battles into the command queue and calls the hooks that other screens leave for the next
 * start and the next confirmed result. A battle travels inside its Preload, so the queue doesn't
 * ask fightSession() again when its turn comes.
 */
#include "Game/Fight/Fight.h"

#include "Game/CmdRuner.h"
#include "Game/Fight/FightLayer.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/FightSession.h"

struct FightHooks
{
	std::function<void()> start, over;
};

static void callOnce(std::function<void()> &function)
{
	// Emptied before the call, so that the function can already set a hook for the next battle.
	if (auto call = std::exchange(function, nullptr))
		call();
}

void Fight_SetStartFun(std::function<void()> function) { account<FightHooks>().start = std::move(function); }
void Fight_SetOverFun(std::function<void()> function) { account<FightHooks>().over = std::move(function); }
void beforeFight() { callOnce(account<FightHooks>().start); }

// Others may begin before its screen opens.
static void queueFight(const std::shared_ptr<FightSession> &battle)
{
	queueForm("FightLayer", std::make_shared<Preload>(battle));
	CmdManager::getInstance().addCmd(std::make_shared<Cmd>(CmdType::Fight));
}

void queueFight() { queueFight(fightSession()); }

std::shared_ptr<FightSession> shownFight()
{
	auto field = std::dynamic_pointer_cast<FightLayer>(GameUIManager::getUIFormByName("FightLayer"));
	return field ? field->session : fightSession();
}

void Fight_Again()
{
	// Taken before the screen closes, since afterwards shownFight could find no FightLayer and
	// would fall back on fightSession().
	auto battle = shownFight();
	GameUIManager::closeUIFormByName("FightLayer");
	battle->fight_again = true;
	battle->canjump = true;
	queueFight(battle);
}

void Fight_confirm()
{
	GameUIManager::closeUIFormByName("FightLayer");
	callOnce(account<FightHooks>().over);
}
