#include "battle/BattleStage.h"
#include "model/RecordingFront.h"
#include "model/SampleReplies.h"
#include "native/Loopback.h"

#include "Client.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/Boards/UI_menu.h"
#include "Game/UI/Boards/UI_topboard.h"
#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/forms.h"
#include "Game/UI/Home/UI_subMenu.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"
#include "platform/native/Http.h"
#include "platform/widget/Button.h"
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
		listenToScreens();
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

	// The first chapter's reward waits, the elite one's was claimed, and one chapter is on its last stage.
	static void clearChapters()
	{
		for (int chapter : {70000, 70001, 71001})
			for (int stage = 1; getFuBenCfg(chapter)->stage(stage); stage++)
				stageProgress().ChapterSaveChange(
					chapter, stage, chapter == 70001 && stage == 6 ? ChapterState_First : ChapterState_Over);
		stageProgress().ChapterSaveChange(71001, StageProgress::rewardSlot, ChapterState_Over);
	}

	void play(float seconds)
	{
		constexpr float step = 1.0f / 30;
		for (float passed = 0; passed < seconds; passed += step)
			client->frame(step);
	}

	// What the screens hand to each other.
	void listenToScreens()
	{
		ShownObject item{createObj(TYPE_ITEM, 1001001, 2)};
		Rewards rewards{{TYPE_GOLD, 0, 500}, {TYPE_ITEM, 1001001, 2}};
		Quantity tickets{.object = item.data, .picker = CountPicker(15), .price = [](int count) { return 30 * count; }};
		tickets.owned = "共拥有3个";
		Quantity paidInHonour = tickets;
		paidInHonour.title = "兑换道具";
		paidInHonour.currency = "需要荣誉:";
		Widget &key = *GameUIManager::getUIFormByName("MainUI")->getWidget("upBtn115");
		std::map<std::string, Payload> handed{
			{"UI_topboard", Board{"主人，要把灯点起来吗？", "点灯", {}, "再等等"}},
			{"GameLoading", Loading{[](int) {}}},
			{"UI_subMenu", SubMenu{Ref(key), "ui_subitem_libaoSpc", {"bt_1", "bt_2", "bt_3", "bt_4"}, {}}},
			{"UI_item_desc", item},
			{"UI_get", item},
			{"UI_shop_buyNum", tickets},
			{"UI_fightshop_buyNum", paidInHonour},
			{"UI_selectboss", ChapterMap{70000}},
			{"UI_jy_selectboss", ChapterMap{71001}},
			{"UI_weituo", ChapterLetter{70001}},
			{"UI_tongguanjiangli", ChapterReward{70001}},
			{"UI_zhandoushengli", StageVictory{{1, "", rewards}, 1, 80}},
			{"UI_zhandoushibai", Defeat{}},
			{"UI_shengji", LevelUp{{1, 5, 4, 30, 1, 1, 30, 32, 5, 6}}},
		};
		handed.merge(brought);
		brought = std::move(handed);
	}

	void enter(const std::string &form)
	{
		auto payload = brought.find(form);
		if (form == "FightLayer")
			openBattle({sampleWave()});
		else if (form == "UI_menu")
			createFamilyMenu("族务", {{"加为好友", {}}, {"查看队伍", {}}, {"逐出家族", {}}});
		else
			open(form, payload == brought.end() ? Payload(Nothing{}) : payload->second);
	}

	bool inSight(const Node &node, Point where)
	{
		for (const Node *holder = &node; holder; holder = holder->parent()) {
			auto *widget = dynamic_cast<const Widget *>(holder);
			if ((holder->clips && !holder->windowRect().contains(where)) || (widget && !widget->enabled))
				return false;
		}
		return node.shown() && Rect{0, 0, client->stage.size.width, client->stage.size.height}.contains(where);
	}

	// Every button that a player sees must feel a finger.
	void touchButtons(const Node &screen)
	{
		for (auto &child : screen.children()) {
			Rect place = child->windowRect();
			Point middle{place.x + place.width / 2, place.y + place.height / 2};
			if (auto *button = dynamic_cast<Button *>(child.get());
				button && button->touchable && inSight(*button, middle)) {
				client->stage.touches.press(middle);
				EXPECT_TRUE(button->held) << button->name << " " << button->text();
				client->stage.touches.cancel();
			}
			touchButtons(*child);
		}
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
	std::map<std::string, Payload> brought; // what each screen is opened with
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
		touchButtons(*form->layer);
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
	touchButtons(*home->layer);
	home->getWidget("btn_battle")->tap();
	play(1);
	shot("MainUI_people");
	touchButtons(*home->getWidget("SmallBoard"));
	client->stage.touches.press({2, 500}); // beside the board
	client->stage.touches.release({2, 500});
	play(1);
	home->getWidget("btn_risk")->tap();
	play(1);
	shot("MainUI_strengthen");
	touchButtons(*home->getWidget("SmallBoard"));
	EXPECT_EQ(takeMissingNames(), std::set<std::string>());
	guide(*home);
}

TEST(DoorNamesTest, AreAllKnown)
{
	registerForms();
	EXPECT_EQ(UIFORM().size(), 181u);
}

INSTANTIATE_TEST_SUITE_P(Windows, DoorsTest, testing::Values(960, 1136, 853),
						 [](const auto &height) { return std::to_string(height.param); });
