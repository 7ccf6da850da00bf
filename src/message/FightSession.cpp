#include "message/FightSession.h"

#include "Game/objs/Player.h"
#include "message/Account.h"

struct CurrentFight
{
	std::shared_ptr<FightSession> session = std::make_shared<FightSession>();
};

std::shared_ptr<FightSession> fightSession() { return account<CurrentFight>().session; }

void beginFight()
{
	auto session = std::make_shared<FightSession>();
	session->lastLevel = player().m_level;
	session->lastExp = player().m_exp.getPercent();
	account<CurrentFight>().session = session;
}
