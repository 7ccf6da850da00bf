#pragma once

#include "Game/UI/Bars/Announcements.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgBeach.h"

// A street of the market with its five stalls, the player's own ones below it, and the ways to other streets. The
// server opens it with a `StreetView` and tells it every other one.
class UI_fight_beach : public FullScreen
{
public:
	void create() override;

private:
	void refresh(StreetView news);
	void announceStreet();
	void showStalls();
	void showOwn(const char *key, const OwnStall &own, const char *state);
	void showStreets();

	void inspect(const StallRecord &stall);
	void visit(const OwnStall &own);

	StreetView street; // none until the first one has come
	int chosenStreet = 0;
	PassingLine passing; // the market's own news

	struct Tile
	{
		int street;
		bool chosen;
	};
	static void fillTile(Widget &tile, const Tile &record);
	Rows<Tile> tiles;
};
