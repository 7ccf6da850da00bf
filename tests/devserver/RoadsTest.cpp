/*
 * Runs a complete server on a thread of its own and lets the real client code talk to it over the
 * loopback address. DevServer owns the server, its folder and its thread; Client stands in for the
 * screens and must go before the server does. Replies change the client's global state, so the
 * tests check player(), stageProgress() and fightSession() along with what the player was told.
 * Because that state, the front and TcpManager exist once in the program, one Client lives at a
 * time. A single test calls the server's answer() directly instead.
 */
#include "answers/Answers.h"
#include "Server.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/Account.h"
#include "message/FightSession.h"
#include "message/Front.h"
#include "message/ids/Equip.h"
#include "message/ids/Fight.h"
#include "message/ids/Login.h"
#include "message/ids/Player.h"
#include "message/ids/Ui.h"
#include "message/MessageIds.h"
#include "message/MsgPlayer.h"
#include "message/Replies.h"
#include "native/Loopback.h"
#include "platform/base/Log.h"
#include "platform/native/Http.h"
#include "platform/native/SocketTcpManager.h"
#include "platform/native/UpdateArchive.h"

#include <gtest/gtest.h>

#include <fstream>

namespace {
// A server of the test's own, and its folder. It forgets its players unless it is given a file for them.
struct DevServer
{
	// Port 0 lets the system choose free ports, which are asked for later with port() and
	// httpPort(). The folder's path can be used here because members are made in the order of
	// their declaration, not in that of this list.
	explicit DevServer(const std::string &players = "")
		: server(
			  {.port = 0, .httpPort = 0, .certificates = folder.path, .tables = SOURCE_DIR "/data", .players = players})
	{
		// The client reads the tables as well. They are loaded once, however many servers the
		// tests start.
		static const bool loaded = loadTables({SOURCE_DIR "/data"});
		EXPECT_TRUE(loaded);
	}

	// The order matters: the server needs the folder, and the thread starts run() the moment it is
	// made, so it comes last.
	TemporaryFolder folder;
	devserver::Server server;
	std::thread thread{[this] { server.run(); }};

	~DevServer()
	{
		// stop() makes run() return, without which join() would wait forever. A thread that is
		// destroyed unjoined ends the program.
		server.stop();
		thread.join();
	}

	// Fetches a page and waits for it, as the callback writes to variables of this call. An empty
	// result stands for an empty page as well as for none at all.
	std::string web(const std::string &path)
	{
		Owner owner;
		std::optional<std::string> body;
		bool answered = false;
		std::string address = "http://127.0.0.1:" + std::to_string(server.httpPort()) + path;
		Utils::GetConnectByAddress(address, owner, [&](auto text) { body = text, answered = true; });
		EXPECT_TRUE(comes([&] { return answered; }));
		return body.value_or("");
	}
};

// The client without its screens: real connection, real handling of replies. It keeps what a player would be told.
struct Client : Front
{
	DevServer &dev;
	std::string told;
	GameState where = GameState_Cover;
	bool waiting = false, loading = false, kickedOut = false, opening = false;
	int battles = 0;
	std::vector<std::string> spoken, spokenAfterwards; // in battles and behind them

	// The front is set before connecting, so that it is there for the first reply. The authority's
	// certificate comes from the folder of the very server that is called.
	explicit Client(DevServer &dev) : dev(dev)
	{
		setFront(this);
		TcpManager::init(ConnectionSettings{dev.folder.path + "/authority.pem", devserver::Server::name});
		TcpManager::GetInstance().Connect("127.0.0.1", dev.server.port());
		EXPECT_TRUE(comes([] { return TcpManager::GetInstance().isContented(); }));
	}
	~Client() override
	{
		// The front goes first, so that nothing reaches this object while the connection closes.
		setFront(nullptr);
		TcpManager::GetInstance().closeConnect();
	}

