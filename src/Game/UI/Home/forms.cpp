#include "Game/UI/forms.h"

#include "Game/UI/Home/MainUI.h"
#include "Game/UI/Home/UI_subMenu.h"

void registerHomeForms()
{
	registerForm<MainUI>("MainUI");
	registerForm<UI_subMenu>("UI_subMenu");

	formsToCome({"UI_playerInfo", "UI_paihangbang"});
}
