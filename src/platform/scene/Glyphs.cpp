/*
 * Keeps the width and picture of each letter by font, pixel size and rim, and has the pixels drawn
 * at once or by a background worker. `get` knows the width straight away; in the second case the
 * picture has no page until `deliver` puts the worker's pixels on one. Orders go to the worker and
 * come back through two queues under the desk's lock, while the caches and `forLater` have no lock
 * and belong to the thread that calls `get`.
 */
#include "platform/scene/Glyphs.h"

#include "platform/base/Log.h"
#include "platform/native/Background.h"
#include "platform/native/Files.h"
#include "platform/scene/Decoder.h"
#include "platform/scene/Font.h"
#include "platform/scene/Page.h"
#include "platform/scene/Stage.h"

#include <SDL_timer.h>

#include <algorithm>
#include <cmath>
#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <unordered_map>

namespace {
// A font in one size with the letters that were asked for.
struct Kept
{
	Kept(const std::string &path, int size, const Font &ruler) : path(path), size(size), ruler(ruler) {}

	// Widths scale down from the ruler: 600 at 1000 becomes 14.4 at size 24, so 14.
	int advance(char32_t letter) const { return int(std::lround(double(ruler.advance(letter)) * size / rulerSize)); }
	Inked draw(char32_t letter, int rim)
	{
		if (!font)
			font.emplace(path, size);
		return font->draw(letter, rim);
	}

	static constexpr int rulerSize = 1000;
	std::string path;
	int size;
	// Points into `rulers`, whose entries don't move but have to outlive this.
	const Font &ruler;							// of all sizes: to open one for each would hold up a screen
	std::optional<Font> font;					// where letters are drawn at once
	std::unordered_map<uint64_t, Glyph> glyphs; // by letter and rim
};

struct Prepared
{
	std::string font;
	float size, rim;
	std::u32string letters;
};

std::map<std::string, Font> rulers;				   // by path
std::map<std::pair<std::string, int>, Kept> fonts; // by name and size in pixels
std::deque<Prepared> forLater;

const char *const standardFont = "fzpww.ttf", *const otherFont = "FZShaoEr.ttf";

std::string fontFile(const std::string &name)
{
	if (name.starts_with("FZShaoEr"))
		return otherFont;
	if (!name.starts_with("fzpww"))
		logOnce("no font " + name);
	return standardFont;
}

Kept &openFont(const std::string &file, int size)
{
	auto known = fonts.find({file, size});
	if (known != fonts.end())
		return known->second;
	std::string path = VogGetFullPath(file);
	// The font is opened only if the path is new.
	const Font &ruler = rulers.try_emplace(path, path, Kept::rulerSize).first->second;
	return fonts.try_emplace({file, size}, path, size, ruler).first->second;
}

// ---- the thread that draws letters ----

struct Order
{
	std::string path;
	int size;
	char32_t letter;
	int rim;
	// Shared with the glyph; the worker only carries it along, and `put` fills it in `deliver`.
	std::shared_ptr<Picture> picture;
	Inked drawn;
};

struct Desk
{
	std::mutex lock;
	std::condition_variable rests;
	std::deque<Order> waiting, done;
	// Changes only under the lock, together with a look at `waiting`, so no order is left without
	// a worker.
	bool working = false;
	std::map<std::pair<std::string, int>, Font> fonts; // the thread's own
};

// Outlives the thread, which the end of the run waits for.
Desk &desk()
{
	static auto *all = new Desk;
	return *all;
}

void work()
{
	Desk &all = desk();
	std::unique_lock guard(all.lock);
	while (!all.waiting.empty() && !runEnds()) {
		Order order = std::move(all.waiting.front());
		all.waiting.pop_front();
		// Drawing is slow; without the lock new orders and `deliver` can go on meanwhile.
		guard.unlock();
		const Font &font = all.fonts.try_emplace({order.path, order.size}, order.path, order.size).first->second;
		order.drawn = font.draw(order.letter, order.rim);
		guard.lock();
		all.done.push_back(std::move(order));
	}
	all.working = false;
	all.rests.notify_all();
}

void begin(Order order)
{
	Desk &all = desk();
	std::lock_guard guard(all.lock);
	all.waiting.push_back(std::move(order));
	if (!std::exchange(all.working, true))
		inBackground(work);
}

// ---- letters on a page ----

void put(Picture &picture, const Inked &drawn)
{
	// A blank needs a page as well, since the page tells waiting texts that the letter is done.
	if (!drawn.surface) {
		picture.page = Pictures::white()->page; // nothing of it is drawn
		return;
	}
	Stored stored = storePixels(drawn.surface.get(), drawn.part);
	picture.page = stored.page;
	picture.room = stored.room;
	picture.source = stored.source;
	picture.size = {drawn.part.width / picture.density, drawn.part.height / picture.density};
	picture.offset = {drawn.offset.x / picture.density, drawn.offset.y / picture.density};
}
}

