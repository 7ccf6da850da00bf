#include "platform/scene/Stage.h"

#include "platform/base/Log.h"
#include "platform/scene/Decoder.h"
#include "platform/scene/Glyphs.h"
#include "platform/scene/Page.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <filesystem>
#include <utility>

static Stage *theStage = nullptr;

Stage &stage() { return *theStage; }
bool hasStage() { return theStage != nullptr; }

static bool isMinimised(SDL_Window *window) { return window && (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED); }

// The step in which actions act; what an action starts waits for the next one.
void beginActionPass();
void endActionPass();

// How much a window of that height must shrink to leave room for its title bar.
static float fittingPart(int height)
{
	SDL_Rect room;
	if (SDL_GetDisplayUsableBounds(0, &room) != 0)
		return 1;
	return std::min(1.0f, 0.94f * float(room.h) / float(height));
}

// Without a display SDL draws into the void, which a player can't see; who asked for that by name gets it.
static bool isUnseen()
{
	const char *driver = SDL_GetCurrentVideoDriver();
	return !SDL_getenv("SDL_VIDEODRIVER") &&
		   (!driver || std::string_view(driver) == "offscreen" || std::string_view(driver) == "dummy" ||
			std::string_view(driver) == "evdev");
}

// A finger doesn't hit the same place twice: what SDL counts as a double click lies within 2 mm on a phone.
static void widenDoubleClicks(SDL_Window &window)
{
	constexpr int part = 12; // of the window's width
	int wide = 0;
	SDL_GetWindowSize(&window, &wide, nullptr);
	SDL_SetHint(SDL_HINT_MOUSE_DOUBLE_CLICK_RADIUS, std::to_string(wide / part).c_str());
}

Stage::Stage(const Options &options)
{
	theStage = this;
	if (options.window) {
		if (options.offscreen)
			SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
		SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
		SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1"); // it is off where a renderer is named
		SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
		onScreen = !options.offscreen;
		bool seen = SDL_Init(SDL_INIT_VIDEO) == 0 && !(onScreen && isUnseen());
		if (!seen)
			logLine("no display");
		float part = onScreen ? fittingPart(options.height) : 1;
		uint32_t looks = SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_OPENGL | (onScreen ? SDL_WINDOW_RESIZABLE : 0);
		if (seen)
			window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
									  int(options.width * part), int(options.height * part), looks);
		if (window)
			renderer = SDL_CreateRenderer(window, -1, options.offscreen ? 0 : SDL_RENDERER_PRESENTVSYNC);
		if (seen && !renderer)
			logLine(std::string("nothing can be drawn: ") + SDL_GetError());
		if (window)
			widenDoubleClicks(*window);
		quitting = onScreen && !renderer; // nobody could end a game that isn't seen
		SDL_StopTextInput();			  // until a text field asks for it, keys are keys
	}
	Decoder::mayComeLater = onScreen && renderer;
	int wide = options.width, high = options.height;
	if (renderer)
		SDL_GetRendererOutputSize(renderer, &wide, &high);
	if (renderer && onScreen)
		SDL_RenderSetLogicalSize(renderer, wide, high); // a resized window shows the whole, between black bars
	pixelScale = wide / 640.0f;
	size = {640, std::round(high / pixelScale)};
	canvas = Canvas(renderer);
	canvas.begin(pixelScale, size.height);
	scene = std::make_shared<Node>();
	scene->name = "scene";
	if (Decoder::mayComeLater)
		drawFirst();
}

// The driver makes its programs when something is drawn for the first time: better now than under a moving title.
void Stage::drawFirst()
{
	SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
	SDL_RenderClear(renderer);
	canvas.fill({0, 0, 1, 1}, {}, {.opacity = 0});
	canvas.end();
	SDL_RenderPresent(renderer);
}

Stage::~Stage()
{
	scene->remove();
	buryTheGone();
	scene = nullptr;
	Glyphs::forgetAll();
	Pictures::forgetAll();
	if (renderer)
		SDL_DestroyRenderer(renderer);
	renderer = nullptr;
	if (window)
		SDL_DestroyWindow(window);
	if (theStage == this)
		theStage = nullptr;
}

void Stage::everyFrame(const Owner &owner, std::function<void(float)> function)
{
	everyFrameCalls.add(owner, std::move(function));
}

void Stage::after(float seconds, const Owner &owner, std::function<void()> function)
{
	timers.push_back({seconds, owner.watch(), std::move(function)});
}

void Stage::surviveClearing(Node &node) { survivors.push_back(node.weak_from_this()); }

void Stage::clearScene()
{
	auto children = scene->children();
	for (auto &child : children) {
		bool survives = std::any_of(survivors.begin(), survivors.end(),
									[&](const auto &survivor) { return survivor.lock() == child; });
		if (!survives)
			child->remove();
	}
	std::erase_if(survivors, [](const auto &survivor) { return survivor.expired(); });
}

// ---- a frame ----

