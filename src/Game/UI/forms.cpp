/*
 * Registers the fight layer itself and leaves the other screens to one function per group, such as
 * registerTowerForms or registerTreasureForms. A new group needs its call here, because its
 * function doesn't run by itself and its screens would have no registered names.
 */
#include "Game/UI/forms.h"

#include "Game/Fight/FightLayer.h"
#include "Game/UI/BaseForm.h"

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
	registerInnForms();
	registerLessonsForms();
	registerCostumesForms();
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
