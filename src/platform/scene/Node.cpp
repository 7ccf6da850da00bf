/*
 * Keeps a tree of nodes, places them in the window, runs their actions and draws them. Parents own
 * their children through shared pointers, while a child has only a bare pointer upwards, which
 * must be cleared whenever the two part. Children stay sorted by level, and drawing follows that
 * order. Ending a node marks it and all below it dead, and the stage's `gone` list then holds the
 * removed node, so that code still running inside it has valid memory. Nodes with something to do
 * each frame enter the stage's `lively` list through `enlist`.
 */
#include "platform/scene/Node.h"

#include "platform/scene/Canvas.h"
#include "platform/scene/Stage.h"

#include <algorithm>
#include <numbers>

Node::Node() = default;

// Children that somebody else still holds go on without a parent.
Node::~Node()
{
	for (auto &child : below)
		child->above = nullptr;
}

// ---- the tree ----

void Node::insert(std::shared_ptr<Node> child)
{
	// `upper_bound` finds the place behind equals: a new 0 among 0, 0, 5 becomes the third. It
	// relies on the list being sorted.
	auto place = std::upper_bound(below.begin(), below.end(), child->level,
								  [](int z, const auto &other) { return z < other->level; });
	below.insert(place, std::move(child));
}

Node &Node::add(std::shared_ptr<Node> child, int z)
{
	if (child->above)
		child->detach();
	child->above = this;
	child->level = z;
	Node &added = *child;
	insert(std::move(child));
	// A node can't be listed inside its own constructor, since no shared pointer owns it yet, so
	// this makes up for it.
	if (added.isMoving || added.frameFunction || !added.actions.empty())
		added.enlist();
	childrenChanged();
	return added;
}

std::shared_ptr<Node> Node::detach()
{
	// The parent's pointer may be the last one, so this one keeps the node alive through the
	// erase.
	auto self = shared_from_this();
	if (above) {
		Node *parent = above;
		std::erase(parent->below, self);
		above = nullptr;
		parent->childrenChanged();
	}
	return self;
}

void Node::remove()
{
	if (dead())
		return;
	auto self = detach();
	end();
	if (hasStage())
		stage().gone.push_back(std::move(self));
}

void Node::removeChildren()
{
	// Each `remove` takes the child out of `below`, so the loop walks a copy.
	auto ended = below;
	for (auto &child : ended)
		child->remove();
}

void Node::end()
{
	if (dead())
		return;
	// Life ends first, so `ending` already finds the node dead and a second call returns at once.
	life.end();
	// Actions are marked and not erased, because `runActions` may be in the middle of one of them.
	for (auto &running : actions)
		running->stopped = true;
	ending();
	for (size_t i = 0; i < below.size(); i++)
		below[i]->end();
}

Node *Node::childByTag(int wanted) const
{
	for (auto &child : below)
		if (child->tag == wanted)
			return child.get();
	return nullptr;
}

Node *Node::childByName(std::string_view wanted) const
{
	for (auto &child : below)
		if (child->name == wanted)
			return child.get();
	return nullptr;
}

// What scrolls, the rows of a list above all, is left out and noted.
static Node *findAround(const Node &root, std::string_view wanted, std::vector<Node *> &scrolling)
{
	for (auto &child : root.children()) {
		if (child->name == wanted)
			return child.get();
		if (child->clips)
			scrolling.push_back(child.get());
		else if (Node *found = findAround(*child, wanted, scrolling))
			return found;
	}
	return nullptr;
}

// A screen's own widgets come before those of the same name in its rows.
Node *Node::find(std::string_view wanted)
{
	std::vector<Node *> scrolling;
	Node *found = findAround(*this, wanted, scrolling);
	// The search may add lists found inside lists, which this loop then reaches too, outer ones
	// first.
	for (size_t i = 0; !found && i < scrolling.size(); i++)
		found = findAround(*scrolling[i], wanted, scrolling);
	return found;
}

void Node::sortAllChildrenWithYZ()
{
	auto behind = [](const auto &one, const auto &other) {
		// With equal z the greater y comes first and is drawn behind: y 300 lies under y 100.
		return one->level != other->level ? one->level < other->level : one->at.y > other->at.y;
	};
	if (!std::is_sorted(below.begin(), below.end(), behind))
		std::stable_sort(below.begin(), below.end(), behind);
}

void Node::setZ(int newZ)
{
	if (newZ == level)
		return;
	level = newZ;
	if (!above)
		return;
	auto self = shared_from_this();
	// The node leaves before it is inserted again, so the search for its place runs over a sorted
	// list.
	std::erase(above->below, self);
	above->insert(std::move(self));
}

// ---- where it is ----

Affine Node::toParent() const
{
	Affine matrix = Affine::placed(at, rotation, scaleX, scaleY);
	if (skewX != 0) {
		// The y axis gets a share of the x axis: at 45 degrees the tangent is 1, so it leans by
		// one whole x axis.
		float lean = std::tan(skewX * std::numbers::pi_v<float> / 180);
		matrix.c += matrix.a * lean;
		matrix.d += matrix.b * lean;
	}
	return matrix;
}

Affine Node::toWindow() const
{
	if (!above)
		return toParent();
	Affine outer = above->toWindow();
	// With anchor 0.5, 0.5 and size 200 by 100 the origin moves by -100, -50. `visit` shifts
	// children the same way, and the two must agree for places to match the picture.
	if (above->childrenFromCorner)
		outer = outer.moved({-above->anchor.x * above->size.width, -above->anchor.y * above->size.height});
	return outer * toParent();
}

