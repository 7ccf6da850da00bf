/*
 * Registers the team forms by name, so that open() and lead() can reach a form through a string
 * such as "UI_team_hotTeam".
 */
#include "Game/UI/forms.h"

#include "Game/UI/TeamForm/UI_team.h"
#include "Game/UI/TeamForm/UI_team_advanceSuccess.h"
#include "Game/UI/TeamForm/UI_team_assistList.h"
#include "Game/UI/TeamForm/UI_team_cooChange.h"
#include "Game/UI/TeamForm/UI_team_cooView.h"
#include "Game/UI/TeamForm/UI_team_dropView.h"
#include "Game/UI/TeamForm/UI_team_formChange.h"
#include "Game/UI/TeamForm/UI_team_hotCard.h"
#include "Game/UI/TeamForm/UI_team_hotTeam.h"
#include "Game/UI/TeamForm/UI_team_rouseShow.h"
#include "Game/UI/TeamForm/UI_team_soldierAdvanced.h"
#include "Game/UI/TeamForm/UI_team_soldierInfo.h"
#include "Game/UI/TeamForm/UI_team_soldierShow.h"
#include "Game/UI/TeamForm/UI_team_soldierStr.h"
#include "Game/UI/TeamForm/UI_teamList.h"

// Each string repeats the name of its class, but the compiler compares it neither with the class
// nor with the callers. A wrong pair still compiles, and a renamed form must be changed here and
// wherever it is opened. A new form needs its include above and a line here.
void registerTeamFormForms()
{
	registerForm<UI_team>("UI_team");
	registerForm<UI_teamList>("UI_teamList");
	registerForm<UI_team_formChange>("UI_team_formChange");
	registerForm<UI_team_assistList>("UI_team_assistList");
	registerForm<UI_team_cooChange>("UI_team_cooChange");
	registerForm<UI_team_cooView>("UI_team_cooView");
	registerForm<UI_team_soldierInfo>("UI_team_soldierInfo");
	registerForm<UI_team_soldierShow>("UI_team_soldierShow");
	registerForm<UI_team_soldierStr>("UI_team_soldierStr");
	registerForm<UI_team_soldierAdvanced>("UI_team_soldierAdvanced");
	registerForm<UI_team_advanceSuccess>("UI_team_advanceSuccess");
	registerForm<UI_team_rouseShow>("UI_team_rouseShow");
	registerForm<UI_team_dropView>("UI_team_dropView");
	registerForm<UI_team_hotCard>("UI_team_hotCard");
	registerForm<UI_team_hotTeam>("UI_team_hotTeam");
}
