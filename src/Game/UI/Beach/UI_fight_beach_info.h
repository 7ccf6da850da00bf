#pragma once

#include "Game/UI/Beach/StallOffer.h"
#include "Game/UI/Boards/PopUp.h"

// A stall, as its detail is opened: with the player's own ones, which decide what he can do there.
struct StallVisit
{
	StallRecord beach;
	OwnStall normal, special;
};

// One stall: what it earns, who holds it and who helps there, and what the player can do about it. Opened with a
// `StallVisit`; replies about its street keep it current.
class UI_fight_beach_info : public PopUp
{
public:
	void create() override;

private:
	void refresh();
	void showIncome();
	void showHelpers();
	void showOwnHelp();
	void showKeys();
	void showKey(const char *key, StallAction action);
	void act(StallAction action);
	void grabHelper();

	OwnStall &own(); // of the part of the market that the stall lies in
	bool isLost();

	StallVisit visit;
	float height = 0; // of the board without what is there only at times
};
