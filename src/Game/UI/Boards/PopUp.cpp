/*
 * Puts a board above the open screens and shades what lies behind it. A derived form calls create
 * first, which finds the height and stops touches, and then one of show, growFrom or dropIn. These
 * differ in when the shade comes: before the board, through the callback of the growing effect, or
 * as the drop begins.
 */
#include "Game/UI/Boards/PopUp.h"

#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/GameUIManager.h"
#include "platform/scene/Stage.h"

constexpr int highestScreen = 10; // above it lie message boards and the tutorial

void PopUp::create()
{
	BaseForm::create();
	// Forms at 0, 5 and 50 give 5: the 50 is passed over, so the board stays below message boards.
	for (auto &form : GameUIManager::openForms())
		if (form->z <= highestScreen)
			z = std::max(z, form->z);
	layer->takesEveryTouch = true;
}

void PopUp::darken()
{
	if (shade > 0)
		addColorBg(layer.get(), shade);
}

Widget &PopUp::show(const std::string &layout)
{
	darken();
	return load(layout);
}

Widget &PopUp::growFrom(Point place, const std::string &layout)
{
	Widget &board = load(layout);
	UICommonAppearEffect(board, place, [this] { darken(); });
	return board;
}

Widget &PopUp::dropIn(const std::string &layout, std::function<void()> landed)
{
	if (shade > 0)
		darkenBehind(*layer, shade);
	Widget &board = load(layout);
	Point middle{VogWinCenterX(), VogWinCenterY()};
	board.anchor = {0.5f, 0.5f};
	board.at = {middle.x, VogGetWinSize().height};
	board.setScale(0);
	// Both movements take 0.4 seconds side by side, and `landed` runs after them.
	board.run(sequence(together(scaleTo(0.4f, 1, ease::bounceOut), moveTo(0.4f, middle, ease::bounceOut)),
					   call(std::move(landed))));
	return board;
}
