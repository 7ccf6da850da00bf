/*
 * Runs the peak battle screen with its three tabs: the contest, those who took points, and the
 * exchange. The last PeakState is kept in state, and the counters, the refresh timer and the
 * opponents are all drawn from it. PeakAttempts changes only two of its counts. The two lists have
 * messages of their own, asked for whenever their tab is shown. Taps send requests, and the screen
 * follows the answers rather than changing ahead of them.
 */
#include "Game/UI/Force/UI_force.h"

#include "Game/Cons/Requests.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/Force/UI_force_buyNum.h"
#include "message/Changes.h"
#include "message/ids/Decisive.h"
#include "platform/base/Clock.h"
#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"

// Opponents of the contest and rows of the enemy page both come here, so the hooks are cleared
// before the request whichever way a fight begins.
static void fight(int player)
{
	clearFightHooks();
	request(SEND_DECISIVE, C_DECISIVE_FIGHT).i(player).send();
}

// ---- those who took points ----

static void fillEnemy(Widget &row, const PeakEnemies::Row &enemy)
{
	setText(row, "playerName", enemy.name);
	setText(row, "playerLevel", "LV" + std::to_string(enemy.level));
	setText(row, "battleNum", "战斗力：" + std::to_string(enemy.grade));
	setMarkup(row, "label_word", "主人您被他抢走了[c 0xfd0000]" + std::to_string(enemy.lost) + "[c 0xffff00]积分，");
	fillAvatars(row, enemy.cardForm);
	// The handlers copy the id alone and so do not depend on the record, which may be replaced by
	// the next message.
	onTap(row, "innerLayer", [id = enemy.id] { viewLineup(id); });
	onTap(row, "btn_fight", [id = enemy.id] { fight(id); });
}

// ---- what peak coins buy ----

constexpr int mostAtOnce = 20; // of what has no limit

static std::string leftText(const DecisiveShopItem &good)
{
	// A shop_limit of 1 counts by the day, 2 by the week, and others in total. The last wording
	// also falls to 0, but fillGood hides the label then.
	const char *period = good.shop_limit == 1 ? "今日" : good.shop_limit == 2 ? "每周" : "总共";
	return period + std::string("可兑换") + std::to_string(good.shop_num);
}

static void exchange(const DecisiveShopItem &good)
{
	// Without a limit shop_num is ignored and up to 20 are offered at once; with a shop_limit of 1
	// and a shop_num of 3 the picker ends at 3.
	int left = good.shop_limit == 0 ? mostAtOnce : good.shop_num;
	if (left <= 0)
		return front().ask({"主人,兑换次数已经用完了"});
	int owned = player().getObjNum(good.shop_type, good.shop_itemid);
	open("UI_fightshop_buyNum",
		 Quantity{
			 .object = createObj(good.shop_type, good.shop_itemid, 0),
			 .picker = CountPicker(left),
			 .price = [each = good.shop_rongyu](int count) { return int64_t(each) * count; },
			 .buy = [id = good.shop_id](int count) { request(SEND_DECISIVE, C_DECISIVE_BUY).i(id).i(count).send(); },
			 .title = "兑换道具",
			 .owned = "共拥有" + std::to_string(owned) + "个",
			 .currency = "需要巅峰币:",
		 });
}

static void fillGood(Widget &row, const DecisiveShopItem &good)
{
	fillObject(row, createObj(good.shop_type, good.shop_itemid, 1),
			   {.icon = "icon", .name = "itemName", .text = "itemInfo", .details = true});
	setText(row, "itemnum", std::to_string(good.shop_itemNum));
	setText(row, "needCredit", "巅峰币 : " + std::to_string(good.shop_rongyu));
	setVisible(row, "leftNum", good.shop_limit != 0);
	setText(row, "leftNum", leftText(good));
	onTap(row, "btn_convert", [good] { exchange(good); });
}

// ---- the screen ----

