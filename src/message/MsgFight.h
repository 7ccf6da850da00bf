#pragma once

#include "message/FightSession.h"
#include "platform/native/ByteStream.h"

// A stage before the fight: what the preparation screen shows.
struct StageInfo
{
	int m_fubenId = 0;	  // chapter
	int m_fightIndex = 0; // stage, from 1
	int m_num = 0;		  // attempts a day
	int m_curnum = 0;	  // attempts used today
	int m_use = 0;		  // stamina
	int m_time = 0;		  // seconds until the next sweep
	Rewards drops;
};

StageInfo readStageInfo(ByteReader &in);

// What each run of a sweep brought.
struct SweepResults
{
	std::vector<Rewards> runs;
};

// A stage that was won, with the level and the experience from before.
struct StageVictory
{
	StageOver overdata;
	int m_lastLevel = 1;
	double m_lastExp = 0;
};

// A battle that was lost, with what the server says about it.
struct Defeat
{
	std::string msg;
};

// A battle of the stall war is over.
struct BeachResult
{
	int type = 0; // 0: the stall was taken, else its assistant
};
