#pragma once

#include "Game/objs/GameData.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Rows.h"

// What fits a place on a partner: equipment or treasures, also those that others wear. A tap puts one on. Opened with a
// `GearPlace`.
class UI_equip_change : public FullScreen
{
public:
	void create() override;

private:
	void putOn(int guid);

	GearPlace place;
	Rows<std::shared_ptr<GameData>> list;
};
