/*
 * Turns the entrance and motion steps of a story script into functions that act on a StoryLayer
 * when the story reaches them. An entrance goes through put, which makes a sprite on the draw
 * layer and notes it in story.picture; a motion then runs a new action on whatever picture is
 * noted there. Names are looked up while a step is being read, so an unknown one throws then and
 * not in the middle of the story. An entrance has to come before a motion, which does nothing
 * while there is no picture.
 */
#include "Game/Story/StoryPictures.h"

#include "Game/Story/StoryLayer.h"
#include "platform/armature/Particles.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

#include <map>

constexpr Point middle{320, StoryLayer::bandHeight / 2};

// How the picture stands at first. Unless told otherwise it can't be seen yet.
struct Standing
{
	Point at = middle;
	float scale = 1;
	Point anchor = {0.5f, 0.5f};
	int opacity = 0;
};

// The sprite begins with opacity 0 unless told otherwise, so an entrance has to fade it in or pass
// an opacity. From here on story.picture is the new sprite, and whoever still needs the old one
// must use it before this call.
static Sprite &put(StoryLayer &story, const std::string &file, const Standing &how = {})
{
	auto &picture = story.m_drawLayer->make<Sprite>(file);
	picture.at = how.at;
	picture.setScale(how.scale);
	picture.anchor = how.anchor;
	picture.opacity = how.opacity;
	story.picture = picture;
	return picture;
}

// Everything turns and grows round another point from now on, and the picture stays where it is.
static void changeAnchorPoint(Node &node, Point anchor)
{
	// The shift takes the node's size without its scale, so the picture keeps its place only at
	// scale 1. panIn calls this after its scaleTo has come down to 1. There the anchor goes from
	// {0.5, 1} to {0.5, 0}, which takes one whole height off at.y.
	Point by = anchor - node.anchor;
	node.at = node.at + Point{by.x * node.size.width, by.y * node.size.height};
	node.anchor = anchor;
}

// ---- entrances ----

using Entrance = void (*)(StoryLayer &, const std::string &file, float seconds);

static void fade(StoryLayer &story, const std::string &file, float) { put(story, file).run(fadeIn(2)); }

static void settle(StoryLayer &story, const std::string &file, float seconds)
{
	// Here seconds is the time for shrinking from double size; a step without a time gives 0.
	put(story, file, {.scale = 2}).run(sequence(fadeIn(1), wait(0.1f), scaleTo(seconds, 1)));
}

static void bandFade(StoryLayer &story, const std::string &file, float seconds)
{
	put(story, file, {.at = {}, .anchor = {}}).run(fadeIn(seconds));
}

static void panIn(StoryLayer &story, const std::string &file, float)
{
	Sprite &picture = put(story, file, {.at = {140, StoryLayer::bandHeight}, .scale = 2, .anchor = {0.5f, 1}});
	auto &drift = picture.make<Particles>("particle/pe_story_0101_1.plist");
	drift.at = {500, 570};
	picture.run(sequence(fadeIn(2), together(moveTo(2, {400, StoryLayer::bandHeight}), scaleTo(2, 1)), call([&picture] {
							 changeAnchorPoint(picture, {0.5f, 0});
						 })));
}

static void drawBack(StoryLayer &story, const std::string &file, float)
{
	put(story, file, {.scale = 2}).run(sequence(fadeIn(1.5f), scaleTo(2, 1)));
}

static void slideIn(StoryLayer &story, const std::string &file, float)
{
	// Opaque from the start, since it flies in from the right and no fade would make it visible.
	put(story, file, {.at = {1280, 220}, .scale = 3, .opacity = 255}).run(moveTo(0.3f, {320, 220}));
}

static void pan(StoryLayer &story, const std::string &file, float)
{
	Sprite &picture = put(story, file, {.at = {0, 520}, .scale = 3, .anchor = {0, 0.5f}});
	// With the anchor on the left edge and scale 3, the right edge of the picture ends at x = 640.
	// A picture 400 wide stops at 640 - 1200 = -560 and reaches from there to 640.
	picture.run(sequence(fadeIn(1), moveTo(3, {640 - 3 * picture.size.width, 0})));
}

