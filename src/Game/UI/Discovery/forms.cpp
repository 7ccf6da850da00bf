#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerDiscoveryForms()
{
	formsToCome({"UI_discovery", "UI_discover_pvp", "UI_zhandouzhunbei", "UI_tansuojiangli"});
}
