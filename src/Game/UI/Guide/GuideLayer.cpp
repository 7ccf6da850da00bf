/*
 * Plays the steps of a script one after another on an overlay. update() runs every frame: it keeps
 * the holes and the hand on their widgets, asks isOver() about the current step and lets start()
 * begin the next ones. A pointing step fills `targets`, which later tap and drag steps use to
 * judge where the finger is. The touch handlers only set `isClick`; the move to the next step
 * happens in update(). end() and abort() both report to `GuideObj` and close the overlay.
 */
#include "Game/UI/Guide/GuideLayer.h"

#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Guide/GuideObj.h"
#include "message/MsgPlayer.h"
#include "platform/base/Log.h"
#include "platform/scene/Stage.h"
#include "platform/widget/TextLabel.h"

static std::shared_ptr<BaseForm> formOf(const std::string &name) { return GameUIManager::getTopUIFormByName(name); }

static Point middle(const Rect &area) { return {area.x + area.width / 2, area.y + area.height / 2}; }

static Rect window() { return {0, 0, VogGetWinSize().width, VogGetWinSize().height}; }

void GuideLayer::create()
{
	BaseForm::create();
	z = aboveScreens;
	script = given<GuideScript>();
	stage().touches.listen(*layer, beforeScreens,
						   {.began =
								[this](Point where) {
									press(where);
									return true;
								},
							.moved = [this](Point where) { drag("moved", where); },
							.ended = [this](Point where) { drop(where); },
							.cancelled = [this] { drag("cancelled", {}); }});
	onFrame([this](float dt) { update(dt); });
}

// ---- the steps ----

void GuideLayer::update(float dt)
{
	followTargets();
	// A step that has begun holds the script until it is over.
	if (begun && !isOver(script.steps[at], dt))
		return;
	at += begun;
	begun = false;
	// Steps that are over at once run in the same frame. For dark, point, tap, `at` goes 0, 1, 2
	// and the loop stops at the tap, which has begun. The check of closed() ends it when a step
	// has aborted the guide.
	while (!closed() && !begun) {
		if (at == script.steps.size())
			return end();
		begun = start(script.steps[at]);
		at += !begun;
	}
}

// False for what is over at once.
bool GuideLayer::start(const GuideCmd &step)
{
	// Cleared for each step, or the tap that ended the last one would end this one too.
	isClick = false;
	left = step.time;
	switch (step.step) {
	case GuideStep::Black:
		darken(step.dark);
		return false;
	case GuideStep::Guide:
		shadow(step);
		return false;
	case GuideStep::Fun:
		step.m_fun();
		return false;
	case GuideStep::MengBan:
		clear();
		addColorBg(layer.get());
		return false;
	case GuideStep::PuloShow:
		puloEffect(step.desc);
		return true;
	case GuideStep::Talk:
		talk = Ref<>(DialogCreateLayer(step.talk, *layer));
		return true;
	case GuideStep::WaitForm:
		// Here `left` is a time limit and not a pause: ten seconds when a part of the screen is
		// awaited, otherwise five. isOver() aborts the guide when it runs out.
		left = step.subForm.empty() ? 5 : 10;
		return true;
	case GuideStep::Click:
		// If the screen isn't open there is nothing to tap, and the step is skipped.
		return formOf(step.form) != nullptr;
	case GuideStep::Delay:
	case GuideStep::Move:
		return true;
	}
	return false;
}

bool GuideLayer::isOver(const GuideCmd &step, float dt)
{
	switch (step.step) {
	case GuideStep::Delay:
		left -= dt;
		return left <= 0;
	case GuideStep::Click:
	case GuideStep::Move:
		// The tap may have sent a request. The script goes on only when no answer is awaited any
		// more, so that the next step finds the screen up to date.
		return isClick && !isWaiting();
	case GuideStep::Talk:
		return !talk;
	case GuideStep::WaitForm:
		if (auto form = formOf(step.form); form && (step.subForm.empty() || form->isShowSubForm(step.subForm)))
			return true;
		left -= dt;
		if (left <= 0)
			abort("guide waiting timeout");
		return false;
	// Speech without a pointer ends up here and is never over by itself.
	default:
		return false;
	}
}

void GuideLayer::end()
{
	// Kept because finish() may make the next guide the active one, while the acknowledgement
	// below belongs to this one.
	int active = player().curGuideId;
	GuideObj &tutorial = GuideObj::GetInstance();
	// Without a next script the guide is finished. If the next one is named but doesn't exist, the
	// guide stays active until the server asks for another.
	if (script.nextGuide.empty())
		tutorial.finish(false);
	else if (!playGuide(script.nextGuide))
		tutorial.leaveToServer();
	if (script.tag && active >= 0)
		tutorial.acknowledge(active);
	closeForm();
}

void GuideLayer::abort(const char *reason)
{
	logLine(std::string(reason) + " ~~~~~~~~");
	// Acknowledged as if it had been seen, and taken from the queue so that the guides behind it
	// can start.
	GuideObj::GetInstance().finish(true);
	closeForm();
}

// ---- what it shows ----

void GuideLayer::clear()
{
	layer->removeChildren();
	// The targets go together with the shade and the hand; followTargets() does nothing while
	// there are none.
	targets.clear();
}

void GuideLayer::darken(bool dark)
{
	if (shade)
		shade->remove();
	shade = Ref<GuideShade>(layer->make<GuideShade>(dark));
}

// Looks for the widget, which may have been made anew since, and for where it stands now.
bool GuideLayer::Target::look()
{
	if (!found) {
		auto screen = formOf(form);
		found = Ref<Widget>(screen ? screen->getWidget(widget) : nullptr);
	}
	// If the widget is gone, `hole` keeps its last place, and the answer is false.
	if (found)
		hole = found->windowRect();
	return bool(found);
}

