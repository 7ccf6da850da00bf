#pragma once

#include "Guest.h"

// What the server answers to each request: one file for each family, with a table from command to function.
//
//     Answers mailAnswers() { return {{C_MAIL_VIEW, view}, {C_MAIL_TAKE, take}}; }
//
// An answer reads the whole request first and returns when it was damaged. Every request that a player waits for needs
// a reply, if only a refusal; what has no answer yet is refused.
namespace devserver {
using Answer = void (*)(Guest &guest, ByteReader &in);
using Answers = std::map<int, Answer>;

Answers loginAnswers();
Answers playerAnswers();
Answers equipAnswers();
Answers fightAnswers();
Answers heartbeatAnswers();

// Answers one request.
void answer(Guest &guest, const Message &request);
}
