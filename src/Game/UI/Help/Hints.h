#pragma once

#include "message/MsgHelp.h"

#include <functional>
#include <optional>

// Something worth doing right now: what the assistant says about it, with tags, and the way there.
struct Hint
{
	std::string text;
	std::function<void()> go;
};

// The assistant's hints have numbers, which are also the order in which they are given.
constexpr int hintKinds = 20;

// The hint of that kind, if there is reason for it.
std::optional<Hint> getInfo(int kind, const AssistantCounters &counters);

// What speaks it. Some pictures have a plate for a name.
struct HintSign
{
	std::string picture;
	std::string plate = {};
};
const HintSign &hintSign(int kind);
