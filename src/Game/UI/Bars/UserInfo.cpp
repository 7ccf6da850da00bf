/*
 * Builds the upper strip and keeps it current by reading the player anew on each frame, so no
 * change has to be announced to it. createUserInfo sets icons, name and numbers before it returns;
 * afterwards the frame function refreshes the numbers and counts down the guard on taps. The name
 * is set and centred only once, at the start. createPurse is the same strip with two parts hidden.
 */
#include "Game/UI/Bars/UserInfo.h"

#include "Game/objs/Player.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Bars/Announcements.h"
#include "Game/UI/BaseForm.h"
#include "message/ids/Charge.h"
#include "message/Request.h"
#include "platform/widget/Lookup.h"
#include "QyxConfig.h"

void showMeter(Node &screen, const char *bar, const char *text, const Value &value)
{
	setPercent(screen, bar, float(value.getPercent()));
	setText(screen, text, std::to_string(value.getValue()) + "/" + std::to_string(value.getMaxValue()));
}

static void refresh(Node &bar)
{
	const Player &own = player();
	setNumber(bar, "level", own.m_level);
	setNumber(bar, "vipLevel", own.m_vipLevel);
	setNumber(bar, "battleValue", own.m_battleNum);
	setNumber(bar, "gameCoin", own.m_gold);
	setNumber(bar, "Soul", own.m_Soulpoint);
	setNumber(bar, "Money", own.m_money);
	showMeter(bar, "expBar", "expValue", own.m_exp);
	showMeter(bar, "tiliBar", "tiliValue", own.m_Stamina);
	showMeter(bar, "nailiBar", "nailiValue", own.m_Energy);
}

static void centerName(Node &bar)
{
	setText(bar, "playerName", player().m_name);
	Widget &name = widget(bar, "playerName"), &suffix = widget(bar, "baigongfang");
	// The name's text must be set before this, because its width is read here. With a layer of
	// 300, a name of 120 and a suffix of 70, rest is 100: the name starts at 50 and the suffix at
	// 180, which leaves 50 on the right.
	float wide = name.size.width, rest = widget(bar, "nameLayer").size.width - wide - suffix.size.width - 10;
	name.setBox({rest / 2, 0, name.size.width, name.size.height});
	suffix.setBox({rest / 2 + wide + 10, 0, suffix.size.width, suffix.size.height});
}

std::shared_ptr<TouchLayer> createUserInfo(bool touchable)
{
	auto layer = std::make_shared<TouchLayer>();
	layer->load("UIRes/UIProject/ui_main_info.json");
	layer->add(createTopScroll());
	TouchLayer *bar = layer.get();

	// Taps count only once the bar has stood for some frames.
	auto guard = std::make_shared<int>(4);
	auto key = [bar, guard](const char *button, std::function<void()> act) {
		onTap(*bar, button, [guard, act] {
			if (*guard == 0)
				act();
		});
	};
	if (touchable) {
		key("barLayer", [] { open("UI_playerInfo"); });
		key("vipBtn", [] { request(SEND_CHONGZHI, C_CHARGE_SHOW_TEQUAN).send(); });
	} else {
		widget(*bar, "barLayer").setTouch(false);
		widget(*bar, "vipBtn").setTouch(false);
	}
	replaceResIcon(*bar, "icon1", TYPE_GOLD);
	replaceResIcon(*bar, "icon2", TYPE_SOULP);
	replaceResIcon(*bar, "icon3", TYPE_PGOLD);
	setVisible(*bar, "chongZhi", qyxConfig().test == 1);
	key("chongZhi", [] { open("TestSendMessage"); });
	centerName(*bar);
	refresh(*bar);
	bar->onFrame([bar, guard](float) {
		*guard = std::max(0, *guard - 1);
		refresh(*bar);
	});
	return layer;
}

std::shared_ptr<TouchLayer> createPurse()
{
	auto purse = createUserInfo();
	setVisible(*purse, "infoLayer", false);
	setVisible(*purse, "barLayer", false);
	return purse;
}
