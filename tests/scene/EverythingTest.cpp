// One page with each kind of widget, text with every tag, a list of ten thousand rows, a figure, particles, clipping,
// grey pictures, nine-slices and an action of every kind. Its picture lies in build/shots/everything.png.
#include "platform/armature/Armature.h"
#include "platform/armature/Particles.h"
#include "platform/base/Log.h"
#include "platform/base/Random.h"
#include "platform/native/Files.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/Image.h"
#include "platform/widget/ListView.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/PageView.h"
#include "platform/widget/TextField.h"
#include "platform/widget/TextLabel.h"
#include "platform/widget/TouchLayer.h"
#include "platform/widget/UIListViewExTwo.h"

#include <gtest/gtest.h>

// The test reads its art and layout below the source folder and writes its picture there too.
static const std::string root = SOURCE_DIR;
static constexpr int rowCount = 10000, topRow = 7344;

// Gives the list a model row, a function that fills a row by its index, and only then the count
// and the place to jump to. The index starts at 0 and the title at 1: row 7344 reads 7345, shows
// the scroll because 7344 % 5 is 4, and counts 19 because 7344 % 37 is 18.
static void fillList(UIListViewExTwo &list)
{
	list.setItemModel(MyGui::createFrom(Json::parse(R"({"panel": "", "skin": "board/row", "size": [250, 58], "in": [
		{"image": "icon", "picture": "icon/lantern", "size": [40, 40], "left": 12},
		{"label": "title", "skin": "text/name", "letters": 23, "left": 62},
		{"label": "count", "skin": "text/number", "letters": 20, "right": 14}]})")));
	list.onFill([](Widget &row, int index) {
		static const char *const icons[] = {"icon/lantern", "icon/boat", "icon/shell", "icon/tea", "icon/scroll"};
		setPicture(row, "icon", icons[index % 5]);
		setText(row, "title", "第" + std::to_string(index + 1) + "行");
		setText(row, "count", "×" + std::to_string(index % 37 + 1));
	});
	list.setCount(rowCount);
	// The float 100 keeps the division from being cut to a whole number: 7344 of 9996 is about
	// 73.47 percent.
	list.jumpToPercent(100.0f * topRow / (rowCount - 4));
}

// Fills the list with six slots, in turn gem and chest, and the page view with three captioned
// pages.
static void fillCells(ListView &list, PageView &pages)
{
	for (int i = 0; i < 6; i++) {
		auto cell = std::make_shared<Image>("skin/slot_" + std::string(i % 2 ? "S" : "A"));
		cell->resize({88, 88});
		auto &icon = cell->make<Image>(i % 2 ? "icon/chest" : "icon/gem");
		icon.resize({66, 66});
		icon.grey = i >= 2;
		// Slot and icon are each set grey, from the third slot on, so the picture has both
		// coloured and grey ones.
		cell->grey = i >= 2;
		list.append(cell);
	}
	for (int i = 0; i < 3; i++) {
		auto &word = pages.addPage().make<TextLabel>("第" + std::to_string(i + 1) + "页", 30.0f, rgb(0xf9d774));
		word.setTextStroke(2);
		word.at = {95, 46};
	}
	pages.setPage(1);
}

// Cut off at the panel's edges: figures, one of them mirrored and tinted, and sparks that fly before them.
static void fillStage(Panel &panel)
{
	for (int i = 0; i < 2; i++) {
		std::string name = i ? "body_s_13102" : "body_s_13100";
		Skeletons::add("cards", name);
		auto figure = Armature::create("cards/" + name);
		figure->at = {66.0f + 140 * float(i), 10};
		figure->setScale(0.78f);
		if (i) {
			// Must follow setScale, which sets both axes and would undo the mirroring.
			figure->scaleX = -0.78f;
			figure->tint = rgb(0xb8d0ff);
		}
		figure->play(0);
		panel.add(figure);
	}
	// Made after the figures, so that the petals are drawn over them.
	auto &petals = panel.make<Particles>("particle/pe_yinghua.plist");
	petals.at = {133, 280};
}

