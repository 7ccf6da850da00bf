/*
 * Holds the account's current battle and swaps in a new one when the next begins. A boss result
 * that arrives too early is parked beside it until beginFight takes it up.
 */
#include "message/FightSession.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/Front.h"

#include <optional>

struct CurrentFight
{
	std::shared_ptr<FightSession> session = std::make_shared<FightSession>();
	std::optional<WorldBossOver> bossResult; // whose battle hasn't begun
};

std::shared_ptr<FightSession> fightSession() { return account<CurrentFight>().session; }

void beginFight()
{
	auto session = std::make_shared<FightSession>();
	session->lastLevel = player().m_level;
	session->lastExp = player().m_exp.getPercent();
	session->worldBoss = front().isOpen("UI_rabbit"); // attacks begin there, and nothing else does
	auto &bossResult = account<CurrentFight>().bossResult;
	// The exchange empties the slot, so one result can't serve two battles.
	if (session->worldBoss && bossResult)
		session->overdata = *std::exchange(bossResult, {});
	// Only the pointer is replaced: whoever still holds the old session keeps it alive.
	account<CurrentFight>().session = session;
}

void keepBossResult(const WorldBossOver &over)
{
	CurrentFight &fight = account<CurrentFight>();
	if (fight.session->worldBoss && std::holds_alternative<std::monostate>(fight.session->overdata))
		fight.session->overdata = over;
	else
		fight.bossResult = over;
}
