/*
 * Builds the actions of a node from small classes behind `start` and `pass`. A leaf uses up the
 * time it is handed and returns the rest, or a negative number while it goes on; Sequence,
 * Together and Repeat steer their children by that result. Change keeps the clock for gradual
 * actions and gives its subclasses the eased part: ChangeTo and Fade set values between two ends,
 * while ChangeBy adds to what others do. Since a child may remove the node or stop the action, the
 * composites check for both before they go on.
 */
#include "platform/scene/Action.h"

#include "platform/scene/Node.h"

#include <array>
#include <cmath>
#include <optional>

// Whether the action that runs now was stopped from inside one of its own calls.
bool actionWasStopped();

float ease::line(float t) { return t; }
float ease::soft(float t) { return t * t * (3 - 2 * t); }
float ease::in(float t) { return t * t; }
float ease::out(float t) { return t * (2 - t); }
// Starts at 0, as 1 + 1 * (-2.7 + 1.7), overshoots to about 1.1 at t = 0.6 and settles at 1.
float ease::backOut(float t)
{
	float back = t - 1;
	return 1 + back * back * (2.7f * back + 1.7f);
}
// Four parabolas that meet at 1, the first at t = 1 / 2.75; between them the value dips to 0.75,
// 0.9375 and 0.984375.
float ease::bounceOut(float t)
{
	constexpr float strength = 7.5625f, width = 2.75f;
	if (t < 1 / width)
		return strength * t * t;
	if (t < 2 / width)
		return strength * (t - 1.5f / width) * (t - 1.5f / width) + 0.75f;
	if (t < 2.5f / width)
		return strength * (t - 2.25f / width) * (t - 2.25f / width) + 0.9375f;
	return strength * (t - 2.625f / width) * (t - 2.625f / width) + 0.984375f;
}

namespace {
// Something that goes from 0 to 1 in a time.
class Change : public Action
{
public:
	Change(float seconds, Easing easing) : seconds(seconds), easing(easing) {}

	void start(Node &) override
	{
		passed = 0;
		begun = false;
	}

	float pass(Node &node, float dt) override
	{
		// The node's values are read at the first pass, not in `start`, so whatever changed them
		// in between is taken into account.
		if (!begun) {
			begun = true;
			begin(node);
		}
		passed += dt;
		bool over = passed >= seconds;
		// Asking `over` first also keeps a change of 0 seconds from dividing by zero: it jumps
		// straight to the end.
		apply(node, over ? 1 : easing(passed / seconds));
		// With 0.5 seconds to go and 0.55 passed, 0.05 is left for the next step.
		return over ? passed - seconds : -1;
	}

protected:
	virtual void begin(Node &) {}
	virtual void apply(Node &, float part) = 0;

private:
	float seconds, passed = 0;
	Easing easing;
	bool begun = false;
};

// Two numbers of a node that change together: its place, its scale, its turn.
struct Pair
{
	float x, y;
};

using Access = std::pair<float *, float *> (*)(Node &);

std::pair<float *, float *> placeOf(Node &node) { return {&node.at.x, &node.at.y}; }
std::pair<float *, float *> scaleOf(Node &node) { return {&node.scaleX, &node.scaleY}; }
// A null second pointer marks a property with one number; the changes below then skip y.
std::pair<float *, float *> turnOf(Node &node) { return {&node.rotation, nullptr}; }
std::pair<float *, float *> skewOf(Node &node) { return {&node.skewX, nullptr}; }

class ChangeTo : public Change
{
public:
	ChangeTo(float seconds, Access access, Pair to, Easing easing) : Change(seconds, easing), access(access), to(to) {}

protected:
	void begin(Node &node) override
	{
		auto [x, y] = access(node);
		from = {*x, y ? *y : 0};
	}
	void apply(Node &node, float part) override
	{
		// At the end the goal itself is stored, because the interpolated sum could miss it by a
		// rounding error.
		auto [x, y] = access(node);
		*x = part == 1 ? to.x : from.x + (to.x - from.x) * part;
		if (y)
			*y = part == 1 ? to.y : from.y + (to.y - from.y) * part;
	}

	Access access;
	Pair from{}, to;
};

// Adds to the numbers, so that several such changes can run on one node at once.
class ChangeBy : public Change
{
public:
	using Path = std::function<Pair(float part)>;
	ChangeBy(float seconds, Access access, Path path, Easing easing)
		: Change(seconds, easing), access(access), path(std::move(path))
	{
	}

protected:
	void begin(Node &node) override
	{
		auto [x, y] = access(node);
		// Each Way holds where its number began and what was last written there, so `go` can
		// notice a foreign change.
		ways = {Way{*x, *x}, Way{y ? *y : 0, y ? *y : 0}};
	}
	void apply(Node &node, float part) override
	{
		auto [x, y] = access(node);
		Pair now = path(part);
		ways[0].go(*x, now.x);
		if (y)
			ways[1].go(*y, now.y);
	}

private:
	// Counted from where it began, so that no rounding adds up over the steps; when something else has moved the node
	// meanwhile, from there.
	struct Way
	{
		float from = 0, last = 0, done = 0;
		void go(float &value, float now)
		{
			// Say it began at 10 and has added 5, but the value is 18, not 15: something else
			// added 3. The start becomes 13, and a step to 6 gives 19, keeping both moves.
			if (value != last)
				from = value - done;
			value = last = from + now;
			done = now;
		}
	};

