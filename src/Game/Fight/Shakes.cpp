/*
 * Builds shakes as sequences of short steps. Three are made of relative moves that add up to zero,
 * so the node returns to its place; the fourth turns through absolute angles.
 */
#include "Game/Fight/Shakes.h"

static ActionPtr moves(const std::vector<std::pair<float, Point>> &steps)
{
	std::vector<ActionPtr> all;
	for (const auto &[seconds, by] : steps)
		all.push_back(moveBy(seconds, by));
	return sequenceOf(std::move(all));
}

ActionPtr createXieShake()
{
	return moves({{0.04f, {10, 15}},
				  {0.08f, {-15, -10}},
				  {0.06f, {10, 15}},
				  {0.04f, {-10, -15}},
				  {0.03f, {15, 10}},
				  {0.02f, {-10, -15}}});
}

// `up` scales and mirrors the swing. With 1 the node stands at 90, -65, 50, -35, 30 and finally 0;
// changing one step means balancing another.
static ActionPtr leap(float up)
{
	return moves({{0.06f, {0, 90 * up}},
				  {0.11f, {0, -155 * up}},
				  {0.09f, {0, 115 * up}},
				  {0.07f, {0, -85 * up}},
				  {0.06f, {0, 65 * up}},
				  {0.04f, {0, -30 * up}}});
}

ActionPtr createUpShake() { return leap(1); }
ActionPtr createDownShake() { return leap(-1); }

ActionPtr createRotateShake()
{
	std::vector<ActionPtr> all;
	for (float degrees : {5.25f, -18.8f, 20.22f, -18.8f, 0.0f})
		all.push_back(rotateTo(0.1f, degrees));
	return sequenceOf(std::move(all));
}
