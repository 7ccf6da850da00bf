/*
 * Runs the dinner from server messages. A tap on a dish or on the whole-meal key only sends a
 * request through serve; an IntimacyRecord then sets the partner and the bar's target, an
 * IntimacyGained sends the dish flying, and an IntimacyRose brings the words for new levels.
 * fillBar moves the visible level and percentage toward the stored record frame by frame, while
 * the value texts and the level list show that record at once. The dishes come from the player's
 * own items and follow ItemsChanged.
 */
#include "Game/UI/Inn/UI_smill.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Front.h"
#include "message/ids/Favor.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "platform/widget/CheckBox.h"
#include "platform/widget/Image.h"
#include "platform/widget/ListView.h"

#include <algorithm>
#include <numeric>

// The toast in create spells out the same 35, so both have to change together.
constexpr int levelForWholeMeals = 35;

void UI_smill::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg6.jpg", 110);
	show("ui_smill", Above::purse);
	// Each list gets a copy of a layout row as its model. This must happen before the first
	// refresh, since withRows appends copies of that model.
	widget<ListView>("values").setItemModel(widget("valueItem").clone());
	widget<ListView>("itemLayer").setItemModel(widget("itemModel").clone());
	beat(widget("heart"));

	onTap("btn_value", [this] { showLevels(); });
	onTap("btn_change", lead("UI_smill_group"));
	onTap("btn_oneKey", [this] {
		if (player().m_level < levelForWholeMeals)
			return front().toast("主人！此功能需要35级才能开启哦！");
		serve(0);
	});
	onFrame([this](float dt) { fillBar(dt); });
	on<IntimacyRecord>([this](const IntimacyRecord &news) { changeSoldier(news); });
	on<IntimacyRose>([this](const IntimacyRose &rose) { celebrate(rose); });
	on<IntimacyGained>([this](const IntimacyGained &gain) {
		handOver();
		addTextBoardEffect(*layer, "亲密度+" + std::to_string(gain.points));
	});
	on<ItemsChanged>([this] { refreshItemList(); });
	on<FavorChanged>([this] { updateNewNum(); });

	refreshItemList();
	updateNewNum();
	// A record that the account already holds is shown at once. Otherwise both keys stay disabled
	// until seat enables them for the first partner.
	if (auto &known = account<MsgSmile>().curData)
		return changeSoldier(*known);
	for (const char *part : {"btn_oneKey", "btn_value"})
		setEnabled(part, false);
	letGuideSpeak(*layer, "桌边还空着呢。先招募一位A级以上的伙伴，再来请他吃饭吧！");
}

// ---- who is there ----

void UI_smill::changeSoldier(const IntimacyRecord &news)
{
	const CardCfg &card = recordOrEmpty<CardCfg>(news.id);
	// Compared before shown is overwritten; afterwards the two ids would always be equal.
	bool isNew = news.id != shown.id;
	shown = news;
	int needed = favorNeeded(news.level, card.quality);
	setText("hpValue", std::to_string(news.exp) + "/" + std::to_string(needed));
	// 30 of 120 gives 25. The bar stops at 100, and counts as full where no further points are
	// needed, which also avoids dividing by zero.
	desPersent = needed > 0 ? std::min(100.0f, 100.0f * float(news.exp) / float(needed)) : 100;
	if (isNew)
		seat(card);
	// A new partner or a lower level makes the bar jump to its place. For the same partner at the
	// same or a higher level, the old values stay, and fillBar covers the distance.
	if (isNew || news.level < curLevel) {
		curLevel = news.level;
		curPersent = desPersent;
	}
	refreshValueList();
}

void UI_smill::seat(const CardCfg &card)
{
	setText("soldierName", card.name);
	widget("soldierName").setTextColor(qualityColor(card.quality));
	Widget &board = widget("imageLayer");
	float scale = getSceenProportion() <= SceenProportion_PAD ? 0.8f : 1;
	showCardArt(board, card.id, {.scale = scale, .feet = {board.size.width / 2, 20}, .badgeAt = {-150, 0}});
	for (const char *part : {"btn_oneKey", "btn_value"})
		setEnabled(part, true);
}

