/*
 * Collects rectangles of textures as vertices and sends them to SDL in batches. `picture` and
 * `fill` reduce their work to `part`, which places, culls and clips four corners and queues them;
 * `flush` sends the queue when the page changes, when a piece needs the renderer's clip, or when a
 * target begins or ends. Geometry stays in points with y up until the vertices are written, where
 * scale and height turn it into pixels with y down. `begin` has to set both before anything is
 * drawn, and `beginPicture` and `endPicture` must pair, since they save and restore size and clips
 * on a stack.
 */
#include "platform/scene/Canvas.h"

#include "platform/scene/Page.h"

#include <SDL.h>

#include <algorithm>

Ink Ink::with(Color inner, int innerOpacity) const
{
	if (inner == Color{} && innerOpacity >= 255)
		return *this;
	Ink result = *this;
	// Tints multiply as shares of 255: 200 under 128 gives 200 * 128 / 255 = 100. Whether light is
	// added stays as the outer ink has it.
	result.tint = {uint8_t(tint.r * inner.r / 255), uint8_t(tint.g * inner.g / 255), uint8_t(tint.b * inner.b / 255)};
	result.opacity *= float(std::clamp(innerOpacity, 0, 255)) / 255;
	return result;
}

void Canvas::begin(float newScale, float newHeight)
{
	scale = newScale;
	height = newHeight;
	calls = quads = 0;
	clips.clear();
}

void Canvas::end()
{
	flush();
	// This plain pointer owns nothing, so it must not outlive the frame: `fill` would read a page
	// that may be gone.
	current = nullptr;
}

void Canvas::flush()
{
	if (vertices.empty())
		return;
	// Counted before the renderer is looked at, so that a run without a window counts too.
	calls++;
	if (renderer && current && current->texture) {
		// Two triangles for each four corners; the pattern only ever grows.
		for (int first = int(indices.size()) / 6 * 4; first < int(vertices.size()); first += 4)
			for (int corner : {0, 1, 2, 2, 3, 0})
				indices.push_back(first + corner);
		// The number of indices comes from the vertices, because the pattern may be longer after
		// an earlier, bigger batch.
		SDL_RenderGeometry(renderer, current->texture, vertices.data(), int(vertices.size()), indices.data(),
						   int(vertices.size()) / 4 * 6);
	}
	vertices.clear();
}

void Canvas::applyClip()
{
	if (!renderer)
		return;
	if (clips.empty()) {
		SDL_RenderSetClipRect(renderer, nullptr);
		return;
	}
	const Rect &clip = clips.back();
	// SDL counts y from the top, so the upper edge comes first: with height 960 and scale 2, a
	// clip at y 100 that is 50 high starts at (960 - 100 - 50) * 2 = 1620.
	SDL_Rect pixels{int(std::floor(clip.x * scale)), int(std::floor((height - clip.y - clip.height) * scale)),
					int(std::ceil(clip.width * scale)), int(std::ceil(clip.height * scale))};
	SDL_RenderSetClipRect(renderer, &pixels);
}

// Each clip is stored already cut to the one around it, so the last one alone says what is
// visible.
void Canvas::pushClip(const Rect &window) { clips.push_back(clips.empty() ? window : window.cutTo(clips.back())); }

// Needs a `pushClip` before it; an empty list must not be popped.
void Canvas::popClip() { clips.pop_back(); }

bool Canvas::outside(const Rect &window) const
{
	Rect seen = clips.empty() ? Rect{0, 0, width, height} : clips.back();
	// A rectangle that only touches the edge counts as outside.
	return window.x >= seen.x + seen.width || window.y >= seen.y + seen.height || window.x + window.width <= seen.x ||
		   window.y + window.height <= seen.y;
}

// Colours are multiplied by alpha here too; light that is added leaves what lies below as it is.
static SDL_Color blended(const Ink &ink)
{
	if (ink.opacity >= 1)
		return {ink.tint.r, ink.tint.g, ink.tint.b, uint8_t(ink.add ? 0 : 255)};
	// Half an opacity turns 255 into 128; the 0.5 rounds to the nearest step.
	auto channel = [&ink](uint8_t value) { return uint8_t(value * ink.opacity + 0.5f); };
	return {channel(ink.tint.r), channel(ink.tint.g), channel(ink.tint.b), ink.add ? uint8_t(0) : channel(255)};
}

