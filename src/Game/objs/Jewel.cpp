/*
 * Counts unworn jewels with this data id, leaving this one out by its guid.
 */
#include "Game/objs/Jewel.h"

#include "Game/objs/Player.h"

int Jewel::getUseNum() const
{
	return player().m_jewelList.count([this](const Jewel &other) {
		return other.m_dataId == m_dataId && other.ownerPos < 0 && other.m_guid != m_guid;
	});
}
