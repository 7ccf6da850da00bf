#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerPackForms() { formsToCome({"UI_pack", "UI_pack_chushou", "UI_pack_useNum"}); }
