/*
 * Ties the three screens of the arena to the names by which forms are opened.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Arena/UI_fight.h"
#include "Game/UI/Arena/UI_fight_luck_rank.h"
#include "Game/UI/Arena/UI_fight_teamShow.h"

void registerArenaForms()
{
	registerForm<UI_fight>("UI_fight");
	registerForm<UI_fight_teamShow>("UI_fight_teamShow");
	registerForm<UI_fight_luck_rank>("UI_fight_luck_rank");
}
