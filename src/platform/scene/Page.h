#pragma once

#include "platform/scene/Geometry.h"

#include <memory>
#include <optional>
#include <vector>

struct SDL_Surface;
struct SDL_Texture;

// One texture of the graphics card. Pages that many pictures share keep account of their free room in shelves: rows of
// one height in which pictures stand side by side.
struct Page
{
	Page(int width, int height, bool shared, bool target = false);
	~Page();
	Page(const Page &) = delete;
	Page &operator=(const Page &) = delete;

	SDL_Texture *texture = nullptr; // none without a renderer
	int width, height;
	bool hasWhite = false; // a white square in the upper left corner, for plain colours

	// Finds room; nothing when the page is full.
	std::optional<Rect> take(int width, int height);
	void giveBack(const Rect &room);

	// Puts pixels (RGBA, already multiplied by their alpha) at a place.
	void upload(const Rect &where, const void *pixels, int pitch);

private:
	struct Span
	{
		int x, width;
	};
	struct Shelf
	{
		int y, height;
		std::vector<Span> free;
	};
	void count(long pixels); // that are taken, or given back

	std::vector<Shelf> shelves;
	int filled = 0;	  // height that shelves take up
	size_t taken = 0; // bytes
};

// A place on a page that is given back when nobody uses it any more.
struct Room
{
	Room(std::shared_ptr<Page> page, Rect rect) : page(std::move(page)), rect(rect) {}
	~Room() { page->giveBack(rect); }
	Room(const Room &) = delete;
	Room &operator=(const Room &) = delete;

	std::shared_ptr<Page> page;
	Rect rect; // with a border of one pixel on every side
};

// Copies a part of a surface (RGBA, multiplied by alpha) to a page that has room for it. Large parts get their own.
// What it gives is the part's place, without the border.
struct Stored
{
	std::shared_ptr<Page> page;
	std::shared_ptr<const void> room;
	Rect source;
};
Stored storePixels(SDL_Surface *surface, const Rect &part);

// The next shared page, made ahead: drivers fill a page with zeros, which can take most of a frame.
bool pageIsReady();
void preparePage();

// What pictures and letters fill of all pages. Shared pages stay as long as one of theirs is used, and their free room
// is filled again: so this is what tells whether too many are kept.
size_t pictureBytes();

// Gives shared pages back on which nothing is left.
void forgetEmptyPages();

// Forgets the shared pages; those still in use stay alive with their pictures.
void forgetPages();
