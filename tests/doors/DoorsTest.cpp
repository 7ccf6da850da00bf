#include "native/Loopback.h"
#include "play/Announcing.h"
#include "play/Samples.h"

#include "Client.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/forms.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/MsgPlayer.h"
#include "platform/native/Files.h"
#include "platform/native/Http.h"
#include "platform/widget/Button.h"
#include "platform/widget/MyGui.h"
#include "QyxConfig.h"

#include <gtest/gtest.h>

#include <fstream>

// Every screen is opened once for each shape of window and told all that the server could tell it. Each widget that it
// asks for must be there, and those that the tutorial points at; what it looks like lies in build/shots/doors/
// afterwards. A screen that is built has a door by itself; one alone:
//
//	test_doors --gtest_filter='*UI_pack'

namespace {
// The client without a server.
class LonelyClient : public Client
{
public:
	using Client::Client;
	void send(const Message &, bool) override {}
};

// The home screen in a window of some height, on which the doors open.
struct House
{
	explicit House(int height) : height(height)
	{
		VogFileUtils::setWritablePath(folder.path + "/");
		VogFileUtils::setShipped({SOURCE_DIR "/build/res", SOURCE_DIR "/res", SOURCE_DIR}, "1.2.20");
		Utils::answerHttpWith([](const std::string &) { return std::string(); });
		static const bool loaded = loadTables({SOURCE_DIR "/data"});
		EXPECT_TRUE(loaded);
		setQyxConfig({.isCloseLevel = 1});
		samples = std::make_unique<SampleAccount>();
		account<MsgPlayer>().is12Level = account<MsgPlayer>().is25Level = false; // no board over every picture
		clearChapters();

		client = std::make_unique<LonelyClient>(Stage::Options{.height = height, .offscreen = true});
		client->stage.blind = true;
		MyGui::forgetAll();
		Pictures::loadSheet("UIRes/UIProject/UI_res/UI_common.plist");
		takeMissingNames();
		open("MainUI");
		play(1);
	}
	~House()
	{
		client = nullptr;
		resetAccount();
		Utils::answerHttpWith(nullptr);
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
		for (float passed = 0; passed < seconds; passed += step) {
			keepAnnouncing();
			client->frame(step);
		}
	}

	int height;
	TemporaryFolder folder;
	std::unique_ptr<SampleAccount> samples;
	std::unique_ptr<Client> client;
};

// Built for the first door of each height.
std::unique_ptr<House> house;
struct Street : testing::Environment
{
	void TearDown() override { house = nullptr; }
};
const testing::Environment *const street = testing::AddGlobalTestEnvironment(new Street);

class DoorsTest : public testing::TestWithParam<std::tuple<int, std::string>>
{
protected:
	DoorsTest()
	{
		auto [height, form] = GetParam();
		if (!house || house->height != height) {
			house = nullptr;
			house = std::make_unique<House>(height);
		}
	}

	static bool inSight(const Node &node, Point where)
	{
		for (const Node *holder = &node; holder; holder = holder->parent()) {
			auto *widget = dynamic_cast<const Widget *>(holder);
			if ((holder->clips && !holder->windowRect().contains(where)) || (widget && !widget->enabled))
				return false;
		}
		return node.shown() &&
			   Rect{0, 0, house->client->stage.size.width, house->client->stage.size.height}.contains(where);
	}

	// Every button that a player sees must feel a finger.
	static void touchButtons(const Node &screen)
	{
		for (auto &child : screen.children()) {
			Rect place = child->windowRect();
			Point middle{place.x + place.width / 2, place.y + place.height / 2};
			if (auto *button = dynamic_cast<Button *>(child.get());
				button && button->touchable && inSight(*button, middle)) {
				house->client->stage.touches.press(middle);
				EXPECT_TRUE(button->held) << button->name << " " << button->text();
				house->client->stage.touches.cancel();
			}
			touchButtons(*child);
		}
	}

