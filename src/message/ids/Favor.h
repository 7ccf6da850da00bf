/*
 * Numbers Favor requests from 1 and replies from 145 upward.
 */
#pragma once

// Intimacy
enum FavorRequest
{
	C_CHANGE_CARD = 1,
	C_FAVOR_ADD = 2,
};
enum FavorReply
{
	S_FAVOR_INFO = 145,
	S_FAVOR_LIST = 146,
	S_FAVOR_RES = 147,
};
