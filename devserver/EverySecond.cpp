/*
 * Static objects register functions here, and passSecond() runs them in turn.
 */
#include "EverySecond.h"

using namespace devserver;

static std::vector<std::function<void(World &)>> &goingOn()
{
	// Made at the first call, so objects in other files can register before main() in whatever
	// order.
	static std::vector<std::function<void(World &)>> functions;
	return functions;
}

EverySecond::EverySecond(std::function<void(World &)> function) { goingOn().push_back(std::move(function)); }

void devserver::passSecond(World &world)
{
	for (auto &function : goingOn())
		function(world);
}
