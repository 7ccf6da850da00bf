/*
 * Checks which widget a touch reaches and what its function may do while it runs. Tests build
 * buttons, rows and layers on a stage without a window, send press, move and release through
 * stage.touches, and mostly collect what happened in a counter or a string, whose order is then
 * compared. Functions here remove their screen, clear their list or replace themselves, so the
 * touch code has to outlast the widget it is serving. Other tests settle who gets a touch by
 * priority, drawing order, clipping and the enabled and visible flags.
 */
#include "widget/Screen.h"

#include "platform/sound/Sound.h"

using TapTest = WidgetTest;

// The function removes the screen twice, and the second time must do no harm. Later taps find
// nothing, both before and after the next frame.
TEST_F(TapTest, MayEndItsOwnScreen)
{
	auto &screen = layer();
	int taps = 0;
	button(screen, {100, 100}).onTap([&] {
		taps++;
		screen.remove();
		screen.remove();
	});
	tap({100, 100});
	tap({100, 100});
	stage.frame(0.1f);
	tap({100, 100});
	EXPECT_EQ(taps, 1);
}

// Quick taps are felt, however many, until something else comes to lie under the finger.
TEST_F(TapTest, TheSecondHalfOfADoubleOneIsMeantForWhatWasThere)
{
	constexpr float betweenClicks = 0.15f;
	int taps = 0;
	button(layer(), {100, 100}).onTap([&] {
		// The fifth tap settles the touches, so the sixth press, still counted as part of the same
		// run of clicks, is dropped. The tap after the loop carries no click number and is felt
		// again.
		if (++taps == 5)
			stage.touches.settle();
	});
	for (int click = 1; click <= 6; click++) {
		stage.touches.press({100, 100}, click);
		stage.touches.release({100, 100});
		pass(betweenClicks);
	}
	EXPECT_EQ(taps, 5);
	tap({100, 100});
	EXPECT_EQ(taps, 6) << "a tap of its own";
}

// A key that asks for something loses the second half of a double tap, and no more.
TEST_F(TapTest, ManyQuickOnesAreMeant)
{
	constexpr float betweenClicks = 0.2f;
	int taps = 0;
	button(layer(), {100, 100}).onTap([&] {
		taps++;
		stage.touches.settleOnce();
	});
	for (int click = 1; click <= 10; click++) {
		stage.touches.press({100, 100}, click);
		stage.touches.release({100, 100});
		pass(betweenClicks);
	}
	// Ten clicks less the second one. Each tap that is felt calls settleOnce again, but that must
	// not cost another click.
	EXPECT_EQ(taps, 9);
}

TEST_F(TapTest, MayReplaceItsOwnFunction)
{
	auto &made = button(layer(), {100, 100});
	std::string order;
	// The string lives in the function itself and is read after onTap has put another in its
	// place, so the running function must be kept alive until it returns.
	made.onTap([&, kept = std::string("first ")] {
		made.onTap([&] { order += "second "; });
		order += kept;
	});
	tap({100, 100});
	tap({100, 100});
	EXPECT_EQ(order, "first second ");
}

TEST_F(TapTest, MayEmptyTheListItsRowLiesIn)
{
	auto &list = layer().make<ListView>();
	list.resize({200, 400});
	for (int i = 0; i < 5; i++) {
		auto row = std::make_shared<Panel>(Size{200, 80});
		row->onTap([&] { list.clear(); });
		list.append(row);
	}
	// The first row spans 320 to 400. Its function clears the list that holds it, and the same
	// spot is tapped again once the list is empty.
	tap({100, 350});
	EXPECT_EQ(list.count(), 0);
	stage.frame(0.1f);
	tap({100, 350});
}

TEST_F(TapTest, ActsOnTheReleaseInside)
{
	int taps = 0;
	auto &made = button(layer(), {100, 100});
	made.onTap([&] { taps++; });
	press({100, 100});
	EXPECT_TRUE(made.held);
	EXPECT_EQ(taps, 0);
	stage.touches.move({300, 300});
	// Leaving the button ends the hold at once, and the release outside does nothing.
	EXPECT_FALSE(made.held);
	stage.touches.release({300, 300});
	EXPECT_EQ(taps, 0);

	press({100, 100});
	made.visible = false;
	stage.touches.release({100, 100});
	EXPECT_EQ(taps, 0) << "hidden during the touch";

	made.visible = true;
	made.tap();
	EXPECT_EQ(taps, 1) << "a tap from code";
}

TEST_F(TapTest, FlipsABoxAfterItsFunction)
{
	auto &screen = layer();
	std::vector<CheckBox *> tabs;
	std::string order;
	for (int i = 0; i < 3; i++) {
		auto &tab = screen.make<CheckBox>();
		tab.resize({100, 50});
		tab.at = {100.0f + 120.0f * float(i), 100};
		tabs.push_back(&tab);
		// Runs before the box flips. If it ran after, the loop would take back the selection that
		// the tap had just made.
		tab.onTap([&, i] {
			for (auto *other : tabs) {
				other->setSelected(false);
				other->setTouch(true);
			}
			tabs[size_t(i)]->setTouch(false);
			order += "tap ";
		});
		tab.onChange.add([&](bool on) { order += on ? "on " : "off "; });
	}
	// Selecting from code doesn't call onChange: neither this nor the calls in the loop above
	// leave an "on" or "off" in the order.
	tabs[0]->setSelected(true);
	tap({220, 100});
	EXPECT_EQ(order, "tap on ");
	EXPECT_TRUE(tabs[1]->selected);
	EXPECT_FALSE(tabs[0]->selected);
	tap({220, 100});
	EXPECT_EQ(order, "tap on ") << "the chosen tab takes no touches";
	tabs[2]->tap();
	EXPECT_TRUE(tabs[2]->selected && !tabs[1]->selected);
}

