#pragma once

#include "platform/scene/Node.h"
#include "platform/scene/Sprite.h"
#include "platform/widget/Widget.h"

#include <string>
#include <vector>

class Button;

// One key of a wheel.
struct WheelEntry
{
	std::string name;	 // of the widget
	std::string picture; // without its ending; empty leaves the place free
	std::string caption;
	std::function<void()> act;
	bool chief = false; // the one that leads on in the game: larger, and red
};

// An umbrella seen from above, with a key at its hub and six round it. The player turns it by dragging round its middle
// and may fling it; the keys travel along and stay upright. A tap on a key acts, a turn doesn't.
class HomeWheel : public Node
{
public:
	// The first entry is the hub; the others follow anticlockwise from the right.
	void build(const std::vector<WheelEntry> &entries);

	void takeTouches(bool yes);
	Widget *key(std::string_view name) const;

	float turned = 0; // degrees clockwise

private:
	struct Key
	{
		std::string name;
		Button *button;
		Point rest;
	};
	void press(Point where);
	void drag(Point where);
	void release(Point where);
	void letGo();
	void coast(float dt);
	void placeKeys();
	float angleOf(Point where) const;
	bool hits(const Key &key, Point where) const;

	Sprite *disc = nullptr;
	std::vector<Key> keys;
	int listener = 0;
	float speed = 0;	 // degrees a second
	float lastAngle = 0; // of the finger
	float swept = 0;	 // by this touch
	float touchTime = 0;
	bool mayTap = false;
};
