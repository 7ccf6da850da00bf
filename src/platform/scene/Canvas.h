#pragma once

#include "platform/scene/Picture.h"

#include <SDL_render.h>

#include <vector>

// What colours a drawing: tint, opacity, and whether its light is added to what lies below.
struct Ink
{
	Color tint;
	float opacity = 1; // 0 to 1
	bool add = false;

	Ink with(Color inner, int innerOpacity) const;
};

// Takes rectangles of pictures and hands them to the renderer in as few calls as their textures allow. Without a
// renderer it only counts them, so that a whole battle can be played without a window.
class Canvas
{
public:
	explicit Canvas(SDL_Renderer *renderer = nullptr) : renderer(renderer) {}

	// Points to pixels: the scale, and the height of the window in points.
	void begin(float scale, float height);
	void end();

	// Draws the picture into a rectangle of the node's own space; nine-slices keep their margins.
	void picture(const Picture &picture, const Rect &where, const Affine &matrix, const Ink &ink);

	// Draws a part of a page; `source` in pixels from its upper left corner.
	void part(const std::shared_ptr<Page> &page, const Rect &source, const Rect &where, const Affine &matrix,
			  const Ink &ink);

	void fill(const Rect &where, const Affine &matrix, const Ink &ink);

	// From now on only what lies in the rectangle (in window points) is drawn; clips lie within each other.
	void pushClip(const Rect &window);
	void popClip();
	bool outside(const Rect &window) const; // nothing of it would be seen

	// Draws into a picture of that size (points) until `endPicture`, which gives it.
	void beginPicture(Size size);
	PicturePtr endPicture();

	int calls = 0, quads = 0; // of the last frame

private:
	void flush();
	void applyClip();

	SDL_Renderer *renderer;
	Page *current = nullptr;
	std::vector<SDL_Vertex> vertices;
	std::vector<int> indices;
	std::vector<Rect> clips;
	float scale = 1, width = 640, height = 960;

	struct Target
	{
		std::shared_ptr<Page> page;
		Size size;
		float width, height; // to go back to
		std::vector<Rect> clips;
	};
	std::vector<Target> targets;
};
