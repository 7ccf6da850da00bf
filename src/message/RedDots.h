#pragma once

#include <map>

// What a red dot calls the player to.
enum RedDot
{
	RD_GIFT_LOGIN = 1,
	RD_GIFT_SERVER = 2,
	RD_GIFT_LEVEL = 3,
	RD_GIFT_TEMP = 4, // awards wait; the gift menu offers their list
	RD_GIFT_ACT = 5,
	RD_LIMIT_ACT = 6, // only brings the limited ones below
	RD_ACT = 7,
	RD_MEIRIRENWU = 8,
	RD_MAIL = 9,
	RD_QIFU = 10,
	RD_EXPLORE = 11,
};

// The same for what is on at certain times only.
enum LimitedRedDot
{
	RDLIMIT_12 = 1,
	RDLIMIT_18 = 2,
	RDLIMIT_JJC = 3,
	RDLIMIT_WORLD_BOSS = 4,
};

// The red dots that are lit, by the server's word. A screen puts one out when the player has looked.
class RedDots
{
public:
	bool lit(RedDot dot) const { return on(Rd_State_Form, dot); }
	bool lit(LimitedRedDot dot) const { return on(Rd_LimitState_Form, dot); }
	void putOut(RedDot dot);
	void putOut(LimitedRedDot dot);

	std::map<int, bool> Rd_State_Form;
	std::map<int, bool> Rd_LimitState_Form;

private:
	static bool on(const std::map<int, bool> &dots, int id)
	{
		auto found = dots.find(id);
		return found != dots.end() && found->second;
	}
};
