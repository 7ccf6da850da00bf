/*
 * Checks scrolling containers on a stage without a window: a list that holds rows only for what is
 * in view, plain and nested lists, and pages. The tests put widgets into a TouchLayer, move them
 * with the finger and frames of WidgetTest, then compare rows, rectangles and offsets. Heights
 * count upward, so the first row has the largest y. Tests of the long list share a fixture whose
 * listener records fills and writes each row's index into its tag, from which rowsInView tells
 * what is there.
 */
#include "widget/Screen.h"

#include "platform/widget/TextLabel.h"

using ListTest = WidgetTest;

// A list of 10,000 rows of 100 x 300 in a view of 400.
class VirtualListTest : public WidgetTest
{
protected:
	VirtualListTest()
	{
		auto model = std::make_shared<Panel>(Size{300, 96});
		model->make<Button>().name = "use";
		list.resize({300, 400});
		list.setItemModel(model);
		// 96 of row and 4 of margin make a step of 100, so exactly four rows fill the view of 400.
		// The indices and tap points below rest on this.
		list.setItemsMargin(4);
		list.setListExTwoListener([this](auto &, int event, int index, Widget &row) {
			(event == UIListViewExTwo::fillRow ? filled : shown).push_back(index);
			row.tag = index;
		});
	}

	// The rows that exist, by what was filled into them.
	std::set<int> rowsInView() const
	{
		// A set would hide two rows with the same index, so the first test compares filled as
		// well, where a second fill would show.
		std::set<int> all;
		for (auto &row : list.content.children())
			if (row->visible)
				all.insert(row->tag);
		return all;
	}

	// Initialized after the base class has its stage and before the constructor's body, which
	// already uses it. The layer owns the list; this is only a reference.
	UIListViewExTwo &list = layer().make<UIListViewExTwo>();
	std::vector<int> filled, shown;
};

TEST_F(VirtualListTest, HoldsOnlyTheRowsInView)
{
	list.setCount(10000);
	EXPECT_EQ(rowsInView(), (std::set{0, 1, 2, 3}));
	EXPECT_EQ(filled, (std::vector{0, 1, 2, 3})) << "each once";
	list.jumpToBottom();
	EXPECT_EQ(rowsInView(), (std::set{9996, 9997, 9998, 9999}));
	for (int percent = 0; percent <= 100; percent++)
		list.jumpToPercent(float(percent));
	// Counts hidden children too, so rows kept in reserve must stay within the bound. A view of
	// 400 touches at most five rows when it stands between two steps.
	EXPECT_LE(list.content.children().size(), 6u);

	list.showRow(5000);
	EXPECT_TRUE(list.row(5000));
	// Five rows further is 500 points away, more than the view is high.
	EXPECT_FALSE(list.row(5005));
	EXPECT_EQ(list.row(5000)->tag, 5000);
}

TEST_F(VirtualListTest, KeepsItsPlaceWhenTheCountChanges)
{
	list.setCount(100);
	list.showRow(50);
	Rect before = list.row(50)->windowRect();
	filled.clear();
	// Row 50 exists under both counts, so it must not move by a point, yet every row in view is
	// filled anew, once.
	list.setCount(80);
	EXPECT_EQ(list.row(50)->windowRect(), before);
	EXPECT_EQ(filled.size(), rowsInView().size());
	list.setCount(10);
	EXPECT_EQ(rowsInView(), (std::set{6, 7, 8, 9})) << "held to the new length";
	list.setCount(2);
	// Two rows can't fill the view. The first still hangs from the top: 400 - 96 = 304.
	EXPECT_EQ(list.row(0)->windowRect().y, 304) << "few rows stand at the top";
	list.setCount(0);
	EXPECT_TRUE(rowsInView().empty());
}

