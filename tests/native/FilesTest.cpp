/*
 * Checks stored files, flags and sealed texts across a pretended restart, the order of versions,
 * the check of file names, countdown times, the opening of web addresses, and the bridges to the
 * platform. The Installation tests work below a temporary folder, which their fixture makes the
 * writable path; the others need no such setup. Functions listening to a bridge run only in
 * deliverFinishedWork(), so those tests fire first, deliver next and compare last.
 */
#include "native/Loopback.h"

#include "platform/native/Bridge.h"
#include "platform/native/Device.h"
#include "platform/native/Files.h"
#include "platform/native/RecordingPlatform.h"
#include "platform/native/SealedText.h"
#include "platform/native/StoredFlags.h"

#include <gtest/gtest.h>

#include <fstream>

namespace {
struct Installation : testing::Test
{
	TemporaryFolder folder;
	Installation() { VogFileUtils::setWritablePath(folder.path + "/a"); }

	// Another installation, then this one again: nothing that is kept in memory counts.
	void restart()
	{
		VogFileUtils::setWritablePath(folder.path + "/b");
		// The flag is set, if at all, in the first folder, so a true here would mean that a value
		// outlived the change of folder.
		EXPECT_FALSE(getStoredFlag("diyici101"));
		VogFileUtils::setWritablePath(folder.path + "/a");
	}
};

TEST_F(Installation, KeepsItsFilesFlagsAndAddress)
{
	std::string path = VogFileUtils::getWritablePath() + "UserOption.data";
	EXPECT_FALSE(VogFileUtils::loadOutputstreamToFile(path));
	EXPECT_TRUE(VogFileUtils::saveOutputstreamToFile(path, ByteWriter().i(1).s("old")));
	// Shorter than the first text, so the 0 bytes left below show that saving replaces the whole
	// file.
	EXPECT_TRUE(VogFileUtils::saveOutputstreamToFile(path, ByteWriter().i(-7)));
	EXPECT_FALSE(VogFileUtils::saveOutputstreamToFile(folder.path + "/missing/file", ByteWriter().i(1)));
	setStoredFlag("diyici101", true);
	std::string address = Utils::getMacAddress();
	restart();
	auto in = VogFileUtils::loadOutputstreamToFile(path);
	ASSERT_TRUE(in);
	EXPECT_EQ(in->i(), -7);
	EXPECT_EQ(in->left(), 0u);
	EXPECT_TRUE(getStoredFlag("diyici101"));
	EXPECT_FALSE(getStoredFlag("diyici102"));
	EXPECT_EQ(Utils::getMacAddress(), address);
	// Six pairs of digits and five separators: 12 + 5 = 17.
	EXPECT_EQ(address.size(), 17u);
}

TEST_F(Installation, SealsTextsWithAKeyOfItsOwn)
{
	std::string sealed = sealText("s3cret 密码");
	EXPECT_EQ(sealed.find("s3cret"), std::string::npos);
	// The same text seals differently each time, so sealed texts can't be compared to learn
	// whether their contents are equal.
	EXPECT_NE(sealed, sealText("s3cret 密码"));
	EXPECT_EQ(unsealText(sealText("")), "");
	restart();
	EXPECT_EQ(unsealText(sealed), "s3cret 密码");
	// Text that was never sealed comes back as it is.
	EXPECT_EQ(unsealText("written by an earlier version"), "written by an earlier version");

	std::string changed = sealed;
	// Picks a character that surely differs: '0' becomes '1', anything else becomes '0'.
	changed.back() = changed.back() == '0' ? '1' : '0';
	EXPECT_FALSE(unsealText(changed));
	EXPECT_FALSE(unsealText(sealed.substr(0, 12)));
	std::string key = VogFileUtils::getWritablePath() + "key";
	EXPECT_EQ(std::filesystem::status(key).permissions(), std::filesystem::perms(0600));
	std::filesystem::remove(key);
	// Without its key file a sealed text is lost, even within the same run.
	EXPECT_FALSE(unsealText(sealed));
}

TEST(Files, OrderVersions)
{
	using VogFileUtils::getVersionInteger;
	// Parts compare as numbers, not as text: 1.2.9 comes before 1.2.20, and 1.10.0 after both.
	const char *ordered[] = {"0.0.1", "1", "1.0.1", "1.2", "1.2.9", "1.2.20", "1.2.20.1", "1.10.0", "9999.0"};
	for (size_t k = 1; k < std::size(ordered); k++)
		EXPECT_LT(getVersionInteger(ordered[k - 1]), getVersionInteger(ordered[k])) << ordered[k];
	for (const char *wrong : {"", ".", "1.", "1..2", "1.2a", "-1", "../1", "1.2.3.4.5", "10000"})
		EXPECT_EQ(getVersionInteger(wrong), 0) << wrong;
}

TEST(Files, KeepNamesBelowTheirFolder)
{
	for (const char *good : {"a.png", "UI_res/UI_common.plist", "a..b/c", "./a"})
		EXPECT_TRUE(staysBelow(good)) << good;
	// A backslash separates folders too, and "a/../../b" goes down once but up twice.
	for (const char *bad : {"", "/etc/passwd", "..", "../a", "a/../../b", "a\\..\\b"})
		EXPECT_FALSE(staysBelow(bad)) << bad;
}

TEST(Device, WritesTimesForCountdowns)
{
	EXPECT_EQ(Utils::getStandardTime(0), "00:00:00");
	EXPECT_EQ(Utils::getStandardTime(-5), "00:00:00");
	// Fractions are cut off, not rounded.
	EXPECT_EQ(Utils::getStandardTime(59.9), "00:00:59");
	EXPECT_EQ(Utils::getStandardTime(3661), "01:01:01");
	// 360000 / 3600 = 100: hours grow a third digit instead of turning into days.
	EXPECT_EQ(Utils::getStandardTime(360000), "100:00:00");
}

TEST(Device, OpensWebAddressesOnlyAndWithoutAShell)
{
	TemporaryFolder folder;
	std::string browser = folder.path + "/xdg-open", seen = folder.path + "/seen";
	// Ends each argument with "|" and renames the finished file, so `seen` never exists half
	// written.
	std::ofstream(browser) << "#!/bin/sh\nprintf '%s|' \"$@\" > " << seen << ".new; mv " << seen << ".new " << seen;
	std::filesystem::permissions(browser, std::filesystem::perms(0700));
	std::string path = getenv("PATH");
	setenv("PATH", (folder.path + ":" + path).c_str(), 1);
	EXPECT_FALSE(Utils::openUrlIn("file:///etc/passwd"));
	EXPECT_FALSE(Utils::openUrlIn("--help"));
	// A shell would split this at "&" and ";" and run the touch, which would leave the file "run".
	std::string address = "https://example.test/a?b=1&c=$(touch " + folder.path + "/run);x";
	EXPECT_TRUE(Utils::openUrlIn(address));
	EXPECT_TRUE(comes([&] { return std::filesystem::exists(seen); }));
	setenv("PATH", path.c_str(), 1);
	std::string opened;
	std::getline(std::ifstream(seen), opened);
	EXPECT_EQ(opened, address + "|");
	EXPECT_FALSE(std::filesystem::exists(folder.path + "/run"));
}

TEST(Bridge, AnswersNothingWithoutAPlatform)
{
	EXPECT_EQ(IosBridge().callText("taviro_sdk", "sdk_sessionId"), "");
	EXPECT_EQ(IosBridge().callInt("taviro_sdk", "sdk_isHaveGameCenter"), 0);
	IosBridge().call("taviro_sdk", "sdk_login");

	RecordingPlatform phone(AndroidBridge());
	phone.answers["getUid"] = "u1";
	phone.answers["isClickBack"] = 1;
	EXPECT_EQ(AndroidBridge().callText("Sdk", "getUid"), "u1");
	EXPECT_TRUE(AndroidBridge().callFlag("Qyx", "isClickBack"));
	AndroidBridge().call("Sdk", "charge", {"gold", 600, 10});
	EXPECT_EQ(phone.calls.back(), (BridgeCall{"Sdk", "charge", {"gold", 600, 10}}));
}

TEST(Bridge, CallsTheLastFunctionLeftThere)
{
	std::string called;
	Owner owner;
	auto gone = std::make_unique<Owner>();
	AndroidBridge().listen(owner, "Sdk", "logout", [&] { called += "first"; });
	AndroidBridge().listen(owner, "Sdk", "logout", [&] {
		// Replaces the function that is just running, which must still be able to finish its own
		// line below.
		AndroidBridge().listen(owner, "Sdk", "logout", [&] { called += "third"; });
		called += "second ";
	});
	AndroidBridge().listen(*gone, "Sdk", "pass", [&] { called += "dead"; });
	AndroidBridge().fire("Sdk", "logout");
	AndroidBridge().fire("Sdk", "pass");
	AndroidBridge().fire("Sdk", "unknown");
	EXPECT_EQ(called, "");
	// Its event has been fired but not delivered, so the owner must be looked at on delivery.
	gone = nullptr;
	deliverFinishedWork();
	EXPECT_EQ(called, "second ");
	AndroidBridge().fire("Sdk", "logout");
	deliverFinishedWork();
	EXPECT_EQ(called, "second third");
}
}
