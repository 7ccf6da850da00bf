#include "platform/scene/Picture.h"

#include "platform/base/Json.h"
#include "platform/base/Log.h"
#include "platform/native/Files.h"
#include "platform/scene/Decoder.h"
#include "platform/scene/Glyphs.h"
#include "platform/scene/Page.h"
#include "platform/scene/Stage.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <fstream>
#include <unordered_map>

namespace {
using Decoder::Pixels;

// What a sheet tells of one of its frames.
struct Frame
{
	Rect rect;				  // in the sheet's picture
	std::optional<Rect> trim; // x, y of the kept part from the upper left corner; the whole frame's size
	std::optional<Slice> slice;
	float air = 0;
};

// A sheet's small picture goes to the graphics card whole; of a large one only the frames that are shown.
struct Sheet
{
	std::string texture; // full path; empty when it can't be read
	std::unordered_map<std::string, Frame> frames;
	Pixels pixels;
	// Weak, because the frames cut from it hold it as their room: when the last of them goes, its
	// place on the page goes too.
	std::weak_ptr<const Picture> whole;
	std::unordered_map<std::string, PicturePtr> shown;
};

constexpr int largestWhole = 1024;
constexpr size_t keptPictures = 64'000'000; // bytes: below this, pictures that nobody shows are kept for the next time
constexpr size_t keptAtLeast = 24'000'000;	// beside those that are shown, however many these are

// A picture that is given away before its pixels are there. Until then nothing of it is drawn.
struct Awaited
{
	// Weak, so that a picture everybody has dropped is left out when its turn comes.
	std::weak_ptr<Picture> picture;
	std::string file;
	std::function<PicturePtr()> make;
};

struct Library
{
	std::unordered_map<std::string, std::shared_ptr<Sheet>> sheets;					  // by path
	// When two loaded sheets have a frame of the same name, the one loaded last wins.
	std::unordered_map<std::string, std::pair<std::shared_ptr<Sheet>, Frame>> frames; // by name, over all sheets
	std::unordered_map<std::string, PicturePtr> files;
	std::unordered_map<std::string, std::pair<Slice, float>> slices; // margins of loose pictures
	bool slicesRead = false, forget = false;
	// Raised by forgetUnusedNow when much is still in use.
	size_t most = keptPictures; // until unused ones go
	PicturePtr white;

