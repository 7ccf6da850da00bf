/*
 * Plays the update check through with a downloader that notes each address it is asked for and
 * reports only what a test tells it. A test starts the client, waits for the first request, and
 * then feeds it steps; the addresses, the version of the files and the screen show where that led.
 * Further tests cover the progress display, a missing server list, a return to the title during a
 * check, and updates over plain http.
 */
#include "ClientTest.h"

#include "update/checkUpdate.h"

#include <fstream>

class UpdateCheckTest : public ClientTest
{
protected:
	// A step is what the downloader tells ("error", "installed", a version list) or what the player taps ("tap bt_ok").
	void play(const std::string &step)
	{
		// Whatever is none of the known words is told as a version list, so a misspelt step ends
		// up there.
		if (step.starts_with("tap ")) {
			tap(step.substr(4));
		} else if (step == "error") {
			downloader->tell({UpdateEvent::Error});
		} else if (step == "installed") {
			// An address ending in 1.2.21.zip gives 1.2.21. The files take that version before
			// success is told, as if the archive had been unpacked.
			std::string archive = std::filesystem::path(downloader->asked.back()).stem();
			VogFileUtils::setShipped({SOURCE_DIR "/res"}, archive);
			downloader->tell({UpdateEvent::Succeeded});
		} else {
			downloader->tell({UpdateEvent::VersionInfo, step});
		}
		frame();
	}

	std::string whatFollows()
	{
		std::string all;
		for (const std::string &address : downloader->asked)
			all += address.substr(8) + " ";
		all += VogFileUtils::filesVersion();
		// While an archive is still being loaded neither screen is there, and the line ends with
		// the version.
		if (GameUIManager::isOpen("UI_cover"))
			all += " title";
		else if (shown("bt_ok"))
			all += " " + textOf("text");
		return all;
	}
};

TEST_F(UpdateCheckTest, InstallsWhatIsNewerAndAsksWhenItCannot)
{
	static const std::string offer = " 发现新版本,请确保网络稳定,本次更新大小为";
	// The offer names the size of the next archive, 2M, and not the sum. After a failure at both
	// addresses a further error changes nothing; only bt_ok starts again, at the first address.
	static const struct
	{
		std::vector<std::string> steps;
		std::string follows;
	} cases[] = {
		{{"1.2.19#1M\n1.2.20#2M"}, "one/list 1.2.20 title"},
		{{"1.2.21#1M\n1.2.20#2M"}, "one/list 1.2.20 title"}, // the last line decides
		{{"\nno version#3M"}, "one/list 1.2.20 title"},
		{{"../../1.2.21#1M"}, "one/list 1.2.20 title"},
		{{"1.2.21#2M\n1.2.22#3M"}, "one/list 1.2.20" + offer + "2M"},
		{{"1.2.21#2"}, "one/list 1.2.20" + offer},
		{{"1.2.21#2M\n1.2.22#3M", "tap bt_ok", "installed", "installed"},
		 "one/list one/1.2.21.zip one/1.2.22.zip 1.2.22 title"},
		// each archive is tried at the first address, then at the standby
		{{"1.2.21#2M\n1.2.22#3M", "tap bt_ok", "error", "installed", "error"},
		 "one/list one/1.2.21.zip two/1.2.21.zip one/1.2.22.zip two/1.2.22.zip 1.2.21"},
		{{"1.2.21#2M", "tap bt_ok", "error", "error", "error"},
		 "one/list one/1.2.21.zip two/1.2.21.zip 1.2.20 下载更新包失败!请稍后重试!"},
		{{"error", "1.2.20#1M"}, "one/list two/list 1.2.20 title"},
		{{"error", "error"}, "one/list two/list 1.2.20 版本更新检测超时!请稍后重试!"},
		{{"error", "error", "error", "tap bt_ok"}, "one/list two/list one/list 1.2.20"},
		{{"error", "error", "tap bt_ok", "1.2.20#1M"}, "one/list two/list one/list 1.2.20 title"},
	};
	for (auto &[steps, follows] : cases) {
		// The old client has to go first: the assignment below builds the new one before it
		// destroys what the pointer held, so two would exist at once.
		client = nullptr;
		VogFileUtils::setShipped({SOURCE_DIR "/res"}, "1.2.20");
		downloader->asked.clear();
		client = std::make_unique<Client>(Stage::Options{.window = false});
		client->start();
		ASSERT_TRUE(until([&] { return !downloader->asked.empty(); }));
		for (const std::string &step : steps)
			play(step);
		EXPECT_EQ(whatFollows(), follows) << steps.back();
	}
}

