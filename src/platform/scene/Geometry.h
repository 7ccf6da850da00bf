#pragma once

#include <cmath>
#include <cstdint>

// Points on a window that is always 640 wide; the origin is the lower left corner and y goes up.
struct Point
{
	float x = 0, y = 0;

	Point operator+(Point other) const { return {x + other.x, y + other.y}; }
	Point operator-(Point other) const { return {x - other.x, y - other.y}; }
	Point operator*(float factor) const { return {x * factor, y * factor}; }
	bool operator==(const Point &) const = default;
};

inline float distance(Point from, Point to) { return std::hypot(to.x - from.x, to.y - from.y); }

struct Size
{
	float width = 0, height = 0;

	bool operator==(const Size &) const = default;
};

struct Rect
{
	float x = 0, y = 0, width = 0, height = 0;

	bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height; }
	Rect cutTo(const Rect &other) const;
	bool operator==(const Rect &) const = default;
};

struct Color
{
	uint8_t r = 255, g = 255, b = 255;

	// How bright it looks, 0 to 255.
	uint8_t light() const { return uint8_t((r * 30 + g * 59 + b * 11) / 100); }
	Color withoutColor() const { return {light(), light(), light()}; }
	bool operator==(const Color &) const = default;
};

// A colour written as 0xRRGGBB.
constexpr Color rgb(uint32_t code) { return {uint8_t(code >> 16), uint8_t(code >> 8), uint8_t(code)}; }

// Where a node's own points lie in the window: a turn, a stretch and a shift in one.
struct Affine
{
	float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

	Point operator*(Point p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
	Affine operator*(const Affine &inner) const;
	Affine moved(Point by) const { return {a, b, c, d, a * by.x + c * by.y + x, b * by.x + d * by.y + y}; }
	Affine inverse() const;
	bool upright() const { return b == 0 && c == 0; }

	// Scaled first, then turned clockwise by degrees, then put at the place.
	static Affine placed(Point at, float degrees, float scaleX, float scaleY);
};
