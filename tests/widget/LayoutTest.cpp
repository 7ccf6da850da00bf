/*
 * Tests how layouts written as JSON become widgets. Faulty files have to be refused with a message
 * that their author can use, and sound ones have to place their widgets by edges, middle, rows and
 * columns, also after a resize. Further tests cover labels filled later, copies, names that a
 * layout lacks, and text fields fed with SDL events. Most layouts are given as text in the test
 * itself; faultOf goes through a real file, because the message names the path.
 */
#include "widget/Screen.h"

#include <SDL.h>

#include <filesystem>
#include <fstream>

using LayoutTest = WidgetTest;

// What is wrong with a layout, as its author reads it.
static std::string faultOf(const std::string &layout)
{
	std::string path = testing::TempDir() + "UIRes/UIProject/faulty.json";
	std::filesystem::create_directories(std::filesystem::path(path).parent_path());
	// The stream is a temporary, so the file is written out and closed at the end of this line,
	// before it is read.
	std::ofstream(path) << layout;
	// The temporary folder supplies the faulty file, and the game's own folder the skins and parts
	// that it may use.
	VogFileUtils::setShipped({testing::TempDir(), std::string(SOURCE_DIR) + "/res"}, "1.0.0");
	std::string fault = MyGui::faultIn("faulty");
	// Removed, because the temporary folder stays among the shipped ones and a later lookup could
	// still find the file.
	std::filesystem::remove(path);
	return fault;
}

TEST_F(LayoutTest, NamesFileWidgetAndReason)
{
	struct Case
	{
		std::string layout, expected;
	} cases[] = {
		{R"({"panel": "", "in": [{"button": "bt_ok", "colour": "#ffffff"}]})",
		 "panel > bt_ok: a button has no \"colour\""},
		{R"({"panel": "", "in": [{"buton": "bt_ok"}]})", "names no kind of widget"},
		{R"({"panel": "", "in": [{"button": "a", "image": "b"}]})", "is both a button and a image"},
		{R"({"panel": "", "in": [{"button": "a", "skin": "button/pink"}]})", "a: unknown skin \"button/pink\""},
		{R"({"panel": "", "in": [{"use": "windoe"}]})", "unknown part \"windoe\""},
		{R"({"panel": "", "in": [{"use": "../skin"}]})", "unknown part"},
		{R"({"panel": "", "in": [{"label": "a", "color": "red"}]})", "\"color\" must be a colour like"},
		{R"({"panel": "", "in": [{"label": "a", "letters": "big"}]})", "\"letters\" must be a number"},
		{R"({"panel": "", "in": [{"image": "a", "left": 3, "centerX": 0}]})", "both in the middle and at an edge"},
		{R"({"panel": "", "in": [{"row": [{"panel": "a"}]}]})", "needs a size in a row"},
		{R"({"panel": "", "in": [{"row": [], "colour": 3}]})", "a row has no \"colour\""},
		{R"({"panel": "", "in": [{"button": "a_{4..1}"}]})", "a range is written {1..4}"},
		{R"({"panel": "", "in": {"button": "a"}})", "\"in\" must be a list"},
		{R"({"panel": "", "in": [{"button": 7}]})", "the name of a button must be a text"},
		{R"([])", "a widget is written"},
		{R"({"panel": )", "can't be read"},
	};
	for (auto &[layout, expected] : cases) {
		std::string fault = faultOf(layout);
		// Looks for a part of the message, so a case can leave out the path of the widget where it
		// doesn't matter.
		EXPECT_NE(fault.find(expected), std::string::npos) << layout << "\ngives: " << fault;
		EXPECT_TRUE(fault.starts_with("UIRes/UIProject/faulty.json: ")) << fault;
	}
	// A sound layout gives an empty text, which the next test relies on.
	EXPECT_EQ(faultOf(R"({"panel": ""})"), "");
}

// Every layout of the game, and every part of them.
TEST_F(LayoutTest, AllFilesAreSound)
{
	std::string res = std::string(SOURCE_DIR) + "/res";
	for (auto &entry : std::filesystem::recursive_directory_iterator(res)) {
		std::string path = std::filesystem::relative(entry.path(), res);
		// Folders are visited as well and have to be passed over, like files outside these two
		// trees.
		if (entry.is_regular_file() && (path.starts_with("UIRes/") || path.starts_with("cardui/"))) {
			EXPECT_EQ(MyGui::faultIn(path), "");
		}
	}
}

TEST_F(LayoutTest, AMissingFileCanBeClosed)
{
	auto root = MyGui::createGui("UIRes/UIProject/nowhere");
	// In place of the lost layout comes one that still has a close button, and its first child
	// tells which file is missing.
	EXPECT_TRUE(root->find("close"));
	EXPECT_NE(root->children()[0].get(), nullptr);
	EXPECT_NE(static_cast<Widget &>(*root->children()[0]).text().find("UIRes/UIProject/nowhere.json"),
			  std::string::npos);
}

