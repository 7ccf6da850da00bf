/*
 * Ties the names by which the training forms are opened to their classes; open and lead must use
 * the same strings.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Lessons/UI_team_spitInfo.h"
#include "Game/UI/Lessons/UI_team_spitLevelUp.h"
#include "Game/UI/Lessons/UI_team_spitSelect.h"

void registerLessonsForms()
{
	registerForm<UI_team_spitInfo>("UI_team_spitInfo");
	registerForm<UI_team_spitSelect>("UI_team_spitSelect");
	registerForm<UI_team_spitLevelUp>("UI_team_spitLevelUp");
}
