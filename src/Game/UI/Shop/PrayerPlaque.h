#pragma once

#include "message/MsgQiFu.h"
#include "platform/armature/Armature.h"
#include "platform/widget/Widget.h"

// A wooden plaque on the prayer board: it shows a face, is lit or carries a star, and turns over to its next one.
class PrayerPlaque
{
public:
	explicit PrayerPlaque(Widget &place);

	void show(const PrayerState::Plaque &plaque);
	void turnTo(const PrayerState::Plaque &plaque, std::function<void()> turned);
	void sway(); // a little, if it only hangs there

	Widget &place;

private:
	Armature &wood;
	Ref<Node> star;
	int state = PLAQUE_DARK;
	int turns = 0; // one that was begun ends only if nothing else was shown meanwhile
};

// A star flies over the screen to a place, where it bursts.
void flyStar(Node &layer, Point from, Point to, float after, float seconds, std::function<void()> arrived = {});
