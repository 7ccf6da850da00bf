/*
 * Requests take 1 to 5, replies 145 to 151; equal offsets don't mean a matching pair.
 */
#pragma once

// World boss
enum WorldBossRequest
{
	C_BOSS_HIT = 1,
	C_BOSS_INSPIRE = 2,
	C_BOSS_List = 3,
	C_BOSS_RECOVER = 4,
	C_BOSS_UI = 5,
};
enum WorldBossReply
{
	S_BOSS_BITDATA = 145,
	S_BOSS_CLOSE = 146,
	S_BOSS_FIGHT_DATA = 147,
	S_BOSS_FIGHT_UI = 148,
	S_BOSS_INSPIRE = 149,
	S_BOSS_LIST = 150,
	S_BOSS_UI = 151,
};
