/*
 * Fills in the player's data once when the form opens, then keeps only stamina, energy and their
 * times current. For that, showMeters runs every frame and reads the player and the account's
 * MsgMoney anew, so no change message is needed.
 */
#include "Game/UI/Home/UI_playerInfo.h"

#include "Game/objs/Player.h"
#include "Game/UI/Bars/UserInfo.h"
#include "message/Account.h"
#include "message/MsgMoney.h"
#include "platform/base/Clock.h"
#include "platform/native/Device.h"

void UI_playerInfo::create()
{
	PopUp::create();
	show("ui_main_playerInfo");
	const Player &own = player();
	// Without a card at position 0 the picture from the layout stays.
	if (auto first = own.getCardByPos(0))
		setPicture("icon", first->m_data->icon_path);
	setText("name", own.m_name);
	setNumber("playerLevel", own.m_level);
	setNumber("vipLevel", own.m_vipLevel);
	setNumber("battleNum", own.m_battleNum);
	showMeter(*layer, "expBar", "expNum", own.m_exp);
	setNumber("jinbiNum", own.m_money);
	setNumber("yinbiNum", own.m_gold);
	setNumber("gouyuNum", own.m_Soulpoint);
	setNumber("shihunNum", own.jianghun);

	// Called once directly, so that the meters hold real values before the first frame callback.
	showMeters();
	onFrame([this](float) { showMeters(); });
}

static std::string timeUntil(int64_t moment)
{
	// A moment that has passed counts as 0 instead of a negative time: 1000 seen at 940 gives 60
	// seconds, seen at 1010 it gives 0.
	return Utils::getStandardTime(double(std::max<int64_t>(moment - Clock::wallSeconds(), 0)));
}

void UI_playerInfo::showMeters()
{
	showMeter(*layer, "tiliBar", "tiliNum", player().m_Stamina);
	showMeter(*layer, "jingliBar", "jingliNum", player().m_Energy);
	const MsgMoney &times = account<MsgMoney>();
	setText("tiliTime", "恢复时间：" + timeUntil(times.tiliTime));
	setText("tiliAllTime", "全部回满：" + timeUntil(times.tiliAllTime));
	setText("jingliTime", "恢复时间：" + timeUntil(times.jingliTime));
	setText("jingliAllTime", "全部回满：" + timeUntil(times.jingliAllTime));
}
