#include "Game/UI/forms.h"

#include "Game/UI/TeamForm/UI_team.h"

void registerTeamFormForms()
{
	registerForm<UI_team>("UI_team");
	formsToCome({"UI_teamList",
				 "UI_team_assistList",
				 "UI_team_cooChange",
				 "UI_team_cooView",
				 "UI_team_formChange",
				 "UI_team_soldierInfo",
				 "UI_team_soldierShow",
				 "UI_team_soldierStr",
				 "UI_team_soldierAdvanced",
				 "UI_team_advanceSuccess",
				 "UI_team_rouseShow",
				 "UI_Fashion",
				 "UI_team_fashion",
				 "UI_team_dropView",
				 "UI_team_hotCard",
				 "UI_team_hotTeam",
				 "UI_team_spitInfo",
				 "UI_team_spitSelect",
				 "UI_smill",
				 "UI_smill_group"});
}
