/*
 * Opens plain test forms and some real ones to check how screens, the command queue, boards,
 * waiting and timed actions behave when they end or change in the middle of their own work.
 * TestForm calls act from its functions; act writes an event down and carries out what the test
 * has put into does for it. The fixture clears both static tables, and the tests compare the stack
 * of open forms, written as a string, and the events with what they expect.
 */
#include "ClientTest.h"

#include "engine/TickActions.h"
#include "Game/CmdRuner.h"
#include "Game/objs/Player.h"
#include "Game/UI/Boards/UI_topboard.h"
#include "Game/UI/Boards/Waiting.h"
#include "message/Changes.h"
#include "message/ids/Player.h"
#include "message/MsgBeach.h"
#include "message/MsgDecisive.h"
#include "message/MsgGift.h"
#include "message/MsgTower.h"
#include "message/Present.h"
#include "message/Request.h"
#include "platform/widget/Button.h"

// A screen with a button, which does in each of its functions what a test tells it.
struct TestForm : BaseForm
{
	// Keyed by the function's name. Static, because a test must set the action before the form
	// that will meet it exists.
	static inline std::map<std::string, std::function<void(TestForm &)>> does;
	static inline std::vector<std::string> happened;

	void create() override
	{
		BaseForm::create();
		// Only "key" gets a handler here; a tap on "close" is left to BaseForm.
		for (const char *button : {"close", "key"}) {
			auto &made = layer->make<Button>();
			made.name = button;
			made.resize({100, 50});
			made.at = {320, button == std::string("key") ? 600.0f : 300.0f};
		}
		onTap("key", [this] { act("key"); });
		act("create");
	}
	void free() override { act("free"); }
	void onClose() override { act("onClose"); }
	void recoverShow() override { act("recoverShow"); }
	void startCmd(Cmd &cmd) override
	{
		BaseForm::startCmd(cmd);
		act("startCmd");
	}

	void act(const std::string &what)
	{
		happened.push_back(what + " " + name);
		// The action is swapped for an empty one before it runs, so it happens once even if it
		// closes forms and thereby leads back here. The function taken out lives until the call is
		// over, and the form, which may be gone by then, isn't touched afterwards.
		if (auto found = does.find(what); found != does.end())
			std::exchange(found->second, [](TestForm &) {})(*this);
	}
};

class ScreensTest : public ClientTest
{
protected:
	ScreensTest()
	{
		// GuideLayer is among the names because returnToUI leaves that one open.
		for (const char *name : {"A", "B", "C", "GuideLayer"})
			registerForm<TestForm>(name);
		TestForm::does.clear();
		TestForm::happened.clear();
	}

	// Within the fixture this hides the game's own open, hence the ::open in the tests. Forms are
	// listed from the lowest to the topmost, as in "A(hidden) B".
	static std::string open()
	{
		std::string all;
		for (auto &form : GameUIManager::openForms())
			all += (all.empty() ? "" : " ") + form->name + (form->layer->visible ? "" : "(hidden)");
		return all;
	}
	static int times(const std::string &event)
	{
		return int(std::count(TestForm::happened.begin(), TestForm::happened.end(), event));
	}
};

// Each row says where a screen does something that ends it, and what is left.
TEST_F(ScreensTest, MayCloseThemselvesAndAllOthersAnywhere)
{
	using Does = std::function<void(TestForm &)>;
	static const Does closeSelf = [](TestForm &form) { form.closeForm(); };
	static const Does closeTwice = [](TestForm &form) {
		form.closeForm();
		GameUIManager::closeUIForm(&form);
	};
	static const Does closeAll = [](TestForm &) { GameUIManager::closeAllUIForm(); };
	static const Does reopen = [](TestForm &) {
		GameUIManager::closeAllUIForm();
		::open("C");
	};
	static const Does openAnother = [](TestForm &) { ::open("C"); };
	static const struct
	{
		const char *where;
		Does does;
		const char *left;
	} cases[] = {
		{"create", closeSelf, "A"}, {"create", closeTwice, "A"},  {"startCmd", closeSelf, "A"},
		{"startCmd", closeAll, ""}, {"key", closeSelf, "A"},	  {"key", closeTwice, "A"},
		{"key", closeAll, ""},		{"key", reopen, "C"},		  {"onClose", openAnother, "A C"},
		{"onClose", reopen, "C"},	{"free", openAnother, "A C"},
	};
	for (auto &[where, does, left] : cases) {
		for (bool queued : {false, true}) {
			GameUIManager::closeAllUIForm();
			::open("A");
			// Set after A is open, or A would use up the action meant for B's create or startCmd.
			TestForm::does = {{where, does}};
			TestForm::happened.clear();
			if (queued)
				queueForm("B");
			else
				::open("B");
			frame();
			std::string how = where;
			// The other two cases have already acted while B was opening; these need a tap to get
			// there.
			if (how == "key" || how == "onClose" || how == "free")
				tap(how == "key" ? "key" : "close");
			frame();
			EXPECT_EQ(open(), left) << where;
			// Freed exactly once, also when the form was closed twice or closed along with the
			// others.
			EXPECT_EQ(times("free B"), 1) << where;
		}
	}
}

