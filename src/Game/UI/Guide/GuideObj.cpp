/*
 * Queues the guides that the server asks for and starts the first when the player is in the right
 * place. runGuide() adds to `ids`, update() looks at the front of it every frame, and finish()
 * removes it and lets the next one move up. `run` is false while a guide or its notice is shown,
 * which keeps update() from starting it twice. The player's `curGuideId` and `doGuideId` hold the
 * active guide and the last one done.
 */
#include "Game/UI/Guide/GuideObj.h"

#include "Game/objs/Player.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Guide/GuideScript.h"
#include "Game/UI/Guide/UI_openguide.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "message/MsgPlayer.h"
#include "platform/base/Log.h"

#include <algorithm>
#include <array>

enum GuideType
{
	onScreen = 0,
	announced = 1, // by a notice of the new feature
	silent = 2,	   // nothing to show
};

GuideObj &GuideObj::GetInstance()
{
	static GuideObj tutorial;
	return tutorial;
}

bool GuideObj::isContainsId(int guideId) const { return std::ranges::count(ids, guideId) > 0; }

void GuideObj::runGuide(int guideId)
{
	// A guide that is already done, or acknowledged early, is not played again; the server just
	// gets its answer once more.
	if (guideId > 0 && (guideId == player().doGuideId || guideId == acknowledged)) // the server hasn't heard of it
		return acknowledgeGuide(guideId);
	if (isContainsId(guideId))
		return;
	const ModuleCfg *feature = getModuleCfg(guideId);
	if (guideId <= 0)
		logLine("Guide script error !!!!!");
	if (guideId <= 0 || !feature)
		return;
	if (feature->guidetype == silent) {
		acknowledgeGuide(guideId);
		player().doGuideId = guideId;
		return;
	}
	if (leftToServer) // it never said that the last one was over
		finish(false);
	ids.push_back(guideId);
	// The active guide is the front of the queue, which isn't the new one if others are waiting.
	player().curGuideId = ids.front();
}

// Brings the player to the screen on which the guide begins.
static void leadTo(const std::string &form)
{
	constexpr int firstChapter = 70000;
	bool stageMap = form == "UI_selectboss";
	// A screen that is already open is brought back; any other is queued above the main screen.
	GameUIManager::returnToUI(GameUIManager::isOpen(form) ? form : "MainUI");
	if (!GameUIManager::isOpen(form))
		queueForm(form, stageMap ? Payload(ChapterMap{firstChapter}) : Payload(Nothing{}));
}

// The day's notices, gains, and what a sweep has brought: no guide takes them from the player.
static bool isReading()
{
	return std::ranges::any_of(std::array{"UI_option_notice", "UI_getitem", "UI_lianzhanjiesuan"},
							   GameUIManager::isOpen);
}

void GuideObj::update()
{
	if (ids.empty() || !run || isReading())
		return;
	// runGuide() queues only numbers that have a record, so the pointer isn't null here.
	const ModuleCfg &feature = *getModuleCfg(ids.front());
	bool atHome = GameUIManager::isOpen("MainUI");
	auto top = GameUIManager::getCurForm();
	if (feature.guidetype == announced) {
		if (!atHome || GameUIManager::isOpen("FightLayer") || GameUIManager::isOpen("UI_shengji"))
			return;
		queueForm("UI_openguide", NewFeature{feature.id});
		isOnce = run = false;
	} else if (!feature.mFunc.empty() && isOnce && atHome && !GameUIManager::isOpen("FightLayer")) {
		// Leads the player there just once. The script itself starts in a later frame, when the
		// screen is on top.
		isOnce = false;
		leadTo(feature.mFunc);
	} else if (feature.formName == "ANY" || (top && top->name == feature.formName)) {
		run = false;
		playGuide(std::to_string(feature.scriptId));
	}
}

void GuideObj::removeModule(int guideId)
{
	// Only the removal of the active guide lets update() start another; removing one that waits
	// changes nothing for the one being played.
	if (!ids.empty() && ids.front() == guideId) {
		run = true;
		leftToServer = false;
	}
	std::erase(ids, guideId);
}

void GuideObj::finish(bool acknowledge)
{
	int done = player().curGuideId;
	removeModule(done);
	player().doGuideId = done;
	if (!ids.empty())
		player().curGuideId = ids.front();
	if (acknowledge && done >= 0)
		acknowledgeGuide(done);
}

// The guide stays in the queue. Its number is remembered so that runGuide() answers instead of
// playing it again.
void GuideObj::acknowledge(int guideId) { acknowledgeGuide(acknowledged = guideId); }

void GuideObj::removeAllModule()
{
	*this = {};
	player().curGuideId = player().doGuideId = -1;
	GameUIManager::closeUIFormByName("GuideLayer");
}
