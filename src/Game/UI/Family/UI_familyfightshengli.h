#pragma once

#include "Game/UI/MapFight/ResultScreen.h"

// What a fight in the family's dungeon did to the foe and brought to the player, won or not. Opened with a
// `FamilyDungeonOver`.
class UI_familyfightshengli : public ResultScreen
{
public:
	void create() override;
};