void Canvas::part(const std::shared_ptr<Page> &page, const Rect &source, const Rect &where, const Affine &matrix,
				  const Ink &ink)
{
	if (source.width <= 0 || source.height <= 0)
		return; // its pixels are still to come
	// Corners from the upper left one, clockwise.
	Point lower = matrix * Point{where.x, where.y};
	// The two edges as vectors, without the shift, so that turned and mirrored rectangles need no
	// case of their own.
	Point along{matrix.a * where.width, matrix.b * where.width}, up{matrix.c * where.height, matrix.d * where.height};
	Point corners[] = {lower + up, lower + up + along, lower + along, lower};
	float left = lower.x + std::min(along.x, 0.0f) + std::min(up.x, 0.0f);
	float right = lower.x + std::max(along.x, 0.0f) + std::max(up.x, 0.0f);
	float bottom = lower.y + std::min(along.y, 0.0f) + std::min(up.y, 0.0f);
	float top = lower.y + std::max(along.y, 0.0f) + std::max(up.y, 0.0f);
	// Written as a negation so that a NaN is turned away as well as an empty box.
	if (!(left < right && bottom < top) || outside({left, bottom, right - left, top - bottom}))
		return;
	Rect from = source;
	bool cut = false;
	if (!clips.empty()) {
		const Rect &clip = clips.back();
		cut = left < clip.x || bottom < clip.y || right > clip.x + clip.width || top > clip.y + clip.height;
		// Only without turn or mirroring does the left of the box match the left of the source,
		// and its top the source's top.
		if (cut && matrix.upright() && matrix.a > 0 && matrix.d > 0) {
			// An upright rectangle is cut here and stays in the same call as its neighbours.
			Rect seen = Rect{left, bottom, right - left, top - bottom}.cutTo(clip);
			// Source pixels for each point: 100 pixels over 50 points give 2, so a clip that hides
			// the left 10 points moves the source by 20.
			float unitsX = source.width / (right - left), unitsY = source.height / (top - bottom);
			from = {source.x + (seen.x - left) * unitsX, source.y + (top - seen.y - seen.height) * unitsY,
					seen.width * unitsX, seen.height * unitsY};
			corners[0] = {seen.x, seen.y + seen.height}, corners[1] = {seen.x + seen.width, seen.y + seen.height};
			corners[2] = {seen.x + seen.width, seen.y}, corners[3] = {seen.x, seen.y};
			cut = false;
		}
	}
	// The renderer's clip holds for a whole call, so a piece that needs it gets a batch of its
	// own.
	if (page.get() != current || cut) {
		flush();
		current = page.get();
	}
	// Only after the flush, or the pieces queued before would be clipped too.
	if (cut)
		applyClip();
	quads++;
	SDL_Color color = blended(ink);
	float unitX = 1.0f / page->width, unitY = 1.0f / page->height;
	float u0 = from.x * unitX, v0 = from.y * unitY, u1 = (from.x + from.width) * unitX,
		  v1 = (from.y + from.height) * unitY;
	// In the same order as the corners: from the upper left, clockwise.
	const SDL_FPoint textures[] = {{u0, v0}, {u1, v0}, {u1, v1}, {u0, v1}};
	vertices.resize(vertices.size() + 4);
	SDL_Vertex *vertex = &vertices[vertices.size() - 4];
	for (int i = 0; i < 4; i++)
		vertex[i] = {{corners[i].x * scale, (height - corners[i].y) * scale}, color, textures[i]};
	if (cut) {
		// Drawn at once and the clip taken off again, so that later pieces are not cut by it.
		flush();
		if (renderer)
			SDL_RenderSetClipRect(renderer, nullptr);
	}
}

