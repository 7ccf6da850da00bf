#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerForceForms() { formsToCome({"UI_force", "UI_force_rangeList", "UI_force_rewardList", "UI_force_buyNum"}); }
