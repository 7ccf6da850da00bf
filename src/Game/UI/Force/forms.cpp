/*
 * Ties the names of the peak battle's four forms to their classes, under the strings by which
 * open() asks for them.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Force/UI_force.h"
#include "Game/UI/Force/UI_force_buyNum.h"
#include "Game/UI/Force/UI_force_rangeList.h"
#include "Game/UI/Force/UI_force_rewardList.h"

void registerForceForms()
{
	registerForm<UI_force>("UI_force");
	registerForm<UI_force_buyNum>("UI_force_buyNum");
	registerForm<UI_force_rangeList>("UI_force_rangeList");
	registerForm<UI_force_rewardList>("UI_force_rewardList");
}
