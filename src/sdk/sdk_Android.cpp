#include "sdk/sdk_Android.h"

#include "cover/ServerList.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/BaseForm.h"
#include "Game/UserOption.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Front.h"
#include "message/MsgLogin.h"
#include "platform/native/Http.h"
#include "QyxConfig.h"
#include "sdk/ThirdLogin.h"

static const std::map<std::string, std::string> kitClasses{
	{IS_GUANFANG, "com/quarn/vesk/sdk/Sdk"},
	{IS_UC, "com/quarn/vesk/uc/sdk/Sdk_UC"},
	{IS_BAIDU_91, "com/quarn/vesk/BD/sdk/Sdk_Baidu"},
	{IS_360, "com/quarn/vesk/qihoo/sdk/Sdk_360"},
	{IS_DANGLE, "com/quarn/vesk/downjoy/sdk/Sdk_DL"},
	{IS_YIWAN, "com/quarn/vesk/ewan/sdk/Sdk_YW"},
	{IS_XIAOMI, "com/quarn/vesk/mi/sdk/Sdk_XM"},
	{IS_OPPO, "com/quarn/vesk/nearme/gamecenter/sdk/Sdk_OPPO"},
	{IS_ANZHI, "com/quarn/vesk/anzhi/sdk/Sdk_AZ"},
	{IS_WANDOUJIA, "com/quarn/vesk/wdj/sdk/Sdk_WDJ"},
	{IS_LENOVO, "com/quarn/vesk/lenovo/sdk/Sdk_LENOVO"},
	{IS_PPTV, "com/quarn/vesk/pptv/sdk/Sdk_PPTV"},
	{IS_HUAWEI, "com/quarn/vesk/huawei/sdk/Sdk_HW"},
	{IS_JINLI, "com/quarn/vesk/am/sdk/Sdk_JL"},
	{IS_BUBUGAO, "com/quarn/vesk/vivo/sdk/Sdk_BBG"},
	{IS_YOUMI, "com/quarn/vesk/umi/sdk/Sdk_YM"},
	{IS_YOUKU, "com/quarn/vesk/youku/sdk/Sdk_YOUKU"},
	{IS_KUPAI, "com/quarn/vesk/coolyun/sdk/Sdk_KP"},
	{IS_TAVIRO, "com/quarn/vesk/qn/sdk/Sdk_TV"},
	{IS_PPS, "com/quarn/vesk/pps/sdk/Sdk_PPS"},
	{IS_JINSHAN, "com/quarn/vesk/jinshan/sdk/Sdk_JS"},
	{IS_MEIZU, "com/quarn/vesk/mz/sdk/Sdk_MZ"},
	{IS_37WAN, "com/quarn/vesk/qyx37wan/sdk/Sdk_37WAN"},
};

static const Owner wholeRun;

std::string sdk_Android_class()
{
	auto found = kitClasses.find(SDK_PLAMFORM());
	return found == kitClasses.end() ? "" : found->second;
}

std::string sdk_Android_companion()
{
	std::string kit = sdk_Android_class();
	return kit.empty() ? "" : kit.substr(0, kit.find("sdk")) + "Qyx";
}

static void callKit(const char *method, std::vector<BridgeParameter> parameters = {})
{
	if (std::string kit = sdk_Android_class(); !kit.empty())
		AndroidBridge().call(kit, method, std::move(parameters));
}

std::string askKit(const char *method)
{
	std::string kit = sdk_Android_class();
	return kit.empty() ? "" : AndroidBridge().callText(kit, method);
}

void sdk_Android_openUrl(const std::string &address)
{
	if (TARGET_PLAMFORM() == PLAMFORM_ANDROID && isWebAddress(address))
		AndroidBridge().call(androidUtils, "openUrl", {address});
}

bool sdk_Android_ownScreens() { return SDK_PLAMFORM() == IS_TAVIRO || SDK_PLAMFORM() == IS_KUPAI; }

// ---- account ----

void sdk_Android_showLogin()
{
	if (SDK_PLAMFORM() == IS_GUANFANG || sdk_Android_class().empty())
		return;
	AndroidBridge().listen(wholeRun, sdk_Android_class(), "setScriptLogoutCallback", [] { front().returnToCover(); });
	if (sdk_Android_ownScreens())
		open("sdk_UI_login");
	else
		callKit("showLogin");
}

bool sdk_Android_login()
{
	if (SDK_PLAMFORM() == IS_GUANFANG)
		return false;
	std::string user = askKit("getUid");
	if (user.empty()) {
		sdk_Android_showLogin();
		return true;
	}
	sendThirdLogin(user, askKit("getSession"));
	loginSession().loginGameServer_timer = 5;
	return true;
}

