/*
 * Merges layout entries with shared JSON, before any widget comes into it. Looks are read from
 * skin.json and parts from parts/, each on first use, into one static store that lasts until
 * forgetAll. "dressed" lays the look of the kind, then the named skin, then the entry's own keys
 * over one another; "expanded" swaps an entry with "use" for the filled part and goes on while the
 * outcome names another. Faults are thrown as LayoutFault with the widget's name.
 */
#include "platform/widget/LayoutSkin.h"

#include "platform/base/Text.h"
#include "platform/native/Files.h"
#include "platform/scene/Picture.h"
#include "platform/widget/LayoutFault.h"

#include <map>
#include <set>

namespace {
const std::set<std::string> kinds{"panel", "image", "button", "label", "digits", "bar",	 "slider",
								  "check", "field", "scroll", "list",  "vlist",	 "pages"};

struct Shared
{
	// Stays empty when reading throws, so the next call tries the file again.
	std::optional<Json> skin;
	std::map<std::string, Json> parts;
};

Shared &shared()
{
	static Shared all;
	return all;
}

Json readShared(const std::string &path, const std::string &widget)
{
	std::string file = VogGetFullPath(path);
	if (file.empty())
		throw LayoutFault(widget, "there is no " + path);
	auto json = readJson(file);
	if (!json || !json->is_object())
		throw LayoutFault(widget, path + " is no JSON object");
	return *json;
}

// The sheets are handed to Pictures on each call, not just after reading, because the cached JSON
// can outlive them.
const Json &skins(const std::string &widget)
{
	auto &skin = shared().skin;
	if (!skin)
		skin = readShared("skin.json", widget);
	for (auto &sheet : skin->value("sheets", Json::array()))
		Pictures::loadSheet(sheet); // a new window has forgotten them
	return *skin;
}

// A look may begin with another one: "like".
void dress(Json &result, const std::string &look, const std::string &widget, int depth = 0)
{
	const Json &all = skins(widget);
	if (!all.contains(look) || !all[look].is_object())
		throw LayoutFault(widget, "unknown skin \"" + look + "\"; see res/skin.json");
	// Depth 0 to 8 passes, so a chain of nine looks works and a tenth is taken for a circle.
	if (depth > 8)
		throw LayoutFault(widget, "skin \"" + look + "\" is like itself");
	const Json &entry = all[look];
	// The look beneath goes in first, so that update lets this one win: {"size": 20, "gap": 4}
	// under {"size": 30} gives size 30 and gap 4. Lists aren't joined here; an "in" replaces the
	// one beneath.
	if (entry.contains("like"))
		dress(result, entry["like"], widget, depth + 1);
	result.update(entry);
	result.erase("like");
	result.erase("about");
}

// The reference stays good while further parts are added, since std::map doesn't move its entries;
// "expanded" relies on that when one part uses another.
const Json &part(const std::string &name, const std::string &widget)
{
	auto &parts = shared().parts;
	auto known = parts.find(name);
	if (known == parts.end()) {
		// A name with a dot or a slash is refused, which keeps the path directly inside parts/.
		if (name.find_first_of("./") != std::string::npos || VogGetFullPath("parts/" + name + ".json").empty())
			throw LayoutFault(widget, "unknown part \"" + name + "\"; see res/parts/");
		known = parts.emplace(name, readShared("parts/" + name + ".json", widget)).first;
		if (!known->second.contains("part"))
			throw LayoutFault(widget, "parts/" + name + ".json has no \"part\"");
	}
	return known->second;
}

// The number 0 isn't empty, so an "if" that is filled with 0 keeps its item.
bool isEmpty(const Json &value) { return value.is_null() || value == "" || value == false; }

// Puts values where a text says "$name": whole texts become the value itself, longer ones take its words.
Json filled(const Json &pattern, const Json &values, const std::string &widget)
{
	if (pattern.is_string()) {
		std::string text = pattern;
		// The value keeps its type here: with count = 3, "$count" becomes the number 3, while
		// "x$count$" below becomes the text "x3". A name without a value stays as written.
		if (text.size() > 1 && text[0] == '$' && values.contains(text.substr(1)))
			return values[text.substr(1)];
		for (auto &[name, value] : values.items())
			replaceAll(text, "$" + name + "$", value.is_string() ? value.get<std::string>() : value.dump());
		return text;
	}
	if (pattern.is_array()) {
		Json list = Json::array();
		for (auto &item : pattern) {
			Json result = filled(item, values, widget);
			// "$in" is spliced, not nested: with two children, ["a", "$in"] becomes a list of
			// three.
			if (item == "$in")
				list.insert(list.end(), result.begin(), result.end());
			else if (!result.is_object() || !result.contains("if"))
				list.push_back(result);
			else if (!isEmpty(result["if"])) {
				result.erase("if");
				list.push_back(result);
			}
		}
		return list;
	}
	if (!pattern.is_object())
		return pattern;
	Json result = Json::object();
	// A value that is null drops its key, so a part can pass on an optional setting without
	// overriding a look.
	for (auto &[key, value] : pattern.items())
		if (Json item = filled(value, values, widget); !item.is_null())
			result[key] = item;
	return result;
}

bool takesChildren(const Json &pattern)
{
	if (pattern == "$in")
		return true;
	if (pattern.is_structured())
		for (auto &item : pattern)
			if (takesChildren(item))
				return true;
	return false;
}
}

