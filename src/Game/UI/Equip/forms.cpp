/*
 * Ties the screen classes of the equipment group to the strings that name them. Forms are led to
 * and closed by such strings elsewhere in the UI, so a renamed form must change here and wherever
 * its name is spelled.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Equip/UI_equip.h"
#include "Game/UI/Equip/UI_equip_change.h"
#include "Game/UI/Equip/UI_equip_equipStr.h"
#include "Game/UI/Equip/UI_equip_show.h"
#include "Game/UI/Equip/UI_medal.h"
#include "Game/UI/Equip/UI_resolve.h"
#include "Game/UI/Equip/UI_resolve_list.h"

void registerEquipForms()
{
	registerForm<UI_equip>("UI_equip");
	registerForm<UI_equip_Info>("UI_equip_Info");
	registerForm<UI_equip_show>("UI_equip_show");
	registerForm<UI_equip_change>("UI_equip_change");
	registerForm<UI_equip_equipStr>("UI_equip_equipStr");
	registerForm<UI_resolve>("UI_resolve");
	registerForm<UI_resolve_list>("UI_resolve_list");
	registerForm<UI_medal>("UI_medal");
	registerForm<UI_medal_main>("UI_medal_main");
}
