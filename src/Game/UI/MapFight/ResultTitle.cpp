/*
 * Places the ribbon at the middle of a board's upper edge and, except for a defeat, rays behind
 * the board.
 */
#include "Game/UI/MapFight/ResultTitle.h"

#include "Game/UI/Art/AddArmature.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Widget.h"

Armature &addResultTitle(Widget &board, ResultTitle title, float above)
{
	Rect own = board.ownRect();
	Point top{own.x + own.width / 2, own.y + own.height + above};
	if (board.childrenFromCorner)
		top = {board.size.width / 2, board.size.height + above};
	Armature &ribbon = addArmature(board, "UIRes/effect_zhandou/effect_zhandou", int(title), top);
	if (getSceenProportion() <= SceenProportion_PAD)
		ribbon.setScale(0.8f);
	if (title != ResultTitle::defeat) { // rays behind everything that stands there
		constexpr int rays = 5;
		// The rays belong to the board's parent, so the point is converted: a board at (100, 50)
		// with scale 0.5 and edge point (200, 300) gives (200, 200).
		Point behind = board.at + Point{own.x + own.width / 2, own.y + own.height + above} * board.scaleX;
		addArmature(*board.parent(), "UIRes/effect_zhandou/effect_zhandou", rays, behind, -2).setScale(ribbon.scaleX);
	}
	return ribbon;
}
