/*
 * Turns the one level it was opened with into three lines, one for each art, and lets them spring
 * up in turn.
 */
#include "Game/UI/Lessons/UI_team_spitLevelUp.h"

#include "Game/UI/Lessons/ArtStage.h"
#include "Game/UI/MapFight/ResultTitle.h"

void UI_team_spitLevelUp::create()
{
	PopUp::create();
	show("ui_team_spitLevelUp");
	addResultTitle(widget("spitLevelUp"), ResultTitle::levelUp, -30).setZ(-1); // behind the book
	for (int art = 0; art < 3; art++) {
		ArtStage stage(art, given<ArtsRose>().level);
		Widget &line = widget("text" + std::to_string(art + 1));
		line.setText(stage.text() + stage.name);
		line.parent()->setScale(0);
		// The lines start at scale 0, so each stays unseen until its wait of 0.4, 0.5 or 0.6
		// seconds is over.
		line.parent()->run(sequence(wait(0.4f + 0.1f * float(art)), scaleTo(0.2f, 1, ease::backOut)));
	}
}
