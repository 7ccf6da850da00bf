/*
 * Turns touches from the stage into calls on widgets. began() looks for the widget under the
 * finger and presses it and its holders; moved() keeps that press or hands the touch to a holder
 * that drags; ended() and cancelled() finish whichever of the two is under way. `pressed` is
 * emptied before `dragged` is filled, so a touch has one taker at a time.
 */
#include "platform/widget/TouchLayer.h"

#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"

static constexpr float dragBegins = 10;

TouchLayer::TouchLayer(int priority) : priority(priority)
{
	size = VogGetWinSize();
	childrenFromCorner = true;
}

Widget &TouchLayer::load(const std::string &layoutPath, int z)
{
	auto built = MyGui::createGui(layoutPath);
	// Taken before the move, which leaves `built` empty.
	Widget &root = *built;
	add(std::move(built), z);
	return root;
}

// ---- listening ----

void TouchLayer::listen()
{
	// Registering has to wait until a shared pointer holds the layer and it is on a stage. Until
	// then `priority` and `enabled` keep what was set, and both are passed on below.
	if (listener || weak_from_this().expired() || !hasStage())
		return;
	listener =
		stage().touches.listen(*this, priority,
							   {[this](Point where) { return began(where); }, [this](Point where) { moved(where); },
								[this](Point where) { ended(where); }, [this] { cancelled(); }});
	stage().touches.setEnabled(listener, enabled);
}

// A layer without widgets listens from its first frame on.
void TouchLayer::visit(Canvas &canvas, const Affine &parentMatrix, const Ink &parentInk)
{
	listen();
	Node::visit(canvas, parentMatrix, parentInk);
}

void TouchLayer::setPriority(int newPriority)
{
	priority = newPriority;
	if (listener)
		stage().touches.setPriority(listener, priority);
}

void TouchLayer::setTouch(bool on)
{
	enabled = on;
	if (listener)
		stage().touches.setEnabled(listener, on);
}

// ---- who is hit ----

static Widget *hitIn(Node &node, const Affine &parentMatrix, Point window);

static Widget *hitAmong(const Node &node, const Affine &matrix, Point window, bool inFront)
{
	auto &children = node.children();
	// Runs backwards because later children are drawn over earlier ones. Children with a negative
	// z lie behind their parent and are asked in a pass of their own.
	for (size_t i = children.size(); i-- > 0;)
		if ((children[i]->z() >= 0) == inFront)
			if (Widget *hit = hitIn(*children[i], matrix, window))
				return hit;
	return nullptr;
}

// From what is drawn last to what is drawn first. Layers in layers listen for themselves.
static Widget *hitIn(Node &node, const Affine &parentMatrix, Point window)
{
	auto *widget = dynamic_cast<Widget *>(&node);
	if (!node.visible || (widget && !widget->enabled) || dynamic_cast<TouchLayer *>(&node))
		return nullptr;
	Affine matrix = parentMatrix * node.toParent();
	// The point is taken back into the node's own coordinates, so turned and scaled nodes are hit
	// correctly too.
	bool inside = node.ownRect().contains(matrix.inverse() * window);
	if (node.clips && !inside)
		return nullptr;
	Affine inner = matrix;
	// Such children count from the lower left corner: for anchor (0.5, 0.5) and size 200 by 100
	// the origin moves by (-100, -50).
	if (node.childrenFromCorner)
		inner = matrix.moved({-node.anchor.x * node.size.width, -node.anchor.y * node.size.height});
	// Children in front come first, then the node itself, then those behind it.
	if (Widget *hit = hitAmong(node, inner, window, true))
		return hit;
	if (widget && widget->touchable && inside)
		return widget;
	return hitAmong(node, inner, window, false);
}

Widget *TouchLayer::hit(Point window)
{
	Affine matrix = toWindow().moved({-anchor.x * size.width, -anchor.y * size.height});
	if (Widget *hit = hitAmong(*this, matrix, window, true))
		return hit;
	return hitAmong(*this, matrix, window, false);
}

// ---- one touch ----

// A widget and those that hold it, from the innermost outwards.
static std::vector<std::shared_ptr<Widget>> holders(Widget *widget)
{
	// The shared pointers keep the widgets alive while handlers run that may remove them.
	std::vector<std::shared_ptr<Widget>> all;
	for (Node *node = widget; node; node = node->parent())
		if (auto *holder = dynamic_cast<Widget *>(node))
			all.push_back(std::static_pointer_cast<Widget>(holder->shared_from_this()));
	return all;
}

// Hidden, switched off, or no longer where it was.
static bool takesTouches(const Widget &widget)
{
	for (const Node *node = &widget; node; node = node->parent())
		if (auto *holder = dynamic_cast<const Widget *>(node); holder && !holder->enabled)
			return false;
	return widget.touchable && widget.shown();
}

