#pragma once

#include "Game/UI/MapFight/UI_zhandoushibai.h"

// A stall was taken, or somebody who helped there. Opened with a `BeachResult`.
class UI_beach_result_win : public ResultScreen
{
public:
	void create() override;
};

// The stall stays with its holder.
class UI_beach_result_lose : public UI_zhandoushibai
{
public:
	void create() override;
};
