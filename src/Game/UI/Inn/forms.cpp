/*
 * Registers both inn forms; UI_smill opens the second by this name.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Inn/UI_smill.h"
#include "Game/UI/Inn/UI_smill_group.h"

void registerInnForms()
{
	registerForm<UI_smill>("UI_smill");
	registerForm<UI_smill_group>("UI_smill_group");
}
