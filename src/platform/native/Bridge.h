#pragma once

#include "platform/base/Signal.h"

#include <map>
#include <string>
#include <variant>
#include <vector>

// A number or a text handed to the platform.
using BridgeParameter = std::variant<int, std::string>;

// What the platform gives back: nothing, a number (flags are 0 and 1) or a text.
using BridgeAnswer = std::variant<std::monostate, int, std::string>;

// One call to the platform.
struct BridgeCall
{
	std::string className, method;
	std::vector<BridgeParameter> parameters;

	bool operator==(const BridgeCall &) const = default;
};

// The way to what only a phone has: account kits, payment, sharing. The client calls methods of the platform's classes
// by name and leaves functions there to be called back. On the desktop nobody answers: texts are empty, numbers 0.
class Bridge
{
public:
	// Calls a method and gives its answer as it is wanted: not at all, as a text, a number or a flag.
	void call(const std::string &className, const std::string &method, std::vector<BridgeParameter> parameters = {});
	std::string callText(const std::string &className, const std::string &method);
	int callInt(const std::string &className, const std::string &method);
	bool callFlag(const std::string &className, const std::string &method) { return callInt(className, method) != 0; }

	// Leaves a function with the platform; a later one under the same class and method takes its place.
	void listen(const Owner &owner, const std::string &className, const std::string &method,
				std::function<void()> function);

	// What the platform does when something happens to it: the function left there runs on the main thread, at the
	// point of the frame where finished work is handed over. May be called on any thread.
	void fire(const std::string &className, const std::string &method);

	// The platform itself, if there is one.
	std::function<BridgeAnswer(const BridgeCall &call)> platform;

private:
	struct Listener
	{
		std::weak_ptr<char> owner;
		std::function<void()> function;
	};

	BridgeAnswer ask(BridgeCall call) { return platform ? platform(call) : BridgeAnswer(); }

	Owner self;
	std::map<std::pair<std::string, std::string>, Listener> listeners;
};

// The bridges of the run.
Bridge &IosBridge();
Bridge &AndroidBridge();
