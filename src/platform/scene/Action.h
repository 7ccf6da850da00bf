#pragma once

#include "platform/scene/Geometry.h"

#include <functional>
#include <memory>
#include <vector>

class Node;

// Something that a node does over time. Actions are put together from the functions below and handed to `Node::run`:
//
//	card.run(sequence(moveBy(0.2, {0, 30}), wait(0.5), together(fadeOut(0.3), scaleTo(0.3, 2)), removeSelf()));
//
// Time that is left over from one step of a sequence goes to the next, and a relative move ends exactly where it should
// at any frame rate.
class Action
{
public:
	virtual ~Action() = default;

	// Begins anew; called before the first step and before each repetition.
	virtual void start(Node &) {}

	// Lets time pass and returns what is left of it once the action is over, or a negative number while it goes on.
	virtual float pass(Node &, float dt) = 0;
};

using ActionPtr = std::unique_ptr<Action>;
using Easing = float (*)(float);

namespace ease {
float line(float t);
float soft(float t);
float in(float t);
float out(float t);
float backOut(float t);
float bounceOut(float t);
}

ActionPtr moveTo(float seconds, Point to, Easing = ease::line);
ActionPtr moveBy(float seconds, Point by, Easing = ease::line);
ActionPtr bezierBy(float seconds, Point control1, Point control2, Point end);
ActionPtr place(Point to);
ActionPtr scaleTo(float seconds, float scaleX, float scaleY, Easing = ease::line);
ActionPtr scaleTo(float seconds, float scale, Easing = ease::line);
ActionPtr scaleBy(float seconds, float factorX, float factorY, Easing = ease::line); // with 1 / factor it goes back
ActionPtr rotateTo(float seconds, float degrees, Easing = ease::line);
ActionPtr rotateBy(float seconds, float degrees, Easing = ease::line);
ActionPtr skewTo(float seconds, float degrees);
ActionPtr fadeTo(float seconds, int opacity);
ActionPtr fadeIn(float seconds);
ActionPtr fadeOut(float seconds);
ActionPtr show();
ActionPtr hide();
ActionPtr wait(float seconds);
ActionPtr call(std::function<void()> function);
ActionPtr removeSelf();
ActionPtr repeat(int times, ActionPtr action);
ActionPtr forever(ActionPtr action);

ActionPtr sequenceOf(std::vector<ActionPtr> steps);
ActionPtr togetherOf(std::vector<ActionPtr> parts);

template <typename... Steps> ActionPtr sequence(Steps... steps)
{
	std::vector<ActionPtr> all;
	(all.push_back(std::move(steps)), ...);
	return sequenceOf(std::move(all));
}

template <typename... Parts> ActionPtr together(Parts... parts)
{
	std::vector<ActionPtr> all;
	(all.push_back(std::move(parts)), ...);
	return togetherOf(std::move(all));
}
