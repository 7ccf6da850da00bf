#include "Road.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/GuideObj.h"

// The first hour as somebody plays it who does what the guide says, and fights the next stage when she says nothing.
class GuidedHour : public testing::Test
{
protected:
	void begin();
	bool follow();
	bool tapOn(std::initializer_list<const char *> widgets);
	void fightOn();
	void leaveBattle();

	Road road{960, true};
	int pictures = 0;
	Point lastTap;
	int sameTap = 0;
	std::vector<std::string> ended; // guides that gave up
};

void GuidedHour::begin()
{
	ASSERT_TRUE(road.until([&] { return road.visible("bt_ok") != nullptr; }));
	road.play(1);
	road.tap("bt_ok");
	ASSERT_TRUE(road.opens("UI_cover"));
	road.play(1.5f);
	road.signUp();
	ASSERT_TRUE(road.watches({"UI_selectrole"}, 500));
	road.play(6);
	road.tap("item_1");
	road.tap("button_ok");
	ASSERT_TRUE(road.opens("MainUI"));
	road.play(2);
}

static std::string top() { return GameUIManager::getCurForm() ? GameUIManager::getCurForm()->name : ""; }

// Taps where the hand points, or the key of the notice that announces a guide. False when she asks for nothing.
bool GuidedHour::follow()
{
	if (GameUIManager::isOpen("UI_openguide")) {
		road.play(1);
		road.shot("guide_" + std::to_string(100 + pictures++) + "_notice");
		road.tap("bt_go");
		return true;
	}
	auto overlay = std::dynamic_pointer_cast<GuideLayer>(GameUIManager::getUIFormByName("GuideLayer"));
	if (!overlay)
		return false;
	std::optional<Point> where;
	road.until([&] { return overlay->closed() || (where = overlay->awaited()); }, 20);
	if (!where)
		return true;
	road.play(0.3f);
	if (auto still = overlay->awaited()) {
		road.shot("guide_" + std::to_string(100 + pictures++) + "_" +
				  std::to_string(GuideObj::GetInstance().getIds().empty() ? 0 : GuideObj::GetInstance().getIds()[0]));
		road.touch(*still);
	}
	return true;
}

bool GuidedHour::tapOn(std::initializer_list<const char *> widgets)
{
	for (const char *name : widgets)
		if (road.visible(name)) {
			road.tap(name);
			return true;
		}
	return false;
}

void GuidedHour::leaveBattle()
{
	road.watches({"UI_zhandoushengli", "UI_zhandoushibai", "UI_grabResult", "UI_selectrole", "UI_familyfightshengli"}, 300);
	road.play(4);
}

// What somebody does whom nobody tells anything: closes what is open, and fights the next stage.
void GuidedHour::fightOn()
{
	static const std::map<std::string, const char *> ways = {
		{"MainUI", "fuben"},			  {"UI_mapfightzhunbei", "bt_sure"}, {"UI_zhandoushengli", "bt_sure"},
		{"UI_zhandoushibai", "bt_sure"}, {"UI_shengji", "close"},			 {"UI_getitem", "close"},
		{"UI_weituo", "ok"},			  {"UI_tongguanjiangli", "bt_ok"},	 {"UI_common_board", "btn_ok"}};
	std::string form = top();
	if (form == "FightLayer")
		return leaveBattle();
	if (form == "UI_fubenSelect") {
		for (int chapter : {70001, 70000})
			if (stageProgress().getChapterState(chapter, 1) != ChapterState_Close)
				return road.tap(std::to_string(chapter));
	}
	if (form == "UI_selectboss") {
		road.hearOut();
		for (int stage = 1; stage <= 10; stage++)
			for (int chapter : {70000, 70001})
				if (stageProgress().getChapterState(chapter, stage) >= ChapterState_Appear &&
					road.visible("boss" + std::to_string(stage))) {
					road.pullTo("boss" + std::to_string(stage));
					return road.tap("boss" + std::to_string(stage));
				}
	}
	auto way = ways.find(form);
	if (way == ways.end() || !tapOn({way->second}))
		if (!tapOn({"close", "bt_close", "btn_main"}))
			road.touch({636, 500});
}

TEST_F(GuidedHour, LeadsToTheTwelfthLevel)
{
	ASSERT_NO_FATAL_FAILURE(begin());
	std::string story;
	for (int steps = 0; steps < 600 && player().m_level < 12; steps++) {
		bool told = follow();
		if (!told)
			fightOn();
		road.play(0.5f);
		std::string now = std::to_string(player().m_level) + " " + top() + (told ? " guided" : "");
		std::cout << steps << ": " << now << std::endl;
	}
	EXPECT_GE(player().m_level, 12);
}