static void linger(StoryLayer &story, const std::string &file, float)
{
	put(story, file, {.scale = 2}).run(sequence(fadeIn(2), wait(1), scaleTo(1, 1)));
}

static void fromCorner(StoryLayer &story, const std::string &file, float)
{
	put(story, file, {.at = {580, 343}, .scale = 2})
		.run(sequence(fadeIn(2), wait(2), together(moveTo(2, middle), scaleTo(2, 1))));
}

// ---- motions ----

static ActionPtr shake()
{
	// The moves add up to zero (20 - 40 + 40 - 40 + 40 - 20), so the picture ends where it began.
	// Whoever changes one of them must keep the sum, or each shake would leave the picture a
	// little further off.
	return sequence(moveBy(0.04f, {20, 20}), moveBy(0.08f, {-40, -40}), moveBy(0.06f, {40, 40}),
					moveBy(0.04f, {-40, -40}), moveBy(0.03f, {40, 40}), moveBy(0.02f, {-20, -20}));
}

static void crossFade(StoryLayer &story, const std::string &file)
{
	// The old picture has to start fading before put, which replaces story.picture. Without an old
	// picture the new one just fades in.
	if (story.picture)
		story.picture->run(fadeOut(1));
	put(story, file).run(fadeIn(1));
}

// The table holds functions that make an action, not actions, so every run gets one of its own.
static const std::map<std::string, ActionPtr (*)()> motions{
	{"panOutZoom",
	 [] {
		 return together(moveBy(4, {-600, 0}), scaleTo(4, 1.7f));
	 }},
	{"shake", shake},
	{"toCentre", [] { return together(moveTo(1, middle), scaleTo(1, 1)); }},
	{"leapUp",
	 [] {
		 return together(scaleTo(0.3f, 3), moveTo(0.3f, {320, 600}));
	 }},
	{"leanBack",
	 [] {
		 return sequence(moveTo(0.3f, {170, 400}), wait(2), together(moveTo(1, {240, 500}), scaleTo(1, 2)));
	 }},
	{"zoomIn", [] { return scaleTo(2, 2); }},
	{"spinOut", [] { return together(rotateBy(2, 720), scaleTo(2, 3), fadeOut(2)); }},
};

// ---- by name ----

template <typename Table> static auto named(const Table &table, const std::string &name)
{
	// Serves both tables, whatever type their values have.
	auto found = table.find(name);
	if (found == table.end())
		throw std::runtime_error("no picture moves like \"" + name + "\"");
	return found->second;
}

std::function<void(StoryLayer &)> storyEntrance(const std::string &file, const Json &step)
{
	static const std::map<std::string, Entrance> entrances{
		{"fade", fade},	  {"settle", settle},	  {"bandFade", bandFade},
		{"panIn", panIn}, {"drawBack", drawBack}, {"slideIn", slideIn},
		{"pan", pan},	  {"linger", linger},	  {"fromCorner", fromCorner}};
	auto enter = named(entrances, step.at(1));
	// The third entry of a step is optional. Only settle and bandFade use it; the other entrances
	// keep their own times.
	float seconds = step.size() > 2 ? step[2].get<float>() : 0;
	// Everything is captured by value, as the function is called long after step and file may be
	// gone.
	return [=](StoryLayer &story) { enter(story, file, seconds); };
}

std::function<void(StoryLayer &)> storyMotion(const std::string &file, const Json &step)
{
	// Kept out of the table because it needs the file and makes a new picture, while the motions
	// in the table only move the present one.
	if (step.at(1) == "crossFade")
		return [file](StoryLayer &story) { crossFade(story, file); };
	auto motion = named(motions, step.at(1));
	return [motion](StoryLayer &story) {
		if (story.picture)
			story.picture->run(motion());
	};
}
