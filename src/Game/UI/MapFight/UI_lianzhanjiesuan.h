#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Boards/PopUp.h"

// What a sweep brought, run by run; opened with `SweepResults`.
class UI_lianzhanjiesuan : public PopUp
{
public:
	void create() override;

private:
	void addRun(int number, const Rewards &rewards);
};
