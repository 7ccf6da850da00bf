#pragma once

#include "Game/UI/BaseForm.h"
#include "Game/UI/MapFight/StageFigure.h"

// A chapter as a tall picture to scroll, with a figure on each of its stages, and the player's level, experience and
// stamina above. Each kind of chapter has a map of its own that says how the stages stand and what a tap on one does.
class StageMap : public BaseForm
{
public:
	Point position(); // where the picture stands

protected:
	void showMap(const std::string &layout, const FuBenCfg &chapter, Point position);
	void addStages(const FuBenCfg &chapter); // in place of those that stand there
	void bringIntoView(int stage);			 // with the arrow above it; the map only moves down for it

	virtual void dress(StageFigure &figure, int stage) = 0; // stages count from 1
	virtual void tapStage(int stage) = 0;

private:
	void addFormationButton();
	void showPlayer();
};
