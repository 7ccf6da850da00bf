#pragma once

#include "platform/widget/Button.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/TouchLayer.h"

class FightLayer;

// The lower edge of the battle screen: the round, what the fallen have left behind, and the buttons for speed and skip.
class FightControls
{
public:
	void create(FightLayer &screen);

	void updateHuiHe(int round, int last);
	void addHunYu(int amount);
	void addBaoXiang();

	// While somebody speaks, the key for the skip is asked before the box that takes every other touch.
	void letSkipSpeech(bool speaks);

	int m_hunyunum = 0, m_baoxiangnum = 0;

private:
	void createCounters(FightLayer &screen);
	void createSpeed(Node &parent);
	void createSkip(FightLayer &screen);
	void showSpeed();

	TextLabel *huihe = nullptr, *souls = nullptr, *chests = nullptr;
	Node *chestPlace = nullptr;
	Button *speed = nullptr;
	Ref<TouchLayer> skipLayer;
};
