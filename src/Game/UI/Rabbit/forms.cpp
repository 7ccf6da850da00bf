/*
 * Registers the boss's screens by name. The result of an attack looks up "UI_rabbit" by this same
 * name, so both have to change together.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Rabbit/UI_rabbit.h"
#include "Game/UI/Rabbit/UI_rabbit_entrance.h"
#include "Game/UI/Rabbit/UI_rabbit_fight_result.h"
#include "Game/UI/Rabbit/UI_rabbit_report.h"

void registerRabbitForms()
{
	registerForm<UI_rabbit>("UI_rabbit");
	registerForm<UI_rabbit_entrance>("UI_rabbit_entrance");
	registerForm<UI_rabbit_fight_result>("UI_rabbit_fight_result");
	registerForm<UI_rabbit_report>("UI_rabbit_report");
}
