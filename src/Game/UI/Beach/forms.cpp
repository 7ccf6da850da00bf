#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerBeachForms()
{
	formsToCome({"UI_fight_beach", "UI_fight_beach_info", "UI_fight_beach_search", "UI_fight_beach_grab",
				 "UI_fight_beach_grab_info", "UI_fight_beach_mail", "UI_fight_beach_rule", "UI_beach_result_win",
				 "UI_beach_result_lose"});
}
