/*
 * Turns the waves of a decided battle into cards and a queue of commands. startCmd begins a
 * command and either ends it at once or leaves it to runCmd, which waits for a time or a
 * condition; endCmd then clears up. The fields timeLeft, skill, changing and box belong to the
 * command that runs, so they hold for one at a time. A StepOver command places the next wave,
 * which fills the queue again, or ends the battle.
 */
#include "Game/Fight/FightPlayback.h"

#include "engine/SoundManager.h"
#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/Field.h"
#include "Game/Fight/FightLayer.h"
#include "Game/Fight/FightSpeed.h"
#include "Game/Fight/SoundWave.h"
#include "Game/skill/Skill.h"
#include "Game/tables/Tables.h"
#include "platform/base/Log.h"

FightPlayback::FightPlayback(FightLayer &field) : field(field) {}
FightPlayback::~FightPlayback() = default;

// ---- waves ----

// The first three waves begin with a walk, or a pause.
bool FightPlayback::walks() const { return field.m_step <= 3; }

void FightPlayback::placeWave()
{
	const auto &waves = field.session->waves;
	// Steps count from 1. A missing wave still leads to a result, because an Over command is
	// queued in its place.
	if (field.m_step > int(waves.size())) {
		logLine("a battle without its wave " + std::to_string(field.m_step));
		queue(std::make_shared<FightCmd>(FightCmdId::Over));
		return;
	}
	wave = soundWave(*waves[size_t(field.m_step) - 1]);
	field.controls.updateHuiHe(0, wave->fightRound);
	// The walk has to be queued before the own cards, whose drops are queued in placeOwn, and the
	// wave's commands come last. Two new cards in a PvE wave thus mean 2.8 s of walking and 2 x
	// 1.2 s of drops before the first command.
	if (walks())
		queue(std::make_shared<FightCmd>(FightCmdId::Start));
	placeOwn(*wave);
	placeEnemies(*wave);
	for (const auto &cmd : wave->cmdlist)
		queue(cmd);
	field.updateName();
}

std::shared_ptr<FightCard> FightPlayback::createCard(const FightCardRecord &record)
{
	const CardCfg *data = getCardCfg(record.cardId);
	// The fallen and cards without a table entry give null, which each caller skips.
	if (record.hp <= 0 || !data)
		return nullptr;
	auto card = std::make_shared<FightCard>(record, *data, field);
	card->m_home = *Field::placeOf(record.slot);
	if (record.bossKind == 1) // whoever stands behind him shows his bars
		card->m_home.y -= 20;
	if (record.bossKind == 2)
		card->m_home = Field::teamCenter(card->isOwn());
	card->setPosition(card->m_home);
	return card;
}

// Who stood there in the wave before stays; who is new drops in after the walk.
void FightPlayback::placeOwn(const FightData &wave)
{
	std::map<int, std::shared_ptr<FightCard>> cards;
	std::set<int> present;
	// The slots have to be noted before clearCards empties the field. Cards that stay are made
	// anew as well, with the values of this wave's record.
	for (const FightCardRecord &record : wave.mteam) {
		if (field.getFightCardById(record.slot))
			present.insert(record.slot);
		if (auto card = createCard(record))
			cards[record.slot] = card;
	}
	field.clearCards();
	for (auto &[slot, card] : cards) {
		field.addCard(card);
		// In the first wave nobody counts as new: all stand there from the start.
		if (field.m_step == 1 || present.contains(slot))
			continue;
		card->m_showNode->visible = false;
		// The card is looked up by its slot when the command runs, as another one may hold it by
		// then.
		queue(std::make_shared<FunCmd>([slot = slot](FightLayer &screen) {
			if (FightCard *joining = screen.getFightCardById(slot))
				joining->Appear();
		}));
		queue(pauseFor(1.2));
	}
}

void FightPlayback::placeEnemies(const FightData &wave)
{
	for (const FightCardRecord &record : wave.oteam) {
		auto card = createCard(record);
		if (!card)
			continue;
		// Only walkIn brings them down from there. Without a walk they have to stand at home at
		// once.
		if (field.isPve() && walks())
			card->setPosition(card->m_home + Point{0, Field::mapStep()});
		field.addCard(card);
	}
}

void FightPlayback::stepOver()
{
	// With a group of 3, winning wave 1 or 2 leads on, while wave 3 ends the battle. So does a
	// lost wave, or one that was never placed.
	if (field.m_step < field.session->group && wave && wave->iswin) {
		field.m_step++;
		placeWave();
	} else {
		field.Over();
	}
}

// ---- commands ----

