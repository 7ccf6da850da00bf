/*
 * Keeps the chosen speed step and turns it into the stage's time scale. restore comes before
 * apply, which uses the step as an index and needs it within 1 to 3.
 */
#include "Game/Fight/FightSpeed.h"

#include "Game/objs/Player.h"
#include "Game/UserOption.h"
#include "message/Front.h"
#include "platform/scene/Stage.h"

#include <algorithm>

int FightSpeed::FIGHT_SPEED = 1;
bool FightSpeed::canSkip = false;

static bool mayDouble() { return player().m_level >= 5; }
static bool mayTriple() { return player().m_level >= 40 || player().m_vipLevel >= 6; }

void FightSpeed::restore()
{
	int allowed = !mayDouble() ? 1 : mayTriple() ? 3 : 2;
	// At level 10 and VIP 0 a stored 3 plays as 2; the stored choice isn't changed here.
	FIGHT_SPEED = std::clamp(getUserOption("FightSpeed", 1), 1, allowed);
}

void FightSpeed::apply()
{
	constexpr float scales[] = {1.2f, 1.6f, 2.0f};
	stage().timeScale = scales[FIGHT_SPEED - 1];
}

void FightSpeed::keep()
{
	stage().timeScale = 1;
	saveUserOption();
}

void FightSpeed::next()
{
	if (FIGHT_SPEED == 1 && !mayDouble())
		return front().toast("百工坊达到5级后可以开启2倍加速");
	if (FIGHT_SPEED == 2 && !mayTriple()) {
		FIGHT_SPEED = 1;
		front().toast("百工坊40级或VIP6开启3倍加速");
	} else {
		FIGHT_SPEED = FIGHT_SPEED % 3 + 1;
	}
	setUserOption("FightSpeed", FIGHT_SPEED);
	apply();
}
