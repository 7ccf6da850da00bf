/*
 * Checks how marked-up text is split into runs, how characters are counted and converted, and how
 * labels break their lines. Markup results are turned into short strings to compare them. The line
 * tests go by height, or by a letter whose x is 0 because it begins a line.
 */
#include "scene/Scene.h"

#include "platform/base/Text.h"
#include "platform/scene/Markup.h"

// The runs of a markup in short: "text|RRGGBB|size|font" for each, "<picture>" for pictures.
static std::string inShort(const Markup &markup)
{
	std::string all;
	for (const Markup::Run &run : markup.runs) {
		if (run.picture) {
			all += "<" + run.text + ">";
			continue;
		}
		// A dash means that the run has no colour of its own. Eight bytes hold the six digits and
		// their end.
		char color[8] = "-";
		if (run.style.color)
			std::snprintf(color, sizeof color, "%02x%02x%02x", run.style.color->r, run.style.color->g,
						  run.style.color->b);
		all += "{" + run.text + "|" + color + "|" + std::to_string(int(run.style.size)) + "}";
	}
	return all;
}

class TextTest : public SceneTest
{
protected:
	TextTest()
	{
		write("icons.plist", R"({"texture": "icons.png", "frames": {"icon_jinbi.png": {"rect": [0, 0, 20, 20]}}})");
		Pictures::loadSheet("icons.plist");
	}
};

TEST_F(TextTest, ReadsTagsAndLeavesTheRestAsItIs)
{
	struct Case
	{
		const char *text, *ours, *players;
	} cases[] = {
		{"a[c 0xFF8000]b[s 30]c", "{a|-|24}{b|ff8000|24}{c|ff8000|30}", "{a|-|24}{b|ff8000|24}{c|ff8000|30}"},
		{"[c ff8000]b", "{b|ff8000|24}", "{b|ff8000|24}"},
		{"[s 999]a[s 2]b", "{a|-|200}{b|-|2}", "{a|-|60}{b|-|8}"},
		{"[m 0]a[m 1]b", "{ab|-|24}", "{ab|-|24}"},
		{"[沙漏]！[c red][s x][q 1][", "{[沙漏]！[c red][s x][q 1][|-|24}", "{[沙漏]！[c red][s x][q 1][|-|24}"},
		{"[[c ff8000]]", "{[|-|24}{]|ff8000|24}", "{[|-|24}{]|ff8000|24}"},
		{"[i icon_jinbi.png]5", "<icon_jinbi.png>{5|-|24}", "<icon_jinbi.png>{5|-|24}"},
		{"[i story/a.png]", "<story/a.png>", "{[i story/a.png]|-|24}"},
		{"[i ../a.png][i nothing.png]", "<../a.png><nothing.png>", "{[i ../a.png][i nothing.png]|-|24}"},
	};
	for (auto &[text, ours, players] : cases) {
		EXPECT_EQ(inShort(Markup().tagged(text)), ours);
		EXPECT_EQ(inShort(Markup().written(text)), players);
	}
	EXPECT_EQ(Markup().tagged("[f other.ttf]a").runs[0].style.font, "other.ttf");
	EXPECT_EQ(Markup().written("[f other.ttf]a").runs[0].text, "[f other.ttf]a");
	EXPECT_EQ(inShort(Markup().color(rgb(0xff8000)).plain("[c 000000]名")), "{[c 000000]名|ff8000|24}");
}

TEST_F(TextTest, CountsAndCutsByCharacter)
{
	EXPECT_EQ(countCharacters("星河a😀"), 4);
	EXPECT_EQ(firstCharacters("星河物语", 2), "星河");
	EXPECT_EQ(countCharacters("\xE6\x98"), 2) << "damaged bytes count one by one";
	// The same two characters in GBK. Text that is already UTF-8 stays as it is.
	EXPECT_EQ(toUtf8("\xD0\xC7\xBA\xD3"), "星河");
	EXPECT_EQ(toUtf8("星河"), "星河");
}

// With the game's own fonts, without drawing.
TEST_F(TextTest, WrapsAndKnowsItsSizeAtOnce)
{
	VogFileUtils::setShipped({std::string(SOURCE_DIR) + "/build/res"}, "1.0.0");
	if (VogGetFullPath("fzpww.ttf").empty())
		GTEST_SKIP() << "the art kit has not run";
	Label label("星河", 20);
	Size one = label.size;
	EXPECT_NEAR(one.width, 40, 2);
	label.setText("星河\n星河物语");
	EXPECT_NEAR(label.size.width, one.width * 2, 1);
	EXPECT_NEAR(label.size.height, one.height * 2, 1);

	label.setArea(1);
	// The text holds six characters besides its line break, and the break adds no empty line.
	EXPECT_NEAR(label.textSize().height, one.height * 6, 1) << "one glyph a line";
	// Room for two characters of 20 with 5 to spare, so a third stands over the edge.
	label.setArea(45);
	label.setText("星河，，，，，");
	// Seven characters with at most three on a line need three lines.
	EXPECT_NEAR(label.textSize().height, one.height * 3, 1) << "only one mark may stand out over the edge";
	label.setText("1234567");
	EXPECT_NEAR(label.textSize().height, one.height, 1) << "a number alone never breaks";
	label.setText("得123");
	EXPECT_NEAR(label.textSize().height, one.height * 2, 1) << "numbers stay whole where they fit";
	label.setText("星河……");
	EXPECT_NEAR(label.letterAt(2).x, 0, 1) << "omission points stay whole";
	label.setText("星（河）");
	EXPECT_NEAR(label.letterAt(1).x, 0, 1) << "no line ends with an open bracket";
	label.setText("星河。」");
	EXPECT_NEAR(label.letterAt(1).x, 0, 1) << "no line has nothing but marks";
	label.setText("星河+2%");
	EXPECT_NEAR(label.letterAt(2).x, 0, 1) << "a share stays whole";
	// Room for six characters of 20. Eight are split five and three, not six and two, since the
	// last line of a paragraph wants three. Marks don't count towards these and a share counts as
	// one, so a text ending in a full stop already breaks after the fourth. Nine fit as six and
	// three.
	label.setArea(125);
	for (auto [text, first] : {std::pair("星河上的灯火亮了", 5),
							   {"星河上的灯火亮。", 4},
							   {"星河上的灯火亮\n了", 4},
							   {"星河上的灯火+2%", 4},
							   {"星河上的灯火亮起来", 6}}) {
		label.setText(text);
		EXPECT_NEAR(label.letterAt(first).x, 0, 1) << text;
	}
	label.setArea(45);
	label.setText("星河，，，，，");
	label.setFont("FZMissing.ttf");
	EXPECT_NEAR(label.textSize().height, one.height * 3, 1) << "an unknown font is the default one";
}
