/*
 * Lists by name the art and sounds that a battle calls for, then fetches them in small slices. The
 * constructor walks the map, the teams and the commands of each wave; the need methods put
 * armatures and sounds into sets, and pictures and particles into maps as empty entries. finish()
 * works these off: a name leaves its set once it is taken, an empty entry is filled. The
 * constructor calls it once itself, and later calls go on where the last one stopped.
 */
#include "Game/Fight/Preload.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/BuffEffects.h"
#include "Game/Fight/Effects.h"
#include "Game/skill/SkillTable.h"
#include "Game/tables/Rules.h"
#include "Game/tables/Tables.h"
#include "platform/armature/ReadAhead.h"
#include "platform/scene/Decoder.h"
#include "platform/sound/Sound.h"

#include <chrono>

// ---- what a battle shows ----

Preload::Preload(std::shared_ptr<FightSession> battle) : session(std::move(battle))
{
	if (const MapCfg *map = getMapCfg(session->map))
		for (const std::string &picture : map->map)
			pictures[picture];
	needCommon();
	for (const auto &wave : session->waves) {
		for (const auto *team : {&wave->mteam, &wave->oteam})
			for (const FightCardRecord &card : *team)
				needCard(card.cardId, card.fashion);
		for (const auto &cmd : wave->cmdlist)
			if (cmd)
				needCommand(*cmd);
	}
	finish();
}

void Preload::need(const std::string &armature)
{
	// Many cards and skills share an armature; only the first mention starts the reading.
	if (coming.insert(armature).second)
		Skeletons::prepare(armature);
}

// What any battle may show.
void Preload::needCommon()
{
	for (const char *armature :
		 {"NumberEffect/fonteffects", "cards/cardanimation", "effect/skill_daji", "cutin/cutin_skill1",
		  "cutin/cutin_hetiji", "cutin/cutin_skill4", "cutin/cutin_juexingji", "cardui/effect_nuqibaofa",
		  "cardui/effect_nucaomax", "uieffect/effect_baoxiang", "uieffect/effect_pvp", "ChopCard/effect_cut"})
		need(armature);
	for (const char *picture : {"NumberEffect/num_1.png", "NumberEffect/num_2.png", "NumberEffect/num_3.png",
								"uieffect/direnjineng.png", "uieffect/osvarduihua.png", "UIRes/Dialog/dialog.png"})
		pictures[picture];
	for (const char *name : {"pe_yan", "pe_hun", "pe_hun_bg", "pe_hun_over", "pe_yanwu", "pe_huoyan"})
		particles["particle/" + std::string(name) + ".plist"];
	for (const char *sound : {"battle_begin", "battle_arise", "battle_drop", "battle_win", "battle_lose"})
		sounds.insert("sound/bg/" + std::string(sound) + ".mp3");
}

void Preload::needCard(int cardId, int fashion)
{
	const CardCfg *card = getCardCfg(cardId);
	if (!card)
		return;
	need("cards/" + cardBody(cardId, fashion));
	if (card->isDoubleCard)
		need("cards/" + card->z_cardres);
}

void Preload::needSkill(int skillId)
{
	const SkillCfg *skill = getSkillCfg(skillId);
	if (!skill)
		return;
	// A plist makes the effect a particle system, and its armature name is then not looked at.
	for (const EffectCfg &effect : skill->effects) {
		if (effect.plist.empty())
			need(effect.armature);
		else
			particles[effect.plist];
	}
	for (const std::string &picture : skill->pictures)
		pictures[picture];
	sounds.insert(skill->sounds.begin(), skill->sounds.end());
}

// The kinds are tried in turn, so m_effectid counts only for a command that is none of the four
// above it.
void Preload::needCommand(const FightCmd &cmd)
{
	if (auto *skill = dynamic_cast<const SkillCmd *>(&cmd)) {
		needSkill(skill->m_skillId);
	} else if (auto *joining = dynamic_cast<const AddCardCmd *>(&cmd)) {
		needCard(joining->card.cardId, joining->card.fashion);
	} else if (auto *talk = dynamic_cast<const TalkCmd *>(&cmd)) {
		if (const SpeakerCfg *speaker = getDialogCfg(talk->line.m_name))
			need("cards/" + speaker->head);
	} else if (auto *call = dynamic_cast<const FunCmd *>(&cmd)) {
		for (const std::string &armature : call->armatures)
			need(armature);
	} else if (auto effect = EffectCfgTable().find(cmd.m_effectid); effect != EffectCfgTable().end()) {
		need(effect->second.armature);
	}
}

// ---- taking it ----

void Preload::take(const std::string &armature)
{
	// The sounds that an armature's events play are known only once it is loaded. That is why
	// finish() deals with armatures before sounds.
	auto &kept = armatures[armature] = loadArmature(armature);
	kept->loadPictures();
	for (const std::string &sound : kept->eventTexts("soundevent"))
		sounds.insert(sound);
}

bool Preload::finish()
{
	using Time = std::chrono::steady_clock;
	constexpr auto longest = std::chrono::milliseconds(5);
	auto end = Time::now() + longest;
	bool later = Decoder::mayComeLater;
	// Without late pictures there is no time limit, so a single call does everything. Otherwise
	// the clock is read between items, and one slow item can still overrun the 5 ms.
	auto mayGoOn = [&] { return !later || Time::now() < end; };

	std::erase_if(coming, [&](const std::string &armature) {
		// An armature that is not ready stays in the set and is asked for again at the next call.
		if (!mayGoOn() || (later && !Skeletons::prepare(armature)))
			return false;
		take(armature);
		return true;
	});
	for (auto &[file, kept] : pictures)
		if (!kept && mayGoOn())
			kept = Pictures::get(file);
	for (auto &[file, kept] : particles)
		if (!kept && mayGoOn())
			kept = std::make_shared<Particles>(file);
	std::erase_if(sounds, [&](const std::string &sound) { return mayGoOn() && (Sound::prepare(sound) || !later); });
	// Entries skipped for lack of time need no check of their own: the clock has then run out here
	// too, and the answer is false.
	return mayGoOn() && coming.empty() && sounds.empty() && !(later && Decoder::someAreToCome());
}
