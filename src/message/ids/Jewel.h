/*
 * Requests count from 1, replies from 145; three requests have no namesake reply.
 */
#pragma once

// Jewels
enum JewelRequest
{
	C_JEW_COMPOSE = 1,
	C_JEW_GROUPCOMPOSE = 2,
	C_JEW_ONEKEY_TAKEON = 3,
	C_JEW_PUTON = 4,
	C_JEW_TAKEOFF = 5,
};
enum JewelReply
{
	S_JEW_COMPOSE = 145,
	S_JEW_GROUPCOMPOSE = 146,
};