// The bar fills at its own pace, and once to the end for each level that was gained.
void UI_smill::fillBar(float seconds)
{
	constexpr float pace = 100;
	// The distance in percent across all levels still to go. From level 3 at 90 to level 4 at 20
	// it is 100 + 20 - 90 = 50, half a second at this pace. A negative distance, when the points
	// drop within a level, is taken in one step.
	float way = 100 * float(shown.level - curLevel) + desPersent - curPersent;
	curPersent += std::min(way, pace * seconds);
	// The remainder is carried into the next level, one level per frame. Once the shown level is
	// reached, a full bar may stand at 100.
	if (curPersent >= 100 && curLevel < shown.level) {
		curPersent -= 100;
		curLevel++;
	}
	setPercent("hpBar", curPersent);
}

// Once the board with the points has gone; by then the bar is full.
void UI_smill::celebrate(const IntimacyRose &rose)
{
	constexpr float boardGone = 1.2f, wordStands = 0.3f;
	constexpr int mostCounted = 5;
	// Capped while still 64 bits wide, so the conversion to int cannot overflow.
	after(boardGone, [this, levels = int(std::min<int64_t>(rose.levels, mostCounted))] {
		flashWord(*layer, "UIRes/UIProject/UI_res/UI_bigWords/ui_qinmi_level.png", levels);
	});
	if (!rose.text.empty())
		after(boardGone + wordStands, [this, text = rose.text] { addNumEffect(*layer, text); });
}

// ---- what it has brought ----

void UI_smill::refreshValueList()
{
	constexpr int life = 1, attack = 2, defence = 3, pairSkill = 30;
	// Adds up what one attribute gains from all bonuses unlocked at or below the level upTo. The
	// total starts as int64_t so that it does not accumulate in an int.
	auto sum = [this](int attribute, int upTo) {
		return std::accumulate(
			shown.valueForm.begin(), shown.valueForm.end(), int64_t(0), [=](int64_t sum, auto &entry) {
				const IntimacyBonus &bonus = entry.second;
				return sum + (bonus.attribute == attribute && bonus.unlockLevel <= upTo ? bonus.value : 0);
			});
	};
	auto showSum = [&](const char *label, const std::string &name, int attribute, int form) {
		setMarkup(label, "[c 0xFFFFFF]" + name + "[c 0x00FF00]+" + valueExchange(sum(attribute, shown.level), form));
	};
	setNumber("value_level", shown.level);
	showSum("value_life", "生命", life, 0);
	showSum("value_attack", "攻击", attack, 0);
	showSum("value_defend", "防御", defence, 0);
	showSum("value_skill", "合体技", pairSkill, 1);
	// Sums over all levels, locked ones too, so the row is hidden only for a partner whose pair
	// skill gains nothing at any level.
	widget("value_skill").parent()->visible = sum(pairSkill, std::numeric_limits<int>::max()) > 0;
	// A hidden list is left stale here; showLevels fills it when it is opened.
	if (widget("listLayer").visible)
		fillLevels();
}

// Gives a list that many rows, copies of its model.
static ListView &withRows(ListView &list, size_t count)
{
	// Rows are added or removed at the end and the others reused, so callers have to overwrite
	// whatever a row shows.
	while (size_t(list.count()) > count)
		list.removeLast();
	while (size_t(list.count()) < count)
		list.appendModel().visible = true;
	return list;
}

void UI_smill::showLevels()
{
	Widget &board = widget("listLayer");
	board.visible = !board.visible;
	stage().touches.settle();
	setText("btn_value", board.visible ? "隐藏亲密等级" : "显示亲密等级");
	fillLevels();
}

