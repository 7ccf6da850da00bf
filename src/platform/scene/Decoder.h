#pragma once

#include <functional>
#include <memory>
#include <string>

struct SDL_Surface;

// Decodes picture files on threads of its own while the frames go on. A window that a player looks at shows a picture
// as soon as it is there, some frames after it was asked for; pictures of the screen for tests and benches wait for all
// of theirs.
namespace Decoder {
using Pixels = std::shared_ptr<SDL_Surface>; // RGBA, colours multiplied by alpha; none when it is no picture

// A surface in the form in which all pixels here are kept.
Pixels prepared(SDL_Surface *surface);

// Starts on a file, unless it has been started on.
void begin(const std::string &path);

// The file's pixels: at once if they are ready, else it waits for them or decodes them here. They are given once.
Pixels take(const std::string &path);

// Whether `take` would have to wait.
bool works(const std::string &path);

void forgetAll();

// Whether pictures that were asked for are still to come.
bool someAreToCome();

// Shows what has become ready; asked every frame, and takes a few milliseconds at most.
void deliver();

// Set by the stage: whether pictures may come later than they are asked for.
extern bool mayComeLater;
}
