/*
 * Ties each treasure screen to the name by which it is opened, such as the "UI_treasure_grade_up"
 * that openRefining uses.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Treasure/UI_treasure.h"
#include "Game/UI/Treasure/UI_treasure_grade_success.h"
#include "Game/UI/Treasure/UI_treasure_grade_up.h"
#include "Game/UI/Treasure/UI_treasure_pieceShow.h"
#include "Game/UI/Treasure/UI_treasure_show.h"
#include "Game/UI/Treasure/UI_treasure_str.h"

void registerTreasureForms()
{
	registerForm<UI_treasure>("UI_treasure");
	// UI_treasure_show::create compares the form's name with this very text to decide whether the
	// keys stay, so the two must match.
	registerForm<UI_treasure_info>("UI_treasure_info");
	registerForm<UI_treasure_show>("UI_treasure_show");
	registerForm<UI_treasure_pieceShow>("UI_treasure_pieceShow");
	registerForm<UI_treasure_str>("UI_treasure_str");
	registerForm<UI_treasure_grade_up>("UI_treasure_grade_up");
	registerForm<UI_treasure_grade_success>("UI_treasure_grade_success");
}
