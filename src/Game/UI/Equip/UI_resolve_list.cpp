/*
 * Lets the player pick what goes into the kiln, from partners, equipment or treasures that qualify
 * for melting or rebirth. refresh fills the list for the current tab and empties the selection;
 * taps and grade boxes then change `chosen`, a set of guids, and redraw brings rows, count and
 * price in line with it. finish turns the selection into a `KilnOffer`, asks first if something
 * valuable is in it, and hands it to the kiln. The mode is fixed by the opening value, while the
 * goods change with the tab.
 */
#include "Game/UI/Equip/UI_resolve_list.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Looks.h"
#include "Game/objs/Player.h"
#include "Game/objs/SortOrders.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/UI_common_board.h"
#include "Game/UI/Equip/GearRow.h"
#include "Game/UI/Equip/KilnOffer.h"
#include "Game/UI/GameUIManager.h"
#include "message/Changes.h"
#include "message/Front.h"
#include "platform/widget/CheckBox.h"

#include <map>

using Things = std::vector<std::shared_ptr<GameData>>;

// ---- what may go in ----

static bool fits(const Card &card, bool rebirth)
{
	// Rebirth needs a partner above level 1; melting takes one of any level, as long as its
	// m_addLevel isn't above 0.
	return !card.isInTeam() && !card.isLocked && (rebirth ? card.m_level > 1 : card.m_addLevel <= 0);
}

static bool fits(const Equip &equip, bool rebirth) { return equip.ownerPos < 0 && (!rebirth || equip.m_level > 1); }

static bool fits(const Treasure &treasure, bool rebirth)
{
	// This one item is kept out of both modes.
	constexpr int refiningCrystal = 35200;
	if (treasure.ownerPos >= 0 || treasure.m_dataId == refiningCrystal)
		return false;
	// A treasure of level 10 that was never refined qualifies for both modes; once refined, it can
	// only be reborn.
	return rebirth ? treasure.m_level > 1 || treasure.m_refine_level > 0 : treasure.m_refine_level == 0;
}

template <typename T> static Things fitting(const List<T> &owned, bool rebirth)
{
	Things things;
	for (auto &thing : owned)
		if (fits(*thing, rebirth))
			things.push_back(thing);
	return things;
}

static Things fitting(const KilnChoice &choice)
{
	Player &own = player();
	switch (choice.goods) {
	case KilnGoods::partners:
		// Sorts the player's own list in place, so the new order outlasts this screen. Equipment
		// and treasures keep the order they have.
		own.m_cardList.sort(sortCard);
		return fitting(own.m_cardList, choice.rebirth);
	case KilnGoods::equipment:
		return fitting(own.m_propList, choice.rebirth);
	case KilnGoods::treasures:
		return fitting(own.m_treasureList, choice.rebirth);
	}
	return {};
}

// ---- the screen ----

struct Filter
{
	const char *box;
	int grade;
};
// Grade S has no box, so such things are chosen only by tapping them one by one.
static constexpr Filter filters[] = {{"select_A", Quality_A}, {"select_B", Quality_B}, {"select_C", Quality_C}};

void UI_resolve_list::create()
{
	FullScreen::create();
	choice = given<KilnChoice>();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show(choice.rebirth ? "ui_resolve_list_2" : "ui_resolve_list", Above::purse, Below::nothing);
	list = {*this, "listLayer", "ui_resolve_item", [this](Widget &row, const Thing &thing) { fill(row, thing); }};
	list.onTap([this](const Thing &thing) { choose(thing); });
	list.whenEmpty(choice.rebirth ? "没有需要重生的" : "没有可以分解的");
	// The filter boxes are looked up only when melting; refresh and redraw make the same
	// distinction between the two layouts.
	if (!choice.rebirth)
		wireFilters();
	onTap("btn_resolve", [this] { finish(); });

	tabs = {*layer, {"check_soldier", "check_equip", "check_deco"}, [this](int tab) {
				// The tab number is cast straight to the goods, so the order of the tabs must
				// match the enum.
				choice.goods = KilnGoods(tab);
				refresh();
				list.list().jumpToTop();
			}};
	tabs.select(int(choice.goods));
	on<CardsChanged>([this] { changed(KilnGoods::partners); });
	on<EquipsChanged>([this] { changed(KilnGoods::equipment); });
	on<TreasuresChanged>([this] { changed(KilnGoods::treasures); });
}

