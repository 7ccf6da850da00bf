// Everything that battles, lines and stories name has to be there.

#include "battle/BattleStage.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/BuffEffects.h"
#include "Game/skill/SkillTable.h"
#include "Game/Story/OpeningLines.h"
#include "Game/Story/StoryLayer.h"
#include "platform/base/Log.h"
#include "platform/widget/TextLabel.h"

#include <gtest/gtest.h>

// Reads the data in the source tree and holds it against what refers to it: skills against their
// art, battle effects against their armatures, dialogues against their speakers, stage tables
// against the scripts. Names are mostly gathered into sets and compared at the end, so one run
// lists whatever is missing instead of stopping at the first gap. Scripts and stories are also run
// on a BattleStage, where a rise in the count of logged lines betrays trouble that raises no
// error. Checks that need pictures or letters ask hasArt first, so a tree without build/res/effect
// still runs the others.
static Json contentOf(const std::string &file) { return readJson(std::string(SOURCE_DIR) + "/" + file).value(); }

// What is said around the stages and in their battles, by the scripts' numbers.
static std::map<std::string, Json> dialogues()
{
	std::map<std::string, Json> all;
	for (const auto &file : std::filesystem::directory_iterator(std::string(SOURCE_DIR) + "/script/talk")) {
		std::string name = file.path().filename().string();
		// merge keeps an entry that is already there. An id that two files share counts once, with
		// the steps of the file visited first, and the order of a directory walk is unspecified.
		if (name.starts_with("ch"))
			all.merge(contentOf("script/talk/" + name).get<std::map<std::string, Json>>());
	}
	return all;
}

// Art is drawn by the build; without it there is nothing to be compared.
static bool hasArt() { return std::filesystem::exists(std::string(SOURCE_DIR) + "/build/res/effect"); }

// Gives an empty string when the effect can be shown, otherwise the name to report: the plist, or
// the armature with its movement. A plist goes first; with one set, the armature is not looked at.
static std::string missingIn(const EffectCfg &effect)
{
	if (!effect.plist.empty())
		return VogGetFullPath(effect.plist).empty() ? effect.plist : "";
	// The file is looked for first, so loadArmature is not asked for one that is absent. Movements
	// count from 0: an armature with 3 of them passes for 2 and is reported as "name:3" for 3.
	bool known = !VogGetFullPath(effect.armature + ".ExportJson").empty() &&
				 loadArmature(effect.armature)->movementCount() > effect.movement;
	return known ? "" : effect.armature + ":" + std::to_string(effect.movement);
}

TEST(Content, EverySkillRecordIsReadAndItsArtIsThere)
{
	BattleStage screen;
	std::vector<std::string> faults;
	auto table = readSkills(contentOf("data/skills.json"), faults);
	EXPECT_EQ(faults, std::vector<std::string>());
	EXPECT_EQ(table.size(), 452u);
	// What was checked so far needs no pictures, so it stands before the skip, which leaves the
	// test.
	if (!hasArt())
		GTEST_SKIP() << "no art";
	std::set<std::string> missing;
	for (const auto &[id, skill] : table) {
		for (const EffectCfg &effect : skill->effects)
			missing.insert(missingIn(effect));
		for (const std::string &picture : skill->pictures)
			if (!Pictures::has(picture))
				missing.insert(picture);
	}
	// missingIn puts "" into the set for an effect that is there, so a clean result is a set
	// holding just that, not an empty one.
	EXPECT_EQ(missing, std::set<std::string>{""});
}

TEST(Content, AFaultySkillRecordIsNamedAndLeftOut)
{
	BattleStage screen;
	std::vector<std::string> faults;
	// The first record is good. The others each carry one mistake: an unknown word, an extra key,
	// an odd aim, a wait without its time, and an id already taken by the first.
	auto table = readSkills(Json::parse(R"([
		{"ids": [1], "steps": [["wait", 1]]},
		{"ids": [2], "steps": [["dance"]]},
		{"ids": [3], "steps": [["attack", {"aim": "each", "colour": 1}]]},
		{"ids": [4], "steps": [["attack", {"aim": "shoot"}]]},
		{"ids": [5], "steps": [["wait"]]},
		{"ids": [1], "steps": []}
	])"),
							faults);
	EXPECT_EQ(table.size(), 1u);
	// Has to stop the test when it fails, since faults[0] is read next. The message counts records
	// from 1, so the second one is "record 2".
	ASSERT_EQ(faults.size(), 5u);
	EXPECT_EQ(faults[0], "skills.json, record 2: unknown word \"dance\"");
}

