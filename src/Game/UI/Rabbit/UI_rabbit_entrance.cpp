/*
 * Shows the wait before the fight or the time left in it, as the latest BossStatus tells. One
 * countdown serves both cases, and isOpen only chooses the words around it. When it runs out, the
 * server is asked for the boss's state, whichever of the two has ended.
 */
#include "Game/UI/Rabbit/UI_rabbit_entrance.h"

#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Rabbit/Boss.h"
#include "message/ids/WorldBoss.h"
#include "message/Request.h"

void UI_rabbit_entrance::create()
{
	FullScreen::create();
	playBossMusic();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg7.jpg");
	show("ui_rabbit_entrance", Above::purse);
	showBoss(widget("imageLayer"), 30);
	onTap("btn_record", [] { request(SEND_WORLD_BOSS, C_BOSS_List).send(); });
	on<BossStatus>([this](const BossStatus &status) { refreshShowState(status); });
}

void UI_rabbit_entrance::refreshShowState(const BossStatus &status)
{
	setMarkup("openState",
			  status.isOpen ? "[c 0xFFFF00] 战斗已开启！" : "[c 0xFFFFFF] 每天 [c 0xFFFF00] 21:00 [c 0xFFFFFF] 开启");
	setText("text5", status.isOpen ? "距结束时间：" : "距开战时间：");
	setNumber("bossLevel", status.bossLevel);
	showBestThree(*layer, status.rangeForm);
	countDown(widget("leftTime"), status.leftTime, {.done = [] { request(SEND_WORLD_BOSS, C_BOSS_UI).send(false); }});
}
