#pragma once

#include "Families.h"
#include "Guest.h"

namespace devserver {
// The family that a player left last.
struct LeftFamily
{
	int family = 0;
	int64_t at = 0;

	KEPT(LeftFamily, family, at)
};

// Opens the player's family to him.
void showFamily(Guest &guest);

// Tells him who came to worship him, if somebody did.
void showThanks(Guest &guest, const Family &family);

// Tells all of its members who are here how the family is now.
void refreshFamily(World &world, Family &family);

// The player's family, if he may do there what takes that post; else he is told why not.
Family *familyWhere(Guest &guest, Post post = PlainMember);

// "12/26人"
std::string membersOf(const Family &family);

// What everybody in a family can do together.
int64_t powerOf(World &world, const Family &family);
}
