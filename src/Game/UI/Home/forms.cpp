/*
 * Registers the four home forms, each under a name that equals its class name.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Home/MainUI.h"
#include "Game/UI/Home/UI_paihangbang.h"
#include "Game/UI/Home/UI_playerInfo.h"
#include "Game/UI/Home/UI_subMenu.h"

void registerHomeForms()
{
	registerForm<MainUI>("MainUI");
	registerForm<UI_subMenu>("UI_subMenu");
	registerForm<UI_playerInfo>("UI_playerInfo");
	registerForm<UI_paihangbang>("UI_paihangbang");
}
