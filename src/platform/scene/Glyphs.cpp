#include "platform/scene/Glyphs.h"

#include "platform/base/Log.h"
#include "platform/native/Files.h"
#include "platform/scene/Page.h"
#include "platform/scene/Stage.h"

#include <SDL.h>
#include <SDL_ttf.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <unordered_map>

namespace {
struct Font
{
	TTF_Font *handle = nullptr;
	std::unordered_map<uint64_t, Glyph> glyphs; // by letter and rim
};

std::map<std::pair<std::string, int>, Font> fonts; // by file and size in pixels

const char *const standardFont = "fzpww.ttf", *const otherFont = "FZShaoEr.ttf";

std::string fontFile(const std::string &name)
{
	if (name.starts_with("FZShaoEr"))
		return otherFont;
	if (!name.starts_with("fzpww"))
		logOnce("no font " + name);
	return standardFont;
}

Font &openFont(const std::string &file, int pixels)
{
	auto [place, fresh] = fonts.try_emplace({file, pixels});
	Font &font = place->second;
	if (!fresh)
		return font;
	if (!TTF_WasInit())
		TTF_Init();
	font.handle = TTF_OpenFont(VogGetFullPath(file).c_str(), pixels);
	if (font.handle)
		TTF_SetFontHinting(font.handle, TTF_HINTING_LIGHT);
	else
		logOnce(file + ": " + TTF_GetError());
	return font;
}

void multiply(SDL_Surface &surface)
{
	for (int y = 0; y < surface.h; y++) {
		auto *pixel = static_cast<uint8_t *>(surface.pixels) + y * surface.pitch;
		for (int x = 0; x < surface.w; x++, pixel += 4)
			pixel[0] = pixel[1] = pixel[2] = pixel[3];
	}
}

// The smallest rectangle that holds all that is drawn.
SDL_Rect inked(const SDL_Surface &surface)
{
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

void drawLetter(Glyph &glyph, TTF_Font *font, char32_t letter, int rim, float scale)
{
	int smallest = 0;
	TTF_SetFontOutline(font, 0);
	TTF_GlyphMetrics32(font, letter, &smallest, nullptr, nullptr, nullptr, nullptr);
	int ascent = TTF_FontAscent(font);
	TTF_SetFontOutline(font, rim);
	std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> drawn(
		TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255}), SDL_FreeSurface);
	TTF_SetFontOutline(font, 0);
	if (!drawn)
		return;
	drawn.reset(SDL_ConvertSurfaceFormat(drawn.get(), SDL_PIXELFORMAT_RGBA32, 0));
	multiply(*drawn);
	SDL_Rect box = inked(*drawn);
	if (box.w == 0)
		return;
	Stored stored = storePixels(drawn.get(), {float(box.x), float(box.y), float(box.w), float(box.h)});
	glyph.page = stored.page;
	glyph.room = stored.room;
	glyph.source = stored.source;
	float left = float(box.x + std::min(0, smallest) - rim), bottom = float(ascent + rim - box.y - box.h);
	glyph.where = {left / scale, bottom / scale, box.w / scale, box.h / scale};
}
}

const Glyph &Glyphs::get(const std::string &fontName, float size, char32_t letter, float rim)
{
	float scale = stage().pixelScale;
	int pixels = std::clamp(int(std::lround(size * scale)), 4, 600), rimPixels = int(std::lround(rim * scale));
	if (rim > 0)
		rimPixels = std::max(1, rimPixels);
	std::string file = fontFile(fontName);
	Font &font = openFont(file, pixels);
	auto [place, fresh] = font.glyphs.try_emplace(uint64_t(letter) << 8 | uint64_t(rimPixels));
	Glyph &glyph = place->second;
	if (!fresh || !font.handle)
		return glyph;
	TTF_Font *handle = font.handle;
	if (!TTF_GlyphIsProvided32(handle, letter)) {
		Font &other = openFont(file == standardFont ? otherFont : standardFont, pixels);
		if (other.handle && TTF_GlyphIsProvided32(other.handle, letter))
			handle = other.handle;
	}
	int advance = 0;
	TTF_GlyphMetrics32(handle, letter, nullptr, nullptr, nullptr, nullptr, &advance);
	glyph.advance = advance / scale;
	if (stage().renderer)
		drawLetter(glyph, handle, letter, rimPixels, scale);
	return glyph;
}

void Glyphs::forgetAll()
{
	for (auto &[key, font] : fonts)
		if (font.handle)
			TTF_CloseFont(font.handle);
	fonts.clear();
}
