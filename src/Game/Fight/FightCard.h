#pragma once

#include "engine/Value.h"
#include "Game/Fight/EffectCard.h"
#include "Game/Fight/Field.h"
#include "Game/tables/CardRecords.h"
#include "message/FightData.h"

class FightCard;
class FightLayer;

// How a card dies when a skill kills it: takes the card off the field, shows its end and then calls the function.
using DeadEffect = void (*)(FightCard &card, std::function<void()> onDone);

// One card on the battle field: a frame that moves, with the body, the two bars and the name on it. It takes hits,
// dies, changes into its awakened form and walks; battle commands and skills tell it when.
class FightCard : public std::enable_shared_from_this<FightCard>
{
public:
	FightCard(const FightCardRecord &record, const CardCfg &data, FightLayer &field);
	~FightCard();

	enum State
	{
		normal = 1,
		hurt = 3,
		dying = 4
	};

	bool isOwn() const { return Field::isOwn(m_id); }

	// Plays a movement of the frame, which exists for both sides; the figure on it strikes, flinches or walks along.
	void playAction(const std::string &action);

	Point getPosition() const { return m_showNode->at; }
	void setPosition(Point place) { m_showNode->at = place; }

	// Stops a move and puts the card back where it belongs, standing.
	void standHome();

	void setHp(int hp) { m_hp.setValue(hp); }
	void setMp(int rage);
	void setValue(int hp, int rage);
	void addValueEffect(const FightCmd &cmd); // with a number

	// One hit: number, hit points, movement and, with the death flag, the end. A card that dies takes no more hits.
	struct Hit
	{
		std::string action;		  // played unless the card dodges
		DeadEffect end = nullptr; // none: it just falls
		int parts = 0;			  // the amount is shown in so many parts
		bool shakes = false;
		bool isLate = false; // its skill is over: the hit points stand as they are
	};
	void behurt(const SkillTarget &target, const Hit &hit);

	// What one of so many parts of an amount shows, rounded down on either side of 0.
	static int share(int amount, int parts);

	// Starts the death. False when it had already begun.
	bool dead(DeadEffect end = nullptr);

	void addEffect(const FightCmd &cmd);

	// Turns into the other form; `m_isChangOver` tells when that is done.
	void changeCard();

	void Appear();							// drops onto the field
	void walk(float delay, float duration); // walks on the spot while the field moves
	void LandSmoke();
	void upZorder(); // in front of all others
	void setNameVisible(bool visible);

	// The frame with the present body, standing: what death effects take apart.
	std::shared_ptr<Armature> copyCard() const;

	std::string getRes() const; // the present body

	const int m_id; // slot
	const CardCfg &m_data;
	const int m_isBoss;
	const int m_fashion;
	Value m_hp, m_mp;
	State m_state = normal;
	bool m_deadEd = false;
	bool m_isCardA = true; // shows its first form
	bool m_isChangOver = true;
	float m_scale;
	Point m_home; // where it stands when it doesn't move
	std::shared_ptr<Armature> m_showNode;
	EffectCard m_EffectCard;
	FightLayer &m_fightLayer;

	// Told after the card itself, who came last first: events and ended movements of the frame.
	Signal<const std::string &> frameEvents, movementEnds;

	static constexpr int moveTag = 1; // of the actions that move the card
	static constexpr int figureTag = 2;

private:
	void moveFigure(const std::string &action);
	void buildView();
	void buildBars();
	void showBody();
	void applyLook(Armature &card) const;
	void movementEnded(const std::string &movement);
	void changeOver();
	void changeOwn();
	void changeInTheMiddle();
	void goBackChanged();
	void changeEnemy();
	std::shared_ptr<Armature> cutin(int movement, std::function<void()> onOver);

	bool isStriking = false;
	const int m_drop;
	const Rewards m_dropList;
	std::shared_ptr<Node> m_ren; // holds the bodies
	Armature *bodyA = nullptr, *bodyB = nullptr;
	Node *aura = nullptr, *burst = nullptr, *nameLabel = nullptr;
};
