#pragma once

#include "platform/base/Signal.h"

// Work that would hold up the frames runs on threads of its own, and what comes of it is handed over at one point of
// the frame, on the main thread.

// Runs `work` on a thread of its own. The end of the run waits for it, so long work asks `runEnds` now and then.
void inBackground(std::function<void()> work);
bool runEnds();

// Calls `function` at the next `deliverFinishedWork`, unless its owner is gone by then. May be called on any thread.
void handOver(std::weak_ptr<char> owner, std::function<void()> function);

// Calls everything that was handed over since the last frame.
void deliverFinishedWork();
