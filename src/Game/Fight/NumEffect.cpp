#include "Game/Fight/NumEffect.h"

#include "Game/Fight/BuffEffects.h"
#include "Game/Fight/Effects.h"
#include "Game/Fight/FightCard.h"
#include "Game/Fight/FightLayer.h"

std::shared_ptr<VogNumLabel> createNumLable(const std::string &fontImage, int64_t value)
{
	constexpr int plus = 10, minus = 11;
	auto label = std::make_shared<VogNumLabel>(fontImage);
	label->addNum(value > 0 ? minus : plus);
	for (char digit : std::to_string(std::abs(value)))
		label->addNum(digit - '0');
	label->setScale(0.8f);
	return label;
}

static void popUp(const std::shared_ptr<Armature> &effect, FightCard &card)
{
	if (!effect)
		return;
	constexpr int aboveEffects = 10;
	leaveAtEnd(*effect);
	effect->at = card.getPosition() + Point{0, 10};
	card.m_fightLayer.addEffectToFg(effect, aboveEffects);
}

void createNumEffect(int flags, int value, FightCard &card)
{
	bool critical = flags & FS_V_BAOJI;
	if (flags & FS_V_SHANBI) {
		popUp(createBuffEffect(EFFECT_SHANBI), card);
	} else if (auto effect = createBuffEffect(critical ? EFFECT_NUMBER_BAOJI : EFFECT_NUMBER)) {
		const char *font = value < 0 ? "num_3" : critical ? "num_2" : "num_1";
		effect->putOnBone("shuzi", createNumLable("NumberEffect/" + std::string(font) + ".png", value));
		effect->showDisplay("shuzi", 0);
		popUp(effect, card);
	}
	if (flags & FS_V_GEDANG)
		popUp(createBuffEffect(EFFECT_GEDANG), card);
}
