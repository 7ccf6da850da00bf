/*
 * Plays one skill as a queue of steps. startCmd comes first and fills the queue from the record,
 * runCmd then moves it on until it returns false, and endCmd writes the command's final values to
 * the cards. Cards are looked up by place at each use instead of being kept, so a lookup may give
 * nothing.
 */
#include "Game/skill/Skill.h"

#include "Game/Fight/FightLayer.h"
#include "Game/skill/SkillTable.h"

std::unique_ptr<Skill_CommonAtt> SkillManager::createSkill(int skillId)
{
	const SkillCfg *record = getSkillCfg(skillId);
	return record ? std::make_unique<Skill_CommonAtt>(*record) : nullptr;
}

FightCard *Skill_CommonAtt::user() const { return m_FightLayer->getFightCardById(cmd->m_pos); }

FightCard *Skill_CommonAtt::firstTarget() const
{
	return cmd->enemies.empty() ? nullptr : m_FightLayer->getFightCardById(cmd->enemies[0].m_pos);
}

std::vector<FightCard *> Skill_CommonAtt::partners() const
{
	std::vector<FightCard *> both;
	for (int slot : cmd->partners)
		if (FightCard *card = m_FightLayer->getFightCardById(slot))
			both.push_back(card);
	return both.size() == 2 ? both : std::vector<FightCard *>();
}

void Skill_CommonAtt::startCmd(FightLayer &field, std::shared_ptr<const SkillCmd> used)
{
	m_FightLayer = &field;
	cmd = std::move(used);
	// Without a user the queue stays empty: the first runCmd returns false, and endCmd still sets
	// the targets' values.
	if (!user())
		return;
	user()->upZorder();
	for (const SkillCfg::Step &make : m_SkillCfg.m_cmdRunerlist)
		m_cmdList.push_back(make(*this));
}

// One thing a frame: a step starts, runs or ends.
bool Skill_CommonAtt::runCmd(float dt)
{
	if (m_curCmdRuner) {
		if (m_curCmdRuner->runCmd(dt))
			m_curCmdRuner = nullptr;
		// True even when the last step has just ended; the next call finds the queue empty and
		// returns false.
		return true;
	}
	if (m_cmdList.empty())
		return false;
	m_curCmdRuner = std::move(m_cmdList.front());
	m_cmdList.pop_front();
	m_curCmdRuner->startCmd();
	return true;
}

// Ended early: nobody stays where a step has moved him, and the field is light again.
void Skill_CommonAtt::settle()
{
	if (m_curCmdRuner)
		m_curCmdRuner->cancel();
	m_curCmdRuner = nullptr;
	m_cmdList.clear();
	m_FightLayer->lighten();
	if (FightCard *card = user())
		card->standHome();
	for (FightCard *partner : partners())
		partner->standHome();
}

void Skill_CommonAtt::endCmd()
{
	if (m_curCmdRuner || !m_cmdList.empty())
		settle();
	playing.end();
	// The targets follow the user, so a user who is also a target gets the values of his target
	// entry last.
	if (FightCard *card = user())
		card->setValue(cmd->m_hp, cmd->m_mp);
	for (const auto *targets : {&cmd->ours, &cmd->enemies})
		for (const SkillTarget &target : *targets)
			if (FightCard *card = m_FightLayer->getFightCardById(target.m_pos))
				card->setValue(target.m_hp, target.m_mp);
}
