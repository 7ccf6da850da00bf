/*
 * Gives the chat, friend and mail screens people and words to show. The chat's sample fills the
 * account's list and opens the screen itself; the others hand back a value.
 */
#include "play/Samples.h"

#include "Game/objs/Player.h"
#include "Game/UI/Communicate/MailAnswer.h"
#include "Game/UI/Communicate/UI_friend_communicate.h"
#include "message/Account.h"
#include "message/MsgLogin.h"
#include "message/UIMessage.h"

static ChatRecord line(const std::string &name, const std::string &words, int card, int vip = 0)
{
	return {CHAT_WORLD, 105, 0, name, "", vip, words, 30, 12000, card};
}

static void talk()
{
	// Replaces the whole list before the screen opens, so a second call leaves five lines again
	// and not ten.
	auto &lines = account<UIMessage>().chatList;
	lines = {
		line("灶上炖着汤", "今晚面馆打烊前谁来拼一桌？", 13100),
		line("别抢我鱼", "招人啦！每晚九点点灯打副本，[c 0xffff00]有茶有点心[c 0xffffff]！", 13104, 3),
		line(player().m_name, "我带两盏灯来！", 13000, 2),
		line("鞋里有沙",
			 "[i "
			 "/etc/"
			 "passwd]"
			 "这条街从头走到尾要多久？我昨天走了一半就被粥香拦下来了，今天又是，明天我打算从后面那条巷子绕过去试试。",
			 13013),
		line("门没锁", "急件！让一让！", 13200)};
	open("UI_chat");
}

static const Samples communicate = {
	{"UI_chat", talk},
	{"UI_chat_playerInfo", [] { return line("灶上炖着汤", "在呢", 13100); }},
	{"UI_friend_communicate",
	 [] {
		 return FriendToMeet{101, "灶上炖着汤"};
	 }},
	{"MailAnswer", [] { return WhomToAnswer{101}; }},
};
