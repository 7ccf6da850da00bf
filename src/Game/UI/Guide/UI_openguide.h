#pragma once

#include "Game/tables/StageRecords.h"
#include "Game/UI/Boards/PopUp.h"

// The feature that the player's new level has opened, by its number.
struct NewFeature
{
	int moduleId = 0;
};

// Announces a new feature: its medal drops in, and a key leads to the guide through it.
class UI_openguide : public PopUp
{
public:
	void create() override;
	void free() override;

private:
	void go(const ModuleCfg &feature);

	bool followed = false;
};
