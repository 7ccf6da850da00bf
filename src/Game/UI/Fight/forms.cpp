/*
 * Hands formsToCome a list of form names from the fight, grab, force, rabbit and beach screens,
 * without tying a class to them here.
 */
#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerFightForms()
{
	// UI_force, UI_force_rangeList, UI_force_rewardList and UI_force_buyNum also stand in
	// registerForceForms, where they get their classes.
	formsToCome({"UI_fight",
				 "UI_fight_teamShow",
				 "UI_fight_luck_rank",
				 "UI_fight_tower",
				 "UI_fight_tower_rankList",
				 "UI_fight_tower_reward",
				 "UI_fight_tower_chest",
				 "UI_grab",
				 "UI_grabList",
				 "UI_grabResult",
				 "UI_grab_ten",
				 "UI_force",
				 "UI_force_rangeList",
				 "UI_force_rewardList",
				 "UI_force_buyNum",
				 "UI_rabbit_entrance",
				 "UI_rabbit",
				 "UI_rabbit_fight_result",
				 "UI_rabbit_report",
				 "UI_fight_beach",
				 "UI_fight_beach_info",
				 "UI_fight_beach_search",
				 "UI_fight_beach_grab",
				 "UI_fight_beach_grab_info",
				 "UI_fight_beach_mail",
				 "UI_fight_beach_rule",
				 "UI_beach_result_win",
				 "UI_beach_result_lose"});
}
