/*
 * Carries out the steps that concern the field as a whole, each entirely in startCmd. They read
 * the user, partners and targets from the skill at that moment and pass effects to the field,
 * which shows them from then on.
 */
#include "Game/skill/FieldRuners.h"

#include "engine/SoundManager.h"
#include "Game/Fight/Field.h"
#include "Game/Fight/FightLayer.h"
#include "Game/Fight/NumEffect.h"
#include "platform/scene/Stage.h"

void SkillSound::startCmd() { SoundManager::playEffect(file); }

void SkillCreateEffect::startCmd()
{
	Size window = VogGetWinSize();
	FightCard *user = skill.user();
	// Without a user the effect is placed as for the player's own side.
	bool own = !user || user->isOwn();
	auto shown = createEffect(effect);
	shown->at = Field::center();
	if (place == EffectPlace::topright)
		shown->at = {window.width, window.height};
	if (place == EffectPlace::edge) {
		// Only the height changes, so the effect stays in the middle of the edge; at the top it is
		// turned half round.
		shown->at.y = own ? 0 : window.height;
		shown->rotation = own ? 0 : 180;
	}
	if (place == EffectPlace::ground)
		skill.field().addEffectToBg(shown);
	else
		skill.field().addEffectToFg(shown);
}

void SkillZongShangHai::startCmd()
{
	constexpr int aboveAll = 99;
	// Summed in 64 bits, so that many large hits together don't overflow.
	int64_t total = 0;
	for (const SkillTarget &target : skill.command()->enemies)
		total += target.m_value;
	auto effect = createArmatureEffect("NumberEffect/fonteffects", "zongshanghai");
	effect->putOnBone("shuzi", createNumLable("NumberEffect/num_1.png", total), 0);
	effect->at = Field::center();
	skill.field().addEffectToFg(effect, aboveAll);
}

void SkillBlackBack::startCmd()
{
	if (on)
		skill.field().darken();
	else
		skill.field().lighten();
}

void SkillUpZorder::startCmd()
{
	// Targets whose cards are gone are passed over.
	for (const SkillTarget &target : skill.command()->enemies)
		if (FightCard *card = skill.field().getFightCardById(target.m_pos))
			card->upZorder();
	for (FightCard *partner : skill.partners())
		partner->upZorder();
	if (FightCard *user = skill.user())
		user->upZorder();
}
