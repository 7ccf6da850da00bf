#pragma once

#include <functional>

namespace devserver {
class World;

// What goes on in the world by itself, whoever plays. It is done every second:
//
//     static const EverySecond tide{[](World &world) { ... }};
class EverySecond
{
public:
	explicit EverySecond(std::function<void(World &)> function);
};
void passSecond(World &world);
}
