/*
 * Plays a picture story as a queue of steps. The constructor builds the screen and queues the
 * steps of one story; startCmd() begins a step and sets either `timeLeft` or `box`, and runCmd()
 * ends it when the time is up or the box is gone. Steps that move the picture end at once, so the
 * next one runs beside the movement. The nodes hang below `m_realLayer`, and the plain pointers to
 * them are good as long as it lives.
 */
#include "Game/Story/StoryLayer.h"

#include "Game/Story/ContentScripts.h"
#include "Game/Story/StoryPictures.h"
#include "platform/base/Text.h"
#include "platform/scene/Label.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/TouchLayer.h"

enum
{
	UI_LAYER_STORY = 9,
	textZ = 999,
	skipZ = 9999
};

// What a step does; the letters are those of the story file.
enum StoryStep
{
	StoryLayer_textappear = 2, // A
	StoryLayer_text = 3,	   // C
	StoryLayer_end = 4,		   // E
	StoryLayer_wait = 5,	   // W
	StoryLayer_talk = 6,	   // L, R
	StoryLayer_fun = 7,		   // P, X
};

StoryLayer::StoryLayer(const std::string &path)
{
	m_realLayer = std::make_shared<ColorLayer>();
	VogGetMainScene().add(m_realLayer, 1);
	auto screen = std::make_shared<TouchLayer>();
	// Keeps touches from reaching what lies under the story.
	screen->takesEveryTouch = true;
	m_bgLayer = screen.get();
	m_realLayer->add(screen, UI_LAYER_STORY);
	auto &ground = m_bgLayer->make<Sprite>("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg");
	ground.at = {VogWinCenterX(), VogWinCenterY()};
	buildBand();
	buildSkip();
	readSteps(path.substr(path.rfind('/') + 1));
}

// Takes the whole story off the main scene, since all its nodes hang below this one.
StoryLayer::~StoryLayer() { m_realLayer->remove(); }

void StoryLayer::buildBand()
{
	float width = VogGetWinSize().width;
	auto &band = m_bgLayer->make<Node>();
	band.at = {0, (VogGetWinSize().height - bandHeight) / 2};
	// Only this inner node clips. The edges are added to `band` instead, because they are centred
	// on its borders and would lose their outer half.
	auto &seen = band.make<Node>();
	seen.size = {width, bandHeight};
	seen.clips = true;
	seen.make<ColorLayer>(Color{0, 0, 0}, 255, seen.size);
	m_drawLayer = &seen.make<Node>();
	m_textLayer = &m_drawLayer->add(std::make_shared<Node>(), textZ);
	for (bool upper : {false, true}) {
		auto &edge = band.make<Sprite>("story/bian.png");
		edge.at = {width / 2, upper ? bandHeight : 0};
		edge.rotation = upper ? 180 : 0;
	}
}

void StoryLayer::buildSkip()
{
	constexpr int firstAsked = -128;
	// The button needs a touch layer of its own, asked ahead of the screen, which takes every
	// touch.
	auto holder = std::make_shared<TouchLayer>(firstAsked);
	auto &skip = holder->make<Button>("ui/fightui/ui_lueguo.png", "ui/fightui/ui_lueguo_down.png");
	skip.name = "skip";
	skip.at = {VogGetWinSize().width - 55, 50};
	skip.onTap([this] { clear(); });
	m_bgLayer->add(holder, skipZ);
}

// ---- steps ----

static std::shared_ptr<StoryLayer::Step> readStep(const Json &json, const std::string &picture)
{
	const std::string kind = json.at(0);
	auto step = [](int id) { return std::make_shared<StoryLayer::Step>(CmdType::Story, id); };
	if (kind == "C" || kind == "A") {
		auto column = step(kind == "C" ? StoryLayer_text : StoryLayer_textappear);
		column->text = json.at(1);
		return column;
	}
	if (kind == "W") {
		auto pause = step(StoryLayer_wait);
		pause->m_time = json.at(1);
		return pause;
	}
	if (kind == "P" || kind == "X") {
		auto moving = step(StoryLayer_fun);
		moving->m_fun = kind == "P" ? storyEntrance(picture, json) : storyMotion(picture, json);
		return moving;
	}
	if (kind == "E")
		return step(StoryLayer_end);
	if (kind == "L" || kind == "R") {
		auto talk = step(StoryLayer_talk);
		talk->line = readDialogLine(json);
		return talk;
	}
	throw std::runtime_error("unknown step " + json.dump());
}

