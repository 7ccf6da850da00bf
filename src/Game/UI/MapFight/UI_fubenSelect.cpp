/*
 * Lists the chapters newest first and leads from a tapped one to its map. create fills the rows
 * from the ids that chapters gives; choose stores the scroll position, stops at locked chapters
 * and otherwise calls enter, which queues what is to be shown, in order. The elite list replaces
 * chapters and enter. Both lists share lastPosition, each under its own form name.
 */
#include "Game/UI/MapFight/UI_fubenSelect.h"

#include "engine/SoundManager.h"
#include "Game/CmdRuner.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Image.h"

// How far each list was scrolled down at the last tap; it opens there again, whatever has been added since.
static std::map<std::string, float> lastPosition;

// The offset that shows the top: a list 800 high with content of 2000 gives -1200. Scrolled to
// -900, it stores 300; if the content grows to 2200, it opens at -1400 + 300 = -1100.
static float topOf(const ScrollView &list) { return list.size.height - list.content.size.height; }

// ---- a row ----

// What still keeps the chapter closed: the level, once the one before is cleared.
static const std::string &condition(const FuBenCfg &chapter)
{
	// These two ids get the second text without a look at the chapter before them.
	bool isSecond = chapter.id == 70001 || chapter.id == 71001;
	return isSecond || stageProgress().IsStageOver(chapter.id - 1) ? chapter.desctg2 : chapter.desctg1;
}

static bool isLocked(int chapterId) { return stageProgress().getChapterState(chapterId, 1) == ChapterState_Close; }

static void fill(Widget &row, int chapterId)
{
	const FuBenCfg *chapter = getFuBenCfg(chapterId);
	// An id without a record hides the row and clears its name.
	row.visible = chapter != nullptr;
	row.name = chapter ? std::to_string(chapter->id) : "";
	if (!chapter)
		return;
	bool locked = isLocked(chapter->id);
	for (auto &[picture, file] : {std::pair{"bgPic", chapter->bgPic}, {"namePic", chapter->namePic}}) {
		auto &image = widget<Image>(row, picture);
		image.setPicture(file);
		image.grey = locked;
	}
	BigStageInfo progress = stageProgress().getBigStageInfo(chapter->id);
	setText(row, "guankashu", std::to_string(progress.cleared) + " / " + std::to_string(chapter->subfuben.size()));
	setVisible(row, "yitongguan", progress.allCleared);
	setVisible(row, "tiaojian", locked);
	setText(row, "tiaojian", locked ? condition(*chapter) : "");
}

// ---- the list ----

void UI_fubenSelect::create()
{
	FullScreen::create();
	show("ui_select_fuben");
	list = Rows<int>(*this, "fuben_list", "ui_fuben_list", fill);
	list.onTap([this](int chapterId) { choose(chapterId); });
	list.list().onRowShown([](Widget &row, int index) {
		// The place is kept before the shift; even rows then slide in from the right and odd ones
		// from the left.
		Point home = row.at;
		row.at.x += index % 2 ? -640.0f : 640.0f;
		row.run(moveTo(0.3f, home));
	});
	auto newestFirst = chapters();
	std::reverse(newestFirst.begin(), newestFirst.end());
	list.show(newestFirst);
	// Set after the rows, since topOf needs the content's height. A list not tapped before adds 0
	// and opens at its top.
	list.list().setOffset({0, topOf(list.list()) + lastPosition[name]});
}

// A chapter that the tutorial asks for comes into view, without sliding in.
Widget *UI_fubenSelect::getWidget(std::string_view widgetName)
{
	// The ids are searched rather than the widgets, because a chapter out of view may have no row
	// yet.
	const std::vector<int> &shown = list.records();
	auto chapter = std::ranges::find(shown, widgetName, [](int id) { return std::to_string(id); });
	if (chapter == shown.end())
		return FullScreen::getWidget(widgetName);
	int index = int(chapter - shown.begin());
	// Asked before showRow, which may bring the row in and start its slide.
	bool wasThere = list.list().row(index) != nullptr;
	list.list().showRow(index);
	Widget *row = list.list().row(index);
	if (row && !wasThere) {
		row->stopActions();
		Rect box = row->box();
		// Stopping the slide leaves the row up to 640 points aside, so it is centred by hand.
		row->setBox({(list.list().size.width - box.width) / 2, box.y, box.width, box.height});
	}
	return row;
}

std::vector<int> UI_fubenSelect::chapters() const { return stageProgress().getOpenFuBen(); }

// ---- a tap ----

// The map's place at which the next stage stands in the middle of the window; the map stops at its edges by itself.
static Point positionOf(const FuBenCfg &chapter)
{
	const StageCfg *stage = chapter.stage(stageProgress().getLastChapyer(chapter.id));
	// In a window 960 high, a stage at y 1500 gives 480 - 1500 = -1020.
	return {0, VogGetWinSize().height / 2 - float(stage ? stage->y : 0)};
}

void UI_fubenSelect::choose(int chapterId)
{
	// Stored before the lock is checked, so a tap on a locked chapter counts too.
	lastPosition[name] = list.list().offset().y - topOf(list.list());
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
	// The story is queued ahead of the map and the letter behind it; an empty script or a set
	// tiaoguoweituo leaves its part out.
	if (firstVisit && !chapter.kaichangScript.empty())
		CmdManager::getInstance().addCmd(std::make_shared<StoryCmd>(chapter.kaichangScript));
	queueForm("UI_selectboss", ChapterMap{chapter.id, position});
	if (firstVisit && !chapter.tiaoguoweituo)
		queueForm("UI_weituo", ChapterLetter{chapter.id});
}

// ---- elite ----

void UI_jy_fubenSelect::create()
{
	// The base already calls this class's chapters; the title can change only once the layout is
	// loaded.
	UI_fubenSelect::create();
	setText("Label_370", "精英副本");
}

std::vector<int> UI_jy_fubenSelect::chapters() const { return stageProgress().getOpenFuBen_JingYing(); }

void UI_jy_fubenSelect::enter(const FuBenCfg &chapter, Point position)
{
	queueForm("UI_jy_selectboss", ChapterMap{chapter.id, position});
}
