/*
 * Reads armature files into skeletons and keeps them in a registry by folder and name. A name goes
 * in through `add`; `get` looks it up, reads the file on first use and keeps the result in the
 * entry, and `prepare` has the same reading done on a thread beforehand. The threads run `read`
 * alone, which touches neither `known` nor `latest`, so these two maps have no lock.
 */
#include "platform/armature/Skeleton.h"

#include "platform/armature/ReadAhead.h"
#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/native/Ahead.h"
#include "platform/native/Files.h"
#include "platform/scene/Action.h"

#include <algorithm>
#include <map>

namespace {
// The skeleton is null until the first `get` and again after `forgetAll`.
struct Known
{
	std::string folder, name;
	std::shared_ptr<const Skeleton> skeleton;
};

// Entries are never erased and a map doesn't move them, so the pointers that `find` gives stay
// good while others are added.
std::map<std::string, Known> known;		   // by folder/name
std::map<std::string, std::string> latest; // bare name -> folder/name

Point point(const Json &pair) { return {pair.at(0).get<float>(), pair.at(1).get<float>()}; }

Skeleton::Display readDisplay(const Json &entry)
{
	Skeleton::Display display;
	display.frame = entry.value("frame", "");
	display.armature = entry.value("armature", "");
	if (entry.contains("pivot"))
		display.pivot = point(entry["pivot"]);
	return display;
}

Skeleton::Bone readBone(const Json &entry)
{
	Skeleton::Bone bone;
	bone.name = entry.at("name").get<std::string>();
	if (entry.contains("at"))
		bone.at = point(entry["at"]);
	bone.turn = entry.value("rot", 0.0f);
	// "s" scales both ways and "sx" or "sy" wins over it: s 2 with sy 1 gives 2 across and 1 down.
	bone.scaleX = entry.value("sx", entry.value("s", 1.0f));
	bone.scaleY = entry.value("sy", entry.value("s", 1.0f));
	bone.add = entry.value("add", false);
	bone.show = entry.value("show", 0);
	for (const Json &display : entry.value("displays", Json::array()))
		bone.displays.push_back(readDisplay(display));
	return bone;
}

// An unknown name throws, which costs the whole file: `read` then gives a skeleton without bones.
// "step" is known but has no function, and that is how a key says that it jumps.
float (*readEasing(const std::string &name))(float)
{
	static const std::map<std::string, float (*)(float)> easings{{"line", ease::line},	  {"soft", ease::soft},
																 {"in", ease::in},		  {"out", ease::out},
																 {"back", ease::backOut}, {"step", nullptr}};
	auto found = easings.find(name);
	if (found == easings.end())
		throw std::runtime_error("no such way to reach a key: " + name);
	return found->second;
}

Skeleton::Key readKey(const Json &entry)
{
	Skeleton::Key key;
	key.time = entry.at("t").get<float>();
	key.change.shift = {entry.value("x", 0.0f), entry.value("y", 0.0f)};
	key.change.turn = entry.value("r", 0.0f);
	key.change.scaleX = entry.value("sx", entry.value("s", 1.0f));
	key.change.scaleY = entry.value("sy", entry.value("s", 1.0f));
	key.change.opacity = entry.value("a", 255.0f);
	if (entry.contains("c")) {
		const Json &color = entry["c"];
		key.change.red = color.at(0), key.change.green = color.at(1), key.change.blue = color.at(2);
	}
	// Without "d" the display stays unset, which is not the same as display 0.
	if (entry.contains("d"))
		key.display = entry["d"].get<int>();
	key.easing = readEasing(entry.value("e", "line"));
	return key;
}

// The bones must be read before this is called, since the tracks are numbered like them.
Skeleton::Movement readMovement(const Json &entry, const Skeleton &skeleton)
{
	Skeleton::Movement movement;
	movement.name = entry.at("name").get<std::string>();
	// A movement lasts at least 0.01 s, even if the file says zero or less.
	movement.seconds = std::max(0.01f, entry.value("seconds", 0.2f));
	movement.loop = entry.value("loop", false);
	movement.tracks.resize(skeleton.bones.size());
	// A named copy, because `items` only refers to the object and a temporary one could be gone
	// before the loop runs.
	const Json tracks = entry.value("tracks", Json::object());
	for (auto &[bone, keys] : tracks.items()) {
		int index = skeleton.boneIndex(bone);
		if (index < 0)
			throw std::runtime_error("movement " + movement.name + ": no bone " + bone);
		for (const Json &key : keys)
			movement.tracks[index].push_back(readKey(key));
	}
	for (const Json &event : entry.value("events", Json::array()))
		movement.events.push_back(
			{event.at("t").get<float>(), event.value("bone", ""), event.at("text").get<std::string>()});
	// Stable, so that events of the same moment stay in the order of the file.
	std::stable_sort(movement.events.begin(), movement.events.end(),
					 [](const auto &one, const auto &other) { return one.time < other.time; });
	return movement;
}

// Puts parents before their children; bones that hang on each other in a ring are refused.
void linkBones(Skeleton &skeleton, const Json &entries)
{
	for (size_t i = 0; i < entries.size(); i++) {
		std::string parent = entries[i].value("parent", "");
		if (parent.empty())
			continue;
		// All bones have been read by now, so a parent may stand after its child in the file.
		skeleton.bones[i].parent = skeleton.boneIndex(parent);
		if (skeleton.bones[i].parent < 0)
			throw std::runtime_error("no bone " + parent);
	}
	std::vector<bool> placed(skeleton.bones.size());
	// Each pass places the bones whose parent is placed already. With hand on arm, arm on body and
	// body last in the file, the first pass places body, the second arm and the third hand, so the
	// order becomes 2, 1, 0.
	while (skeleton.parentsFirst.size() < skeleton.bones.size()) {
		size_t before = skeleton.parentsFirst.size();
		for (size_t i = 0; i < skeleton.bones.size(); i++) {
			int parent = skeleton.bones[i].parent;
			if (!placed[i] && (parent < 0 || placed[parent])) {
				placed[i] = true;
				skeleton.parentsFirst.push_back(int(i));
			}
		}
		// A pass that places nothing would be repeated for ever: what is left hangs in a ring or
		// on one.
		if (skeleton.parentsFirst.size() == before)
			throw std::runtime_error("bones hang on each other in a ring");
	}
}

// A file that can't be read gives one without bones.
std::shared_ptr<Skeleton> read(const std::string &path)
{
	auto skeleton = std::make_shared<Skeleton>();
	auto json = readJson(path);
	if (!json)
		return skeleton;
	// Whatever throws in here, a missing "bones" as much as a value of the wrong type, ends in one
	// log line.
	try {
		for (const Json &bone : json->at("bones"))
			skeleton->bones.push_back(readBone(bone));
		linkBones(*skeleton, (*json)["bones"]);
		for (const Json &movement : json->value("movements", Json::array()))
			skeleton->movements.push_back(readMovement(movement, *skeleton));
	} catch (const std::exception &fault) {
		logOnce(path + ": not an armature: " + fault.what());
		// A fresh one, so that nobody gets the bones that were read before the fault.
		return std::make_shared<Skeleton>();
	}
	return skeleton;
}

// Outlives the threads, which the end of the run waits for.
Ahead<std::shared_ptr<Skeleton>> &reader()
{
	constexpr int mostThreads = 2;
	static auto *all = new Ahead<std::shared_ptr<Skeleton>>(read, mostThreads);
	return *all;
}

std::string fileOf(const Known &entry) { return entry.folder + "/" + entry.name + ".ExportJson"; }

// The full path is tried first and the bare name after it. Null means that neither was registered.
Known *find(const std::string &nameOrPath)
{
	auto found = known.find(nameOrPath);
	if (found == known.end())
		if (auto bare = latest.find(nameOrPath); bare != latest.end())
			found = known.find(bare->second);
	return found == known.end() ? nullptr : &found->second;
}
}

