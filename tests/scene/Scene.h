/*
 * Gives each scene test a stage and an empty folder in which the client looks for its files. A
 * test writes its files, builds nodes and lets frames pass.
 */
#pragma once

#include "platform/armature/Armature.h"
#include "platform/native/Files.h"
#include "platform/scene/Label.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

// A stage, without a window unless asked for, and a folder for the files that a test makes up.
class SceneTest : public testing::Test
{
protected:
	explicit SceneTest(const Stage::Options &window = {.window = false}) : stage(window)
	{
		std::filesystem::remove_all(folder);
		VogFileUtils::setShipped({folder}, "1.0.0");
	}
	~SceneTest() override
	{
		// Skeletons are shared by the whole process, so the next test must not find these.
		Skeletons::forgetAll();
		std::filesystem::remove_all(folder);
	}

	void write(const std::string &name, const std::string &text)
	{
		std::filesystem::path path = folder + "/" + name;
		std::filesystem::create_directories(path.parent_path());
		std::ofstream(path) << text;
	}

	void pass(float seconds, int framesPerSecond = 50)
	{
		// Rounds to whole frames: 0.5 s at 13 a second gives 7.
		for (int i = 0; i < int(std::lround(seconds * float(framesPerSecond))); i++)
			stage.frame(1.0f / float(framesPerSecond));
	}

	// The process number keeps tests that run side by side out of each other's folder.
	std::string folder = testing::TempDir() + "scene-test-" + std::to_string(getpid());
	Stage stage;
};
