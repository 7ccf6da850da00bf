#pragma once

#include <array>
#include <string>
#include <vector>

enum MailType
{
	MAIL_TYPE_ALL = 0,
	MAIL_TYPE_BATTLE = 1,
	MAIL_TYPE_FRIEND = 2,
	MAIL_TYPE_SYSTEM = 3,
	MAIL_TYPE_BEACH = 4, // stall war
};

// What the player can do with a mail.
enum MailMode
{
	MAIL_DEAL_NONE = 0,
	MAIL_DEAL_GO_MATCH = 1, // go to the arena, watch the battle
	MAIL_DEAL_GO_FORCE = 2, // go to the peak battle, watch the battle
	MAIL_DEAL_GO_GRAB = 3,	// go snatching, watch the battle
	MAIL_DEAL_YES_NO = 4,	// answer a friend request
	MAIL_DEAL_HAS_AGREE = 5,
	MAIL_DEAL_HAS_REJECT = 6,
	MAIL_DEAL_REPLY = 7,
	MAIL_DEAL_GO_BEACH = 8, // strike back in the stall war, watch the battle
	MAIL_DEAL_BEACH = 9,	// watch the battle
	MAIL_DEAL_BEACH_FIGHT_BACK = 10,
};

struct MailRecord
{
	int id = 0;
	int sendId = 0;
	std::string sendTime;
	std::string title;
	std::string text;
	int type = 0; // MailType
	int mode = 0; // MailMode
	int battleId = 0;
	int area_id = 0; // where a strike back in the stall war goes
	int street_id = 0;
	int beach_id = 0;
	int player_id = 0;
};

// The mails, by their lists. A mail can stand in its own list and in that of all.
struct MsgMail
{
	std::array<std::vector<MailRecord>, 5> mails; // by MailType
	int mailType = MAIL_TYPE_ALL;				  // the list that was asked to grow
};

// A list of mails has arrived anew or has grown, and there are more or not.
struct MailListChanged
{
	int type = 0;
	bool more = false;
	bool grown = false;
};

// Some mails can be dealt with otherwise than before.
struct MailModesChanged
{
};
