#include "Game/Fight/NumEffect.h"

#include "Game/Fight/BuffEffects.h"
#include "Game/Fight/Effects.h"
#include "Game/Fight/FightCard.h"
#include "Game/Fight/FightLayer.h"

std::shared_ptr<VogNumLabel> createNumLable(const std::string &fontImage, int64_t value)
{
	auto label = std::make_shared<VogNumLabel>(fontImage);
	label->name = (value > 0 ? "-" : "+") + std::to_string(std::abs(value));
	label->setText(label->name);
	label->setScale(0.8f);
	return label;
}

// The number of a hit, never wider than a column of the field: neighbours are often hit together.
static std::shared_ptr<VogNumLabel> hitNumber(int value, bool critical)
{
	constexpr float column = 178, criticalGrowth = 1.45f;
	const char *font = value < 0 ? "num_3" : critical ? "num_2" : "num_1";
	auto label = createNumLable("NumberEffect/" + std::string(font) + ".png", value);
	float width = label->size.width * label->scaleX * (critical ? criticalGrowth : 1);
	label->setScale(label->scaleX * std::min(1.0f, column / width));
	return label;
}

static void popUp(const std::shared_ptr<Armature> &effect, const FightCard &card, Point beside = {})
{
	if (!effect)
		return;
	leaveAtEnd(*effect);
	effect->at = card.getPosition() + Point{0, 10} + beside;
	card.m_fightLayer.addNumber(effect);
}

// Nothing gained and nothing lost shows no number.
void createNumEffect(int flags, int value, const FightCard &card)
{
	constexpr Point underCritical{0, -24}, overNumber{-42, 46}; // so that number and words can all be read
	bool critical = flags & FS_V_BAOJI;
	if (flags & FS_V_SHANBI) {
		popUp(createBuffEffect(EFFECT_SHANBI), card);
	} else if (auto effect = value ? createBuffEffect(critical ? EFFECT_NUMBER_BAOJI : EFFECT_NUMBER) : nullptr) {
		effect->putOnBone("shuzi", hitNumber(value, critical), 0, critical ? underCritical : Point());
		effect->showDisplay("shuzi", 0);
		popUp(effect, card);
	}
	if (flags & FS_V_GEDANG)
		popUp(createBuffEffect(EFFECT_GEDANG), card, overNumber);
}
