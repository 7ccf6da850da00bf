#pragma once

// A newer build of the client
enum UpdateClientReply
{
	S_UPDATE_CLIENT = 1,
};
