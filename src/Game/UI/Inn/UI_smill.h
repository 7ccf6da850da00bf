#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgSmile.h"

struct CardCfg;

// The inn, where the player has a partner for dinner. Dishes bring the two closer; each level of that makes the partner
// stronger.
class UI_smill : public FullScreen
{
public:
	void create() override;

private:
	void changeSoldier(const IntimacyRecord &news);
	void seat(const CardCfg &card);
	void fillBar(float seconds);
	void refreshValueList();
	void showLevels();
	void fillLevels();
	void refreshItemList();
	void serve(int dish);
	void handOver();
	void celebrate(const IntimacyRose &rose);
	void updateNewNum();

	IntimacyRecord shown; // id 0 while nobody is there
	int curLevel = 0;	  // whose bar is seen
	float curPersent = 0, desPersent = 0;

	struct
	{
		int dish = 0;
		Rect from;
	} served; // what was tapped last, until the partner has it
};
