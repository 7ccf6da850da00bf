#pragma once

#include "platform/scene/Stage.h"
#include "platform/widget/TextField.h"

#include <algorithm>
#include <string>

// One finger that touches the game as a player's does. It names a widget as the layout does; where several rows have a
// widget of that name, their holder stands before it: "item_2/bt_buy". A tap waits until the widget can be reached, and
// complains when something is in the way: it is hidden, switched off, outside the window, or covered.
class Finger
{
public:
	virtual ~Finger() = default;

	void tap(const std::string &name, float patience = 10)
	{
		std::string reason;
		for (float waited = 0; waited <= patience; waited += moment) {
			Node *found = nullptr;
			if (reason = press(name, found); reason.empty()) {
				Ref<Node> held(found); // its screen may close under the finger
				letPass(0);
				stage().touches.release(held ? middleOf(*held) : Point());
				letPass(0);
				return;
			}
			letPass(moment);
		}
		complain("can't tap " + name + ": " + reason);
	}

	// Whether a tap on it would be felt at this moment.
	static bool reaches(const std::string &name)
	{
		Node *found = nullptr;
		bool felt = press(name, found).empty();
		stage().touches.cancel();
		return felt;
	}

	// Pulls lists and maps up and down until the widget can be touched.
	void find(const std::string &name)
	{
		constexpr int pulls = 25;
		Point middle{stage().size.width / 2, stage().size.height / 2};
		for (float way : {300.0f, -300.0f})
			for (int pull = 0; pull < pulls; pull++) {
				if (reaches(name))
					return;
				drag(middle, middle + Point{0, way});
				letPass(1); // until it has come to rest
			}
	}

	// A tap on a place, whatever is there.
	void touch(Point where)
	{
		stage().touches.press(where);
		letPass(0);
		stage().touches.release(where);
		letPass(0);
	}

	void drag(Point from, Point to)
	{
		constexpr int steps = 8;
		stage().touches.press(from);
		for (int step = 1; step <= steps; step++) {
			stage().touches.move(from + (to - from) * (float(step) / steps));
			letPass(0);
		}
		stage().touches.release(to);
	}

	// Drags something by so much.
	void drag(const std::string &name, Point way)
	{
		if (Node *found = shown(name))
			drag(middleOf(*found), middleOf(*found) + way);
		else
			complain("nothing to drag: " + name);
	}

	// Writes into a field, in place of what stands there.
	void write(const std::string &name, const std::string &text)
	{
		if (auto *field = dynamic_cast<TextField *>(shown(name))) {
			field->setText(text);
			field->onChange();
		} else {
			complain("nowhere to write: " + name);
		}
	}

	// The widget of that name on the topmost screen that shows one.
	static Node *shown(const std::string &name)
	{
		const auto &screens = VogGetMainScene().children();
		for (auto screen = screens.rbegin(); screen != screens.rend(); ++screen)
			if (Node *found = shownIn(**screen, name))
				return found;
		return nullptr;
	}

	static std::string textOf(const std::string &name)
	{
		auto *found = dynamic_cast<Widget *>(shown(name));
		return found ? found->text() : "(not shown)";
	}

	static Point middleOf(const Node &node)
	{
		Rect place = node.windowRect();
		return {place.x + place.width / 2, place.y + place.height / 2};
	}

protected:
	// Lets the game run for so many seconds, one frame at least.
	virtual void letPass(float seconds) = 0;
	virtual void complain(const std::string &reason) = 0;

private:
	static constexpr float moment = 0.1f;

	static Node *shownIn(Node &node, const std::string &name)
	{
		if (!node.visible)
			return nullptr;
		size_t slash = name.find('/');
		std::string first = name.substr(0, slash);
		for (auto &child : node.children()) {
			Node *found = nullptr;
			if (child->name != first)
				found = shownIn(*child, name);
			else if (slash == std::string::npos)
				found = child->visible ? child.get() : nullptr;
			else
				found = shownIn(*child, name.substr(slash + 1));
			if (found)
				return found;
		}
		return nullptr;
	}

	// The widget under the finger: `node` or one in it.
	static const Widget *heldIn(const Node &node)
	{
		if (auto *widget = dynamic_cast<const Widget *>(&node); widget && widget->held)
			return widget;
		for (auto &child : node.children())
			if (const Widget *held = heldIn(*child))
				return held;
		return nullptr;
	}

	// Rests on the widget; else says why it can't.
	static std::string press(const std::string &name, Node *&found)
	{
		found = shown(name);
		if (!found)
			return "it isn't shown";
		for (const Node *node = found; node; node = node->parent())
			if (auto *widget = dynamic_cast<const Widget *>(node); widget && !widget->enabled)
				return widget == found ? "it is switched off" : "it is in " + widget->name + ", which is switched off";
		Point middle = middleOf(*found);
		if (!Rect{0, 0, stage().size.width, stage().size.height}.contains(middle))
			return "it lies outside the window";
		stage().touches.press(middle);
		if (heldIn(*found))
			return "";
		const Widget *other = heldIn(*stage().scene);
		std::string reason = other
								 ? "a touch there goes to " + (other->name.empty() ? "a nameless widget" : other->name)
								 : "it feels no touch";
		stage().touches.cancel();
		return reason;
	}
};
