#pragma once

#include "Game/objs/Equip.h"
#include "Game/UI/Boards/PopUp.h"

// A piece of equipment in full: its values, how it grows, its story, and the set it belongs to. Opened with a
// `ShownObject`.
class UI_equip_show : public PopUp
{
public:
	void create() override;

protected:
	std::shared_ptr<Equip> equip;

private:
	void showValues();
	void showSet();
	void showStory();
};

// The same for a piece that somebody in the line-up wears: it can be changed, taken off and strengthened from here.
class UI_equip_Info : public UI_equip_show
{
public:
	void create() override;
};
