/*
 * Builds a whole battle from a JSON file instead of a server's answer and queues it with the title
 * card behind it. readWaves() makes the teams and commands of each wave, with the spoken text
 * taken from openingLines(). The session must be begun before it is filled, and filled before the
 * fight is queued. An error in the file leaves the session without waves.
 */
#include "Game/Story/OpeningBattle.h"

#include "engine/SoundManager.h"
#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/Fight.h"
#include "Game/Story/ContentScripts.h"
#include "Game/Story/OpeningLines.h"
#include "Game/Story/TitleCard.h"
#include "message/FightSession.h"

using Command = std::shared_ptr<const FightCmd>;

// [slot, card, most hit points, hit points, rage, boss kind, soul drop]; the last two may be missing.
static FightCardRecord readCard(const Json &row)
{
	FightCardRecord card;
	card.slot = row.at(0);
	card.cardId = row.at(1);
	card.maxHp = row.at(2);
	card.hp = row.at(3);
	card.rage = row.at(4);
	card.bossKind = row.size() > 5 ? row[5].get<int>() : 0;
	card.soulDrop = row.size() > 6 ? row[6].get<int>() : 0;
	return card;
}

// ["skill", user, skill, [[slot, number, flags, hit points, rage], ...], user's hit points, rage, partners]
static Command readSkill(const Json &step)
{
	auto skill = std::make_shared<SkillCmd>();
	skill->m_pos = step.at(1);
	skill->m_skillId = step.at(2);
	for (const Json &row : step.at(3))
		skill->enemies.push_back({row.at(0), row.at(2), row.at(1), row.at(3), row.at(4)});
	skill->m_hp = step.at(4);
	skill->m_mp = step.at(5);
	if (step.size() > 6)
		skill->partners = step[6].get<std::vector<int>>();
	return skill;
}

// ["change", slot]
static Command readChange(const Json &step)
{
	auto change = std::make_shared<FightCmd>(FightCmdId::changeCard);
	change->m_pos = step.at(1);
	return change;
}

// `line` counts the lines that were spoken so far.
static Command readStep(const Json &step, size_t &line)
{
	const std::string kind = step.at(0);
	if (kind == "line")
		return std::make_shared<TalkCmd>(openingLines().lines.at(line++));
	if (kind == "skill")
		return readSkill(step);
	if (kind == "wait")
		return pauseFor(step.at(1));
	if (kind == "add")
		return std::make_shared<AddCardCmd>(readCard(step.at(1)));
	if (kind == "change")
		return readChange(step);
	throw std::runtime_error("unknown step " + step.dump());
}

static std::vector<std::shared_ptr<const FightData>> readWaves(const Json &file)
{
	std::vector<std::shared_ptr<const FightData>> waves;
	// Counted outside the loop because the lines run on through all waves: if the first wave
	// speaks four, the second begins with the fifth.
	size_t line = 0;
	for (const Json &json : file.at("waves")) {
		auto wave = std::make_shared<FightData>();
		wave->iswin = true;
		for (const Json &card : json.at("own"))
			wave->mteam.push_back(readCard(card));
		for (const Json &card : json.at("enemy"))
			wave->oteam.push_back(readCard(card));
		for (const Json &step : json.at("steps"))
			wave->cmdlist.push_back(readStep(step, line));
		// With three waves the first two close with StepOver and the third, where 2 + 1 equals 3,
		// with Over. The closing command is added here and need not be in the file.
		bool last = waves.size() + 1 == file.at("waves").size();
		wave->cmdlist.push_back(std::make_shared<FightCmd>(last ? FightCmdId::Over : FightCmdId::StepOver));
		waves.push_back(wave);
	}
	return waves;
}

void playOpeningBattle()
{
	constexpr int riverbank = 50002;
	SoundManager::playBgSoundAndClear("sound/bg/battle_bgm2.mp3");
	beginFight();
	FightSession &session = *fightSession();
	session.map = riverbank;
	session.fighttype = FIGHT_TYPE_SCRIPT;
	session.waves = readScriptFile<decltype(session.waves)>("script/OpBattle1.json", readWaves);
	session.group = int(session.waves.size());
	queueFight();
	// Queued after the fight, so the card follows it.
	queueFunction(showTitleCard);
}
