#include "Road.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/GuideObj.h"
#include "Game/UI/MapFight/StageRoad.h"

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
	road.watches({"UI_zhandoushengli", "UI_zhandoushibai", "UI_grabResult", "UI_selectrole", "UI_familyfightshengli"},
				 300);
	road.play(4);
}

// What somebody does whom nobody tells anything: closes what is open, and fights the next stage.
void GuidedHour::fightOn()
{
	static const std::map<std::string, const char *> ways = {{"MainUI", "fuben"},
															 {"UI_mapfightzhunbei", "bt_sure"},
															 {"UI_zhandoushengli", "bt_sure"},
															 {"UI_zhandoushibai", "bt_sure"},
															 {"UI_shengji", "close"},
															 {"UI_getitem", "close"},
															 {"UI_weituo", "ok"},
															 {"UI_tongguanjiangli", "bt_ok"},
															 {"UI_common_board", "btn_ok"}};
	std::string form = top();
	if (form == "FightLayer")
		return leaveBattle();
	if (form == "UI_zhuanju" || form == "UI_topboard")
		return road.play(1);
	if (form == "UI_fubenSelect") {
		for (int chapter : {70001, 70000})
			if (stageProgress().getChapterState(chapter, 1) != ChapterState_Close)
				return road.tap(std::to_string(chapter));
	}
	if (form == "UI_selectboss") {
		road.hearOut();
		int chapter = GameUIManager::getCurForm()->given<ChapterMap>().m_fubenId;
		for (int stage = 1; stage <= 10; stage++) {
			int state = stageProgress().getChapterState(chapter, stage);
			std::string figure = "boss" + std::to_string(stage);
			if (state == ChapterState_Close || state == ChapterState_Over || !road.visible(figure))
				continue;
			road.pullTo(figure);
			return road.tap(figure);
		}
	}
	auto way = ways.find(form);
	if (way == ways.end() || !tapOn({way->second}))
		if (!tapOn({"close", "bt_close", "btn_main"}))
			road.touch({636, 500});
}

// A lamp lit, a level gained, a guide followed: whoever does none of them for long is stuck.
TEST_F(GuidedHour, LeadsThroughTheFirstChapter)
{
	ASSERT_NO_FATAL_FAILURE(begin());
	int idle = 0;
	for (int64_t before = 0; player().m_level < 7 && idle < 60; road.play(0.5f)) {
		bool told = follow();
		if (!told)
			fightOn();
		int64_t now = player().m_level * 1000000 + player().m_exp.getValue() * 100 + pictures;
		idle = told || now != before ? 0 : idle + 1;
		before = now;
	}
	road.shot("guide_end");
	EXPECT_GE(player().m_level, 7);
	EXPECT_GE(pictures, 35); // places that the guide has pointed at
}
