/*
 * Moves soul lights from where an enemy fell to a fixed counter and reports their amount on
 * arrival. spawn() fills `lights`; each frame update() ages a light, lets steer() set its speed,
 * moves it, and calls arrive() when it is close enough. gather() cuts this short. onArrive runs
 * while `lights` is being walked, so it must not call spawn() or gather().
 */
#include "Game/Fight/SoulLayer.h"

#include "platform/base/Random.h"

#include <cmath>
#include <numbers>

constexpr Point counter{400, 25};

SoulLayer::SoulLayer(std::function<void(int)> onArrive) : onArrive(std::move(onArrive))
{
	onFrame([this](float dt) { update(dt); });
}

void SoulLayer::spawn(Point from, int amount)
{
	constexpr int count = 5;
	for (int i = 0; i < count; i++) {
		// 0 to 180 degrees is the upper half, so no light starts downwards.
		float angle = float(randomBetween(0, 180)) * std::numbers::pi_v<float> / 180;
		float speed = float(randomBetween(500, 700));
		Point start{std::cos(angle) * speed, std::sin(angle) * speed};
		// Clocks start between 0 and 0.4 seconds, which spreads the lights out in time. Only the
		// first carries the amount, so it is counted once and not five times.
		Light light{std::make_shared<Particles>("particle/pe_hun.plist"),
					std::make_shared<Particles>("particle/pe_hun_bg.plist"),
					from,
					start,
					start,
					0.4f * float(randomBetween(0, 100)) / 100,
					i == 0 ? amount : 0};
		light.glow->setScale(0.6f);
		light.backing->setScale(0.6f);
		light.glow->opacity = 110; // many of them lie above each other
		add(light.backing);
		add(light.glow);
		light.glow->at = light.backing->at = from;
		lights.push_back(std::move(light));
	}
}

static Point along(float angle, float length) { return {std::cos(angle) * length, std::sin(angle) * length}; }

// A burst that slows to a halt, a moment of rest, and then a pull towards the counter.
void SoulLayer::steer(Light &light, float dt)
{
	constexpr float burst = 0.8f, rest = 1.1f, turning = 1.5f, pull = 300, slowest = 300, capture = 70;
	if (light.clock < burst) {
		// The speed falls evenly with the clock: a start of 600 gives 480 at 0 seconds, 240 at 0.4
		// and almost nothing just before 0.8.
		light.speed = light.start * (burst - light.clock);
		return;
	}
	if (light.clock < rest)
		return;
	Point way = counter - light.at;
	float angle = std::atan2(way.y, way.x);
	// Close by, the light keeps its pace but heads straight for the counter, so it can't circle
	// around it.
	if (distance(light.at, counter) < capture) {
		light.speed = along(angle, std::hypot(light.speed.x, light.speed.y));
		return;
	}
	light.speed = light.speed + along(angle, pull * dt);
	float fast = std::max(slowest, std::hypot(light.speed.x, light.speed.y));
	float heading = std::atan2(light.speed.y, light.speed.x);
	// Up to 1.5 seconds the light points right at the counter; after that it closes only the share
	// `dt` of the angle that is left.
	light.speed = along(light.clock > turning ? heading + (angle - heading) * dt : angle, fast);
}

void SoulLayer::arrive(Light &light)
{
	light.glow->remove();
	light.backing->remove();
	make<Particles>("particle/pe_hun_over.plist").at = counter;
	if (light.amount > 0)
		onArrive(light.amount);
}

void SoulLayer::gather()
{
	for (Light &light : lights)
		arrive(light);
	lights.clear();
}

void SoulLayer::update(float dt)
{
	constexpr float arrived = 20;
	for (Light &light : lights) {
		light.clock += dt;
		float left = distance(light.at, counter);
		steer(light, dt);
		light.at = light.at + light.speed * dt;
		// Both particle systems follow the light's own position, which is the one that counts.
		light.glow->at = light.backing->at = light.at;
		// A long step must not jump over the counter.
		if (left < std::max(arrived, std::hypot(light.speed.x, light.speed.y) * dt)) {
			arrive(light);
			// An empty glow marks the light for removal after the loop; erasing it here would
			// upset the walk.
			light.glow = nullptr;
		}
	}
	std::erase_if(lights, [](const Light &light) { return !light.glow; });
}
