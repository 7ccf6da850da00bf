/*
 * Runs the loading in its fixed order and feeds the rows of a file to a reader, refusing the whole
 * copy at its first bad row.
 */
#include "Game/tables/TableLoader.h"

bool TableLoader::load()
{
	readCards();
	readGoods();
	readStages();
	readTexts();
	// `Store::find` is a binary search, so each store must be sorted before it is used. Sorting
	// moves records, so pointers to them may only be taken afterwards.
	std::apply(
		[](auto &...store) {
			(std::ranges::sort(store.records, {}, [](const auto &record) { return record.id; }), ...);
		},
		tables.stores);

	makePieces();
	makeBonds();
	makeChapters();
	return complete;
}

bool TableLoader::readCopy(const std::string &path, const std::function<void(Row &)> &take)
{
	if (!std::filesystem::exists(path))
		return false;
	std::optional<Json> json = readJson(path);
	if (!json)
		return false;
	if (!json->is_array()) {
		logLine(path + ": not a list of records");
		return false;
	}
	int number = 0;
	for (Json &element : *json) {
		number++;
		try {
			Row row(element);
			take(row);
			row.finish();
		} catch (const std::exception &fault) {
			logLine(path + ": row " + std::to_string(number) + ": " + fault.what());
			// Rows before this one were already handed over; `read` clears them before it tries
			// the next folder.
			return false;
		}
	}
	return true;
}

void TableLoader::missing(const std::string &what, int id, const std::string &wantedBy)
{
	logLine(wantedBy + " names " + what + " " + std::to_string(id) + ", which doesn't exist");
}