TEST_F(UpdateCheckTest, ShowsHowFarItIsEvenWithoutKnowingTheWhole)
{
	client->start();
	ASSERT_TRUE(until([&] { return !downloader->asked.empty(); }));
	play("1.2.21#2M");
	play("tap bt_ok");
	// 3000 bytes show as 2k, since 3000 / 1024 is cut down to 2; a total of 0 must not break the
	// display.
	downloader->tell({UpdateEvent::Progress, "", 3000, 0});
	EXPECT_EQ(textOf("text1"), "[c 0xFFFF00]2k/0k");
	// A hundred times 30'000'000 doesn't fit in 32 signed bits, so a percentage worked out too
	// narrowly would miss 75.
	downloader->tell({UpdateEvent::Progress, "", 30'000'000, 40'000'000});
	EXPECT_EQ(textOf("persent"), "[c 0xFFFF00]已完成[c 0x00FF00] 75%");
}

// The title opens with a list of servers and never without.
TEST_F(UpdateCheckTest, LeadsToTheTitleOnceThereAreServers)
{
	// This text can't be read as a list, so the standby is fetched too, which makes the two
	// fetches below.
	servers = "broken";
	client->start();
	ASSERT_TRUE(until([&] { return !downloader->asked.empty(); }));
	play("1.2.20#1M");
	ASSERT_TRUE(until([&] { return shown("bt_ok") != nullptr; }));
	EXPECT_EQ(textOf("text"), "无法获取服务器列表,请稍后重试");
	EXPECT_EQ(fetched.size(), 2u);
	EXPECT_FALSE(GameUIManager::isOpen("UI_cover"));

	standbyServers = "01@灯市=开放,socketip=10.0.0.1:2000";
	tap("bt_ok");
	ASSERT_TRUE(opens("UI_cover"));
	EXPECT_EQ(textOf("text"), "灯市");
	EXPECT_EQ(getUserOption("realyId"), "01");
}

// Two returns in a row: the first title's search must not open a second title screen.
TEST_F(UpdateCheckTest, BelongsToItsTitle)
{
	client->start();
	ASSERT_TRUE(until([&] { return !downloader->asked.empty(); }));
	play("1.2.21#2M"); // the offer stands on the scene
	client->returnToCover();
	EXPECT_FALSE(shown("bt_ok"));
	play("1.2.20#1M"); // told to nobody
	EXPECT_FALSE(GameUIManager::isOpen("UI_cover"));
	reachTitle();
	// Gives a second title screen time to appear, if one were still to come.
	pass(1);
	EXPECT_EQ(GameUIManager::openForms().size(), 1u);
}

// Updates are taken over http only where the build's settings say so.
TEST_F(UpdateCheckTest, TrustsPlainHostsOnlyWhereTheSettingsDo)
{
	const std::string plain = "http://updates.example/1.2.21.zip";
	client->start();
	ASSERT_TRUE(until([&] { return !downloader->asked.empty(); }));
	EXPECT_FALSE(UpdateDownloader::trusts(plain));
	std::ofstream(folder.path + "/config.json") << R"({"plainUpdates": true})";
	loadQyxConfig();
	// The setting takes effect when the check begins.
	updateVersion([] {});
	EXPECT_TRUE(UpdateDownloader::trusts(plain));
	// A static that outlives the test; left on, it would change the tests that follow.
	UpdateDownloader::allowPlain = false;
}
