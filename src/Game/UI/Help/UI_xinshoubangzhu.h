#pragma once

#include "Game/UI/Help/HelpTab.h"

// What newcomers ask, two questions to a row.
class UI_xinshoubangzhu : public HelpTab
{
public:
	void create() override;
};
