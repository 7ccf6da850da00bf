/*
 * Replaces the phone's planned local notifications with a fresh set worked out from the player's
 * options and meters. The old set is cancelled first, then come the reminders that need no player
 * data, and those that read the player follow only while the game is running. Delays are in
 * seconds; on platforms other than Android and iOS nothing is planned.
 */
#include "Push.h"

#include "Game/objs/Player.h"
#include "Game/UserOption.h"
#include "message/Front.h"
#include "message/MsgLogin.h"
#include "platform/base/Clock.h"
#include "platform/native/Bridge.h"
#include "platform/native/PushManager.h"
#include "QyxConfig.h"
#include "sdk/sdk_Android.h"

enum
{
	// The ids count up from 51, so comeBack is 56; one inserted in the middle shifts those behind
	// it.
	noonDessert = 51,
	eveningDessert,
	fullStamina,
	fullEnergy,
	fullCommissions,
	comeBack
};

constexpr int daySeconds = 86400, firstCommissionLevel = 8;

static void cancelAll()
{
	if (TARGET_PLAMFORM() == PLAMFORM_ANDROID)
		AndroidBridge().call(androidUtils, "cleanPush");
	else if (TARGET_PLAMFORM() == PLAMFORM_IOS)
		PushManager::cancelAllLocalNotifications();
}

static void schedule(int id, const std::string &text, int64_t delay)
{
	if (TARGET_PLAMFORM() == PLAMFORM_ANDROID)
		AndroidBridge().call(androidUtils, "push", {id, "星河物语", text, int(delay)});
	else if (TARGET_PLAMFORM() == PLAMFORM_IOS)
		PushManager::sendLocalNotification(id, text, 1, int(delay), 1);
}

static void remindOfDessert()
{
	static const char *const text = "主人！甜品时间到了，快来吃甜品吧，有很多种类丰富的甜品等您哦！";
	int64_t sinceMidnight = (Clock::wallSeconds() + 8 * 3600) % daySeconds;
	// At 13:00 sinceMidnight is 46800, so noon gives (43200 - 46800 + 86400) % 86400 = 82800, 23
	// hours ahead. The added day keeps the remainder from turning negative.
	auto until = [sinceMidnight](int hour) { return (hour * 3600 - sinceMidnight + daySeconds) % daySeconds; };
	schedule(noonDessert, text, until(12));
	schedule(eveningDessert, text, until(18));
}

// When a meter will be full again, by the minutes that a point takes.
static void remindOfMeter(int id, const char *text, const Value &meter, int minutes)
{
	// With 60 points missing at 7 minutes each this is 25200 seconds. A full or overfull meter
	// gives zero or less and gets no reminder.
	int64_t delay = (int64_t(meter.getMaxValue()) - meter.getValue()) * minutes * 60;
	if (delay > 0)
		schedule(id, text, delay);
}

void ALL_PUSH()
{
	cancelAll();
	loadUserOption();
	if (getUserOption("ts_tianpin", 1) == 1)
		remindOfDessert();
	if (IsFirstGame)
		schedule(comeBack, "主人，明天继续来玩星河物语有送超强伙伴和超多金币，记得回来哦~(*^__^*)  ", 5);
	if (front().state() != GameState_Gameing)
		return;
	Player &own = player();
	// Stamina and energy reminders stay off until the option is set; desserts and commissions are
	// on by default.
	if (getUserOption("ts_tili", 0) == 1)
		remindOfMeter(fullStamina, "主人，您的体力已经补满了，和百工坊的小伙伴们继续探险吧！ ", own.m_Stamina, 7);
	if (getUserOption("ts_jingli", 0) == 1)
		remindOfMeter(fullEnergy, "主人，您的精力已经补满了，继续挑战抢夺好东西吧！ ", own.m_Energy, 16);
	if (getUserOption("ts_weituo", 1) == 1 && own.m_level >= firstCommissionLevel)
		remindOfMeter(fullCommissions, "主人，您的委托次数已经补满了，接着去大云港游玩吧！ ", own.explorePoint, 11);
}
