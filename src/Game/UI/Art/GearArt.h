#pragma once

#include "Game/objs/GameData.h"
#include "platform/widget/Widget.h"

// How equipment, treasures and jewels are shown wherever they appear.

// Who wears what has this owner: "装备于苏帆"; empty for what lies in the bag.
std::string wearerText(int ownerPos);

// A plate with a piece of gear: the board and the letter of its quality, and its picture in front. The board is the
// widget "cardBoard" in the holder, or the holder itself.
void showPlate(Widget &holder, const GameData &gear, const std::string &picture);

// Puts two labels side by side in the middle of what holds them: a name and its "+12".
void centreTogether(Widget &name, Widget &level, float gap = 5);

// Lines one below the other. Each is a copy of a model that lies where the first one is to stand and isn't seen
// itself; those of an earlier time go.
//
//	Lines lines(widget(row, "valueItem"), 25);
//	lines.add().setText("攻击+24");
class Lines
{
public:
	Lines(Widget &model, float step);
	Widget &add();
	int count() const { return added; }

private:
	Widget &model;
	float step;
	int added = 0;
};

// A line for each value that isn't 0: "攻击", the joiner, "24".
void showValues(Widget &model, const std::vector<AttributeValue> &values, const std::string &joiner, float step);
