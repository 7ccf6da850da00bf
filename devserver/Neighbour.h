#pragma once

#include "World.h"

#include "platform/native/ByteStream.h"

#include <optional>

namespace devserver {
// A player as others see him, whether somebody plays him or the server does.
struct Neighbour
{
	struct Icon
	{
		int card = 0, costume = 0;
	};

	int id = 0;
	std::string name;
	int level = 1, power = 0, vip = 0;
	std::vector<Icon> team; // whom he shows first
	int hoursAway = 0;		// 0: he is here

	Icon face() const { return team.empty() ? Icon{} : team.front(); }
};

// Nothing for an id that nobody has.
std::optional<Neighbour> neighbour(World &world, int player);
std::vector<int> everybody(World &world);		 // the ids of all who could stand in a ranking
std::string nameOf(World &world, int player);	 // ""
int idOf(World &world, const std::string &name); // 0 when nobody is called so

// Whether a name is among what somebody looks for, who needn't mind capital letters.
bool isFoundBy(const std::string &wanted, const std::string &name);

// How the faces of a team travel.
ByteWriter &write(ByteWriter &out, const std::vector<Neighbour::Icon> &team);

// The account of a player, or nothing for one whom the server plays.
std::shared_ptr<Account> accountOf(const World &world, int player);
}
