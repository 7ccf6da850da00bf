#pragma once

#include "platform/scene/Canvas.h"
#include "platform/scene/Node.h"
#include "platform/scene/Touch.h"

struct SDL_Window;
union SDL_Event;

// The window, the one scene that lives for the whole run, and the order in which a frame happens. Everything that moves
// moves inside `frame`, on one thread:
//
//	input; finished background work; functions called every frame; nodes' functions; actions; armatures and particles;
//	drawing; the end of what was removed
//
// A stage without a window draws nothing and is otherwise the same; tests drive it with steps of their own.
class Stage
{
public:
	struct Options
	{
		int width = 640, height = 960; // pixels
		bool window = true;			   // false: nothing is drawn
		bool offscreen = false;		   // drawn, but not on a screen: for pictures of what a player would see
		std::string title;
	};

	explicit Stage(const Options &options);
	~Stage();

	void frame(float realDt);
	bool running() const { return !quitting; }
	void quit() { quitting = true; }

	// Calls a function every frame, before anything else moves.
	void everyFrame(const Owner &owner, std::function<void(float dt)> function);

	// Calls a function once, after that many seconds of play.
	void after(float seconds, const Owner &owner, std::function<void()> function);

	// Removes everything from the scene but what was marked to survive it.
	void clearScene();
	void surviveClearing(Node &node);

	// Takes a picture of the window: the last frame, as a PNG file.
	bool savePicture(const std::string &path);

	// Typed text and keys go to the text field that has the cursor, else to `onKey` (the phone's back key is escape).
	std::function<void(const SDL_Event &)> onTextInput;
	std::function<void(int key)> onKey;
	Signal<> hidden, returned;			// the app left the foreground, or regained it
	std::function<void()> finishedWork; // hands over what other threads have done

	std::shared_ptr<Node> scene;
	Touches touches;
	Canvas canvas;
	Size size;			  // 640 wide
	float pixelScale = 1; // pixels in a point; text is drawn at this scale
	float timeScale = 1;  // battles run faster; clocks and sound do not
	float realDt = 0;	  // of this frame, before the time scale
	bool blind = false;	  // draws only when a picture is taken: tests are faster so

	SDL_Renderer *renderer = nullptr;
	SDL_Window *window = nullptr;

private:
	friend class Node;
	void readInput();
	void passTime(float dt);
	void drawFirst();
	void deliverPictures();
	void drawScene();
	void keepPace();
	void buryTheGone();

	struct Timer
	{
		float left;
		std::weak_ptr<char> owner;
		std::function<void()> function;
	};
	std::vector<Timer> timers;
	Signal<float> everyFrameCalls;
	std::vector<std::weak_ptr<Node>> lively; // nodes with something to do each frame
	std::vector<std::shared_ptr<Node>> gone;
	std::vector<std::weak_ptr<Node>> survivors;
	bool quitting = false, onScreen = false;
	uint64_t lastPicture = 0;
};

// The one stage of the run.
Stage &stage();
bool hasStage();

// The names by which the game's own code knows them.
Node &VogGetMainScene();
Size VogGetWinSize();
float VogWinCenterX();
float VogWinCenterY();
float getSceenProportion(); // height / width

constexpr float SceenProportion_PAD = 4.0f / 3, SceenProportion_4S = 1.5f, SceenProportion_5S = 1.775f;
