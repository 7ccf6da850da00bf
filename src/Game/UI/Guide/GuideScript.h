#pragma once

#include "Game/DialogManager.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

// What a step of the tutorial does.
enum class GuideStep
{
	Black = 1,	  // darkens everything until it points at something
	Guide = 2,	  // points at a widget and speaks
	Delay = 3,	  // waits
	Click = 4,	  // until the player has tapped the widget
	PuloShow = 6, // speaks, and stays until the overlay is closed
	MengBan = 7,  // clears what it has shown, and darkens everything
	Talk = 8,	  // somebody's line in a dialogue box
	WaitForm = 9, // until a screen is open
	Fun = 11,	  // does something at once
	Move = 12,	  // until the player has dragged from the first widget to the second
};

struct GuideCmd
{
	GuideStep step;
	std::string form;
	std::vector<std::string> widget;
	std::string desc;	 // what the guide says
	std::string subForm; // the part of the screen that is awaited
	bool dark = true;	 // all but the widget
	float time = 0;
	std::function<void()> m_fun = {};
	DialogLine talk = {};
};

// A stretch of the tutorial that one overlay plays.
struct GuideScript
{
	std::vector<GuideCmd> steps;
	std::string nextGuide;
	bool tag = false;	 // the server is told at its end that the guide has been seen
	bool atOnce = false; // opens past what is queued
};

// The script of that name, made for the moment: what a wheel shows now decides about some steps. Nothing for an unknown
// one.
std::optional<GuideScript> guideScript(const std::string &id);

// Lets the overlay play it; false if there is none of that name.
bool playGuide(const std::string &id);