	// The file that was made grey last: a screen often greys several frames of one sheet. Kept for the frame, or until
	// all have come.
	std::string greyFile;
	Pixels grey;
	std::vector<Awaited> awaited;
};

Library &library()
{
	static Library all;
	return all;
}

// Without a renderer no pixels are needed, and a whole battle loads in no time.
bool draws() { return hasStage() && stage().renderer; }

Pixels loadSurface(const std::string &path)
{
	Pixels loaded = Decoder::take(path);
	if (!loaded)
		logOnce(path + ": not a picture");
	return loaded;
}

PicturePtr store(SDL_Surface &surface, const Rect &part)
{
	Stored stored = storePixels(&surface, part);
	auto picture = std::make_shared<Picture>();
	picture->page = stored.page;
	picture->room = stored.room;
	picture->source = stored.source;
	picture->size = {part.width, part.height};
	return picture;
}

// Gives a picture the pixels of another one.
void show(Picture &picture, const Picture &made)
{
	// Size, offset and margins were set when the picture was given away, so only the place of its
	// pixels changes.
	picture.page = made.page;
	picture.room = made.room;
	picture.source = made.source;
}

// An empty source marks a picture whose pixels haven't come. It stays empty if they turn out to be
// unreadable.
bool comesLater(const Picture &picture) { return picture.source.width <= 0; }

void await(const std::shared_ptr<Picture> &picture, const std::string &file, std::function<PicturePtr()> make)
{
	// The white page stands in so that page isn't null while the source is still empty.
	picture->page = Pictures::white()->page;
	library().awaited.push_back({picture, file, std::move(make)});
	Decoder::begin(file);
}

// The size that a PNG or JPEG file tells before its pixels.
std::optional<Size> sizeOf(const std::string &path)
{
	// Nothing is returned for a file that is too short or of another kind; loadFile then loads it
	// at once instead of later.
	std::array<unsigned char, 24> head{};
	std::ifstream file(path, std::ios::binary);
	auto read = [&](size_t count) { return bool(file.read(reinterpret_cast<char *>(head.data()), long(count))); };
	auto number = [&head](size_t at) { return head[at] << 8 | head[at + 1]; };
	if (!read(head.size()))
		return {};
	// In a PNG file the width stands at byte 16 and the height at byte 20, four bytes each with
	// the highest first. The lower two are read: 0x02 0x80 at byte 18 gives 640.
	if (head[1] == 'P' && head[12] == 'I')
		return Size{float(number(18)), float(number(22))};
	if (head[0] != 0xFF || head[1] != 0xD8)
		return {};
	// Pieces of a JPEG file: 0xFF, kind, length, content. One of the kinds C0 to CF begins with the size.
	file.seekg(2);
	while (read(4) && head[0] == 0xFF) {
		int kind = head[1], length = number(2);
		// C4, C8 and CC lie in the range but don't describe an image. In the others one byte of
		// precision comes first, then the height, then the width, hence 1 and 3.
		if (kind >= 0xC0 && kind <= 0xCF && kind != 0xC4 && kind != 0xC8 && kind != 0xCC)
			return read(5) ? std::optional(Size{float(number(3)), float(number(1))}) : std::nullopt;
		// The length counts its own two bytes, which are already read: for a length of 16, 14 more
		// are skipped.
		file.seekg(length - 2, std::ios::cur);
	}
	return {};
}

template <size_t count> std::array<float, count> numbers(const Json &list)
{
	// Numbers missing from the list stay 0, and surplus ones are ignored: [4, 6] read as four
	// gives 4, 6, 0, 0.
	std::array<float, count> result{};
	for (size_t i = 0; i < count && i < list.size(); i++)
		result[i] = list[i].get<float>();
	return result;
}

Slice readSlice(const Json &margins)
{
	auto [left, top, right, bottom] = numbers<4>(margins);
	return {left, top, right, bottom};
}

Frame readFrame(const Json &entry)
{
	Frame frame;
	auto [x, y, width, height] = numbers<4>(entry.at("rect"));
	frame.rect = {x, y, width, height};
	// One such frame makes readSheet refuse the whole sheet. In return, later steps can count on
	// at least one pixel, as the border around a stored part does.
	if (x < 0 || y < 0 || width < 1 || height < 1)
		throw std::runtime_error("a frame has no size");
	if (entry.contains("trim")) {
		auto [left, top, whole, high] = numbers<4>(entry["trim"]);
		frame.trim = Rect{left, top, std::max(1.0f, whole), std::max(1.0f, high)};
	}
	if (entry.contains("slice"))
		frame.slice = readSlice(entry["slice"]);
	frame.air = entry.value("air", 0.0f);
	return frame;
}

std::shared_ptr<Sheet> readSheet(const std::string &plist)
{
	std::string path = VogGetFullPath(plist);
	if (path.empty()) {
		logOnce(plist + ": no such sheet");
		return nullptr;
	}
	auto json = readJson(path);
	if (!json)
		return nullptr;
	auto sheet = std::make_shared<Sheet>();
	try {
		// The texture's path is relative to the sheet's folder. For a sheet without a slash rfind
		// gives npos, npos + 1 is 0, and the folder is empty.
		std::string texture = plist.substr(0, plist.rfind('/') + 1) + json->at("texture").get<std::string>();
		sheet->texture = VogGetFullPath(texture);
		// The sheet is kept even so: without a renderer its frames still have their sizes.
		if (sheet->texture.empty())
			logOnce("no picture " + texture);
		for (auto &[name, entry] : json->at("frames").items())
			sheet->frames[name] = readFrame(entry);
	} catch (const std::exception &fault) {
		logOnce(plist + ": not a sheet: " + fault.what());
		return nullptr;
	}
	return sheet;
}

// The pixels of the sheet, kept while frames are still to be taken from a large one.
SDL_Surface *sheetPixels(Sheet &sheet)
{
	// The sheet owns the surface; callers only borrow it until pixels is reset.
	if (!sheet.pixels && !sheet.texture.empty())
		sheet.pixels = loadSurface(sheet.texture);
	if (!sheet.pixels)
		sheet.texture.clear(); // isn't tried again
	return sheet.pixels.get();
}

PicturePtr wholeSheet(Sheet &sheet)
{
	// Nothing is returned for a sheet over 1024 in either direction, but its pixels stay in the
	// sheet, where cutFrame takes single frames from them. A small sheet's pixels are freed once
	// they are on a page.
	if (auto whole = sheet.whole.lock())
		return whole;
	SDL_Surface *pixels = sheetPixels(sheet);
	if (!pixels || pixels->w > largestWhole || pixels->h > largestWhole)
		return nullptr;
	PicturePtr whole = store(*pixels, {0, 0, float(pixels->w), float(pixels->h)});
	sheet.whole = whole;
	sheet.pixels.reset();
	return whole;
}

bool liesIn(const Rect &part, Size whole)
{
	return part.x + part.width <= whole.width && part.y + part.height <= whole.height;
}

// Nothing when the sheet's picture can't be read, or is smaller than the sheet tells.
PicturePtr cutFrame(Sheet &sheet, const Frame &frame);

// What a frame is, whatever its pixels are.
void describe(Picture &picture, const Sheet &sheet, const Frame &frame)
{
	picture.size = {frame.rect.width, frame.rect.height};
	if (frame.trim) {
		picture.size = {frame.trim->width, frame.trim->height};
		// The trim is measured from the top, the offset from the bottom. A kept part 60 high, 10
		// below the top of a frame 100 high, gets 100 - 10 - 60 = 30.
		picture.offset = {frame.trim->x, frame.trim->height - frame.trim->y - frame.rect.height};
	}
	picture.slice = frame.slice;
	picture.air = frame.air;
	picture.file = sheet.texture;
	picture.part = frame.rect;
}

PicturePtr cutFrame(Sheet &sheet, const Frame &frame)
{
	auto picture = std::make_shared<Picture>();
	// Without a renderer the frame keeps its sizes, and no file is decoded.
	if (!draws()) {
		picture->page = Pictures::white()->page;
		picture->source = frame.rect;
	} else if (PicturePtr whole = wholeSheet(sheet); whole && liesIn(frame.rect, whole->size)) {
		picture->page = whole->page;
		// The whole sheet serves as the room, so its place on the page lasts as long as one of its
		// frames.
		picture->room = whole;
		picture->source = {whole->source.x + frame.rect.x, whole->source.y + frame.rect.y, frame.rect.width,
						   frame.rect.height};
	} else if (SDL_Surface *pixels = whole ? nullptr : sheetPixels(sheet);
			   pixels && liesIn(frame.rect, {float(pixels->w), float(pixels->h)})) {
		*picture = *store(*pixels, frame.rect);
	} else {
		// An empty texture was already logged when it couldn't be found or read.
		if (!sheet.texture.empty())
			logOnce(sheet.texture + ": smaller than its sheet tells");
		return nullptr;
	}
	describe(*picture, sheet, frame);
	return picture;
}

PicturePtr frameOf(const std::shared_ptr<Sheet> &sheet, const std::string &name, const Frame &frame)
{
	// A reference into the map, so that storing the result below fills the entry. If cutting fails
	// the entry stays null, and the next call tries again.
	PicturePtr &known = sheet->shown[name];
	if (known)
		return known;
	// Waiting is only worth it while the sheet still has to be decoded. With its pixels or the
	// whole sheet at hand, the frame is cut at once.
	bool later = Decoder::mayComeLater && draws() && !sheet->texture.empty() && !sheet->pixels;
	if (!later || sheet->whole.lock())
		return known = cutFrame(*sheet, frame);
	auto picture = std::make_shared<Picture>();
	describe(*picture, *sheet, frame);
	// The closure shares the sheet. The first frame delivered makes the whole sheet or the pixels
	// available, and the others of that sheet find them there.
	await(picture, sheet->texture, [sheet, frame] { return cutFrame(*sheet, frame); });
	return known = picture;
}

void readLooseSlices()
{
	Library &all = library();
	if (all.slicesRead)
		return;
	// Set before reading, so that a missing or faulty file isn't looked for again with every
	// picture.
	all.slicesRead = true;
	std::string path = VogGetFullPath("slices.json");
	auto json = path.empty() ? std::nullopt : readJson(path);
	if (!json)
		return;
	try {
		for (auto &[name, entry] : json->items())
			all.slices[name] = {readSlice(entry.at("slice")), entry.value("air", 0.0f)};
	} catch (const Json::exception &fault) {
		logOnce(path + ": " + fault.what());
	}
}

PicturePtr loadFile(const std::string &name)
{
	std::string path = VogGetFullPath(name);
	if (path.empty())
		return nullptr;
	auto load = [path]() -> PicturePtr {
		Pixels pixels = loadSurface(path);
		return pixels ? store(*pixels, {0, 0, float(pixels->w), float(pixels->h)}) : nullptr;
	};
	auto picture = std::make_shared<Picture>();
	// With the size known from the file's head, the picture can take part in a layout before it is
	// decoded.
	if (auto size = Decoder::mayComeLater && draws() ? sizeOf(path) : std::nullopt) {
		picture->size = *size;
		await(picture, path, load);
	} else if (PicturePtr loaded = load()) {
		*picture = *loaded;
	} else {
		return nullptr;
	}
	// Set only now, because taking over the loaded picture above overwrites all fields.
	picture->file = path;
	picture->part = {0, 0, picture->size.width, picture->size.height};
	readLooseSlices();
	// Margins are listed by the name asked for, not by the full path.
	if (auto margins = library().slices.find(name); margins != library().slices.end()) {
		picture->slice = margins->second.first;
		picture->air = margins->second.second;
	}
	return picture;
}

PicturePtr standIn()
{
	auto picture = std::make_shared<Picture>(*Pictures::white());
	picture->size = {64, 64};
	// The white source is 4 pixels wide, so the density is 4 / 64 = 0.0625 pixels in a point.
	picture->density = picture->source.width / 64;
	return picture;
}
}

