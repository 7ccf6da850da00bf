/*
 * Packs pictures into textures and keeps account of the room and bytes they take. storePixels is
 * the way in: a large part gets a page of its own, a smaller one goes with a border to the first
 * shared page where take finds room, or else to the spare page, which is made on the spot if none
 * was prepared. The Room handed out with a shared place holds the page and calls giveBack when its
 * last owner lets go. Both directions pass through count, which feeds the total over all pages.
 */
#include "platform/scene/Page.h"

#include "platform/scene/Stage.h"

#include <SDL.h>

#include <algorithm>
#include <utility>

// On smaller pages the letters of a text would lie on several, and each change of page is a call of the renderer.
constexpr int sharedSide = 2048, largestShared = 1024;

// Light is added up on textures whose colours are already multiplied by alpha; with an alpha of 0 it is pure light.
static SDL_BlendMode overlay()
{
	static const SDL_BlendMode mode =
		SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
								   SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
	return mode;
}

static size_t takenBytes = 0; // on all pages

size_t pictureBytes() { return takenBytes; }

// Without a renderer the page has no texture, but its shelves and byte counts work as usual. A
// shared page counts only what is taken from it, one of its own counts its whole area at once.
Page::Page(int width, int height, bool shared, bool target) : width(width), height(height)
{
	SDL_Renderer *renderer = hasStage() ? stage().renderer : nullptr;
	if (renderer) {
		texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32,
									target ? SDL_TEXTUREACCESS_TARGET : SDL_TEXTUREACCESS_STATIC, width, height);
		SDL_SetTextureBlendMode(texture, overlay());
		SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
	}
	if (!shared) {
		count(long(width) * height);
		return;
	}
	std::vector<uint8_t> white(8 * 8 * 4, 255);
	// The first take on an empty page lands at 0, 0, where the upload puts the white square. No
	// Room is made for it, so the first shelf never becomes wholly free.
	take(8, 8);
	upload({0, 0, 8, 8}, white.data(), 8 * 4);
	hasWhite = true;
}

Page::~Page()
{
	takenBytes -= taken;
	if (texture && hasStage() && stage().renderer)
		SDL_DestroyTexture(texture);
}

void Page::count(long pixels)
{
	// A negative count wraps round in size_t and so subtracts.
	taken += pixels * 4;
	takenBytes += pixels * 4;
}

void Page::upload(const Rect &where, const void *pixels, int pitch)
{
	if (!texture)
		return;
	SDL_Rect area{int(where.x), int(where.y), int(where.width), int(where.height)};
	SDL_UpdateTexture(texture, &area, pixels, pitch);
}

std::optional<Rect> Page::take(int wide, int high)
{
	Shelf *best = nullptr;
	// Picks the lowest shelf that is high enough and has a wide enough gap. A shelf in use mustn't
	// be much higher than needed: for a height of 20 it may have up to 20 * 5 / 4 + 8 = 33. An
	// empty one may have any height.
	for (Shelf &shelf : shelves) {
		bool empty = shelf.free.size() == 1 && shelf.free[0].width == width;
		if (shelf.height < high || (!empty && shelf.height > high * 5 / 4 + 8) ||
			(best && best->height <= shelf.height))
			continue;
		if (std::any_of(shelf.free.begin(), shelf.free.end(), [wide](const Span &span) { return span.width >= wide; }))
			best = &shelf;
	}
	if (!best) {
		// New shelves are rounded up to multiples of 8, so that similar heights can share them: 21
		// becomes 24, or less if the page ends before.
		int tall = std::min((high + 7) / 8 * 8, height - filled);
		if (tall < high || wide > width)
			return {};
		shelves.push_back({filled, tall, {{0, width}}});
		filled += tall;
		best = &shelves.back();
	}
	auto span = std::find_if(best->free.begin(), best->free.end(), [wide](const Span &s) { return s.width >= wide; });
	Rect found{float(span->x), float(best->y), float(wide), float(high)};
	span->x += wide;
	span->width -= wide;
	if (span->width == 0)
		best->free.erase(span);
	count(long(wide) * high);
	return found;
}

