/*
 * Maps names from stage scripts to effects on the battle screen. stagedEffect() only looks up the
 * function and the armatures it will show; the function itself runs later with the FightLayer it
 * is given.
 */
#include "Game/Story/StagedEffects.h"

#include "Game/Fight/Effects.h"
#include "Game/Fight/Field.h"
#include "Game/Fight/FightLayer.h"
#include "Game/tables/Rules.h"

constexpr int enemyFrontMiddle = 101;

static const char *const circleOfLight = "cutin/cutin_zhaohuan";

// Used both for the list of armatures and for the showing, so what is announced and what is loaded
// can't differ. The cards are 19060 to 19065.
static std::vector<std::string> watchmen()
{
	constexpr int first = 19060, count = 6;
	std::vector<std::string> bodies;
	for (int i = 0; i < count; i++)
		bodies.push_back("cards/" + cardBody(first + i, 0));
	return bodies;
}

// Six watchmen rise from a circle, one after the other: its movement shows each in his turn.
static void summonCutIn(FightLayer &screen)
{
	auto circle = createArmatureEffect(circleOfLight);
	if (!circle)
		return;
	circle->at = *Field::placeOf(enemyFrontMiddle) - Point{0, 20};
	circle->setScale(0.8f);
	int place = 0;
	for (const std::string &body : watchmen()) {
		auto figure = loadArmature(body);
		figure->play(0);
		// The bones of the circle are named "1" to "6"; the count is raised before it is used, so
		// the first figure goes on "1".
		circle->putOnBone(std::to_string(++place), figure, 0);
	}
	screen.addEffectToFg(circle);
}

static void fireAndShake(FightLayer &screen)
{
	auto fire = std::make_shared<Particles>("particle/appearfire.plist");
	fire->at = *Field::placeOf(enemyFrontMiddle) - Point{0, 100};
	constexpr int belowEffects = -1, times = 2;
	screen.addEffectToFg(fire, belowEffects);
	// The moves of one round add up to zero, so the layer stands in its old place after both
	// rounds, 1.6 seconds in all.
	screen.layer->run(
		repeat(times, sequence(moveBy(0.1f, {10, 15}), moveBy(0.2f, {-15, -10}), moveBy(0.1f, {10, 15}),
							   moveBy(0.2f, {-10, -15}), moveBy(0.1f, {15, 10}), moveBy(0.1f, {-10, -15}))));
}

StagedEffect stagedEffect(const std::string &name)
{
	if (name == "summonCutIn") {
		auto shown = watchmen();
		shown.push_back(circleOfLight);
		return {summonCutIn, shown};
	}
	// The list names armatures only; the fire is a particle system and so is not in it.
	if (name == "fireAndShake")
		return {fireAndShake, {}};
	throw std::runtime_error("nothing is called \"" + name + "\"");
}
