#pragma once

#include "platform/native/ByteStream.h"

// An event that is on: an icon in the events' menu.
struct ActivityEntry
{
	std::string page; // kind of page that shows it
	std::string id;
	std::string title;
	std::string icon;
	bool redDot = false;
};

struct MsgActivity
{
	std::vector<ActivityEntry> activitylist;
};

// The list of events has changed: see MsgActivity. Icons are known by the event's id, not by their place.
struct ActivitiesChanged
{
};

// The page of an event. The kinds of page differ in what they bring: each reads a copy of `data`.
struct ActivityPage
{
	std::string page;
	std::string id;
	ByteReader data;
};

// News for the page of that event, if it is the one that is shown.
struct ActivityData : ActivityPage
{
};
struct ActivityUpdate : ActivityPage
{
};
