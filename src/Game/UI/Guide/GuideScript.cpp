/*
 * Turns the tutorial's JSON into steps that the overlay can play. guideScript() finds a script by
 * name, follows its `unless` to a substitute if that fact holds, and has readStep() convert the
 * steps one by one. Steps that act on the game become functions, which run when the overlay
 * reaches them and not while the script is read. playGuide() hands the finished script to the
 * overlay.
 */
#include "Game/UI/Guide/GuideScript.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/Story/ContentScripts.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Home/MainUI.h"
#include "message/Account.h"
#include "message/MsgGacha.h"
#include "platform/base/Clock.h"
#include "platform/widget/ScrollView.h"

static std::shared_ptr<MainUI> home()
{
	return std::dynamic_pointer_cast<MainUI>(GameUIManager::getUIFormByName("MainUI"));
}

// Also false when there is no main screen, so the callers need no check of their own.
static bool battleWheelShown() { return home() && !home()->isShowL1; }

static void showAdventureWheel()
{
	if (battleWheelShown())
		home()->changeUnbrella();
}

static void turnWheel(const std::string &wheel, float degrees)
{
	// Any name but "adventure" turns the second wheel.
	if (auto screen = home())
		wheel == "adventure" ? screen->setRocation1(degrees) : screen->setRocation2(degrees);
}

static void scrollMapToTop()
{
	if (auto map = GameUIManager::getTopUIFormByName("UI_selectboss"))
		map->widget<ScrollView>("bgmap").scrollToTop(0.5f);
}

static GuideCmd calling(std::function<void()> function)
{
	return {.step = GuideStep::Fun, .m_fun = std::move(function)};
}

// A step is an array with its kind first. Text entries left out at the end are read as empty,
// whereas a missing number throws.
static GuideCmd readStep(const Json &step)
{
	std::string kind = step.at(0);
	auto text = [&](size_t place) { return place < step.size() ? step.at(place).get<std::string>() : ""; };
	// The two differ only in the shade: a hint leaves the rest of the screen bright.
	if (kind == "point" || kind == "hint")
		return {
			.step = GuideStep::Guide, .form = text(1), .widget = {text(2)}, .desc = text(3), .dark = kind == "point"};
	// Two widgets make the overlay show a dragging hand, and the second becomes the goal of the
	// "drag" step that follows.
	if (kind == "pointFromTo")
		return {.step = GuideStep::Guide, .form = text(1), .widget = {text(2), text(3)}};
	if (kind == "tap" || kind == "drag")
		return {.step = kind == "tap" ? GuideStep::Click : GuideStep::Move, .form = text(1), .widget = {text(2)}};
	if (kind == "until")
		return {.step = GuideStep::WaitForm, .form = text(1), .subForm = text(2)};
	if (kind == "wait" || kind == "waitForWheel")
		return {.step = GuideStep::Delay, .time = step.at(1)};
	// Entry 7 plays sound/guide/tevani_7.mp3.
	if (kind == "voice")
		return calling([file = "sound/guide/tevani_" + std::to_string(step.at(1).get<int>()) + ".mp3"] {
			SoundManager::playEffect(file, true);
		});
	if (kind == "showWheel")
		return calling(showAdventureWheel);
	if (kind == "turnWheel")
		return calling([wheel = text(1), degrees = step.at(2).get<float>()] { turnWheel(wheel, degrees); });
	if (kind == "scrollMap")
		return calling(scrollMapToTop);
	if (kind == "L" || kind == "R")
		return {.step = GuideStep::Talk, .talk = readDialogLine(step)};
	if (kind == "dark")
		return {.step = GuideStep::Black};
	if (kind == "clear")
		return {.step = GuideStep::MengBan};
	if (kind == "speak")
		return {.step = GuideStep::PuloShow, .desc = text(1)};
	throw std::runtime_error("unknown step " + kind);
}

// What a script leads to may be done already, or can't be done yet.
static bool isSo(const Json &fact)
{
	std::string kind = fact.at(0);
	if (kind == "drawn") {
		// A draw counts as done while its time still lies in the future.
		const MsgGacha &draws = account<MsgGacha>();
		return (fact.at(1) == "gold" ? draws.jinOverTime : draws.yinOverTime) > Clock::wallSeconds();
	}
	// All other facts concern the partner at the position given in the second entry.
	auto partner = player().getCardByPos(fact.at(1));
	if (kind == "seated" || kind == "empty")
		return (partner != nullptr) == (kind == "seated");
	// An empty position counts as trained, since there is nobody to train.
	if (kind == "trained")
		return !partner || partner->m_level >= player().m_level;
	throw std::runtime_error("unknown fact " + kind);
}

std::optional<GuideScript> guideScript(const std::string &id)
{
	// Read once, at the first call, and kept for all later ones.
	static const Json scripts = readScriptFile<Json>("script/guide.json", [](const Json &json) { return json; });
	auto found = scripts.find(id);
	if (found == scripts.end())
		return {};
	// The fact's third entry names the script to play instead. That one may have an `unless` too,
	// so such a chain must not lead back to itself.
	if (auto unless = found->find("unless"); unless != found->end() && isSo(*unless))
		return guideScript(unless->at(2));
	GuideScript script{.nextGuide = found->value("next", ""),
					   .tag = found->value("ack", false),
					   .atOnce = found->value("atOnce", false)};
	// The pause for the wheel is dropped if the battle wheel isn't shown at this moment. This is
	// decided when the script is made, not when the step is reached.
	for (const Json &step : found->at("steps"))
		if (step.at(0) != "waitForWheel" || battleWheelShown())
			script.steps.push_back(readStep(step));
	return script;
}

bool playGuide(const std::string &id)
{
	auto script = guideScript(id);
	if (!script)
		return false;
	if (script->atOnce)
		open("GuideLayer", *script);
	else
		queueForm("GuideLayer", *script);
	return true;
}
