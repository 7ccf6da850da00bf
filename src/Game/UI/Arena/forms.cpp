#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerArenaForms() { formsToCome({"UI_fight", "UI_fight_teamShow", "UI_fight_luck_rank"}); }