void Stage::readInput()
{
	if (!window)
		return;
	SDL_Event event;
	auto place = [this](int x, int y) {
		int wide = 0, high = 0;
		SDL_RenderGetLogicalSize(renderer, &wide, &high); // in which SDL reports the mouse, if it is set
		if (wide == 0)
			SDL_GetWindowSize(window, &wide, &high);
		return Point{x * size.width / wide, size.height - y * size.height / high};
	};
	while (SDL_PollEvent(&event)) {
		switch (event.type) {
		case SDL_QUIT:
			quit();
			break;
		case SDL_MOUSEBUTTONDOWN:
			if (event.button.button == SDL_BUTTON_LEFT)
				touches.press(place(event.button.x, event.button.y), event.button.clicks);
			break;
		case SDL_MOUSEMOTION:
			if (event.motion.state & SDL_BUTTON_LMASK)
				touches.move(place(event.motion.x, event.motion.y));
			break;
		case SDL_MOUSEBUTTONUP:
			if (event.button.button == SDL_BUTTON_LEFT)
				touches.release(place(event.button.x, event.button.y));
			break;
		case SDL_WINDOWEVENT:
			if (event.window.event == SDL_WINDOWEVENT_MINIMIZED)
				hidden();
			else if (event.window.event == SDL_WINDOWEVENT_RESTORED)
				returned();
			break;
		case SDL_KEYDOWN:
			if (!SDL_IsTextInputActive() && onKey) {
				onKey(event.key.keysym.sym);
				break;
			}
			[[fallthrough]];
		case SDL_TEXTINPUT:
		case SDL_TEXTEDITING:
			if (onTextInput)
				onTextInput(event);
			break;
		}
	}
}

void Stage::passTime(float dt)
{
	everyFrameCalls(dt);
	for (size_t i = 0, count = timers.size(); i < count; i++) {
		timers[i].left -= dt;
		if (timers[i].left > 0)
			continue;
		auto function = std::exchange(timers[i].function, nullptr);
		if (!timers[i].owner.expired())
			function();
	}
	std::erase_if(timers, [](const Timer &timer) { return !timer.function || timer.owner.expired(); });

	auto eachLively = [this](auto &&act) {
		for (size_t i = 0, count = lively.size(); i < count; i++)
			if (auto node = lively[i].lock(); node && !node->dead())
				act(*node);
	};
	eachLively([dt](Node &node) { node.callFrameFunction(dt); });
	beginActionPass();
	eachLively([dt](Node &node) { node.runActions(dt); });
	endActionPass();
	eachLively([dt](Node &node) {
		if (node.isMoving)
			node.advance(dt);
	});
	std::erase_if(lively, [](const std::weak_ptr<Node> &weak) {
		auto node = weak.lock();
		if (!node || node->dead())
			return true;
		node->isListed = node->isMoving || node->frameFunction || !node->actions.empty();
		return !node->isListed;
	});
}

void Stage::drawScene()
{
	if (renderer) {
		SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
		SDL_RenderClear(renderer);
	}
	canvas.begin(pixelScale, size.height);
	scene->visit(canvas, {}, {});
	canvas.end();
}

void Stage::frame(float newRealDt)
{
	realDt = newRealDt;
	readInput();
	touches.pass(realDt);
	if (finishedWork)
		finishedWork();
	passTime(realDt * timeScale);
	deliverPictures();
	if (!blind && !isMinimised(window)) {
		drawScene();
		if (renderer)
			SDL_RenderPresent(renderer);
	}
	buryTheGone();
	Pictures::forgetUnusedNow();
	if (onScreen)
		keepPace();
}

// A page for them is made in a frame of its own.
void Stage::deliverPictures()
{
	if (Decoder::mayComeLater && !pageIsReady()) {
		preparePage();
		return;
	}
	Decoder::deliver();
	Glyphs::deliver();
}

// What ends here may remove more.
void Stage::buryTheGone()
{
	while (!gone.empty())
		std::exchange(gone, {}).clear();
}

// Screens that don't make us wait for their next picture would be drawn thousands of times a second. While nobody sees
// the game, it does with ten frames.
void Stage::keepPace()
{
	uint64_t shortest = isMinimised(window) ? 100 : 7; // milliseconds
	uint64_t lasted = SDL_GetTicks64() - lastPicture;
	if (lasted < shortest)
		SDL_Delay(uint32_t(shortest - lasted));
	lastPicture = SDL_GetTicks64();
}

bool Stage::savePicture(const std::string &path)
{
	if (!renderer)
		return false;
	drawScene();
	int wide = 0, high = 0;
	SDL_GetRendererOutputSize(renderer, &wide, &high);
	std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> picture(
		SDL_CreateRGBSurfaceWithFormat(0, wide, high, 24, SDL_PIXELFORMAT_RGB24), SDL_FreeSurface);
	if (!picture ||
		SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGB24, picture->pixels, picture->pitch) != 0)
		return false;
	std::error_code ignored;
	std::filesystem::create_directories(std::filesystem::path(path).parent_path(), ignored);
	return IMG_SavePNG(picture.get(), path.c_str()) == 0;
}

Node &VogGetMainScene() { return *stage().scene; }
Size VogGetWinSize() { return hasStage() ? stage().size : Size{640, 960}; }
float VogWinCenterX() { return VogGetWinSize().width / 2; }
float VogWinCenterY() { return VogGetWinSize().height / 2; }
float getSceenProportion() { return VogGetWinSize().height / VogGetWinSize().width; }
