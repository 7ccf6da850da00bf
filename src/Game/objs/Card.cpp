/*
 * Picks a card's pictures and voice from its record and costume, and merges news into a card
 * already held.
 */
#include "Game/objs/Card.h"

#include "Game/tables/Rules.h"
#include "message/Front.h"

#include <tuple>

std::string Card::getRes() const { return cardBody(m_dataId, m_fashion); }

std::string Card::getIcon() const { return cardIcon(m_dataId, m_fashion); }

void Card::playCardEffect(CardVoice voice) const
{
	bool awakened = voice == CARD_EFFECT_AROUSAL && !m_data->s_arousal.empty();
	const std::string &file = awakened ? m_data->s_arousal : m_data->s_common;
	if (!file.empty())
		front().playVoice("sound/card/" + file);
}

void Card::copy(const Card &news)
{
	bool lock = isLocked;
	// Copied by value before the assignment overwrites them, so the card keeps its identity and
	// record.
	auto same = std::tuple(m_guid, m_dataId, m_data);
	*this = news;
	std::tie(m_guid, m_dataId, m_data) = same;
	isLocked = lock;
}
