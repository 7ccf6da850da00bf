#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerEquipForms()
{
	formsToCome({"UI_equip",
				 "UI_equip_Info",
				 "UI_equip_show",
				 "UI_equip_change",
				 "UI_equip_equipStr",
				 "UI_jewel_list",
				 "UI_jewel_select",
				 "UI_jewel_info",
				 "UI_jewel_str",
				 "UI_treasure",
				 "UI_treasure_info",
				 "UI_treasure_show",
				 "UI_treasure_pieceShow",
				 "UI_treasure_str",
				 "UI_treasure_grade_up",
				 "UI_treasure_grade_success",
				 "UI_resolve",
				 "UI_resolve_list",
				 "UI_medal",
				 "UI_medal_main",
				 "UI_muiltcompose"});
}
