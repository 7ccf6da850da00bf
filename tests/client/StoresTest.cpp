/*
 * Checks what the client asks of the store kits and of the phone, by recording its bridge calls
 * instead of carrying them out. The fixture fills in a player, an account and a server whose
 * values reappear in the expected strings, and build chooses the platform and store before each
 * group of calls. Text takes the recorded calls out, so every check sees just what happened since
 * the one before. The cases cover entering the game, paying, logging in, the back key, web
 * addresses and reminders.
 */
#include "ClientTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Boards/Waiting.h"
#include "message/Account.h"
#include "platform/native/PushManager.h"
#include "platform/native/RecordingPlatform.h"
#include "Push.h"
#include "sdk/sdk.h"
#include "sdk/sdk_Android.h"

// What the kits of the stores are asked, as "class method(arguments)".
class StoresTest : public ClientTest
{
protected:
	StoresTest()
	{
		player().m_guid = 7;
		player().m_name = "岚";
		player().m_level = 9;
		player().m_vipLevel = 2;
		account<MsgLogin>().ProductChargeId = "42";
		serverList().server_res = *parseServerList(servers, serverList().server_news);
		loadUserOption();
		setUserOption("recentlyServer1", "01");
	}

	static void build(int platform, const std::string &store)
	{
		config::build.platform = platform;
		config::build.channelCode = store;
	}

	// Numbers are marked with #, so 65 reads "#65" while the text "65" stays bare; a kit that was
	// handed the wrong type is thus noticed. The exchange empties the record. A class name without
	// a slash stays whole, since rfind then gives npos and adding 1 makes it 0.
	static std::string text(RecordingPlatform &platform)
	{
		std::string all;
		for (const BridgeCall &call : std::exchange(platform.calls, {})) {
			all += (all.empty() ? "" : " ") + call.className.substr(call.className.rfind('/') + 1) + "." + call.method;
			// The first parameter is preceded by the bracket and the later ones by a comma; a call
			// without parameters gets no brackets at all.
			std::string separator = "(";
			for (const BridgeParameter &parameter : call.parameters) {
				auto *number = std::get_if<int>(&parameter);
				all += std::exchange(separator, ",") +
					   (number ? "#" + std::to_string(*number) : std::get<std::string>(parameter));
			}
			all += call.parameters.empty() ? "" : ")";
		}
		return all;
	}

	// Writes the fields in the order in which sdk_rec_chongzhi reads them. The last one is a
	// number for iOS and a text for Android, so the flag has to match the platform that was built.
	static ByteReader order(int amount, bool ios = false)
	{
		ByteWriter out;
		out.s("1").s("2").s("third").s("fourth").i(amount).s("sixth");
		ios ? out.i(77) : out.s("seventh");
		return ByteReader(out.bytes);
	}

	// One recorder for each bridge, so that a call to the other platform's kit doesn't pass for
	// the right one.
	RecordingPlatform android{AndroidBridge()}, ios{IosBridge()};
};

TEST_F(StoresTest, TellTheKitsWhoPlaysAndWhatIsPaid)
{
	// The amount 65 reaches a kit as #65. IS_OPPO and IS_ANZHI also get a tenth of it, 6.5, where
	// most others get the fourth field, and IS_KUPAI and IS_LENOVO get the seventh there.
	static const struct
	{
		std::string store, enters, pays;
	} cases[] = {
		{IS_GUANFANG, "Sdk.setTaviroServerId(42)", "Sdk.charge(fourth,#65,#10,sixth)"},
		{IS_UC, "Sdk_UC.setTaviroServerId(42) Sdk_UC.setPlayerInfo(7,岚,9,#3202,灯市)",
		 "Sdk_UC.setRoleInfo(7,岚,9) Sdk_UC.charge(fourth,#65,#10,sixth)"},
		{IS_YIWAN, "Sdk_YW.setTaviroServerId(42) Sdk_YW.setPlayerInfo(#2,岚,9)", "Sdk_YW.charge(fourth,#65,#10,sixth)"},
		{IS_YOUMI, "Sdk_YM.setTaviroServerId(42) Sdk_YM.loginPlayerInfo(42,灯市,7,岚,9)",
		 "Sdk_YM.chargePlayerInfo(9,7,岚,42) Sdk_YM.charge(fourth,#65,#10,sixth)"},
		{IS_PPS,
		 "Sdk_PPS.setTaviroServerId(42) Sdk_PPS.successRegister(ppsmobile_s42) Sdk_PPS.successLogin(ppsmobile_s42)",
		 "Sdk_PPS.chargePlayerInfo(7,ppsmobile_s42) Sdk_PPS.charge(fourth,#65,#10,sixth)"},
		{IS_XIAOMI, "Sdk_XM.setTaviroServerId(42)",
		 "Sdk_XM.setRoleInfo(0,2,9,无家族,岚,7,灯市) Sdk_XM.charge(fourth,#65,#10,sixth)"},
		{IS_KUPAI, "Sdk_KP.setTaviroServerId(42)", "Sdk_KP.charge(seventh,#65,#10,sixth)"},
		{IS_LENOVO, "Sdk_LENOVO.setTaviroServerId(42)", "Sdk_LENOVO.charge(seventh,#65,#10,sixth)"},
		{IS_OPPO, "Sdk_OPPO.setTaviroServerId(42)", "Sdk_OPPO.charge(6.5,#65,#10,sixth)"},
		{IS_ANZHI, "Sdk_AZ.setTaviroServerId(42)", "Sdk_AZ.charge(6.5金币,#65,#10,sixth)"},
		{IS_91, "", ""}, // no kit on this platform
	};
	for (auto &[store, enters, pays] : cases) {
		build(PLAMFORM_ANDROID, store);
		// Set again for each store, because sending the player's info can use the flag up.
		loginSession().isNewPlayer = true;
		sdk_SendPlayerInfo();
		EXPECT_EQ(text(android), enters) << store;
		sdk_rec_chongzhi(order(65));
		EXPECT_EQ(text(android), pays) << store;
	}
	// The last store above made no call and left the flag set, so the first report here carries 2
	// and the second 1.
	build(PLAMFORM_ANDROID, IS_YIWAN); // is told of a new player once
	for (int newness : {2, 1}) {
		sdk_SendPlayerInfo();
		// The server id is told first and the player after it, so the last call is the one whose
		// first parameter is the newness.
		EXPECT_EQ(android.calls.back().parameters[0], BridgeParameter(newness));
	}

	build(PLAMFORM_IOS, IS_KY);
	sdk_rec_chongzhi(order(65, true));
	EXPECT_EQ(text(ios), "taviro_sdk.sdk_chongzhi:(#65,sixth,fourth,third,#77)");
}

