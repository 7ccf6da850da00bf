#pragma once

#include "Game/UI/Boards/PopUp.h"

// What may drop in a chapter of the family's dungeon, opened with `FamilyChapterDrops`.
class UI_family_fuben_reward : public PopUp
{
public:
	void create() override;
};
