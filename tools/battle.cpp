// Plays a battle without a window and saves pictures of it:
//
//	battle opening 5,12.5 FOLDER          the first battle, at these seconds
//	battle skill 2113000 1,1.5 FOLDER     one skill; "-2113000" lets the enemy use it
//	battle death 2113000 1,1.5 FOLDER     the same, and it kills
//	battle hit 12 1,1.5 FOLDER            a blow with these hit flags
//	battle story Story_0101 3 FOLDER      a chapter's story
//	battle script 7200016 3 FOLDER        what is said in a stage's battle
//
// One more number is the window's height.

#include "../tests/battle/BattleStage.h"

#include "Game/CmdRuner.h"
#include "Game/Story/OpeningBattle.h"

#include <iostream>

static void start(const std::string &what, const std::string &name)
{
	if (what == "opening")
		return playOpeningBattle();
	if (what == "story")
		return CmdManager::getInstance().addCmd(std::make_shared<StoryCmd>("script/" + name));
	auto wave = sampleWave();
	if (what == "script") {
		runContentScript("script/" + name, wave.get());
	} else if (what == "hit") {
		wave->cmdlist.push_back(sampleSkill(2013003, 1, std::stoi(name)));
	} else {
		int id = std::stoi(name);
		wave->cmdlist.push_back(sampleSkill(std::abs(id), id < 0 ? 101 : 1, what == "death" ? FS_V_SIWANG : 0));
	}
	wave->cmdlist.push_back(pauseFor(3));
	wave->cmdlist.push_back(std::make_shared<FightCmd>(FightCmdId::StepOver));
	openBattle({wave}, what == "opening" ? FIGHT_TYPE_SCRIPT : FIGHT_TYPE_PVE);
}

int main(int argc, char **argv)
{
	std::vector<std::string> args(argv + 1, argv + argc);
	if (!args.empty() && args[0] == "opening") // it has no name
		args.insert(args.begin() + 1, "");
	if (args.size() != 4 && args.size() != 5) {
		std::cerr << "battle opening|skill|death|hit|story|script [NAME] SECONDS,... FOLDER [HEIGHT]\n";
		return 2;
	}
	BattleStage screen({.height = args.size() == 5 ? std::stoi(args[4]) : 960, .offscreen = true});
	start(args[0], args[1]);
	float now = 0;
	std::istringstream moments(args[2]);
	for (std::string moment; std::getline(moments, moment, ',');) {
		for (; now < std::stof(moment); now += BattleStage::step)
			screen.frame();
		std::string file = args[3] + "/" + args[0] + args[1] + "_" + moment + ".png";
		screen.stage.savePicture(file);
		std::cout << file << "  " << screen.stage.canvas.calls << " calls, " << screen.stage.canvas.quads << " quads\n";
	}
}
