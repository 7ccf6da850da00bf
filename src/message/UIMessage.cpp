/*
 * Acts on the server's general replies: chat, notices, awards, and the boards that tell the player
 * something or ask him. Chat lines, notices and awards are stored in UIMessage first, and the
 * screens are then told or opened; boards, rewards and goods travel to their form as the payload
 * itself. Lines and notices that nobody asked for call keepWaiting(), so that they don't pass for
 * the answer to a pending request. Boards hold their actions as closures, which run when a button
 * is pressed.
 */
#include "message/UIMessage.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/tables/Kinds.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Activity.h"
#include "message/ids/Family.h"
#include "message/ids/Ui.h"
#include "message/MsgLogin.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/Request.h"

using ChatLines = std::vector<ChatRecord>;

static constexpr size_t radioLimit = 40;
static constexpr size_t chatLimit = 10;
static constexpr size_t unreadLimit = 100; // while nobody looks

static ChatRecord readChat(ByteReader &in)
{
	ChatRecord line{in.b(), in.i(), in.i(), in.s(), in.s(), in.i(), in.s()};
	// Only a 1 is followed by the speaker's details; otherwise they stay 0.
	if (in.i() == 1) {
		line.level = in.i();
		line.btNum = in.i();
		// Read and dropped, so that the next number is the modelId.
		in.i();
		line.modelId = in.i();
		line.fashion = in.i();
	}
	return line;
}

static ChatLines readChats(ByteReader &in) { return in.list(in.i(), readChat); }

static void keepLast(std::deque<ChatRecord> &chat, const ChatRecord &line, size_t limit = chatLimit)
{
	chat.push_back(line);
	if (chat.size() > limit)
		chat.pop_front();
}

static void refill(std::deque<ChatRecord> &chat, const ChatLines &lines)
{
	// Clearing is needed as well as the limit: chatList may hold up to 100 lines from hear(), and
	// keepLast() drops just one for each line it adds.
	chat.clear();
	for (const ChatRecord &line : lines) {
		keepLast(chat, line);
		// Can only light the dot; a batch without private lines leaves it as it was.
		account<UIMessage>().personalDot |= line.cType == CHAT_PRIVATE;
	}
	changed(ChatChanged{});
}

static void announce(const ChatRecord &line)
{
	auto &radio = account<UIMessage>().systemRadio;
	// With 40 lines waiting the new one is dropped, whereas keepLast() gives up the oldest.
	if (radio.size() < radioLimit)
		radio.push_back(line);
}

static ChatRecord words(const std::string &text)
{
	// The channel keeps its default, CHAT_SYSTEM, and the names stay empty.
	ChatRecord line;
	line.words = text;
	return line;
}

static void hearRadio(const ChatRecord &line)
{
	keepLast(account<UIMessage>().beachRadio, line, unreadLimit);
	changed(ChatChanged{});
}

// The answer to sending it. Before a role has a name, what the system says has the same one.
static bool isOwn(const ChatRecord &line)
{
	bool spoken = line.cType != CHAT_SYSTEM && line.cType != CHAT_SYSTEM_TOO && line.cType != CHAT_BEACH;
	return spoken && line.sendName == player().m_name;
}

// Sorts a live line into its chat. The player's own line is the answer to sending it; others come at any time.
static void hear(const ChatRecord &line)
{
	// Somebody else's line answers nothing, so a request that is under way keeps the screens
	// covered.
	if (!isOwn(line))
		keepWaiting();
	UIMessage &chats = account<UIMessage>();
	switch (line.cType) {
	case CHAT_BARRAGE:
		front().barrage(line.sendName + "：" + line.words);
		keepLast(chats.chatList, line, unreadLimit);
		break;
	case CHAT_WORLD:
		keepLast(chats.chatList, line, unreadLimit);
		break;
	case CHAT_PRIVATE:
		keepLast(chats.personalList, line);
		chats.personalDot = true;
		// The player's own private lines come back too and would otherwise make him his own last
		// speaker.
		if (!isOwn(line))
			chats.lastSpeaker = line.sendName;
		break;
	case CHAT_FAMILY:
		keepLast(chats.familyList, line);
		break;
	case CHAT_SYSTEM:
	case CHAT_SYSTEM_TOO:
		announce(line);
		break;
	case CHAT_BEACH:
		// The closure holds a copy of the line, as it runs after this call. hearRadio() notes the
		// change itself, once the line is in its list.
		front().queue([line] { hearRadio(line); });
		break;
	}
	changed(ChatChanged{});
}

