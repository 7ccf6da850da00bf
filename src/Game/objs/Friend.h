#pragma once

#include "Game/objs/GameData.h"

// Another player in one of the friend lists. The data id is the card of the avatar, the guid the player's id.
class Friend : public GameData
{
public:
	Friend() : GameData(TYPE_FRIEND) {}

	std::string m_name;
	int m_level = 0;
	int m_battleNum = 0; // battle power
	int m_fashionId = 0; // costume of the avatar, 0 none
	bool m_isOnline = false;
	bool isGiveEnergy = false; // the player can give this friend energy now
	bool m_isInvite = true;	   // a request may still be sent to this recommended player
};