	// Ends the loop in exchange(), as it would close the waiting screen.
	void stopWaiting() override { waiting = false; }
	// Toasts and questions both land in told, so a test asks just whether something was said. The
	// latest replaces what was there.
	void toast(const std::string &text) override { told = text; }
	void ask(const Board &board) override { told = board.text; }
	void startLoading() override { loading = true; }
	void playOpening() override { opening = true; }
	GameState state() const override { return where; }
	void kicked() override { kickedOut = true; }
	void queueBattle() override { battles++; }
	// There is no frame loop here to run it later, so it runs at once.
	void queue(std::function<void()> function) override { function(); }
	// Without a wave the script belongs behind the battle.
	void runScript(const std::string &name, FightData *wave) override
	{
		(wave ? spoken : spokenAfterwards).push_back(name);
	}
	// What the client requests by itself while handling a reply takes this way, so an ask() can
	// run inside another one's receive().
	void send(const Message &message, bool) override { ask(message.type, message.command, {message.body}); }

	// Handles what has arrived. A line in the log while a reply is handled counts as a failure and
	// names the reply, so misread replies don't pass unnoticed.
	void receive()
	{
		while (auto reply = TcpManager::GetInstance().getFirstMsg()) {
			int logged = loggedLines();
			handleReply(*reply);
			EXPECT_EQ(loggedLines(), logged) << "reply " << reply->type << "," << reply->command;
		}
	}

	// Sends a request and handles replies until the waiting screen would close, then everything that came with them.
	void ask(int type, int command, const ByteWriter &body = {})
	{
		told.clear();
		exchange({type, command, body.bytes});
		// What is refused here comes behind all the rest.
		std::string answer = std::exchange(told, "");
		exchange({SEND_LOGIN, C_LOGIN_SELECTSERVER, ByteWriter().s("nowhere").bytes});
		// Replies come in the order of the requests, so once this refusal is told, everything that
		// belonged to the first request has been handled.
		EXPECT_TRUE(comes([&] {
			receive();
			return told == "这台服务器今天不开门";
		}));
		// Puts back what was told until the waiting ended, in place of the refusal.
		told = answer;
	}