TEST_F(ScreensTest, ThatCloseWithAllOthersOpenNothingNew)
{
	::open("A");
	// This runs in the middle of closeAllUIForm, when opening C must have no effect. The open of B
	// below shows that the ban ends with the closing.
	TestForm::does["free"] = [](TestForm &) {
		::open("C");
		startWaiting();
	};
	GameUIManager::closeAllUIForm();
	EXPECT_EQ(open(), "");
	::open("B");
	EXPECT_EQ(open(), "B");
}

TEST_F(ScreensTest, LieInTheOrderOfTheirHeightAndHideWhatTheyCover)
{
	::open("A");
	// B uses this up, so C keeps the usual height and lands under B although it was opened later.
	TestForm::does["create"] = [](TestForm &form) {
		form.z = 3;
		form.fillsWindow = true;
	};
	::open("B");
	::open("C");
	EXPECT_EQ(open(), "A(hidden) C(hidden) B");
	GameUIManager::closeUIFormByName("B");
	EXPECT_EQ(open(), "A C");

	::open("GuideLayer");
	::open("B");
	// An unknown name closes nothing. With "A" the forms above it go, except GuideLayer, and A is
	// told once that it shows again.
	GameUIManager::returnToUI("nothing");
	EXPECT_EQ(open(), "A C GuideLayer B");
	GameUIManager::returnToUI("A");
	EXPECT_EQ(open(), "A GuideLayer");
	EXPECT_EQ(times("recoverShow A"), 1);
}

TEST_F(ScreensTest, OfTwoAlikeTheTopmostHearsReplies)
{
	std::vector<int> told;
	for (int copy : {1, 2}) {
		TestForm::does["create"] = [&told, copy](TestForm &form) {
			// Captured by value, since the handler runs after the loop variable is gone.
			form.on<int>([&told, copy] { told.push_back(copy); });
		};
		::open("A");
	}
	present("A", 7);
	EXPECT_EQ(told, std::vector<int>{2});
}

// ---- the queue ----

TEST_F(ScreensTest, WaitOnTheQueueForTheLoadingScreen)
{
	std::vector<int> steps;
	// The loading screen holds the queue, so A has to wait until it ends.
	queueForm("GameLoading", Loading{[&](int step) { steps.push_back(step); }});
	queueForm("A");
	frame();
	EXPECT_EQ(open(), "GameLoading");
	CmdManager::getInstance().startNow(std::make_shared<UICommandSet>("B")); // past the queue
	for (int i = 0; i < 99; i++) {
		changed(PlayerChanged{}); // told to every screen, and no reason to forget the work
		frame();
	}
	EXPECT_EQ(open(), "B GameLoading");
	frame();
	EXPECT_EQ(open(), "B A");
	// One frame, ninety-nine and one more make 101 steps, the last of them 100.
	EXPECT_EQ(steps.size(), 101u);
	EXPECT_EQ(steps.back(), 100);
	EXPECT_FALSE(CmdManager::getInstance().isRuning());
}

