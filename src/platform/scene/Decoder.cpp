#include "platform/scene/Decoder.h"

#include "platform/native/Ahead.h"

#include <SDL.h>
#include <SDL_image.h>

bool Decoder::mayComeLater = false;

using Decoder::Pixels;

// Colours are multiplied by alpha once here, so that edges stay clean when pictures are scaled.
static void multiplyByAlpha(SDL_Surface &surface)
{
	for (int y = 0; y < surface.h; y++) {
		auto *pixel = static_cast<uint8_t *>(surface.pixels) + y * surface.pitch;
		for (int x = 0; x < surface.w; x++, pixel += 4) {
			int alpha = pixel[3];
			if (alpha == 255)
				continue;
			for (int channel = 0; channel < 3; channel++)
				pixel[channel] = uint8_t((pixel[channel] * alpha + 127) / 255);
		}
	}
}

static Pixels decode(const std::string &path)
{
	std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> loaded(IMG_Load(path.c_str()), SDL_FreeSurface);
	return Decoder::prepared(loaded.get());
}

// Outlives the threads, which the end of the run waits for.
static Ahead<Pixels> &pictures()
{
	constexpr int mostThreads = 3;
	static const int formats = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG); // before threads could do it at once
	static auto *all = new Ahead<Pixels>(decode, mostThreads);
	(void)formats;
	return *all;
}

Pixels Decoder::prepared(SDL_Surface *surface)
{
	if (!surface)
		return nullptr;
	Pixels pixels(SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface);
	if (pixels)
		multiplyByAlpha(*pixels);
	return pixels;
}

void Decoder::begin(const std::string &path) { pictures().begin(path); }
Pixels Decoder::take(const std::string &path) { return pictures().take(path); }
bool Decoder::works(const std::string &path) { return pictures().works(path); }
void Decoder::forgetAll() { pictures().forgetAll(); }
