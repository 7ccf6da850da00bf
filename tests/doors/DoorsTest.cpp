#include "battle/BattleStage.h"
#include "model/RecordingFront.h"
#include "model/SampleReplies.h"
#include "native/Loopback.h"

#include "Client.h"
#include "Game/objs/Player.h"
#include "Game/UI/Common/UI_menu.h"
#include "Game/UI/forms.h"
#include "Game/UI/Home/UI_subMenu.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "Game/UI/UI_topboard.h"
#include "Game/UI/Waiting.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"
#include "platform/native/Http.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"

#include <fstream>

// Every screen is opened once for each shape of window. Each widget that it asks for must be there, and those that the
// tutorial points at; what it looks like lies in build/shots/doors/ afterwards.

namespace {
// Writes down which screens the replies open, and with what.
class DoorKeeper : public RecordingFront
{
public:
	bool isOpen(const std::string &) const override { return false; }
	bool open(const std::string &form, const Payload &payload) override
	{
		brought.insert_or_assign(form, payload);
		return true;
	}
	void queue(std::function<void()> function) override { function(); }

	std::map<std::string, Payload> brought;
};

// The client without a server.
class LonelyClient : public Client
{
public:
	using Client::Client;
	void send(const Message &, bool) override {}
};

class DoorsTest : public testing::TestWithParam<int>
{
protected:
	DoorsTest()
	{
		VogFileUtils::setWritablePath(folder.path + "/");
		VogFileUtils::setShipped({SOURCE_DIR "/build/res", SOURCE_DIR "/res", SOURCE_DIR}, "1.2.20");
		Utils::answerHttpWith([](const std::string &) { return std::string(); });
		static const bool loaded = loadTables({SOURCE_DIR "/data"});
		EXPECT_TRUE(loaded);
		setQyxConfig({.isCloseLevel = 1});
		resetAccount();
		listenToServer();
		clearChapters();

		client = std::make_unique<LonelyClient>(Stage::Options{.height = GetParam(), .offscreen = true});
		client->stage.blind = true;
		MyGui::forgetAll();
		Pictures::loadSheet("UIRes/UIProject/UI_res/UI_common.plist");
		takeMissingNames();
		open("MainUI");
		play(1);
	}
	~DoorsTest() override
	{
		client = nullptr;
		resetAccount();
		Utils::answerHttpWith(nullptr);
	}

	void listenToServer()
	{
		DoorKeeper keeper;
		setFront(&keeper);
		for (const Message &reply : sampleReplies())
			handleReply(reply);
		account<MsgPlayer>().is12Level = account<MsgPlayer>().is25Level = false; // no board over every picture
		setFront(nullptr);
		brought = std::move(keeper.brought);
	}

	// The first story chapters are cleared, and the one after them waits.
	static void clearChapters()
	{
		for (int chapter : {70000, 70001, 71001})
			for (int stage = 1; getFuBenCfg(chapter)->stage(stage); stage++)
				stageProgress().ChapterSaveChange(chapter, stage,
												  chapter == 70000 || stage < 6 ? ChapterState_Over : ChapterState_First);
	}

	void play(float seconds)
	{
		constexpr float step = 1.0f / 30;
		for (float passed = 0; passed < seconds; passed += step)
			client->frame(step);
	}