TEST_F(ScreensTest, LeaveTheQueueSoundWhenItIsClearedFromInside)
{
	struct Hooks : CmdHooks
	{
		void startCmd(Cmd &) override {}
		void runCmd(Cmd &cmd, float) override
		{
			if (clears == "run")
				CmdManager::getInstance().clear();
			// Also reached when the queue was cleared a line before, so the command has to outlive
			// that clearing.
			cmd.Over();
		}
		void endCmd(Cmd &) override
		{
			ended++;
			if (clears == "end")
				CmdManager::getInstance().clear();
		}
		std::string clears;
		int ended = 0;
	};
	auto &queue = CmdManager::getInstance();
	for (const char *when : {"run", "end", "function"}) {
		Hooks hooks;
		hooks.clears = when;
		// The queue is given a pointer to a local object, so the runner must be removed before the
		// loop body ends.
		queue.setCmdRuner(CmdType::Guide, &hooks);
		queue.addCmd(std::make_shared<Cmd>(CmdType::Guide));
		bool called = false, dropped = false;
		queueFunction([&] {
			called = true;
			queue.clear();
		});
		queueFunction([&] { dropped = true; });
		for (int i = 0; i < 3; i++)
			frame();
		EXPECT_EQ(hooks.ended, 1) << when;
		// In the "run" and "end" rounds the queue is emptied before the function's turn; in the
		// last round the function itself empties it and drops the one behind.
		EXPECT_EQ(called, std::string(when) == "function") << when;
		EXPECT_FALSE(dropped) << when;
		EXPECT_FALSE(queue.isRuning()) << when;
		queue.removeCmdRuner(CmdType::Guide, &hooks);
	}
	queue.addCmd(std::make_shared<Cmd>(CmdType::Guide)); // nobody to carry it out
	bool next = false;
	queueFunction([&] { next = true; });
	// A command without a runner must not block the queue: the function behind it runs in this
	// same frame.
	frame();
	EXPECT_TRUE(next);
}

// The second half of a double tap was meant for what the first one has changed.
TEST_F(ScreensTest, ADoubleTapPressesOneThing)
{
	// Takes the place of the fixture's login answers: each request is now met with a team update,
	// which gives the last row its change.
	server->onRequest = [this](const Message &) { server->reply(REC_PLAYER, S_PLAYER_UPDATE_TEAM, ByteWriter().i(0)); };
	server->Connect("", "");
	using Brings = std::function<void(TestForm &)>;
	static const struct
	{
		const char *what;
		Brings brings;
		int pressed;
	} cases[] = {
		{"nothing new", [](TestForm &) {}, 2},
		{"a screen", [](TestForm &) { ::open("B"); }, 1},
		{"the screen below", [](TestForm &form) { form.closeForm(); }, 1},
		{"an answer", [](TestForm &) { request(SEND_PLAYER, C_PLAYER_CARD_LEVELUP).i(1).send(); }, 1},
	};
	auto click = [this](int number) {
		client->stage.touches.press({320, 600}, number);
		client->stage.touches.release({320, 600});
		pass(0.15f);
	};
	for (auto &[what, brings, pressed] : cases) {
		GameUIManager::closeAllUIForm();
		::open("A");
		::open("C");
		// Time enough that the first click isn't taken together with the last one of the row
		// before.
		pass(1);
		TestForm::does = {{"key", brings}};
		TestForm::happened.clear();
		click(1);
		click(2);
		// Summed over the three screens, because the second tap may land on another one than the
		// first: C is on top, and B or A may be there afterwards.
		EXPECT_EQ(times("key A") + times("key B") + times("key C"), pressed) << what;
	}
}

// Numbers at which sums overflow are shown as they are, and no more.
TEST_F(ScreensTest, ShowWildNumbers)
{
	constexpr int least = INT32_MIN, most = INT32_MAX;
	player().m_level = 100;
	player().m_vipLevel = player().m_nextVipLevelNeedGold = most;
	for (const auto &[form, news] : {
			 std::pair<const char *, Payload>("UI_fight_tower", TowerStateRecord{.curFloor = least, .maxFloor = most}),
			 {"UI_fight_beach", StreetView{.street_id = least}},
			 {"UI_fight_beach", StreetView{.street_id = most}},
			 {"UI_force", PeakState{.fightCount = least, .buyCount = most}},
			 {"UI_fengceqiandao", TestSignClaimed{most}},
			 {"UI_chongzhi_tequan", Nothing{}},
		 }) {
		EXPECT_TRUE(::open(form, news)) << form;
		// The same news once more, so that both opening with it and receiving it while open are
		// tried.
		GameUIManager::tellAll(news);
		frame();
		GameUIManager::closeAllUIForm();
	}
}

