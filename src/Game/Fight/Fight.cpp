#include "Game/Fight/Fight.h"

#include "Game/CmdRuner.h"
#include "Game/Fight/Preload.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/FightSession.h"

struct FightHooks
{
	std::function<void()> start, over;
};

static void callOnce(std::function<void()> &function)
{
	if (auto call = std::exchange(function, nullptr))
		call();
}

void Fight_SetStartFun(std::function<void()> function) { account<FightHooks>().start = std::move(function); }
void Fight_SetOverFun(std::function<void()> function) { account<FightHooks>().over = std::move(function); }
void beforeFight() { callOnce(account<FightHooks>().start); }

void queueFight()
{
	queueForm("FightLayer", std::make_shared<Preload>(*fightSession()));
	CmdManager::getInstance().addCmd(std::make_shared<Cmd>(CmdType::Fight));
}

void Fight_Again()
{
	GameUIManager::closeUIFormByName("FightLayer");
	fightSession()->fight_again = true;
	fightSession()->canjump = true;
	queueFight();
}

void Fight_confirm()
{
	GameUIManager::closeUIFormByName("FightLayer");
	callOnce(account<FightHooks>().over);
}
