#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerTowerForms()
{
	formsToCome({"UI_fight_tower", "UI_fight_tower_rankList", "UI_fight_tower_reward", "UI_fight_tower_chest"});
}
