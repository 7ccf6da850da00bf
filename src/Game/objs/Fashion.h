#pragma once

#include "Game/objs/GameData.h"

// A costume that changes the look of a card, some of them for a while only.
class Fashion : public TableObject<FashionCfg, TYPE_FASHION>
{
public:
	// Whether it can still be worn.
	bool canUse() const;

	// Takes over what the server says about this costume.
	void copy(const Fashion &news) { *this = news; }

	int m_level = 0;
	int m_overTime = 0; // seconds since the epoch, -1 for ever
};
