#pragma once

#include "platform/armature/Armature.h"

#include <map>

// The lasting effects on one card. An effect that came twice has to go twice.
class EffectCard
{
public:
	void addEffect(int effectId);
	void removeEffect(int effectId);
	int count(int effectId) const;

	std::shared_ptr<Node> node = std::make_shared<Node>(); // stands on the card's frame

private:
	struct Lasting
	{
		int count = 0;
		Ref<Armature> shown;
	};
	std::map<int, Lasting> effects;
};
