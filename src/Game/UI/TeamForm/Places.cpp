/*
 * Opens the screens that a place or a card leads to, each with a record that says which one it is
 * about.
 */
#include "Game/UI/TeamForm/Places.h"

#include "Game/objs/Player.h"
#include "Game/UI/BaseForm.h"
#include "message/ids/Player.h"
#include "message/Request.h"

void openPlace(int slot)
{
	open(player().getCardByPos(slot) ? "UI_team_soldierInfo" : "UI_team_assistList", LineUpPlace{slot});
}

void openAdvance(int guid)
{
	open("UI_team_soldierAdvanced", OwnCard{guid});
	request(SEND_PLAYER, C_PLAYER_CARD_ADVANCED).i(guid).send();
}
