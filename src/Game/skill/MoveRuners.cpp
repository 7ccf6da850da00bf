/*
 * Moves the cards that take part in a skill to their places and back home. Most steps run an
 * action on the card's node under the common move tag and set `left` to the time the skill has to
 * wait. The unseen move instead follows the ends of the card's movements until `done` is set. When
 * the cards or the place are lacking, nothing is moved.
 */
#include "Game/skill/MoveRuners.h"

#include "Game/Fight/Field.h"

std::optional<Point> movePositionForType(const Skill_CommonAtt &skill, MovePositionType type)
{
	// The middle needs no target, so it is settled before the cards are looked up.
	if (type == MovePositionType::Middle)
		return Field::center();
	FightCard *target = skill.firstTarget(), *user = skill.user();
	if (!target || !user)
		return std::nullopt;
	Point at = target->getPosition();
	if (type == MovePositionType::OneCol)
		return Point{at.x, Field::center().y};
	float gap = type == MovePositionType::OneOther ? 150 : 80;
	// The user stops on his own side of the target. With the target at height 700 and a gap of
	// 150, an own card goes to 550 and an enemy to 850.
	return Point{at.x, at.y + (user->isOwn() ? -gap : gap)};
}

// A move on which the card grows and shrinks again.
static ActionPtr leap(const FightCard &card, float seconds, Point to)
{
	constexpr float closer = 1.4f;
	float scale = card.m_scale;
	// Both parts take the same time: a leap of 0.2 seconds is at 1.4 times the card's scale after
	// 0.1 and back to normal on landing.
	return together(moveTo(seconds, to, ease::soft),
					sequence(scaleTo(seconds / 2, scale * closer, ease::out), scaleTo(seconds / 2, scale, ease::in)));
}

constexpr float leapTime = 0.2f;

void SkillMove_simple::startCmd()
{
	FightCard *user = skill.user();
	auto place = movePositionForType(skill, to);
	if (!user || !place)
		return;
	user->m_showNode->run(leap(*user, leapTime, *place), FightCard::moveTag);
	left = leapTime;
}

void MoveRetrunSimple::startCmd()
{
	FightCard *user = skill.user();
	if (!user)
		return;
	user->m_showNode->run(sequence(leap(*user, leapTime, user->m_home), call([user] { user->LandSmoke(); })),
						  FightCard::moveTag);
	left = leapTime;
}

void MoveToPointLine::startCmd()
{
	constexpr float seconds = 0.1f;
	FightCard *user = skill.user();
	auto place = movePositionForType(skill, to);
	if (!user || !place)
		return;
	user->m_showNode->run(moveTo(seconds, *place), FightCard::moveTag);
	left = seconds;
}

// ---- unseen ----

void StealthToPoint::startCmd()
{
	FightCard *user = skill.user();
	done = !user || !movePositionForType(skill, to);
	if (done)
		return;
	// Listens before the movement starts, so that its end can't be missed.
	user->movementEnds.add(life, [this, user](const std::string &movement) { ended(*user, movement); });
	user->playAction("jianyin");
}

void StealthToPoint::ended(FightCard &card, const std::string &movement)
{
	constexpr float seconds = 0.3f;
	// The first end hides the card and sends it off; on arrival "jianxian" is played, and its end
	// finishes the step. Ends of other movements match neither branch and change nothing.
	if (movement.starts_with("jianyin")) {
		card.playAction("unshow");
		// The place is worked out again, as the target may have gone since the start; the card
		// then goes home.
		card.m_showNode->run(sequence(moveTo(seconds, movePositionForType(skill, to).value_or(card.m_home)),
									  call([&card] { card.playAction("jianxian"); })),
							 FightCard::moveTag);
	} else if (movement.starts_with("jianxian")) {
		card.playAction("idle");
		done = true;
	}
}

// ---- two partners ----

static ActionPtr leapLater(const FightCard &card, float delay, Point to)
{
	constexpr float seconds = 0.3f;
	return sequence(wait(delay), leap(card, seconds, to));
}

void MultiSkillMove_simple::startCmd()
{
	constexpr float between = 0.2f, apart = 90;
	auto partners = skill.partners();
	if (partners.empty())
		return;
	Point middle = Field::center();
	partners[0]->m_showNode->run(leapLater(*partners[0], 0, middle + Point{apart, 0}), FightCard::moveTag);
	partners[1]->m_showNode->run(leapLater(*partners[1], between, middle - Point{apart, 0}), FightCard::moveTag);
	for (FightCard *partner : partners)
		partner->upZorder();
	// The second leap starts after 0.2 seconds and takes 0.3, so both stand in place at 0.5 and
	// are seen there for another 0.6.
	left = 1.1f;
}

void MultiMoveRetrunSimple::startCmd()
{
	float delay = 0;
	// The delay grows before it is used: two partners start at 0.1 and 0.2, and the later one
	// lands at 0.5, the time waited below.
	for (FightCard *partner : skill.partners())
		partner->m_showNode->run(leapLater(*partner, delay += 0.1f, partner->m_home), FightCard::moveTag);
	// A delay of 0 means there were no partners and nothing to wait for.
	if (delay > 0)
		left = 0.5f;
}

void MultiSkillPlayAction::startCmd()
{
	for (FightCard *partner : skill.partners()) {
		partner->upZorder();
		partner->playAction(action);
	}
}
