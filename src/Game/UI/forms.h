/*
 * Declares the functions that register the screens, so that a caller needs no header of a single
 * screen. A declaration alone registers nothing: a new group also needs a definition and a call,
 * and a call without a definition fails when the program is linked.
 */
#pragma once

// Makes every screen known under its name.
void registerForms();

// Each room makes its own known.
void registerBoardsForms();
void registerLoginForms();
void registerHomeForms();
void registerMapFightForms();
void registerRewardsForms();
void registerPackForms();
void registerOptionForms();
void registerTeamFormForms();
void registerInnForms();
void registerLessonsForms();
void registerCostumesForms();
void registerActDunForms();
void registerEquipForms();
void registerJewelForms();
void registerTreasureForms();
void registerArenaForms();
void registerGrabForms();
void registerForceForms();
void registerRabbitForms();
void registerTowerForms();
void registerBeachForms();
void registerDiscoveryForms();
void registerCommunicateForms();
void registerFamilyForms();
void registerShopForms();
void registerActivitiesForms();
void registerGiftsForms();
void registerChongZhiForms();
void registerGuideForms();
void registerHelpForms();
