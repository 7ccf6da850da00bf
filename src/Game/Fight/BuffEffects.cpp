/*
 * Turns the rows of battle_effects.json into a table by effect id, read once at the first request,
 * and builds armatures from it; an unknown id gives null.
 */
#include "Game/Fight/BuffEffects.h"

#include "Game/Fight/Effects.h"
#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/native/Files.h"

static BuffEffectCfg readRow(const Json &row)
{
	BuffEffectCfg cfg;
	cfg.armature = row.at("armature");
	const Json &action = row.at("action");
	if (action.is_number())
		cfg.action = action.get<int>();
	else
		cfg.action = action.get<std::string>();
	// The bone may be left out, but a row that names one must have a display too, or at() throws.
	if (row.contains("bone")) {
		cfg.bone = row["bone"];
		cfg.display = row.at("display");
	}
	return cfg;
}

static std::map<int, BuffEffectCfg> load()
{
	std::map<int, BuffEffectCfg> table;
	auto rows = readJson(VogGetFullPath("data/battle_effects.json"));
	try {
		for (const Json &row : rows.value_or(Json::array()))
			table[row.at("id")] = readRow(row);
	} catch (const Json::exception &fault) {
		// A faulty row ends the reading, but the rows before it stay; after two rows with
		// different ids the message names row 3.
		logLine("battle_effects.json, row " + std::to_string(table.size() + 1) + ": " + fault.what());
	}
	return table;
}

const std::map<int, BuffEffectCfg> &EffectCfgTable()
{
	static const auto table = load();
	return table;
}

std::shared_ptr<Armature> createBuffEffect(int effectId)
{
	auto found = EffectCfgTable().find(effectId);
	if (found == EffectCfgTable().end())
		return nullptr;
	const BuffEffectCfg &cfg = found->second;
	auto effect = loadArmature(cfg.armature);
	std::visit([&](const auto &action) { effect->play(action); }, cfg.action);
	if (!cfg.bone.empty())
		effect->showDisplay(cfg.bone, cfg.display);
	return effect;
}