// What was chosen may be gone: the player starts anew.
void UI_resolve_list::changed(KilnGoods goods)
{
	// `seen` holds the kinds shown so far. A change to one of them rebuilds the current tab, even
	// if that tab shows another kind.
	if (seen.contains(goods))
		refresh();
}

void UI_resolve_list::refresh()
{
	seen.insert(choice.goods);
	// The set holds bare guids without their kind, so a selection must not survive a change of
	// tab.
	chosen.clear();
	if (!choice.rebirth)
		for (const char *box : {"select_A", "select_B", "select_C", "select_All"})
			widget<CheckBox>(box).setSelected(false);
	list.show(fitting(choice));
	redraw();
}

static int priceAt(const std::vector<int> &prices, int step)
{
	// Steps outside the table take its nearest end: with prices 0, 50, 100, step 5 costs 100 and
	// step -1 costs 0. An empty table costs nothing.
	return prices.empty() ? 0 : prices[size_t(std::clamp(step, 0, int(prices.size()) - 1))];
}

static int rebirthPrice(const GameData &thing)
{
	const ResolveTexts &prices = tables().resolve;
	// Only a partner's price rises with its m_addLevel; equipment and treasures pay the first
	// entry of their table.
	if (auto *card = dynamic_cast<const Card *>(&thing))
		return priceAt(prices.chongsheng_huoban_cost, card->m_addLevel);
	return priceAt(thing.m_type == TYPE_EQUIP ? prices.chongsheng_zhuangbei_cost : prices.chongsheng_baowu_cost, 0);
}

void UI_resolve_list::redraw()
{
	list.list().updateAll();
	setText("selectNum", "已选择数量 : " + std::to_string(chosen.size()) + "/" + std::to_string(list.records().size()));
	if (!choice.rebirth)
		return;
	// choose leaves at most one thing selected in rebirth, so the first one sets the price.
	Things reborn = chosenThings();
	setText("costGold", "花费金币：" + std::to_string(reborn.empty() ? 0 : rebirthPrice(*reborn[0])));
}

void UI_resolve_list::fill(Widget &row, const Thing &thing) const
{
	GearFacts facts = factsOf(*thing);
	auto *card = dynamic_cast<const Card *>(thing.get());
	IconItem icon(thing);
	icon.ResetWidget(::widget(row, "icon"));
	icon.ResetWidgetForName(::widget(row, "itemName"), 0, card ? card->m_addLevel : 0);
	::setText(row, "itemLevel", "等级 : " + std::to_string(facts.level));
	::setVisible(row, "mark", card);
	::setPicture(row, "mark", wordsResPath[size_t(thing->getQuality()) + 1]);
	showRefined(row, facts);
	::widget<CheckBox>(row, "check").setSelected(chosen.contains(thing->m_guid));
}

// ---- choosing ----

void UI_resolve_list::choose(const Thing &thing)
{
	// Remembered before the set is cleared, so that a second tap still takes the choice back. In
	// rebirth, a tap on B replaces A, and another tap on B leaves nothing chosen.
	bool wasChosen = chosen.contains(thing->m_guid);
	if (choice.rebirth)
		chosen.clear();
	if (wasChosen)
		chosen.erase(thing->m_guid);
	else
		chosen.insert(thing->m_guid);
	redraw();
}

void UI_resolve_list::wireFilters()
{
	for (auto [box, grade] : filters)
		widget<CheckBox>(box).onChange.add([this, grade](bool isChosen) { chooseGrade(grade, isChosen); });
	widget<CheckBox>("select_All").onChange.add([this](bool isChosen) {
		// chooseGrade recomputes select_All after each grade, so when all are ticked the box goes
		// off after A and B and is on again after C.
		for (auto [box, grade] : filters) {
			widget<CheckBox>(box).setSelected(isChosen);
			chooseGrade(grade, isChosen);
		}
	});
}