const Glyph &Glyphs::get(const std::string &fontName, float size, char32_t letter, float rim)
{
	float scale = stage().pixelScale;
	int pixels = std::clamp(int(std::lround(size * scale)), 4, 600), rimPixels = int(std::lround(rim * scale));
	// A thin rim must not round to 0, or it would share its key with the plain letter.
	if (rim > 0)
		rimPixels = std::max(1, rimPixels);
	std::string file = fontFile(fontName);
	Kept &font = openFont(file, pixels);
	// The rim fills the low eight bits and has to stay below 256: 'A' with a rim of 2 is 65 * 256
	// + 2 = 16642.
	auto [place, fresh] = font.glyphs.try_emplace(uint64_t(letter) << 8 | uint64_t(rimPixels));
	Glyph &glyph = place->second;
	if (!fresh)
		return glyph;
	Kept *writer = &font;
	// The other font steps in only if it has the letter; the glyph is still kept under the font
	// that was asked for.
	if (!font.ruler.has(letter))
		if (Kept &other = openFont(file == standardFont ? otherFont : standardFont, pixels); other.ruler.has(letter))
			writer = &other;
	glyph.advance = float(writer->advance(letter)) / scale;
	if (!stage().renderer || letter == ' ')
		return glyph;
	auto picture = std::make_shared<Picture>();
	picture->density = scale;
	glyph.picture = picture;
	if (Decoder::mayComeLater)
		begin({writer->path, pixels, letter, rimPixels, picture, {}});
	else
		put(*picture, writer->draw(letter, rimPixels));
	return glyph;
}

void Glyphs::prepare(const std::string &font, float size, float rim, std::u32string letters)
{
	if (Decoder::mayComeLater)
		forLater.push_back({font, size, rim, std::move(letters)});
}

void Glyphs::deliver()
{
	constexpr uint64_t longest = 3; // milliseconds
	constexpr size_t atOnce = 16;	// prepared letters; those that a screen needs must not wait long behind them
	uint64_t start = SDL_GetTicks64();
	Desk &all = desk();
	std::unique_lock guard(all.lock);
	// The time is looked at between letters, so at least one is usually stored and a slow one may
	// run over.
	while (!all.done.empty() && SDL_GetTicks64() - start < longest) {
		Order order = std::move(all.done.front());
		all.done.pop_front();
		guard.unlock();
		put(*order.picture, order.drawn);
		guard.lock();
	}
	// Prepared letters get their turn only when nothing is being drawn or waits to be stored.
	if (all.working || !all.done.empty() || forLater.empty())
		return;
	// `get` may call `begin`, which takes the same lock.
	guard.unlock();
	Prepared &next = forLater.front();
	size_t count = std::min(atOnce, next.letters.size());
	for (char32_t letter : next.letters.substr(0, count)) {
		get(next.font, next.size, letter);
		if (next.rim > 0)
			get(next.font, next.size, letter, next.rim);
	}
	next.letters.erase(0, count);
	if (next.letters.empty())
		forLater.pop_front();
}

// A text holds the pictures of the letters that are still to come, and the rooms of those that it shows.
void Glyphs::forgetUnused()
{
	auto unused = [](const auto &entry) {
		const PicturePtr &picture = entry.second.picture;
		// One owner each means that only this cache holds the picture, and only the picture its
		// room. A blank has no picture and a count of 0, so it stays and the null is not followed.
		return picture.use_count() == 1 && picture->room.use_count() == 1;
	};
	for (auto &[name, font] : fonts)
		std::erase_if(font.glyphs, unused);
}

void Glyphs::forgetAll()
{
	forLater.clear();
	// Before the rulers, to which these entries refer.
	fonts.clear();
	rulers.clear();
	Desk &all = desk();
	std::unique_lock guard(all.lock);
	all.waiting.clear();
	// With nothing left waiting the worker ends after its current letter. It still adds that one
	// to `done` and uses its fonts without the lock, so both are cleared only afterwards.
	all.rests.wait(guard, [&all] { return !all.working; });
	all.done.clear();
	all.fonts.clear();
}
