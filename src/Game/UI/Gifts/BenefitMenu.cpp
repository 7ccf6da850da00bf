/*
 * Turns a fixed table of benefits into the row of icons that the benefit screens share, and keeps
 * the one list of numbers now on offer. A benefit's number is its place in the table plus one, and
 * both the row and `clickActivityIndex` look it up that way. A screen calls `createMenuList` once
 * its own widgets are loaded; that also stretches the scenery and closes the rival screens.
 * `addHost` then sets a figure in front.
 */
#include "Game/UI/Gifts/BenefitMenu.h"

#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/ids/Charge.h"
#include "message/ids/Gift.h"
#include "message/RedDots.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"

namespace {
struct Benefit
{
	std::string picture, title;
	std::function<void()> choose;
};
}

// Gives back a closure, so that building the table sends nothing; the request goes out only at the
// tap.
static std::function<void()> ask(int type, int command)
{
	return [type, command] { request(type, command).send(); };
}

// The order is the numbering: UI_fengceqiandao passes 2 and UI_3chongli passes 3 for their own
// entries. A new benefit belongs at the end, or those constants shift.
static const std::vector<Benefit> &activitiesTag()
{
	static const std::vector<Benefit> benefits = {
		{"chiji", "甜品时间", ask(SEND_GIFT, C_STA_UIDATA)},
		{"gift_box4", "签到送豪礼", lead("UI_fengceqiandao")},
		{"gift_box2", "封测三重礼", lead("UI_3chongli")},
		{"gift_box2", "成长基金", ask(SEND_CHONGZHI, C_FUND_UI)},
		{"bt_xiaofeifanli", "消费返礼", lead("UI_xffl")},
		{"bt_chongzhifanli", "充值返礼", lead("UI_czfl")},
		{"bt_zhouyueka", "周月卡", ask(SEND_CHONGZHI, C_CHARGE_WMUI)},
		{"bt_shouchonglibao", "首充礼包", ask(SEND_CHONGZHI, C_VIPGIFT_FIRST)},
	};
	return benefits;
}

static std::vector<int> shown;
void setActivityIds(std::vector<int> benefits) { shown = std::move(benefits); }
const std::vector<int> &getActivityIds() { return shown; }
// Icons already built stay as they are; the change shows when a screen next builds its row.
void removeActivityId(int benefit) { std::erase(shown, benefit); }

static bool isKnown(int benefit) { return benefit >= 1 && benefit <= std::ssize(activitiesTag()); }

void clickActivityIndex(int benefit)
{
	if (isKnown(benefit))
		activitiesTag()[size_t(benefit) - 1].choose();
}

static void closeOthers(const BaseForm &screen)
{
	for (const char *other :
		 {"UI_chiji", "UI_fengceqiandao", "UI_3chongli", "UI_bgfjj", "UI_zhouyueka", "UI_shouchong"})
		if (other != screen.name)
			GameUIManager::closeUIFormByName(other);
}

// The scenery grows with the window.
static void coverWindow(Widget &ground)
{
	// The larger of the two ratios covers both directions: scenery of 960 x 640 in a window of
	// 1200 x 640 gives 1.25 and 1, so it grows by 1.25 and overhangs above and below.
	Size window = VogGetWinSize();
	float scale = std::max(window.width / ground.size.width, window.height / ground.size.height);
	if (scale <= 1)
		return;
	ground.anchor = {0.5f, 0.5f};
	ground.at = {window.width / 2, window.height / 2};
	ground.setScale(scale);
}

// In a low window the menu hides the legs, so that the face stands free below the board.
void addHost(BaseForm &screen, int card, float x)
{
	constexpr float figure = 290, lowScale = 0.7f, gap = 6;
	CardArt host{.scale = 0.9f, .feet = {x, 80}, .badge = false};
	if (getSceenProportion() <= SceenProportion_PAD) {
		host.scale = lowScale;
		// The figure's top, 290 * 0.7 = 203 above its feet, stays 6 below the board's lower edge:
		// with that edge at 250 the feet go to 41. They never rise above 80.
		host.feet.y = std::min(host.feet.y, screen.widget("ditu").box().y - gap - figure * lowScale);
	}
	showCardArt(screen.layer->make<Node>(), card, host);
}

Widget *createMenuList(BaseForm &screen, int selected)
{
	coverWindow(screen.widget("center_bg"));
	auto &list = screen.widget<ListView>("list");
	list.setHorizontal(true);
	list.setGap(20);
	list.setItemModel("ui_chiji_item");
	constexpr int signingIn = 2;
	Widget *signIn = nullptr;
	for (int benefit : shown) {
		// Numbers outside the table are passed over, as `clickActivityIndex` does, since they
		// would index past its ends.
		if (!isKnown(benefit))
			continue;
		Widget &icon = list.appendModel();
		const Benefit &entry = activitiesTag()[size_t(benefit) - 1];
		setPicture(icon, "button", "UIRes/UIProject/UI_res/UI_button_spc/" + entry.picture + ".png");
		setText(icon, "title", entry.title);
		setVisible(icon, "light", benefit == selected);
		// The current benefit's icon is lit and takes no tap, as its screen is already open; the
		// row is moved to show it instead.
		if (benefit != selected)
			onTap(icon, "button", [benefit] { clickActivityIndex(benefit); });
		else
			centerRow(list, list.count() - 1);
		if (benefit == signingIn)
			signIn = &widget(icon, "button");
	}
	if (signIn)
		showRedPoint(account<RedDots>().lit(RD_GIFT_ACT), signIn);
	closeOthers(screen);
	return signIn;
}
