#include "Game/Story/StagedEffects.h"

#include "Game/Fight/Effects.h"
#include "Game/Fight/Field.h"
#include "Game/Fight/FightLayer.h"
#include "Game/tables/Rules.h"

constexpr int enemyFrontMiddle = 101;

// Six watchmen rise from a circle.
static void summonCutIn(FightLayer &screen)
{
	constexpr int first = 19060, count = 6;
	registerArmature("cutin/cutin_zhaohuan");
	auto circle = createArmatureEffect("cutin/cutin_zhaohuan");
	circle->at = *Field::placeOf(enemyFrontMiddle) - Point{0, 20};
	circle->setScale(0.8f);
	for (int i = 0; i < count; i++) {
		std::string body = "cards/" + cardBody(first + i, 0), bone = std::to_string(i + 1);
		registerArmature(body);
		auto figure = Armature::create(body);
		figure->play(0);
		circle->putOnBone(bone, figure, 0);
		circle->showDisplay(bone, 0);
	}
	screen.addEffectToFg(circle);
}

static void fireAndShake(FightLayer &screen)
{
	auto fire = std::make_shared<Particles>("particle/appearfire.plist");
	fire->at = *Field::placeOf(enemyFrontMiddle) - Point{0, 100};
	constexpr int belowEffects = -1, times = 2;
	screen.addEffectToFg(fire, belowEffects);
	screen.layer->run(
		repeat(times, sequence(moveBy(0.1f, {10, 15}), moveBy(0.2f, {-15, -10}), moveBy(0.1f, {10, 15}),
							   moveBy(0.2f, {-10, -15}), moveBy(0.1f, {15, 10}), moveBy(0.1f, {-10, -15}))));
}

StagedEffect stagedEffect(const std::string &name)
{
	if (name == "summonCutIn")
		return summonCutIn;
	if (name == "fireAndShake")
		return fireAndShake;
	throw std::runtime_error("nothing is called \"" + name + "\"");
}
