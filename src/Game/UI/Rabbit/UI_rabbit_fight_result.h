#pragma once

#include "Game/UI/Boards/PopUp.h"

// What an attack on the evening's boss has done. It stands over the battle, and soon closes both.
class UI_rabbit_fight_result : public PopUp
{
public:
	void create() override;

private:
	void countDamage(int damage);
	void finish();
};