void GuideLayer::shadow(const GuideCmd &step)
{
	clear();
	if (!formOf(step.form))
		return abort("not found guide form , quit guide !!!");
	for (const std::string &name : step.widget)
		targets.push_back({step.form, name});
	// Only the first target is essential. It must exist, and its middle must lie in the window;
	// otherwise the player would be asked to tap something out of reach.
	if (!targets.front().look())
		return abort("widget not find");
	if (!window().contains(middle(targets.front().hole)))
		return abort("widget not region");
	darken(step.dark);
	addPointer();
	followTargets();
	if (!step.desc.empty())
		puloEffect(step.desc);
}

void GuideLayer::addPointer()
{
	constexpr int aboveSpeaker = 1;
	auto finger = std::make_shared<Node>();
	layer->add(finger, aboveSpeaker);
	pointer = Ref<>(*finger);
	enum Movement
	{
		tapping,
		ringing,
		dragging
	};
	const std::string hand = "guide/zhuazi/other_dianjizheli";
	addArmature(*pointer, hand, ringing).setScale(1.5f);
	addArmature(*pointer, hand, targets.size() == 1 ? tapping : dragging);
	// For a drag the hand glides to the second target in 0.8 seconds, rests for one, and jumps
	// back to the first.
	if (targets.size() == 2 && targets[1].look()) {
		Point from = middle(targets[0].hole), to = middle(targets[1].hole);
		pointer->run(forever(sequence(moveTo(0.8f, to), wait(1), place(from))));
	}
}

constexpr float arm = 120;
static bool comesFromAbove(Point tip) { return tip.y < arm; }

void GuideLayer::followTargets()
{
	if (!shade || targets.empty())
		return;
	std::vector<Rect> holes;
	for (Target &target : targets)
		if (target.look())
			holes.push_back(target.hole);
	shade->open(holes);
	Point tip = middle(targets.front().hole);
	// With two targets the hand is moved by its own action, and setting its place here would undo
	// that every frame.
	if (targets.size() == 1)
		pointer->at = tip;
	// Mirrors the hand where its arm would leave the window: in a window 640 wide, a tip at 560
	// needs 560 + 120 = 680 and is turned round.
	pointer->scaleX = tip.x + arm > window().width ? -1 : 1;
	pointer->scaleY = comesFromAbove(tip) ? -1 : 1;
}

// The guide stands beside what she speaks of and the hand that points at it, never before them.
void GuideLayer::puloEffect(const std::string &desc)
{
	Widget &speaker = layer->load("ui_guide_line");
	auto &words = ::widget<TextLabel>(speaker, "words");
	words.setMarkup(desc);
	constexpr float edge = 50, tail = 16; // on the bubble's left
	Size text = words.textSize();
	Widget &bubble = ::widget(speaker, "bubble");
	bubble.resize({text.width + edge + tail / 2, text.height + edge});
	bubble.at.x = words.box().x + (text.width - tail) / 2;

	constexpr float usual = 160, gap = 24;
	float low = usual;
	if (!targets.empty()) {
		const Rect &hole = targets.front().hole;
		Point tip = middle(hole);
		float wrist = tip.y + (comesFromAbove(tip) ? arm : -arm);
		float above = std::max(hole.y + hole.height, wrist) + gap;
		float below = std::min(hole.y, wrist) - gap - speaker.size.height;
		// Moves the speaker only if her usual place overlaps the hole or the arm. Take a hole from
		// 200 to 260 and a speaker 100 high: the tip is at 230 and the wrist at 110, so `above` is
		// 284 and `below` is 110 - 24 - 100 = -14. There is no room below, and she stands at 284,
		// or lower if the window ends before her top.
		if (above > low && below < low)
			low = below >= 0 ? below : std::min(above, window().height - speaker.size.height);
	}
	speaker.at = {0, low};
}

// ---- what the player does ----

std::optional<Point> GuideLayer::awaited() const
{
	bool waits = begun && !isClick && !targets.empty() && script.steps[at].step == GuideStep::Click && !isWaiting();
	return waits ? std::optional(middle(targets.front().hole)) : std::nullopt;
}

void GuideLayer::press(Point where)
{
	if (!begun || isWaiting())
		return;
	const GuideCmd &step = script.steps[at];
	bool inside = !targets.empty() && targets.front().hole.contains(where);
	if (step.step == GuideStep::Move && inside)
		dragged = drag("began", where);
	if (step.step != GuideStep::Click || isClick)
		return;
	// The board of gains closes on a tap anywhere, so the hole isn't checked.
	if (step.form == "UI_getitem")
		GameUIManager::closeUIForm(formOf(step.form).get());
	else if (!inside)
		return;
	else if (auto form = formOf(step.form))
		if (Widget *widget = form->getWidget(step.widget.front()))
			widget->tap();
	// Also keeps a second press from tapping the widget again while the step waits for an answer.
	isClick = true;
}

// Hands the finger to the screen below, if that knows how to be dragged on.
bool GuideLayer::drag(std::string_view phase, Point where)
{
	if (!begun || script.steps[at].step != GuideStep::Move)
		return false;
	// The cast gives null both for a closed screen and for one that can't show drags, and the
	// answer is then false.
	auto *screen = dynamic_cast<ShowsDrags *>(formOf(script.steps[at].form).get());
	return screen && screen->touch(phase, where);
}

void GuideLayer::drop(Point where)
{
	if (!std::exchange(dragged, false))
		return;
	// The goal comes from the pointing step before, which must have named two widgets. A finger
	// lifted elsewhere cancels the drag, and the player may try again.
	isClick = targets.size() == 2 && targets[1].hole.contains(where);
	drag(isClick ? "ended" : "cancelled", where);
}
