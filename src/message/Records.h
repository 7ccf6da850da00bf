#pragma once

#include "Game/objs/RewardTriple.h"
#include "platform/native/ByteStream.h"

// Small records that many replies carry. A count of 0 or less means an empty list; one that the body can't hold makes
// the reader fail.

RewardTriple readReward(ByteReader &in);
Rewards readRewards(ByteReader &in);

// A reward that travels as a list of numbers, of which the first three count.
RewardTriple readLooseReward(ByteReader &in);

// One member of another player's line-up, as its icon shows it.
struct TeamIcon
{
	int cardId = 0;
	int fashion = 0; // costume, 0 none
};
using TeamIconList = std::vector<TeamIcon>;

TeamIconList readTeamIcons(ByteReader &in);

std::vector<int> readInts(ByteReader &in);
std::vector<std::string> readTexts(ByteReader &in);

// What travels counted from 0 and is held counted from 1: stages, floors and grades.
int readFromZero(ByteReader &in);

// For replies that bring one number or one text.
int readInt(ByteReader &in);
std::string readText(ByteReader &in);
