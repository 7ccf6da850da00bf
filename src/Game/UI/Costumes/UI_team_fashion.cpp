/*
 * Shows one partner's looks on a strip and, for the chosen one, its name, description, time left
 * and a key to wear or buy it. The strip is built once; updateCurInfo writes the rest anew when a
 * look comes to rest and when cards or costumes change. It reads `looks` and `costumes`, so
 * addLooks has to come before it.
 */
#include "Game/UI/Costumes/UI_team_fashion.h"

#include "Game/objs/Player.h"
#include "Game/UI/Costumes/LookStrip.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

#include <numbers>

void UI_team_fashion::create()
{
	FullScreen::create();
	guid = given<OwnCard>().guid;
	auto card = player().getCardById(guid);
	if (!card)
		return closeForm();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg2.jpg", 0);
	addLooks(*card);
	show("ui_team_fashion", Above::nothing);
	openCurtains();
	on<CardsChanged>([this] { updateCurInfo(); });
	on<FashionsChanged>([this] { updateCurInfo(); });
	updateCurInfo();
}

void UI_team_fashion::addLooks(const Card &card)
{
	// The strip gets this same list, so what chosen() returns serves as an index into it.
	costumes = {0};
	for (const FashionCfg *costume : getFashionCfgsForCard(card.m_dataId))
		costumes.push_back(costume->id);
	auto strip = std::make_shared<LookStrip>(card.m_dataId, costumes, card.m_fashion);
	strip->onRest = [this] { updateCurInfo(); };
	looks = strip.get();
	layer->add(strip, -1);
}

// The curtains are drawn aside, and the light leans towards the look that passes.
void UI_team_fashion::openCurtains()
{
	constexpr float closed = 2.4f, seconds = 0.3f, lean = 60;
	for (const char *name : {"curtainLeft", "curtainRight"}) {
		Widget &curtain = widget(name);
		// The layout has the curtains open: its scale is the goal, and they start 2.4 times as
		// wide.
		float open = curtain.scaleX;
		curtain.scaleX *= closed;
		curtain.run(scaleTo(seconds, open, curtain.scaleY, ease::out));
	}
	onFrame([this, middle = widget("light").at.x](float) {
		// The sine is 0 with a look in the middle and also halfway between two, where offTheMiddle
		// jumps from 0.5 to -0.5, so the light doesn't jump with it. It leans furthest, by 60, at
		// a quarter of the way.
		widget("light").at.x = middle + lean * std::sin(2 * std::numbers::pi_v<float> * looks->offTheMiddle());
	});
}

// ---- the look in the light ----

static std::string timeLeft(const Fashion &owned)
{
	constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
	if (owned.m_overTime == -1)
		return "拥有时间:永久";
	// With 93784 seconds left this reads 1 day, 2 hours, 3 minutes; the last 4 seconds are
	// dropped.
	int64_t left = owned.m_overTime - Clock::wallSeconds();
	return "拥有时间:" + std::to_string(left / day) + "天" + std::to_string(left % day / hour) + "小时" +
		   std::to_string(left % hour / minute) + "分";
}

void UI_team_fashion::updateCurInfo()
{
	auto card = player().getCardById(guid);
	if (!card)
		return closeForm();
	int id = costumes[size_t(looks->chosen())];
	auto owned = player().getFashionByPos(id);
	// For any id but 0, usable implies that `owned` isn't null; timeLeft(*owned) below relies on
	// that.
	bool usable = id == 0 || (owned && owned->canUse());
	if (id == 0) {
		setText("l_name", "默认形象");
		setText("l_fang", "这里是初始的形象啦╮(￣▽￣)╭快点向右翻啦");
		setText("l_zhuangtai", "拥有时间:永久");
	} else {
		const FashionCfg &costume = recordOrEmpty<FashionCfg>(id);
		setText("l_name", costume.name);
		setText("l_fang", costume.desc);
		setText("l_zhuangtai", usable ? timeLeft(*owned)
									  : "花费" + std::to_string(costume.cost) + "金币购买永久时装可获得全新人物形象!");
	}
	bool worn = usable && card->m_fashion == id;
	setEnabled("bt_chose", !worn);
	setText("bt_chose", worn ? "当前形象" : usable ? "穿戴" : "购买并穿戴");
	// The key keeps the state it was labelled with, so a tap does what the label says.
	onTap("bt_chose", [this, id, usable, owned] {
		if (usable && owned && !owned->canUse()) // its time has run out meanwhile
			return updateCurInfo();
		request(SEND_EQUIP, usable ? C_CARD_USE_FASHION : C_CARD_BUY_FASHION).i(guid).i(id).send();
		if (usable)
			closeForm();
	});
}
