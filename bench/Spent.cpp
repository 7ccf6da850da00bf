// Stands between the program and its libraries, and counts.
#include "Limits.h"

#include <dlfcn.h>
#include <SDL_render.h>

#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <new>

// Atomic, since threads other than the main one may allocate and read files too.
static std::atomic<size_t> allocations, files, uploads;

Spent spent() { return {allocations, files, uploads}; }

void *operator new(size_t size)
{
	allocations++;
	// malloc may answer null for a size of 0, which would be taken for a lack of memory.
	if (void *memory = std::malloc(size ? size : 1))
		return memory;
	throw std::bad_alloc();
}
// What the operator above hands out comes from malloc, so it must go back through free.
void operator delete(void *memory) noexcept { std::free(memory); }
void operator delete(void *memory, size_t) noexcept { std::free(memory); }

template <typename Function> static Function next(const char *name)
{
	return reinterpret_cast<Function>(dlsym(RTLD_NEXT, name));
}

extern "C" FILE *fopen64(const char *path, const char *mode)
{
	static auto real = next<FILE *(*)(const char *, const char *)>("fopen64");
	files++;
	return real(path, mode);
}

// Goes through the function above, so that the file is counted there, and only once.
extern "C" FILE *fopen(const char *path, const char *mode) { return fopen64(path, mode); }

extern "C" int SDL_UpdateTexture(SDL_Texture *texture, const SDL_Rect *area, const void *pixels, int pitch)
{
	static auto real = next<int (*)(SDL_Texture *, const SDL_Rect *, const void *, int)>("SDL_UpdateTexture");
	uploads++;
	return real(texture, area, pixels, pitch);
}
