#pragma once

#include "platform/scene/Geometry.h"
#include "platform/scene/Node.h"

// What a node does with the finger. `began` claims the touch by returning true; who claims it alone gets the rest.
struct TouchHandler
{
	std::function<bool(Point)> began;
	std::function<void(Point)> moved = {};
	std::function<void(Point)> ended = {};
	std::function<void()> cancelled = {};
};

// Gives the one finger (or mouse) to whom it belongs: the listener with the lowest priority number is asked first,
// among equals the one that is drawn on top. Hidden and removed nodes are not asked.
class Touches
{
public:
	// Adds a listener for the node's lifetime; its number is for the calls below.
	int listen(Node &node, int priority, TouchHandler handler);
	void setPriority(int listener, int priority);
	void setEnabled(int listener, bool enabled); // switching off during a touch cancels it
	void remove(int listener);

	// Sees every touch begin, and never claims it.
	void observe(const Owner &owner, std::function<void(Point)> function);

	// What the window reports, and what tests do instead. Places are in window points; `click` counts the quick clicks
	// on one place.
	void press(Point where, int click = 1);
	void move(Point where);
	void release(Point where);
	void cancel();

	// Hands the touch that is going on to another listener: the former gets "cancelled".
	void handOver(int listener, Point where);

	// Something else lies under the finger from now on: for a moment the second half of a double tap isn't felt, since
	// it was meant for what was there before.
	void settle();

	// The same for what a tap has asked for, once in each run of quick clicks: who goes on tapping means every tap.
	void settleOnce();

	// Every frame, after the input: lets go of the touch if its holder was hidden, switched off or removed.
	void pass(float realDt);

	// The listener that holds the touch now, or 0.
	int holder() const { return claimed; }

private:
	struct Listener
	{
		int id;
		std::weak_ptr<Node> node;
		int priority;
		bool enabled;
		TouchHandler handler;
	};
	std::shared_ptr<Listener> find(int id) const;
	void dropIfGone();

	std::vector<std::shared_ptr<Listener>> listeners;
	Signal<Point> observers;
	int lastId = 0, claimed = 0;
	float settling = 0; // seconds
	bool settledOnce = false;
};
