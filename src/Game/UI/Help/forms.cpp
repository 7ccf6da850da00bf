/*
 * Registers the three help tabs and the topic page under the names by which the other help code
 * opens and closes them.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Help/UI_meirirenwu.h"
#include "Game/UI/Help/UI_xiaozhushou.h"
#include "Game/UI/Help/UI_xinshoubangzhu.h"
#include "Game/UI/Help/UI_xinshoubangzhu_info.h"

void registerHelpForms()
{
	registerForm<UI_xiaozhushou>("UI_xiaozhushou");
	registerForm<UI_meirirenwu>("UI_meirirenwu");
	registerForm<UI_xinshoubangzhu>("UI_xinshoubangzhu");
	registerForm<UI_xinshoubangzhu_info>("UI_xinshoubangzhu_info");
}
