/*
 * Loads the fixed data of the game at the start, reads the sheets of people and families when they
 * are first asked for, and keeps the accounts and the features of the world in one JSON file.
 * keepIn names that file and loads it; while no file is named, save writes nothing. The people
 * depend on the day and are made anew when it changes.
 */
#include "World.h"

#include "Chapters.h"

#include "Game/tables/Tables.h"
#include "platform/base/Clock.h"
#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/base/Random.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

using namespace devserver;

// The battle grounds show the lands of the stage maps, in their order.
static constexpr int firstGround = 50001;

// A file that can't be read counts as empty, so the loops over its rows do nothing.
static Json rowsOf(const std::string &file) { return readJson(file).value_or(Json::array()); }

World::World(const std::string &tables) : dataFolder(tables + "/../devserver/data")
{
	loadTables({tables});
	for (const Json &row : rowsOf(tables + "/chapters.json")) {
		for (const Json &stage : row.at("stages"))
			chapters[row.at("id")].push_back(stage.at(1));
		// A chapter without a map gets ground 50001; map 4 gives 50005.
		grounds[row.at("id")] = firstGround + row.value("map", 0);
	}
	for (const Json &row : rowsOf(tables + "/skills.json")) {
		skills.insert(row.at("ids").begin(), row.at("ids").end());
		if (row.contains("name"))
			namedSkills[row["name"]] = row["ids"][0];
	}
	readDialogues(tables + "/../script/talk");
	readSpeakers(tables);
}

int World::skillNamed(const std::string &name) const
{
	auto found = namedSkills.find(name);
	return found == namedSkills.end() ? 0 : found->second;
}

void World::readDialogues(const std::string &folder)
{
	// With an error code, a missing folder gives an empty walk instead of an exception.
	std::error_code none;
	for (const auto &file : std::filesystem::directory_iterator(folder, none)) {
		// items() only refers to the chapter, so this needs a variable that outlives the loop.
		const Json chapter = rowsOf(file.path());
		for (const auto &[name, lines] : chapter.items())
			if (name.starts_with("72"))
				dialogues.insert(std::stoi(name));
	}
}

// ---- the others ----

const Sheet &World::sheet(const std::string &name)
{
	auto known = sheets.find(name);
	if (known == sheets.end())
		known = sheets.emplace(name, readSheet(dataFolder + "/" + name + ".tsv")).first;
	return known->second;
}

struct Calendar
{
	int64_t firstDay = Clock::localDay();
	KEPT(Calendar, firstDay)
};

const std::vector<Person> &World::people()
{
	// The list is rebuilt when the day changes, which ends the life of pointers that person() gave
	// out before. Its second argument is the days since the first one: day 20003 after 20000 gives
	// 3, and a clock that was set back gives 0.
	int64_t today = Clock::localDay();
	if (std::exchange(othersDay, today) != today)
		others = readPeople(sheet("players"), int(std::max<int64_t>(0, today - own<Calendar>("calendar").firstDay)));
	return others;
}

const Person *World::person(int id)
{
	auto found = std::ranges::find(people(), id, &Person::id);
	return found == others.end() ? nullptr : &*found;
}

const std::vector<PeoplesFamily> &World::families()
{
	static const std::vector<PeoplesFamily> all = readFamilies(sheet("families"));
	return all;
}

// ---- between runs ----

void World::keepIn(const std::string &path)
{
	file = path;
	if (!std::filesystem::exists(file))
		return;
	// The accounts are read into a map of their own first, so a fault halfway leaves the present
	// ones as they were. A damaged file moves aside, where the next save doesn't overwrite it.
	try {
		auto read = readJson(file);
		const Json &kept = read ? *read : throw std::runtime_error("unreadable");
		std::map<std::string, std::shared_ptr<Account>> known;
		for (const Json &each : kept.at("accounts")) {
			auto account = std::make_shared<Account>(each.get<Account>());
			known[account->name] = account;
		}
		features = kept.at("world").get<Own>();
		accounts = std::move(known);
	} catch (const std::exception &fault) {
		logLine(file + " is damaged and set aside: " + fault.what());
		std::filesystem::rename(file, file + ".damaged");
	}
}

// The file is whole at any moment: the new one takes the place of the old.
void World::save()
{
	changed = false;
	if (file.empty())
		return;
	Json all = {{"accounts", Json::array()}, {"world", features}};
	for (const auto &[name, account] : accounts)
		all["accounts"].push_back(*account);
	std::ofstream out(file + ".new");
	out << all.dump(-1, ' ', false, Json::error_handler_t::replace) << "\n";
	// Closing flushes, so only now does the stream tell whether everything was written. After a
	// failure the old file stays in place.
	out.close();
	std::error_code fault;
	if (out)
		std::filesystem::rename(file + ".new", file, fault);
	if (!out || fault)
		logLine("players can't be kept in " + file);
}

std::shared_ptr<Account> World::enlist(const std::string &name, const std::string &password)
{
	// Ids follow the number of accounts, from 1000 up. The name must be new, since an account
	// already under it would be replaced.
	auto account = std::make_shared<Account>();
	account->id = 1000 + int(accounts.size());
	account->name = name;
	account->password = Password(password);
	return accounts[name] = account;
}

bool World::roleExists(const std::string &role) const
{
	return std::ranges::any_of(accounts, [&](auto &entry) { return entry.second->roleName == role; });
}

std::string World::freeRoleName() const
{
	static const char *first[] = {"提灯的", "晚归的", "爱喝粥的", "打更的", "追星的", "掌柜", "船头的", "桥上的"};
	static const char *second[] = {"小满", "阿福", "豆包", "青禾", "小舟", "南瓜", "半夏", "铃铛", "石头", "木香"};
	std::string name;
	do {
		name = std::string(first[randomBetween(0, int(std::size(first)) - 1)]) +
			   second[randomBetween(0, int(std::size(second)) - 1)];
		// The words alone make 8 * 10 = 80 names. Beyond 40 accounts a number from 1 to 99 widens
		// the choice to 7920, so that the loop doesn't run out of free ones.
		if (accounts.size() > 40)
			name += std::to_string(randomBetween(1, 99));
	} while (roleExists(name));
	return name;
}

const std::vector<int> &World::stages(int chapter) const
{
	// Static, because a reference to it is returned.
	static const std::vector<int> none;
	auto found = chapters.find(byDay(chapter));
	return found == chapters.end() ? none : found->second;
}

int World::ground(int chapter) const
{
	auto found = grounds.find(byDay(chapter));
	return found == grounds.end() ? firstGround : found->second;
}
