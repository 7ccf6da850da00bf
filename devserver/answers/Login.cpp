#include "answers/Answers.h"
#include "Neighbour.h"
#include "Unheard.h"

#include "message/ids/Login.h"
#include "platform/base/Text.h"

using namespace devserver;

// Tells the client who it is, and everything about its role if it has one.
static void welcome(Guest &guest, std::shared_ptr<Account> account)
{
	guest.logIn(std::move(account));
	tellLogin(guest);
	if (!guest.account->roleName.empty())
		tellEverything(guest);
}

static void registerAccount(Guest &guest, const std::string &name, const std::string &password)
{
	if (name.empty() || password.empty())
		return guest.say("账号和密码不能为空");
	if (guest.world.accounts.contains(name))
		return guest.say("这个账号已经有人用了");
	welcome(guest, guest.world.enlist(name, password));
}

// Enters an account. This server forgets its accounts when it ends, so one that it doesn't know is taken for new; a
// player who was in the middle of the game gets a role at once and plays on.
static void enter(Guest &guest, const std::string &name, const std::string &password, bool inGame)
{
	auto known = guest.world.accounts.find(name);
	auto account = known != guest.world.accounts.end() ? known->second : guest.world.enlist(name, password);
	if (account->password != password)
		return guest.say("账号或密码不对");
	if (inGame && account->roleName.empty())
		account->begin(guest.world.freeRoleName(), 0);
	welcome(guest, std::move(account));
	if (!guest.account->roleName.empty())
		tellUnheard(guest, inGame);
}

static void logIn(Guest &guest, const std::string &name, const std::string &password, const std::string &,
				  const std::string &, const std::string &, const std::string &, int inGame)
{
	if (name.empty())
		return guest.say("账号不能为空");
	enter(guest, name, password, inGame == 1);
}

// Players of other stores come with a user id and a session instead of a password.
static void logInThroughStore(Guest &guest, const std::string &store, int inGame, int, const std::string &user,
							  const std::string &session)
{
	if (user.empty() || session.empty())
		return guest.say("请重新登录");
	enter(guest, store + ":" + user, "", inGame == 1);
}

static void changePassword(Guest &guest, const std::string &before, const std::string &now)
{
	if (!guest.account || guest.account->password != before)
		return guest.say("旧密码不对");
	guest.account->password = Password(now);
	guest.tell(REC_LOGIN, S_LOGIN_CHANGEPAW_SUCCESS);
}

static void suggestName(Guest &guest)
{
	guest.tell(REC_LOGIN, S_LOGIN_RANDOMNAME, ByteWriter().s(guest.world.freeRoleName()));
}

// Seven characters fit wherever names stand; of letters and digits, twice as many.
static bool fitsPlates(std::string_view name)
{
	int halves = 0;
	while (!name.empty())
		halves += takeCharacter(name) < 0x2E80 ? 1 : 2;
	return halves <= 14;
}

// Whatever player id the client names, the account that logged in counts.
static void createRole(Guest &guest, int, const std::string &role, int partner)
{
	if (!guest.account)
		return guest.tell(REC_LOGIN, S_LOGIN_DELAY, ByteWriter().s("请先登录")); // leads to the title
	if (!guest.account->roleName.empty())
		return guest.say("您已经有角色了");
	if (role.empty() || !fitsPlates(role))
		return guest.say("名字最多七个字，字母和数字算半个");
	if (idOf(guest.world, role) != 0)
		return guest.say("这个名字已经有人用了");
	if (partner < 0 || partner > 2)
		return guest.say("请先选择第一个伙伴");
	guest.account->begin(role, partner);
	tellLogin(guest);
	tellEverything(guest);
}

// Stands in for a relay, which joins the client to the server that it names. There is only this one.
static void joinServer(Guest &guest, const std::string &address)
{
	if (address.starts_with("127.0.0.1:"))
		guest.tell(REC_LOGIN, S_LOGIN_ALLOWLOGIN, ByteWriter().i(1));
	else
		guest.tell(REC_LOGIN, S_LOGIN_ALLOWLOGIN, ByteWriter().i(-1).s("这台服务器今天不开门"));
}

static const Answers logins = {
	{SEND_LOGIN, C_LOGIN_REGISTER, registerAccount},	  {SEND_LOGIN, C_LOGIN_MZLOGIN, logIn},
	{SEND_LOGIN, C_LOGIN_CHANGEPSW, changePassword},	  {SEND_LOGIN, C_LOGIN_CREATEPLAYER, createRole},
	{SEND_LOGIN, C_LOGIN_RANDOMNAME, suggestName},		  {SEND_LOGIN, C_LOGIN_SELECTSERVER, joinServer},
	{SEND_LOGIN, C_LOGIN_THIRD_LOGIN, logInThroughStore},
};
