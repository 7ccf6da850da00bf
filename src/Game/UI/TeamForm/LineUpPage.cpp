/*
 * Builds the page for one slot of a line-up: the partner with his values and bonds, his gear and
 * his jewels. build has to run first, since it makes the figure, the info board and the jewel
 * board that the other methods use; after that each show method can be called alone to redraw its
 * part. The page also serves other players' line-ups: isMine, found by comparing the owner's
 * address with player(), holds back the keys and blinking signs there.
 */
#include "Game/UI/TeamForm/LineUpPage.h"

#include "Game/Cons/Levels.h"
#include "Game/Cons/Looks.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"

static const std::string emptyFrame = "UI_board/teamItem_white.png";

std::shared_ptr<GameData> gearAt(const Player &owner, int slot, int place)
{
	auto isWornHere = [=](const auto &item) { return item.ownerPos == slot && item.m_data->posType == place; };
	// Places 0 to 3 are looked up among the props, 4 and 5 among the treasures. The lambda is
	// generic because the two lists hold different types.
	if (place < 4)
		return owner.m_propList.find(isWornHere);
	return owner.m_treasureList.find(isWornHere);
}

std::shared_ptr<Jewel> jewelAt(const Player &owner, int slot, int place)
{
	return owner.m_jewelList.find([=](const Jewel &jewel) { return jewel.ownerPos == slot && jewel.posType == place; });
}

void blink(Widget &sign, bool on)
{
	// A call may find the sign in the middle of a fade. Without the stop two fades would run at
	// once, and without the reset the sign could stay half transparent.
	sign.stopActions();
	sign.opacity = 255;
	sign.visible = on;
	if (on)
		sign.run(forever(sequence(fadeOut(1), fadeIn(1))));
}

// ---- the boards of a page ----

LineUpPage::LineUpPage(const Player &owner, int slot)
	: Panel(VogGetWinSize()), owner(owner), slot(slot), isMine(&owner == &player())
{
	name = "page" + std::to_string(slot);
}

static bool isLowWindow() { return getSceenProportion() <= SceenProportion_PAD; }

// What is worn stands between the portraits and the values, and as far apart as the window allows.
static Size boardSize()
{
	if (isLowWindow())
		return {640, 440};
	float proportion = getSceenProportion();
	// Low windows have been dealt with above; from here the board grows higher with the
	// proportion, from 400 through 450 to 500.
	return proportion < SceenProportion_4S ? Size{600, 400}
										   : Size{580, proportion == SceenProportion_4S ? 450.0f : 500.0f};
}

static Point boardMiddle()
{
	constexpr float lowerEdge = 330, top = 156;
	// The middle between 330 above the lower edge and 156 below the upper one: a window 960 high
	// gives (330 + 804) / 2 = 567.
	return {VogWinCenterX(), (lowerEdge + VogGetWinSize().height - top) / 2};
}

Widget &LineUpPage::addBoard(const char *layout)
{
	auto board = std::static_pointer_cast<Widget>(MyGui::createGui(layout));
	board->resize(boardSize());
	board->anchor = {0.5f, 0.5f};
	board->at = boardMiddle();
	// Together with the size of 640 by 440 this covers 512 by 352 on the screen.
	if (isLowWindow())
		board->setScale(0.8f);
	add(board);
	return *board;
}

void LineUpPage::build()
{
	constexpr float feet = 180, feetOnLowWindow = 145; // below the middle of what is worn
	figure = &make<Node>();
	// The figure hangs on the same middle as the boards, so it moves with them when the window's
	// height changes.
	figure->at = boardMiddle() - Point{0, isLowWindow() ? feetOnLowWindow : feet};
	figure->setScale(1.12f);

	jewels = &addBoard("ui_team_jewel");
	addBoard("ui_team_equip");
	// The slot in the name tells the areas of several pages apart: slot 2 has "soldierImage2".
	widget(*this, "touchArea").name = "soldierImage" + std::to_string(slot);

	constexpr Point infoCorner{50, 115};
	auto board = MyGui::createGui("ui_team_info");
	board->at = infoCorner;
	add(board);
	// A plain pointer is enough, as the page holds the board as its child.
	info = board.get();
	for (const char *key : {"oneKey", "btn_fashuin"})
		::setVisible(*this, key, isMine);

	// These come last: wearJewels uses the jewel board, and showCard the figure and the info
	// board, all set above.
	wearJewels(false);
	showCard();
	showGear();
	showJewels();
}

void LineUpPage::wearJewels(bool yes)
{
	// The jewels go as a whole board but the gear part by part, so whatever else stands on the
	// gear's board is left alone.
	jewels->visible = yes;
	for (const char *part : {"equip_Head", "equip_Body", "equip_Weapon", "equip_Hands", "equip_Food", "equip_Deco"})
		::setVisible(*this, part, !yes);

	// The key offers what isn't shown.
	const std::string jewelKey = "UIRes/UIProject/UI_res/UI_button_spc/btn_jewel",
					  gearKey = "UI_mainmenu/mainUI_Btn_108";
	auto &key = ::widget<Button>(*this, "btn_mark");
	if (yes)
		key.setPictures(gearKey + ".png", gearKey + "pressed.png");
	else
		key.setPictures(jewelKey + ".png", jewelKey + "_press.png");
	key.setText(yes ? "装备" : "宝石");
}