static void openChat(const ChatLines &lines)
{
	// The list is filled before the chat opens, so that the form finds the new lines.
	refill(account<UIMessage>().chatList, lines);
	present("UI_chat", Nothing{}, OpenNew);
}

static std::vector<ServerNotice> readNotices(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return ServerNotice{in.s(), in.s()}; });
}

static void keepNotices(const std::vector<ServerNotice> &notices)
{
	account<UIMessage>().CHATSYSTEM = notices;
	// Uses up the player's wish: the first notices after it open the screen, later ones are only
	// stored and leave the screens covered.
	if (std::exchange(account<UIMessage>().m_isShow, false))
		present("UI_option_notice", Nothing{}, OpenNew);
	else
		keepWaiting();
}

static std::vector<Award> readAwards(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return Award{in.s(), in.s(), in.s(), readRewards(in)}; });
}

static void keepAwards(const std::vector<Award> &awards)
{
	account<UIMessage>().awardForm = awards;
	present("UI_activity_awardList", AwardsChanged{}, OpenOrRefresh);
}

// A refusal may be the answer to a login: the player can try again at once. One in the middle of the game has ended it.
static bool refusesReturn(const std::string &text)
{
	// Reset for each of these texts, whether or not a login is under way.
	loginSession().loginGameServer_timer = 0;
	if (!std::exchange(loginSession().isReturning, false))
		return false;
	leaveWith(text);
	return true;
}

static void showToast(const std::string &text)
{
	// When a login was refused, leaveWith() already has the text, so it isn't shown a second time.
	if (!refusesReturn(text))
		front().toast(text);
}

static void showBoard(const std::string &text)
{
	if (!refusesReturn(text))
		front().ask({text});
}

// Something that the player lacks: kinds up to 13 are those of the goods.
struct Shortage
{
	int kind;
	std::string text;
	std::vector<int> values;
};

static Shortage readShortage(ByteReader &in) { return {in.i(), in.s(), readInts(in)}; }

static std::function<void()> opens(const std::string &form)
{
	// Nothing opens yet: the closure is what the board's button does later, with its own copy of
	// the name.
	return [form] { present(form, Nothing{}, OpenNew); };
}

static std::function<void()> tidies(const std::string &form)
{
	return [form] {
		// Goes home first, so that the list opens from there and not on top of the screen where
		// the shortage came up.
		front().returnTo("MainUI");
		present(form, Nothing{}, OpenNew);
	};
}

static std::function<void()> asks(const Request &request)
{
	// Copies the request with its body, because the one passed in is gone by the time the button
	// is pressed.
	return [request] { request.send(); };
}

// The button of a shortage board and what it does; an empty `act` means that there is no board to
// show.
struct Remedy
{
	std::string button;
	std::function<void()> act;
};

// Where the player gets what is missing; nothing for kinds without a board.
static Remedy remedyFor(int kind)
{
	// These lie above 13 and so can't clash with the goods' kinds in the same switch.
	constexpr int familyDungeon = 14, firstCharge = 21, charge = 90;
	switch (kind) {
	case TYPE_PGOLD:
	case charge:
		return {"去充值", requestRecharge};
	case firstCharge:
		return {"去充值", asks(request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("Act05_FirstCharge2"))};
	case TYPE_PRES:
		return {"去竞技场", opens("UI_fight")};
	case TYPE_SOULP:
		return {"去分解", opens("UI_resolve")};
	case TYPE_EXPP:
		return {"去副本", opens("UI_fubenSelect")};
	case familyDungeon:
		return {"去副本", asks(request(SEND_FAMILY, C_GUILD_CHAPTER_VIEW))};
	case TYPE_CARD:
		return {"去整理", tidies("UI_teamList")};
	case TYPE_EQUIP:
		return {"去整理", tidies("UI_equip")};
	case TYPE_TREASURE:
		return {"去整理", tidies("UI_treasure")};
	case TYPE_ITEM:
		return {"去整理", tidies("UI_pack")};
	default:
		return {};
	}
}

