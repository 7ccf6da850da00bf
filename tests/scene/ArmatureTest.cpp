/*
 * Plays small skeletons made up in the fixture and compares the order of what they tell with an
 * expected string. The listeners that listened attaches append frame events, ends and loop passes
 * to one shared string, so a test that goes on to another armature clears it first. The later
 * tests change an armature from inside its own listeners and look at nodes that stand on its
 * bones.
 */
#include "scene/Scene.h"

class ArmatureTest : public SceneTest
{
protected:
	// "fx/spark" has a movement that ends, one that loops, and a bone that another armature stands on.
	ArmatureTest()
	{
		// "hand" comes before its parent "body", so the order in the file must not matter to the
		// reader.
		write("fx/spark.ExportJson", R"({
			"bones": [{"name": "hand", "parent": "body", "at": [10, 0], "displays": [{}]}, {"name": "body", "at": [0, 50]},
				{"name": "guest", "displays": [{"armature": "fx/guest"}]}],
			"movements": [
				{"name": "once", "seconds": 0.3, "tracks": {"body": [{"t": 0}, {"t": 0.3, "x": 30}]},
				 "events": [{"t": 0.1, "bone": "body", "text": "attevent"}, {"t": 0.3, "bone": "", "text": "over"}]},
				{"name": "always", "seconds": 0.1, "loop": true, "events": [{"t": 0, "bone": "", "text": "step"}]}]})");
		write("fx/guest.ExportJson", R"({"bones": [{"name": "body"}], "movements": [{"name": "idle", "loop": true}]})");
		Skeletons::add("fx", "spark");
		// No file is written for this one, so it is a known name without a skeleton.
		Skeletons::add("fx", "bare");
	}

	Armature &listened(const std::string &name)
	{
		auto armature = Armature::create(name);
		// The scene keeps the armature alive after the local pointer is gone, so the returned
		// reference holds until the armature is removed.
		stage.scene->add(armature);
		armature->frameEvent.add([&](const Armature::FrameEvent &event) { told += event.text + " "; });
		armature->completed.add([&](const std::string &movement) { told += "ended:" + movement + " "; });
		armature->loopCompleted.add([&](const std::string &movement) { told += "passed:" + movement + " "; });
		return *armature;
	}

	std::string told;
};

TEST_F(ArmatureTest, TellsWhatHappens)
{
	Armature &spark = listened("spark");
	struct Case
	{
		const char *movement;
		int loop;
		float seconds;
		std::string expected;
	} cases[] = {
		{"once", -1, 1, "attevent over ended:once "},
		{"once", 1, 0.5f, "attevent over passed:once attevent "},
		{"always", -1, 0.25f, "step passed:always step passed:always step "},
		{"always", 0, 1, "step ended:always "},
		{"no such movement", -1, 1, "attevent over ended:no such movement "},
	};
	for (auto &[movement, loop, seconds, expected] : cases) {
		told.clear();
		spark.play(movement, loop);
		pass(seconds, 40);
		EXPECT_EQ(told, expected) << movement << " " << loop;
	}
}

TEST_F(ArmatureTest, EndsWithoutItsArt)
{
	EXPECT_EQ(Armature::create("fx/never registered"), nullptr);

	Armature &bare = listened("fx/bare");
	int ends = 0;
	bare.onEnd(bare.owner(), [&] { ends++; });
	auto figure = std::make_shared<Node>();
	bare.putOnBone("any bone", figure);
	bare.at = {100, 200};
	bare.play("anything");
	pass(0.5f);
	EXPECT_EQ(told, "attevent over ended:anything ");
	// A bone that doesn't exist leaves the figure at the armature's own origin.
	EXPECT_EQ(figure->toWindow({0, 0}), (Point{100, 200}));
	// The second movement ends too, yet the count stays at 1, because onEnd calls back a single
	// time.
	bare.play(3);
	pass(0.5f);
	EXPECT_EQ(ends, 1);

	write("fx/bad.ExportJson", R"({"bones": [{"name": "a", "parent": "b"}, {"name": "b", "parent": "a"}]})");
	Skeletons::add("fx", "bad");
	told.clear();
	listened("fx/bad").play(0);
	pass(0.5f);
	EXPECT_EQ(told, "attevent over ended:0 ") << "bones in a ring";
}

TEST_F(ArmatureTest, ListenersMayChangeItMeanwhile)
{
	Armature &spark = listened("fx/spark");
	int lower = spark.completed.add([&](const std::string &) { told += "never "; });
	spark.completed.add([&](const std::string &) { // the newest is told first
		spark.completed.remove(lower);
		spark.play("always", 0);
	});
	spark.play("once");
	// Stops before 0.4 s, when "always" would end in its turn and call the same listener again.
	pass(0.35f);
	EXPECT_EQ(told, "attevent over ended:once step ");

	spark.remove();
	told.clear();
	auto &effect = listened("fx/spark");
	// Removes the armature at its first event, 0.1 s in, so "over" and the end at 0.3 s must stay
	// untold.
	effect.frameEvent.add([&](const Armature::FrameEvent &) { effect.remove(); });
	effect.play("once");
	pass(1);
	EXPECT_EQ(told, "attevent ") << "no end of what was removed";
}

TEST_F(ArmatureTest, CarriesWhatStandsOnItsBones)
{
	Armature &spark = listened("fx/spark");
	auto sword = std::make_shared<Node>(), shield = std::make_shared<Node>();
	spark.putOnBone("hand", sword, 0, {1, 2});
	spark.putOnBone("hand", shield, 1);
	spark.putOnBone("no such bone", std::make_shared<Node>());
	spark.scaleX = -1;
	spark.play("once");
	pass(1);
	// "once" leaves "body" at (30, 50), "hand" adds (10, 0) and the sword's offset (1, 2), which
	// makes (41, 52). The armature's scaleX of -1 mirrors that to -41.
	EXPECT_EQ(sword->toWindow({0, 0}), (Point{-41, 52}));
	EXPECT_TRUE(sword->shown());
	EXPECT_FALSE(shield->shown());
	spark.showDisplay("hand", 1);
	pass(0.1f);
	EXPECT_TRUE(shield->shown() && !sword->shown());
	EXPECT_TRUE(dynamic_cast<Armature *>(spark.onBone("guest")));
}