	// waiting is set before sending and cleared by stopWaiting(). A request that nobody answers
	// fails here with its type and command.
	void exchange(const Message &request)
	{
		waiting = true;
		TcpManager::GetInstance().sendMessage(request.type, request.command, request.body);
		EXPECT_TRUE(comes([&] {
			receive();
			return !waiting;
		})) << "no answer to "
			<< request.type << "," << request.command;
	}
};

// The fields have no names on the wire, so their order counts. Callers add the last one: a mail
// address to register, a number to log in.
ByteWriter credentialsOf(const std::string &name, const std::string &password)
{
	return ByteWriter().s(name).s(password).s("").s("model").s("1.2.0-CGWVOG99").s("02:00:00:00:00:01");
}

// Registers an account and makes its role.
void enter(Client &client, const std::string &name, int partner = 0)
{
	client.ask(SEND_LOGIN, C_LOGIN_REGISTER, credentialsOf(name, "secret").s("a@b.test"));
	// m_guid is read after the registration has been answered, not before. No screen is there to
	// change the state, so the next line does it.
	client.ask(SEND_LOGIN, C_LOGIN_CREATEPLAYER, ByteWriter().i(player().m_guid).s(name + "的灯").i(partner));
	client.where = GameState_Gameing;
}

TEST(Roads, LeadANewPlayerIntoTheGame)
{
	DevServer dev;
	Client client(dev);
	// A body that ends after its first field must still get an answer, not silence.
	client.ask(SEND_LOGIN, C_LOGIN_MZLOGIN, ByteWriter().s("cut off"));
	EXPECT_NE(client.told, "");
	client.ask(SEND_LOGIN, C_LOGIN_REGISTER, credentialsOf("xiaoman", "secret").s("a@b.test"));
	EXPECT_TRUE(client.opening); // the client has asked for a name by itself
	EXPECT_FALSE(client.loading);

	auto create = [&](const std::string &name, int partner) {
		client.ask(SEND_LOGIN, C_LOGIN_CREATEPLAYER, ByteWriter().i(-1).s(name).i(partner));
	};
	create("", 0);
	EXPECT_NE(client.told, "");
	// Each of these refusals has a single cause: no name, then a partner that isn't offered, then
	// a name that is too long.
	create("小满", 3);
	EXPECT_NE(client.told, "");
	create("爱喝粥的小满和猫", 1); // no plate has room for it
	EXPECT_NE(client.told, "");
	EXPECT_FALSE(client.loading);
	create("小满", 1);
	EXPECT_EQ(client.told, "");
	EXPECT_TRUE(client.loading);

	EXPECT_EQ(player().m_name, "小满");
	ASSERT_TRUE(player().getCardByPos(0));
	EXPECT_EQ(player().getCardByPos(0)->m_dataId, 13117);
	EXPECT_EQ(player().getFightingCard(1), player().getCardByPos(0));
	EXPECT_GT(player().m_battleNum, 0);
	EXPECT_GT(player().getItemNum(staminaPill), 0);
	// Requests count stages from 0, getChapterState() from 1: this is the stage that stage(70000,
	// 0) asks for.
	EXPECT_EQ(stageProgress().getChapterState(70000, 1), ChapterState_Appear);
	// An unknown command is answered too, and with words.
	client.ask(SEND_TEST_HOTUPDATE, 99);
	EXPECT_NE(client.told, "");
}

TEST(Roads, LeadAKnownPlayerBack)
{
	// Lies outside the server's own folder, because the file has to outlive the first server.
	TemporaryFolder home;
	std::string players = home.path + "/players.json";
	{
		DevServer dev(players);
		Client client(dev);
		enter(client, "banxia");
		// Uses two pills, so that there is a change to find after the restart: 3 are left then.
		client.ask(SEND_EQUIP, C_ITEM_USE, ByteWriter().i(player().getItemByDataId(staminaPill)->m_guid).i(2));
	}
	// The client's state outlives the Client. Without this the pills could be left over from the
	// first run instead of coming from the file.
	resetAccount();
	DevServer dev(players); // another run of the server
	Client client(dev);
	client.ask(SEND_LOGIN, C_LOGIN_REGISTER, credentialsOf("banxia", "other").s(""));
	EXPECT_NE(client.told, "");
	client.ask(SEND_LOGIN, C_LOGIN_MZLOGIN, credentialsOf("banxia", "wrong").i(0));
	EXPECT_NE(client.told, "");
	EXPECT_FALSE(client.loading);
	client.ask(SEND_LOGIN, C_LOGIN_MZLOGIN, credentialsOf("banxia", "secret").i(0));
	EXPECT_TRUE(client.loading);
	EXPECT_EQ(player().getItemNum(staminaPill), 3);

	// The same account from another device.
	SocketTcpManager other({dev.folder.path + "/authority.pem", devserver::Server::name});
	other.Connect("127.0.0.1", std::to_string(dev.server.port()));
	ASSERT_TRUE(comes([&] { return other.isContented(); }));
	other.sendMessage(SEND_LOGIN, C_LOGIN_MZLOGIN, credentialsOf("banxia", "secret").i(0).bytes);
	// The first client has asked for nothing; the news has to reach it unasked.
	EXPECT_TRUE(comes([&] {
		client.receive();
		return client.kickedOut;
	}));
}

TEST(Roads, GoOnWhenTheServerHasForgottenThePlayer)
{
	DevServer dev;
	Client client(dev);
	// The client is in the middle of the game, and this server has never heard of the name. It
	// must go on without loading anew.
	client.where = GameState_Gameing;
	client.ask(SEND_LOGIN, C_LOGIN_MZLOGIN, credentialsOf("shitou", "secret").i(1));
	EXPECT_FALSE(client.loading);
	EXPECT_TRUE(player().getCardByPos(0));
}

TEST(Roads, ChangeTheLineUpAndItsGear)
{
	DevServer dev;
	Client client(dev);
	enter(client, "muxiang");
	int partner = player().getCardByPos(0)->m_guid, helper = 0;
	for (auto &card : player().m_cardList)
		if (card->m_guid != partner)
			helper = card->m_guid;

	client.ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(-1).i(0));
	EXPECT_NE(client.told, ""); // nobody would be left
	client.ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(helper).i(1));
	EXPECT_EQ(player().getCardByPos(1)->m_guid, helper);
	// Of six places two are taken, so four hold -1.
	EXPECT_EQ(std::ranges::count(player().m_fightList, -1), 4);
	// The helper already stands in place 1. Asking for place 0 makes the two change places instead
	// of doubling him.
	client.ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(helper).i(0));
	EXPECT_EQ(player().getCardByPos(0)->m_guid, helper);
	EXPECT_EQ(player().getCardByPos(1)->m_guid, partner);
	client.ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(-1).i(1));
	EXPECT_FALSE(player().getCardByPos(1));
	EXPECT_EQ(std::ranges::count(player().m_fightList, -1), 5);
	// The six numbers are the places on the field; the helper goes to the fifth, index 4.
	std::string fifth = ByteWriter().i(-1).i(-1).i(-1).i(-1).i(helper).i(-1).bytes;
	// Sent without ask(), which would wait for the waiting screen to close. The next request
	// travels behind it on the same connection and so finds the new order.
	TcpManager::GetInstance().sendMessage(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTERINDEX, fifth);
	client.ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(partner).i(0));
	EXPECT_EQ(player().m_fightList[4], partner) << "where the other one stood";

	int weapon = 0;
	for (auto &gear : player().m_propList)
		if (gear->m_dataId == 20001)
			weapon = gear->m_guid;
	client.ask(SEND_EQUIP, C_EQUIP_PUTON, ByteWriter().i(0).i(weapon).i(1));
	EXPECT_NE(client.told, ""); // a weapon is no hat
	client.ask(SEND_EQUIP, C_EQUIP_PUTON, ByteWriter().i(0).i(weapon).i(2));
	// ownerPos is the place in the line-up, not the id of a card.
	EXPECT_EQ(player().getPropByPos(weapon)->ownerPos, 0);
	int silver = player().m_gold;
	client.ask(SEND_EQUIP, C_EQUIP_STR, ByteWriter().i(weapon));
	// One request may bring more than one level, so only the least is checked.
	EXPECT_GE(player().getPropByPos(weapon)->m_level, 2);
	EXPECT_LT(player().m_gold, silver);
	client.ask(SEND_EQUIP, C_EQUIP_TAKEOFF, ByteWriter().i(weapon).i(2));
	EXPECT_EQ(player().getPropByPos(weapon)->ownerPos, -1);
}

