#pragma once

#include "Strength.h"

#include <string>
#include <vector>

namespace devserver {
// Another player, whom the server plays, as he is today.
struct Person
{
	int id = 0;
	std::string name;
	int level = 1;
	int family = 0; // 0 none
	Temper temper = Temper::Idler;
	std::vector<Card> cards;	// his team: whom he shows first, each with his place in the line-up
	std::array<int, 6> order{}; // guids, by place on the field, -1 nobody
	int power = 0;

	Strength strengthOf(const Card &card) const;
};

// A family of theirs. Its members are the people who name it.
struct PeoplesFamily
{
	int id = 0;
	std::string name;
	int level = 1;
	std::string manifesto, notice;
	int chief = 0;
	int joinLevel = 1, joinType = 0; // who may come in, and whether he has to ask
};

// The rows of one of the server's sheets, each value by the name of its column.
using Row = std::map<std::string, std::string>;
using Sheet = std::vector<Row>;
Sheet readSheet(const std::string &file);

// Everybody as he is so many days after the world began.
std::vector<Person> readPeople(const Sheet &players, int days);
std::vector<PeoplesFamily> readFamilies(const Sheet &families);
}
