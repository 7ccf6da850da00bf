/*
 * Ties each form of the market, with the two result boards, to the name it is opened by.
 * `open("UI_fight_beach_grab", stall)` in the stall's detail relies on such a name, so renaming
 * one here means changing its callers too.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Beach/StallResults.h"
#include "Game/UI/Beach/UI_fight_beach.h"
#include "Game/UI/Beach/UI_fight_beach_grab.h"
#include "Game/UI/Beach/UI_fight_beach_info.h"
#include "Game/UI/Beach/UI_fight_beach_mail.h"
#include "Game/UI/Beach/UI_fight_beach_search.h"

void registerBeachForms()
{
	registerForm<UI_fight_beach>("UI_fight_beach");
	registerForm<UI_fight_beach_info>("UI_fight_beach_info");
	registerForm<UI_fight_beach_search>("UI_fight_beach_search");
	registerForm<UI_fight_beach_grab>("UI_fight_beach_grab");
	registerForm<UI_fight_beach_grab_info>("UI_fight_beach_grab_info");
	registerForm<UI_fight_beach_rule>("UI_fight_beach_rule");
	registerForm<UI_fight_beach_mail>("UI_fight_beach_mail");
	registerForm<UI_beach_result_win>("UI_beach_result_win");
	registerForm<UI_beach_result_lose>("UI_beach_result_lose");
}
