/*
 * Puts an art and its level into words; the art must be 0 to 2, while the level is clamped to the
 * numerals there are, from 1 up.
 */
#include "Game/UI/Lessons/ArtStage.h"

#include "Game/Cons/Words.h"
#include "Game/tables/Rules.h"

#include <algorithm>

ArtStage::ArtStage(int art, int level)
{
	static const char *const titles[] = {"无节操", "吐槽第", "腹黑第"};
	int stage = std::clamp(level, 1, int(numToChinese.size()) - 1);
	title = titles[art];
	numeral = numToChinese[size_t(stage)];
	if (std::string known = SpitNameData(art + 1, stage); !known.empty())
		name = "：" + known;
}
