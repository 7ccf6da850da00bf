#pragma once

#include "Game/UI/BaseForm.h"
#include "Game/UI/Guide/GuideScript.h"
#include "Game/UI/Guide/GuideShade.h"

// Above all screens but the message boards lie the guides and the notices that lead to them.
constexpr int aboveScreens = 1000, beforeScreens = -127;

// Plays a script of the tutorial above all screens: it darkens what doesn't matter, points at a widget, speaks, and
// lets through only the tap that it asks for. A guide that can't go on lets go of the screen at once. What is queued
// meanwhile waits.
class GuideLayer : public BaseForm
{
public:
	void create() override;
	void startCmd(Cmd &) override {}
	void runCmd(Cmd &, float) override {}

	// Where it waits for a tap.
	std::optional<Point> awaited() const;

private:
	void update(float dt);
	bool start(const GuideCmd &step);
	bool isOver(const GuideCmd &step, float dt);
	void end();
	void abort(const char *reason);

	void clear();
	void darken(bool dark);
	void shadow(const GuideCmd &step);
	void addPointer();
	void followTargets();
	void puloEffect(const std::string &desc);

	void press(Point where);
	bool drag(std::string_view phase, Point where);
	void drop(Point where);

	GuideScript script;
	size_t at = 0;		  // the step that is played...
	bool begun = false;	  // ...once it has begun
	bool isClick = false; // the player has done what it asks for
	bool dragged = false;
	float left = 0; // seconds of a wait

	// A widget that is pointed at, and its place in the window.
	struct Target
	{
		std::string form, widget;
		Ref<Widget> found = {};
		Rect hole = {};
		bool look();
	};
	std::vector<Target> targets;
	Ref<GuideShade> shade;
	Ref<> pointer, talk;
};

// A screen on which the tutorial may show how to drag.
class ShowsDrags
{
public:
	virtual ~ShowsDrags() = default;

	// A finger of the tutorial: "began", "moved", "ended", "cancelled". A true answer to "began" takes the rest.
	virtual bool touch(std::string_view phase, Point where) = 0;
};
