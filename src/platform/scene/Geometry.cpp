/*
 * Cuts rectangles and combines, inverts and builds affine maps, in which (a, b) and (c, d) are
 * where the x and y axes go.
 */
#include "platform/scene/Geometry.h"

#include <algorithm>
#include <numbers>

Rect Rect::cutTo(const Rect &other) const
{
	float left = std::max(x, other.x), bottom = std::max(y, other.y);
	float right = std::min(x + width, other.x + other.width), top = std::min(y + height, other.y + other.height);
	// Without overlap the size is zero, not negative.
	return {left, bottom, std::max(0.0f, right - left), std::max(0.0f, top - bottom)};
}

Affine Affine::operator*(const Affine &inner) const
{
	return {a * inner.a + c * inner.b, b * inner.a + d * inner.b,	  a * inner.c + c * inner.d,
			b * inner.c + d * inner.d, a * inner.x + c * inner.y + x, b * inner.x + d * inner.y + y};
}

Affine Affine::inverse() const
{
	float area = a * d - b * c;
	// A map that flattens everything can't be undone; the zeros send each point to the origin.
	if (area == 0)
		return {0, 0, 0, 0, 0, 0};
	return {d / area, -b / area, -c / area, a / area, (c * y - d * x) / area, (b * x - a * y) / area};
}

Affine Affine::placed(Point at, float degrees, float scaleX, float scaleY)
{
	if (degrees == 0)
		return {scaleX, 0, 0, scaleY, at.x, at.y};
	// With y up, positive angles turn anticlockwise, hence the minus: 90 degrees send (1, 0) to
	// (0, -1).
	float angle = -degrees * std::numbers::pi_v<float> / 180, cosine = std::cos(angle), sine = std::sin(angle);
	return {cosine * scaleX, sine * scaleX, -sine * scaleY, cosine * scaleY, at.x, at.y};
}