TEST_F(LayoutTest, PlacesByEdgesAndMiddle)
{
	// Boxes are x, y, width and height within the parent, with y counted from the bottom.
	auto root = MyGui::createFrom(Json::parse(R"({"panel": "", "size": [400, 300], "in": [
		{"panel": "corner", "size": [50, 20], "right": 10, "top": 5},
		{"panel": "wide", "height": 30, "left": 20, "right": 30, "bottom": 0},
		{"image": "middle", "size": [100, 100], "centerY": 20, "in": [{"panel": "inner", "size": [10, 10], "left": 0, "top": 0}]},
		{"panel": "spot", "size": [10, 10], "at": [100, 200]},
		{"row": [{"panel": "r{1..3}", "size": [20, 20]}], "gap": 5, "right": 0, "bottom": 0}
	]})"));
	auto at = [&](const char *name) { return widget(*root, name).box(); };
	// From the right 400 - 10 - 50 = 340, from the top 300 - 5 - 20 = 275.
	EXPECT_EQ(at("corner"), (Rect{340, 275, 50, 20}));
	// Without a width of its own it stretches between its edges: 400 - 20 - 30 = 350.
	EXPECT_EQ(at("wide"), (Rect{20, 0, 350, 30}));
	// In the middle, and centerY moves it up: (300 - 100) / 2 + 20 = 120.
	EXPECT_EQ(at("middle"), (Rect{150, 120, 100, 100}));
	EXPECT_EQ(at("inner"), (Rect{0, 90, 10, 10}));
	// "at" gives the middle of the widget, so half its size is taken off: 100 - 5 and 200 - 5.
	EXPECT_EQ(at("spot"), (Rect{95, 195, 10, 10}));
	// The row is 3 * 20 + 2 * 5 = 70 wide and starts at 330, so the second panel stands at 330 +
	// 25 = 355.
	EXPECT_EQ(at("r2"), (Rect{355, 0, 20, 20}));
	EXPECT_EQ(root->find("r2")->parent(), root.get()) << "a row is no widget";

	// Edges and middle are worked out anew from the new size: the corner moves to 500 - 10 - 50 =
	// 440. The spot stays, as "at" doesn't depend on the parent's size.
	root->resize({500, 400});
	EXPECT_EQ(at("corner"), (Rect{440, 375, 50, 20}));
	EXPECT_EQ(at("wide"), (Rect{20, 0, 450, 30}));
	EXPECT_EQ(at("middle"), (Rect{200, 170, 100, 100}));
	EXPECT_EQ(at("spot"), (Rect{95, 195, 10, 10}));
	auto &middle = widget(*root, "middle");
	// A child follows its own parent: 200 - 10 = 190 from the bottom.
	middle.resize({200, 200});
	EXPECT_EQ(at("inner"), (Rect{0, 190, 10, 10}));
}

// A layout's picture and the game agree: an empty label keeps the room of its sample.
TEST_F(LayoutTest, AnEmptyLabelKeepsItsRoom)
{
	auto build = [](const char *key) {
		// KEY is replaced by "text" or "sample", so the two layouts differ in that one word.
		std::string layout = R"({"panel": "", "size": [400, 300], "in": [{"column": [
			{"panel": "above", "size": [100, 20]}, {"label": "text", "KEY": "一行字"}, {"panel": "below", "size": [100, 20]}]}]})";
		return MyGui::createFrom(Json::parse(layout.replace(layout.find("KEY"), 3, key)));
	};
	auto filled = build("text"), empty = build("sample");
	EXPECT_EQ(widget(*empty, "text").text(), "");
	setText(*empty, "text", "一行字");
	// The neighbours are compared too, since a label without room would let the column close up.
	for (const char *name : {"above", "text", "below"})
		EXPECT_EQ(widget(*empty, name).box(), widget(*filled, name).box()) << name;
}

TEST_F(LayoutTest, WhatHangsOnALabelMovesAlong)
{
	auto build = [](const char *key) {
		// The line reaches 5 beyond the label on both sides, so its width depends on the label's.
		std::string layout = R"({"panel": "", "size": [400, 300], "in": [{"label": "text", "KEY": "一行字", "in": [
			{"panel": "ribbon", "size": [10, 10]}, {"panel": "line", "height": 3, "left": -5, "right": -5}]}]})";
		return MyGui::createFrom(Json::parse(layout.replace(layout.find("KEY"), 3, key)));
	};
	auto filled = build("text"), empty = build("sample");
	// The text comes after the layout was built, and the children must end up where they would
	// have been with it from the start.
	setText(*empty, "text", "一行字");
	for (const char *name : {"ribbon", "line"})
		EXPECT_EQ(widget(*empty, name).box(), widget(*filled, name).box()) << name;
}

