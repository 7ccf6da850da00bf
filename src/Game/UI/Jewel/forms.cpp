/*
 * Ties the names by which the jewel forms are opened to their classes; they must match the strings
 * given to open, lead and closeUIFormByName.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Jewel/UI_jewel_info.h"
#include "Game/UI/Jewel/UI_jewel_list.h"
#include "Game/UI/Jewel/UI_jewel_select.h"
#include "Game/UI/Jewel/UI_jewel_str.h"
#include "Game/UI/Jewel/UI_muiltcompose.h"

void registerJewelForms()
{
	registerForm<UI_jewel_list>("UI_jewel_list");
	registerForm<UI_jewel_select>("UI_jewel_select");
	registerForm<UI_jewel_info>("UI_jewel_info");
	registerForm<UI_jewel_str>("UI_jewel_str");
	registerForm<UI_muiltcompose>("UI_muiltcompose");
}
