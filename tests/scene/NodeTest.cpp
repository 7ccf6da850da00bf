/*
 * Checks the bookkeeping of the scene while it is being changed: ends, timers, signals, clearing,
 * drawing order and touches. Most of the tests make the change from inside a callback, at the
 * moment when the stage or a signal is still going through its nodes or listeners. They then
 * compare a count or a string of what was told.
 */
#include "scene/Scene.h"

using NodeTest = SceneTest;

TEST_F(NodeTest, EndsAtOnceAndWithAllBelow)
{
	struct Watched : Node
	{
		explicit Watched(int &ends) : ends(ends) {}
		void ending() override { ends++; }
		int &ends;
	};
	int ends = 0, calls = 0;
	auto &screen = stage.scene->make<Watched>(ends);
	auto kept = std::make_shared<Watched>(ends);
	screen.make<Node>().add(kept);
	Ref<Node> inner = *kept;
	kept->onFrame([&](float) { calls++; });
	screen.onFrame([&](float) {
		screen.remove();
		// The second removal must not count a second end. The two ends expected are those of the
		// screen and of the kept node two levels below.
		screen.remove();
		// The reference is empty at once, although `kept` still owns the node.
		EXPECT_FALSE(inner);
	});
	pass(0.2f);
	EXPECT_EQ(ends, 2);
	// Its frame callback may or may not have come before the removal in that one frame.
	EXPECT_LE(calls, 1);

	// Who still holds a part of it can ask it anything, and put it elsewhere.
	EXPECT_FALSE(kept->shown());
	EXPECT_EQ(kept->toWindow({1, 2}), (Point{1, 2}));
}

TEST_F(NodeTest, CallsTimersOnceEvenIfTheyStartOthers)
{
	int calls = 0;
	std::function<void()> again = [&] {
		calls++;
		// A timer of no delay that is started by a timer waits for the next frame, or this would
		// never end. Five frames make five calls after the direct one.
		stage.after(0, stage.scene->owner(), again);
	};
	again();
	pass(0.1f, 50);
	EXPECT_EQ(calls, 1 + 5);
}

TEST_F(NodeTest, TellsListenersThatComeAndGo)
{
	std::string told;
	Signal<> signal;
	auto owner = std::make_unique<Owner>();
	int second = 0;
	signal.add([&] {
		told += "1";
		// The first listener removes the second, ends the owner of the third and adds a new one.
		// The round under way then reaches only the fourth, and the new one is told from the next
		// round on.
		signal.remove(second);
		owner = nullptr;
		signal.add([&] { told += "n"; });
	});
	second = signal.add([&] { told += "2"; });
	signal.add(*owner, [&] { told += "3"; });
	signal.add([&] { told += "4"; });
	signal();
	EXPECT_EQ(told, "14");
	signal();
	EXPECT_EQ(told, "1414n");

	auto mortal = std::make_unique<Signal<>>();
	// The signal is destroyed by its own first listener and must not go on to the second.
	mortal->add([&] { mortal = nullptr; });
	mortal->add([&] { told = "called after the end"; });
	(*mortal)();
	EXPECT_EQ(told, "1414n");
}

TEST_F(NodeTest, ClearsAllButTheSurvivors)
{
	auto &cover = stage.scene->make<Node>();
	stage.scene->make<Node>();
	stage.surviveClearing(cover);
	stage.clearScene();
	ASSERT_EQ(stage.scene->children().size(), 1u);
	EXPECT_EQ(stage.scene->children()[0].get(), &cover);
}

TEST_F(NodeTest, PutsLowerOnesInFrontWithinTheirZ)
{
	std::string order;
	struct
	{
		const char *name;
		float y;
		int z;
	} nodes[] = {{"c", 10, 0}, {"a", 90, 0}, {"d", 300, 1}, {"b", 50, 0}};
	for (auto &[name, y, z] : nodes) {
		auto node = std::make_shared<Node>();
		node->name = name;
		node->at.y = y;
		stage.scene->add(node, z);
	}
	stage.scene->sortAllChildrenWithYZ();
	for (auto &child : stage.scene->children())
		order += child->name;
	// The z counts first, so "d" comes last in spite of its height. Within z 0 the greatest y
	// comes first: 90, 50, 10.
	EXPECT_EQ(order, "abcd");
}

TEST_F(NodeTest, LetsGoOfTheTouchWhenItsHolderGoes)
{
	struct Case
	{
		const char *how;
		std::function<void(Node &, int)> act;
		std::string expected;
	} cases[] = {
		{"released", [](Node &, int) {}, "began ended "},
		{"hidden", [](Node &node, int) { node.visible = false; }, "began cancelled "},
		{"switched off", [&](Node &, int id) { stage.touches.setEnabled(id, false); }, "began cancelled "},
		{"removed", [](Node &node, int) { node.remove(); }, "began "},
	};
	for (auto &[how, act, expected] : cases) {
		std::string told;
		// Keeps the node valid for the second remove below, even in the case that has already
		// removed it.
		auto kept = std::make_shared<Node>();
		Node &node = stage.scene->add(kept);
		int id = stage.touches.listen(node, -200,
									  {.began = [&](Point) { return told += "began ", true; },
									   .ended = [&](Point) { told += "ended "; },
									   .cancelled = [&] { told += "cancelled "; }});
		stage.touches.press({10, 10});
		act(node, id);
		stage.frame(0.02f);
		stage.touches.release({10, 10});
		EXPECT_EQ(told, expected) << how;
		node.remove();
	}
}
