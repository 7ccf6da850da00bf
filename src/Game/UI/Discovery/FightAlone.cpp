/*
 * Sends a fight's request by timer during the automatic exploration and hands over to the player
 * if the screen is still there afterwards. Whether the exploration runs is asked when a timer or
 * key fires, so a change in between counts.
 */
#include "Game/UI/Discovery/FightAlone.h"

#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/Discovery/UI_discovery.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "message/Present.h"

static void handOverIfStuck(BaseForm &screen)
{
	constexpr float patience = 5;
	// While an answer is still awaited, it waits another 5 seconds instead of giving up.
	screen.after(patience, [&screen] {
		if (isWaiting())
			handOverIfStuck(screen);
		else if (AutoExplore::running())
			present("UI_discovery", ExploreStuck{});
	});
}

void fightAlone(BaseForm &screen, float seconds, const Request &fight)
{
	screen.after(seconds, [&screen, fight] {
		if (!AutoExplore::running())
			return;
		fight.send();
		handOverIfStuck(screen);
	});
}

void onTapByHand(BaseForm &screen, std::string_view key, std::function<void()> function)
{
	screen.onTap(key, [function = std::move(function)] {
		if (!AutoExplore::running())
			function();
	});
}

void offerToGiveUp(std::function<void()> giveUp)
{
	front().ask({"您将放弃这个挑战，放弃后此挑战将消失，是否确认放弃?", "确定", std::move(giveUp), "取消"});
}
