#pragma once

#include "engine/Agreement.h"
#include "Game/objs/RewardTriple.h"

#include <deque>
#include <functional>

// Where a chat line belongs.
enum ChatChannel
{
	CHAT_WORLD = 1,
	CHAT_PRIVATE = 2,
	CHAT_FAMILY = 3,
	CHAT_SYSTEM = 4,
	CHAT_SYSTEM_TOO = 5,
	CHAT_BARRAGE = 6, // a world line that also flies across the screen
	CHAT_BEACH = 7,	  // the stall war
};

// One line of a chat. System lines have words alone; who spoke is known in detail only if the server says so.
struct ChatRecord
{
	int cType = CHAT_SYSTEM;
	int sendId = 0;
	int receiveId = 0;
	std::string sendName;
	std::string receiveName;
	int vipLevel = 0;
	std::string words;
	int level = 0;
	int btNum = 0;	 // battle power
	int modelId = 0; // card of the avatar
	int fashion = 0;
};

// A pending award, with its time as text.
struct Award
{
	std::string title;
	std::string text;
	std::string time;
	Rewards awardList;
};

struct ServerNotice
{
	std::string title;
	std::string dsc;
};

// The chats, announcements, notices and awards that arrived and wait for their screens.
struct UIMessage
{
	std::deque<ChatRecord> chatList;	 // world
	std::deque<ChatRecord> familyList;	 // the last ten
	std::deque<ChatRecord> personalList; // the last ten
	bool personalDot = false;			 // a private line wasn't read yet
	std::string lastSpeaker;			 // who wrote the newest one
	std::deque<ChatRecord> systemRadio;	 // for the marquee
	std::deque<ChatRecord> beachRadio;	 // for the street of the stall war
	std::vector<Award> awardForm;
	std::vector<ServerNotice> CHATSYSTEM;

	bool m_isShow = false;	   // the player asked for the notices: the next ones open their screen
	int chatType = CHAT_WORLD; // what the chat opens on, and with whom
	std::string chatName;
};

// The awards have changed: they stand in `awardForm`.
struct AwardsChanged
{
};

// Rewards that were just received.
struct RewardList
{
	std::string title;
	std::string message;
	Rewards itemInfo;
};

// Rewards of which the player takes one; the answer names `id`.
struct RewardChoice
{
	std::string msg;
	int id = 0;
	Rewards dataForm;
};

// The goods of a travelling merchant.
struct MerchantGoods
{
	int num = 0;
	Rewards item_table;
};

// How often stamina (kind 7) or energy (8) was bought today.
struct MeterPurchase
{
	int type = 0;
	int curBuyNum = 0;
};

// A button of the server's own board: the request that it sends, and what it does then.
struct BoardButton
{
	std::string name;
	int bigOrder = 0; // type and command; 0 or less: no request
	int smallOrder = 0;
	std::string fun; // an action that the board knows by name
	Agreement data;	 // the body of the request
};

struct CommonBoard
{
	std::string text;
	BoardButton left;
	BoardButton right;
	std::function<void()> fun = {}; // what "OK" does last; the server's boards have none
};
