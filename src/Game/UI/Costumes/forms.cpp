/*
 * Registers the two costume screens under the names that open them.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Costumes/UI_Fashion.h"
#include "Game/UI/Costumes/UI_team_fashion.h"

void registerCostumesForms()
{
	registerForm<UI_Fashion>("UI_Fashion");
	registerForm<UI_team_fashion>("UI_team_fashion");
}
