/*
 * Request numbers start at 1, reply numbers at 145, without overlap.
 */
#pragma once

// Recruitment
enum GachaRequest
{
	C_GACHA_JINZU = 1,
	C_GACHA_JINZU10 = 2,
	C_GACHA_TONGZU = 3,
	C_GACHA_YINZU = 4,
};
enum GachaReply
{
	S_GACHA_JINZU10 = 145,
	S_GACHA_SINGLE = 146,
	S_UPDATE_GACHA = 147,
};
