/*
 * Ties the names by which the bag's screens are opened to their classes.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Pack/UI_pack.h"
#include "Game/UI/Pack/UI_pack_chushou.h"
#include "Game/UI/Pack/UI_pack_useNum.h"

void registerPackForms()
{
	registerForm<UI_pack>("UI_pack");
	registerForm<UI_pack_chushou>("UI_pack_chushou");
	registerForm<UI_pack_useNum>("UI_pack_useNum");
}