bool Pictures::loadSheet(const std::string &plist)
{
	Library &all = library();
	auto known = all.sheets.find(plist);
	// A null entry records that reading failed; the sheet isn't read a second time.
	if (known != all.sheets.end())
		return known->second != nullptr;
	auto sheet = readSheet(plist);
	all.sheets[plist] = sheet;
	if (!sheet)
		return false;
	for (auto &[name, frame] : sheet->frames)
		all.frames[name] = {sheet, frame};
	return true;
}

PicturePtr Pictures::frame(const std::string &plist, const std::string &name)
{
	auto &sheets = library().sheets;
	auto known = sheets.find(plist);
	if (known == sheets.end())
		known = sheets.emplace(plist, readSheet(plist)).first;
	if (!known->second)
		return nullptr;
	auto frame = known->second->frames.find(name);
	if (frame == known->second->frames.end()) {
		logOnce(plist + ": no frame " + name);
		return nullptr;
	}
	// Goes straight to the sheet's own frames, past the table of names over all sheets, where an
	// equal name from another sheet may stand.
	return frameOf(known->second, name, frame->second);
}

bool Pictures::has(const std::string &name)
{
	if (name.empty())
		return false;
	Library &all = library();
	return all.frames.contains(name) || all.files.contains(name) || !VogGetFullPath(name).empty();
}

