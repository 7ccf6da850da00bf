#include "Game/UI/forms.h"

#include "Game/Fight/FightLayer.h"
#include "Game/UI/BaseForm.h"

void formsToCome(std::initializer_list<const char *> names)
{
	for (const char *name : names)
		UIFORM().try_emplace(name);
}

void registerForms()
{
	registerForm<FightLayer>("FightLayer");
	registerBoardsForms();
	registerLoginForms();
	registerHomeForms();
	registerMapFightForms();
	registerRewardsForms();
	registerPackForms();
	registerOptionForms();
	registerTeamFormForms();
	registerActDunForms();
	registerEquipForms();
	registerJewelForms();
	registerTreasureForms();
	registerArenaForms();
	registerGrabForms();
	registerForceForms();
	registerRabbitForms();
	registerTowerForms();
	registerBeachForms();
	registerDiscoveryForms();
	registerCommunicateForms();
	registerFamilyForms();
	registerShopForms();
	registerActivitiesForms();
	registerGiftsForms();
	registerChongZhiForms();
	registerGuideForms();
	registerHelpForms();
}
