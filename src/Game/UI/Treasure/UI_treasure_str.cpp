/*
 * Raises a treasure level by level, with the server setting the price of each step. create asks
 * for the first price; a tap on the key then asks for a level, and the price that comes back is
 * also the sign that the level was gained, which take answers with the hammer. The treasure is
 * held by id and looked up when needed, while showCost and showTreasure redraw their halves of the
 * screen as news comes in.
 */
#include "Game/UI/Treasure/UI_treasure_str.h"

#include "engine/SoundManager.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/Art/IconItem.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"

void UI_treasure_str::create()
{
	FullScreen::create();
	show("UI_treasure_str", Above::purse);
	if (getSceenProportion() <= SceenProportion_PAD) { // a low window: bench and key move down, the treasure up
		widget("needBoard").at.y -= 30;
		widget("btn_up").at.y -= 16;
		for (const char *part : {"soldierImage", "decoInfo"})
			widget(part).at.y += 8;
	}
	auto shown = given<ShownObject>().data;
	// With nothing given the id stays 0; if that finds no treasure, showTreasure closes the form.
	guid = shown ? shown->m_guid : 0;
	onTap("btn_up", [this] { strengthen(); });
	on<TreasureCost>([this](const TreasureCost &news) { take(news); });
	on<TreasuresChanged>([this] { showTreasure(); });
	on<ItemsChanged>([this] { showCost(); });
	on<CurrencyChanged>([this] { showCost(); });
	// After a new login the price is asked for again.
	on<LoggedInAnew>([this] { askPrice(); });
	showCost();
	showTreasure();
	askPrice();
}

void UI_treasure_str::askPrice()
{
	// Forgetting the old price makes the next answer count as a first one. Otherwise take would
	// strike the hammer although no level was gained.
	cost.reset();
	request(SEND_EQUIP, C_EQUIP_TREASURE_STRFORM).i(guid).send();
}

void UI_treasure_str::strengthen()
{
	// Taps are ignored while the hammer is moving, so no further level is asked for during the
	// blow.
	if (!striking)
		request(SEND_EQUIP, C_EQUIP_TREASURE_STR).i(guid).send();
}

// The first price answers the question for it; every other one comes with a level.
void UI_treasure_str::take(const TreasureCost &news)
{
	// Must be read before the news is stored, because from then on a price is always there.
	bool isFirst = !cost;
	cost = news;
	showCost();
	// If the treasure has left the player's bag, the price is still shown but no hammer falls.
	if (auto treasure = player().getTreasureByPos(guid); treasure && !isFirst)
		strike(*treasure);
}

void UI_treasure_str::strike(const Treasure &treasure)
{
	std::string gained;
	// Names what one level adds, one line per attribute. Attributes without a base value or
	// without growth are left out.
	for (const GrowingValue &value : treasure.m_data->baseData)
		if (value.base > 0 && value.growth > 0)
			gained += (gained.empty() ? "" : "\n") + attributeLine(value.attribute, value.growth, "+");
	SoundManager::playEffect("sound/uiEffect/common_equip_lvlup.mp3");
	striking = true;
	strikeHammer(*this, 1, gained);
	// Frees the key again once the blow is over.
	after(blowEnds, [this] { striking = false; });
}

// ---- the board ----

static void fillLine(Widget &line, const std::string &name, const std::string &now, const std::string &next)
{
	setText(line, "valueName", name + "：");
	setText(line, "valueNum", now);
	setText(line, "valueNext", next);
	// The arrow makes sense only with a next value to point at.
	setVisible(line, "onward", !next.empty());
}

void UI_treasure_str::showTreasure()
{
	auto treasure = player().getTreasureByPos(guid);
	if (!treasure)
		return closeForm();
	showPlate(widget("soldierImage"), *treasure, treasure->m_data->image_path);
	IconItem(treasure).ResetWidgetForName(widget("equipName"));
	fillLine(widget("levelItem"), "等级", std::to_string(treasure->m_level), std::to_string(treasure->m_level + 1));

	const auto &growing = treasure->m_data->baseData;
	const auto values = treasure->getValue();
	Lines lines(widget("valueItem"), 30);
	for (size_t i = 0; i < values.size(); i++)
		if (const AttributeCfg *attribute = valueNameForm(values[i].attribute); attribute && values[i].value > 0) {
			// Values and growths are matched by index; a value past the end of the growth list
			// counts as not growing. A value of 100 with growth 8 shows 100 and 108, while one
			// without growth shows no next value.
			int growth = i < growing.size() ? growing[i].growth : 0;
			fillLine(lines.add(), attribute->name, valueExchange(values[i].value, attribute->form),
					 growth > 0 ? valueExchange(values[i].value + growth, attribute->form) : "");
		}
}

static void showPrice(Widget &label, const std::string &text, bool isThere)
{
	label.setText(text);
	label.setTextColor(isThere ? rgb(0x00ff00) : rgb(0xff0000));
}

// At the last level there is no price.
void UI_treasure_str::showCost()
{
	// An item id without a record gives no essence, and its part of the board is hidden.
	auto essence = cost && getItemCfg(cost->itemId) ? createObj(TYPE_ITEM, cost->itemId, cost->itemNum) : nullptr;
	// On opening, too, the board is hidden until the first answer from the server. The return
	// below keeps the rest from reading an absent price.
	setVisible("needBoard", cost.has_value());
	setVisible("essence", essence != nullptr);
	if (!cost)
		return;
	const Player &own = player();
	fillObject(*layer, createObj(TYPE_GOLD, 0, 0), {.icon = "resMoney", .name = "moneyName"});
	showPrice(widget("moneyNum"), std::to_string(cost->money), own.m_gold >= cost->money);
	fillObject(*layer, essence, {.icon = "resItem", .name = "resName"});
	int held = own.getItemNum(cost->itemId);
	// Having exactly enough is enough: 5 of 5 is green, 3 of 5 is red. The silver above shows the
	// price alone, coloured by the same rule.
	showPrice(widget("resNum"), std::to_string(held) + "/" + std::to_string(cost->itemNum), held >= cost->itemNum);
}