static void showShortage(const Shortage &shortage)
{
	// These two are bought on a form of their own and never reach remedyFor().
	if (shortage.kind == TYPE_STM || shortage.kind == TYPE_ENY) {
		// Only the first value counts: 3 and 5 give 3, and an empty list gives 0.
		int bought = shortage.values.empty() ? 0 : shortage.values[0];
		present("UI_BuyBoard", MeterPurchase{shortage.kind, bought}, OpenNew);
	} else if (Remedy remedy = remedyFor(shortage.kind); remedy.act) {
		Board board{shortage.text, remedy.button, remedy.act, "取消"};
		front().queue([board] { front().ask(board); });
	}
}

static RewardList readRewardList(ByteReader &in) { return {in.s(), in.s(), readRewards(in)}; }

// What a login brings is shown at home.
static void showRewardList(const RewardList &received)
{
	present("UI_getitem", received, front().state() == GameState_Gameing ? OpenNew : QueueOpen);
}

static RewardChoice readRewardChoice(ByteReader &in) { return {in.s(), in.i(), readRewards(in)}; }

static MerchantGoods readMerchant(ByteReader &in)
{
	// The number is kept as well as used as the count, so it is read once, ahead of the braces. A
	// -1 stays in `num` beside an empty list.
	int num = in.i();
	return {num, in.list(num, readReward)};
}

static void showMerchant(const MerchantGoods &goods)
{
	// An open form is closed at once, since QueueOpen opens one more and would leave the old goods
	// beneath the new.
	front().close("UI_qianwang_yuzhou");
	present("UI_qianwang_yuzhou", goods, QueueOpen);
}

static CommonBoard readCommonBoard(ByteReader &in)
{
	CommonBoard board;
	board.text = in.s();
	board.left.name = in.s();
	board.right.name = in.s();
	// The names of both buttons come before the details of either, so the details need a pass of
	// their own, left before right.
	for (BoardButton *button : {&board.left, &board.right}) {
		button->bigOrder = in.i();
		button->smallOrder = in.i();
		button->fun = in.s();
		// The right button alone has one more number before its data; it must be taken out of the
		// way, or readAgreement() would start too early.
		if (button == &board.right)
			in.i();
		button->data = readAgreement(in);
	}
	return board;
}

void uiReplies(Replies &on)
{
	on.family(REC_UI);
	on(S_UI_TOPBOARD_2S, readText, showToast);
	on(S_UI_TOPBOARD_SURE, readText, showBoard);
	on(S_UI_TOPBOARD_JUMP, readShortage, showShortage);
	on.show(S_UI_TOPBOARD_FUN, readCommonBoard, "UI_common_board", OpenNew);

	on(S_MSG_CHAT, readChat, hear);
	on(S_CHAT_MANY, readChats, openChat);
	on.aside(S_MSG_FAMILY_PACK, readChats,
			 [](const ChatLines &lines) { refill(account<UIMessage>().familyList, lines); });
	// Does nothing, but is needed: without a row the command would count as unknown and uncover
	// the screens.
	on.aside(S_CHAT_RED_DOT, [] {});
	on(S_MSG_CHATSYSTEM, readNotices, keepNotices);
	on.aside(S_MSG_CHATSYSTEM_NEW, readTexts, [](const std::vector<std::string> &texts) {
		for (const std::string &text : texts)
			announce(words(text));
	});
	// These lines go to the beach radio at once, while a CHAT_BEACH line in hear() waits for the
	// command queue.
	on.aside(S_MSG_GRAB, readTexts, [](const std::vector<std::string> &texts) {
		for (const std::string &text : texts)
			hearRadio(words(text));
	});

	on(S_UI_AWARD_LIST, readAwards, keepAwards);
	on(S_REWARD_LIST, readRewardList, showRewardList);
	on.show(S_UI_REWARD_SELECT, readRewardChoice, "UI_select_reward", OpenNew);
	on(S_UI_YUZHOU_SHANGREN, readMerchant, showMerchant);
	on(S_UI_COLSEUI, readText, [](const std::string &form) { front().close(form); });
}