TEST_F(VirtualListTest, MayChangeFromInsideARow)
{
	std::string done;
	list.onFill([&](Widget &row, int index) {
		auto &use = widget<Button>(row, "use");
		use.resize({100, 50});
		use.at = {50, 48};
		// The index is copied because the parameter is gone when the tap comes; the rest outlives
		// the tap and is taken by reference.
		use.onTap([&, index] {
			done += std::to_string(index) + " ";
			list.setCount(index == 0 ? 3 : 0);
			if (index == 1)
				list.remove();
		});
	});
	list.setCount(500);
	// Row 0 spans 304 to 400 and its button sits 48 above the row's bottom: 304 + 48 = 352. Row 1
	// is one step lower, at 252. The second tap empties the list and removes it while the button's
	// function still runs.
	tap({50, 352});
	EXPECT_EQ(list.count(), 3);
	EXPECT_EQ(list.getCurSelectedIndex(), 0);
	tap({50, 252});
	stage.frame(0.1f);
	EXPECT_EQ(done, "0 1 ");
}

TEST_F(VirtualListTest, SurvivesAFillThatEndsOrRefillsIt)
{
	int fills = 0;
	list.onFill([&](Widget &, int) {
		// The first 49 fills ask for a new update from inside the update; the limit lets it come
		// to an end.
		if (++fills < 50)
			list.updateAll();
	});
	list.setCount(20);
	EXPECT_TRUE(list.row(0) && list.row(3) && !list.row(4));
	list.onFill([&](Widget &, int) { list.remove(); });
	list.setCount(30);
	stage.frame(0.1f);
}

TEST_F(VirtualListTest, ADragScrollsAndCancelsTheTap)
{
	int taps = 0;
	list.setListExTwoListener([&](auto &, int, int, Widget &row) { row.onTap([&] { taps++; }); });
	list.setCount(50);
	drag({150, 100}, {150, 300});
	EXPECT_EQ(taps, 0);
	EXPECT_GT(list.percent(), 0);
	// Long enough for the momentum of the release to run out; only then does an unchanged percent
	// mean that the list rests.
	pass(3);
	float rest = list.percent();
	pass(0.2f);
	EXPECT_EQ(list.percent(), rest);
	// Pulls down by 200 + 250 + 250 = 700 points, well past the 200 of the first drag, so that the
	// list has to come back from beyond its top.
	drag({150, 300}, {150, 100});
	drag({150, 300}, {150, 50});
	drag({150, 300}, {150, 50});
	pass(3);
	EXPECT_EQ(list.percent(), 0) << "bounces back to its top";
}

TEST_F(ListTest, LaysOutOnlyWhenItemsChange)
{
	auto &list = layer().make<ListView>();
	list.resize({200, 300});
	// A negative gap lets rows overlap: the step is 60 - 10 = 50, which puts the first at 300 - 60
	// = 240 and the third at 140.
	list.setGap(-10);
	for (int i = 0; i < 3; i++)
		list.append(std::make_shared<Panel>(Size{200, 60}));
	EXPECT_EQ(list.item(0)->box(), (Rect{0, 240, 200, 60}));
	EXPECT_EQ(list.item(2)->box(), (Rect{0, 140, 200, 60}));
	list.item(1)->at.x = 640; // slid in by an action
	pass(0.1f);
	EXPECT_EQ(list.item(1)->at.x, 640);
	// The former item 1 is now item 2, and the new layout takes back its slide. The content is 200
	// + 3 * 60 - 3 * 10 = 350 high, so the top is at offset 300 - 350 = -50.
	list.insertFirst(std::make_shared<Panel>(Size{200, 200}));
	EXPECT_EQ(list.item(2)->box().x, 0);
	EXPECT_EQ(list.content.size.height, 350);
	EXPECT_EQ(list.offset().y, -50) << "still at the top";
	list.removeLast();
	// An index past the end removes nothing, and asking for it gives null.
	list.removeItem(7);
	EXPECT_EQ(list.count(), 3);
	EXPECT_EQ(list.item(7), nullptr);
}

// Taking everything out of a view leaves the view itself as it was.
TEST_F(ListTest, CanBeEmptiedLikeAnyNode)
{
	auto view = std::make_shared<ScrollView>();
	auto list = std::make_shared<ListView>();
	auto pages = std::make_shared<PageView>();
	view->content.make<Node>();
	list->append(std::make_shared<Panel>(Size{10, 10}));
	pages->addPage();
	for (const std::shared_ptr<ScrollView> &each :
		 {view, std::shared_ptr<ScrollView>(list), std::shared_ptr<ScrollView>(pages)}) {
		layer().add(each);
		each->removeChildren();
		stage.frame(0.1f);
		EXPECT_TRUE(each->content.children().empty());
		each->setContentSize({50, 50});
	}
	EXPECT_EQ(list->count() + pages->pageCount(), 0);
}

