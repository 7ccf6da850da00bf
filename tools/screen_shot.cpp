// Draws a screen as a player with everything unlocked sees it, at the three heights of window:
//
//	screen_shot UI_fubenSelect out.png             out.png, out_853.png, out_1136.png
//	screen_shot MainUI out.png fuben,70000,boss1   after taps on these widgets, one after the other
//	screen_shot UI_zhuce out.png l_zhanghao=lan    after writing into a field
//	screen_shot UI_pack out.png 960                at one height
//
// A screen that is opened with something gets its first sample: see tests/play/Samples.h. What can't be tapped, and
// each widget that a screen asks for and its layout lacks, is named.
#include "play/Samples.h"
#include "play/UnlockedGame.h"

#include "Game/UI/GameUIManager.h"

#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <iostream>

// Draws the screen at one height; the exit code.
static int draw(int height, const std::string &form, const std::string &picture, const std::string &steps)
{
	UnlockedGame game(height);
	SampleAccount samples;
	if (!game.begin()) {
		std::cerr << "the login failed\n";
		return 1;
	}
	takeMissingNames();
	if (form != "MainUI")
		samples.open(form);
	game.play(0.5f);
	if (!GameUIManager::isOpen(form))
		std::cerr << form << " didn't open\n";
	std::istringstream all(steps);
	for (std::string step; std::getline(all, step, ',');) {
		game.play(1);
		if (size_t equals = step.find('='); equals != std::string::npos)
			game.write(step.substr(0, equals), step.substr(equals + 1));
		else
			game.find(step), game.tap(step);
		game.answered();
	}
	game.play(1.5f);
	for (const std::string &name : takeMissingNames())
		std::cerr << "not in the layout: " << name << "\n";
	return game.savePicture(picture) ? 0 : 1;
}

int main(int count, char **words)
{
	if (count < 3) {
		std::cerr << "screen_shot FORM PICTURE.png [TAP,TAP,...] [HEIGHT]\n";
		return 2;
	}
	std::vector<int> heights{960, 853, 1136};
	std::string steps;
	for (int i = 3; i < count; i++) {
		std::string word = words[i];
		if (word == "853" || word == "960" || word == "1136")
			heights = {std::stoi(word)};
		else
			steps = word;
	}
	std::filesystem::path picture = words[2];
	for (int height : heights) {
		std::filesystem::path path = picture;
		if (height != heights[0])
			path.replace_filename(picture.stem().string() + "_" + std::to_string(height) + ".png");
		if (fork() == 0) {
			// One voice is enough for what is wrong at every height.
			if (height != heights[0] && !std::freopen("/dev/null", "w", stderr))
				return 1;
			return draw(height, words[1], path, steps);
		}
	}
	int fault = 0;
	for (int ended; wait(&ended) > 0;)
		fault |= ended;
	return fault ? 1 : 0;
}
