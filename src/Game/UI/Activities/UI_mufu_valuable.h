#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Bars/FullScreen.h"

// What the treasure hunt offers beside the events.
struct HuntOffer
{
	int leftTime = 0; // hunts left today
	int cost1 = 0, cost10 = 0;
	Rewards itemForm; // what may be found
};

// The treasure hunt on a screen of its own.
class UI_mufu_valuable : public FullScreen
{
public:
	void create() override;
};