TEST_F(StoresTest, LogInThroughTheKitWhereThereIsOne)
{
	// On iOS IS_KY needs a session, and without one its login is opened. On Android IS_UC needs
	// only the user: an empty session is sent as it is, while an empty user opens the login. A
	// store can take the login over and still do nothing, as the last row shows.
	static const struct
	{
		int platform;
		std::string store, user, session;
		bool taken;
		std::string asked; // besides user and session
		bool sent;
	} cases[] = {
		{PLAMFORM_WIN32, IS_GUANFANG, "u", "s", false, "", false},
		{PLAMFORM_IOS, IS_GUANFANG, "u", "s", false, "", false},
		{PLAMFORM_IOS, "", "u", "s", false, "", false},
		{PLAMFORM_IOS, IS_KY, "u", "s", true, "", true},
		{PLAMFORM_IOS, IS_KY, "u", "", true, "sdk_login", false},
		{PLAMFORM_ANDROID, IS_GUANFANG, "u", "s", false, "", false},
		{PLAMFORM_ANDROID, IS_UC, "u", "", true, "", true},
		{PLAMFORM_ANDROID, IS_UC, "", "s", true, "showLogin", false},
		{PLAMFORM_ANDROID, IS_KY, "u", "s", true, "", false}, // a store without a kit there
	};
	server->Connect("host", "1");
	for (auto &[platform, store, user, session, taken, asked, sent] : cases) {
		build(platform, store);
		android.calls.clear();
		ios.calls.clear();
		server->sent.clear();
		// Without this, isLoginPress and the timer of one row would still be set in the next.
		loginSession() = {};
		android.answers = {{"getUid", user}, {"getSession", session}, {"getPhoneModel", "phone"}};
		ios.answers = {{"sdk_getUID", user}, {"sdk_sessionId", session}};
		EXPECT_EQ(sdk_login(), taken) << store;
		std::string methods;
		for (auto *calls : {&android.calls, &ios.calls})
			for (const BridgeCall &call : *calls)
				if (call.method == "showLogin" || call.method == "sdk_login")
					methods += call.method;
		EXPECT_EQ(methods, asked) << platform << store;
		// The flag counts as 0 or 1 message. This has to be an ASSERT, since sent[0] is read
		// below.
		ASSERT_EQ(server->sent.size(), sent) << platform << store;
		EXPECT_EQ(loginSession().isLoginPress, sent);
		EXPECT_EQ(loginSession().loginGameServer_timer > 0, sent && platform == PLAMFORM_ANDROID);
		if (sent) {
			ByteReader in(server->sent[0].body);
			EXPECT_EQ(in.s(), "TAVIRO");
			EXPECT_EQ(in.i(), 0);
			EXPECT_EQ(in.i(), 2);
			EXPECT_EQ(in.s(), user);
			EXPECT_EQ(in.s(), session);
		}
	}
}