static Rect around(const Affine &matrix, const Rect &own)
{
	Point corners[] = {matrix * Point{own.x, own.y}, matrix * Point{own.x + own.width, own.y},
					   matrix * Point{own.x, own.y + own.height},
					   matrix * Point{own.x + own.width, own.y + own.height}};
	float left = corners[0].x, right = left, bottom = corners[0].y, top = bottom;
	for (Point corner : corners) {
		left = std::min(left, corner.x), right = std::max(right, corner.x);
		bottom = std::min(bottom, corner.y), top = std::max(top, corner.y);
	}
	return {left, bottom, right - left, top - bottom};
}

Rect Node::windowRect() const { return around(toWindow(), ownRect()); }

bool Node::shown() const
{
	for (const Node *node = this; node; node = node->above) {
		if (!node->visible)
			return false;
		// The topmost node must be the stage's current scene; a detached branch doesn't count as
		// shown.
		if (!node->above)
			return hasStage() && node == stage().scene.get();
	}
	return false;
}

// ---- time ----

// The pass of the action step that is going on, and the action that runs now.
static int actionPass = 0;
static bool inActionPass = false;
static const bool *runningIsStopped = nullptr;

bool actionWasStopped() { return runningIsStopped && *runningIsStopped; }

void beginActionPass()
{
	// The first pass is number 1, which leaves 0 in `bornIn` for actions started outside a pass.
	actionPass++;
	inActionPass = true;
}

void endActionPass() { inActionPass = false; }

// Has the stage call it each frame. What begins to move while it is still being made is listed when it is added.
void Node::enlist()
{
	if (isListed || weak_from_this().expired())
		return;
	stage().lively.push_back(weak_from_this());
	isListed = true;
}

void Node::onFrame(std::function<void(float)> function)
{
	if (!function) {
		frameFunction = nullptr;
		return;
	}
	// Held by a shared pointer, so that `callFrameFunction` can keep it alive while it replaces or
	// clears itself.
	frameFunction = std::make_shared<std::function<void(float)>>(std::move(function));
	enlist();
}

void Node::moves(bool yes)
{
	isMoving = yes;
	if (yes)
		enlist();
}

void Node::run(ActionPtr action, int actionTag)
{
	if (dead())
		return;
	auto running = std::make_unique<Running>();
	running->action = std::move(action);
	running->tag = actionTag;
	// An action started during pass 7 is skipped for the rest of that pass and first acts in pass
	// 8.
	running->bornIn = inActionPass ? actionPass : 0;
	running->action->start(*this);
	actions.push_back(std::move(running));
	enlist();
}

void Node::stopActions()
{
	for (auto &running : actions)
		running->stopped = true;
}

void Node::stopAction(int actionTag)
{
	for (auto &running : actions)
		if (running->tag == actionTag)
			running->stopped = true;
}

bool Node::acting() const
{
	return std::any_of(actions.begin(), actions.end(), [](const auto &running) { return !running->stopped; });
}

void Node::runActions(float dt)
{
	// An action may start others, which can move the vector's storage, so this goes by index; the
	// `Running` itself stays put behind its pointer.
	for (size_t i = 0; i < actions.size() && !dead(); i++) {
		Running &running = *actions[i];
		if (running.stopped || running.bornIn == actionPass)
			continue;
		const bool *outer = runningIsStopped;
		runningIsStopped = &running.stopped;
		// A result of zero or more means that the action is finished.
		if (running.action->pass(*this, dt) >= 0)
			running.stopped = true;
		// Put back for the case that this ran inside another action's pass.
		runningIsStopped = outer;
	}
	if (!dead())
		std::erase_if(actions, [](const auto &running) { return running->stopped; });
}

void Node::callFrameFunction(float dt)
{
	if (auto function = frameFunction)
		(*function)(dt);
}

void Node::after(float seconds, std::function<void()> function)
{
	if (!dead())
		stage().after(seconds, life, std::move(function));
}

// ---- drawing ----

void Node::drawChildren(Canvas &canvas, const Affine &matrix, const Ink &ink, int fromZ, int toZ)
{
	for (size_t i = 0; i < below.size(); i++) {
		Node &child = *below[i];
		if (child.level >= fromZ && child.level <= toZ && child.visible)
			child.visit(canvas, matrix, ink);
	}
}

void Node::visit(Canvas &canvas, const Affine &parentMatrix, const Ink &parentInk)
{
	if (!visible || opacity <= 0)
		return;
	Affine matrix = parentMatrix * toParent();
	Ink ink = parentInk.with(tint, opacity);
	if (below.empty()) {
		if (drawn)
			draw(canvas, matrix, ink);
		return;
	}
	Affine inner = childrenFromCorner ? matrix.moved({-anchor.x * size.width, -anchor.y * size.height}) : matrix;
	if (clips) {
		// The clip is the upright box round the node, so a turned node shows somewhat more than
		// its own rectangle.
		Rect seen = around(matrix, ownRect());
		if (canvas.outside(seen))
			return;
		canvas.pushClip(seen);
	}
	// Children with negative z lie behind the node's own picture, those from 0 up in front.
	drawChildren(canvas, inner, ink, INT32_MIN, -1);
	if (drawn)
		draw(canvas, matrix, ink);
	drawChildren(canvas, inner, ink, 0, INT32_MAX);
	if (clips)
		canvas.popClip();
}
