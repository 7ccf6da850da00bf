#pragma once

#include "Game/UI/Boards/PopUp.h"

// The bonds that a change of the line-up would bring and end. The board is as high as they need.
class UI_team_cooChange : public PopUp
{
public:
	void create() override;

private:
	float addBonds(const std::vector<int> &ids, const char *heading, float y);
	void fitBoards(float height);
};
