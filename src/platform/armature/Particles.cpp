/*
 * Turns a JSON recipe into moving pictures. recipeOf() reads and caches the recipe, and the
 * constructor takes a copy. On each advance() new particles are born through give(), the living
 * ones are moved and the expired ones dropped; draw() then works out size and colour from age.
 * Free particles are kept in window coordinates and the others in the node's own, a choice that
 * give() and draw() must make alike.
 */
#include "platform/armature/Particles.h"

#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/base/Random.h"
#include "platform/native/Files.h"
#include "platform/scene/Canvas.h"

#include <map>
#include <numbers>

float ParticleRecipe::Span::draw() const { return from == to ? from : randomBetween(from, to); }

namespace {
// One number stands for a range without chance, so 5 reads as 5 to 5; otherwise the first two
// array elements are the ends. A wrong type or a short array throws, and recipeOf() catches it.
ParticleRecipe::Span span(const Json &json, const char *key, ParticleRecipe::Span standard)
{
	if (!json.contains(key))
		return standard;
	const Json &value = json[key];
	if (value.is_number())
		return {value.get<float>(), value.get<float>()};
	return {value.at(0).get<float>(), value.at(1).get<float>()};
}

Point pair(const Json &json, const char *key)
{
	return json.contains(key) ? Point{json[key].at(0).get<float>(), json[key].at(1).get<float>()} : Point{};
}

std::array<float, 4> color(const Json &json, const char *key, std::array<float, 4> standard)
{
	return json.contains(key) ? json[key].get<std::array<float, 4>>() : standard;
}

ParticleRecipe read(const Json &json)
{
	ParticleRecipe recipe;
	// The one entry that has to be there; without it at() throws and the whole recipe is refused.
	recipe.texture = json.at("texture").get<std::string>();
	// At least 1 for a recipe that was read, which leaves 0 to mark one that couldn't be.
	recipe.max = std::clamp(json.value("max", 100), 1, 1000);
	recipe.burst = json.value("burst", 0);
	recipe.duration = json.value("duration", -1.0f);
	// With a burst and no rate given, nothing follows the burst; without a burst the standard is
	// 10 a second.
	recipe.rate = std::clamp(json.value("rate", recipe.burst > 0 ? 0.0f : 10.0f), 0.0f, 10000.0f);
	recipe.life = span(json, "life", {1, 1});
	recipe.angle = span(json, "angle", {90, 90});
	recipe.speed = span(json, "speed", {0, 0});
	recipe.size = span(json, "size", {20, 20});
	// Falls back to the range, not to the size drawn: with 10 to 30, a particle may start at 12
	// and end at 25.
	recipe.endSize = span(json, "endSize", recipe.size);
	recipe.turn = span(json, "turn", {0, 0});
	recipe.radial = span(json, "radial", {0, 0});
	recipe.spread = pair(json, "at");
	recipe.gravity = pair(json, "gravity");
	recipe.sway = pair(json, "sway");
	recipe.color = color(json, "color", recipe.color);
	// Without an end colour, particles keep their colour and fade out.
	recipe.endColor = color(json, "endColor", {recipe.color[0], recipe.color[1], recipe.color[2], 0});
	recipe.add = json.value("add", false);
	std::string position = json.value("position", "free");
	recipe.position = position == "grouped"	   ? ParticleRecipe::Position::grouped
					  : position == "relative" ? ParticleRecipe::Position::relative
											   : ParticleRecipe::Position::free;
	return recipe;
}

// Each file is read once, and anew after an update.
const ParticleRecipe &recipeOf(const std::string &file)
{
	static std::map<std::string, ParticleRecipe> known;
	static std::string version;
	if (version != VogFileUtils::filesVersion()) {
		known.clear();
		version = VogFileUtils::filesVersion();
	}
	// References into the map stay valid as others are added, but not across the clear() above.
	auto [place, fresh] = known.try_emplace(file);
	if (!fresh)
		return place->second;
	std::string path = VogGetFullPath(file);
	auto json = path.empty() ? std::nullopt : readJson(path);
	if (path.empty())
		logOnce(file + ": no such particles");
	// Set before reading, so a file that is missing or faulty stays cached as empty and isn't
	// tried again until the version changes.
	place->second.max = 0;
	try {
		if (json)
			place->second = read(*json);
	} catch (const Json::exception &fault) {
		logOnce(file + ": not particles: " + fault.what());
	}
	return place->second;
}
}

Particles::Particles(const std::string &file) : recipe(recipeOf(file))
{
	if (recipe.max > 0)
		picture = Pictures::get(recipe.texture);
	else
		recipe.duration = 0;
	flying.reserve(size_t(recipe.max));
	moves(true);
}

