#pragma once

#include "platform/native/Files.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/CheckBox.h"
#include "platform/widget/Image.h"
#include "platform/widget/ListView.h"
#include "platform/widget/LoadingBar.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/PageView.h"
#include "platform/widget/Panel.h"
#include "platform/widget/TextField.h"
#include "platform/widget/TouchLayer.h"
#include "platform/widget/UIListViewExTwo.h"

#include <gtest/gtest.h>

// A stage without a window and a finger to touch it with.
class WidgetTest : public testing::Test
{
protected:
	WidgetTest() { VogFileUtils::setShipped({std::string(SOURCE_DIR) + "/res"}, "1.0.0"); }

	TouchLayer &layer(int priority = 0) { return stage.scene->make<TouchLayer>(priority); }

	// A button of 100 x 50 with its middle there.
	static Button &button(Node &parent, Point at, const std::string &name = "button")
	{
		auto &made = parent.make<Button>();
		made.name = name;
		made.resize({100, 50});
		made.at = at;
		return made;
	}

	void press(Point where) { stage.touches.press(where); }
	void tap(Point where)
	{
		stage.touches.press(where);
		stage.touches.release(where);
	}

	// In steps of ten points and one frame each, and then the finger leaves.
	void drag(Point from, Point to)
	{
		stage.touches.press(from);
		int steps = std::max(1, int(distance(from, to) / 10));
		for (int i = 1; i <= steps; i++) {
			stage.touches.move(from + (to - from) * (float(i) / float(steps)));
			stage.frame(0.016f);
		}
		stage.touches.release(to);
	}
	void pass(float seconds)
	{
		for (float t = 0; t < seconds; t += 0.016f)
			stage.frame(0.016f);
	}

	Stage stage{{.window = false}};
};