void sdk_Android_logout()
{
	if (SDK_PLAMFORM() == IS_GUANFANG)
		front().returnToCover();
	else
		callKit("logout");
}

void sdk_Android_saveUserName()
{
	if (sdk_Android_ownScreens())
		setUserOption("taviro_username", askKit("getSdkUserName"));
}

void sdk_Android_login_Callback(const Owner &owner, std::function<void()> passed, std::function<void()> refused)
{
	if (!sdk_Android_ownScreens())
		return;
	AndroidBridge().listen(owner, sdk_Android_class(), "setLoginPassCallback", std::move(passed));
	AndroidBridge().listen(owner, sdk_Android_class(), "setLoginForbiddonCallback", std::move(refused));
}

void sdk_Android_sdkLogin(const std::string &account, const std::string &password)
{
	if (sdk_Android_ownScreens())
		callKit("sdkLogin", {account, password});
}

void sdk_Android_sdkRegist(const std::string &account, const std::string &password)
{
	if (sdk_Android_ownScreens())
		callKit("sdkRegist", {account, password});
}

void sdk_Android_gameCenter()
{
	if (SDK_PLAMFORM() != IS_GUANFANG)
		callKit("gameCenter");
}

bool sdk_Android_hasGameCenter()
{
	std::string kit = sdk_Android_class();
	return !kit.empty() && AndroidBridge().callInt(kit, "isHaveGameCenter") >= 1;
}

// ---- who plays ----

struct Role
{
	std::string id = std::to_string(player().m_guid), name = player().m_name, level = std::to_string(player().m_level);
	std::string charge = account<MsgLogin>().ProductChargeId, server = getLoginServerName();
};

void sdk_Android_SendPlayerInfo()
{
	Role role;
	if (!role.charge.empty())
		callKit("setTaviroServerId", {role.charge});
	std::string store = SDK_PLAMFORM();
	bool &isNewPlayer = loginSession().isNewPlayer;
	if (store == IS_UC) {
		callKit("setPlayerInfo", {role.id, role.name, role.level, 3202, role.server});
	} else if (store == IS_YIWAN) {
		callKit("setPlayerInfo", {isNewPlayer ? 2 : 1, role.name, role.level});
		isNewPlayer = false;
	} else if (store == IS_YOUMI) {
		callKit("loginPlayerInfo", {role.charge, role.server, role.id, role.name, role.level});
	} else if (store == IS_PPS) {
		if (isNewPlayer)
			callKit("successRegister", {"ppsmobile_s" + role.charge});
		callKit("successLogin", {"ppsmobile_s" + role.charge});
	}
}

void sdk_Android_setRoleInfo()
{
	Role role;
	std::string store = SDK_PLAMFORM();
	if (store == IS_UC)
		callKit("setRoleInfo", {role.id, role.name, role.level});
	else if (store == IS_XIAOMI)
		callKit("setRoleInfo", {std::to_string(player().m_money), std::to_string(player().m_vipLevel), role.level,
								"无家族", role.name, role.id, role.server});
	else if (store == IS_YOUMI)
		callKit("chargePlayerInfo", {role.level, role.id, role.name, role.charge});
	else if (store == IS_PPS)
		callKit("chargePlayerInfo", {role.id, "ppsmobile_s" + role.charge});
}

// ---- payment ----

void sdk_Android_rec_chongzhi(ByteReader order)
{
	sdk_Android_setRoleInfo();
	order.s();
	order.s();
	order.s();
	std::string fourth = order.s();
	int amount = order.i();
	std::string sixth = order.s(), seventh = order.s();
	if (!order.ok())
		return;
	std::string store = SDK_PLAMFORM(), product = fourth;
	if (store == IS_KUPAI || store == IS_LENOVO)
		product = seventh;
	else if (store == IS_OPPO)
		product = numberText(amount / 10.0);
	else if (store == IS_ANZHI)
		product = numberText(amount / 10.0) + "金币";
	callKit("charge", {product, amount, 10, sixth});
}

// ---- what no screen asks for yet ----

void sdk_Android_wechat() { AndroidBridge().call(androidUtils, "showShare"); }

void sdk_Android_Chartge(std::vector<BridgeParameter> arguments)
{
	if (SDK_PLAMFORM() != IS_GUANFANG)
		callKit("charge", std::move(arguments));
}

void sdk_show_account(const Owner &owner, std::function<void()> function)
{
	AndroidBridge().listen(owner, sdk_Android_class(), "setScriptShowAccountCallback", std::move(function));
}

std::string sdk_Android_getAccount() { return askKit("getM_account"); }
void sdk_youmi_accountCenter() { callKit("accountCenter"); }
