/*
 * Reads data/skills.json once, on first use, into a table that doesn't change afterwards, so the
 * pointers that getSkillCfg gives stay valid while the table lives. Each record is read on its
 * own: an exception from one becomes a line in the log, and the reading goes on with the next.
 */
#include "Game/skill/SkillTable.h"

#include "Game/skill/SkillReader.h"
#include "Game/tables/Tables.h"
#include "platform/base/Log.h"
#include "platform/native/Files.h"

std::map<int, std::shared_ptr<const SkillCfg>> readSkills(const Json &records, std::vector<std::string> &faults)
{
	std::map<int, std::shared_ptr<const SkillCfg>> table;
	int place = 0;
	for (const Json &record : records) {
		// Counted before anything can throw, so a fault names the record's place, from 1 on.
		place++;
		try {
			std::vector<int> ids = record.at("ids");
			auto skill = std::make_shared<const SkillCfg>(SkillReader().read(record));
			// emplace doesn't replace, so the record that claimed an id first keeps it.
			for (int id : ids)
				if (!table.emplace(id, skill).second)
					throw std::runtime_error("skill " + std::to_string(id) + " stands there twice");
		} catch (const std::exception &fault) {
			faults.push_back("skills.json, record " + std::to_string(place) + ": " + fault.what());
		}
	}
	return table;
}

const std::map<int, std::shared_ptr<const SkillCfg>> &SkillCfgTable()
{
	static const auto table = [] {
		std::vector<std::string> faults;
		auto read = readSkills(readJson(VogGetFullPath("data/skills.json")).value_or(Json::array()), faults);
		for (const std::string &fault : faults)
			logLine(fault);
		return read;
	}();
	return table;
}

const SkillCfg *getSkillCfg(int skillId)
{
	auto found = SkillCfgTable().find(skillId);
	return found == SkillCfgTable().end() ? nullptr : found->second.get();
}

// Skills of 21 and a card's id are those of that card, those of 23 belong to its awakened form.
std::string skillName(int skillId)
{
	const SkillCfg *skill = getSkillCfg(skillId);
	if (skill && !skill->name.empty())
		return skill->name;
	// Skill 2113100 splits into family 21 and card 13100, whose first row of kind 技 gives the
	// name.
	constexpr int perFamily = 100000, ofCard = 21, ofAwakened = 23;
	const CardCfg *card = getCardCfg(skillId % perFamily);
	int family = skillId / perFamily;
	if (!card || (family != ofCard && family != ofAwakened))
		return "";
	for (const SkillRow &row : family == ofCard ? card->skill : card->z_skill)
		if (row.kind == "技")
			return row.name;
	return "";
}