// Whether what holds the layer hides it there, or keeps touches from it.
static bool cutOff(const TouchLayer &layer, Point window)
{
	// hit() looks from this layer inwards, so what lies round the layer is checked here.
	for (const Node *node = layer.parent(); node; node = node->parent()) {
		auto *holder = dynamic_cast<const Widget *>(node);
		if ((holder && !holder->enabled) || (node->clips && !node->ownRect().contains(node->fromWindow(window))))
			return true;
	}
	return false;
}

static std::vector<const Node *> wayTo(const Node &node)
{
	std::vector<const Node *> way;
	for (const Node *step = &node; step; step = step->parent())
		way.insert(way.begin(), step);
	return way;
}

// Whether one node is drawn after another that doesn't lie in it.
static bool drawnOver(const Node &upper, const Node &lower)
{
	// Both ways start at the root; `fork` is the first step at which they part.
	auto above = wayTo(upper), below = wayTo(lower);
	size_t fork = 0;
	while (fork < above.size() && fork < below.size() && above[fork] == below[fork])
		fork++;
	if (fork == above.size()) // it holds the other one
		return fork < below.size() && below[fork]->z() < 0;
	if (fork == below.size())
		return above[fork]->z() >= 0;
	// Of the two branches, the one found first is drawn first. If that is the lower node's, the
	// upper one covers it.
	for (auto &child : above[fork - 1]->children())
		if (child.get() == above[fork] || child.get() == below[fork])
			return child.get() == below[fork];
	return false;
}

bool TouchLayer::began(Point where)
{
	pressed = dragged = {};
	// Returning false lets the touch go on to other listeners.
	if (cutOff(*this, where))
		return false;
	// A layer in a screen leaves to the screen what its widgets cover.
	for (Node *node = parent(); node; node = node->parent())
		if (auto *outer = dynamic_cast<TouchLayer *>(node); outer && outer->enabled && outer->priority == priority)
			if (Widget *over = outer->hit(where); over && drawnOver(*over, *this))
				return false;
	Widget *widget = hit(where);
	if (!widget)
		return takesEveryTouch;
	pressed = widget;
	start = where;
	widget->held = true;
	// The holders hear it too, which lets a scroll view stop its coasting under a finger that
	// lands on a child.
	for (auto &holder : holders(widget))
		holder->pressed(where);
	return true;
}

void TouchLayer::moved(Point where)
{
	if (dragged) {
		dragged->dragMoved(where);
		return;
	}
	if (!pressed)
		return;
	if (!takesTouches(*pressed))
		cancelled();
	else if (distance(start, where) <= dragBegins || !startDrag(where))
		pressed->held = pressed->ownRect().contains(pressed->fromWindow(where));
}

bool TouchLayer::startDrag(Point where)
{
	// 12 points across and 5 up count as sideways; equal ways count as vertical.
	bool sideways = std::abs(where.x - start.x) > std::abs(where.y - start.y);
	for (auto &holder : holders(pressed.get())) {
		if (!holder->dragsAlong(sideways))
			continue;
		letGo(where, holder.get());
		dragged = *holder;
		// Begins at the first touch and then moves to the finger, so the way up to the threshold
		// isn't lost.
		holder->dragBegan(start);
		holder->dragMoved(where);
		return true;
	}
	return false;
}

// The pressed widget and those round it hear that the finger has left, but for the one that is dragged from now on.
void TouchLayer::letGo(Point where, const Widget *except)
{
	Widget *widget = pressed.get();
	// Emptied before the handlers run, so a cancel from one of them finds no press to end again.
	pressed = {};
	if (!widget)
		return;
	widget->held = false;
	for (auto &holder : holders(widget))
		if (holder.get() != except)
			holder->released(where);
}

void TouchLayer::ended(Point where)
{
	if (dragged) {
		// Taken out first, for a handler may cancel the touch and would otherwise end the drag
		// twice.
		Ref<Widget> view = std::exchange(dragged, {});
		view->dragEnded();
		return;
	}
	Ref<Widget> widget = pressed;
	if (!widget)
		return;
	letGo(where, nullptr);
	// Asked again because the released() handlers may have removed, hidden or disabled the widget.
	if (widget && takesTouches(*widget) && widget->ownRect().contains(widget->fromWindow(where)))
		widget->tap();
}

void TouchLayer::cancelled()
{
	if (dragged)
		std::exchange(dragged, {})->dragEnded();
	// A cancel brings no place of its own, so the start stands in; no tap follows.
	letGo(start, nullptr);
}
