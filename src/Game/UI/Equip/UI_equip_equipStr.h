#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgEquip.h"

#include <deque>

// Equipment on the anvil. The server strengthens and tells blow by blow what came of it; the screen plays the blows one
// after another, and takes no new request while one waits. Opened with a `ShownObject`.
class UI_equip_equipStr : public FullScreen
{
public:
	void create() override;

private:
	// A value on display. It grows with each blow, and rests at what the server says.
	struct Growing
	{
		int attribute;
		int64_t tenths;
		int growth; // tenths for each level
	};

	void ask(int command);
	void take(const StrengthenSteps &news);
	void pass(float dt);
	void play(const StrengthenSteps::Step &blow);
	void showEquip();
	void showNumbers(int nextCost);

	int guid = 0;
	int64_t level = 0;
	std::vector<Growing> values;
	std::deque<StrengthenSteps::Step> blows;
	float pause = 0;
	bool asked = false; // its blows haven't come yet
};