// Two kinds in one entry are a fault, because the kind decides which look and which keys apply.
std::string LayoutSkin::kindOf(const Json &entry, const std::string &widget)
{
	std::string kind;
	for (auto &[key, value] : entry.items()) {
		if (!kinds.contains(key))
			continue;
		if (!kind.empty())
			throw LayoutFault(widget, "is both a " + kind + " and a " + key);
		kind = key;
	}
	return kind;
}

Json LayoutSkin::dressed(const Json &entry, const std::string &kind, const std::string &widget)
{
	Json result = Json::object();
	if (skins(widget).contains(kind))
		dress(result, kind, widget);
	if (entry.contains("skin")) {
		if (!entry["skin"].is_string())
			throw LayoutFault(widget, "\"skin\" must be a text");
		dress(result, entry["skin"], widget);
	}
	// What a look holds (the stars of the main button) stays beside the widget's own.
	Json inside = result.value("in", Json::array());
	// The look's children had to be read before this, since update puts the entry's own "in" in
	// their place. A star from the look and a label from the entry end up as [star, label].
	result.update(entry);
	if (entry.contains("in") && entry["in"].is_array())
		inside.insert(inside.end(), entry["in"].begin(), entry["in"].end());
	if (!inside.empty())
		result["in"] = inside;
	result.erase("skin");
	return result;
}

Json LayoutSkin::expanded(const Json &entry, const std::string &widget, int depth)
{
	if (!entry.contains("use"))
		return entry;
	if (depth > 8)
		throw LayoutFault(widget, "a part that uses itself");
	if (!entry["use"].is_string())
		throw LayoutFault(widget, "\"use\" must be a text");
	const Json &shape = part(entry["use"], widget);
	// Starts with the defaults in "takes". A value the entry gives replaces its default and leaves
	// "own", so it isn't also set on the widget: with takes {"title": "-"}, the entry {"use":
	// "row", "title": "A", "at": [1, 2]} fills title with "A" and keeps only "at".
	Json values = shape.value("takes", Json::object()), own = entry;
	own.erase("use");
	for (auto &[name, value] : values.items()) {
		if (entry.contains(name)) {
			value = entry[name];
			own.erase(name);
		}
	}
	bool inner = takesChildren(shape["part"]);
	values["in"] = inner ? entry.value("in", Json::array()) : Json::array();
	Json result = expanded(filled(shape["part"], values, widget), widget, depth + 1);
	// An entry that names a kind replaces the part's kind; with both keys left in, kindOf would
	// throw.
	if (!kindOf(own, widget).empty())
		result.erase(kindOf(result, widget));
	// Children that the part placed through "$in" are done with; otherwise they follow the part's
	// own. Either way "in" must leave "own", or update would overwrite the joined list.
	if (own.contains("in")) {
		if (!inner)
			for (auto &child : own["in"])
				result["in"].push_back(child);
		own.erase("in");
	}
	result.update(own);
	return result;
}

// References that "skins" and "part" gave out are dead after this.
void LayoutSkin::forgetAll() { shared() = {}; }
