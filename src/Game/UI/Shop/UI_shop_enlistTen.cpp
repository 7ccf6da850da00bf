/*
 * Shows the partners of a ten-draw flying into a grid, with keys to draw again. create fills in
 * the costs and hands the card ids to addSoldier, which gives each tile its own delayed sequence
 * that ends in land. The keys are hidden until the last tile has arrived, and a tap on one sends
 * the next request and closes the screen.
 */
#include "Game/UI/Shop/UI_shop_enlistTen.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Shop/Recruiting.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "message/Account.h"
#include "message/ids/Gacha.h"
#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"

void UI_shop_enlistTen::create()
{
	FullScreen::create();
	z = 2;
	show("ui_shop_enlistTen", Above::nothing, Below::nothing);
	setGround("places/summon_night.jpg", 0);
	flashArmature(*layer, "UIRes/other_yanhua/other_yanhua", 0, {VogWinCenterX(), VogGetWinSize().height - 300}, -1);

	const GachaState &state = account<MsgGacha>().state;
	RecruitGroup gold(C_GACHA_JINZU);
	showCost(*layer, gold, {"textRes1", "curNum", "textRes2", "price1"});
	setNumber("price10", state.jin10Money);
	// One of the two texts is visible: a count of draws while leftNum is above 0, the other text
	// from 0 down.
	setVisible("textLayer1", state.leftNum > 0);
	setVisible("textLayer2", state.leftNum <= 0);
	setNumber("leftNum", state.leftNum);
	onTap("btn_enlist1", [this, payment = gold.payment(false)] { recruitMore(C_GACHA_JINZU, payment); });
	onTap("btn_enlist10", [this] { recruitMore(C_GACHA_JINZU10, ENLIST_TYPE_GOLD); });

	auto cards = given<RecruitedTen>().cardForm;
	addSoldier({cards.begin(), cards.end()});
}

// Who is of quality S or better stands in light, and a burst of it tells when he lands.
static void land(Widget &tile, const Card &card)
{
	constexpr float size = 0.5f;
	Widget &board = widget(tile, "board");
	if (card.getQuality() >= Quality_S) {
		addArmature(board, "UIRes/effect_C1_2/effect_C1_2", 0, {}, 0, 0).setScale(size);
		flashArmature(tile, "uieffect/effect_C1_1", 0, board.at, 1).setScale(size);
	}
	// makeTile drew the art with movement 0 for the flight; after landing it is shown again
	// without that setting.
	showCardArt(board, card, {.scale = 0.4f, .feet = {0, -60}, .badge = false});
}

static std::shared_ptr<Widget> makeTile(const Card &card)
{
	auto tile = MyGui::createGui("ui_shop_enlistItem");
	Widget &name = widget(*tile, "name"), &board = widget(*tile, "board");
	name.setText(card.getName());
	name.setTextColor(qualityColor(card.getQuality()));
	setPicture(*tile, "mark", gradeLetter(card));
	board.setPicture(cardFrame(card));
	showCardArt(board, card, {.scale = 0.4f, .feet = {0, -60}, .movement = 0, .badge = false});
	return tile;
}

void UI_shop_enlistTen::addSoldier(const std::vector<int> &cardIds)
{
	constexpr float between = 0.15f, flight = 0.2f, large = 4;
	SoundManager::playEnlistSucces();
	Widget &place = widget("cardLayer"), &keys = widget("btn_layer");
	float start = 0;
	for (int i = 0; i < std::ssize(cardIds); i++) {
		// An id without a card record is skipped. Its slot stays empty, because places are counted
		// by i and not by the tiles made.
		if (!getCardCfg(cardIds[size_t(i)]))
			continue;
		Card card;
		card.setDataId(cardIds[size_t(i)]);
		auto tile = makeTile(card);
		place.add(tile);
		tile->at = {place.size.width / 2, place.size.height / 2};
		tile->setScale(large);
		// Hidden until its turn, or all the tiles would lie enlarged in the middle from the start.
		tile->visible = false;
		// Kept after the loop, where it times the keys: ten cards end at 1.5 + 0.2 = 1.7 seconds.
		// With no valid card it stays 0.
		start = between * float(i + 1);
		// Five to a row: i = 7 is column 2 of row 1, so x = 73 + 2 * 123 = 319 and y = 340 - 240 =
		// 100.
		Point slot{73 + float(i % 5) * 123, 340 - float(i / 5) * 240};
		// `::show` is the global action, which the form's own show would hide here. The callback
		// takes a plain pointer, since a shared one held by the tile's own action would keep the
		// tile alive.
		tile->run(sequence(wait(start), ::show(), together(scaleTo(flight, 1), moveTo(flight, slot)),
						   call([tile = tile.get(), card] { land(*tile, card); })));
	}
	keys.visible = false;
	after(start + flight, [&keys] { keys.visible = true; });
}

void UI_shop_enlistTen::recruitMore(int command, int payment)
{
	recruit(command, EnlistType(payment));
	closeForm();
}
