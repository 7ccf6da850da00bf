#pragma once

#include "message/Records.h"

// Someone who holds a piece of the treasure that the player wants.
struct GrabOpponent
{
	int id = 0;
	int pieceId = 0;
	std::string name;
	int level = 0;
	std::string text;
	bool isNpc = false; // only these can be robbed ten times at once
	TeamIconList soldierId;
};

// Treasure snatching as the last replies told it.
struct MsgGrab
{
	std::vector<GrabOpponent> playerList;
	int64_t freeOverTime = 0; // when the player's truce ends: seconds since the epoch

	// The last target; who sends the request notes it here.
	int curPlayerId = 0;
	int curPieceId = 0;

	int preSelectIndex = 0; // the box that the player opened last
};

struct GrabListChanged
{
};

// The truce lasts so many seconds more.
struct TruceChanged
{
	int seconds = 0;
};

// Ten snatches in a row.
struct TenSnatches
{
	struct Snatch
	{
		int exp = 0;
		int yinbi = 0;	// silver
		int jingli = 0; // energy spent
	};
	int grabId = 0; // the piece won, 0 or less for none
	std::vector<Snatch> resForm;
	Rewards awardForm;
};
