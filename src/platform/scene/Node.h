#pragma once

#include "platform/base/Signal.h"
#include "platform/scene/Action.h"
#include "platform/scene/Geometry.h"

#include <memory>
#include <string>
#include <vector>

class Canvas;
struct Ink;

// A thing on the screen: it has a place, may hold other things, and moves, fades and disappears together with them.
// What is simple data is simply data: set `at`, `rotation`, `opacity` and so on, and the next frame shows it.
//
// A node belongs to its parent. `remove` ends it: its actions, callbacks and taps are dead at once, its memory goes at
// the end of the frame, so a function that runs inside a node may remove that very node.
class Node : public std::enable_shared_from_this<Node>
{
public:
	Node();
	virtual ~Node();
	Node(const Node &) = delete;
	Node &operator=(const Node &) = delete;

	// ---- looks ----
	Point at;
	Point anchor; // the point of its own rectangle that stands on `at`, 0 to 1; everything turns and grows round it
	float scaleX = 1, scaleY = 1; // negative mirrors
	float rotation = 0;			  // degrees clockwise
	float skewX = 0;
	bool visible = true; // hidden nodes get no touches, but their actions and callbacks run on
	bool drawn = true;	 // not drawn, yet it takes touches
	bool clips = false;	 // shows of its children only what lies in its rectangle
	int opacity = 255;	 // reaches all children
	Color tint;			 // likewise
	Size size;			 // to be changed by `resize`
	int tag = 0;
	std::string name;

	void setScale(float scale) { scaleX = scaleY = scale; }
	virtual void resize(Size newSize) { size = newSize; }

	// ---- the tree ----
	// Adds a child above those of equal z. The child is taken from an earlier parent.
	Node &add(std::shared_ptr<Node> child, int z = 0);

	// Makes a child and adds it: `auto &glow = parent.make<Sprite>("particle/glow.png");`
	template <typename Kind, typename... Args> Kind &make(Args &&...args)
	{
		auto child = std::make_shared<Kind>(std::forward<Args>(args)...);
		add(child);
		return *child;
	}

	void remove();					// ends this node and all below it
	virtual void removeChildren();	// ends all below it
	std::shared_ptr<Node> detach(); // takes it off its parent alive, to be added elsewhere

	Node *parent() const { return above; }
	const std::vector<std::shared_ptr<Node>> &children() const { return below; }
	Node *childByTag(int tag) const;
	Node *childByName(std::string_view name) const; // direct children only
	Node *find(std::string_view name);				// first match below this node, in tree order

	// Orders the children by z, and among equals those that stand lower on the screen in front.
	void sortAllChildrenWithYZ();

	int z() const { return level; }
	void setZ(int newZ);

	// True from the moment the node, or one above it, was removed.
	bool dead() const { return life.ended(); }

	// Functions given away by this node are tied to this: they are not called after its end.
	const Owner &owner() const { return life; }

	// ---- where it is ----
	Affine toParent() const;
	Affine toWindow() const;
	Point toWindow(Point own) const { return toWindow() * own; }
	Point fromWindow(Point window) const { return toWindow().inverse() * window; }
	Rect ownRect() const { return {-anchor.x * size.width, -anchor.y * size.height, size.width, size.height}; }
	Rect windowRect() const; // the upright rectangle round it
	bool shown() const;		 // visible, with all above it, and part of the stage

	// ---- time ----
	// Calls the function every frame; a new one replaces the old, an empty one ends it.
	void onFrame(std::function<void(float dt)> function);

	// Starts an action. It first acts on the next action step and ends with the node. Several run side by side.
	void run(ActionPtr action, int actionTag = 0);
	void stopActions();
	void stopAction(int actionTag);
	bool acting() const;

	// Runs the function once after that many seconds, unless the node has gone.
	void after(float seconds, std::function<void()> function);

	// ---- for kinds of nodes ----
	// Draws what the node itself shows, below its children. `matrix` has its origin at the anchor point.
	virtual void draw(Canvas &, const Affine &, const Ink &) {}

	// Draws the node and all below it; kinds that order their children in their own way change this.
	virtual void visit(Canvas &canvas, const Affine &parentMatrix, const Ink &parentInk);

	// Lets time pass for kinds that move by themselves (armatures, particles); `moves` asks for it.
	virtual void advance(float) {}

	// Where (0, 0) of a child lies: at the lower left corner (sprites, panels, layers), or at the anchor point.
	bool childrenFromCorner = false;

protected:
	void moves(bool yes);	 // whether `advance` is called each frame
	virtual void ending() {} // called once when the node is removed for good
	virtual void childrenChanged() {}
	void drawChildren(Canvas &canvas, const Affine &matrix, const Ink &ink, int fromZ, int toZ);

private:
	friend class Stage;
	void end();
	void insert(std::shared_ptr<Node> child);
	void runActions(float dt);
	void callFrameFunction(float dt);

	Node *above = nullptr;
	std::vector<std::shared_ptr<Node>> below;
	int level = 0;
	Owner life;

	struct Running
	{
		ActionPtr action;
		int tag;
		int bornIn = 0; // the action step in which it was started, if it was started by an action
		bool stopped = false;
	};
	std::vector<std::unique_ptr<Running>> actions;
	std::shared_ptr<std::function<void(float)>> frameFunction;
	bool isMoving = false;
	bool isListed = false; // among the stage's lively nodes
	void enlist();
};

// A reference that goes empty when its node ends.
template <typename Kind = Node> class Ref
{
public:
	Ref() = default;
	Ref(Kind &node) : held(std::static_pointer_cast<Kind>(node.shared_from_this())) {}
	Ref(Kind *node) : Ref(node ? Ref(*node) : Ref()) {}

	Kind *get() const
	{
		auto node = held.lock();
		return node && !node->dead() ? node.get() : nullptr;
	}
	explicit operator bool() const { return get(); }
	Kind *operator->() const { return get(); }
	Kind &operator*() const { return *get(); }

private:
	std::weak_ptr<Kind> held;
};
