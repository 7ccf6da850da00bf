/*
 * Opens a font file at one pixel size with SDL_ttf and gives the widths of letters and their white
 * pixels with the bounds of the ink. Files are mapped into memory once and shared by all sizes
 * opened from them. One lock guards opening, closing and the table of files; measuring and drawing
 * take none, and drawing changes the font's outline for a while, so two threads must not use one
 * object at once.
 */
#include "platform/scene/Font.h"

#include "platform/base/Log.h"

#include <SDL.h>
#include <SDL_ttf.h>

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <map>
#include <mutex>
#include <string_view>

// The library lets several threads draw, but only one at a time open and close fonts.
static std::mutex opening;

// A font file in memory, for the whole run. Only what is used of its thousands of letters is read.
static std::string_view mapped(const std::string &path)
{
	// The caller must hold `opening`, which guards this table too. Mappings are not undone, so the
	// views stay valid.
	static std::map<std::string, std::string_view> files;
	auto [place, fresh] = files.try_emplace(path);
	// A file that failed stays here as an empty view and is not tried again.
	if (!fresh)
		return place->second;
	int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
	struct stat facts{};
	if (file >= 0 && fstat(file, &facts) == 0 && facts.st_size > 0) {
		void *bytes = mmap(nullptr, size_t(facts.st_size), PROT_READ, MAP_PRIVATE, file, 0);
		if (bytes != MAP_FAILED)
			place->second = {static_cast<const char *>(bytes), size_t(facts.st_size)};
	}
	// The mapping outlives the descriptor.
	if (file >= 0)
		close(file);
	return place->second;
}

static int measured(TTF_Font *font, char32_t letter)
{
	int advance = 0;
	TTF_GlyphMetrics32(font, letter, nullptr, nullptr, nullptr, nullptr, &advance);
	return advance;
}

Font::Font(const std::string &path, int size)
{
	std::lock_guard guard(opening);
	if (!TTF_WasInit())
		TTF_Init();
	std::string_view bytes = mapped(path);
	if (!bytes.empty())
		handle = TTF_OpenFontRW(SDL_RWFromConstMem(bytes.data(), int(bytes.size())), 1, size);
	if (!handle) {
		logOnce("no font " + path);
		return;
	}
	TTF_SetFontHinting(handle, TTF_HINTING_LIGHT);
	// One ideograph is measured for the whole range that `advance` answers with it.
	wide = measured(handle, U'一');
}

Font::~Font()
{
	std::lock_guard guard(opening);
	if (handle)
		TTF_CloseFont(handle);
}

bool Font::has(char32_t letter) const { return handle && TTF_GlyphIsProvided32(handle, letter); }

int Font::advance(char32_t letter) const
{
	if (letter >= U'一' && letter <= U'龥') // to measure one, its outline would have to be read
		return wide;
	return handle ? measured(handle, letter) : 0;
}

// White times alpha is alpha itself, so it is copied into the colours: 128 gives 128 four times.
static void multiply(SDL_Surface &surface)
{
	for (int y = 0; y < surface.h; y++) {
		auto *pixel = static_cast<uint8_t *>(surface.pixels) + y * surface.pitch;
		for (int x = 0; x < surface.w; x++, pixel += 4)
			pixel[0] = pixel[1] = pixel[2] = pixel[3];
	}
}

// The smallest rectangle that holds all that is drawn.
static SDL_Rect inkedPart(const SDL_Surface &surface)
{
	// Starts inside out, so that the first inked pixel sets all four edges; `right` stays -1 when
	// there is none.
	int left = surface.w, right = -1, top = surface.h, bottom = -1;
	for (int y = 0; y < surface.h; y++) {
		auto *pixel = static_cast<const uint8_t *>(surface.pixels) + y * surface.pitch;
		for (int x = 0; x < surface.w; x++)
			if (pixel[x * 4 + 3]) {
				left = std::min(left, x), right = std::max(right, x);
				top = std::min(top, y), bottom = std::max(bottom, y);
			}
	}
	return right < 0 ? SDL_Rect{} : SDL_Rect{left, top, right - left + 1, bottom - top + 1};
}

Inked Font::draw(char32_t letter, int rim) const
{
	if (!handle)
		return {};
	int smallest = 0;
	TTF_SetFontOutline(handle, 0);
	// Measured before the rim is set, because the offset below adds the rim itself.
	TTF_GlyphMetrics32(handle, letter, &smallest, nullptr, nullptr, nullptr, nullptr);
	int ascent = TTF_FontAscent(handle);
	TTF_SetFontOutline(handle, rim);
	std::shared_ptr<SDL_Surface> drawn(TTF_RenderGlyph32_Blended(handle, letter, {255, 255, 255, 255}),
									   SDL_FreeSurface);
	// Put back so that `advance` goes on measuring the plain letter.
	TTF_SetFontOutline(handle, 0);
	if (drawn)
		drawn.reset(SDL_ConvertSurfaceFormat(drawn.get(), SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface);
	if (!drawn)
		return {};
	multiply(*drawn);
	SDL_Rect box = inkedPart(*drawn);
	if (box.w == 0)
		return {};
	// The base line lies at row ascent + rim: with 40 and 2, ink from row 12 that is 30 high gives
	// 42 - 12 - 30 = 0 and stands right on it.
	return {drawn,
			{float(box.x), float(box.y), float(box.w), float(box.h)},
			{float(box.x + std::min(0, smallest) - rim), float(ascent + rim - box.y - box.h)}};
}
