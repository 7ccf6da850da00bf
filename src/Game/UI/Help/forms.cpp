#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerHelpForms()
{
	formsToCome({"UI_meirirenwu", "UI_xiaozhushou", "UI_xinshoubangzhu", "UI_xinshoubangzhu_info"});
}
