/*
 * Holds one request number, 1, and declares no reply here.
 */
#pragma once

// Heartbeat
enum HeartbeatRequest
{
	C_TEST_HEART = 1,
};
