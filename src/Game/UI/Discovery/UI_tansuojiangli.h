#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgExplore.h"

// What is given for a number of explorations; one key claims all that were earned. Opened with `ExploreRewards`.
class UI_tansuojiangli : public PopUp
{
public:
	void create() override;

private:
	void updateState(const std::vector<bool> &claimed);
};
