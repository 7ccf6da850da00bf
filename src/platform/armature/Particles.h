#pragma once

#include "platform/scene/Node.h"
#include "platform/scene/Picture.h"

#include <memory>
#include <string>
#include <vector>

// What a particle file tells; see the art kit's description of formats.
struct ParticleRecipe
{
	struct Span
	{
		float from = 0, to = 0;
		float draw() const;
	};
	enum class Position
	{
		free,
		relative,
		grouped
	};

	std::string texture;
	int max = 100, burst = 0;
	float duration = -1, rate = 10;
	Span life{1, 1}, angle{90, 90}, speed{0, 0}, size{20, 20}, endSize{20, 20}, turn{0, 0}, radial{0, 0};
	Point spread, gravity, sway;
	std::array<float, 4> color{255, 255, 255, 255}, endColor{255, 255, 255, 0};
	bool add = false;
	Position position = Position::free;
};

// Sparks, petals, smoke: many small pictures that are born, fly and fade. It removes itself when it has given off all
// and the last one has gone, unless it is told to stay.
class Particles : public Node
{
public:
	explicit Particles(const std::string &file);

	void setPosition(ParticleRecipe::Position position) { recipe.position = position; }
	void setTexture(const std::string &picture);
	int alive() const { return int(flying.size()); }

	void advance(float dt) override;
	void draw(Canvas &, const Affine &, const Ink &) override;

	bool removesItself = true;

private:
	struct Particle
	{
		Point at, from, speed;
		float age, life, size, endSize, turn, turning, radial, phase;
	};
	void give(int count);

	ParticleRecipe recipe;
	PicturePtr picture;
	std::vector<Particle> flying;
	float passed = 0, due = 0;
	bool giving = true;
};
