/*
 * Looks players up by id or name and draws the picture that others get of them. People whom the
 * server plays are asked first, then the accounts; an account without a role name counts as
 * nobody. Both versions of seen fill the same struct, one from ready figures, the other from the
 * cards an account has on the field.
 */
#include "Neighbour.h"

#include "platform/base/Clock.h"

#include <algorithm>

using namespace devserver;

// People come and go all day; idlers stay away for days.
static int hoursAway(const Person &person)
{
	// The mood changes with every third hour, and five moods of twelve mean that he is here. With
	// id 7, day 100 and hour 14 it is (217 + 700 + 20) % 12 = 1, so he is here.
	int mood = int((person.id * 31 + Clock::localDay() * 7 + Clock::localHour() / 3 * 5) % 12);
	int most = person.temper == Temper::Idler ? 60 : 12;
	return mood < 5 ? 0 : 1 + person.id * 13 % most;
}

static Neighbour seen(const Person &person)
{
	Neighbour seen{person.id, person.name, person.level, person.power};
	for (const Card &card : person.cards)
		seen.team.push_back({card.dataId, card.costume});
	seen.hoursAway = hoursAway(person);
	return seen;
}

static Neighbour seen(World &world, const Account &account)
{
	Neighbour seen{account.id, account.roleName, account.level, 0, account.vipLevel};
	std::vector<const Card *> team;
	for (const Card &card : account.cards)
		if (card.slot >= 0 && card.slot < 6)
			team.push_back(&card);
	// The lowest slot has to come first, since the face that others see is the front of this list.
	std::ranges::sort(team, {}, &Card::slot);
	for (const Card *card : team) {
		seen.power += strengthOf(account, *card).power();
		seen.team.push_back({card->dataId, card->costume});
	}
	// Whoever left 20 minutes ago would come out as 0, which means that he is here; hence at least
	// 1.
	if (!world.online.contains(account.id))
		seen.hoursAway = int(std::clamp<int64_t>((Clock::wallSeconds() - account.lastSeen) / 3600, 1, 9999));
	return seen;
}

std::shared_ptr<Account> devserver::accountOf(const World &world, int player)
{
	for (const auto &[name, account] : world.accounts)
		if (account->id == player && !account->roleName.empty())
			return account;
	return nullptr;
}

std::optional<Neighbour> devserver::neighbour(World &world, int player)
{
	if (const Person *person = world.person(player))
		return seen(*person);
	if (auto account = accountOf(world, player))
		return seen(world, *account);
	return {};
}

std::vector<int> devserver::everybody(World &world)
{
	std::vector<int> players;
	for (const Person &person : world.people())
		players.push_back(person.id);
	for (const auto &[name, account] : world.accounts)
		if (!account->roleName.empty())
			players.push_back(account->id);
	return players;
}

ByteWriter &devserver::write(ByteWriter &out, const std::vector<Neighbour::Icon> &team)
{
	out.i(std::ssize(team));
	for (auto [card, costume] : team)
		out.i(card).i(costume);
	return out;
}

std::string devserver::nameOf(World &world, int player)
{
	if (const Person *person = world.person(player))
		return person->name;
	auto account = accountOf(world, player);
	return account ? account->roleName : "";
}

int devserver::idOf(World &world, const std::string &name)
{
	for (const Person &person : world.people())
		if (person.name == name)
			return person.id;
	for (const auto &[login, account] : world.accounts)
		if (account->roleName == name && !name.empty())
			return account->id;
	return 0;
}

bool devserver::isFoundBy(const std::string &wanted, const std::string &name)
{
	// Only A to Z are folded; the bytes of other scripts are compared as they are. An empty search
	// fits every name but the empty one.
	auto small = [](char letter) { return letter >= 'A' && letter <= 'Z' ? char(letter - 'A' + 'a') : letter; };
	auto same = [=](char one, char other) { return small(one) == small(other); };
	return std::search(name.begin(), name.end(), wanted.begin(), wanted.end(), same) != name.end();
}