void Particles::setTexture(const std::string &name) { picture = Pictures::get(name); }

void Particles::give(int count)
{
	// Free particles are placed in the window at birth, so they stay behind when the node moves
	// on.
	Affine place = recipe.position == ParticleRecipe::Position::free ? toWindow() : Affine();
	// Births beyond the maximum are dropped, not made up for later.
	for (; count > 0 && int(flying.size()) < recipe.max; count--) {
		Particle particle{};
		Point born{randomBetween(-recipe.spread.x, recipe.spread.x), randomBetween(-recipe.spread.y, recipe.spread.y)};
		float angle = recipe.angle.draw() * std::numbers::pi_v<float> / 180, speed = recipe.speed.draw();
		particle.at = place * born;
		particle.from = place * Point{};
		// Subtracting the origin leaves direction and scale without the shift. At 90 degrees under
		// a scale of 2 the aim is (0, 2), so a speed of 50 becomes 100.
		Point aim = place * Point{std::cos(angle), std::sin(angle)} - particle.from;
		particle.speed = aim * speed;
		// The lower limit keeps draw() from dividing by a life of zero.
		particle.life = std::max(0.05f, recipe.life.draw());
		float grown = recipe.position == ParticleRecipe::Position::free ? std::hypot(place.a, place.b) : 1;
		particle.size = recipe.size.draw() * grown;
		particle.endSize = recipe.endSize.draw() * grown;
		particle.turning = recipe.turn.draw();
		// Particles start at a random angle just when their turning varies; otherwise they start
		// upright.
		particle.turn = recipe.turn.from == recipe.turn.to ? 0 : randomBetween(0.0f, 360.0f);
		particle.radial = recipe.radial.draw();
		particle.phase = randomBetween(0.0f, 6.28f);
		flying.push_back(particle);
	}
}

void Particles::advance(float dt)
{
	if (giving) {
		if (passed == 0 && recipe.burst > 0)
			give(recipe.burst);
		passed += dt;
		// Collects fractions of particles. At a rate of 10 and frames of 0.016 s, each adds 0.16;
		// the seventh reaches 1.12, gives one and keeps 0.12.
		due += dt * recipe.rate;
		give(int(due));
		due -= std::floor(due);
		if (recipe.duration >= 0 && passed >= recipe.duration)
			giving = false;
	}
	for (Particle &particle : flying) {
		particle.age += dt;
		particle.speed = particle.speed + recipe.gravity * dt;
		if (particle.radial != 0) {
			Point out = particle.at - particle.from;
			// Speeds up along the line from the birth origin, or towards it when negative. Within
			// 0.1 of the origin the direction is too uncertain to divide by.
			if (float far = std::hypot(out.x, out.y); far > 0.1f)
				particle.speed = particle.speed + out * (particle.radial * dt / far);
		}
		particle.at = particle.at + particle.speed * dt;
		particle.turn += particle.turning * dt;
	}
	std::erase_if(flying, [](const Particle &particle) { return particle.age >= particle.life; });
	// Waits for the last particle to expire, so none vanishes in flight.
	if (!giving && flying.empty() && removesItself)
		remove();
}

void Particles::draw(Canvas &canvas, const Affine &matrix, const Ink &ink)
{
	if (!picture)
		return;
	// Free particles already stand in the window, so applying the node's matrix would move them
	// twice.
	const Affine &space = recipe.position == ParticleRecipe::Position::free ? Affine() : matrix;
	for (const Particle &particle : flying) {
		float part = particle.age / particle.life, size = std::lerp(particle.size, particle.endSize, part);
		auto channel = [&](int i) {
			// Clamped because a value outside 0 to 255 wouldn't fit the byte it is turned into.
			return std::clamp(std::lerp(recipe.color[i], recipe.endColor[i], part), 0.0f, 255.0f);
		};
		Ink own = ink.with({uint8_t(channel(0)), uint8_t(channel(1)), uint8_t(channel(2))}, int(channel(3)));
		own.add = recipe.add;
		Point at = particle.at;
		if (recipe.sway.y > 0)
			at.x += recipe.sway.x * std::sin(particle.phase + particle.age * 6.2832f / recipe.sway.y);
		// Size is the width, and the height follows the picture: size 20 with a picture of 40 by
		// 20 gives 10.
		float high = size * picture->size.height / std::max(1.0f, picture->size.width);
		canvas.picture(*picture, {-size / 2, -high / 2, size, high}, space * Affine::placed(at, particle.turn, 1, 1),
					   own);
	}
}
