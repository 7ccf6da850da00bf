#pragma once

#include "Game/objs/Player.h"
#include "platform/widget/Panel.h"

// One page of a line-up: the partner at a place, what is worn there and his values. Gear, treasures and jewels belong
// to the place: they stay when another partner takes it. The screen says what taps do; on somebody else's line-up
// nothing asks for one.
class LineUpPage : public Panel
{
public:
	LineUpPage(const Player &owner, int slot);

	// A page begins empty, so that a screen may build one in each frame.
	void build();
	bool isBuilt() const { return info; }

	void showCard();
	void showGear();
	void showJewels();
	void wearJewels(bool jewels); // shows them in place of the gear

	const Player &owner;
	const int slot;
	const bool isMine;

private:
	Widget &addBoard(const char *layout);
	void showFigure(const Card &card);
	void showGearAt(int place);
	void showJewelAt(int place);

	Widget *jewels = nullptr, *info = nullptr;
	Node *figure = nullptr;
	std::string shownBody;
};

// What is worn at a place of the line-up: gear at 0 to 3, treasures at 4 and 5; nothing when it is free.
std::shared_ptr<GameData> gearAt(const Player &owner, int slot, int place);
std::shared_ptr<Jewel> jewelAt(const Player &owner, int slot, int place);

// A sign that asks to be tapped fades in and out.
void blink(Widget &sign, bool on);