void UI_resolve_list::chooseGrade(int grade, bool isChosen)
{
	// Works on the records in the list alone, and leaves things of other grades as they were
	// chosen by hand.
	for (const Thing &thing : list.records())
		if (thing->getQuality() != grade)
			continue;
		else if (isChosen)
			chosen.insert(thing->m_guid);
		else
			chosen.erase(thing->m_guid);
	widget<CheckBox>("select_All").setSelected(std::ranges::all_of(filters, [this](const Filter &filter) {
		return widget<CheckBox>(filter.box).selected;
	}));
	redraw();
}

Things UI_resolve_list::chosenThings() const
{
	Things things;
	// Follows the order of the list, not that of the taps, and this is also the order of the guids
	// in the offer.
	std::ranges::copy_if(list.records(), std::back_inserter(things),
						 [this](const Thing &thing) { return chosen.contains(thing->m_guid); });
	return things;
}

// ---- into the fire ----

static std::string questionFor(const KilnChoice &choice, const Things &things)
{
	const ResolveTexts &texts = tables().resolve;
	if (choice.goods == KilnGoods::partners)
		return choice.rebirth ? texts.chongsheng_tanbanDesc_huoban : texts.fenjie_tanbanDesc_huoban;
	if (choice.goods == KilnGoods::equipment)
		return choice.rebirth ? texts.chongsheng_tanbanDesc_zhuangbei : texts.fenjie_tanbanDesc_zhuangbei;
	if (choice.rebirth)
		return texts.chongsheng_tanbanDesc_baowu;

	// The best treasures are named, each kind once: as crystals they refine others.
	const std::string ink = "[c 0x7d0000]", violet = "[c 0xff00ff]";
	// Counts equal names: two of X and one of Y become "X×2、Y", in the map's order by name.
	std::map<std::string, int> best;
	for (const auto &thing : things)
		if (thing->getQuality() >= Quality_S)
			best[thing->getName()]++;
	std::string names;
	for (const auto &[name, count] : best)
		names += (names.empty() ? "" : ink + "、") + violet + "[m 1][" + name + "]" +
				 (count > 1 ? "×" + std::to_string(count) : "");
	// The question comes up from grade A on, but names start at grade S; with nothing above A the
	// plain text is used.
	if (names.empty())
		return texts.fenjie_tanbanDesc_baowu;
	return ink + "您所分解的\n\n" + names + "\n\n" + ink + "[m 0]是" + violet + "S级" + ink + "宝物(分解后可得到精炼" +
		   violet + "S级" + ink + "宝物的" + violet + "宝物结晶" + ink + ")，是否要分解？";
}

static void handOver(const KilnOffer &offer)
{
	// The list closes first. If a kiln is open it gets the offer directly; otherwise a new one is
	// opened with it.
	GameUIManager::closeUIFormByName("UI_resolve_list");
	if (auto kiln = GameUIManager::getTopUIFormByName("UI_resolve"))
		kiln->hand(offer);
	else
		open("UI_resolve", offer);
}

void UI_resolve_list::finish() const
{
	SoundManager::playSwitchEffect();
	// Indexed by the goods, so the order must be partners, equipment, treasures.
	static const char *const missing[] = {"您还没选择伙伴", "您还没选择装备", "您还没选择宝物"};
	Things things = chosenThings();
	if (things.empty())
		return front().toast(missing[int(choice.goods)]);
	KilnOffer offer{choice, {}};
	bool isPrecious = false;
	for (const Thing &thing : things) {
		offer.guids.push_back(thing->m_guid);
		// One thing of grade A or better is enough to ask; a selection wholly below that goes to
		// the kiln at once.
		isPrecious |= thing->getQuality() >= Quality_A;
	}
	if (!isPrecious)
		return handOver(offer);
	// The board answers later, so its handler holds a copy of the offer and doesn't need this
	// screen.
	showCommonBoard({questionFor(choice, things), {"确定"}, {"取消"}, [offer] { handOver(offer); }});
}