// The index counts from 0 in requests.
ByteWriter stage(int chapter, int index) { return ByteWriter().i(chapter).i(index); }

TEST(Roads, LeadThroughAStage)
{
	DevServer dev;
	Client client(dev);
	enter(client, "lingdang");
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER, stage(70000, 1));
	EXPECT_NE(client.told, ""); // not reached yet
	client.ask(SEND_FIGHT, C_ASK_CHAPTER_INFO, stage(70000, 0));
	EXPECT_EQ(client.told, "");

	double stamina = player().m_Stamina.getValue();
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER, stage(70000, 0));
	EXPECT_EQ(client.battles, 1);
	auto battle = fightSession();
	// The checks below go through the waves, so a wrong number stops the test here.
	ASSERT_EQ(battle->waves.size(), 4u); // the third one's leader calls for help
	EXPECT_EQ(battle->group, 4);
	for (auto &wave : battle->waves) {
		EXPECT_TRUE(wave->iswin);
		EXPECT_EQ(wave->mteam.size(), 1u);
		EXPECT_GE(wave->cmdlist.size(), 5u);
	}
	// Compares the order too, not just which scripts ran.
	EXPECT_EQ(client.spoken, (std::vector<std::string>{"script/7200011", "script/7200014", "script/7200015",
													   "script/7200016", "script/7200017"}));
	ASSERT_TRUE(std::holds_alternative<StageOver>(battle->overdata));
	EXPECT_EQ(std::get<StageOver>(battle->overdata).result, 1);
	// The fight costs 5 and the new level brings 20, so 15 more than before.
	EXPECT_EQ(player().m_Stamina.getValue(), stamina - 5 + 20); // the second level brings some
	EXPECT_EQ(stageProgress().getChapterState(70000, 1), ChapterState_Over);
	EXPECT_EQ(stageProgress().getChapterState(70000, 2), ChapterState_Appear);

	// The fight and this sweep together use up the day's tries, so the next fight is refused.
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER_FAST, stage(70000, 0));
	EXPECT_EQ(client.told, "");
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER, stage(70000, 0));
	EXPECT_NE(client.told, ""); // enough for today
	client.ask(SEND_FIGHT, C_FIGHT_STAGE_REWARD, ByteWriter().i(70000));
	EXPECT_NE(client.told, ""); // stages are left
}