// ---- the partner ----

void LineUpPage::showCard()
{
	auto card = owner.getCardByPos(slot);
	// An empty slot hides the whole info board and the figure, so their old contents needn't be
	// cleared.
	info->visible = figure->visible = card != nullptr;
	blink(widget(*this, "prompt"), isMine && !card);
	if (!card)
		return;
	showFigure(*card);
	::setPicture(*info, "soldierMark", gradeLetter(*card));
	showCardName(*info, *card);
	// One's own partner is shown against the player's level, as in "等级：12/30"; another player's
	// only as "等级：12".
	std::string most = isMine ? "/" + std::to_string(owner.m_level) : "";
	::setText(*info, "soldierLevel", "等级：" + std::to_string(card->m_level) + most);
	showCardStats(*info, *card);
	::setVisible(*info, "tishiText", isMine && slot > 0);

	const auto &bonds = card->m_data->jiban;
	// Runs over m_cooperation, which may be longer than the list of bonds: with six entries and
	// four bonds, "contect5" and "contect6" are emptied and their tags hidden.
	for (size_t i = 0; i < card->m_cooperation.size(); i++) {
		Widget &bond = widget(*info, "contect" + std::to_string(i + 1));
		bond.setTextColor(wordColor(card->m_cooperation[i] > 0 ? color_Words : color_Grey));
		bond.setText(i < bonds.size() ? bonds[i].name : "");
		::setVisible(*info, "tag" + std::to_string(i + 1), i < bonds.size());
	}
}

void LineUpPage::showFigure(const Card &card)
{
	// The art is drawn anew only for another body, so a new level or advance leaves the figure as
	// it stands. After an empty slot the same partner just becomes visible again.
	if (shownBody == card.getRes())
		return;
	shownBody = card.getRes();
	showCardArt(*figure, card, {.scale = isLowWindow() ? 0.8f : 1});
}

// ---- gear and treasures ----

void LineUpPage::showGear()
{
	for (int place = 0; place < 6; place++)
		showGearAt(place);
}

void LineUpPage::showGearAt(int place)
{
	static const std::array captions{"头盔", "衣服", "武器", "笼手", "御守", "戒指"};
	const std::string number = std::to_string(place);
	Widget &picture = widget(*this, "equip" + number), &name = widget(*this, "text" + number);
	auto item = gearAt(owner, slot, place);
	// What isn't an Equip is read as a Treasure further down, so gearAt must give nothing but
	// these two.
	auto equip = std::dynamic_pointer_cast<Equip>(item);
	auto treasure = std::dynamic_pointer_cast<Treasure>(item);

	blink(widget(*this, "addMark" + number), isMine && !item);
	::setVisible(*this, "level" + number, item != nullptr);
	if (item) {
		IconItem(item).ResetWidget(picture);
		IconItem(item).ResetWidgetForName(name);
		::setNumber(*this, "level" + number, equip ? equip->m_level : treasure->m_level);
	} else {
		// The place may have shown a piece with an effect, which would otherwise stay on the empty
		// frame.
		suitEffect(picture, false);
		picture.setPicture(emptyFrame);
		name.setTextColor(wordColor(color_LightGreen));
		name.setText(captions[size_t(place)]);
	}
	// Only the treasure places, 4 and 5, have a label for the refine level.
	if (place < 4)
		return;
	// An empty place, a negative refine level or a quality below 2 hides the label; 0 is written
	// then, so that no old number is left in it.
	bool refined = treasure && treasure->m_refine_level >= 0 && treasure->getQuality() >= 2;
	::setVisible(*this, "label_refine_level" + number, refined);
	::setNumber(*this, "label_refine_level" + number, refined ? treasure->m_refine_level : 0);
}

// ---- jewels ----

void LineUpPage::showJewels()
{
	for (int place = 0; place < 6; place++)
		showJewelAt(place);
}

void LineUpPage::showJewelAt(int place)
{
	int openLevel = openJewelLevel[size_t(place)];
	// The level counts only for the player's own page; on another's each place is open and shows
	// what is there.
	bool open = !isMine || owner.m_level >= openLevel;
	// A closed place counts as empty, without a look at the list.
	auto jewel = open ? jewelAt(owner, slot, place) : nullptr;
	Widget &setting = widget(*this, "jewel_" + std::to_string(place));
	Widget &picture = widget(setting, "jewel_item" + std::to_string(place));

	// Three cases follow: a closed place tells the level that opens it, an open and empty one
	// blinks if it is the player's own, and a filled one shows the jewel's level.
	blink(widget(setting, "add"), isMine && open && !jewel);
	::setText(setting, "level", jewel ? std::to_string(jewel->m_data->level) : "");
	::setText(setting, "text", open ? "" : std::to_string(openLevel) + "级\n开启");
	::setText(setting, "name", "");
	picture.setPicture(emptyFrame);
	IconItem(jewel).ResetWidget(picture);
	IconItem(jewel).ResetWidgetForName(widget(setting, "name"));
}
