#pragma once

#include "message/Records.h"

#include <array>
#include <optional>

// Who holds a stall or helps to hold it.
struct StallPlayer
{
	int id = 0;
	std::string name;
	int level = 0;
	std::string family; // "" for none
	int vip = 0;		// of the holder only
	TeamIconList cardForm;
};

// A stall of the stall war.
struct StallRecord
{
	int beach_id = 0;
	int area_id = 0;	// district, 3 the golden one
	int beach_type = 0; // from 1, the finest, to 6
	int street_id = 0;
	int value = 0;			// silver an hour
	int estimationTime = 0; // hours
	int estimationValue = 0;
	int holdTime = 0;  // seconds left
	int holdCount = 0; // times extended
	int state = 0;
	std::optional<StallPlayer> holdPlayer;
	std::vector<StallPlayer> aidPlayer;
};

enum OwnStallState
{
	STALL_NONE = 0,
	STALL_HELD = 1,
	STALL_AIDED = 2,
};

// A stall that the player holds or helps to hold.
struct OwnStall
{
	int state = STALL_NONE;
	std::optional<StallRecord> beach;
	int aidTime = 0;  // when the help began: seconds since the epoch
	int aidValue = 0; // silver
};

// A street with its five stalls, and the player's own ones: one in the golden district, one elsewhere.
struct StreetView
{
	int64_t curTime = 0; // when this was so: seconds since the epoch
	int area_id = 0;
	int street_id = 0;
	int street_count = 0;
	std::array<StallRecord, 5> beach;
	OwnStall special;
	OwnStall normal;
	int highlight = 0;	   // the stall to point at, 0 none
	bool searched = false; // found by the search
};

struct GrabLog
{
	struct Row
	{
		int type = 0; // 2: the stall was taken, else its assistant
		std::string time;
		int actID = 0;
		std::string actName;
		int posID = 0;
		std::string posName;
		int area_id = 0;
		int street_id = 0;
		int beach_type = 0;
		int aidID = 0;
		std::string aidName;
	};
	std::vector<Row> rows;
};
