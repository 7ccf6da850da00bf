/*
 * Shows a partner's level, values and costs, and asks the server to raise the level. The keys only
 * send requests; news of cards or currency leads to updateSoldierData(), which draws the figures
 * again and compares the level with curLevel. A rise starts the effect, and isWaiting makes both
 * keys deaf until it ends.
 */
#include "Game/UI/TeamForm/UI_team_soldierStr.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/Hammer.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/Changes.h"
#include "message/ids/Player.h"
#include "message/Request.h"
#include "sdk/Tracking.h"

void UI_team_soldierStr::create()
{
	FullScreen::create();
	show("ui_team_soldierStr", Above::purse, Below::nothing);
	guid = given<OwnCard>().guid;
	auto card = player().getCardById(guid);
	if (!card)
		return closeForm();
	curLevel = card->m_level;
	showCardBoard(*layer, *card);
	setSoldierData(*card);

	onTap("btn_up", [this] {
		if (isWaiting)
			return;
		request(SEND_PLAYER, C_PLAYER_CARD_LEVELUP).i(guid).send();
		sendLogInfo(36);
	});
	onTap("btn_up_5", [this] {
		if (!isWaiting)
			request(SEND_PLAYER, C_PLAYER_CARD_LEVEL_5UP).i(guid).send();
	});
	on<CardsChanged>([this] { updateSoldierData(); });
	on<CurrencyChanged>([this] { updateSoldierData(); });
}

void UI_team_soldierStr::free()
{
	// Closing the form is logged, but not when the whole game is being left.
	if (!GameUIManager::leavingGame)
		sendLogInfo(37);
}

void UI_team_soldierStr::setSoldierData(const Card &card)
{
	showCardName(*layer, card);
	setNumber("curLevel", card.m_level);
	setNumber("nextLevel", card.m_level + 1);
	CardStats now = card.getCurData();
	for (size_t i = 0; i < now.size(); i++) {
		setNumber("valueNow" + std::to_string(i + 1), now[i]);
		// A tenth of growData is added for one level: 300 now and a growData of 50 show 305.
		setNumber("valueNext" + std::to_string(i + 1), now[i] + card.m_data->growData[i] / 10);
	}
	setNumber("soulNum", player().jianghun);
	setNumber("silverNum", player().m_gold);
	setNumber("soulCost", card.m_maxExp);
	setNumber("silverCost", card.m_maxExp);
}

// News of other cards change nothing here.
void UI_team_soldierStr::updateSoldierData()
{
	auto card = player().getCardById(guid);
	if (!card)
		return closeForm();
	setSoldierData(*card);
	// curLevel takes the new level in the same step, so a rise counts once: from 10 to 15 gives 5,
	// and the next news gives 0.
	int gained = card->m_level - std::exchange(curLevel, card->m_level);
	if (gained > 0)
		addEffect(gained);
}

void UI_team_soldierStr::addEffect(int levels)
{
	isWaiting = true;
	SoundManager::playEffect("sound/uiEffect/common_hero_lvlup.mp3");
	flashArmature(*layer, "UIRes/effect_C4/effect_C4", 0, widget("cardBoard").toWindow({}), 3);
	flashWord(*layer, 1, levels).onEnd(owner(), [this] { isWaiting = false; });
}
