#pragma once

#include "platform/scene/Node.h"

#include <vector>

// Darkness over the whole window, but for holes with a frame round them; or, `dark` not being wanted, nothing at all.
class GuideShade : public Node
{
public:
	explicit GuideShade(bool dark) : dark(dark) {}

	void open(const std::vector<Rect> &newHoles);
	void draw(Canvas &canvas, const Affine &matrix, const Ink &ink) override;

private:
	bool dark;
	std::vector<Rect> holes; // from left to right
};