void FightPlayback::startWalk()
{
	// Covers the 1.7 s that walkIn needs to bring everybody home.
	timeLeft = field.isPve() ? 2.8f : 1;
	if (field.isPve())
		field.walkIn();
}

void FightPlayback::startSkill(Cmd &cmd, const std::shared_ptr<const FightCmd> &what)
{
	// A skill that doesn't finish by itself is ended by runCmd after this many seconds.
	constexpr float longest = 12;
	FightSpeed::canSkip = true;
	timeLeft = longest;
	auto used = std::dynamic_pointer_cast<const SkillCmd>(what);
	skill = used ? SkillManager::createSkill(used->m_skillId) : nullptr;
	if (skill)
		skill->startCmd(field, used);
	else
		cmd.Over();
}

void FightPlayback::join(const FightCmd &what)
{
	auto *joining = dynamic_cast<const AddCardCmd *>(&what);
	auto card = joining ? createCard(joining->card) : nullptr;
	if (!card)
		return;
	field.addCard(card);
	card->Appear();
}

void FightPlayback::startCmd(Cmd &cmd)
{
	auto what = static_cast<Step &>(cmd).what;
	// A case that breaks has done its work and the command ends below; one that returns leaves it
	// running or has seen to its end.
	switch (what->id) {
	case FightCmdId::Start:
		return startWalk();
	case FightCmdId::Skill:
		return startSkill(cmd, what);
	case FightCmdId::Wait:
		timeLeft = float(what->m_time);
		return;
	case FightCmdId::WaitForData:
		return;
	case FightCmdId::talk:
		if (auto *talk = dynamic_cast<const TalkCmd *>(what.get())) {
			box = DialogCreateLayer(talk->line, *field.m_fightuilayer);
			field.controls.letSkipSpeech(true);
			FightSpeed::canSkip = true; // nobody is on the way any more
			return;
		}
		break;
	case FightCmdId::StepOver:
		stepOver();
		break;
	case FightCmdId::Over:
		field.Over();
		break;
	case FightCmdId::AddCard:
		join(*what);
		break;
	case FightCmdId::Reset:
		field.m_fightCards.clear();
		break;
	case FightCmdId::Fun:
		if (auto *call = dynamic_cast<const FunCmd *>(what.get()))
			call->m_fun(field);
		break;
	case FightCmdId::addRound:
		field.controls.updateHuiHe(what->m_round, wave->fightRound);
		break;
	default:
		return startCardCmd(cmd, *what);
	}
	cmd.Over();
}

// What happens to one card. Without the card nothing does.
void FightPlayback::startCardCmd(Cmd &cmd, const FightCmd &what)
{
	FightCard *card = field.getFightCardById(what.m_pos);
	bool lasts = false;
	if (card) {
		switch (what.id) {
		case FightCmdId::Effect:
			card->addEffect(what);
			break;
		case FightCmdId::changeCard:
			card->changeCard();
			// Held weakly, so that runCmd also stops waiting when the card is gone.
			changing = card->weak_from_this();
			lasts = true;
			break;
		case FightCmdId::ValueEffect:
			card->addValueEffect(what);
			timeLeft = 0.1f;
			lasts = true;
			break;
		case FightCmdId::CardDead:
			timeLeft = 0.5f;
			// False when a hit has already started the death; then there is nothing to wait for.
			lasts = card->dead();
			break;
		case FightCmdId::SetValue:
			card->setValue(what.m_hp, what.m_mp);
			break;
		default:
			break;
		}
	}
	if (!lasts)
		cmd.Over();
}

void FightPlayback::runCmd(Cmd &cmd, float dt)
{
	timeLeft -= dt;
	switch (static_cast<Step &>(cmd).what->id) {
	case FightCmdId::Skill:
		if (timeLeft <= 0 || !skill->runCmd(dt))
			cmd.Over();
		return;
	case FightCmdId::talk:
		if (!box)
			cmd.Over();
		return;
	case FightCmdId::changeCard:
		if (auto card = changing.lock(); !card || card->m_isChangOver)
			cmd.Over();
		return;
	case FightCmdId::WaitForData:
		return;
	case FightCmdId::Start:
		// Sounds once, as the same pass falls through and ends the command.
		if (timeLeft <= 0)
			SoundManager::playEffect("sound/bg/battle_begin.mp3");
		[[fallthrough]];
	default:
		if (timeLeft <= 0)
			cmd.Over();
	}
}

void FightPlayback::endCmd(Cmd &)
{
	// Taken out first, so that playingSkill already reports none while the skill clears up.
	if (auto ended = std::exchange(skill, nullptr))
		ended->endCmd();
	field.controls.letSkipSpeech(false);
	if (box)
		box->remove();
}
