#pragma once

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/MsgWorldBoss.h"
#include "message/RedDots.h"
#include "message/Request.h"

// What several screens ask the server for.

// The recharge screen, which opens with the answer.
inline void requestRecharge() { request(SEND_CHONGZHI, C_CHARGE_UI).send(); }

// Another player's line-up, which opens with the answer.
inline void viewLineup(int playerId) { request(SEND_PLAYER, C_PLAYER_CHPTER_FORM_VIEW).i(playerId).send(); }

// The evening's boss: the entrance, or the fight itself while it is on.
inline void requestWorldBoss()
{
	account<MsgWorldBoss>().openRequest = true;
	request(SEND_WORLD_BOSS, C_BOSS_UI).send();
	account<RedDots>().putOut(RDLIMIT_WORLD_BOSS);
}

// The training of the line-up's first partner.
inline void requestTrainingArts()
{
	if (auto leader = player().getCardByPos(0))
		request(SEND_HELP, C_WASH_VIEW).i(leader->m_guid).send();
}

// What the player does on an event's page: the page's own number for it, and what it needs.
template <typename... Numbers> void sendEventAction(const std::string &eventId, int operation, Numbers... numbers)
{
	Request action = request(SEND_ACTIVITYS, C_ACTIVITY_ACTDUN);
	action.s(eventId).i(operation);
	(action.i(numbers), ...);
	action.send();
}
