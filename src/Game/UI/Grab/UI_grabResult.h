#pragma once

#include "Game/UI/MapFight/ResultScreen.h"
#include "message/FightSession.h"

// A battle against another player was won. Three monkeys in a hot spring each hide a reward; the player taps one, and
// all rise with theirs. The server has chosen already: whichever he taps has his. Opened with a `SnatchResult`.
class UI_grabResult : public ResultScreen
{
public:
	void create() override;

private:
	void setOverData();
	void fillGains();
	void monkeyAction();
	void choose(int box);
	void startEffect(int box);
	void rise(int box, const RewardTriple *reward, bool chosen);
	void fightAgain();
	void leave();

	SnatchResult over;
};
