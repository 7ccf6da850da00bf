/*
 * Requests run from 1 to 5 and replies from 145 to 148.
 */
#pragma once

// Prayer
enum PrayerRequest
{
	C_BLESS_CLICK = 1,
	C_BLESS_FRESH = 2,
	C_BLESS_REWARD = 3,
	C_BLESS_REWARDUI = 4,
	C_BLESS_UI = 5,
};
enum PrayerReply
{
	S_BLESS_NEEDFRESHUI = 145,
	S_BLESS_REWARDUI = 146,
	S_BLESS_UI = 147,
	S_BLESS_UPDATE_2 = 148,
};