	Access access;
	Path path;
	std::array<Way, 2> ways;
};

class ScaleBy : public ChangeTo
{
public:
	// The factor stands in as the goal until `begin` knows the scale it applies to.
	ScaleBy(float seconds, Pair factor, Easing easing) : ChangeTo(seconds, scaleOf, factor, easing), factor(factor) {}

protected:
	void begin(Node &node) override
	{
		// Must come first, as it reads the scale that is multiplied: from 2 with factor 0.5 the
		// goal is 1.
		ChangeTo::begin(node);
		to = {from.x * factor.x, from.y * factor.y};
	}

private:
	Pair factor;
};

class Fade : public Change
{
public:
	Fade(float seconds, std::optional<int> from, int to) : Change(seconds, ease::line), first(from), to(to) {}

protected:
	void begin(Node &node) override { from = first.value_or(node.opacity); }
	// Rounded to the nearest whole number: halfway from 0 to 255 gives 128.
	void apply(Node &node, float part) override { node.opacity = int(std::lround(from + (to - from) * part)); }

private:
	std::optional<int> first;
	int from = 0, to;
};

class Call : public Action
{
public:
	explicit Call(std::function<void(Node &)> function) : function(std::move(function)) {}
	float pass(Node &node, float dt) override
	{
		// Takes no time: the whole of `dt` is handed on, so the next step of a sequence runs in
		// the same frame.
		function(node);
		return dt;
	}

private:
	std::function<void(Node &)> function;
};

class Wait : public Action
{
public:
	explicit Wait(float seconds) : seconds(seconds) {}
	void start(Node &) override { left = seconds; }
	float pass(Node &, float dt) override
	{
		left -= dt;
		// A wait of 0.5 that gets 0.6 returns 0.1. One that ends exactly returns -0.0, which isn't
		// below 0 and so counts as over.
		return left > 0 ? -1 : -left;
	}

private:
	float seconds, left = 0;
};

class Sequence : public Action
{
public:
	explicit Sequence(std::vector<ActionPtr> steps) : steps(std::move(steps)) {}
	void start(Node &node) override
	{
		current = 0;
		if (!steps.empty())
			steps[0]->start(node);
	}
	float pass(Node &node, float dt) override
	{
		// Several steps can finish in one pass: a wait of 0.1 given 0.25 leaves 0.15 to the step
		// after it. An empty sequence returns all its time.
		while (current < steps.size()) {
			dt = steps[current]->pass(node, dt);
			if (dt < 0)
				return -1;
			// The next step mustn't start on a node that is gone or in an action that was stopped.
			if (node.dead() || actionWasStopped())
				return dt;
			if (++current < steps.size())
				steps[current]->start(node);
		}
		return dt;
	}

private:
	std::vector<ActionPtr> steps;
	size_t current = 0;
};

class Together : public Action
{
public:
	explicit Together(std::vector<ActionPtr> parts) : parts(std::move(parts)) {}
	void start(Node &node) override
	{
		over.assign(parts.size(), false);
		for (auto &part : parts)
			part->start(node);
	}
	float pass(Node &node, float dt) override
	{
		// The part that ends last decides what is left: if two parts end in this pass with 0.02
		// and 0.05 over, 0.02 goes on. Parts that ended in earlier frames are skipped and don't
		// count.
		float least = dt;
		bool all = true;
		for (size_t i = 0; i < parts.size(); i++) {
			if (over[i])
				continue;
			float left = parts[i]->pass(node, dt);
			// Ends the whole action without handing on time, and the remaining parts aren't
			// passed.
			if (node.dead() || actionWasStopped())
				return 0;
			over[i] = left >= 0;
			all = all && over[i];
			least = std::min(least, left);
		}
		return all ? least : -1;
	}

private:
	std::vector<ActionPtr> parts;
	std::vector<bool> over;
};

class Repeat : public Action
{
public:
	Repeat(int times, ActionPtr action) : times(times), action(std::move(action)) {}
	void start(Node &node) override
	{
		done = 0;
		action->start(node);
	}
	float pass(Node &node, float dt) override
	{
		// A negative count repeats without end; 0 returns all the time without a pass.
		while (times < 0 || done < times) {
			float left = action->pass(node, dt);
			if (left < 0)
				return -1;
			done++;
			if (node.dead() || actionWasStopped())
				return left;
			// Compares what came back with what went in, before `dt` is overwritten.
			bool tookNoTime = left >= dt;
			dt = left;
			if (times >= 0 && done >= times)
				break;
			// Started before the return below, so that the next frame can go straight to `pass`.
			action->start(node);
			// An endless repeat of something instant, such as a call, would otherwise never leave
			// this loop. A counted one may run all its rounds in one frame.
			if (tookNoTime && times < 0)
				return -1; // once a frame at most
		}
		return dt;
	}

private:
	int times, done = 0;
	ActionPtr action;
};

ActionPtr byPath(float seconds, Access access, ChangeBy::Path path, Easing easing)
{
	return std::make_unique<ChangeBy>(seconds, access, std::move(path), easing);
}

ActionPtr byAmount(float seconds, Access access, Pair amount, Easing easing)
{
	// The path gives the total moved so far, not the step since the last frame, as `ChangeBy`
	// expects.
	return byPath(
		seconds, access,
		[amount](float part) {
			return Pair{amount.x * part, amount.y * part};
		},
		easing);
}

ActionPtr callNode(std::function<void(Node &)> function) { return std::make_unique<Call>(std::move(function)); }
}

