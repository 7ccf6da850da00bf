/*
 * Keeps the names of the switches that are on in a set, read from one file and written back whole
 * after a change. Lookups share that set and read the file again only when the path differs from
 * the last one.
 */
#include "platform/native/StoredFlags.h"

#include "platform/native/Files.h"

#include <set>

using namespace VogFileUtils;

// The switches that are on, and the file that holds them.
static std::set<std::string> &switches(const std::string &path)
{
	static std::string loaded;
	static std::set<std::string> on;
	if (loaded != path) {
		loaded = path;
		on.clear();
		if (auto in = loadOutputstreamToFile(path))
			for (std::string &key : in->list(in->count(), [](ByteReader &in) { return in.s(); }))
				on.insert(std::move(key));
		on.erase("");
	}
	return on;
}

bool getStoredFlag(const std::string &key) { return switches(getWritablePath() + "flags").contains(key); }

void setStoredFlag(const std::string &key, bool on)
{
	std::string path = getWritablePath() + "flags";
	auto &all = switches(path);
	// A switch that already stands as wanted costs no write.
	if (all.contains(key) == on)
		return;
	if (on)
		all.insert(key);
	else
		all.erase(key);
	ByteWriter out;
	out.i(int64_t(all.size()));
	for (const std::string &each : all)
		out.s(each);
	saveOutputstreamToFile(path, out);
}
