#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerJewelForms()
{
	formsToCome({"UI_jewel_list", "UI_jewel_select", "UI_jewel_info", "UI_jewel_str", "UI_muiltcompose"});
}