ActionPtr moveTo(float seconds, Point to, Easing easing)
{
	return std::make_unique<ChangeTo>(seconds, placeOf, Pair{to.x, to.y}, easing);
}
ActionPtr moveBy(float seconds, Point by, Easing easing) { return byAmount(seconds, placeOf, {by.x, by.y}, easing); }
ActionPtr bezierBy(float seconds, Point control1, Point control2, Point end)
{
	// A cubic curve relative to the node's place. Its start is {0, 0}, so that term drops out, and
	// at t = 1 just `end` remains.
	auto path = [=](float t) {
		float u = 1 - t;
		Point p = control1 * (3 * u * u * t) + control2 * (3 * u * t * t) + end * (t * t * t);
		return Pair{p.x, p.y};
	};
	return byPath(seconds, placeOf, path, ease::line);
}
ActionPtr place(Point to)
{
	return callNode([to](Node &node) { node.at = to; });
}
ActionPtr scaleTo(float seconds, float scaleX, float scaleY, Easing easing)
{
	return std::make_unique<ChangeTo>(seconds, scaleOf, Pair{scaleX, scaleY}, easing);
}
ActionPtr scaleTo(float seconds, float scale, Easing easing) { return scaleTo(seconds, scale, scale, easing); }
ActionPtr scaleBy(float seconds, float factorX, float factorY, Easing easing)
{
	return std::make_unique<ScaleBy>(seconds, Pair{factorX, factorY}, easing);
}
ActionPtr rotateTo(float seconds, float degrees, Easing easing)
{
	return std::make_unique<ChangeTo>(seconds, turnOf, Pair{degrees, 0}, easing);
}
ActionPtr rotateBy(float seconds, float degrees, Easing easing)
{
	return byAmount(seconds, turnOf, {degrees, 0}, easing);
}
ActionPtr skewTo(float seconds, float degrees)
{
	return std::make_unique<ChangeTo>(seconds, skewOf, Pair{degrees, 0}, ease::line);
}
ActionPtr fadeTo(float seconds, int opacity) { return std::make_unique<Fade>(seconds, std::nullopt, opacity); }
// Begins at 0 whatever the opacity was, whereas `fadeTo` and `fadeOut` begin at the current one.
ActionPtr fadeIn(float seconds) { return std::make_unique<Fade>(seconds, 0, 255); }
ActionPtr fadeOut(float seconds) { return std::make_unique<Fade>(seconds, std::nullopt, 0); }
ActionPtr show()
{
	return callNode([](Node &node) { node.visible = true; });
}
ActionPtr hide()
{
	return callNode([](Node &node) { node.visible = false; });
}
ActionPtr wait(float seconds) { return std::make_unique<Wait>(seconds); }
ActionPtr call(std::function<void()> function)
{
	return callNode([function = std::move(function)](Node &) { function(); });
}
ActionPtr removeSelf()
{
	return callNode([](Node &node) { node.remove(); });
}
ActionPtr repeat(int times, ActionPtr action) { return std::make_unique<Repeat>(times, std::move(action)); }
ActionPtr forever(ActionPtr action) { return std::make_unique<Repeat>(-1, std::move(action)); }
ActionPtr sequenceOf(std::vector<ActionPtr> steps) { return std::make_unique<Sequence>(std::move(steps)); }
ActionPtr togetherOf(std::vector<ActionPtr> parts) { return std::make_unique<Together>(std::move(parts)); }
