/*
 * Fills the card detail for one place of the line-up and wires its keys by the kind of place.
 * Places below 6 belong to the team, and from 6 on to the cheer team. Each key wired here does its
 * work and closes the form.
 */
#include "Game/UI/TeamForm/UI_team_soldierInfo.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"

void UI_team_soldierInfo::create()
{
	constexpr float keys = 110;
	CardDetail::create();
	place = given<LineUpPlace>();
	auto card = player().getCardByPos(place.cardPos);
	if (!card)
		return closeForm();
	setShowId(card, std::to_string(card->m_level), keys);
	onTap("btn_change", [this] {
		SoundManager::playEffect("sound/uiEffect/common_change_filter1.mp3");
		open("UI_team_assistList", place);
		closeForm();
	});
	if (place.cardPos < 6)
		wireTeamKeys(*card);
	else
		wireCheerKeys();
}

void UI_team_soldierInfo::wireTeamKeys(const Card &card)
{
	constexpr int quality_A = 2;
	setEnabled("btn_advanced", card.getQuality() >= quality_A);
	// The guid is copied, since the handler outlives the `card` reference.
	onTap("btn_advanced", [this, guid = card.m_guid] {
		openAdvance(guid);
		closeForm();
	});
	onTap("btn_levelUp", [this, guid = card.m_guid] {
		open("UI_team_soldierStr", OwnCard{guid});
		closeForm();
	});
}

void UI_team_soldierInfo::wireCheerKeys()
{
	constexpr float aside = 150;
	setVisible("btn_levelUp", false);
	widget("btn_change").at.x = VogWinCenterX() - aside;
	// The key for advancing is used again here, with another caption and handler.
	auto &takeOff = widget<Button>("btn_advanced");
	takeOff.at.x = VogWinCenterX() + aside;
	takeOff.setText("卸下");
	takeOff.onTap([this] {
		player().changeCardByPos(nullptr, place.cardPos);
		closeForm();
	});
}
