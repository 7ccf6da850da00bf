/*
 * Ties a connection to the account it plays and turns shortages into messages. Logging in and out
 * keeps world.online, which maps account ids to guests, in step with the account each guest holds.
 */
#include "Guest.h"

#include "message/ids/Login.h"
#include "message/ids/Ui.h"
#include "platform/base/Clock.h"

using namespace devserver;

void Guest::say(const std::string &text) { tell(REC_UI, S_UI_TOPBOARD_2S, ByteWriter().s(text)); }

// Looks for a shortage first, so nothing is taken when the price can't be met in full.
bool Guest::pay(const Price &price)
{
	auto missing = account->shortOf(price);
	if (!missing)
		return account->pay(price);
	lacks(missing->kind);
	return false;
}

void Guest::lacks(int kind)
{
	// The shortages that the client has a way out of, with the words for them.
	static const std::map<int, const char *> remedied = {
		{Gold, "金币不够，金掌柜的柜台还开着"},
		{Honour, "荣誉不够，去擂台上鞠几个躬"},
		{Magatama, "勾玉不够，窑里能化出几粒来"},
		{Soul, "侍魂不够，打几关就攒下了"},
	};
	static const std::map<int, const char *> others = {
		{Silver, "银币不足"},
		{FamilyCoins, "家族币不足"},
		{PeakCoins, "巅峰币不足"},
		{PeakPoints, "巅峰积分不足"},
	};
	if (kind == Stamina || kind == Energy) // a board sells more
		tell(REC_UI, S_UI_TOPBOARD_JUMP, ByteWriter().i(kind).s("").i(1).i(account->pillsBought(kind)));
	else if (auto words = remedied.find(kind); words != remedied.end())
		tell(REC_UI, S_UI_TOPBOARD_JUMP, ByteWriter().i(kind).s(words->second).i(0));
	else if (auto plain = others.find(kind); plain != others.end())
		say(plain->second);
	else
		say("材料不足");
}

void Guest::logIn(std::shared_ptr<Account> next)
{
	// Leaving first also covers a guest who logs in to the account he already plays: he is no
	// longer listed and doesn't kick himself.
	logOut();
	if (auto elsewhere = world.online.find(next->id); elsewhere != world.online.end()) {
		// Fetched before logOut() erases the entry that the iterator points to.
		Guest &other = *elsewhere->second;
		other.logOut();
		other.tell(REC_LOGIN, S_LOGIN_KICK, ByteWriter().s("您的账号在别处登录了"));
	}
	account = std::move(next);
	world.online[account->id] = this;
}

void Guest::logOut()
{
	// Does nothing without an account, so the destructor may call it again. The entry must go, or
	// online would keep a pointer to a guest that is gone.
	if (account) {
		account->lastSeen = Clock::wallSeconds();
		world.online.erase(account->id);
	}
	account = nullptr;
}
