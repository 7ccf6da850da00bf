#pragma once

#include "Game/objs/Treasure.h"
#include "Game/UI/Boards/PopUp.h"

// A treasure in full: what it gives, how far it is refined, its story and its bonds. Opened with a `ShownObject`.
class UI_treasure_show : public PopUp
{
public:
	void create() override;

protected:
	std::shared_ptr<Treasure> treasure;

private:
	void showRefinement();
};

// The same for a treasure that somebody in the line-up wears: it can be changed, taken off, strengthened and refined
// from here.
class UI_treasure_info : public UI_treasure_show
{
public:
	void create() override;
};
