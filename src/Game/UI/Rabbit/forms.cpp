#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerRabbitForms()
{
	formsToCome({"UI_rabbit_entrance", "UI_rabbit", "UI_rabbit_fight_result", "UI_rabbit_report"});
}
