// Files that were cut off or damaged on their way: each gives a line in the log, a plain stand-in and a client that
// goes on.
#include "scene/Scene.h"

#include "platform/armature/Particles.h"
#include "platform/base/Log.h"
#include "platform/widget/MyGui.h"

// Keeps one whole text for each kind of file, writes them all with at most one damaged, and then
// shows something from each. writeAll and show go in pairs, since they share the number in the
// particle file's name.
class DamageTest : public SceneTest
{
protected:
	DamageTest() : SceneTest({.width = 320, .height = 480, .offscreen = true}) {}
	~DamageTest() override { MyGui::forgetAll(); }

	static constexpr const char *sheet =
		R"({"texture": "sheet.png", "frames": {"a": {"rect": [0, 0, 8, 8], "slice": [2, 2, 2, 2], "air": 1},
			"b": {"rect": [8, 0, 8, 16], "trim": [1, 1, 20, 20]}}})";
	static constexpr const char *armature =
		R"({"bones": [{"name": "a", "at": [1, 2], "displays": [{"frame": "a", "pivot": [4, 4]}]}, {"name": "b", "parent": "a"}],
			"movements": [{"name": "m", "seconds": 0.2, "tracks": {"a": [{"t": 0}, {"t": 0.1, "x": 3, "c": [9, 9, 9]}]},
			"events": [{"t": 0.1, "text": "e"}]}]})";
	static constexpr const char *particles =
		R"({"texture": "a", "max": 20, "burst": 5, "life": [0.1, 0.2], "at": [3, 4], "color": [1, 2, 3, 4]})";
	static constexpr const char *layout =
		R"({"panel": "", "in": [{"image": "i", "picture": "a", "left": 4}, {"row": [{"label": "x_{1..2}", "text": "1"}]}]})";

	// Shows something of every file, and tells whether the armature's end has come.
	bool show()
	{
		// Skeletons and layouts are dropped before each showing, or the files just written would
		// not be read again.
		Skeletons::forgetAll();
		MyGui::forgetAll();
		stage.clearScene();
		Pictures::loadSheet("sheet.plist");
		for (const char *frame : {"a", "b"}) {
			auto &sprite = stage.scene->make<Sprite>(frame);
			// Frame "a" has slices and "b" is trimmed, so stretching them and turning them grey
			// puts each value in the sheet to use.
			sprite.resize({40, 30});
			stage.scene->make<Sprite>(frame).grey = true;
		}
		Skeletons::add("fx", "spark");
		auto spark = Armature::create("fx/spark");
		bool ended = false;
		spark->onEnd(spark->owner(), [&] { ended = true; });
		spark->play(0);
		stage.scene->add(spark);
		// A new name each time makes the particles come from the file that was just written.
		stage.scene->make<Particles>("particle" + std::to_string(++shown));
		stage.scene->add(MyGui::createGui("page"));
		// Four frames of 0.1 s, twice the length of the whole movement.
		pass(0.4f, 10);
		return ended;
	}

	void writeAll(const std::string &damaged = "", const std::string &text = "")
	{
		// Pictures are read anew only if a sheet is the damaged file or nothing is. For the other
		// files they are kept from one showing to the next.
		if (damaged.empty() || damaged.ends_with("plist"))
			Pictures::forgetAll();
		auto put = [&](const std::string &name, const std::string &whole) {
			write(name, name == damaged ? text : whole);
		};
		put("sheet.plist", sheet);
		put("fx/spark0.plist", sheet);
		put("fx/spark.ExportJson", armature);
		put("UIRes/UIProject/page.json", layout);
		// The real file name carries a number, so the damaged one is asked for as plain
		// "particle".
		write("particle" + std::to_string(shown + 1), damaged == "particle" ? text : particles);
		write("skin.json", "{}");
		write("sheet.png", picture());
		write("fx/sheet.png", picture());
	}

	// A picture of 16 x 16 in the simplest of forms.
	static std::string picture() { return "P6 16 16 255\n" + std::string(16 * 16 * 3, 'x'); }

	int shown = 0;
};

TEST_F(DamageTest, TheClientGoesOn)
{
	// The first showing uses up the log lines about fonts. Only the second one, which must add no
	// line, is the measure for the damaged files.
	writeAll();
	show(); // misses its fonts
	writeAll();
	int logged = loggedLines();
	EXPECT_TRUE(show());
	EXPECT_EQ(loggedLines(), logged) << "sound files";
	std::pair<std::string, std::string> files[] = {{"sheet.plist", sheet},
												   {"fx/spark0.plist", sheet},
												   {"fx/spark.ExportJson", armature},
												   {"particle", particles},
												   {"UIRes/UIProject/page.json", layout}};
	for (auto &[name, whole] : files) {
		// The step of an eighth plus one gives at most eight cuts, from an empty file upwards. The
		// length stays below the whole, so at least the last closing bracket is lost.
		for (size_t length = 0; length < whole.size(); length += 1 + whole.size() / 8) {
			writeAll(name, whole.substr(0, length));
			logged = loggedLines();
			EXPECT_TRUE(show()) << name << " cut at " << length;
			EXPECT_GT(loggedLines(), logged) << name << " cut at " << length;
		}
		// Other values in the place of each number.
		size_t end = 0;
		for (size_t at; (at = whole.find_first_of("0123456789", end)) != std::string::npos;) {
			// Takes the number with its decimal point, so 0.2 is replaced as one. Positions refer
			// to the whole text and not to the changed copy, so the length of the replacement
			// doesn't matter.
			end = whole.find_first_not_of("0123456789.", at);
			for (const char *other : {"-7", "99999", "null"}) {
				writeAll(name, whole.substr(0, at) + other + whole.substr(end));
				// Nothing is expected here but to come back, since another number can be a valid
				// value.
				show();
			}
		}
		// Also drops the pictures of a damaged sheet, which the next file's rounds might otherwise
		// keep.
		writeAll();
	}
	// The header takes 13 bytes, so 0 leaves nothing, 7 ends inside the header and 200 ends among
	// the pixels.
	for (size_t length : {0, 7, 200}) {
		writeAll();
		write("sheet.png", picture().substr(0, length));
		show();
	}
}

TEST_F(DamageTest, NothingHoldsItself)
{
	writeAll();
	write("parts/ring.json", R"({"part": {"use": "ring"}})");
	write("parts/deep.json", R"({"part": {"panel": "", "in": [{"use": "deep"}]}})");
	// The page below hands in "$text$" as the text itself. Filling in the result again and again
	// would never end.
	write("parts/echo.json", R"({"takes": {"text": ""}, "part": {"label": "", "text": "a $text$"}})");
	std::pair<const char *, const char *> cases[] = {
		{R"({"use": "ring"})", "a part that uses itself"},
		{R"({"use": "deep"})", "a part that holds itself"},
		{R"({"use": "echo", "text": "$text$"})", ""},
		{R"({"list": "", "model": "page"})", ""},
	};
	for (auto &[layout, fault] : cases) {
		write("UIRes/UIProject/page.json", layout);
		MyGui::forgetAll();
		// An empty fault is found in any string, so those two cases only ask that the call returns
		// and a widget is made.
		EXPECT_NE(MyGui::faultIn("page").find(fault), std::string::npos) << layout;
		EXPECT_TRUE(MyGui::createGui("page"));
	}
}
