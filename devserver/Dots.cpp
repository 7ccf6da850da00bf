/*
 * Collects the dots that static Dot objects register, and looks them over every second for each
 * player with a role name, so that a change is noticed without any action of his.
 */
#include "Dots.h"

#include "EverySecond.h"
#include "Game/tables/Tables.h"

using namespace devserver;

namespace {
struct Watched
{
	int dot;
	std::string feature;
	std::function<bool(Guest &)> waits;
};
}

static std::vector<Watched> &watched()
{
	// Made on first use, so Dots in other files can register before this file's own statics exist.
	static std::vector<Watched> all;
	return all;
}

Dot::Dot(int dot, const std::string &feature, std::function<bool(Guest &)> waits)
{
	watched().push_back({dot, feature, std::move(waits)});
}

static bool isOpen(const std::string &feature, int level)
{
	// A feature without a record is open from the start.
	const ModuleCfg *record = getModuleCfgByFormName(feature);
	return !record || level >= record->openLevel;
}

void devserver::setDots(Guest &guest)
{
	Account &account = *guest.account;
	for (const auto &[dot, feature, waits] : watched())
		if (isOpen(feature, account.level) && waits(guest))
			account.dots.insert(dot);
		else
			account.dots.erase(dot);
}

static const EverySecond news{[](World &world) {
	for (auto &[id, guest] : world.online)
		if (!guest->account->roleName.empty())
			tellDots(*guest);
}};
