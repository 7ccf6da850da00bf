/*
 * Writes options to a file in a temporary folder, drops them from memory and loads them again, to
 * check what survives a restart. startAnew stands for that restart: a reset has to come before the
 * load, since a load in the same run changes nothing.
 */
#include "Game/UserOption.h"
#include "native/Loopback.h"
#include "platform/native/Files.h"

#include <gtest/gtest.h>

#include <fstream>

class Options : public testing::Test
{
protected:
	Options()
	{
		VogFileUtils::setWritablePath(folder.path + "/");
		resetUserOptions();
	}
	~Options() override { resetUserOptions(); }

	std::string bytesOfFile() const
	{
		std::ifstream file(path, std::ios::binary);
		return {std::istreambuf_iterator<char>(file), {}};
	}

	static void startAnew()
	{
		resetUserOptions();
		loadUserOption();
	}

	TemporaryFolder folder;
	std::string path = folder.path + "/UserOption.data";
};

TEST_F(Options, ComeBackAtTheNextStart)
{
	setUserOption("ts_tili", 0);
	setUserOption("realyId", "01");
	setUserOption("gone", "x");
	forgetUserOption("gone");
	setUserOption("password", "umbrella");
	saveUserOption();
	EXPECT_EQ(bytesOfFile().find("umbrella"), std::string::npos);

	startAnew();
	EXPECT_EQ(getUserOption("ts_tili", 1), 0);
	EXPECT_EQ(getUserOption("realyId"), "01");
	EXPECT_FALSE(hasUserOption("gone"));
	EXPECT_EQ(getUserOption("password"), "umbrella");

	setUserOption("ts_tili", 1);
	loadUserOption(); // a second time in a run changes nothing
	EXPECT_EQ(getUserOption("ts_tili", 0), 1);
}

// An earlier client wrote the password as it is.
TEST_F(Options, TakeAPlainPasswordAndSealIt)
{
	// The layout written by hand: the number of entries, then for each a key, a type byte and the
	// value.
	VogFileUtils::saveOutputstreamToFile(path, ByteWriter().i(1).s("password").b(2).s("plain"));
	startAnew();
	EXPECT_EQ(getUserOption("password"), "plain");
	saveUserOption();
	EXPECT_EQ(bytesOfFile().find("plain"), std::string::npos);
}

// Wherever the file ends, what was read whole is there and nothing else is.
TEST_F(Options, SurviveAFileCutAnywhere)
{
	ByteWriter whole;
	// The first end is that of the leading count, so that ends[n] is where entry n stops.
	std::vector<size_t> ends{4};
	whole.i(3);
	for (const char *key : {"first", "second", "third"}) {
		whole.s(key).b(2).s("value");
		ends.push_back(whole.bytes.size());
	}
	// Goes from an empty file to the uncut one, both included.
	for (size_t length = 0; length <= whole.bytes.size(); length++) {
		ByteWriter cut;
		cut.bytes = whole.bytes.substr(0, length);
		VogFileUtils::saveOutputstreamToFile(path, cut);
		startAnew();
		int number = 0;
		for (const char *key : {"first", "second", "third"})
			EXPECT_EQ(getUserOption(key, "none"), length >= ends[++number] ? "value" : "none")
				<< key << " of " << length << " bytes";
	}
}
