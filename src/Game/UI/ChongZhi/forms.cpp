#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerChongZhiForms() { formsToCome({"UI_chongzhi", "UI_chongzhi_tequan", "UI_shouchong", "UI_bgfjj"}); }
