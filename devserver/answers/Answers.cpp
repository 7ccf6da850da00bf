#include "answers/Answers.h"

#include "Game/Cons/Words.h"
#include "platform/base/Log.h"

using namespace devserver;

void devserver::answer(Guest &guest, const Message &request)
{
	static const std::map<int, Answers> families = {
		{SEND_LOGIN, loginAnswers()},
		{SEND_PLAYER, playerAnswers()},
		{SEND_EQUIP, equipAnswers()},
		{SEND_FIGHT, fightAnswers()},
		{SEND_TEST_HOTUPDATE, heartbeatAnswers()},
	};
	if (request.type != SEND_LOGIN && (!guest.account || guest.account->roleName.empty()))
		return guest.say("请先登录");
	auto family = families.find(request.type);
	if (family != families.end())
		if (auto known = family->second.find(request.command); known != family->second.end()) {
			ByteReader in(request.body);
			known->second(guest, in);
			if (!in.ok())
				guest.say("请求有误");
			return;
		}
	logLine("no answer yet to " + std::to_string(request.type) + "," + std::to_string(request.command));
	guest.say(comesSoon);
}

// The client only shows that it is still there.
Answers devserver::heartbeatAnswers()
{
	return {{C_TEST_HEART, [](Guest &, ByteReader &) {}}};
}
