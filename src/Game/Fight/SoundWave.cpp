/*
 * Makes a copy of a wave that holds only what the field and the card table know. Both teams are
 * filtered by side and their values bounded, then the commands are filtered. The given wave is
 * left as it was, though the copy shares its command objects.
 */
#include "Game/Fight/SoundWave.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/Field.h"
#include "Game/tables/Tables.h"
#include "platform/base/Log.h"

static bool cardIsSound(const FightCardRecord &card, bool own)
{
	if (Field::isSlot(card.slot) && Field::isOwn(card.slot) == own && getCardCfg(card.cardId))
		return true;
	logLine("battle card " + std::to_string(card.cardId) + " at slot " + std::to_string(card.slot) + " is left out");
	return false;
}

static void bound(FightCardRecord &card)
{
	// At least 1, so a share of the full hit points can be worked out without dividing by zero.
	card.maxHp = std::max(card.maxHp, 1);
	card.bossKind = std::clamp(card.bossKind, 0, 2);
}

static void keepSound(std::vector<FightCardRecord> &team, bool own)
{
	std::erase_if(team, [own](const auto &card) { return !cardIsSound(card, own); });
	for (FightCardRecord &card : team)
		bound(card);
}

// Who joins later passes the same gate as who stands there from the start.
static bool commandIsSound(const std::shared_ptr<const FightCmd> &cmd)
{
	// An empty command is dropped without a line in the log.
	if (!cmd)
		return false;
	// Its side is taken from its own slot, so here only the slot and the card table decide; m_pos
	// is not looked at.
	if (auto *joining = dynamic_cast<const AddCardCmd *>(cmd.get()))
		return cardIsSound(joining->card, Field::isOwn(joining->card.slot));
	if (Field::isSlot(cmd->m_pos))
		return true;
	logLine("battle command " + std::to_string(int(cmd->id)) + " for slot " + std::to_string(cmd->m_pos) +
			" is left out");
	return false;
}

std::shared_ptr<const FightData> soundWave(const FightData &wave)
{
	auto sound = std::make_shared<FightData>(wave);
	keepSound(sound->mteam, true);
	keepSound(sound->oteam, false);
	std::erase_if(sound->cmdlist, [](const auto &cmd) { return !commandIsSound(cmd); });
	return sound;
}