void UI_force::create()
{
	FullScreen::create();
	show("ui_fight1_main", Above::purse);
	enemyPage = Ref(addPage("ui_fight1_enemy"));
	enemies = {*this, "enemyList", "ui_fight1_enemyItem", fillEnemy};
	enemies.whenEmpty("没有人抢过您，真是和气");
	shopPage = Ref(addPage("ui_fight1_convert"));
	goods = {*this, "convertList", "ui_fight_convertItem", fillGood};

	onTap("btn_refresh", [] { request(SEND_DECISIVE, C_DECISIVE_REFRESH).send(); });
	onTap("btn_rewardView", [] { request(SEND_DECISIVE, C_DECISIVE_JL).send(); });
	onTap("btn_range", [] { request(SEND_DECISIVE, C_DECISIVE_RANK).send(); });
	// Reads state at the moment of the tap: after 5 bought attempts, 15 of the 20 can still be
	// bought.
	onTap("btn_add_time", [this] { open("UI_force_buyNum", PeakPurchase{attemptsADay - state.buyCount}); });
	// showTab sets the visibility of both pages, so they are added before the tabs that call it.
	tabs = {*layer, {"check_fight", "check_enemy", "check_convert"}, [this](int tab) { showTab(tab); }};
	tabs.select(0);

	on<PeakState>([this](const PeakState &news) { refreshPlayer(news); });
	on<PeakEnemies>([this](const PeakEnemies &news) { enemies.show(news.rows); });
	on<PeakShop>([this](const PeakShop &shop) { refreshConvert(shop); });
	on<PeakShopChange>([this](const PeakShopChange &change) { updateConvertItem(change); });
	on<PeakAttempts>([this](const PeakAttempts &attempts) {
		state.fightCount = attempts.fightCount;
		state.buyCount = attempts.buyCount;
		showCounters();
	});
	// Energy belongs to the player and not to state, so the counters are redrawn when the meters
	// change even though no PeakState came.
	on<MetersChanged>([this] { showCounters(); });
	// A new login asks for the whole state again, and showTab repeats the request of the tab that
	// is open.
	on<LoggedInAnew>([this] {
		request(SEND_DECISIVE, C_DECISIVE_UI).send();
		showTab(tabs.chosen());
	});
}

// A page is drawn for the whole window and lies over the fight.
Widget &UI_force::addPage(const std::string &layout)
{
	auto page = MyGui::createGui(layout);
	page->resize(VogGetWinSize());
	widget("otherLayer").add(page);
	return *page;
}

void UI_force::showTab(int tab)
{
	setVisible("fightLayer", tab == 0);
	setVisible("otherLayer", tab != 0);
	enemyPage->visible = tab == 1;
	shopPage->visible = tab == 2;
	// The contest tab draws on PeakState, so only the other two ask for data here. Their old rows
	// stay until the answer arrives.
	if (tab > 0)
		request(SEND_DECISIVE, tab == 1 ? C_DECISIVE_ENEMY : C_DECISIVE_EXCHANGE).send();
}

// ---- the contest ----

void UI_force::refreshPlayer(const PeakState &news)
{
	// Stored first, because the methods called below read state and not the message.
	state = news;
	bool podium = state.cmdType == PEAK_PODIUM;
	for (const char *part : {"energyNum", "timeNum", "rangeNum", "scoreNum", "label_tips", "btn_refresh"})
		setVisible(part, !podium);
	setPicture("fightLayer",
			   podium ? "UIRes/UIProject/UI_res/UI_bg/ui_bg16.jpg" : "UIRes/UIProject/UI_res/UI_bg/ui_bg15.jpg");
	showCounters();
	showRefresh();
	// Slots count from 1 to match the widgets "player1", "player2" and so on, so the layout needs
	// one for each opponent listed.
	for (int number = 1; number <= int(state.playerList.size()); number++)
		showOpponent(number);
}

void UI_force::showCounters()
{
	const std::string green = "[c 0x00ff00]";
	const Value &energy = player().m_Energy;
	// Bought attempts add to the daily 20: with 5 bought and 22 fought, 3 are left. The label
	// keeps 20 after the slash, so 5 bought and none fought reads 25/20.
	int64_t left = int64_t(attemptsADay) + state.buyCount - state.fightCount;
	setMarkup("energyNum",
			  "精力：" + green + std::to_string(energy.getValue()) + "/" + std::to_string(energy.getMaxValue()));
	setMarkup("timeNum", "次数：" + green + std::to_string(left) + "/" + std::to_string(attemptsADay));
	setMarkup("rangeNum", "排名：" + green + std::to_string(state.rank));
	setMarkup("scoreNum", "积分：" + green + std::to_string(state.score));
}

// Other opponents can be had once their time has come.
void UI_force::showRefresh()
{
	auto show = [this] {
		// leftTime is a moment on the wall clock, not a duration: 1000 at a clock of 970 leaves 30
		// seconds. The podium has nothing to wait for.
		int64_t left = state.cmdType == PEAK_PODIUM ? 0 : state.leftTime - Clock::wallSeconds();
		setEnabled("btn_refresh", left <= 0);
		setVisible("textTime", left > 0);
		setText("textTime", "下次刷新时间：" + std::to_string(left) + "秒");
		return left > 0;
	};
	// Ends the countdown of an earlier PeakState before the new one may start.
	onFrame({});
	if (show())
		onFrame([this, show](float) {
			if (!show())
				onFrame({});
		});
}