// A sideways list in a downward one: the drag goes to the one that moves along it.
TEST_F(ListTest, LiesInAList)
{
	auto &outer = layer().make<ListView>();
	outer.resize({300, 300});
	std::shared_ptr<ListView> inner;
	for (int i = 0; i < 5; i++) {
		inner = std::make_shared<ListView>();
		inner->setHorizontal(true);
		inner->resize({300, 100});
		for (int k = 0; k < 6; k++)
			inner->append(std::make_shared<Panel>(Size{100, 100}));
		outer.append(inner);
	}
	auto *first = dynamic_cast<ListView *>(outer.item(0));
	drag({250, 250}, {150, 250});
	EXPECT_LT(first->offset().x, -50);
	EXPECT_EQ(outer.percent(), 0);
	float before = first->offset().x;
	// Lets the inner list come to rest, so that the offset taken next can change only through the
	// second drag.
	pass(2);
	before = first->offset().x;
	drag({150, 100}, {150, 200});
	EXPECT_EQ(first->offset().x, before);
	EXPECT_GT(outer.percent(), 0);
}

TEST_F(ListTest, TurnsPagesOneAtATime)
{
	auto &pages = layer().make<PageView>();
	pages.resize({640, 300});
	for (int i = 0; i < 4; i++)
		pages.addPage();
	// A hidden page still counts as a page: the drag stops at it. That drag of 200 is less than
	// half the width of 640 and turns the page all the same.
	pages.page(1)->visible = false;
	std::vector<int> turns;
	pages.onTurn.add([&](int page) { turns.push_back(page); });
	drag({600, 100}, {400, 100});
	pass(1);
	EXPECT_EQ(pages.currentPage(), 1);
	pages.scrollToPage(3);
	pass(1);
	// The jump from 1 to 3 reports where it ends, not page 2 on the way.
	EXPECT_EQ(turns, (std::vector{1, 3}));
	pages.setTouch(false);
	drag({100, 100}, {600, 100});
	pass(1);
	EXPECT_EQ(pages.currentPage(), 3);
}

TEST_F(ListTest, ShowsCopiesOfAHiddenRow)
{
	auto &list = layer().make<ListView>();
	auto model = std::make_shared<Panel>(Size{200, 50});
	model->visible = false;
	list.setItemModel(model);
	EXPECT_TRUE(list.appendModel().visible);
}

TEST_F(ListTest, AnotherRowLayoutIsNotFilledAsTheFormerOne)
{
	auto &list = layer().make<UIListViewExTwo>();
	list.resize({200, 400});
	list.setItemModel(std::make_shared<Panel>(Size{200, 50}));
	int filled = 0;
	list.onFill([&](Widget &, int) { filled++; });
	list.setCount(3);
	list.setItemModel(std::make_shared<Panel>(Size{200, 80}));
	// The three fills come from setCount. A new model must not run the function written for the
	// old one, which may look for widgets that the new rows lack.
	EXPECT_EQ(filled, 3);
}

TEST_F(ListTest, ItsRowsAreFoundAfterTheScreensOwnWidgets)
{
	auto &screen = layer();
	auto row = std::make_shared<Panel>(Size{200, 50});
	row->make<TextLabel>("row").name = "info";
	row->make<TextLabel>("other").name = "other";
	screen.make<ListView>().append(row);
	screen.make<Panel>(Size{200, 50}).make<TextLabel>("own").name = "info";
	// The row was added first and has an "info" too, yet the screen's own one wins. A name that
	// only the row has is still found from the screen.
	EXPECT_EQ(widget(screen, "info").text(), "own");
	EXPECT_EQ(widget(screen, "other").text(), "other");
	EXPECT_EQ(widget(*row, "info").text(), "row");
}
