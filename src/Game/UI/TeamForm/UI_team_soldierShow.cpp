/*
 * Shows the card from the `ShownObject` it was opened with, and closes at once if that is no card.
 * For one's own card it puts the player's level behind the card's, as in "12/40", and wires the
 * lock key; showLock() draws the state at first and after each change.
 */
#include "Game/UI/TeamForm/UI_team_soldierShow.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"

void UI_team_soldierShow::create()
{
	CardDetail::create();
	ShownObject shown = given<ShownObject>();
	auto card = std::dynamic_pointer_cast<Card>(shown.data);
	if (!card)
		return closeForm();
	setVisible("btn_layer", false);
	setVisible("btn_layer1", shown.isMine);
	std::string level = std::to_string(card->m_level);
	setShowId(card, shown.isMine ? level + "/" + std::to_string(player().m_level) : level, shown.isMine ? 80 : 0);
	if (!shown.isMine)
		return;
	showLock(*card);
	// Looks the card up by guid at each tap, as it may be gone by then.
	onTap("btn_lock", [this, guid = card->m_guid] {
		auto card = player().getCardById(guid);
		if (!card)
			return;
		card->isLocked = !card->isLocked;
		showLock(*card);
		SoundManager::playEffect(card->isLocked ? "sound/uiEffect/common_lock_success.mp3"
												: "sound/uiEffect/common_unlock_success.mp3");
	});
}

void UI_team_soldierShow::showLock(const Card &card)
{
	setText("btn_lock", card.isLocked ? "伙伴已锁定" : "伙伴已解锁");
	setPicture("lock", card.isLocked ? "skin/lock" : "skin/lock_open");
}