void Canvas::picture(const Picture &picture, const Rect &where, const Affine &matrix, const Ink &ink)
{
	if (picture.source.width <= 0)
		return;
	if (!picture.slice) {
		// The air lies outside of the rectangle and grows with it.
		float wide = where.width / (picture.size.width - 2 * picture.air);
		float high = where.height / (picture.size.height - 2 * picture.air);
		// A picture 100 wide with an air of 10, drawn into 160, has a factor of 160 / 80 = 2, so
		// with no offset it starts 20 points left of the rectangle.
		part(picture.page, picture.source,
			 {where.x + (picture.offset.x - picture.air) * wide, where.y + (picture.offset.y - picture.air) * high,
			  picture.source.width / picture.density * wide, picture.source.height / picture.density * high},
			 matrix, ink);
		return;
	}
	const Slice &margin = *picture.slice;
	float air = picture.air;
	// At its own size a nine-slice needs no stretching, and one piece does instead of nine.
	if (where.width + 0.01f >= picture.size.width - 2 * air && where.width <= picture.size.width - 2 * air + 0.01f &&
		where.height + 0.01f >= picture.size.height - 2 * air &&
		where.height <= picture.size.height - 2 * air + 0.01f) {
		part(picture.page, picture.source, {where.x - air, where.y - air, picture.size.width, picture.size.height},
			 matrix, ink);
		return;
	}
	// Below the sum of its margins a piece is shrunk evenly, so that its corners stay round.
	float shrink = std::min({1.0f, where.width / std::max(1.0f, margin.left + margin.right),
							 where.height / std::max(1.0f, margin.top + margin.bottom)});
	float fromX[] = {0, margin.left + air, picture.size.width - air - margin.right, picture.size.width};
	float fromY[] = {0, margin.top + air, picture.size.height - air - margin.bottom, picture.size.height};
	// Margins of 30 and 30 in a width of 40 shrink by 40 / 60 to 20 each; the middle column is
	// then empty and is skipped below.
	float toX[] = {where.x - air * shrink, where.x + margin.left * shrink,
				   where.x + where.width - margin.right * shrink, where.x + where.width + air * shrink};
	float upper = where.y + where.height;
	// Runs from top to bottom like the source rows, though y goes up; hence the lower edge of a
	// row is the entry after it.
	float toY[] = {upper + air * shrink, upper - margin.top * shrink, where.y + margin.bottom * shrink,
				   where.y - air * shrink};
	for (int row = 0; row < 3; row++) {
		for (int column = 0; column < 3; column++) {
			Rect source{picture.source.x + fromX[column], picture.source.y + fromY[row],
						fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]};
			Rect to{toX[column], toY[row + 1], toX[column + 1] - toX[column], toY[row] - toY[row + 1]};
			if (source.width > 0 && source.height > 0 && to.width > 0.01f && to.height > 0.01f)
				part(picture.page, source, to, matrix, ink);
		}
	}
}

void Canvas::fill(const Rect &where, const Affine &matrix, const Ink &ink)
{
	if (current && current->hasWhite) {
		// White from the page in use keeps the batch whole. The pointer shares no ownership, which
		// is enough for the length of this call.
		part(std::shared_ptr<Page>(std::shared_ptr<Page>(), current), {2, 2, 4, 4}, where, matrix, ink);
		return;
	}
	PicturePtr white = Pictures::white();
	part(white->page, white->source, where, matrix, ink);
}

void Canvas::beginPicture(Size size)
{
	// What is queued belongs to the target before, and must be drawn there with its height.
	flush();
	auto page = std::make_shared<Page>(std::max(1, int(std::ceil(size.width * scale))),
									   std::max(1, int(std::ceil(size.height * scale))), false, true);
	targets.push_back({page, size, width, height, std::move(clips)});
	// The list has been moved from; clearing gives it a known state, and clips of the window don't
	// hold inside the picture.
	clips.clear();
	width = size.width, height = size.height;
	if (renderer) {
		SDL_SetRenderTarget(renderer, page->texture);
		SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
		SDL_RenderClear(renderer);
	}
}

PicturePtr Canvas::endPicture()
{
	// Must come before the old height and target return, since the last batch still belongs to
	// this picture.
	end();
	Target target = std::move(targets.back());
	targets.pop_back();
	width = target.width, height = target.height;
	clips = std::move(target.clips);
	// Pictures can be nested: drawing goes back to the one around, or to the window after the
	// outermost.
	if (renderer)
		SDL_SetRenderTarget(renderer, targets.empty() ? nullptr : targets.back().page->texture);
	auto picture = std::make_shared<Picture>();
	picture->page = target.page;
	// The whole page, rounded up to full pixels, while the size stays in points: 10.5 points at
	// scale 1.5 take 16 pixels.
	picture->source = {0, 0, float(target.page->width), float(target.page->height)};
	picture->size = target.size;
	picture->density = scale;
	return picture;
}