TEST(Content, ACardsSkillIsCalledAsOnTheCard)
{
	BattleStage screen;
	// These two ids differ in one digit and lead to the same card, one to its skill list and the
	// other to z_skill.
	EXPECT_EQ(skillName(2113000), getCardCfg(13000)->skill[1].name);
	EXPECT_EQ(skillName(2313000), getCardCfg(13000)->z_skill[1].name);
	EXPECT_FALSE(skillName(2400001).empty());
	// An id without a name gives an empty string.
	EXPECT_EQ(skillName(1), "");
	EXPECT_EQ(skillName(9), "");
}

TEST(Content, EveryBattleEffectShowsADisplayThatItsArtHas)
{
	BattleStage screen;
	EXPECT_EQ(EffectCfgTable().size(), 35u);
	EXPECT_EQ(createBuffEffect(3007), nullptr);
	if (!hasArt())
		GTEST_SKIP() << "no art";
	for (const auto &[id, cfg] : EffectCfgTable()) {
		auto effect = createBuffEffect(id);
		EXPECT_FALSE(VogGetFullPath(cfg.armature + ".ExportJson").empty()) << id;
		// An empty bone name asks for no bone. hasBone is called just for the others.
		EXPECT_TRUE(cfg.bone.empty() || effect->hasBone(cfg.bone)) << id;
		// The action is a variant. Its other form gives a null pointer here and has no name to
		// look up in the art.
		if (auto *movement = std::get_if<std::string>(&cfg.action)) {
			EXPECT_TRUE(effect->hasMovement(*movement)) << id;
		}
	}
}

TEST(Content, EveryStagesDialogueCanBePlayed)
{
	BattleStage screen;
	// Taken before the scripts run, so that the comparison at the end notices a complaint from any
	// of them.
	int logged = loggedLines();
	const auto scripts = dialogues();
	for (const auto &[id, steps] : scripts) {
		FightData wave;
		runContentScript("script/" + id, &wave);
		// One step has to become exactly one command. A script that is refused, or a step that is
		// passed over, shows as a smaller count.
		EXPECT_EQ(wave.cmdlist.size(), steps.size()) << id;
		for (const auto &cmd : wave.cmdlist)
			if (auto *talk = dynamic_cast<const TalkCmd *>(cmd.get())) {
				EXPECT_TRUE(getDialogCfg(talk->line.m_name)) << id << ": " << talk->line.m_name;
			}
	}
	EXPECT_EQ(scripts.size(), 312u);
	EXPECT_EQ(openingLines().lines.size(), 15u);
	EXPECT_EQ(loggedLines(), logged);
}

// Whether the last character of a line in the box has a row to itself, but for its stop.
static bool endsWithALonelyCharacter(const std::string &words)
{
	// The line is measured as it stands, then again without its last character and stops. If the
	// text gets lower, that character had a row of its own.
	auto parent = std::make_shared<Node>();
	Node &box = DialogCreateLayer({"苏帆", words}, *parent);
	for (const auto &child : box.children()) {
		// The box has other children too, so the label is known by its words.
		auto *text = dynamic_cast<TextLabel *>(child.get());
		if (!text || text->text() != words)
			continue;
		float height = text->textSize().height;
		std::string rest = words;
		// Closing marks stand before the full stop in this list, so 。” loses both: first ”, and
		// then 。 is at the end.
		for (std::string_view stop : {"）", "”", "…", "。", "！", "？"})
			while (rest.ends_with(stop))
				rest.resize(rest.size() - stop.size());
		// In UTF-8 the bytes after a character's first look like 10xxxxxx. A Chinese character of
		// three bytes loses two here and its first below. The line needs a character besides its
		// stops, as back() must not be called on an empty string.
		while ((rest.back() & 0xC0) == 0x80)
			rest.pop_back();
		rest.pop_back();
		text->setText(rest);
		return text->textSize().height < height;
	}
	ADD_FAILURE() << "not in the box: " << words;
	return false;
}

