#pragma once

#include "engine/List.h"
#include "Game/objs/Friend.h"

// The friend lists beside the player's own friends.
struct MsgFriend
{
	List<Friend> randList;	 // recommended
	List<Friend> assistList; // their gifts of energy wait to be collected
	int leftGetNum = 0;		 // how many of these may still be collected
};

// These friends were given energy: the answer to giving it. FriendsChanged follows.
struct EnergyGiven
{
	std::vector<int> guids;
};

// One of the lists of MsgFriend has changed; the player's own friends tell FriendsChanged.
struct RecommendedChanged
{
};
struct EnergyGiftsChanged
{
};