// The first partner wins the first chapter alone, but not the second.
TEST(Roads, LeadToAnEndAndToADefeat)
{
	DevServer dev;
	Client client(dev);
	enter(client, "nangua");
	// The number of stages is taken from the table, so the test follows when the chapter grows.
	int stages = int(getFuBenCfg(70000)->subfuben.size());
	for (int index = 0; index < stages; index++)
		client.ask(SEND_FIGHT, C_FIGHT_CHAPTER, stage(70000, index));
	EXPECT_TRUE(stageProgress().IsStageOver(70000));
	EXPECT_FALSE(client.spokenAfterwards.empty());
	EXPECT_EQ(player().m_level, 7);
	ASSERT_TRUE(account<MsgPlayer>().levelUp);
	EXPECT_EQ(account<MsgPlayer>().levelUp->at(1), 1);
	EXPECT_EQ(account<MsgPlayer>().levelUp->at(3), 3); // places in the line-up

	client.ask(SEND_FIGHT, C_FIGHT_STAGE_REWARD, ByteWriter().i(70000));
	EXPECT_TRUE(stageProgress().IsStageRewardOver(70000));
	EXPECT_EQ(player().getEquipNum(21001), 1);

	// Fights on in the second chapter until a defeat. The index moves on only when the stage's
	// state has become 4; otherwise the same stage is fought again. The break skips that step, so
	// index still names the lost stage afterwards. battles already includes the first chapter's
	// fights, and the limit of 40 keeps the loop from running forever.
	int stamina = 0, index = 0;
	for (; client.battles < 40; index += stageProgress().getChapterState(70001, index + 1) == 4) {
		// Read before each fight, so after the loop it holds the value from just before the
		// defeat.
		stamina = int(player().m_Stamina.getValue());
		client.ask(SEND_FIGHT, C_FIGHT_CHAPTER, stage(70001, index));
		ASSERT_EQ(client.told, "");
		if (std::get<StageOver>(fightSession()->overdata).result == 2)
			break;
	}
	EXPECT_FALSE(fightSession()->waves.back()->iswin);
	EXPECT_EQ(player().m_Stamina.getValue(), stamina); // a defeat costs nothing
	EXPECT_EQ(stageProgress().getChapterState(70001, index + 1), ChapterState_Open) << "he has been there";
}