TEST(Content, NoSpokenLineLeavesItsLastCharacterAlone)
{
	if (!hasArt())
		GTEST_SKIP() << "no letters";
	BattleStage screen;
	for (const auto &[id, steps] : dialogues())
		for (const Json &step : steps) {
			// A "V" step holds its choices from index 1 on, while "L" and "R" have the speaker at
			// 1 and the words from 2.
			bool chosen = step[0] == "V", spoken = chosen || step[0] == "L" || step[0] == "R";
			for (size_t i = chosen ? 1 : 2; spoken && i < step.size(); i++)
				EXPECT_FALSE(endsWithALonelyCharacter(step[i])) << id << ": " << step[i];
		}
}

TEST(Content, TheWatchmenRiseInTheirTurnsAndTheScreenComesToRest)
{
	if (!hasArt())
		GTEST_SKIP() << "no art";
	BattleStage screen;
	auto wave = sampleWave();
	runContentScript("script/7200016", wave.get());
	// Far longer than the test lasts, so the battle does not move on while the watchmen are
	// observed.
	wave->cmdlist.push_back(pauseFor(1e6));
	openBattle({wave});
	auto line = [] { return VogGetMainScene().find("dialog"); };
	ASSERT_TRUE(screen.until(line, 10));
	line()->remove();

	auto field = screen.battle();
	// One that is absent counts as not standing, just like one that is hidden. The first wait
	// below therefore also asks find whether "6" is there.
	auto stands = [&field](const char *place) {
		Node *watchman = field->m_effectLayer->find(place);
		return watchman && watchman->visible;
	};
	EXPECT_TRUE(screen.until([&] { return field->m_effectLayer->find("6") && !stands("6"); }, 2));
	EXPECT_TRUE(screen.until([&] { return stands("1") && !stands("6"); }, 2));
	EXPECT_TRUE(screen.until([&] { return stands("6"); }, 2));

	Point rest = field->layer->at;
	// The field must be seen to move first. Otherwise a screen that never shook would pass the
	// check for coming to rest.
	EXPECT_TRUE(screen.until([&] { return field->layer->at != rest; }, 3));
	screen.pass(5);
	EXPECT_EQ(field->layer->at, rest);
	EXPECT_TRUE(field->m_effectLayer->children().empty());
}

TEST(Content, StagesNameEveryScriptThatIsThereAndNoOther)
{
	BattleStage screen;
	std::set<std::string> named, there;
	for (const FuBenCfg &chapter : tables().all<FuBenCfg>()) {
		named.insert(chapter.kaichangScript);
		for (const StageCfg &stage : chapter.subfuben)
			named.insert({stage.scriptqian, stage.scripthou});
	}
	// A chapter or stage without a script leaves an empty name behind.
	named.erase("");
	const Json stories = contentOf("script/stories.json");
	// The tables name stories with their folder and dialogues by the bare id, so the prefix is
	// added here alone.
	for (const auto &[name, story] : stories.items())
		there.insert("script/" + name);
	for (const auto &[id, steps] : dialogues())
		if (!id.starts_with("72")) // what is said in battles is named by the server
			there.insert(id);
	EXPECT_EQ(named, there);
}

TEST(Content, APathWithoutAScriptSaysNothing)
{
	BattleStage screen;
	FightData wave;
	// They share one wave, so a command added by any of these paths shows in the single check
	// below.
	for (const char *path : {"script/7299999", "script/../../etc/passwd", "", "script/70", "script/OpBattle1"})
		runContentScript(path, &wave);
	EXPECT_TRUE(wave.cmdlist.empty());
}

TEST(Content, EveryStoryPlaysToItsEnd)
{
	BattleStage screen;
	int logged = loggedLines();
	const Json stories = contentOf("script/stories.json");
	for (const auto &[name, story] : stories.items()) {
		bool over = false;
		BattleStage::queue().addCmd(std::make_shared<StoryCmd>("script/" + name));
		// Queued behind the story, so it runs once the story has given up its place in the queue.
		queueFunction([&over] { over = true; });
		EXPECT_TRUE(screen.until([&] { return over; }, 40)) << name;
	}
	// Without art the pictures that are not found may be logged as well, so the counts are
	// compared only when it is there.
	if (hasArt()) {
		EXPECT_EQ(loggedLines(), logged);
	}
}
