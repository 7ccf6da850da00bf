#pragma once

#include "engine/Value.h"
#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgWorldBoss.h"

#include <deque>

// The evening's boss, whom everybody fights at once: her life, which the others' blows bring down too, and the player's
// part in it. After each attack he needs a rest, which gold cuts short; on demand the next one follows by itself.
class UI_rabbit : public FullScreen
{
public:
	void create() override;
	void recoverShow() override; // the result of an attack has closed: one that waited for it begins

private:
	void refreshData(const BossFight &state);
	void recieveHurt(const BossHits &hits);
	void showLeaders(const std::vector<BossDamageRow> &leaders);
	void showResult(const BossResult &result);

	void update(float dt);
	void moveBar();
	void rest();
	void showHits(float dt);
	void showHit(const BossDamageRow &hit);
	void askAgain(float dt);
	void press();
	void switchAutoAttack();

	Value bossHp{100'000'000, 100'000'000};
	double curPersent = 100; // what the bar shows: it follows the life slowly
	bool isAutoAtt = false;

	// By the steady clock.
	int64_t restedAt = 0, endsAt = 0;
	bool resting = true;

	std::deque<BossDamageRow> damageList; // blows that are still to be shown
	float untilNextHits = 0;
	float untilAsked = 10; // how things stand
};
