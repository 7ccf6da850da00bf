/*
 * Turns the dialogue scripts of stages into commands. runContentScript() takes the id from a path,
 * scriptOf() reads that script from its chapter's file once and keeps it, and each step is then
 * queued. With a wave all steps become battle commands; without one only the spoken lines are
 * queued. A step that can't be read throws, which readScriptFile() catches, so a damaged script is
 * empty as a whole and never half played.
 */
#include "Game/Story/ContentScripts.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/objs/Player.h"
#include "Game/Story/StagedEffects.h"
#include "Game/Story/StoryLayer.h"

#include <map>
#include <variant>

namespace {
// One step of a stage's dialogue: a line, a pause, or something that happens in the battle.
struct Pause
{
	float seconds;
};
using Step = std::variant<DialogLine, Pause, StagedEffect>;
using Script = std::vector<Step>;
}

DialogLine readDialogLine(const Json &line)
{
	const std::string side = line.at(0);
	if (side != "L" && side != "R")
		throw std::runtime_error("a line on no side: " + line.dump());
	DialogLine read;
	read.m_headDir = side == "L" ? DialogHeadDir::left : DialogHeadDir::right;
	read.m_name = line.at(1);
	read.m_str = line.at(2);
	read.m_isBgBlack = true;
	return read;
}

// ---- who leads ----

struct Lead
{
	int cardId; // 0 any other
	std::string speaker;
};

// The order matters twice: the first match wins, so an entry with card 0 hides those after it, and
// the position picks the text in lineOfLead().
static const std::vector<Lead> &leads()
{
	static const auto read = readScriptFile<std::vector<Lead>>("script/talk/leads.json", [](const Json &file) {
		std::vector<Lead> all;
		for (const Json &lead : file)
			all.push_back({lead.at(0), lead.at(1)});
		return all;
	});
	return read;
}

// Says the text that belongs to the player's first card.
static DialogLine lineOfLead(const Json &texts)
{
	auto first = player().getCardByPos(0);
	int cardId = first ? first->m_dataId : 0;
	for (size_t i = 0; i < leads().size(); i++)
		if (leads()[i].cardId == cardId || leads()[i].cardId == 0)
			return readDialogLine({"L", leads()[i].speaker, texts.at(i + 1)});
	throw std::runtime_error("nobody speaks " + texts.dump());
}

// ---- scripts ----

static Step readStep(const Json &step)
{
	const std::string kind = step.at(0);
	if (kind == "V")
		return lineOfLead(step);
	if (kind == "wait")
		return Pause{step.at(1)};
	if (kind == "do")
		return stagedEffect(step.at(1));
	// Whatever has no kind of its own must be a line, and readDialogLine() throws when it is not.
	return readDialogLine(step);
}

// "7200015" belongs to chapter 00: the third and fourth digits tell.
static std::string fileOf(const std::string &id) { return "script/talk/ch" + id.substr(2, 2) + ".json"; }

// A script is read when it is first needed and stays as it was then, whoever leads later.
static const Script &scriptOf(const std::string &id)
{
	static std::map<std::string, Script> known;
	auto [place, isNew] = known.try_emplace(id);
	// The empty entry is there before the file is read, so a script that failed stays empty and is
	// not read again. References into a std::map stay valid when others are added.
	if (isNew)
		place->second = readScriptFile<Script>(fileOf(id), [&](const Json &chapter) {
			Script script;
			for (const Json &step : chapter.at(id))
				script.push_back(readStep(step));
			return script;
		});
	return place->second;
}

static std::shared_ptr<const FightCmd> inBattle(const Step &step)
{
	if (auto *line = std::get_if<DialogLine>(&step))
		return std::make_shared<TalkCmd>(*line);
	if (auto *staged = std::get_if<StagedEffect>(&step))
		return std::make_shared<FunCmd>(staged->play, staged->armatures);
	return pauseFor(std::get<Pause>(step).seconds);
}

void runContentScript(const std::string &path, FightData *wave)
{
	std::string id = path.substr(path.rfind('/') + 1);
	// Paths that don't end in a number of six or more digits are passed over silently, such as
	// "script/Story_0101".
	if (id.size() < 6 || id.find_first_not_of("0123456789") != std::string::npos)
		return;
	for (const Step &step : scriptOf(id)) {
		if (wave)
			wave->cmdlist.push_back(inBattle(step));
		else if (auto *line = std::get_if<DialogLine>(&step))
			CmdManager::getInstance().addCmd(std::make_shared<DialogCmd>(*line));
	}
}

void registerTellers()
{
	DialogManager::getInstance();
	CmdManager::getInstance().makeStory = [](const std::string &path) { return std::make_unique<StoryLayer>(path); };
}
