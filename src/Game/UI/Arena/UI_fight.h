#pragma once

#include "Game/Cons/TapGap.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"
#include "message/MsgMatch.h"

// The arena: the ladder round the player's own rank, where he challenges others, the first ten, and the goods that
// honour buys. `FirstTab` tells where it opens.
class UI_fight : public FullScreen
{
public:
	void create() override;
	void recoverShow() override;

private:
	enum Page
	{
		ladder,
		topTen,
		exchange
	};

	void ask(int page);
	void showBars(int page);
	void showPurse();
	void reloadPlayerList();
	void challenge(const ArenaPlayerRecord &rival);
	Widget *findOnRival(std::string_view widgetName);

	Tabs tabs;
	Rows<ArenaPlayerRecord> players;
	Rows<ArenaShop::Row> goods;
	TapGap challenges;
	int myIndex = 0;		  // the player's own row on the ladder
	bool needRefresh = false; // the ladder was asked for
	bool isFightHigh = true;  // the last rival stood above the player, so that a victory changes the ladder
};
