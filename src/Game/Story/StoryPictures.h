#pragma once

#include "platform/base/Json.h"

#include <functional>

class StoryLayer;

// How a story's picture comes in, and how it moves later. Both throw a text for a name that they don't know.
std::function<void(StoryLayer &)> storyEntrance(const std::string &file, const Json &step);
std::function<void(StoryLayer &)> storyMotion(const std::string &file, const Json &step);
