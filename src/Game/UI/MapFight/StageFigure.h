#pragma once

#include "Game/tables/StageRecords.h"
#include "platform/widget/Image.h"
#include "platform/widget/Panel.h"

class Armature;

// A stage on a map: whoever waits there stands on a stone, with the stage's name on a plate below. It starts out
// cleared.
class StageFigure : public Panel
{
public:
	explicit StageFigure(const StageCfg &stage);

	void hide();			// still closed
	void reveal();			// opens before the player's eyes, then waits
	void await(bool isNew); // somebody is to be fought; an arrow points at a new one
	void addAbovePlate(std::shared_ptr<Widget> mark);
	float arrowTop() const; // above the stage's point, when the arrow leaps

private:
	void addPlate(const StageCfg &stage);

	int height;
	Widget *plate = nullptr, *nameLabel = nullptr;
	Armature *stand = nullptr;
};

// Whoever is to be fought looks over the upper edge of a board, as far as the window leaves room for him.
void lookOver(Widget &board, int cardId);
