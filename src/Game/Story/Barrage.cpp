/*
 * Sends a label from beyond the right edge to beyond the left one, where it removes itself.
 */
#include "Game/Story/Barrage.h"

#include "platform/base/Random.h"
#include "platform/scene/Label.h"
#include "platform/scene/Stage.h"

void createBarrage(const std::string &text)
{
	constexpr int aboveScreens = 9999;
	Size window = VogGetWinSize();
	auto line = std::make_shared<Label>(text, 35.0f);
	line->setOutline(2);
	line->anchor = {0, 0.5f};
	float width = line->textSize().width, way = window.width + width + 40;
	line->at = {window.width + 20, randomBetween(window.height / 2, window.height - 30)};
	// The time grows with the way, so long lines are no faster: 10 gives 300 units a second, 30
	// gives 100.
	line->run(sequence(moveBy(float(randomBetween(10, 30)) * way / 3000, {-way, 0}), removeSelf()));
	VogGetMainScene().add(line, aboveScreens);
}