// Every level up to the first that brings nothing.
void UI_smill::fillLevels()
{
	size_t count = 0;
	// Keys count from 1 without a gap: with 1, 2 and 4 the list gets two rows. This is what lets
	// at(index + 1) below find its entry every time.
	while (shown.valueForm.contains(int(count) + 1))
		count++;
	ListView &levels = withRows(widget<ListView>("values"), count);
	for (int index = 0; index < levels.count(); index++) {
		const IntimacyBonus &bonus = shown.valueForm.at(index + 1);
		// May be null for an unknown attribute; the row then has no name and its value is
		// formatted with form 0.
		const AttributeCfg *attribute = valueNameForm(bonus.attribute);
		Widget &row = *levels.item(index);
		::setNumber(row, "level", bonus.unlockLevel);
		::setText(row, "name", attribute ? attribute->name : "");
		::setText(row, "addNum", "+" + valueExchange(bonus.value, attribute ? attribute->form : 0));
		::widget<CheckBox>(row, "check_heart").setSelected(bonus.unlockLevel <= shown.level);
	}
	// Level 5 centres index 4; level 0 falls back to the first row.
	centerRow(levels, std::max(0, shown.level - 1));
}

// ---- dishes ----

static int pointsOf(const Item &item) { return item.getItemType() == ITEM_TYPE_QINMI ? item.m_data->value[0] : 0; }

void UI_smill::refreshItemList()
{
	std::vector<std::shared_ptr<Item>> dishes;
	// pointsOf gives 0 for items of other types, so only those that raise intimacy are laid out.
	std::ranges::copy_if(player().m_itemList, std::back_inserter(dishes),
						 [](auto &item) { return pointsOf(*item) > 0; });
	ListView &table = withRows(widget<ListView>("itemLayer"), dishes.size());
	for (int place = 0; place < table.count(); place++) {
		const std::shared_ptr<Item> &dish = dishes[size_t(place)];
		Widget &row = *table.item(place);
		IconItem(dish).ResetWidget(::widget(row, "icon"));
		::setText(row, "num", "x" + std::to_string(dish->m_num));
		::setText(row, "addNum", "+" + std::to_string(pointsOf(*dish)));
		::onTap(row, "icon", [this, id = dish->m_dataId, icon = Ref(::widget(row, "icon"))] {
			// The place is taken at the tap, because ItemsChanged may refill the table before the
			// gain is announced.
			served = {id, icon->windowRect()};
			serve(id);
		});
	}
	setVisible("noDishes", dishes.empty());
}

// One dish, or with 0 a meal that the server puts together.
void UI_smill::serve(int dish)
{
	// An id of 0 means an empty chair, and nothing is sent.
	if (shown.id > 0)
		request(SEND_FAVOR, C_FAVOR_ADD).i(dish).send();
}

// The dish that was tapped flies over the table.
void UI_smill::handOver()
{
	// No tapped dish is waiting, so there is nothing to fly.
	if (served.dish == 0)
		return;
	auto &dish = layer->make<Image>();
	IconItem(createObj(TYPE_ITEM, served.dish)).ResetWidget(dish);
	dish.setBox(served.from);
	dish.setZ(6);
	Rect partner = widget("imageLayer").windowRect();
	Point mouth{partner.x + partner.width / 2, partner.y + 200};
	// Moves and shrinks to half size during the same 0.4 seconds, then the image removes itself.
	dish.run(sequence(together(moveTo(0.4f, mouth, ease::out), scaleTo(0.4f, 0.5f, ease::in)), removeSelf()));
	// Cleared so that the next gain does not repeat this flight.
	served = {};
}

void UI_smill::updateNewNum()
{
	// One badge for the newcomers of all three grades together; it is hidden at 0.
	int newcomers = 0;
	for (int quality : {Quality_SS, Quality_S, Quality_A})
		newcomers += account<MsgSmile>().newCards(quality);
	setNumber("newNum", newcomers);
	setVisible("newNum", newcomers > 0);
}