// Each action runs for ever, so that a picture finds them on their way.
static void fillActions(Panel &panel)
{
	struct Kind
	{
		const char *name;
		ActionPtr action;
	};
	// Joins two halves into an endless round. The second half has to undo the first, as moves of
	// 30 and -30 do, or the star would wander off a little further each time.
	auto back = [](ActionPtr there, ActionPtr andBack) {
		return forever(sequence(std::move(there), std::move(andBack)));
	};
	// The last kind runs a single time: three moves of 0.1 s lift the star by 30, and then its
	// call raises the panel's tag. LooksRight reads that tag to know that the sequence got to its
	// end exactly once.
	Kind kinds[] = {
		{"移", back(moveBy(0.5f, {0, 30}), moveBy(0.5f, {0, -30}))},
		{"弹", back(moveBy(1, {0, 30}, ease::bounceOut), place({0, 0}))},
		{"弯", back(bezierBy(0.5f, {-30, 0}, {-30, 40}, {8, 34}), bezierBy(0.5f, {0, 0}, {-30, 0}, {-8, -34}))},
		{"大", back(scaleTo(0.5f, 1.5f), scaleTo(0.5f, 0.8f))},
		{"镜", back(scaleTo(0.4f, -1, 1), scaleTo(0.4f, 1, 1))},
		{"转", forever(rotateBy(1, 360))},
		{"斜", back(skewTo(0.5f, 40), skewTo(0.5f, -40))},
		{"隐", back(fadeOut(0.5f), fadeIn(0.5f))},
		{"半", back(fadeTo(0.3f, 90), fadeTo(0.3f, 110))},
		{"闪", back(sequence(hide(), wait(0.1f)), sequence(show(), wait(0.4f)))},
		{"齐", back(together(moveBy(0.5f, {0, 30}), rotateBy(0.5f, 90)),
					together(moveBy(0.5f, {0, -30}), rotateBy(0.5f, -90)))},
		{"三", sequence(repeat(3, moveBy(0.1f, {0, 10})), call([&panel] { panel.tag++; }))},
	};
	float x = 24;
	for (Kind &kind : kinds) {
		// The holder carries the place in the row, so the star itself starts at (0, 0) and
		// place({0, 0}) brings it back to its own column.
		auto &holder = panel.make<Node>();
		holder.at = {x, 62};
		auto &star = holder.make<Sprite>("icon/lantern");
		star.resize({40, 40});
		star.run(std::move(kind.action));
		auto &caption = panel.make<TextLabel>(kind.name, 20.0f, rgb(0x7a5636));
		caption.at = {x, 16};
		x += 45.5f;
	}
}

TEST(EverythingTest, LooksRight)
{
	VogFileUtils::setShipped({root + "/build/res", root + "/res"}, "1.0.0");
	if (VogGetFullPath("fzpww.ttf").empty())
		GTEST_SKIP() << "the art kit has not run";
	// A fixed seed, set before anything is made, gives the random parts the same course in each
	// run.
	seedRandom(7);
	// Counted before the stage exists, so lines logged while it opens and while the page is built
	// count as well.
	int logged = loggedLines();
	Stage stage({.width = 640, .height = 1136, .offscreen = true});
	auto &layer = stage.scene->make<TouchLayer>();
	auto page = MyGui::createFrom(*readJson(root + "/tests/scene/everything.json"));
	layer.add(page);

	widget<Button>(*page, "bt_held").highlighted = true;
	widget<TextField>(*page, "password").setText("12345678");
	// Mixes colours with and without 0x, sizes, fonts and pictures with brackets that are no tag
	// and must appear as written.
	setMarkup(*page, "text",
			  "[c 0xa03a1c]红字[c 2a1a24]、[s 32]大字[s 24]、[f FZShaoEr.ttf]另一种字体[f fzpww.ttf]，得到[i "
			  "icon_jinbi.png]500和"
			  "[i icon_yinbi.png]80。不是标记的[沙漏]照写，长的句子到了边上自己换行。");
	auto &list = widget<UIListViewExTwo>(*page, "rows");
	fillList(list);
	fillCells(widget<ListView>(*page, "cells"), widget<PageView>(*page, "pages"));
	fillStage(widget<Panel>(*page, "stage"));
	fillActions(widget<Panel>(*page, "acting"));
	// 68 frames of 0.04 s make 2.72 s. A round of two half seconds is then 0.22 s into its way
	// back, so the picture shows it in motion.
	for (int i = 0; i < 68; i++)
		stage.frame(0.04f);

	EXPECT_TRUE(stage.savePicture(root + "/build/shots/everything.png"));
	EXPECT_EQ(loggedLines(), logged) << "something was missing";
	EXPECT_EQ(takeMissingNames(), std::set<std::string>());
	// Only rows near the visible ones have widgets. Twenty rows away in either direction there
	// must be none, however long the list is.
	EXPECT_TRUE(list.row(topRow + 1) && !list.row(topRow - 20) && !list.row(topRow + 20));
	EXPECT_EQ(widget<Panel>(*page, "acting").tag, 1);
	EXPECT_GT(stage.canvas.quads, 200);
	EXPECT_LT(stage.canvas.calls, 40) << "neighbours on one page are drawn in one call";
}