// What the list of chapters promises is what the player gets.
TEST(Roads, KeepTheirPromises)
{
	// No DevServer is made here, so the test loads the tables itself.
	ASSERT_TRUE(loadTables({SOURCE_DIR "/data"}));
	devserver::World world(SOURCE_DIR "/data");
	ByteReader shown("");
	devserver::Guest guest(world, [&](const Message &reply) {
		if (reply.type == REC_UI && reply.command == S_REWARD_LIST)
			shown = ByteReader(reply.body);
	});
	guest.logIn(world.enlist("shitou", "secret"));
	guest.account->begin("石头", 0);
	// Chapters are numbered without gaps from 70000; the first number without a record ends the
	// loop.
	for (int chapter = 70000; const FuBenCfg *promising = getFuBenCfg(chapter); chapter++) {
		SCOPED_TRACE(chapter);
		// fill() marks the reward's slot as well, so that one has to be closed again afterwards or
		// the reward would count as taken.
		guest.account->progress[chapter].fill(devserver::Cleared);
		guest.account->progress[chapter][devserver::rewardSlot] = devserver::Closed;
		devserver::answer(guest, {SEND_FIGHT, C_FIGHT_STAGE_REWARD, ByteWriter().i(chapter).bytes});
		// Two texts come before the list and have to be read to reach it.
		shown.s(), shown.s();
		// Stops at a wrong count, since the reads below would run out of step with the list.
		ASSERT_EQ(shown.i(), int(promising->tongguan.size()));
		for (const RewardCfg &reward : promising->tongguan) {
			EXPECT_EQ(shown.i(), reward.kind);
			EXPECT_EQ(shown.i(), reward.id);
			EXPECT_EQ(shown.i(), reward.count);
		}
	}
}

TEST(Roads, SweepOnceAndAskForMore)
{
	DevServer dev;
	Client client(dev);
	enter(client, "xiaozhou");
	// Both stages have to be won first, as a sweep is tried on each.
	for (int index : {0, 1})
		client.ask(SEND_FIGHT, C_FIGHT_CHAPTER, stage(70000, index));
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER_FAST, stage(70000, 0));
	EXPECT_EQ(client.told, "");
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER_FAST, stage(70000, 1));
	EXPECT_NE(client.told, ""); // asks for gold
	// m_money is the gold; m_gold, in the test of the line-up, is the silver.
	int gold = player().m_money;
	client.ask(SEND_FIGHT, C_FIGHT_RESET_TIME);
	EXPECT_LT(player().m_money, gold);
	client.ask(SEND_FIGHT, C_FIGHT_CHAPTER_FAST, stage(70000, 1));
	EXPECT_EQ(client.told, "");
}

TEST(Roads, PassARelay)
{
	DevServer dev;
	Client client(dev);
	// ask() sends a choice of "nowhere" afterwards, so an accepted choice has to leave the
	// connection usable.
	client.ask(SEND_LOGIN, C_LOGIN_SELECTSERVER, ByteWriter().s("127.0.0.1:1"));
	EXPECT_EQ(client.told, "");
	// Names that end in .invalid are reserved and lead to no host.
	client.ask(SEND_LOGIN, C_LOGIN_SELECTSERVER, ByteWriter().s("far.invalid:1"));
	EXPECT_NE(client.told, "");
}

TEST(Roads, AnswerWhateverIsAsked)
{
	DevServer dev;
	Client client(dev);
	enter(client, "doubao");
	// ask() does the checking: each type must be answered, and its reply handled without a line in
	// the log.
	for (int type = SEND_LOGIN; type <= SEND_TEST_HOTUPDATE; type++)
		client.ask(type, 99);
	EXPECT_TRUE(TcpManager::GetInstance().isContented());
}

TEST(Web, ServesListsAndAnUpdate)
{
	DevServer dev;
	EXPECT_EQ(dev.web("/qyxver/version"), "1.2.21#1K");
	// The port is a different one in each run, so the check ends at the colon.
	EXPECT_NE(dev.web("/qyxipd/serverlist2?version=1.2.0").find("socketip=127.0.0.1:"), std::string::npos);
	EXPECT_EQ(dev.web("/catrack/cat?game=16"), "ok");
	// A path that leads out of the served folder gets nothing.
	EXPECT_EQ(dev.web("/../etc/passwd"), "");

	std::string file = dev.folder.path + "/update.zip";
	// The stream is a temporary and closes at the end of the statement, so the archive is complete
	// before it is installed. Binary mode keeps its bytes as they came.
	std::ofstream(file, std::ios::binary) << dev.web("/client/1.2.21.zip");
	EXPECT_EQ(installUpdate(file, dev.folder.path + "/update", "1.2.21"), "");
}
}
