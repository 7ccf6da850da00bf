/*
 * Requests start at 1 and replies at 145; the two lists don't pair by position or name.
 */
#pragma once

// Treasure snatch
enum SnatchRequest
{
	C_ADD_AVOID = 1,
	C_COMPOSE = 2,
	C_DO_SNATCH = 3,
	C_DO_SNATCH_AVOID = 4,
	C_SNATCH_10 = 5,
	C_SNATCH_LIST = 6,
};
enum SnatchReply
{
	S_AVOID_TIME = 145,
	S_COMBINE_COMPLETE = 146,
	S_SNATCH_10 = 147,
	S_SNATCH_LIST = 148,
	S_SNATCH_RESULT = 149,
	S_SNATCH_RET = 150,
};