	// No title and no key may lie under the strip of announcements.
	static void readUnderAnnouncements(const Node &screen, const Rect &strip)
	{
		for (auto &child : screen.children()) {
			Rect place = child->windowRect();
			Point top{place.x + place.width / 2,
					  std::min(place.y + place.height, house->client->stage.size.height) - 1};
			auto *widget = dynamic_cast<const Widget *>(child.get());
			bool says = dynamic_cast<const Button *>(widget) || (widget && !widget->text().empty());
			EXPECT_FALSE(says && child->name != "scrollText" && strip.contains(top) && inSight(*child, top))
				<< child->name << " " << widget->text();
			readUnderAnnouncements(*child, strip);
		}
	}
	static void readUnderAnnouncements(const BaseForm &form)
	{
		if (Node *strip = form.layer->find("topScroll"))
			readUnderAnnouncements(*form.layer, strip->windowRect());
	}

	// Looks for what the tutorial points at on a screen.
	static void guide(BaseForm &form)
	{
		std::ifstream file(SOURCE_DIR "/tests/doors/guided.tsv");
		ASSERT_TRUE(file);
		for (std::string name, widget; file >> name >> widget;)
			EXPECT_TRUE(name != form.name || form.getWidget(widget)) << widget;
	}

	static void shot(const std::string &name)
	{
		std::string size = house->height == 960 ? "" : "_" + std::to_string(house->height);
		EXPECT_TRUE(house->client->stage.savePicture(SOURCE_DIR "/build/shots/doors/" + name + size + ".png"));
	}

	// Tells the screen everything that it could hear while it is open, with a picture of each state.
	static void tellNews(const std::string &name)
	{
		int state = 1;
		for (const Payload &news : house->samples->news(name)) {
			auto form = GameUIManager::getUIFormByName(name);
			if (!form) // some news close it
				return;
			form->take(news);
			house->play(0.5f);
			if (house->height == 960)
				shot(name + "." + std::to_string(++state));
		}
		for (const Payload &event : house->samples->events)
			GameUIManager::tellAll(event);
		GameUIManager::closeUIFormByName("UI_topboard"); // what it has said about them
		house->play(0.1f);
	}

	// What the player could do on the home screen.
	static void lookRound(BaseForm &home)
	{
		home.getWidget("btn_battle")->tap();
		house->play(1);
		shot("MainUI_people");
		touchButtons(*home.getWidget("SmallBoard"));
		house->client->stage.touches.press({2, 500}); // beside the board
		house->client->stage.touches.release({2, 500});
		house->play(1);
		home.getWidget("btn_risk")->tap();
		house->play(1);
		shot("MainUI_strengthen");
		touchButtons(*home.getWidget("SmallBoard"));
	}
};
}

TEST_P(DoorsTest, OpensWithEveryWidgetAndClosesBehindItself)
{
	auto [height, name] = GetParam();
	bool atHome = name == "MainUI";
	size_t before = house->client->stage.scene->children().size();
	if (!atHome)
		house->samples->open(name);
	house->play(1.5f);
	auto form = GameUIManager::getUIFormByName(name);
	ASSERT_TRUE(form);
	shot(name);
	touchButtons(*form->layer);
	readUnderAnnouncements(*form);
	if (atHome)
		lookRound(*form);
	guide(*form);
	tellNews(name);
	EXPECT_EQ(takeMissingNames(), std::set<std::string>());
	if (atHome)
		return;

	std::weak_ptr<BaseForm> left = form;
	std::weak_ptr<Node> layer = form->layer;
	form->closeForm();
	form = nullptr;
	house->play(0.1f);
	EXPECT_TRUE(left.expired());
	EXPECT_TRUE(layer.expired());
	EXPECT_EQ(house->client->stage.scene->children().size(), before);
}

static std::vector<std::string> doors()
{
	registerForms();
	std::vector<std::string> names;
	for (const auto &[name, maker] : UIFORM())
		names.push_back(name);
	return names;
}

static std::string nameOf(const testing::TestParamInfo<std::tuple<int, std::string>> &door)
{
	return std::get<1>(door.param);
}
INSTANTIATE_TEST_SUITE_P(At960, DoorsTest, testing::Combine(testing::Values(960), testing::ValuesIn(doors())), nameOf);
INSTANTIATE_TEST_SUITE_P(At1136, DoorsTest, testing::Combine(testing::Values(1136), testing::ValuesIn(doors())),
						 nameOf);
INSTANTIATE_TEST_SUITE_P(At853, DoorsTest, testing::Combine(testing::Values(853), testing::ValuesIn(doors())), nameOf);