int Skeleton::boneIndex(std::string_view name) const
{
	// If two bones share a name, the first one is found.
	for (size_t i = 0; i < bones.size(); i++)
		if (bones[i].name == name)
			return int(i);
	return -1;
}

int Skeleton::movementIndex(std::string_view name) const
{
	for (size_t i = 0; i < movements.size(); i++)
		if (movements[i].name == name)
			return int(i);
	return -1;
}

void Skeletons::add(const std::string &folder, const std::string &name)
{
	std::string key = folder + "/" + name;
	// Keeps an entry that is there already, together with the skeleton it has read. The bare name
	// is set anew each time, so registering again also makes it point here.
	known.try_emplace(key, Known{folder, name, nullptr});
	latest[name] = key;
}

bool Skeletons::prepare(const std::string &path)
{
	// The last slash divides folder and name: "a/b/hero" becomes "a/b" and "hero". Without a slash
	// nothing is registered or begun.
	size_t slash = path.rfind('/');
	if (slash == path.npos)
		return true;
	add(path.substr(0, slash), path.substr(slash + 1));
	Known &entry = known.at(path);
	// The full path must be made as in `get`, because the reader finds its jobs by it. With a
	// skeleton at hand or no file to be found there is nothing to wait for.
	std::string file = entry.skeleton ? "" : VogGetFullPath(fileOf(entry));
	if (file.empty())
		return true;
	// Begins only once for each file, so this may be asked every frame until it gives true.
	reader().begin(file);
	return !reader().works(file);
}

std::shared_ptr<const Skeleton> Skeletons::get(const std::string &nameOrPath)
{
	Known *entry = find(nameOrPath);
	if (!entry || entry->skeleton)
		return entry ? entry->skeleton : nullptr;
	std::string path = VogGetFullPath(fileOf(*entry));
	if (path.empty())
		logOnce(fileOf(*entry) + ": no such armature");
	// Takes what a thread has made, waits if one is still at it, or reads the file here if none
	// has begun. The empty skeleton for a missing file is kept too, so the search isn't repeated
	// before `forgetAll`.
	auto skeleton = path.empty() ? std::make_shared<Skeleton>() : reader().take(path);
	// Set here because `read` knows only the path of the file, and before the skeleton is shared
	// as one that doesn't change.
	skeleton->sheet = entry->folder + "/" + entry->name + "0.plist";
	return entry->skeleton = skeleton;
}

void Skeletons::forgetAll()
{
	// This waits for the threads and drops what they made, so the next `get` reads the files anew.
	// Who still holds a skeleton keeps it.
	reader().forgetAll();
	for (auto &[path, entry] : known)
		entry.skeleton = nullptr; // where it lies is still known: the next who asks reads it again
}
