#include "Quads.h"

#include "platform/scene/Stage.h"

#include <dlfcn.h>

static std::vector<DrawCall> *recorded = nullptr;

static int drawGeometry(SDL_Renderer *renderer, SDL_Texture *texture, const SDL_Vertex *vertices, int count,
						const int *indices, int indexCount)
{
	static auto real = reinterpret_cast<decltype(&SDL_RenderGeometry)>(dlsym(RTLD_NEXT, "SDL_RenderGeometry"));
	return real(renderer, texture, vertices, count, indices, indexCount);
}

extern "C" int SDL_RenderGeometry(SDL_Renderer *renderer, SDL_Texture *texture, const SDL_Vertex *vertices, int count,
								  const int *indices, int indexCount)
{
	if (recorded)
		recorded->push_back({texture, {vertices, vertices + count}, {indices, indices + indexCount}});
	return drawGeometry(renderer, texture, vertices, count, indices, indexCount);
}

std::vector<DrawCall> callsOfNextFrame(Stage &stage)
{
	std::vector<DrawCall> calls;
	recorded = &calls;
	stage.frame(0.016f);
	recorded = nullptr;
	return calls;
}

void drawStraight(SDL_Renderer *renderer, const std::vector<DrawCall> &calls)
{
	SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
	SDL_RenderClear(renderer);
	for (const DrawCall &call : calls)
		drawGeometry(renderer, call.texture, call.vertices.data(), int(call.vertices.size()), call.indices.data(),
					 int(call.indices.size()));
	SDL_RenderPresent(renderer);
}