bool Pictures::isIcon(std::string_view name)
{
	return name.find('/') == std::string_view::npos && library().frames.contains(std::string(name));
}

PicturePtr Pictures::get(const std::string &name)
{
	if (name.empty())
		return nullptr;
	Library &all = library();
	if (auto frame = all.frames.find(name); frame != all.frames.end())
		if (PicturePtr picture = frameOf(frame->second.first, name, frame->second.second))
			return picture;
	PicturePtr &known = all.files[name];
	if (!known)
		known = loadFile(name);
	if (!known) {
		logOnce("no picture " + name);
		// Kept under the name like a real picture, so the file isn't searched for on each call.
		known = standIn();
	}
	return known;
}

static SDL_Surface *greyPixels(const std::string &file)
{
	Library &all = library();
	if (all.greyFile == file)
		return all.grey.get();
	// Noted before loading: a file that can't be read gives null again without a new attempt,
	// until another file is asked for.
	all.greyFile = file;
	all.grey = loadSurface(file);
	if (!all.grey)
		return nullptr;
	for (int y = 0; y < all.grey->h; y++) {
		// Each row starts by the pitch, since rows may be longer than their pixels. The alpha, the
		// fourth byte, stays as it is.
		auto *pixel = static_cast<uint8_t *>(all.grey->pixels) + y * all.grey->pitch;
		for (int x = 0; x < all.grey->w; x++, pixel += 4)
			pixel[0] = pixel[1] = pixel[2] = Color{pixel[0], pixel[1], pixel[2]}.light();
	}
	return all.grey.get();
}

// The part of a file that a picture shows, without colour; nothing when the file can't be read.
static PicturePtr greyPart(const std::string &file, const Rect &part)
{
	SDL_Surface *pixels = greyPixels(file);
	return pixels ? store(*pixels, part) : nullptr;
}