void StoryLayer::readSteps(const std::string &name)
{
	using Steps = std::vector<std::shared_ptr<Step>>;
	// Steps are queued only after all of them were read, so one bad step leaves the story empty
	// and not cut off in the middle.
	auto steps = readScriptFile<Steps>("script/stories.json", [&](const Json &stories) {
		const Json &story = stories.at(name);
		Steps all;
		for (const Json &step : story.at("steps"))
			all.push_back(readStep(step, story.at("picture")));
		return all;
	});
	for (auto &step : steps)
		addCmd(step);
}

void StoryLayer::startCmd(Cmd &cmd)
{
	// Holds because readSteps() queues nothing but Step objects.
	auto &step = static_cast<Step &>(cmd);
	switch (cmd.m_cmdId) {
	case StoryLayer_text:
		return uncover(step.text);
	case StoryLayer_textappear:
		return appear(step.text);
	case StoryLayer_wait:
		timeLeft = step.m_time;
		return;
	case StoryLayer_end:
		// The step lasts as long as the fade, so the story is not taken away before it is dark.
		timeLeft = 1;
		m_bgLayer->run(fadeOut(timeLeft));
		return;
	case StoryLayer_talk:
		box = DialogCreateLayer(step.line, *m_bgLayer);
		return;
	default:
		if (step.m_fun)
			step.m_fun(*this);
		cmd.Over();
	}
}

void StoryLayer::runCmd(Cmd &cmd, float dt)
{
	timeLeft -= dt;
	// A spoken line has no time limit: it waits until its box is gone, whatever `timeLeft` says.
	if (cmd.m_cmdId == StoryLayer_talk ? !box : timeLeft <= 0)
		cmd.Over();
}

// ---- columns ----

// Each column stands to the left of the one before. Its signs hang below its origin.
Node &StoryLayer::column(const std::string &text)
{
	constexpr float first = 100, apart = 50, top = 525;
	constexpr float letters = 30, outline = 1, lineHeight = letters + 2 * outline;
	Node &column = m_textLayer->make<Node>();
	// In a window 640 wide the first column stands at 540, the next at 490. Each call takes up a
	// place, even for an empty text.
	column.at = {VogGetWinSize().width - first - apart * float(columns++), top};
	float y = 0;
	// `y` goes down by 32 for each sign, so after three signs it is -96 and the column is 96 high.
	for (std::string_view rest = text; !rest.empty(); y -= lineHeight) {
		std::string sign;
		appendCharacter(sign, takeCharacter(rest));
		auto &label = column.make<Label>(sign, letters);
		label.setFont("fzpww.ttf");
		label.setOutline(outline);
		label.setLineGap(lineHeight / letters);
		label.anchor = {0, 1};
		label.at = {outline, y};
	}
	column.size = {lineHeight, -y};
	return column;
}

// From the top down, as if a sheet were drawn away.
void StoryLayer::uncover(const std::string &text)
{
	constexpr float speed = 900;
	Node &shown = column(text);
	float height = shown.size.height;
	// A column of 96 is open after about 0.11 seconds; an empty one takes no time.
	timeLeft = height / speed;
	shown.anchor = {0, 1};
	shown.clips = true;
	// The full height was saved before; from zero it grows downwards, as the anchor is at the top.
	shown.size.height = 0;
	shown.onFrame([&shown, height](float dt) {
		shown.size.height = std::min(height, shown.size.height + speed * dt);
		if (shown.size.height >= height) {
			shown.clips = false;
			// An empty callback ends the work for this column once it is fully open.
			shown.onFrame({});
		}
	});
}

// Sign by sign, each falling into its place.
void StoryLayer::appear(const std::string &text)
{
	constexpr float each = 0.1f, fall = 0.2f;
	Node &shown = column(text);
	float delay = 0;
	for (auto &sign : shown.children()) {
		// Unseen until its turn, or the waiting signs would stand there at double size.
		sign->opacity = 0;
		sign->setScale(2);
		sign->run(sequence(wait(delay), together(fadeIn(fall), scaleTo(fall, 1))));
		delay += each;
	}
	// Three signs start at 0, 0.1 and 0.2 seconds and the last lands at 0.4; the step ends at 0.5,
	// a little after.
	timeLeft = delay + fall;
}
