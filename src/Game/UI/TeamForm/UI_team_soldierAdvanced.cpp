/*
 * Shows a partner's present and next values side by side, and plays an effect when he has
 * advanced. The form keeps his guid and looks the card up anew through card(), which is null once
 * he is gone. The key sends a request and changes no values itself: CardsChanged redraws them, and
 * AdvanceCost brings the costs. oldData holds the state before the advance, and comparing it with
 * the card tells whether the costs follow an advance.
 */
#include "Game/UI/TeamForm/UI_team_soldierAdvanced.h"

#include "engine/SoundManager.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "Game/UI/TeamForm/Places.h"
#include "Game/UI/TeamForm/UI_team_advanceSuccess.h"
#include "message/Changes.h"
#include "message/ids/Player.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"

constexpr int highestAdvance = 7;

void UI_team_soldierAdvanced::create()
{
	FullScreen::create();
	show("ui_team_soldierGradeUp", Above::purse, Below::nothing);
	guid = given<OwnCard>().guid;
	if (!card())
		return closeForm();
	// A copy, not the shared card, so that later changes of the card leave it as it was.
	oldData = *card();
	layOut();
	setSoldierData();
	for (const char *part : {"moneyItem", "resItem", "cardItem"})
		setVisible(part, false);

	onTap("btn_gradeUp", [this] { request(SEND_PLAYER, C_PLAYER_CARD_GRADE_UP).i(guid).send(); });
	on<CardsChanged>([this] { card() ? setSoldierData() : closeForm(); });
	on<LoggedInAnew>([this] { request(SEND_PLAYER, C_PLAYER_CARD_ADVANCED).i(guid).send(); });
	on<AdvanceCost>([this](const AdvanceCost &cost) {
		if (!card())
			return;
		showCosts(cost);
		// Equal levels mean costs without an advance, and nothing is played; +3 in oldData and +4
		// on the card start the effect.
		if (card()->m_addLevel > oldData.m_addLevel)
			celebrate();
	});
}

std::shared_ptr<Card> UI_team_soldierAdvanced::card() const { return player().getCardById(guid); }

// ---- now and afterwards ----

// Figures, values and costs share what the window leaves them.
void UI_team_soldierAdvanced::shareOut(float figures, float costs)
{
	// 150 is left free at the top, and the layers are stacked from there down. In a window 1150
	// high, shares of 0.407 and 0.395 give heights of 407, 198 and 395, with lower edges at 593,
	// 395 and 0.
	float height = VogGetWinSize().height - 150, below = height;
	for (auto [part, share] :
		 {std::pair("upLayer", figures), {"midLayer", 1 - figures - costs}, {"downLayer", costs}}) {
		below -= share * height;
		widget(part).setBox({0, below, VogGetWinSize().width, share * height});
	}
}

void UI_team_soldierAdvanced::layOut()
{
	shareOut(0.407f, 0.395f);
	if (getSceenProportion() <= SceenProportion_PAD) {
		widget("cardBoard1").at = {175, 50};
		widget("cardBoard2").at = {470, 50};
		widget("itemTitle").at = {267, 145};
	}
	constexpr float feet = 70;
	for (const char *number : {"1", "2"}) {
		Widget &board = widget(std::string("cardBoard") + number);
		board.setPicture(cardFrame(*card()));
		::setPicture(board, std::string("soldierMark") + number, gradeLetter(*card()));
		// The feet are placed from the board's anchor, so the anchor's height is taken off to set
		// them 70 above the lower edge. An anchor at 0.5 of a height of 300 gives -80.
		showCardArt(board, *card(), {.feet = {0, feet - board.anchor.y * board.size.height}, .badge = false});
	}
}

static void showSide(Widget &side, const Card &card, int advance, const CardStats &stats)
{
	setText(side, "name", card.getName());
	widget(side, "name").setTextColor(qualityColor(card.getQuality()));
	setText(side, "addNum", advance > 0 ? "+" + std::to_string(advance) : "");
	setText(side, "level", "等级：" + std::to_string(card.m_level));
	setText(side, "life", "生命：" + std::to_string(stats[0]));
	setText(side, "attack", "攻击：" + std::to_string(stats[1]));
	setText(side, "defence", "防御：" + std::to_string(stats[2]));
}

void UI_team_soldierAdvanced::setSoldierData()
{
	auto shown = card();
	showSide(widget("curLayer"), *shown, shown->m_addLevel, shown->getCurData());
	showSide(widget("nextLayer"), *shown, shown->m_addLevel + 1, shown->m_nextdata);
	if (shown->m_addLevel >= highestAdvance)
		highestLevel();
}

// Nothing comes after it: the partner stands alone in the light.
void UI_team_soldierAdvanced::highestLevel()
{
	constexpr float left = 200;
	// The middle layer keeps its share: 1 - 0.58 - 0.222 is 0.198, as in layOut().
	shareOut(0.58f, 0.222f);
	widget("cardBoard2").at.x = VogWinCenterX();
	widget("cardBoard2").setScale(0.95f);
	widget("curLayer").at.x = left;
	for (const char *part :
		 {"cardBoard1", "arrow", "nextLayer", "moneyItem", "resItem", "cardItem", "itemTitle", "btn_gradeUp"})
		setVisible(part, false);
	setVisible("highest", true);
}

// ---- costs ----

static void showCost(Widget &icon, const std::string &kind, const std::shared_ptr<GameData> &object,
					 const std::string &amount, bool enough)
{
	icon.visible = object != nullptr;
	IconItem(object).ResetWidget(icon);
	IconItem(object).ResetWidgetForName(widget(icon, kind + "Name"));
	Widget &number = widget(icon, kind + "Num");
	number.setTextColor(enough ? rgb(0x00ff00) : rgb(0xff0000));
	number.setText(amount);
}

static std::string share(int held, int needed) { return std::to_string(held) + "/" + std::to_string(needed); }

void UI_team_soldierAdvanced::showCosts(const AdvanceCost &cost)
{
	// highestLevel() has hidden these lines, and showCost() would make them visible again.
	if (card()->m_addLevel >= highestAdvance)
		return;
	showCost(widget("moneyItem"), "money", createObj(TYPE_GOLD, 0), std::to_string(cost.needMoney),
			 player().m_gold >= cost.needMoney);
	showCost(widget("resItem"), "res", createObj(TYPE_ITEM, cost.needResId), share(cost.curResNum, cost.needResNum),
			 cost.curResNum >= cost.needResNum);
	// An advance that needs no cards passes null, which hides the line.
	showCost(widget("cardItem"), "card", cost.needCardNum > 0 ? createObj(TYPE_CARD, cost.needCardId) : nullptr,
			 share(cost.curCardNum, cost.needCardNum), cost.curCardNum >= cost.needCardNum);
}

// ---- an advance ----

void UI_team_soldierAdvanced::celebrate()
{
	// The key is dead while the effect plays, so it can't ask for a second advance meanwhile.
	widget("btn_gradeUp").setTouch(false);
	SoundManager::playEffect("sound/uiEffect/common_hero_upgrade.mp3");
	Point middle{VogWinCenterX(), VogWinCenterY()};
	flashArmature(*layer, "UIRes/effect_C3/effect_C3", 0, middle, 10).onEnd(owner(), [this] {
		widget("btn_gradeUp").setTouch(true);
		if (!card())
			return;
		open("UI_team_advanceSuccess", Advance{oldData, *card()});
		// Only now does the new state become the one to compare with; until here the success board
		// needs the old one.
		oldData = *card();
	});
}
