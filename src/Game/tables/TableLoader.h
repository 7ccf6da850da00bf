#pragma once

#include "Game/tables/Row.h"
#include "Game/tables/Tables.h"
#include "platform/base/Log.h"

// Fills the tables: first it reads every file, in any order, then it makes what follows from others: fragments from
// their targets, the bond lists of the cards, elite chapters from their twins.
class TableLoader
{
public:
	TableLoader(Tables &tables, const std::vector<std::string> &folders) : tables(tables), folders(folders) {}

	bool load();

private:
	template <typename T> std::vector<T> &records() { return std::get<Store<T>>(tables.stores).records; }
	template <typename T> const T *find(int id) const { return tables.find<T>(id); }

	// Reads a file from the first folder whose copy is sound. `make` turns a row into records.
	template <typename T, typename Make> void read(const char *file, std::vector<T> &into, Make make);
	template <typename T, typename Make> void read(const char *file, Make make) { read(file, records<T>(), make); }

	// Puts the records in the order of their ids, in which they are looked up.
	template <typename T> void sort() { std::ranges::sort(records<T>(), {}, &T::id); }

	// Hands over the rows of one copy; false, with the reason in the log, when it isn't sound.
	bool readCopy(const std::string &path, const std::function<void(Row &)> &take);

	void readCards();
	void readGoods();
	void readStages();
	void readTexts();

	// Makes an equipment set of the pieces that name it, and the effects of wearing two, three and four of them.
	void makeSet(int id, const std::string &name, int ordinal, const std::vector<int> &bonus);
	void makePieces();
	void makeBonds();
	// Writes the bonds of the treasures and gives them by card: the amulet's, then the ring's.
	std::map<int, std::vector<BondRow>> makeTreasureBonds();
	void makeChapters();
	// By elite chapter: the soul stone that its last stage drops.
	std::map<int, int> bossStones();
	// Gives the stages their place, figure, plate and dialogues.
	void placeStages(FuBenCfg &chapter);

	// Logs a name that leads nowhere.
	void missing(const std::string &what, int id, const std::string &wantedBy);

	Tables &tables;
	const std::vector<std::string> &folders;
	bool complete = true;
	std::map<std::string, std::vector<Waypoint>> mapPaths; // by picture
	BondRow startWeaponBond;
};

// Says whether no id stands twice; the log names the first that does.
template <typename T> bool idsDiffer(const std::vector<T> &records, const std::string &path)
{
	if constexpr (requires(T record) { int(record.id); }) {
		std::set<int> ids;
		for (const T &record : records)
			if (!ids.insert(record.id).second) {
				logLine(path + ": id " + std::to_string(record.id) + " stands twice");
				return false;
			}
	}
	return true;
}

template <typename T, typename Make> void TableLoader::read(const char *file, std::vector<T> &into, Make make)
{
	for (const std::string &folder : folders) {
		std::string path = folder + "/" + file;
		into.clear();
		if (readCopy(path, [&](Row &row) { make(row, into); }) && idsDiffer(into, path))
			return;
	}
	into.clear();
	logLine(std::string(file) + ": no sound copy");
	complete = false;
}
