#pragma once

#include "Game/skill/SkillCfg.h"

// One attack that is under way. Its effects and projectiles carry it along and hit when they are ready, which may be
// after the skill is over: then every card has its last values already. In the next wave they hit nobody.
struct Attack
{
	FightLayer *field;
	int wave;
	std::weak_ptr<char> skill; // gone when it is over
	std::shared_ptr<const SkillCmd> cmd;
	std::shared_ptr<const AttCfg> cfg;
	int target = 0; // for one that takes a single target: its place in the list
};

// The ways in which an attack reaches its targets.
void AttTargetsEveryEffect(const Attack &);			   // an effect on each enemy
void BuffOursEveryEffect(const Attack &);			   // an effect on each friend
void AttTargetsOneEffectCenter(const Attack &);		   // one in the middle of the field
void AttTargetsOneEffectTeamCenter(const Attack &);	   // one in the middle of the enemy team
void AttTargetsWithOneEffectOfRow(const Attack &);	   // one along the first target's row
void AttTargetsWithOneEffectOfCol(const Attack &);	   // one along its column
void AttEveryTargetAndOneEffectOfSelf(const Attack &); // one round the user
void ShootEveryTargetAndEveryEffect(const Attack &);   // a projectile at each enemy
void ShotOneTarget(const Attack &);					   // a projectile at one of them
