/*
 * Finds the function for a request by its type and command and runs it. Tables of type Answers
 * fill one shared map as they are constructed; answer then looks requests up in it. After the
 * function has run, answer sends the account's changes, looks after the guide and makes sure that
 * the client hears something.
 */
#include "answers/Answers.h"

#include "answers/Guide.h"
#include "Unheard.h"

#include "Game/Cons/Words.h"
#include "message/ids/Heartbeat.h"
#include "message/ids/Player.h"
#include "platform/base/Log.h"

using namespace devserver;

// By type and command.
static std::map<std::pair<int, int>, Answer> &known()
{
	// Created at first use, because Answers tables are static objects in several files and the
	// order in which these are constructed is not fixed.
	static std::map<std::pair<int, int>, Answer> answers;
	return answers;
}

Answers::Answers(std::initializer_list<Entry> entries)
{
	for (const auto &[type, command, answer] : entries)
		if (!known().emplace(std::pair(type, command), answer).second)
			logLine("two answers to " + std::to_string(type) + "," + std::to_string(command));
}

// Raises the count that answer compares, so no empty team change is sent for this request.
void devserver::nothing(Guest &guest) { guest.told++; }

void devserver::answer(Guest &guest, const Message &request)
{
	if (request.type != SEND_LOGIN && (!guest.account || guest.account->roleName.empty()))
		return guest.say("请先登录");
	auto found = known().find({request.type, request.command});
	if (found == known().end()) {
		logLine("no answer yet to " + std::to_string(request.type) + "," + std::to_string(request.command));
		return guest.say(comesSoon);
	}

	int told = guest.told;
	if (guest.account)
		guest.account->gained.clear();
	ByteReader in(request.body);
	if (!found->second(guest, in))
		return guest.say("请求有误");
	guest.world.changed = true;
	if (!guest.account || guest.account->roleName.empty())
		return;
	// Settled before tellChanges, so that what is sent from there doesn't pass for the function's
	// own answer.
	bool answered = guest.told > told;
	tellChanges(guest);
	askForGuide(guest);
	if (!answered) // an empty change of the team ends the client's waiting
		guest.tell(REC_PLAYER, S_PLAYER_UPDATE_TEAM, ByteWriter().i(0));
	if (request.type == SEND_TEST_HOTUPDATE)
		showedUp(*guest.account);
	else if (request.type != SEND_LOGIN)
		keepUnheard(*guest.account, guest.account->gained);
}

// The client only shows that it is still there.
static const Answers heartbeat = {{SEND_TEST_HOTUPDATE, C_TEST_HEART, nothing}};
