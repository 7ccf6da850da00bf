#pragma once

#include "platform/base/Json.h"
#include "platform/base/Log.h"

#include <functional>
#include <map>
#include <memory>
#include <string>

// Names what is kept of a struct between runs. What an older file lacks takes the value that the struct begins with.
#define KEPT NLOHMANN_DEFINE_TYPE_INTRUSIVE_WITH_DEFAULT

namespace devserver {
// What each feature remembers of an account or of the world, by name. It is made when it is first asked for.
class Own
{
public:
	template <typename T> T &get(const std::string &name)
	{
		Section &section = sections[name];
		if (!section.value) {
			auto value = std::make_shared<T>();
			try {
				if (!section.kept.is_null())
					*value = section.kept.get<T>();
			} catch (const Json::exception &fault) {
				logLine("players: " + name + " begins anew: " + fault.what());
			}
			section.save = [value] { return Json(*value); };
			section.value = value;
		}
		return *static_cast<T *>(section.value.get());
	}

private:
	struct Section
	{
		Json kept;
		std::shared_ptr<void> value;
		std::function<Json()> save;
	};
	std::map<std::string, Section> sections;

	friend void to_json(Json &out, const Own &own)
	{
		out = Json::object();
		for (const auto &[name, section] : own.sections)
			out[name] = section.save ? section.save() : section.kept;
	}
	friend void from_json(const Json &in, Own &own)
	{
		for (const auto &[name, section] : in.items())
			own.sections[name].kept = section;
	}
};
}
