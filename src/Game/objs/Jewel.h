#pragma once

#include "Game/objs/GameData.h"

// A jewel. Every card has six places for one; several of a level combine into the next.
class Jewel : public TableObject<JewCfg, TYPE_JEW>
{
public:
	// The kind of jewel, whatever its level.
	int getJewelType() const { return m_data->id / 100; }

	// How many others of the same kind and level the player has to spare.
	int getUseNum() const;

	// Takes over what the server says about this jewel.
	void copy(const Jewel &news) { *this = news; }

	int ownerPos = -1; // line-up slot of its wearer, -1 in the bag
	int posType = -1;  // its place on that card, 0 to 5
};
