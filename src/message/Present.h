#pragma once

#include "message/Front.h"

// How what a reply brought gets to its form.
enum Presentation
{
	RefreshIfOpen,	// tells the open form; a closed one stays closed
	OpenOrRefresh,	// tells the open form, or opens it
	HomeThenOpen,	// tells the open form, or goes back to the home screen and opens it there
	OpenUnlessOpen, // opens the form; an open one keeps what it shows
	OpenNew,		// opens one more, whatever is open
	QueueOpen,		// opens one more when the command queue gets there
	QueueRefresh,	// as HomeThenOpen, but an open form is told when the command queue gets there
};

// Shows a form what a reply brought:
//
//     present("UI_mapfightzhunbei", stageInfo, OpenOrRefresh);
//
// The form takes the struct with `on<StageInfo>(...)`, whether it was just opened or is told later. A form that
// doesn't exist yet is simply not told.
void present(const std::string &form, const Payload &payload, Presentation how = RefreshIfOpen);

// Notes that something in the player's state changed. Whoever listens is told once a frame, however often it changed:
//
//     changed(ItemsChanged{});
void changed(const Payload &event);

// Tells everybody what has changed since the last call. The client calls it once a frame, after the replies.
void tellChanges();