	// Opens a screen as the game does: with what a reply brings, or with what the screen before it hands on.
	void enter(const std::string &form)
	{
		static const std::map<std::string, std::function<void()>> ways{
			{"UI_topboard", [] { addTopBoard_Data({"主人，要把灯点起来吗？", "点灯", {}, "再等等"}); }},
			{"GameLoading", [] { open("GameLoading", Loading{[](int) {}}); }},
			{"FightLayer", [] { openBattle({sampleWave()}); }},
			{"UI_menu", [] { createFamilyMenu("族务", {{"加为好友"}, {"查看队伍"}, {"逐出家族"}}); }},
			{"UI_subMenu",
			 [] {
				 Widget *key = GameUIManager::getUIFormByName("MainUI")->getWidget("upBtn115");
				 open("UI_subMenu", SubMenu{Ref(*key), "ui_subitem_libaoSpc", {"bt_1", "bt_2", "bt_3", "bt_4"}});
			 }},
			{"UI_selectboss", [] { open("UI_selectboss", ChapterMap{70001}); }},
			{"UI_jy_selectboss", [] { open("UI_jy_selectboss", ChapterMap{71001}); }},
			{"UI_weituo", [] { open("UI_weituo", ChapterLetter{70001}); }},
			{"UI_tongguanjiangli", [] { open("UI_tongguanjiangli", ChapterReward{70001}); }},
			{"UI_zhandoushengli",
			 [] { open("UI_zhandoushengli", StageVictory{{1, "", {{TYPE_GOLD, 0, 500}, {TYPE_ITEM, 1001001, 2}}}, 1, 80}); }},
			{"UI_zhandoushibai", [] { open("UI_zhandoushibai", Defeat{}); }},
		};
		auto way = ways.find(form);
		auto payload = brought.find(form);
		if (way != ways.end())
			way->second();
		else
			open(form, payload == brought.end() ? Payload(Nothing{}) : payload->second);
	}

	// Looks for what the tutorial points at on a screen.
	static void guide(BaseForm &form)
	{
		std::ifstream file(SOURCE_DIR "/tests/doors/guided.tsv");
		ASSERT_TRUE(file);
		for (std::string name, widget; file >> name >> widget;)
			EXPECT_TRUE(name != form.name || form.getWidget(widget)) << widget;
	}

	void shot(const std::string &form)
	{
		std::string size = GetParam() == 960 ? "" : "_" + std::to_string(GetParam());
		EXPECT_TRUE(client->stage.savePicture(SOURCE_DIR "/build/shots/doors/" + form + size + ".png"));
	}

	TemporaryFolder folder;
	std::map<std::string, Payload> brought;
	std::unique_ptr<Client> client;
};
}

TEST_P(DoorsTest, OpenWithEveryWidgetAndCloseBehindThemselves)
{
	for (const auto &[name, maker] : UIFORM()) {
		if (!maker || name == "MainUI")
			continue;
		SCOPED_TRACE(name);
		size_t before = client->stage.scene->children().size();
		enter(name);
		play(1.5f);
		auto form = GameUIManager::getUIFormByName(name);
		ASSERT_TRUE(form);
		shot(name);
		EXPECT_EQ(takeMissingNames(), std::set<std::string>());
		guide(*form);

		std::weak_ptr<BaseForm> left = form;
		std::weak_ptr<Node> layer = form->layer;
		form->closeForm();
		form = nullptr;
		play(0.1f);
		EXPECT_TRUE(left.expired());
		EXPECT_TRUE(layer.expired());
		EXPECT_EQ(client->stage.scene->children().size(), before);
	}
}

TEST_P(DoorsTest, LeadFromTheHomeScreen)
{
	EXPECT_EQ(takeMissingNames(), std::set<std::string>());
	auto home = GameUIManager::getUIFormByName("MainUI");
	shot("MainUI");
	home->getWidget("btn_battle")->tap();
	play(1);
	shot("MainUI_people");
	client->stage.touches.press({2, 500}); // beside the board
	client->stage.touches.release({2, 500});
	play(1);
	home->getWidget("btn_risk")->tap();
	play(1);
	shot("MainUI_strengthen");
	EXPECT_EQ(takeMissingNames(), std::set<std::string>());
	guide(*home);
}

TEST_P(DoorsTest, AreAllKnownByName)
{
	EXPECT_EQ(UIFORM().size(), 180u);
}

INSTANTIATE_TEST_SUITE_P(Windows, DoorsTest, testing::Values(960, 1136, 853),
						 [](const auto &height) { return std::to_string(height.param); });
