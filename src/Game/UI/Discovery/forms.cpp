/*
 * Ties the exploration screens to the names they are opened by; a name here must match the string
 * that callers pass.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Discovery/UI_discover_pvp.h"
#include "Game/UI/Discovery/UI_discovery.h"
#include "Game/UI/Discovery/UI_tansuojiangli.h"
#include "Game/UI/Discovery/UI_zhandouzhunbei.h"

void registerDiscoveryForms()
{
	registerForm<UI_discovery>("UI_discovery");
	registerForm<UI_discover_pvp>("UI_discover_pvp");
	registerForm<UI_zhandouzhunbei>("UI_zhandouzhunbei");
	registerForm<UI_tansuojiangli>("UI_tansuojiangli");
}
