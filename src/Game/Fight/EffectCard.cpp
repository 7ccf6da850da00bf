/*
 * Counts how often each lasting effect has come and shows one armature from the first coming to
 * the last going; ids without an armature are counted too.
 */
#include "Game/Fight/EffectCard.h"

#include "Game/Fight/BuffEffects.h"

void EffectCard::addEffect(int effectId)
{
	Lasting &effect = effects[effectId];
	if (++effect.count != 1)
		return;
	if (auto shown = createBuffEffect(effectId)) {
		node->add(shown);
		effect.shown = *shown;
	}
}

void EffectCard::removeEffect(int effectId)
{
	Lasting &effect = effects[effectId];
	// A going without a coming stays at 0, so the next coming still shows the effect.
	effect.count = std::max(0, effect.count - 1);
	if (effect.count == 0 && effect.shown)
		effect.shown->remove();
}

int EffectCard::count(int effectId) const
{
	auto found = effects.find(effectId);
	return found == effects.end() ? 0 : found->second.count;
}