// How much a victory over somebody brings, by how his score compares.
static std::pair<const char *, Color> tierOf(int grade)
{
	// The bounds themselves belong to the lower tier: 91 is the highest, 90 and 71 are in the
	// middle, and 70 is ordinary.
	if (grade > 90)
		return {"极高积分", rgb(0xff00ff)};
	if (grade > 70)
		return {"较高积分", rgb(0x00ffff)};
	return {"一般积分", rgb(0x00ff00)};
}

// Everybody stands on a disc of the ground, which stretches with the window: how high up that is, and how large he is.
struct Disc
{
	float height, scale;
};
static Disc discOf(bool podium, bool first)
{
	// On the podium the first one stands lower and larger than the others; in the contest he
	// stands higher and all have the same size.
	if (podium)
		return first ? Disc{0.2f, 1.05f} : Disc{0.35f, 0.84f};
	return {first ? 0.48f : 0.35f, 0.82f};
}

// The light of the first one stands behind everybody, so that it covers no name.
static void showGlory(Widget &place, float scale)
{
	static const std::string name = "glory";
	Node &field = *place.parent();
	// The old light goes first, so repeated refreshes never pile up lights. A scale of 0 stops
	// after that, which makes it the way to remove one.
	if (Node *before = field.childByName(name))
		before->remove();
	if (scale == 0)
		return;
	Armature &light = addArmature(field, "UIRes/effect_C1_2/effect_C1_2", 0, place.at + Point{0, 130} * scale, -1, 0);
	light.name = name;
	light.setScale(scale);
}

// Draws one slot, with number from 1 to the size of playerList. It sets everything that differs
// between podium and contest in both directions, since the same widgets serve both.
void UI_force::showOpponent(int number)
{
	const PeakOpponentRecord opponent = state.playerList[size_t(number) - 1];
	bool podium = state.cmdType == PEAK_PODIUM, first = number == 1;
	auto [height, scale] = discOf(podium, first);
	Widget &place = widget("player" + std::to_string(number));
	place.at.y = height * widget("fightLayer").size.height;
	// The scale is meant for a window 1136 high: at 852 it shrinks to three quarters, so 0.82
	// becomes 0.615.
	scale *= VogGetWinSize().height / 1136;
	showCardArt(place, opponent.heroID, {scale, {place.size.width / 2, 0}, 0, false}, opponent.fid);
	// Only the first slot handles the light, and outside the podium it passes 0 so that one left
	// from before disappears.
	if (first)
		showGlory(place, podium ? scale : 0);

	::setText(place, "playerName", opponent.name);
	::setText(place, "playerLevel", "LV" + std::to_string(opponent.level));
	::setText(place, "playerForce", "战力：" + std::to_string(opponent.force));
	auto [tier, tierColor] = tierOf(opponent.grade);
	::setText(place, "text2", tier);
	// Leaders take the colour of their card's quality, opponents that of the points they bring.
	Color color = podium ? qualityColor(recordOrEmpty<CardCfg>(opponent.heroID).quality) : tierColor;
	for (const char *label : {"playerName", "playerLevel", "playerForce", "text1", "text2"})
		::widget(place, label).setTextColor(color);
	for (const char *label : {"playerForce", "text1", "text2"})
		::setVisible(place, label, !podium);
	::setVisible(place, "image_pos", podium);

	// Whether a tap shows the line-up or starts a fight is fixed when the slot is drawn, from the
	// same state as the rest of it.
	place.onTap([id = opponent.id, podium] {
		if (podium)
			viewLineup(id);
		else
			fight(id);
	});
}

// ---- the exchange ----

void UI_force::refreshConvert(const PeakShop &shop)
{
	goods.show(shop.rows);
	setText("label_value", "当前巅峰币：" + std::to_string(shop.decisivePoint));
}

void UI_force::updateConvertItem(const PeakShopChange &change)
{
	// Works on a copy of the rows and shows the whole list again. If no shop_id matches, the rows
	// stay as they are and only the coins change.
	std::vector<DecisiveShopItem> rows = goods.records();
	for (DecisiveShopItem &good : rows)
		if (good.shop_id == change.item.shop_id)
			good = change.item;
	refreshConvert({change.decisivePoint, rows});
}
