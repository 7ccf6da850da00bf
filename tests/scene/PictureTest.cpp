/*
 * Checks that pictures and letters know their size at once while their pixels arrive later. Each
 * test asks for the size first, then runs frames with short real pauses until the pixels are
 * there, and at last counts the quads drawn.
 */
#include "scene/Scene.h"

#include "platform/scene/Decoder.h"

#include <SDL.h>
#include <SDL_image.h>

class PictureTest : public SceneTest
{
protected:
	PictureTest() : SceneTest({.offscreen = true}) { Decoder::mayComeLater = true; }

	// Saves a white picture in the format that the name's ending asks for. It makes no folder, so
	// a call of write has to come first.
	void paint(const std::string &name, int width, int height)
	{
		auto *surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
		SDL_FillRect(surface, nullptr, 0xFFFFFFFF);
		if (name.ends_with(".jpg"))
			IMG_SaveJPG(surface, (folder + "/" + name).c_str(), 80);
		else
			IMG_SavePNG(surface, (folder + "/" + name).c_str());
		SDL_FreeSurface(surface);
	}
};

// A screen opens at once, whatever its pictures weigh: they are decoded elsewhere and appear when they are there.
TEST_F(PictureTest, KnowsItsSizeBeforeItsPixelsAreThere)
{
	write("sheet.plist", R"({"texture": "sheet.png", "frames": {"frame": {"rect": [5, 5, 20, 30]}}})");
	paint("sheet.png", 400, 300);
	paint("large.png", 640, 1136);
	paint("wide.jpg", 700, 300);
	Pictures::loadSheet("sheet.plist");
	PicturePtr large = Pictures::get("large.png"), frame = Pictures::get("frame");
	EXPECT_EQ(large->size, (Size{640, 1136}));
	EXPECT_EQ(frame->size, (Size{20, 30}));
	// A source without width means that the pixels have not come yet.
	EXPECT_EQ(large->source.width, 0);
	EXPECT_EQ(Pictures::get("wide.jpg")->size, (Size{700, 300}));
	EXPECT_EQ(Pictures::get("wide.jpg")->source.width, 0);
	stage.scene->make<Sprite>("large.png").at = {320, 480};
	// Stage time is made up, so only SDL_Delay gives the decoding real time. After 400 rounds, at
	// least two seconds, the test gives up.
	for (int i = 0; i < 400 && (large->source.width == 0 || frame->source.width == 0); i++) {
		stage.frame(0.016f);
		SDL_Delay(5);
	}
	EXPECT_EQ(large->source.width, 640);
	EXPECT_EQ(frame->source.width, 20);
	stage.frame(0.016f);
	EXPECT_EQ(stage.canvas.quads, 1);
	EXPECT_EQ(Pictures::get("missing.png")->size, (Size{64, 64}));
}

TEST_F(PictureTest, LettersComeLaterToo)
{
	VogFileUtils::setShipped({SOURCE_DIR "/build/res"}, "1.0.0");
	auto &label = stage.scene->make<Label>("星河 1");
	label.at = {320, 480};
	label.setOutline(2);
	Size size = label.textSize();
	EXPECT_GT(size.width, 48);
	for (int i = 0; i < 400 && stage.canvas.quads < 6; i++) {
		stage.frame(0.016f);
		SDL_Delay(5);
	}
	// The space draws nothing.
	EXPECT_EQ(stage.canvas.quads, 6); // three letters with their rims
	EXPECT_EQ(label.textSize(), size);
}
