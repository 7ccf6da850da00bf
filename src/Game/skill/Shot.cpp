/*
 * Builds one projectile node: it looks like the shot's effect, turns towards its goal, then flies,
 * calls back and removes itself, strictly in that order.
 */
#include "Game/skill/Shot.h"

#include "platform/base/Random.h"

#include <numbers>

// A bow whose top lies a little to one side.
static ActionPtr bow(Point way)
{
	constexpr float seconds = 0.6f;
	return bezierBy(seconds, {}, way * 0.5f + Point{float(randomBetween(-100, 100)), 0}, way);
}

std::shared_ptr<Node> createShot(const ShootData &shoot, Point from, Point to, std::function<void()> onArrive)
{
	constexpr float seconds = 0.3f;
	auto shot = std::make_shared<Node>();
	shot->at = from;
	shot->add(createRes(shoot.showdata));
	if (!shoot.tuowei.empty()) {
		constexpr int behind = -1;
		shot->add(std::make_shared<Particles>(shoot.tuowei), behind);
	}
	Point way = to - from;
	// The angle is negated and in degrees: a way of (0, 100) gives 90 from atan2 and so a rotation
	// of -90.
	shot->rotation = -std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
	shot->run(sequence(shoot.curves ? bow(way) : moveTo(seconds, to), call(std::move(onArrive)), removeSelf()));
	return shot;
}
