#include "Game/Fight/Preload.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/BuffEffects.h"
#include "Game/Fight/Effects.h"
#include "Game/skill/SkillTable.h"
#include "Game/tables/Rules.h"
#include "Game/tables/Tables.h"

void Preload::keep(const std::string &path)
{
	auto &kept = armatures[path];
	if (kept)
		return;
	registerArmature(path);
	kept = Armature::create(path);
	kept->loadPictures();
}

void Preload::keepPicture(const std::string &file)
{
	if (auto &kept = pictures[file]; !kept)
		kept = Pictures::get(file);
}

void Preload::keepCard(int cardId, int fashion)
{
	const CardCfg *card = getCardCfg(cardId);
	if (!card)
		return;
	keep("cards/" + cardBody(cardId, fashion));
	if (card->isDoubleCard)
		keep("cards/" + card->z_cardres);
}

void Preload::keepSkill(int skillId)
{
	const SkillCfg *skill = getSkillCfg(skillId);
	if (!skill)
		return;
	for (const EffectCfg &effect : skill->effects) {
		if (effect.plist.empty())
			keep(effect.armature);
		else if (auto &kept = particles[effect.plist]; !kept)
			kept = std::make_shared<Particles>(effect.plist);
	}
	for (const std::string &picture : skill->pictures)
		keepPicture(picture);
}

void Preload::load(const FightSession &session)
{
	for (const char *always :
		 {"NumberEffect/fonteffects", "cards/cardanimation", "effect/skill_daji", "cutin/cutin_skill1",
		  "cutin/cutin_hetiji", "cutin/cutin_skill4", "cutin/cutin_juexingji", "cardui/effect_nuqibaofa",
		  "cardui/effect_nucaomax", "uieffect/effect_baoxiang", "uieffect/effect_pvp", "ChopCard/effect_cut"})
		keep(always);
	for (const char *picture : {"NumberEffect/num_1.png", "NumberEffect/num_2.png", "NumberEffect/num_3.png"})
		keepPicture(picture);
	for (const auto &wave : session.waves) {
		for (const auto *team : {&wave->mteam, &wave->oteam})
			for (const FightCardRecord &card : *team)
				keepCard(card.cardId, card.fashion);
		for (const auto &cmd : wave->cmdlist) {
			if (auto *skill = dynamic_cast<const SkillCmd *>(cmd.get()))
				keepSkill(skill->m_skillId);
			else if (auto *joining = dynamic_cast<const AddCardCmd *>(cmd.get()))
				keepCard(joining->card.cardId, joining->card.fashion);
			else if (auto effect = EffectCfgTable().find(cmd->m_effectid); effect != EffectCfgTable().end())
				keep(effect->second.armature);
		}
	}
}
