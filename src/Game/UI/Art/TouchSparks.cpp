/*
 * Adds one layer to the main scene, found again by its tag so that a second call returns at once,
 * and starts two particle effects in it at each touch.
 */
#include "Game/UI/Art/TouchSparks.h"

#include "platform/armature/Particles.h"
#include "platform/scene/Stage.h"

constexpr int touchEffectTag = 100101;

void createTouchEffectLayer()
{
	Node &scene = VogGetMainScene();
	if (scene.childByTag(touchEffectTag))
		return;
	auto layer = std::make_shared<Node>();
	layer->tag = touchEffectTag;
	scene.add(layer, 9999);
	stage().touches.observe(layer->owner(), [sparks = layer.get()](Point where) {
		for (const char *file : {"particle/dianjihuan.plist", "particle/dianjiban.plist"})
			sparks->make<Particles>(file).at = where;
	});
}
