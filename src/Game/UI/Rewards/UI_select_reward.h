#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Boards/PopUp.h"

// Several rewards, of which the player takes one; opened with a `RewardChoice`. Closed without a choice, it says so to
// the server.
class UI_select_reward : public PopUp
{
public:
	void create() override;
	void selectIndex(int index);

private:
	void addRow(int index, const RewardTriple &reward);

	int seleceIndex = 0;
};
