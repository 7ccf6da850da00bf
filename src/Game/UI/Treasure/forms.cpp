#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerTreasureForms()
{
	formsToCome({"UI_treasure", "UI_treasure_info", "UI_treasure_show", "UI_treasure_pieceShow", "UI_treasure_str",
				 "UI_treasure_grade_up", "UI_treasure_grade_success"});
}
