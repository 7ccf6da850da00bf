#include "Game/Fight/Preload.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/BuffEffects.h"
#include "Game/Fight/Effects.h"
#include "Game/skill/SkillTable.h"
#include "Game/tables/Rules.h"
#include "Game/tables/Tables.h"
#include "platform/sound/Sound.h"

void Preload::keep(const std::string &path)
{
	auto &kept = armatures[path];
	if (kept)
		return;
	kept = loadArmature(path);
	kept->loadPictures();
	for (const std::string &sound : kept->eventTexts("soundevent"))
		Sound::prepare(sound);
}

void Preload::keepPicture(const std::string &file)
{
	if (auto &kept = pictures[file]; !kept)
		kept = Pictures::get(file);
}

void Preload::keepParticles(const std::string &file)
{
	if (auto &kept = particles[file]; !kept)
		kept = std::make_shared<Particles>(file);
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
		else
			keepParticles(effect.plist);
	}
	for (const std::string &picture : skill->pictures)
		keepPicture(picture);
	for (const std::string &sound : skill->sounds)
		Sound::prepare(sound);
}

// What any battle may show.
void Preload::keepCommon()
{
	for (const char *armature :
		 {"NumberEffect/fonteffects", "cards/cardanimation", "effect/skill_daji", "cutin/cutin_skill1",
		  "cutin/cutin_hetiji", "cutin/cutin_skill4", "cutin/cutin_juexingji", "cardui/effect_nuqibaofa",
		  "cardui/effect_nucaomax", "uieffect/effect_baoxiang", "uieffect/effect_pvp", "ChopCard/effect_cut"})
		keep(armature);
	for (const char *picture : {"NumberEffect/num_1.png", "NumberEffect/num_2.png", "NumberEffect/num_3.png",
								"uieffect/direnjineng.png", "uieffect/osvarduihua.png", "UIRes/Dialog/dialog.png"})
		keepPicture(picture);
	for (const char *particles : {"pe_yan", "pe_hun", "pe_hun_bg", "pe_hun_over", "pe_yanwu", "pe_huoyan"})
		keepParticles("particle/" + std::string(particles) + ".plist");
	for (const char *sound : {"battle_begin", "battle_arise", "battle_drop", "battle_win", "battle_lose"})
		Sound::prepare("sound/bg/" + std::string(sound) + ".mp3");
}

void Preload::keepCommand(const FightCmd &cmd)
{
	if (auto *skill = dynamic_cast<const SkillCmd *>(&cmd)) {
		keepSkill(skill->m_skillId);
	} else if (auto *joining = dynamic_cast<const AddCardCmd *>(&cmd)) {
		keepCard(joining->card.cardId, joining->card.fashion);
	} else if (auto *talk = dynamic_cast<const TalkCmd *>(&cmd)) {
		if (const SpeakerCfg *speaker = getDialogCfg(talk->line.m_name))
			keep("cards/" + speaker->head);
		DialogCreateLayer(talk->line, *std::make_shared<Node>()); // draws the letters
	} else if (auto *call = dynamic_cast<const FunCmd *>(&cmd)) {
		for (const std::string &armature : call->armatures)
			keep(armature);
	} else if (auto effect = EffectCfgTable().find(cmd.m_effectid); effect != EffectCfgTable().end()) {
		keep(effect->second.armature);
	}
}

void Preload::load(const FightSession &session)
{
	keepCommon();
	for (const auto &wave : session.waves) {
		for (const auto *team : {&wave->mteam, &wave->oteam})
			for (const FightCardRecord &card : *team)
				keepCard(card.cardId, card.fashion);
		for (const auto &cmd : wave->cmdlist)
			if (cmd)
				keepCommand(*cmd);
	}
}
