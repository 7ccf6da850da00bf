#include "Guest.h"

using namespace devserver;

void Guest::logIn(std::shared_ptr<Account> next)
{
	logOut();
	if (auto elsewhere = world.online.find(next->id); elsewhere != world.online.end()) {
		Guest &other = *elsewhere->second;
		other.logOut();
		other.tell(REC_LOGIN, S_LOGIN_KICK, ByteWriter().s("您的账号在别处登录了"));
	}
	account = std::move(next);
	world.online[account->id] = this;
}

void Guest::logOut()
{
	if (account)
		world.online.erase(account->id);
	account = nullptr;
}
