/*
 * Tells the player of a new level: a partner, the values before and after, and up to two buttons
 * to what has opened. The numbers come by position in `LevelUp`, some as gains and some as pairs
 * of old and new. Flags 5 and 6 choose the larger layout and decide whether `addWays` runs, so it
 * is called with at least one way open.
 */
#include "Game/UI/MapFight/UI_shengji.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Levels.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/ResultTitle.h"
#include "message/MsgPlayer.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "sdk/Tracking.h"

void UI_shengji::create()
{
	PopUp::create();
	z = 10;
	layer->setPriority(-10);
	SoundManager::playEffect("sound/uiEffect/eff_upgrade.mp3");
	shade = 225;

	LevelUp info = given<LevelUp>();
	bool snatch = info.at(5) == 1, arena = info.at(6) == 1;
	dropIn(snatch || arena ? "ui_shengji_big" : "ui_shengji_small",
		   [this] { addResultTitle(widget("bglayer"), ResultTitle::levelUp); });
	if (getSceenProportion() <= SceenProportion_PAD) { // the stars over the word need room
		constexpr float scale = 0.95f;
		Widget &board = widget("bglayer");
		board.setScale(scale);
		// Moves the board by half of the width it loses: one 600 wide goes 15 to the right.
		board.at.x += board.size.width * (1 - scale) / 2;
	}
	showPartner();
	showValues(info);
	if (snatch || arena)
		addWays(snatch, arena);
	flashArmature(*layer, "uieffect/effect_C1_1", 0, {VogWinCenterX(), VogWinCenterY()});
}

void UI_shengji::free()
{
	if (!GameUIManager::leavingGame)
		sendFirstLogInfo({18, 30, 43});
}

// The first of the battle order, as the others see him.
void UI_shengji::showPartner()
{
	for (int position = 0; position < 6; position++)
		if (auto card = player().getFightingCard(position)) {
			showCardArt(widget("partner"), *card, {.scale = 0.88f, .badge = false});
			return;
		}
}

// Entries 1 and 2 are gains, taken off the player's present level and energy to get the old ones,
// so the player must already hold the new values. Entries 7 to 10 bring old and new themselves.
void UI_shengji::showValues(const LevelUp &info)
{
	int64_t level = player().m_level;
	int64_t energy = player().m_Energy.getValue();
	setText("level_yuan", "Lv:" + std::to_string(level - info.at(1)));
	setText("level_xian", "Lv:" + std::to_string(level));
	showGrowth("naili", energy - info.at(2), energy);
	showGrowth("enymax", info.at(7), info.at(8));
	showGrowth("weituomax", info.at(9), info.at(10));
	// Counts the places that open above the old level and up to the new one. From level 9 to 12,
	// places opening at 10 and 12 count, and one opening at 9 doesn't.
	auto newSeats =
		std::ranges::count_if(openOpsLevel, [&](int opens) { return opens > level - info.at(1) && opens <= level; });
	// The widget for the new number has no suffix here, hence the empty last argument.
	showGrowth("wujiangnum", info.at(3) - newSeats, info.at(3), "");
	setNumber("jinbiNum", info.at(4));
}

// Widget names are built from `value`: "naili" fills "naili_yuan" and "naili_xian", and shows or
// hides "naili_grew". If nothing grew, the old number and the mark are hidden and the new number
// keeps its colour.
void UI_shengji::showGrowth(const std::string &value, int64_t before, int64_t now, const std::string &after)
{
	setNumber(value + "_yuan", before);
	setNumber(value + after, now);
	bool grew = now > before;
	setVisible(value + "_yuan", grew);
	setVisible(value + "_grew", grew);
	if (grew)
		widget(value + after).setTextColor(rgb(0x8dffb4));
}

// A single way stands in the middle.
void UI_shengji::addWays(bool snatch, bool arena)
{
	auto add = [this](const char *button, const char *form, bool opened, bool alone) {
		Widget &way = widget(button);
		way.visible = opened;
		if (alone)
			way.at.y = way.parent()->size.height / 2;
		way.onTap([form] { GameUIManager::openOrReturn(form); });
	};
	// Each way is alone when the other is closed, so the last argument is the other's flag turned
	// round.
	add("bt_duobao", "UI_grab", snatch, !arena);
	add("bt_jingjichang", "UI_fight", arena, !snatch);
}
