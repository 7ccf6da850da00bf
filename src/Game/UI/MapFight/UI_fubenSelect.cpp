#include "Game/UI/MapFight/UI_fubenSelect.h"

#include "engine/SoundManager.h"
#include "Game/CmdRuner.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Bars/MainMenu.h"
#include "Game/UI/Bars/UserInfo.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"

// Where each list stood at the last tap; it opens there again.
static std::map<std::string, Point> lastPosition;

void UI_fubenSelect::create()
{
	BaseForm::create();
	isDrawEnable = false;
	load("ui_select_fuben");
	layer->add(createTopScroll(), 2);
	layer->add(createMainMenu(), 2);
	layer->add(createUserInfo(true), 2);

	shown = chapters();
	std::reverse(shown.begin(), shown.end());
	auto &list = virtualList("fuben_list", "ui_fuben_list", [this](Widget &row, int index) { fill(row, index); });
	list.onRowShown([](Widget &row, int index) {
		Point home = row.at;
		row.at.x += index % 2 ? -640.0f : 640.0f;
		row.run(moveTo(0.3f, home));
	});
	list.setCount(int(shown.size()));
	auto last = lastPosition.find(name);
	if (last == lastPosition.end())
		list.jumpToTop();
	else
		list.setOffset(last->second);
}

std::vector<int> UI_fubenSelect::chapters() const { return stageProgress().getOpenFuBen(); }

// ---- a row ----

// What still keeps the chapter closed: the level, once the one before is cleared.
static const std::string &condition(const FuBenCfg &chapter)
{
	bool isSecond = chapter.id == 70001 || chapter.id == 71001;
	return isSecond || stageProgress().IsStageOver(chapter.id - 1) ? chapter.desctg2 : chapter.desctg1;
}

static bool isLocked(int chapterId) { return stageProgress().getChapterState(chapterId, 1) == ChapterState_Close; }

void UI_fubenSelect::fill(Widget &row, int index)
{
	const FuBenCfg *chapter = getFuBenCfg(shown[index]);
	row.visible = row.touchable = chapter != nullptr;
	row.name = chapter ? std::to_string(chapter->id) : "";
	if (!chapter)
		return;
	bool locked = isLocked(chapter->id);
	for (auto &[picture, file] : {std::pair{"bgPic", chapter->bgPic}, {"namePic", chapter->namePic}}) {
		auto &image = ::widget<Image>(row, picture);
		image.setPicture(file);
		image.grey = locked;
	}
	BigStageInfo progress = stageProgress().getBigStageInfo(chapter->id);
	::setText(row, "guankashu", std::to_string(progress.cleared) + " / " + std::to_string(chapter->subfuben.size()));
	::setVisible(row, "yitongguan", progress.allCleared);
	::setVisible(row, "tiaojian", locked);
	::setText(row, "tiaojian", locked ? condition(*chapter) : "");
	row.onTap([this, id = chapter->id] { choose(id); });
}

// ---- a tap ----

// The map's place at which the next stage stands in the middle of the window, as far as the picture reaches.
static Point positionOf(const FuBenCfg &chapter)
{
	constexpr float mapHeight = 1500;
	float window = VogGetWinSize().height;
	const StageCfg *stage = chapter.stage(stageProgress().getLastChapyer(chapter.id));
	return {0, std::clamp(window / 2 - float(stage ? stage->y : 0), window - mapHeight, 0.0f)};
}

void UI_fubenSelect::choose(int chapterId)
{
	lastPosition[name] = widget<UIListViewExTwo>("fuben_list").offset();
	SoundManager::playEffect("sound/uiEffect/map_change_chapter.mp3");
	if (isLocked(chapterId))
		return;
	const FuBenCfg &chapter = *getFuBenCfg(chapterId);
	enter(chapter, positionOf(chapter));
	closeForm();
}

void UI_fubenSelect::enter(const FuBenCfg &chapter, Point position)
{
	int state = stageProgress().getChapterState(chapter.id, 1);
	bool firstVisit = state == ChapterState_First || state == ChapterState_Appear;
	if (firstVisit && !chapter.kaichangScript.empty())
		CmdManager::getInstance().addCmd(std::make_shared<StoryCmd>(chapter.kaichangScript));
	queueForm("UI_selectboss", ChapterMap{chapter.id, position});
	if (firstVisit && !chapter.tiaoguoweituo)
		queueForm("UI_weituo", ChapterLetter{chapter.id});
}

// ---- elite ----

void UI_jy_fubenSelect::create()
{
	UI_fubenSelect::create();
	setText("Label_370", "精英副本");
}

std::vector<int> UI_jy_fubenSelect::chapters() const { return stageProgress().getOpenFuBen_JingYing(); }

void UI_jy_fubenSelect::enter(const FuBenCfg &chapter, Point position)
{
	queueForm("UI_jy_selectboss", ChapterMap{chapter.id, position});
}
