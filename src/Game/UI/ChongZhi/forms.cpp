/*
 * Ties each form class to a string spelled like the class, so that a form can be made from its
 * name.
 */
#include "Game/UI/forms.h"

#include "Game/UI/ChongZhi/UI_bgfjj.h"
#include "Game/UI/ChongZhi/UI_chongzhi.h"
#include "Game/UI/ChongZhi/UI_chongzhi_tequan.h"
#include "Game/UI/ChongZhi/UI_shouchong.h"

void registerChongZhiForms()
{
	registerForm<UI_chongzhi>("UI_chongzhi");
	registerForm<UI_chongzhi_tequan>("UI_chongzhi_tequan");
	registerForm<UI_bgfjj>("UI_bgfjj");
	registerForm<UI_shouchong>("UI_shouchong");
}
