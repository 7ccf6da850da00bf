/*
 * Supplies one shared empty record to kinds that don't override `record()`, such as Friend.
 */
#include "Game/objs/GameData.h"

const ObjectCfg &GameData::record() const
{
	static const ObjectCfg none;
	return none;
}
