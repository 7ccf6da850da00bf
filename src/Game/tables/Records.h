#pragma once

#include <array>
#include <string>
#include <vector>

// What everything that can be owned, won or bought has in common. `desc` may be empty.
struct ObjectCfg
{
	int id = 0;
	int quality = 0;
	std::string name;
	std::string icon_path;
	std::string desc;
};

// So many of something: a kind (TYPE_...), an id where the kind has ids, and a count.
struct RewardCfg
{
	int kind = 0;
	int id = 0;
	int count = 0;
};

// A bonus: `attribute` names a row of the attribute table, 0 none.
struct AttributeValue
{
	int attribute = 0;
	int value = 0;
};

// A bonus that grows with the level of what carries it.
struct GrowingValue
{
	int attribute = 0;
	int base = 0;
	int growth = 0;
};

// The n-th fragment of a card, a piece of equipment or a treasure.
constexpr int fragmentId(int whole, int n = 1) { return 3000000 + whole * 10 + n; }
