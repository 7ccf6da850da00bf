/*
 * Requests 1 to 5 and replies 145 to 149 pair up in the same order.
 */
#pragma once

// Rankings
enum RankingRequest
{
	C_RANKING_ARENA = 1,
	C_RANKING_BP = 2,
	C_RANKING_GUILD = 3,
	C_RANKING_YTOWER = 4,
	C_RANKING_ZDF = 5,
};
enum RankingReply
{
	S_RANKING_ARENA = 145,
	S_RANKING_BP = 146,
	S_RANKING_GUILD = 147,
	S_RANKING_YTOWER = 148,
	S_RANKING_ZDF = 149,
};