void Page::giveBack(const Rect &room)
{
	auto shelf = std::find_if(shelves.begin(), shelves.end(), [&](const Shelf &s) { return s.y == int(room.y); });
	if (shelf == shelves.end())
		return;
	count(-long(room.width) * long(room.height));
	auto &free = shelf->free;
	Span span{int(room.x), int(room.width)};
	// Free spans stay sorted by x, and neighbours that touch are joined. With {0, 10} and {30, 70}
	// free, giving back {10, 20} makes {10, 90} and then {0, 100}. A wholly free shelf is
	// therefore one span as wide as the page, which is how take and the loop below know it.
	auto next = std::find_if(free.begin(), free.end(), [&](const Span &other) { return other.x > span.x; });
	next = free.insert(next, span);
	if (next + 1 != free.end() && next->x + next->width == (next + 1)->x) {
		next->width += (next + 1)->width;
		free.erase(next + 1);
	}
	if (next != free.begin() && (next - 1)->x + (next - 1)->width == next->x) {
		(next - 1)->width += next->width;
		free.erase(next);
	}
	// Only shelves at the end can go, as new ones begin at filled. An empty one further up waits
	// for take.
	while (!shelves.empty() && shelves.back().free.size() == 1 && shelves.back().free[0].width == width) {
		filled -= shelves.back().height;
		shelves.pop_back();
	}
}

static std::vector<std::shared_ptr<Page>> &sharedPages()
{
	static std::vector<std::shared_ptr<Page>> pages;
	return pages;
}

static std::shared_ptr<Page> spare;

bool pageIsReady() { return spare != nullptr; }

void preparePage() { spare = std::make_shared<Page>(sharedSide, sharedSide, true); }

void forgetEmptyPages()
{
	// A count of 1 means that only this list holds the page; each Room on it would add one.
	std::erase_if(sharedPages(), [](const auto &page) { return page.use_count() == 1; });
}

void forgetPages()
{
	sharedPages().clear();
	spare = nullptr;
}

// The part with its outermost pixels repeated once on every side, so that smoothing at its edge finds its own colour.
static std::vector<uint32_t> withBorder(SDL_Surface *surface, const Rect &part)
{
	int wide = int(part.width), high = int(part.height);
	std::vector<uint32_t> pixels(size_t(wide + 2) * (high + 2));
	for (int y = -1; y <= high; y++) {
		// Clamping repeats the first and last row: y = -1 reads row 0 again. The part needs at
		// least one pixel and must lie within the surface, which isn't checked here.
		int row = int(part.y) + std::clamp(y, 0, high - 1);
		auto *from =
			reinterpret_cast<const uint32_t *>(static_cast<const uint8_t *>(surface->pixels) + row * surface->pitch);
		uint32_t *to = &pixels[size_t(y + 1) * (wide + 2)];
		std::copy_n(from + int(part.x), wide, to + 1);
		to[0] = to[1];
		to[wide + 1] = to[wide];
	}
	return pixels;
}

Stored storePixels(SDL_Surface *surface, const Rect &part)
{
	int wide = int(part.width), high = int(part.height);
	if (wide > largestShared || high > largestShared) {
		auto page = std::make_shared<Page>(wide, high, false);
		auto *first = static_cast<const uint8_t *>(surface->pixels) + int(part.y) * surface->pitch + int(part.x) * 4;
		page->upload({0, 0, part.width, part.height}, first, surface->pitch);
		return {page, nullptr, {0, 0, part.width, part.height}};
	}
	std::optional<Rect> place;
	std::shared_ptr<Page> page;
	for (auto &candidate : sharedPages()) {
		if ((place = candidate->take(wide + 2, high + 2))) {
			page = candidate;
			break;
		}
	}
	if (!place) {
		if (!spare)
			preparePage();
		page = std::exchange(spare, nullptr);
		sharedPages().push_back(page);
		// This can't fail: with its border a part is at most 1026 a side, and a new page has 2048
		// less the shelf of the white square.
		place = page->take(wide + 2, high + 2);
	}
	if (page->texture)
		page->upload(*place, withBorder(surface, part).data(), (wide + 2) * 4);
	return {page, std::make_shared<Room>(page, *place), {place->x + 1, place->y + 1, part.width, part.height}};
}