TEST_F(StoresTest, ShowTheClientsOwnScreenWhereTheKitHasNone)
{
	build(PLAMFORM_ANDROID, IS_TAVIRO);
	setUserOption("taviro_username", "lan");
	sdk_showLogin();
	ASSERT_TRUE(GameUIManager::isOpen("sdk_UI_login"));
	EXPECT_EQ(textOf("l_mima_0"), "lan");
	static_cast<Widget *>(shown("l_mima"))->setText("pw");
	// Drops the calls made while the screen opened, so that the search below finds only what the
	// tap caused.
	text(android);
	tap("bt_denglu");
	EXPECT_NE(text(android).find("Sdk_TV.sdkLogin(lan,pw)"), std::string::npos);
	EXPECT_TRUE(isWaiting());
	// A refusal ends the waiting but leaves the screen open for another try; only the pass closes
	// it. Each callback is followed by a frame before its effect is checked.
	AndroidBridge().fire(sdk_Android_class(), "setLoginForbiddonCallback");
	frame();
	EXPECT_FALSE(isWaiting());
	EXPECT_TRUE(GameUIManager::isOpen("sdk_UI_login"));
	AndroidBridge().fire(sdk_Android_class(), "setLoginPassCallback");
	frame();
	EXPECT_FALSE(GameUIManager::isOpen("sdk_UI_login"));
}

TEST_F(StoresTest, AskOnceWhetherToLeaveAtTheBackKey)
{
	build(PLAMFORM_ANDROID, IS_UC);
	// The answer stays 1 for both frames, so the key is seen twice, and it is reset twice, but a
	// single question may open.
	android.answers["isClickBack"] = 1;
	frame();
	frame();
	EXPECT_EQ(GameUIManager::openForms().size(), 1u);
	EXPECT_EQ(text(android), "Qyx.isClickBack Qyx.setClickBack(#0) Qyx.isClickBack Qyx.setClickBack(#0)");
	// From here on the key no longer counts as pressed, or later frames could ask again after
	// bt_1.
	android.answers.clear();
	tap("bt_2");
	EXPECT_NE(text(android).find("Qyx.quitGame"), std::string::npos);
	tap("bt_1");
	EXPECT_TRUE(GameUIManager::openForms().empty());
}

TEST_F(StoresTest, OpenWebAddressesAndNothingElse)
{
	build(PLAMFORM_ANDROID, IS_UC);
	// Six calls leave two entries: the file and intent addresses reach the kit through neither
	// function.
	for (const char *address : {"https://a/", "file:///etc/passwd", "intent:x"}) {
		openWebPage(address);
		sdk_Android_openUrl(address);
	}
	EXPECT_EQ(text(android), "AndroidUtils.redirectUrl(https://a/) AndroidUtils.openUrl(https://a/)");
}

// ---- reminders ----

TEST_F(StoresTest, RemindThePlayerOfWhatWillBeReady)
{
	auto planned = [] {
		ALL_PUSH();
		std::string all;
		for (auto &note : PushManager::waiting)
			all += std::to_string(note.id) + ":" + std::to_string(note.delay) + " ";
		return all;
	};
	// 1'700'006'400 is a midnight in UTC; eight hours less give midnight at UTC+8.
	constexpr int64_t midnight = 1'700'006'400 - 8 * 3600; // in the server's time zone
	build(PLAMFORM_IOS, IS_KY);
	// The two reminders belong to 12:00 and 18:00. At 11:00 they are 3600 and 25200 seconds away;
	// at 12:00 sharp the first is still planned, with 0; at 19:00 both move to the next day, 17
	// and 23 hours ahead.
	Clock::set(midnight + 11 * 3600, 0);
	EXPECT_EQ(planned(), "51:3600 52:25200 ");
	Clock::set(midnight + 12 * 3600, 0);
	EXPECT_EQ(planned(), "51:0 52:21600 ");
	Clock::set(midnight + 19 * 3600, 0);
	EXPECT_EQ(planned(), "51:61200 52:82800 ");

	for (const char *option : {"ts_tili", "ts_jingli", "ts_weituo"})
		setUserOption(option, 1);
	// Switches 51 and 52 off, so that only the meters' reminders are left to look at.
	setUserOption("ts_tianpin", 0);
	// Two meters lack 20 and 10 of their 120, and energy stands above its maximum at 130. Hence
	// two reminders come out and not three.
	for (auto [meter, value] :
		 {std::pair{&player().m_Stamina, 100}, {&player().m_Energy, 130}, {&player().explorePoint, 110}}) {
		meter->m_isLimitMax = false;
		meter->setMaxValue(120);
		meter->setValue(value);
	}
	EXPECT_EQ(planned(), "") << "at the title";
	client->setState(GameState_Gameing);
	EXPECT_EQ(planned(), "53:8400 55:6600 ");
	player().m_level = 7;
	IsFirstGame = true;
	EXPECT_EQ(planned(), "56:5 53:8400 ");
	build(PLAMFORM_WIN32, IS_GUANFANG);
	// The list still holds the iOS reminders; emptied by hand, it shows that ALL_PUSH plans
	// nothing on this platform.
	PushManager::waiting.clear();
	EXPECT_EQ(planned(), "");
}