TEST_F(LayoutTest, ACopyIsWholeAndItsOwn)
{
	auto root = MyGui::createFrom(Json::parse(R"({"panel": "", "size": [400, 300], "in": [
		{"label": "text", "text": "一"}, {"list": "list", "size": [100, 100], "in": [{"panel": "row", "size": [90, 20]}]}]})"));
	int taps = 0;
	onTap(*root, "text", [&] { taps++; });
	// Added by code and not by the layout, so the copy has two children where the original now has
	// three.
	root->make<Node>();
	setText(*root, "text", "[c 0xff0000]二");
	auto copy = root->clone();
	// The copy takes the present text, not that of the layout, and keeps its markup.
	EXPECT_EQ(widget(*copy, "text").text(), "[c 0xff0000]二");
	EXPECT_EQ(widget(*copy, "text").box(), widget(*root, "text").box());
	EXPECT_EQ(copy->children().size(), 2u) << "attached nodes stay behind";
	EXPECT_EQ(widget<ListView>(*copy, "list").count(), 1);
	// The action belongs to the original, so this tap must not raise the count.
	widget(*copy, "text").tap();
	setText(*copy, "text", "三");
	EXPECT_EQ(taps, 0);
	EXPECT_EQ(widget(*root, "text").text(), "[c 0xff0000]二");
}

TEST_F(LayoutTest, MissingNamesAreReportedAndHarmless)
{
	// Empties the list, which may hold names from earlier tests.
	takeMissingNames();
	auto &screen = layer();
	screen.load("ui_topboard_data");
	setText(screen, "nobody", "x");
	onTap(screen, "nobody", [] {});
	// "text" exists but isn't a LoadingBar. The caller still gets a bar that it can set, and the
	// second call adds no second report.
	widget<LoadingBar>(screen, "text").setPercent(50);
	widget<LoadingBar>(screen, "text").setPercent(60);
	EXPECT_EQ(takeMissingNames(), (std::set<std::string>{"ui_topboard_data.json: nobody",
														 "ui_topboard_data.json: text is of another kind"}));
	// Taking the names also clears them.
	EXPECT_TRUE(takeMissingNames().empty());
}

// What a keyboard or an input method sends.
static SDL_Event typed(const char *text, uint32_t type = SDL_TEXTINPUT)
{
	SDL_Event event{};
	event.type = type;
	// The event has a fixed buffer, so a longer text would be cut off.
	SDL_strlcpy(event.text.text, text, sizeof(event.text.text));
	return event;
}

TEST_F(LayoutTest, AFieldCountsCharacters)
{
	auto &screen = layer();
	auto &field = screen.make<TextField>(), &other = screen.make<TextField>();
	field.resize({200, 40}), other.resize({200, 40});
	field.at = {100, 100}, other.at = {100, 300};
	field.limit = 5;
	tap({100, 100});
	ASSERT_TRUE(field.isOpen());
	stage.onTextInput(typed("星河物语"));
	// Four of five characters are taken, so one more fits. The rest and the line break are
	// dropped.
	stage.onTextInput(typed("你好\n"));
	EXPECT_EQ(field.text(), "星河物语你");
	SDL_Event back{};
	back.type = SDL_KEYDOWN;
	back.key.keysym.sym = SDLK_BACKSPACE;
	stage.onTextInput(back);
	// Goes back by a whole character, though this one has three bytes.
	EXPECT_EQ(field.text(), "星河物语");
	auto key = [&](int code) {
		back.key.keysym.sym = code;
		stage.onTextInput(back);
	};
	// Puts the cursor behind the first character.
	key(SDLK_HOME), key(SDLK_RIGHT);
	stage.onTextInput(typed("一二三"));
	EXPECT_EQ(field.text(), "星一河物语") << "at the cursor, as many as there is room for";
	// Delete takes the character behind the cursor and backspace the one before it, which leaves
	// 星物语 with the cursor after 星.
	key(SDLK_DELETE), key(SDLK_BACKSPACE);
	stage.onTextInput(typed("河"));
	EXPECT_EQ(field.text(), "星河物语");
	// Opening one field closes the other, so the next input goes to the second alone.
	tap({100, 300});
	EXPECT_FALSE(field.isOpen());
	EXPECT_TRUE(other.isOpen());
	stage.onTextInput(typed("abc"));
	EXPECT_EQ(field.text() + other.text(), "星河物语abc");
	key(SDLK_TAB);
	EXPECT_TRUE(field.isOpen()) << "round to the first one";
	// The buttons add different amounts, so 1 means that "send" was pressed once and "other" not
	// at all.
	int sent = 0;
	button(screen, {300, 500}, "other").onTap([&] { sent += 10; });
	button(screen, {100, 500}, "send").onTap([&] { sent++; });
	field.enter = "send";
	key(SDLK_RETURN);
	EXPECT_EQ(sent, 1) << "the button that the field names";
	// Opened again, so that there is an input handler that the removal has to clear. Left in
	// place, it would outlive the field that it writes to.
	field.open();
	screen.remove();
	EXPECT_FALSE(stage.onTextInput) << "ends with its screen";
}
