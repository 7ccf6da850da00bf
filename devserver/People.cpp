/*
 * Reads tab-separated sheets and makes of their rows the people whom the server plays, and their
 * families. readSheet gives rows by column name; readPeople and readFamilies turn cells into
 * numbers and throw when a column is missing or a number can't be read. What a person's cards can
 * do isn't read but worked out from his level and temper.
 */
#include "People.h"

#include "Game/tables/Tables.h"
#include "platform/base/Log.h"

#include <algorithm>
#include <fstream>
#include <sstream>

using namespace devserver;

static std::vector<std::string> cells(const std::string &line)
{
	std::vector<std::string> cells;
	std::istringstream in(line);
	for (std::string cell; std::getline(in, cell, '\t');)
		cells.push_back(cell);
	return cells;
}

Sheet devserver::readSheet(const std::string &file)
{
	std::ifstream in(file);
	if (!in)
		logLine("no sheet " + file);
	std::string line;
	std::getline(in, line);
	const std::vector<std::string> columns = cells(line);
	Sheet sheet;
	while (std::getline(in, line)) {
		std::vector<std::string> values = cells(line);
		// An empty cell at the end of a line isn't found by getline, so a short row is filled up
		// here; one that is too long is cut to the columns.
		values.resize(columns.size());
		Row &row = sheet.emplace_back();
		for (size_t n = 0; n < columns.size(); n++)
			row[columns[n]] = values[n];
	}
	return sheet;
}

static Temper temperOf(const std::string &word)
{
	static const std::map<std::string, Temper> tempers = {
		{"climber", Temper::Climber}, {"grudge", Temper::Grudge},		{"merchant", Temper::Merchant},
		{"helper", Temper::Helper},	  {"collector", Temper::Collector}, {"idler", Temper::Idler},
	};
	return tempers.at(word);
}

// Defenders stand in front, the others behind, as long as there is room.
static std::array<int, 6> arrange(const std::vector<Card> &cards)
{
	std::array<int, 6> order;
	order.fill(-1);
	// Two defenders and one other take places 1, 0 and 4. A fourth defender goes behind, and a
	// seventh card is left out; places without a card stay -1.
	for (const Card &card : cards) {
		bool front = recordOrEmpty<CardCfg>(card.dataId).roletype == CardType_T;
		static constexpr int fromFront[] = {1, 0, 2, 4, 3, 5}, fromBehind[] = {4, 3, 5, 1, 0, 2};
		for (int place : front ? fromFront : fromBehind)
			if (order[size_t(place)] == -1) {
				order[size_t(place)] = card.guid;
				break;
			}
	}
	return order;
}

Strength Person::strengthOf(const Card &card) const
{
	Stats stats = rival(level, temper, recordOrEmpty<CardCfg>(card.dataId).quality);
	return devserver::strengthOf(card.dataId, stats, card.advance);
}

std::vector<Person> devserver::readPeople(const Sheet &players, int days)
{
	std::vector<Person> people;
	for (const Row &row : players) {
		Person &person = people.emplace_back();
		person.id = std::stoi(row.at("id"));
		person.name = row.at("name");
		person.family = std::stoi(row.at("family"));
		person.temper = temperOf(row.at("temper"));
		// Level and temper must be set before the cards are read: the cards and their strength are
		// made from them.
		person.level = levelAfter(std::stoi(row.at("level")), person.temper, days);
		std::istringstream team(row.at("team"));
		for (int card; team >> card;) {
			int place = int(person.cards.size());
			// Guids count from 1, slots from 0. At level 37 a card has advanced 3 times, unless
			// highestAdvance is less.
			person.cards.push_back({place + 1, card, person.level, place, std::min(person.level / 10, highestAdvance)});
			person.power += person.strengthOf(person.cards.back()).power();
		}
		person.order = arrange(person.cards);
	}
	return people;
}

std::vector<PeoplesFamily> devserver::readFamilies(const Sheet &families)
{
	std::vector<PeoplesFamily> all;
	// The values go in by position, so their order has to follow the fields of PeoplesFamily.
	for (const Row &row : families)
		all.push_back({std::stoi(row.at("id")), row.at("name"), std::stoi(row.at("level")), row.at("manifesto"),
					   row.at("notice"), std::stoi(row.at("chief")), std::stoi(row.at("join_level")),
					   std::stoi(row.at("join_type"))});
	return all;
}
