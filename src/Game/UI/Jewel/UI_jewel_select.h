#pragma once

#include "Game/objs/Jewel.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Rows.h"

// The jewels for one of the six places on a partner, also those that others wear. A tap puts one on. Opened with a
// `GearPlace`, whose `posType` counts the places from 0.
class UI_jewel_select : public FullScreen
{
public:
	void create() override;

private:
	void putOn(const Jewel &jewel);

	GearPlace place;
	Rows<std::shared_ptr<Jewel>> list;
};
