#pragma once

#include "Game/skill/Skill.h"

// Steps in which cards leave their places.

enum class MovePositionType
{
	OneOther = 1,
	OneCol = 2,
	Middle = 3,
	OneOtherCenter = 4
};

// Where the user goes: before the first target, into its column, or to the middle. Nowhere without a target to go to.
std::optional<Point> movePositionForType(const Skill_CommonAtt &skill, MovePositionType type);

// A step that is done after so many seconds.
class TimedRuner : public SkillRuner
{
public:
	using SkillRuner::SkillRuner;
	bool runCmd(float dt) override { return (left -= dt) <= 0; }

protected:
	float left = 0;
};

// The user leaps to a place, growing on the way as if he came closer.
class SkillMove_simple : public TimedRuner
{
public:
	SkillMove_simple(Skill_CommonAtt &skill, MovePositionType to) : TimedRuner(skill), to(to) {}
	void startCmd() override;

private:
	MovePositionType to;
};

// The user leaps back to where he belongs.
class MoveRetrunSimple : public TimedRuner
{
public:
	using TimedRuner::TimedRuner;
	void startCmd() override;
};

// The user dashes to a place in a straight line.
class MoveToPointLine : public TimedRuner
{
public:
	MoveToPointLine(Skill_CommonAtt &skill, MovePositionType to) : TimedRuner(skill), to(to) {}
	void startCmd() override;

private:
	MovePositionType to;
};

// The user vanishes and comes into sight again at the place.
class StealthToPoint : public SkillRuner
{
public:
	StealthToPoint(Skill_CommonAtt &skill, MovePositionType to) : SkillRuner(skill), to(to) {}
	void startCmd() override;
	bool runCmd(float) override { return done; }

private:
	void ended(FightCard &card, const std::string &movement);

	MovePositionType to;
	Owner life;
	bool done = false;
};

// Both partners of a combination skill meet in the middle of the field.
class MultiSkillMove_simple : public TimedRuner
{
public:
	using TimedRuner::TimedRuner;
	void startCmd() override;
};

// Both go back.
class MultiMoveRetrunSimple : public TimedRuner
{
public:
	using TimedRuner::TimedRuner;
	void startCmd() override;
};

// Both play a movement, and nobody waits for it.
class MultiSkillPlayAction : public SkillRuner
{
public:
	MultiSkillPlayAction(Skill_CommonAtt &skill, std::string action) : SkillRuner(skill), action(std::move(action)) {}
	void startCmd() override;

private:
	std::string action;
};
