#pragma once

#include "platform/armature/Particles.h"

#include <functional>

// The souls of fallen enemies: each bursts into five lights that rise, hover, and fly to the counter at the lower edge.
class SoulLayer : public Node
{
public:
	explicit SoulLayer(std::function<void(int amount)> onArrive);

	void spawn(Point from, int amount);

	// Lets all that still fly arrive at once.
	void gather();

	// All lights that still fly.
	int flying() const { return int(lights.size()); }

private:
	struct Light
	{
		std::shared_ptr<Particles> glow, backing;
		Point at, start, speed;
		float clock;
		int amount;
	};
	void update(float dt);
	static void steer(Light &light, float dt);
	void arrive(Light &light);

	std::vector<Light> lights;
	std::function<void(int)> onArrive;
};