PicturePtr Pictures::grey(const PicturePtr &picture)
{
	// As long as the picture's own pixels are to come it is returned in colour, and no copy is
	// noted, so a later call can still make one.
	if (!picture || picture->greyCopy || picture->file.empty() || !draws() || comesLater(*picture))
		return picture && picture->greyCopy ? picture->greyCopy : picture;
	auto copy = std::make_shared<Picture>(*picture);
	auto make = [file = picture->file, part = picture->part] { return greyPart(file, part); };
	if (Decoder::mayComeLater) {
		// The copy lets go of the coloured place and has an empty source, so nothing is drawn of
		// it until its grey pixels are delivered.
		copy->room = nullptr;
		copy->source = {};
		await(copy, picture->file, make);
	} else if (PicturePtr made = make()) {
		show(*copy, *made);
	} else {
		return picture;
	}
	// The picture holds its copy, and the copy doesn't point back, so both go together once nobody
	// else uses them.
	picture->greyCopy = copy;
	return copy;
}

PicturePtr Pictures::white()
{
	PicturePtr &white = library().white;
	if (!white) {
		Pixels surface(SDL_CreateRGBSurfaceWithFormat(0, 8, 8, 32, SDL_PIXELFORMAT_RGBA32), SDL_FreeSurface);
		SDL_FillRect(surface.get(), nullptr, 0xFFFFFFFF);
		auto picture = std::make_shared<Picture>(*store(*surface, {0, 0, 8, 8}));
		// Only the inner 4 by 4 pixels are used, so that smoothing in a stretched square meets
		// nothing but white.
		picture->source = {picture->source.x + 2, picture->source.y + 2, 4, 4};
		white = picture;
	}
	return white;
}

Signal<> Pictures::forgetting;

void Pictures::forgetUnused() { library().forget = true; }

void Pictures::forgetUnusedNow()
{
	Library &all = library();
	if (!all.awaited.empty()) // pixels that nobody takes any more would stay
		return;
	if (all.grey) {
		all.greyFile.clear();
		all.grey.reset();
	}
	// The mark is cleared even when the pages hold too little to bother; while pictures are
	// awaited, the return above leaves it set for the next call.
	if (!std::exchange(all.forget, false) || pictureBytes() < all.most)
		return;
	// Those who keep pictures in reserve must let go first, or the use counts below would still
	// include them.
	forgetting();
	Glyphs::forgetUnused();
	// One use is the map's own. Null entries count 0 and go as well.
	auto unused = [](const auto &entry) { return entry.second.use_count() <= 1; };
	std::erase_if(all.files, unused);
	for (auto &[path, sheet] : all.sheets) {
		if (!sheet)
			continue;
		std::erase_if(sheet->shown, unused);
		// With none of its frames in use, a large sheet's decoded pixels go too; the next frame
		// decodes the file again.
		if (sheet->shown.empty())
			sheet->pixels.reset();
	}
	// Comes after the pictures and glyphs, as it is their going that empties the pages.
	forgetEmptyPages();
	// If 70,000,000 bytes are still in use, the next clearing waits for 94,000,000; with
	// 30,000,000 it is the usual 64,000,000. Without this, a screen that needs much would trigger
	// a clearing at each mark.
	all.most = std::max(keptPictures, pictureBytes() + keptAtLeast);
}

bool Decoder::someAreToCome() { return !library().awaited.empty(); }

void Decoder::deliver()
{
	constexpr uint64_t longest = 5; // milliseconds
	uint64_t start = SDL_GetTicks64();
	// The list is taken out first, because entries that aren't ready are put back into it during
	// the loop, in their old order.
	for (Awaited &awaited : std::exchange(library().awaited, {})) {
		auto picture = awaited.picture.lock();
		if (!picture)
			continue;
		// Once 5 milliseconds have passed the rest waits for the next call. A single make isn't
		// interrupted, so one large picture can take longer.
		if (SDL_GetTicks64() - start >= longest || works(awaited.file)) {
			library().awaited.push_back(std::move(awaited));
		} else if (PicturePtr made = awaited.make()) {
			show(*picture, *made);
		}
	}
}

void Pictures::forgetAll()
{
	Decoder::forgetAll();
	// A fresh Library also resets the mark, the limit and the note that the margins were read.
	library() = Library();
	forgetPages();
}
