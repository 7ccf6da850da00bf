#pragma once

#include "World.h"

namespace devserver {
// A stall of the market. Whoever holds it earns silver by the hour, up to its end; whoever helps him raises that and
// gets a share of his own.
struct Stall
{
	struct Helper
	{
		int player = 0;
		int64_t since = 0;

		KEPT(Helper, player, since)
	};

	int id = 0;		// district, street and slot: 20034 is the fourth stall of the third street in district 2
	int holder = 0; // 0: it is free
	int64_t since = 0, until = 0;
	int extended = 0;
	double earned = 0;	   // by the holder
	int64_t countedTo = 0; // when that was so
	std::vector<Helper> helpers;

	int district() const { return id / 10000; }
	int street() const { return id / 10 % 1000; }
	int grade() const;
	bool golden() const;
	bool helps(int player) const;

	KEPT(Stall, id, holder, since, until, extended, earned, countedTo, helpers)
};

// Somebody took a stall from another, or one of his helpers.
struct Taking
{
	int64_t when = 0;
	int taker = 0, loser = 0;
	int stall = 0;
	int helper = 0; // 0: the whole stall

	KEPT(Taking, when, taker, loser, stall, helper)
};

constexpr int stallsOfAStreet = 5, helpersOfAStall = 3;
constexpr int streetsOf(int district) { return district == 1 || district == 2 ? 6 : district == 3 ? 4 : 0; }

// The market as it is now: what is over has ended, and was paid.
struct Market
{
	std::map<int, Stall> stalls; // by id
	std::vector<Taking> log;	 // the latest first

	// People who want back what a player took from them, and when they come.
	struct Grudge
	{
		int person = 0, stall = 0;
		int64_t when = 0;

		KEPT(Grudge, person, stall, when)
	};
	std::vector<Grudge> grudges;
	int64_t nextMove = 0; // when somebody does something by himself

	// What a player holds or helps at; nothing when there is none. Nobody helps in the golden district.
	Stall *heldBy(int player, bool golden);
	Stall *helpedBy(int player);

	KEPT(Market, stalls, log, grudges, nextMove)
};
Market &marketOf(World &world);

// What the whole occupation will have brought its holder, if nobody comes or goes any more.
int expectedFrom(World &world, const Stall &stall);

// Takes a free stall, or one whose holder was beaten: he and his helpers are paid and told. Whoever takes a stall
// leaves what he held or helped at in that part of the market, and is paid and told likewise.
void occupy(World &world, Stall &stall, int player);

void help(World &world, Stall &stall, int player);
void takeHelper(World &world, Stall &from, Stall &to, int helper);

// Leaves a stall as its holder or as a helper; gives what it brought, the silver first.
Rewards leave(World &world, Stall &stall, int player);

// "繁华地段3号街区"
std::string placeOf(const Stall &stall);
}
