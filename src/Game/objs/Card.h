#pragma once

#include "Game/objs/GameData.h"

#include <optional>

enum CardVoice
{
	CARD_EFFECT_COMMON = 1,
	CARD_EFFECT_AROUSAL = 2, // of the awakened form
};

// Hit points, attack and defence.
using CardStats = std::array<int, 3>;

// A character card: one that the player owns, one of another player's line-up, or one that a reward promises.
class Card : public TableObject<CardCfg, TYPE_CARD>
{
public:
	static constexpr int removed = -1; // the state of a card that the server has taken away

	std::string getRes() const override;
	std::string getIcon() const override;
	std::string getLongDesc() const override { return m_data->long_desc; }

	// The three stats now: as the server sent them, else those of level 1.
	CardStats getCurData() const { return m_curdata.value_or(m_data->baseData); }

	bool isInTeam() const { return m_pos >= 0; }

	// Plays the card's voice; a card without the awakened one uses its normal one.
	void playCardEffect(CardVoice voice) const;

	// Takes over what the server says about this card. The lock is the player's own and stays.
	void copy(const Card &news);

	int m_level = 1;
	int m_addLevel = 0; // advance level; above 0 it is shown as a word
	int m_maxExp = 0;	// experience that the next level needs
	int m_exp = 100;
	int m_pos = -1; // -1 not in the line-up, 0 to 5 main slots, 6 to 11 cheer slots
	int m_state = 0;
	std::array<int, 6> m_cooperation{}; // which bonds of the record are active, in its order
	std::optional<CardStats> m_curdata;
	CardStats m_nextdata = {1000, 100, 10};
	bool isLocked = false;					  // keeps the card from being decomposed
	int m_fashion = 0;						  // the costume worn, 0 none
	std::array<int, 3> spitLevel = {1, 1, 1}; // levels of the training arts for hit points, attack and defence
};
