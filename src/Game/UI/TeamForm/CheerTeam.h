#pragma once

#include "platform/widget/ListView.h"
#include "platform/widget/TouchLayer.h"

// The cheer team over the line-up: six more places, and which bonds everybody in the team has by now.
class CheerTeam : public TouchLayer
{
public:
	CheerTeam();

	void refresh();

private:
	void showPlace(int place);
	void showBonds();
};
