#pragma once

#include "Account.h"

#include <memory>

namespace devserver {
class Guest;

// Hit points, attack and defence.
struct Stats
{
	int hp = 0, att = 0, def = 0;
};

// What all players share: the accounts, the cards and the stages of the game's tables.
class World
{
public:
	// Reads the tables in the folder; without them cards are weak and there is nothing to fight.
	explicit World(const std::string &tables);

	std::map<std::string, std::shared_ptr<Account>> accounts;

	// Who plays which account right now.
	std::map<int, Guest *> online;

	// Makes an account; its name must be free.
	std::shared_ptr<Account> enlist(const std::string &name, const std::string &password);

	bool roleExists(const std::string &role) const;
	std::string freeRoleName() const;

	Stats statsOf(const Card &card) const;

	// The leader of each stage of a chapter, first stage first; none for a chapter that doesn't exist. The elite
	// chapters have the same stages as the story's.
	const std::vector<int> &stages(int chapter) const;

private:
	struct Growth
	{
		Stats base, perTenLevels;
	};

	std::map<int, Growth> cards;
	std::map<int, std::vector<int>> chapters;
};
}
