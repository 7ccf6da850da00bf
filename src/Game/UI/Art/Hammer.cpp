/*
 * Plays the blow in two stages: an effect starts at the "cardBoard" widget, and blowLands seconds
 * later the letters and the rising text follow. Both forms of flashWord take their effect from one
 * helper, which fixes place and depth, so they differ only in how the word gets onto "Layer1".
 */
#include "Game/UI/Art/Hammer.h"

#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/BaseForm.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"

constexpr int hammerZ = 9;

static Armature &letters(Node &layer, bool counted = true)
{
	return flashArmature(layer, "UIRes/effect_C5/effect_C5", counted, {VogWinCenterX(), VogWinCenterY()}, hammerZ);
}

Armature &flashWord(Node &layer, int word, int count)
{
	Armature &effect = letters(layer, count > 0);
	effect.showDisplay("Layer1", word);
	// Displays start at 0: a count of 3 shows display 2, while 9 is held at 5 and shows display 4.
	effect.showDisplay("Layer2", std::clamp(count, 1, 5) - 1);
	return effect;
}

void flashWord(Node &layer, const std::string &picture, int count)
{
	Armature &effect = letters(layer);
	effect.putOnBone("Layer1", std::make_shared<Image>(picture), 1);
	effect.showDisplay("Layer1", 1);
	effect.showDisplay("Layer2", std::clamp(count, 1, 5) - 1);
}

void strikeHammer(BaseForm &screen, int levels, const std::string &gains)
{
	Rect plate = screen.widget("cardBoard").windowRect();
	flashArmature(*screen.layer, "UIRes/effect_C2_1/effect_C2_1", 0, {plate.x, plate.y}, hammerZ);
	// The text is captured by value because the caller's string may be gone when the timer fires.
	screen.after(blowLands, [&screen, levels, gains] {
		flashWord(*screen.layer, levels > 1 ? 0 : 1, levels);
		constexpr float abovePower = 75; // what the partners' power gained rises at the same time
		if (!gains.empty())
			addNumEffect(*screen.layer, gains, Point{VogWinCenterX(), VogWinCenterY() + abovePower});
	});
}
