#pragma once

#include <SDL_render.h>

#include <vector>

class Stage;

// What a frame hands to the renderer, to be handed over again without the scene that made it.
struct DrawCall
{
	SDL_Texture *texture;
	std::vector<SDL_Vertex> vertices;
	std::vector<int> indices;
};

std::vector<DrawCall> callsOfNextFrame(Stage &stage);
void drawStraight(SDL_Renderer *renderer, const std::vector<DrawCall> &calls);
