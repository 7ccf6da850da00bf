/*
 * Darkens the window except for some holes and puts a frame round each. open() stores the holes,
 * sorted for the sweep in draw().
 */
#include "Game/UI/Guide/GuideShade.h"

#include "platform/scene/Canvas.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

#include <algorithm>
#include <set>

void GuideShade::open(const std::vector<Rect> &newHoles)
{
	// Called every frame by the overlay, so unchanged holes keep their frames. A shade that isn't
	// dark takes no holes.
	if (holes == newHoles || !dark)
		return;
	holes = newHoles;
	std::ranges::sort(holes, {}, &Rect::x);
	removeChildren();
	for (const Rect &hole : holes) {
		constexpr float rim = 5;
		auto &frame = make<Sprite>("guide/focusBoard.png");
		frame.resize({hole.width + 2 * rim, hole.height + 2 * rim});
		frame.anchor = {0, 0};
		frame.at = {hole.x - rim, hole.y - rim};
	}
}

// In bands, from one edge of a hole to the next.
void GuideShade::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (!dark)
		return;
	auto [width, height] = VogGetWinSize();
	std::set<float> edges{0, height};
	for (const Rect &hole : holes)
		for (float edge : {hole.y, hole.y + hole.height})
			edges.insert(std::clamp(edge, 0.0f, height));
	// A hole from 200 to 260 in a window 960 high gives the bands 0 to 200, 200 to 260 and 260 to
	// 960; only the middle one is interrupted.
	for (auto low = edges.begin(), high = std::next(low); high != edges.end(); low = high++) {
		float x = 0;
		auto fillTo = [&](float end) {
			if (end > x)
				canvas.fill({x, *low, end - x, *high - *low}, matrix, ink.with({0, 0, 0}, 180));
		};
		for (const Rect &hole : holes)
			if (hole.y <= *low && hole.y + hole.height >= *high) {
				fillTo(hole.x);
				// The maximum keeps overlapping holes from moving the sweep back to the left.
				x = std::max(x, hole.x + hole.width);
			}
		fillTo(width);
	}
}
