/*
 * Puts together requests that several screens share; the functions send them at once, except
 * eventAction(), which hands its request back.
 */
#include "Game/Cons/Requests.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/ids/Activity.h"
#include "message/ids/Charge.h"
#include "message/ids/Help.h"
#include "message/ids/Player.h"
#include "message/ids/WorldBoss.h"
#include "message/MsgWorldBoss.h"
#include "message/RedDots.h"

void requestRecharge() { request(SEND_CHONGZHI, C_CHARGE_UI).send(); }

void viewLineup(int playerId) { request(SEND_PLAYER, C_PLAYER_CHPTER_FORM_VIEW).i(playerId).send(); }

void requestWorldBoss()
{
	// Marked before sending, so that the mark is there when the answer comes.
	account<MsgWorldBoss>().openRequest = true;
	request(SEND_WORLD_BOSS, C_BOSS_UI).send();
	account<RedDots>().putOut(RDLIMIT_WORLD_BOSS);
}

void requestTrainingArts()
{
	// With nobody in the first position, nothing is sent.
	if (auto leader = player().getCardByPos(0))
		request(SEND_HELP, C_WASH_VIEW).i(leader->m_guid).send();
}

Request eventAction(const std::string &eventId, int operation)
{
	// Returned unsent, so that sendEventAction() can append its numbers first.
	Request action = request(SEND_ACTIVITYS, C_ACTIVITY_ACTDUN);
	action.s(eventId).i(operation);
	return action;
}
