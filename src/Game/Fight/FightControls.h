#pragma once

#include "platform/widget/Button.h"
#include "platform/widget/TextLabel.h"

class FightLayer;

// The lower edge of the battle screen: the round, what the fallen have left behind, and the buttons for speed and skip.
class FightControls
{
public:
	void create(FightLayer &screen);

	void updateHuiHe(int round, int last);
	void addHunYu(int amount);
	void addBaoXiang();

	// Lets a box that covers the screen be skipped too: the key shows through it.
	void keepSkip(Node &box);

	int m_hunyunum = 0, m_baoxiangnum = 0;

private:
	void createCounters(FightLayer &screen);
	void createSpeed(Node &parent);
	void createSkip(FightLayer &screen);
	void showSpeed();

	TextLabel *huihe = nullptr, *souls = nullptr, *chests = nullptr;
	Node *chestPlace = nullptr;
	Button *speed = nullptr, *skip = nullptr;
};
