/*
 * Ties each of the four tower screens to the name by which it is opened, so that callers need the
 * name alone and not the class.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Tower/UI_fight_tower.h"
#include "Game/UI/Tower/UI_fight_tower_chest.h"
#include "Game/UI/Tower/UI_fight_tower_rankList.h"
#include "Game/UI/Tower/UI_fight_tower_reward.h"

void registerTowerForms()
{
	registerForm<UI_fight_tower>("UI_fight_tower");
	registerForm<UI_fight_tower_chest>("UI_fight_tower_chest");
	registerForm<UI_fight_tower_rankList>("UI_fight_tower_rankList");
	registerForm<UI_fight_tower_reward>("UI_fight_tower_reward");
}