// Two boards at -128, one of them above the other, over an ordinary screen; a watcher over all; a toast that lets go.
TEST_F(TapTest, GoesToTheLowestNumberAndThenToTheTop)
{
	std::string who;
	auto &screen = layer();
	button(screen, {100, 100}).onTap([&] { who += "screen "; });
	auto &lower = layer(-128), &upper = layer(-128);
	button(lower, {100, 100}).onTap([&] { who += "lower "; });
	button(upper, {100, 100}).onTap([&] { who += "upper "; });
	auto &toast = layer(-128);
	// The toast has no button at all, but as the last of the layers at -128 it takes the touch
	// from those below it.
	toast.takesEveryTouch = true;
	stage.frame(0.01f);
	Owner watcher;
	stage.touches.observe(watcher, [&](Point) { who += "seen "; });

	struct Case
	{
		std::function<void()> first;
		std::string expected;
	} cases[] = {
		{[] {}, "seen "}, // the toast swallows it
		{[&] { toast.setTouch(false); }, "seen upper "},
		{[&] { upper.visible = false; }, "seen lower "},
		{[&] { lower.remove(); }, "seen screen "},
		{[&] { screen.setPriority(5), upper.visible = true, upper.setPriority(10); }, "seen screen "},
		{[&] { screen.find("button")->visible = false; }, "seen upper "},
	};
	// The steps build on each other: every case keeps what the former ones changed, so their order
	// matters. With the screen at 5 and the upper board at 10, the lower number wins although the
	// board was added later.
	for (auto &[first, expected] : cases) {
		first();
		who.clear();
		tap({100, 100});
		EXPECT_EQ(who, expected);
	}
}

TEST_F(TapTest, ReachesOnlyWhatIsThere)
{
	auto &screen = layer();
	std::string who;
	auto &row = screen.make<Panel>(Size{300, 100});
	row.onTap([&] { who += "row "; });
	auto &inner = button(row, {60, 50});
	inner.onTap([&] { who += "button "; });
	// The button spans 10 to 110 across, so the second tap meets only the row around it.
	tap({60, 50}), tap({200, 50});
	EXPECT_EQ(who, "button row ");

	who.clear();
	inner.enabled = false;
	tap({60, 50});
	row.enabled = false;
	tap({60, 50});
	EXPECT_EQ(who, "row ") << "switched off: the touch goes on to what lies below";

	// What a panel cuts off can't be touched, nor what a layer in the layer holds by itself.
	who.clear();
	// Both are switched on again, or the silence would prove nothing about the clipping. The
	// button's middle at 340 lies beyond the row's width of 300.
	row.enabled = inner.enabled = row.clips = true;
	inner.at = {340, 50};
	tap({340, 50});
	EXPECT_EQ(who, "");
}

// A child at (0, 0) of a sprite, a panel and an image: three different points.
TEST_F(TapTest, KnowsWhereAChildLies)
{
	auto sprite = std::make_shared<Sprite>();
	auto panel = std::make_shared<Panel>();
	auto image = std::make_shared<Image>();
	struct Case
	{
		std::shared_ptr<Node> parent;
		Point expected;
	} cases[] = {{sprite, {280, 460}}, {panel, {320, 480}}, {image, {320, 480}}};
	// A sprite's child starts at the sprite's lower left corner: 320 - 80 / 2 = 280 and 480 - 40 /
	// 2 = 460. In the panel and the image it starts at the parent's own position.
	for (auto &[parent, expected] : cases) {
		stage.scene->add(parent);
		parent->resize({80, 40});
		parent->at = {320, 480};
		auto &child = parent->make<Node>();
		EXPECT_EQ(child.toWindow({0, 0}), expected);
	}
}

TEST_F(TapTest, ClicksUnlessItStartsASound)
{
	Sound::click = "click";
	std::string heard;
	Owner ear;
	Sound::started.add(ear, [&](const std::string &file) { heard += file + " "; });
	auto &made = button(layer(), {100, 100});
	tap({100, 100});
	EXPECT_EQ(heard, "") << "a button that does nothing is silent";
	// The click must be heard even though the function takes the button's layer away. The next
	// button starts a sound of its own, which replaces the click.
	made.onTap([&] { made.parent()->remove(); });
	tap({100, 100});
	button(layer(), {100, 100}).onTap([] { Sound::play("page"); });
	tap({100, 100});
	EXPECT_EQ(heard, "click page ");
	// The name is static and would stay set for the tests that follow.
	Sound::click.clear();
}

// A bar in a screen: a layer of its own below a notice of the screen, in a view that cuts it off, in a panel that is
// switched off.
TEST_F(TapTest, GoesToWhatIsDrawnOnTop)
{
	std::string who;
	auto &screen = layer();
	auto &view = screen.make<Panel>(Size{300, 300});
	auto &bar = view.make<TouchLayer>();
	button(bar, {100, 100}).onTap([&] { who += "bar "; });
	button(bar, {400, 100}).onTap([&] { who += "bar "; });
	auto &notice = button(screen, {100, 100});
	notice.onTap([&] { who += "notice "; });
	tap({100, 100});
	// Puts the notice below the view, and the same tap now reaches the bar inside it.
	notice.setZ(-1);
	tap({100, 100});
	EXPECT_EQ(who, "notice bar ");

	who.clear();
	// The second button lies outside the view of 300 but can be touched until the view clips.
	tap({400, 100});
	view.clips = true;
	tap({400, 100});
	EXPECT_EQ(who, "bar ") << "cut off";
	// Switching off the view also silences the layer within it, so the touch falls through to the
	// notice beneath.
	view.enabled = false;
	tap({100, 100});
	EXPECT_EQ(who, "bar notice ") << "switched off";
}