// ---- boards ----

TEST_F(ScreensTest, ToastsLetTouchesThroughAndGoWhateverTheBattlesSpeed)
{
	client->stage.timeScale = 3;
	::open("A");
	front().toast("一");
	front().toast("二");
	pass(0.3f);
	tap("key");
	EXPECT_EQ(times("key A"), 0);
	pass(0.4f);
	tap("key");
	EXPECT_EQ(times("key A"), 1);
	pass(1);
	// About 1.8 seconds have passed here and 2.1 at the next check. A toast that followed the
	// battle's triple speed would have been gone before the second tap.
	EXPECT_EQ(open(), "A UI_topboard UI_topboard");
	pass(0.3f);
	EXPECT_EQ(open(), "A");
}

TEST_F(ScreensTest, BoardsAnswerWithOneButtonOrTwo)
{
	int answers = 0;
	// Both flags are set so that the board can be seen to clear them.
	loginSession().isLoginPress = loginSession().isSelectRole = true;
	addTopBoard_Data({"一", "", [&] { answers++; }});
	EXPECT_FALSE(loginSession().isLoginPress || loginSession().isSelectRole);
	EXPECT_FALSE(shown("cancel"));
	pass(0.4f);
	Rect alone = shown("bt_ok")->windowRect();
	// With no second button the first one sits in the middle of the 640 wide window.
	EXPECT_NEAR(alone.x + alone.width / 2, 320, 1);
	tap("bt_ok");
	addTopBoard_Data({"二", "好", {}, "不", [&] { answers += 10; }}, true);
	// With the last argument true the board isn't open at once; it comes during the frames that
	// follow.
	EXPECT_EQ(open(), "");
	pass(0.4f);
	tap("cancel");
	addTopBoard("三");
	pass(0.4f);
	tap("close");
	EXPECT_EQ(open(), "");
	// 1 from the first board and 10 from the second's cancel: each answer was given once, and the
	// third board had none to give.
	EXPECT_EQ(answers, 11);
}

TEST_F(ScreensTest, WaitingIsCountedWhenAskedTo)
{
	startWaiting();
	startWaiting();
	stopWaiting();
	EXPECT_FALSE(isWaiting());
	// Two plain starts above were ended by one stop; with true each start needs a stop of its own.
	startWaiting(true);
	startWaiting(true);
	stopWaiting();
	EXPECT_TRUE(isWaiting());
	stopWaiting();
	EXPECT_FALSE(isWaiting());
	startWaiting(false);
	// A wait begun with false is still there after twelve seconds and needs the stop below.
	pass(12);
	EXPECT_TRUE(isWaiting());
	stopWaiting();
}

// ---- timed actions ----

TEST_F(ScreensTest, TimedActionsFollowEachOtherAndEndWithTheirOwner)
{
	std::vector<float> values;
	// Builds a new list at each call, since the manager takes the list over. Its actions run one
	// after another: half a second of waiting, the mark -1, then values from 20 to 100 in two
	// seconds.
	auto bar = [&] {
		auto list = std::make_unique<TickActionList>();
		list->addAction(std::make_unique<TickActionWait>(0.5f));
		list->addAction(std::make_unique<TickActionCallFun>([&] { values.push_back(-1); }));
		list->addAction(std::make_unique<ValueChangAction>(20, 100, 2, [&](float value) { values.push_back(value); }));
		return list;
	};
	::open("A");
	TickActionManager::addTickAction(GameUIManager::getCurForm()->owner(), bar());
	pass(0.4f);
	EXPECT_TRUE(values.empty());
	// 3.4 seconds in all are more than the 2.5 that the list takes, so the last value must be
	// exactly 100.
	pass(3);
	ASSERT_GT(values.size(), 3u);
	EXPECT_EQ(values.front(), -1);
	EXPECT_EQ(values.back(), 100);

	values.clear();
	TickActionManager::addTickAction(GameUIManager::getCurForm()->owner(), bar());
	// The owner goes before the list has had a frame. One second would be enough to pass the wait,
	// so an empty list of values shows that the actions went with the form.
	GameUIManager::closeAllUIForm();
	pass(1);
	EXPECT_TRUE(values.empty());
}
