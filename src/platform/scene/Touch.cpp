/*
 * Gives one touch at a time to one listener. `press` sorts a copy of the listeners and asks each
 * `began` until one returns true; the number of that listener stays in `claimed`, through which
 * `move`, `release` and `cancel` find it again. Handlers may hide or remove nodes, so `dropIfGone`
 * checks the holder before the touch goes on. `settle` starts a countdown that `pass` runs down
 * and `press` consults.
 */
#include "platform/scene/Touch.h"

#include "platform/scene/Stage.h"

#include <algorithm>
#include <unordered_map>

int Touches::listen(Node &node, int priority, TouchHandler handler)
{
	// Numbers begin at 1, so that 0 in `claimed` can mean that nobody holds the touch.
	listeners.push_back(
		std::make_shared<Listener>(Listener{++lastId, node.weak_from_this(), priority, true, std::move(handler)}));
	return lastId;
}

std::shared_ptr<Touches::Listener> Touches::find(int id) const
{
	for (auto &listener : listeners)
		if (listener->id == id)
			return listener;
	return nullptr;
}

void Touches::setPriority(int id, int priority)
{
	if (auto listener = find(id))
		listener->priority = priority;
}

void Touches::setEnabled(int id, bool enabled)
{
	auto listener = find(id);
	if (!listener)
		return;
	listener->enabled = enabled;
	if (!enabled && claimed == id)
		cancel();
}

void Touches::remove(int id)
{
	// The cancelling comes before the erasing, while `find` still reaches the handler.
	if (claimed == id)
		cancel();
	if (auto listener = find(id))
		listener->enabled = false; // it may still be on the list of those who are asked now
	std::erase_if(listeners, [id](const auto &listener) { return listener->id == id; });
}

void Touches::observe(const Owner &owner, std::function<void(Point)> function)
{
	observers.add(owner, std::move(function));
}

// Numbers every node in the order in which it is drawn.
static void numberNodes(const Node &node, std::unordered_map<const Node *, int> &order)
{
	for (auto &child : node.children())
		if (child->z() < 0)
			numberNodes(*child, order);
	// A node with one child at z -1 and another at z 0 gets 1, the children 0 and 2.
	order.emplace(&node, int(order.size()));
	for (auto &child : node.children())
		if (child->z() >= 0)
			numberNodes(*child, order);
}

// The frame that is being played passes first, and what was clicked while it lasted is read after it.
void Touches::settle()
{
	constexpr float doubleTap = 0.3f;
	// With a frame of 0.02 s this sets 0.32; if it is called during the input, `pass` in the same
	// frame leaves 0.30.
	settling = doubleTap + stage().realDt;
}

void Touches::settleOnce()
{
	if (!std::exchange(settledOnce, true))
		settle();
}

void Touches::pass(float realDt)
{
	settling = std::max(0.0f, settling - realDt);
	dropIfGone();
}

void Touches::press(Point where, int click)
{
	cancel();
	// A first click gets through even while `settling` runs; a later one of the same run is then
	// dropped before observers or listeners hear of it.
	if (click == 1)
		settledOnce = false;
	else if (settling > 0)
		return;
	observers(where);
	std::erase_if(listeners, [](const auto &listener) {
		auto node = listener->node.lock();
		return !node || node->dead();
	});
	std::unordered_map<const Node *, int> order;
	numberNodes(VogGetMainScene(), order);
	// A copy, since a handler may add or remove listeners while they are being asked.
	auto asked = listeners;
	auto drawnAt = [&order](const Listener &listener) {
		auto found = order.find(listener.node.lock().get());
		return found == order.end() ? -1 : found->second;
	};
	// Nodes outside the scene have -1 and come last among equal priorities; listeners on the same
	// node keep the order in which they were added.
	std::stable_sort(asked.begin(), asked.end(), [&](const auto &one, const auto &other) {
		if (one->priority != other->priority)
			return one->priority < other->priority;
		return drawnAt(*one) > drawnAt(*other);
	});
	for (auto &listener : asked) {
		auto node = listener->node.lock();
		if (!listener->enabled || !node || node->dead() || !node->shown() || !listener->handler.began)
			continue;
		if (listener->handler.began(where)) {
			claimed = listener->id;
			// `began` may have hidden or removed its own node.
			dropIfGone();
			return;
		}
	}
}

// A node that was removed, hidden or switched off during a touch lets go of it.
void Touches::dropIfGone()
{
	if (!claimed)
		return;
	auto listener = find(claimed);
	auto node = listener ? listener->node.lock() : nullptr;
	// A removed node is let go without a word; one that is only hidden or switched off still hears
	// "cancelled".
	if (!node || node->dead())
		claimed = 0;
	else if (!listener->enabled || !node->shown())
		cancel();
}

void Touches::move(Point where)
{
	dropIfGone();
	if (auto listener = find(claimed); listener && listener->handler.moved)
		listener->handler.moved(where);
}

void Touches::release(Point where)
{
	dropIfGone();
	auto listener = find(claimed);
	// Cleared before the handler runs, so that a handler that removes or disables its listener
	// doesn't get "cancelled" after "ended".
	claimed = 0;
	if (listener && listener->handler.ended)
		listener->handler.ended(where);
}

void Touches::cancel()
{
	auto listener = find(claimed);
	claimed = 0;
	if (!listener || !listener->handler.cancelled)
		return;
	auto node = listener->node.lock();
	if (node && !node->dead())
		listener->handler.cancelled();
}

void Touches::handOver(int id, Point where)
{
	// If the new listener is missing or declines, nobody holds the touch afterwards.
	cancel();
	auto listener = find(id);
	if (listener && listener->handler.began && listener->handler.began(where))
		claimed = id;
}
