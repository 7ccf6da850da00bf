/*
 * Compares a treasure before and after its next refinement, lists the materials and asks the
 * server to refine. The screen keeps only the treasure's id; showTreasure looks the treasure up
 * again whenever treasures or items change. A tap on the key just sends a request, and the news of
 * success that comes back refreshes the screen and opens the success board over it.
 */
#include "Game/UI/Treasure/UI_treasure_grade_up.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Treasure/RefineLights.h"
#include "message/Changes.h"
#include "message/Front.h"
#include "message/ids/Equip.h"
#include "message/MsgEquip.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"

bool openRefining(const std::shared_ptr<Treasure> &treasure)
{
	// An empty list of materials is the sign that no further refinement exists.
	if (!treasure->refineItem.empty())
		return open("UI_treasure_grade_up", ShownObject{treasure});
	front().toast("此宝物已经精炼至满级！");
	return false;
}

void UI_treasure_grade_up::create()
{
	FullScreen::create();
	bool lowWindow = getSceenProportion() <= SceenProportion_PAD;
	show("UI_treasure_grade_up", Above::purse, lowWindow ? Below::nothing : Below::menu);
	// The screen can be opened with news of a refinement as well as with a shown object; the news
	// goes first. If the id finds no treasure, showTreasure closes the form.
	if (auto refined = given<TreasureRefined>().treasure)
		guid = refined->m_guid;
	else if (auto shown = given<ShownObject>().data)
		guid = shown->m_guid;
	on<TreasureRefined>([this](const TreasureRefined &news) {
		// The screen follows the treasure named in the news and is brought up to date first, so
		// that it is right when the success board closes.
		guid = news.treasure->m_guid;
		showTreasure();
		open("UI_treasure_grade_success", ShownObject{news.treasure});
	});
	on<TreasuresChanged>([this] { showTreasure(); });
	on<ItemsChanged>([this] { showTreasure(); });
	onTap("btn_gradeUp", [this] { request(SEND_EQUIP, C_TREASURE_ESSENCE).i(guid).send(); });
	showTreasure();
}

void UI_treasure_grade_up::free() { GameUIManager::closeUIFormByName("UI_treasure_grade_success"); }

// One side: the treasure with so many refinements.
static void fillSide(Node &screen, const Treasure &treasure, const std::string &side, const std::string &board,
					 int refined, const std::optional<AttributeValue> &bonus)
{
	showPlate(widget(screen, board), treasure, treasure.m_data->image_path);
	Widget &info = widget(screen, side + "Info"), &name = widget(info, side + "Name"),
		   &add = widget(info, side + "Add");
	// IconItem takes a shared pointer, and only a reference is at hand, so it gets a copy of the
	// treasure.
	IconItem(std::make_shared<Treasure>(treasure)).ResetWidgetForName(name);
	add.setText(refined > 0 ? "+" + std::to_string(refined) : "");
	centreTogether(name, add, 10);
	lightRefinements(info, refined);
	setText(info, side + "Value", bonus ? attributeLine(bonus->attribute, bonus->value, "：") : "");
}

// What is needed and how much of it is there. A treasure of grade A isn't counted as material for itself.
static void fillNeed(Widget &icon, const Treasure &treasure, const RewardTriple *need)
{
	icon.visible = need != nullptr;
	if (!need)
		return;
	auto object = createObj(need->type, need->id, need->num);
	fillObject(icon, object, {.name = "name"});
	IconItem(object).ResetWidget(icon);
	IconItem(object).addShowInfo(icon);
	const Player &own = player();
	bool isSilver = need->type == TYPE_GOLD;
	// The id passed for grade A keeps the treasure itself out of the count; for other grades 0 is
	// passed.
	int held = isSilver ? own.m_gold
						: own.getObjNum(need->type, need->id, treasure.getQuality() == Quality_A ? treasure.m_guid : 0);
	Widget &count = widget(icon, "num");
	// With 1 held of 2 needed this reads "1/2" in red, with 2 held "2/2" in green. Silver shows
	// just the price, but takes its colour by the same rule.
	count.setText((isSilver ? "" : std::to_string(held) + "/") + std::to_string(need->num));
	count.setTextColor(held < need->num ? rgb(0xff0000) : rgb(0x00ff00));
}

void UI_treasure_grade_up::showTreasure()
{
	auto treasure = player().getTreasureByPos(guid);
	if (!treasure)
		return closeForm();
	constexpr int most = 10;
	int refined = treasure->m_refine_level;
	auto now = treasure->getRefineInfo(), next = treasure->getNextRefineInfo();
	fillSide(*layer, *treasure, "cur", "cardBoard1", refined, now);
	// From 9 the right side shows 10. At 10 it stays at 10, and without a next bonus it repeats
	// the present one.
	fillSide(*layer, *treasure, "next", "cardBoard2", std::min(refined + 1, most), next ? next : now);

	const Rewards &needs = treasure->refineItem;
	constexpr float step = 184;
	// The loop covers all three icons, not just the needed ones, so that icons left over from an
	// earlier state are hidden.
	for (size_t i = 0; i < 3; i++) {
		Widget &icon = widget("icon" + std::to_string(i + 1));
		fillNeed(icon, *treasure, i < needs.size() ? &needs[i] : nullptr);
		Rect place = icon.box();
		// Centres the needed icons as a group: two stand 92 left and right of the middle, three at
		// -184, 0 and 184.
		float middle = widget("needBoard").size.width / 2 + (float(i) - float(needs.size() - 1) / 2) * step;
		icon.setBox({middle - place.width / 2, place.y, place.width, place.height});
	}
	// The last refinement can happen while this screen is open; then the materials vanish and the
	// key is disabled.
	setVisible("needBoard", !needs.empty());
	setEnabled("btn_gradeUp", !needs.empty());
}
