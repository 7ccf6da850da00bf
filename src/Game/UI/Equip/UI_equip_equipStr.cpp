/*
 * Plays the strengthening of one piece of equipment as a row of hammer blows. ask sends the
 * request, take queues the steps that the server answers with, and pass plays one at a time from
 * the frame callback. While they play, level and values are counted up locally; after the last one
 * showEquip reads the player's real piece again. The flag `asked` and the queue together decide
 * when the board may be refreshed from outside.
 */
#include "Game/UI/Equip/UI_equip_equipStr.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Equip/GearRow.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/Request.h"

void UI_equip_equipStr::create()
{
	FullScreen::create();
	show("ui_equipStrenthen", Above::purse);
	auto shown = given<ShownObject>().data;
	guid = shown ? shown->m_guid : 0;
	onTap("btn_up", [this] { ask(C_EQUIP_STR); });
	onTap("btn_auto_up", [this] { ask(C_EQUIP_AUTOSTR); });
	on<StrengthenSteps>([this](const StrengthenSteps &news) { take(news); });
	onFrame([this](float dt) { pass(dt); });
	// The server may tell of the new values before the blows that led to them, or after.
	on<EquipsChanged>([this] {
		// A refresh in between would reveal the result before its blows. Nothing is lost by
		// skipping it, as the last blow calls showEquip.
		if (!asked && blows.empty())
			showEquip();
	});
	// The answer to a request from before the new login may never come, and the flag would go on
	// holding back the refresh.
	on<LoggedInAnew>([this] { asked = false; });
	showEquip();
}

void UI_equip_equipStr::ask(int command)
{
	if (!blows.empty())
		return;
	asked = true;
	request(SEND_EQUIP, command).i(guid).send();
}

// ---- blow by blow ----

void UI_equip_equipStr::take(const StrengthenSteps &news)
{
	asked = false;
	blows.insert(blows.end(), news.steps.begin(), news.steps.end());
}

void UI_equip_equipStr::pass(float dt)
{
	constexpr float secondsPerBlow = 1.5f;
	// The first blow starts as soon as no pause is left, the others at least 1.5 seconds apart.
	if (pause > 0) {
		pause -= dt;
	} else if (!blows.empty()) {
		pause = secondsPerBlow;
		// play gets a reference to the front step, so the step is removed only afterwards.
		play(blows.front());
		blows.pop_front();
		if (blows.empty())
			showEquip();
	}
}

void UI_equip_equipStr::play(const StrengthenSteps::Step &blow)
{
	std::string gained;
	level += blow.levels;
	for (Growing &value : values) {
		// Growth counts in tenths: 25 for each level and a blow of 2 levels add 50 tenths, written
		// as 5. The product is taken in 64 bits.
		int64_t more = int64_t(value.growth) * blow.levels;
		if (value.tenths <= 0 || more <= 0)
			continue;
		value.tenths += more;
		gained += (gained.empty() ? "" : "\n") + attributeLine(value.attribute, double(more) / 10, "+");
	}
	// Comes before the check for levels, so that a blow without any still updates the cost.
	showNumbers(blow.nextCost);
	if (blow.levels <= 0)
		return;
	strikeHammer(*this, blow.levels, gained);
	after(blowLands, [] { SoundManager::playEffect("sound/uiEffect/common_equip_up.mp3"); });
}

// ---- the board ----

void UI_equip_equipStr::showEquip()
{
	auto equip = player().getPropByPos(guid);
	if (!equip)
		return closeForm();
	::showEquip(*layer, *equip, "equipName");
	level = equip->m_level;
	values.clear();
	// Growth is matched to values by position, so both lists must have the same order; a value
	// beyond the end of the growth list gets 0 and stays still during the blows.
	const auto &growing = equip->m_data->baseData;
	for (auto [attribute, value] : equip->getValue())
		values.push_back(
			{attribute, int64_t(value) * 10, values.size() < growing.size() ? growing[values.size()].growth : 0});
	showNumbers(equip->curMoney);
}

static void fillLine(Widget &line, const std::string &name, const std::string &now, const std::string &next)
{
	setText(line, "valueName", name + "：");
	setText(line, "valueNum", now);
	setText(line, "valueNext", next);
}

void UI_equip_equipStr::showNumbers(int nextCost)
{
	setNumber("needMoney", nextCost);
	fillLine(widget("levelItem"), "等级", std::to_string(level), std::to_string(level + 1));
	Lines lines(widget("valueItem"), 34);
	for (const Growing &value : values)
		if (const AttributeCfg *attribute = valueNameForm(value.attribute); attribute && value.tenths > 0) {
			auto written = [&](int64_t tenths) { return valueExchange(double(tenths) / 10, attribute->form); };
			fillLine(lines.add(), attribute->name, written(value.tenths), written(value.tenths + value.growth));
		}
}
