/*
 * Checks what timed actions leave behind on a node when frames don't line up with the actions' own
 * times. Each test puts a node on the fixture's stage, hands it actions through run, lets pass
 * advance the stage in equal frames, and then looks at the node or at a record kept by call steps.
 * Those steps write to locals by reference, so the locals must outlive the frames in which they
 * run.
 */
#include "scene/Scene.h"

using ActionTest = SceneTest;

TEST_F(ActionTest, ShakesEndWhereTheyBegan)
{
	// Twelve moves of 0.02 s make 0.24 s of action time. The first pass covers 0.2 s of it and the
	// second goes on to 0.3 s, so the last step must fall between them. Dividing by timeScale
	// keeps this true at double speed.
	for (int framesPerSecond : {20, 60}) {
		for (float timeScale : {1.0f, 2.0f}) {
			auto &node = stage.scene->make<Node>();
			node.at = {100.3f, 200.7f};
			std::vector<ActionPtr> steps;
			for (int i = 0; i < 12; i++)
				steps.push_back(moveBy(0.02f, i % 2 ? Point{-7.1f, 3.3f} : Point{7.1f, -3.3f}));
			bool over = false;
			steps.push_back(call([&] { over = true; }));
			node.run(sequenceOf(std::move(steps)));
			stage.timeScale = timeScale;
			pass(0.2f / timeScale, framesPerSecond);
			EXPECT_FALSE(over);
			pass(0.1f / timeScale, framesPerSecond);
			EXPECT_TRUE(over) << framesPerSecond << " frames a second, " << timeScale << " times as fast";
			// The comparison is exact, so the rounding left by adding 7.1 and 3.3 back and forth
			// would fail it. At 20 frames a second one frame spans two and a half moves.
			EXPECT_EQ(node.at, (Point{100.3f, 200.7f}));
		}
	}
}

// What every kind leaves behind, after frames that don't divide its time.
TEST_F(ActionTest, EndsExactly)
{
	struct Case
	{
		const char *name;
		ActionPtr action;
		std::function<bool(const Node &)> holds;
	};
	auto at = [](float x, float y) { return [=](const Node &node) { return node.at == Point{x, y}; }; };
	auto scaled = [](float x, float y) {
		return [=](const Node &node) { return node.scaleX == x && node.scaleY == y; };
	};
	// The node starts at (10, 20) with scale 1, so moveBy {5, 6} ends at (15, 26), and a second
	// move of {1, 2} beside it adds up to (16, 28). Of bezierBy only the last point counts for the
	// end.
	Case cases[] = {
		{"moveTo", moveTo(0.3f, {5, 6}, ease::bounceOut), at(5, 6)},
		{"moveBy", moveBy(0.3f, {5, 6}, ease::backOut), at(15, 26)},
		{"two at once", together(moveBy(0.3f, {5, 6}), moveBy(0.1f, {1, 2})), at(16, 28)},
		{"bezierBy", bezierBy(0.3f, {9, 0}, {9, 9}, {2, 4}), at(12, 24)},
		{"place", place({1, 2}), at(1, 2)},
		{"scaleTo", scaleTo(0.3f, -1, 3), scaled(-1, 3)},
		{"scaleBy", scaleBy(0.3f, 2, 4), scaled(2, 4)},
		{"there and back", sequence(scaleBy(0.1f, 2, 4), scaleBy(0.1f, 0.5f, 0.25f)), scaled(1, 1)},
		{"rotateBy", repeat(3, rotateBy(0.1f, 120)), [](const Node &node) { return node.rotation == 360; }},
		{"fades", sequence(fadeOut(0.1f), fadeTo(0.1f, 80)), [](const Node &node) { return node.opacity == 80; }},
		{"show", sequence(hide(), wait(0.1f), show()), [](const Node &node) { return node.visible; }},
		{"removeSelf", sequence(wait(0.1f), removeSelf(), place({})),
		 [&](const Node &node) {
			 // Still at its start: the place step after removeSelf must not run.
			 return node.dead() && node.at == Point{10, 20};
		 }},
	};
	for (Case &each : cases) {
		auto node = std::make_shared<Node>();
		stage.scene->add(node);
		node->at = {10, 20};
		node->run(std::move(each.action));
		// 0.5 s at 13 frames a second is 6.5, rounded to 7 frames. The longest cases take 0.3 s
		// and end inside the fourth.
		pass(0.5f, 13);
		EXPECT_TRUE(each.holds(*node)) << each.name;
		EXPECT_FALSE(node->acting()) << each.name;
	}
}

TEST_F(ActionTest, GivesLeftOverTimeToTheNextStep)
{
	int calls = 0;
	auto &node = stage.scene->make<Node>();
	node.run(forever(sequence(wait(0.01f), call([&] { calls++; }))));
	pass(1, 10);
	// Each frame of 0.1 s holds ten rounds of 0.01 s. If a step dropped the time it didn't need,
	// there would be only about ten calls.
	EXPECT_NEAR(calls, 100, 1);

	node.stopActions();
	calls = 0;
	node.run(forever(call([&] { calls++; })));
	pass(1, 10);
	EXPECT_EQ(calls, 10) << "what takes no time happens once a frame";
}

TEST_F(ActionTest, MayChangeEverythingFromInside)
{
	std::string order;
	auto &screen = stage.scene->make<Node>();
	auto &node = screen.make<Node>();
	node.visible = false; // hidden nodes act on
	node.run(sequence(wait(0.1f), call([&] {
						  order += "first ";
						  node.run(call([&] { order += "started "; })); // acts in the next step
						  node.run(sequence(wait(0.05f), call([&] { order += "never "; })), 7);
						  node.stopAction(7);
					  }),
					  call([&] { order += "second "; }), wait(0.1f), call([&] {
						  // Removes the parent while the child's action is running. The rest of
						  // this call still runs, but neither the next step nor the timer due at
						  // 0.5 s does.
						  screen.remove();
						  order += "end ";
					  }),
					  call([&] { order += "never "; })));
	node.after(0.5f, [&] { order += "never "; });
	pass(1);
	EXPECT_EQ(order, "first second started end ");
}

// A node that begins to move before it has a parent moves from the moment it gets one.
TEST_F(ActionTest, BeginsInAConstructor)
{
	struct Rising : Node
	{
		Rising()
		{
			run(moveBy(0.1f, {0, 50}));
			onFrame([this](float) { frames++; });
		}
		int frames = 0;
	};
	auto &rising = stage.scene->make<Rising>();
	pass(0.2f);
	EXPECT_EQ(rising.at.y, 50);
	EXPECT_EQ(rising.frames, 10);
}
