/*
 * Fights a battle between two line-ups by itself and writes each wave down as a record that the
 * client plays back. `fighter` and `lineUp` turn cards into fighters, `spread` hangs the loot on
 * the enemies, and `fight` takes the waves one after another, each in a `Field` of its own. A turn
 * goes from `turn` through `use` to `land`, which strikes and writes the action, and then to
 * `answer`, which sets off talents, blows in return and awakenings. The order of writing is the
 * order of playing, so an action has to be written before what follows from it. The `tell`
 * functions send the result to a guest.
 */
#include "Battle.h"

#include "News.h"

#include "Game/tables/Tables.h"
#include "message/ids/Fight.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

namespace {
// Without gifts or hits taken, a fighter goes from 5000 to 7500 to 10000 with two plain blows and
// uses his skill on his third turn.
constexpr int fullRage = 10000, startingRage = 5000, rageForABlow = 2500, rageForAHit = 1000;
constexpr int usualLuck = 500; // of 10,000 blows so many are critical, and as many blocked

bool isAlive(const Fighter &fighter) { return fighter.hp > 0; }
bool anyAlive(const Side &side) { return std::ranges::any_of(side, isAlive); }
// Takes hundredths of a percent: 500 is 5%, 0 or less can't happen, 10000 or more is certain.
// Chances that are kept in whole percent have to be multiplied by 100 first.
bool happens(int hundredths) { return randomBetween(0, 9999) < hundredths; }
// Places run from 0 to 5, three to a row with the front row first: place 4 is column 1 of the row
// behind.
int columnOf(const Fighter &fighter) { return fighter.place % 3; }
int rowOf(const Fighter &fighter) { return fighter.place / 3; }
// Rests on the order of the enum: whatever helps its bearer has to stand at `firstGood` or after
// it.
bool isGood(Touch touch) { return touch >= Touch::firstGood; }

// States of the same kind add up: two that weaken by 20 and 10 weaken by 30. Without such a state
// it is 0.
int amountOf(const Fighter &fighter, Touch touch)
{
	int amount = 0;
	for (const Fighter::State &state : fighter.states)
		if (state.touch == touch)
			amount += state.amount;
	return amount;
}

bool has(const Fighter &fighter, std::initializer_list<Touch> touches)
{
	return std::ranges::any_of(fighter.states, [&](const Fighter::State &state) {
		return std::ranges::find(touches, state.touch) != touches.end();
	});
}

// What the right place is worth, in percent: in front for a defender, behind for attackers and healers. Who can do a
// bit of everything is worth a bit everywhere.
int worthOfPlace(const Fighter &fighter, CardType role, int there)
{
	int own = recordOrEmpty<CardCfg>(fighter.cardId).roletype;
	if (own == CardType_Normal)
		return 5;
	// Both sides of the comparison are yes or no: a defender is right in row 0, any other role is
	// right outside it.
	bool right = (rowOf(fighter) == 0) == (role == CardType_T);
	return own == role && right ? there : 0;
}

// The words that pop up over a card and what stays on it while a state lasts; 0 none.
struct Look
{
	int word, lasting;
};
Look lookOf(Touch touch)
{
	switch (touch) {
	case Touch::Stunned:
		return {3001, 10022};
	case Touch::Frozen:
		return {3006, 10083};
	case Touch::Charmed:
		return {0, 10032};
	case Touch::Sealed:
		return {3002, 10012};
	case Touch::Calmed:
		return {3013, 10012};
	case Touch::Numb:
		return {3002, 10082};
	case Touch::Burning:
		return {3005, 10062};
	case Touch::Poisoned:
		return {3003, 10052};
	case Touch::Bleeding:
		return {0, 10052};
	case Touch::Weakened:
		return {3012, 0};
	case Touch::Shielded:
		return {9002, 10092};
	default:
		return {0, 0};
	}
}

// A skill that is nothing but help.
bool onlyHeals(const Technique &technique) { return technique.most == 0 && !technique.extras.empty(); }

// Swaps the two forms, so that a second call brings the first one back. `fight` uses this to undo
// an awakening between waves.
void changeForm(Fighter &fighter)
{
	fighter.isAwake = !fighter.isAwake;
	std::swap(fighter.attack, fighter.awakened.attack);
	std::swap(fighter.skill, fighter.awakened.skill);
	std::swap(fighter.attackLook, fighter.awakened.attackLook);
	std::swap(fighter.skillLook, fighter.awakened.skillLook);
}

// One wave while it is fought. What happens is written down for the client as it happens.
class Field
{
public:
	// Keeps references to both sides. Neither vector may grow or shrink while the field lives,
	// because fighters are passed around as pointers and told apart by address.
	Field(Side &own, Side &enemies) : own(own), enemies(enemies) {}

	// A round: places in turn, the own side first.
	void round(int number);

	ByteWriter actions;
	int count = 0; // of the actions
	int64_t damage = 0;

private:
	// Actions as they travel.
	enum Action
	{
		Values = 2,
		SkillUsed = 3,
		Effect = 4,
		RoundBegins = 5,
		Awakened = 6,
		Died = 7,
		PairSkillUsed = 8,
		SilentValues = 9
	};
	enum Hit
	{
		Landed = 1,
		Dodged = 2,
		Critical = 4,
		Blocked = 8,
		StruckBack = 16,
		Deadly = 128
	};
	enum EffectStage
	{
		Once,
		Comes,
		Goes
	};

	// Each action has to begin here, since the client is told their number before their bytes.
	// More bytes of the same action go straight to `actions`.
	ByteWriter &write(Action action)
	{
		count++;
		return actions.b(action);
	}
	// Decides by address, so it works for fighters that lie in the two vectors and not for copies
	// of them.
	bool isOurs(const Fighter &fighter) const
	{
		return !own.empty() && &fighter >= &own.front() && &fighter <= &own.back();
	}
	// Own places travel as 0 to 5, those of the enemy as 100 to 105.
	int slotOf(const Fighter &fighter) const { return fighter.place + (isOurs(fighter) ? 0 : 100); }
	Side &sideOf(const Fighter &fighter) { return isOurs(fighter) ? own : enemies; }
	Side &foesOf(const Fighter &fighter) { return isOurs(fighter) ? enemies : own; }

	void showEffect(const Fighter &on, int effect, EffectStage stage);
	void turn(Fighter &user);
	void suffer(Fighter &user);
	void endTurn(Fighter &user);
	void use(Fighter &user, const Technique &technique, int look, const Fighter *partner = nullptr);
	void land(Fighter &user, const Technique &technique, int look, const Fighter *partner, std::vector<Fighter *> hit,
			  int always = 0);
	void react(Fighter &user, Talents::Moment moment, std::vector<Fighter *> others);
	void answer(Fighter &user, const std::vector<Fighter *> &hit, const std::vector<Fighter *> &struck, bool skill);
	void strikeBack(Fighter &blocker, Fighter &attacker);
	void lastBlow(Fighter &fallen, const Technique &technique);
	void awaken(Fighter &fighter);
	const Fighter *readyPartner(const Fighter &user);

	std::vector<Fighter *> targets(const Fighter &user, Aim aim, const Fighter *at = nullptr);
	std::vector<Fighter *> helped(Fighter &user, Whom whom);
	int strike(Fighter &user, Fighter &target, const Technique &technique, int &flags);
	void hurt(Fighter &target, int damage);
	void heal(const Fighter &healer, Fighter &target, int amount);
	void mend(Fighter &target, int64_t life);
	void cheer(Fighter &fighter, int rage);
	void touch(Fighter &user, Fighter &target, const Technique::Extra &extra);
	void bury(const std::vector<Fighter *> &hit);

	Side &own, &enemies;
	const Fighter *acting = nullptr; // whose turn it is
};

void Field::showEffect(const Fighter &on, int effect, EffectStage stage)
{
	if (effect > 0)
		write(Effect).b(slotOf(on)).i(effect).b(stage);
}

// ---- a round ----

void Field::round(int number)
{
	write(RoundBegins).h(number);
	// Counted before anybody moves, so that a fighter's first round is 1 while it is fought.
	// Between waves the count isn't set back: for the own side, talents of the first round are
	// over when the second wave comes.
	for (Side *side : {&own, &enemies})
		for (Fighter &each : *side)
			each.rounds++;
	// Place 0 of the own side, place 0 of the enemies, then place 1 and so on. Life is looked at
	// just before each turn, so who fell earlier in the round loses his. The living foe is needed
	// by `targets`, which can't choose from nobody.
	for (int place = 0; place < 6; place++)
		for (Side *side : {&own, &enemies})
			for (Fighter &user : *side)
				if (user.place == place && isAlive(user) && anyAlive(foesOf(user)))
					turn(user);
}

void Field::turn(Fighter &user)
{
	// `touch` compares with this to see whether a state lands on somebody whose turn is still to
	// end.
	acting = &user;
	// Burning and the like come first and may kill him or push him below half of his life, so
	// life, form and states are looked at afterwards. `endTurn` runs in any case: a stunned
	// fighter's states must run out too.
	suffer(user);
	awaken(user);
	bool awake = !has(user, {Touch::Stunned, Touch::Frozen, Touch::Charmed});
	if (isAlive(user) && awake && anyAlive(foesOf(user))) {
		// Who is sealed or numb still strikes plainly and keeps his rage for later.
		bool free = !has(user, {Touch::Sealed, Touch::Numb}), skill = free && user.rage >= fullRage;
		const Fighter *partner = free ? readyPartner(user) : nullptr;
		if (partner && happens(pairSkillChance + user.strength.gifts[PairSkillChance])) {
			// With the partner forgotten, `readyPartner` finds nobody any more: the skill is spent
			// for this battle, later waves included. It goes before the own skill and leaves the
			// rage alone, so a full fighter can use his own skill on his next turn.
			user.pair.partner = 0;
			use(user, user.pair.technique, user.pair.look, partner);
		} else {
			// Picks one of the user's own two techniques by reference, not a copy: `land` and
			// `use` tell skill and plain attack apart by address.
			use(user, skill ? user.skill : user.attack, skill ? user.skillLook : user.attackLook);
		}
	}
	endTurn(user);
}

// Who would help him with the skill that takes two.
const Fighter *Field::readyPartner(const Fighter &user)
{
	for (const Fighter &each : sideOf(user))
		if (isAlive(each) && each.cardId == user.pair.partner)
			return &each;
	return nullptr;
}

// Fire, poison and wounds.
void Field::suffer(Fighter &user)
{
	int damage = amountOf(user, Touch::Burning) + amountOf(user, Touch::Poisoned) + amountOf(user, Touch::Bleeding);
	if (damage == 0)
		return;
	// Goes through `hurt`, so shields soften it as they do a blow.
	hurt(user, damage);
	write(Values).b(slotOf(user)).i(damage).h(user.shownHp()).h(user.rage);
	bury({&user});
}

void Field::endTurn(Fighter &user)
{
	// Turns are those of the bearer, not rounds. The effect is taken off the card before the state
	// is erased, as afterwards nobody knows which it was.
	for (Fighter::State &state : user.states)
		if (--state.turns == 0)
			showEffect(user, lookOf(state.touch).lasting, Goes);
	std::erase_if(user.states, [](const Fighter::State &state) { return state.turns <= 0; });
}

// ---- whom it reaches ----

std::vector<Fighter *> Field::targets(const Fighter &user, Aim aim, const Fighter *at)
{
	// Needs at least one living foe, since the smallest of an empty list is read below. Callers
	// check with `anyAlive` first or know that the attacker they answer is alive.
	std::vector<Fighter *> alive;
	for (Fighter &each : foesOf(user))
		if (isAlive(each))
			alive.push_back(&each);

	// The one in front: in the own column, else in the next one from the left, the front row before the one behind.
	auto taunts = [&](Fighter *each) {
		return std::ranges::any_of(user.states, [&](const Fighter::State &state) {
			return state.touch == Touch::Taunted && state.amount == each->place + 1;
		});
	};
	// False sorts before true, so a wish for `at` weighs most, then a taunt, then the own column.
	// For a user at place 1 with foes at 2, 3 and 4 it is 4: he stands in the same column, though
	// in the row behind.
	const Fighter &first = **std::ranges::min_element(alive, {}, [&](Fighter *each) {
		return std::tuple(each != at, !taunts(each), columnOf(*each) != columnOf(user), columnOf(*each), rowOf(*each));
	});
	// `first` refers to the fighter himself and not to his entry in `alive`, so it stays good
	// while entries are erased.
	auto keep = [&](auto belongs) { std::erase_if(alive, [&](Fighter *each) { return !belongs(*each); }); };
	switch (aim) {
	case Aim::Front:
		keep([&](Fighter &each) { return &each == &first; });
		break;
	case Aim::Column:
		keep([&](Fighter &each) { return columnOf(each) == columnOf(first); });
		break;
	case Aim::Row:
		keep([&](Fighter &each) { return rowOf(each) == rowOf(first); });
		break;
	case Aim::Three:
		// Throws out at random until three are left; the rest stay in their order. With three or
		// fewer everybody is hit.
		while (alive.size() > 3)
			alive.erase(alive.begin() + randomBetween(0, int(alive.size()) - 1));
		break;
	case Aim::Weakest:
		// Compares life in points, while `helped` compares it as a share of the full life.
		// Somebody who taunts is hit first even when others are weaker.
		alive = {
			*std::ranges::min_element(alive, {}, [&](Fighter *each) { return std::pair(!taunts(each), each->hp); })};
		break;
	case Aim::All:
		break;
	}
	return alive;
}

std::vector<Fighter *> Field::helped(Fighter &user, Whom whom)
{
	if (whom == Whom::User)
		return {&user};
	std::vector<Fighter *> side;
	for (Fighter &each : sideOf(user))
		if (isAlive(each) && (whom != Whom::Others || &each != &user))
			side.push_back(&each);
	// `Whom::Targets` isn't known here: callers put in those who were struck. Whatever isn't named
	// above means the whole living side.
	if (whom == Whom::Weakest && !side.empty())
		return {*std::ranges::min_element(side, {}, [](Fighter *each) { return each->shownHp(); })};
	return side;
}

// ---- blows ----

// The percentage that a fighter's talents make of a blow between him and somebody else.
double shareOf(const std::vector<Talents::Edge> &edges, const Fighter &owner, const Fighter &other, int sign)
{
	using While = Talents::While;
	// Starts at 100 and adds each edge times its percent, or takes it away when `sign` is -1.
	// Several edges add up and don't multiply.
	double share = 100;
	for (const Talents::Edge &edge : edges) {
		double times = 0;
		switch (edge.when) {
		case While::FirstRound:
			times = owner.rounds <= 1;
			break;
		case While::EachTenthLost:
			// Whole tenths, as the division drops the rest: at 6500 of 10000 it counts 3 times, so
			// an edge of 10 percent makes 130.
			times = (10000 - owner.shownHp()) / 1000;
			break;
		case While::Stronger:
			times = owner.shownHp() > other.shownHp();
			break;
		case While::Weaker:
			times = owner.shownHp() < other.shownHp();
			break;
		case While::OtherIsCalm:
			times = other.rage <= fullRage / 2;
			break;
		case While::OtherIsHurt:
			times = other.shownHp() <= 5000;
			break;
		case While::OtherIs:
			times = has(other, {edge.state});
			break;
		}
		share += sign * times * edge.percent;
	}
	// However many edges make a blow lighter, a fifth of it remains.
	return std::max(20.0, share);
}

// What a blow takes from its target, before shields.
int Field::strike(Fighter &user, Fighter &target, const Technique &technique, int &flags)
{
	const auto &mine = user.strength.gifts, &theirs = target.strength.gifts;
	const Talents &talents = user.strength.talents, &others = target.strength.talents;
	flags = Landed;
	// A promised dodge is used up by this blow, even when the striker is one who is never dodged.
	// Without a promise, accuracy is taken off the chance.
	bool quick = std::exchange(target.dodges, false) || happens(theirs[DodgeChance] - mine[Accuracy]);
	if (quick && !talents.neverDodged) {
		flags = Dodged;
		return 0;
	}
	double attack =
		user.strength.stats.att * (100 + amountOf(user, Touch::Fierce) - amountOf(user, Touch::Weakened)) / 100.0;
	double defence =
		target.strength.stats.def * (10000 - std::min(10000, mine[IgnorePercent])) / 10000.0 - mine[Ignore];
	// Defence has less and less effect but never stops a blow entirely: attack 1000 against
	// defence 1000 gives 500, against 3000 gives 250. Defence that was ignored below zero counts
	// as none.
	double damage = attack * attack / (attack + std::max(0.0, defence));
	damage *= randomBetween(technique.least, technique.most) / 100.0;

	damage *= (100 + worthOfPlace(user, CardType_Att, 15)) / 100.0;
	damage *= (100 - worthOfPlace(target, CardType_T, 20)) / 100.0;
	damage *= (10000 + mine[DamagePercent]) / 10000.0;
	// Guarding can take away four fifths at most.
	damage *= std::max(2000, 10000 - theirs[GuardPercent] - 100 * amountOf(target, Touch::Guarded)) / 10000.0;
	// Both shares are percentages, hence the 10000: 130 and 80 make 1.04.
	damage *= shareOf(talents.harder, user, target, 1) * shareOf(others.lighter, target, user, -1) / 10000;
	if (target.shownHp() < 5000)
		damage *= (100 + technique.moreOnWeak) / 100.0;
	bool sure = user.criticals > 0 || user.rounds <= talents.criticalRounds;
	// Who can't be hit critically is spared even the blows that are sure to be critical. Half as
	// much again is the usual gain; with 20 for `moreOnCritical` it becomes 1.5 * 1.2 = 1.8 times.
	if (!others.neverCritical && (sure || happens(usualLuck + mine[CriticalChance] - theirs[Toughness]))) {
		flags |= Critical;
		damage *= (15000 + mine[CriticalDamage]) / 10000.0 * (100 + technique.moreOnCritical) / 100;
	}
	if (happens(usualLuck + theirs[BlockChance] - mine[Pierce])) {
		flags |= Blocked;
		damage /= 2;
	}
	// Fixed guard can take no more than half: 400 against a guard of 300 leaves 200, not 100.
	damage = std::max(damage / 2, damage + mine[Damage] - theirs[Guard]); // no armour is perfect

	// Nobody strikes in vain, except at giants.
	constexpr int giant = 2;
	// The smaller of 2.5% of the target's full life and the attacker's whole attack: 40000 life
	// and 3000 attack make at least 1000, or 500 when blocked.
	double least = std::min(0.025 * target.strength.stats.hp, double(user.strength.stats.att));
	return int(target.bossKind == giant ? damage : std::max(damage, flags & Blocked ? least / 2 : least));
}

// Shields are used up in the order they came: 300 and 200 against 400 damage leave 0 and 100, and
// life stays whole. An empty shield remains as a state until its turns are over.
void Field::hurt(Fighter &target, int damage)
{
	for (Fighter::State &state : target.states)
		if (state.touch == Touch::Shielded) {
			int held = std::min(state.amount, damage);
			state.amount -= held;
			damage -= held;
		}
	// Has to come before life is taken: the total counts what enemies really lose, so a blow of
	// 900 on somebody with 200 left adds 200.
	if (!isOurs(target))
		this->damage += std::min(damage, target.hp);
	target.hp = std::max(0, target.hp - damage);
}

void Field::cheer(Fighter &fighter, int rage)
{
	// A calmed fighter gains no rage but can still lose it.
	if (rage <= 0 || !has(fighter, {Touch::Calmed}))
		fighter.rage = std::clamp(fighter.rage + rage, 0, fullRage);
}

void Field::bury(const std::vector<Fighter *> &hit)
{
	// The mark is set before the talents speak. A last blow can fell others who strike a last blow
	// too, and the mark makes each death written and answered once, so that the chain ends. Call
	// it after the blow was written, or the client sees him die first.
	for (Fighter *each : hit)
		if (!isAlive(*each) && !std::exchange(each->buried, true)) {
			write(Died).b(slotOf(*each));
			react(*each, Talents::Moment::Falls, {});
		}
}

// Plays a technique against those whom it hits. What nobody's turn brings marks each of its blows, and no rage.
void Field::land(Fighter &user, const Technique &technique, int look, const Fighter *partner,
				 std::vector<Fighter *> hit, int always)
{
	bool skill = &technique == &user.skill;
	const Talents &talents = user.strength.talents;
	ByteWriter blows, healing;
	int healed = 0;
	int64_t dealt = 0;
	for (Fighter *target : hit) {
		// The parts are worked out from left to right: `strike` fills the flags, then life is
		// noted before `hurt` changes it. `dealt` thus leaves out what shields held and what went
		// beyond the target's last point.
		int flags = 0, amount = strike(user, *target, technique, flags), before = target->hp;
		hurt(*target, amount);
		dealt += before - target->hp;
		cheer(*target, rageForAHit);
		flags |= (flags & Dodged ? 0 : always) | (isAlive(*target) ? 0 : Deadly);
		// `use` and `answer` read this after talents may have struck again, so such extra blows
		// must not overwrite it.
		if (!always)
			target->last = flags;
		blows.b(slotOf(*target)).i(flags).i(amount).h(target->shownHp()).h(target->rage);
	}
	// In hundredths of a percent: 1000 dealt with 1500 gives back 150 life.
	int drains = user.strength.gifts[DrainPercent] + (skill ? talents.drainsWithSkill : talents.drainsPlainly);
	mend(user, dealt * drains / 10000);
	if (skill)
		user.rage = 0;
	else if (!partner && !always)
		cheer(user, rageForABlow);

	// Who only heals shows it with the skill itself.
	if (onlyHeals(technique)) {
		// The first extra is done here, without a roll of its chance, and `use` therefore begins
		// with the second.
		const Technique::Extra &help = technique.extras[0];
		for (Fighter *friendly : helped(user, help.whom)) {
			int before = friendly->hp;
			heal(user, *friendly, help.amount);
			// Healing travels as negative damage: from 500 to 800 is -300.
			healing.b(slotOf(*friendly)).i(Landed).i(before - friendly->hp).h(friendly->shownHp()).h(friendly->rage);
			healed++;
		}
	}
	write(partner ? PairSkillUsed : SkillUsed).b(slotOf(user));
	if (partner)
		actions.b(2).b(slotOf(user)).b(slotOf(*partner));
	// Blows and healing were gathered apart because their counts and the user's slot go before
	// them, while his own values, changed by draining and rage, close the action.
	actions.i(look).b(std::ssize(hit)).bytes += blows.bytes;
	actions.b(healed).bytes += healing.bytes;
	actions.h(user.shownHp()).h(user.rage);
	bury(hit);
}

void Field::use(Fighter &user, const Technique &technique, int look, const Fighter *partner)
{
	std::vector<Fighter *> hit;
	if (technique.most > 0)
		hit = targets(user, technique.aim);
	land(user, technique, look, partner, hit);
	// Counted down before a new stroke of luck sets it to 2, so that the next two uses are
	// critical and not this one.
	user.criticals = std::max(0, user.criticals - 1);
	if (!hit.empty() && happens(100 * user.strength.talents.excitement))
		user.criticals = 2;

	std::vector<Fighter *> struck;
	// Who dodged is spared the extras as well.
	std::ranges::copy_if(hit, std::back_inserter(struck), [](Fighter *each) { return !(each->last & Dodged); });
	for (size_t k = onlyHeals(technique) ? 1 : 0; k < technique.extras.size(); k++) {
		const Technique::Extra &extra = technique.extras[k];
		if (extra.onlyAfterHit && struck.empty())
			continue;
		for (Fighter *each : extra.whom == Whom::Targets ? struck : helped(user, extra.whom))
			if (isAlive(*each) && happens(100 * extra.chance))
				touch(user, *each, extra);
	}
	// Whatever isn't the plain attack counts as a skill here, the pair skill too, although that
	// one doesn't empty the rage in `land`.
	answer(user, hit, struck, &technique != &user.attack);
}

// ---- talents ----

// All that follows from a blow, or from a skill that only helps.
void Field::answer(Fighter &user, const std::vector<Fighter *> &hit, const std::vector<Fighter *> &struck, bool skill)
{
	using Moment = Talents::Moment;
	react(user, skill ? Moment::UsesSkill : Moment::StrikesPlainly, struck);
	if (!struck.empty())
		react(user, Moment::Strikes, struck);
	if (skill && user.strength.talents.dodgesAfterSkill)
		user.dodges = true;
	for (Fighter *each : hit) {
		if (!isAlive(*each))
			react(user, Moment::Fells, {});
		// The user may have fallen to a blow in return from somebody earlier in the list; then the
		// others have nobody to answer.
		if (!isAlive(*each) || !isAlive(user))
			continue;
		if (each->last & Dodged) {
			react(*each, Moment::Dodges, {&user});
			continue;
		}
		react(*each, Moment::IsStruck, {&user});
		if (!skill)
			react(*each, Moment::IsStruckPlainly, {&user});
		if (each->last & Blocked)
			strikeBack(*each, user);
		awaken(*each);
	}
	// Last, since blows in return may have pushed him below half, and since the swap of forms
	// changes the very techniques that `use` was working with.
	awaken(user);
}

// Does what the fighter's talents say about this moment. What it leads to has no such consequences.
void Field::react(Fighter &user, Talents::Moment moment, std::vector<Fighter *> others)
{
	for (const Talents::Reaction &reaction : user.strength.talents.reactions) {
		// Falling is the one moment whose owner must be dead; at every other he must be alive. The
		// test `isAlive(user) == last` passes over both wrong cases.
		bool last = moment == Talents::Moment::Falls;
		const Technique &does = reaction.does;
		if (reaction.moment != moment || (does.most > 0 && !anyAlive(foesOf(user))) || isAlive(user) == last ||
			!happens(100 * reaction.chance))
			continue;
		if (does.most > 0 && last)
			lastBlow(user, does);
		else if (does.most > 0)
			land(user, does, user.attackLook, nullptr, targets(user, does.aim), Landed);
		else
			for (const Technique::Extra &extra : does.extras)
				for (Fighter *each : extra.whom == Whom::Targets ? others : helped(user, extra.whom))
					if (isAlive(*each) && (!reaction.onlyAt || has(*each, {*reaction.onlyAt})) &&
						happens(100 * extra.chance))
						touch(user, *each, extra);
	}
}

// Whom somebody hits who isn't there any more: numbers alone tell of it.
void Field::lastBlow(Fighter &fallen, const Technique &technique)
{
	std::vector<Fighter *> hit = targets(fallen, technique.aim);
	// A plain share of the attack, without dodging, defence or luck: attack 1000 with 150 percent
	// is 1500. Shields still hold against it.
	int amount = int(int64_t(fallen.strength.stats.att) * technique.most / 100);
	for (Fighter *each : hit) {
		hurt(*each, amount);
		write(Values).b(slotOf(*each)).i(amount).h(each->shownHp()).h(each->rage);
		for (const Technique::Extra &extra : technique.extras)
			if (isAlive(*each) && happens(100 * extra.chance))
				touch(fallen, *each, extra);
	}
	bury(hit);
}

// Who has blocked strikes back if his card or his talents speak of it.
void Field::strikeBack(Fighter &blocker, Fighter &attacker)
{
	const Talents &talents = blocker.strength.talents;
	bool can = !has(blocker, {Touch::Stunned, Touch::Frozen, Touch::Charmed}) && blocker.attack.most > 0;
	if (!can || attacker.strength.talents.neverStruckBack || !(talents.strikesBack || blocker.attack.strikesBack))
		return;
	// Takes over the strength of the plain attack but not its extras. The attacker is preferred as
	// target, even before somebody who taunts. Since `land` doesn't call `answer`, a blow in
	// return isn't blocked and returned again without end.
	Technique blow;
	int times = talents.strikesBackDouble ? 2 : 1;
	blow.least = blocker.attack.least * times;
	blow.most = blocker.attack.most * times;
	std::vector<Fighter *> hit = targets(blocker, talents.strikesBackAt, &attacker);
	land(blocker, blow, blocker.attackLook, nullptr, hit, StruckBack);
	react(blocker, Talents::Moment::StrikesBack, {&attacker});
}

// Below half of his life, who can shows his other form and uses what it knows.
void Field::awaken(Fighter &fighter)
{
	// A look of 0 means that the card has no second form, as `fighter` fills it in together with
	// the techniques. At exactly half, 5000, nothing happens yet.
	if (!fighter.strength.talents.awakens || fighter.isAwake || fighter.awakened.attackLook == 0 || !isAlive(fighter) ||
		fighter.shownHp() >= 5000)
		return;
	changeForm(fighter);
	write(Awakened).i(slotOf(fighter));
}

// ---- what comes with them ----

void Field::mend(Fighter &target, int64_t life)
{
	if (!has(target, {Touch::Uncared}))
		target.hp = int(std::min<int64_t>(target.strength.stats.hp, target.hp + life));
}

// Attack 1000 at 200 percent is 2000; a healer in the row behind makes it 2400, and a target cared
// for with 50 gets 3600, before gifts. That care is used up by one healing, whatever its size.
void Field::heal(const Fighter &healer, Fighter &target, int percent)
{
	int64_t amount = int64_t(healer.strength.stats.att) * percent / 100;
	amount = amount * (100 + worthOfPlace(healer, CardType_Cure, 20)) / 100;
	amount = amount * (10000 + healer.strength.gifts[CarePercent] + target.strength.gifts[CaredPercent]) / 10000;
	amount = amount * (100 + amountOf(target, Touch::Cared)) / 100 + target.strength.gifts[Cared];
	mend(target, amount);
	std::erase_if(target.states, [](const Fighter::State &state) { return state.touch == Touch::Cared; });
}

void Field::touch(Fighter &user, Fighter &target, const Technique::Extra &extra)
{
	constexpr int rageRises = 1000, rageFalls = 2000; // with one to four arrows
	// An amount of 25 shows two arrows; less than 10 still shows one, and 40 or more shows four.
	int arrows = std::clamp(extra.amount / 10, 1, 4);
	auto showValues = [&](int amount) { write(Values).b(slotOf(target)).i(amount).h(target.shownHp()).h(target.rage); };
	auto tellRage = [&](const Fighter &of) { write(SilentValues).b(slotOf(of)).h(of.shownHp()).h(of.rage); };
	constexpr int immune = 3008;
	const Talents &talents = target.strength.talents;
	// Rests on the order of the enum as well: a harmful touch that stands before `Stunned` isn't
	// warded off by talents, except for stealing.
	bool bad = !isGood(extra.touch) && (extra.touch >= Touch::Stunned || extra.touch == Touch::Steals);
	if (bad && (talents.immuneToAll || talents.immune.contains(extra.touch)))
		return showEffect(target, immune, Once);
	switch (extra.touch) {
	case Touch::Mends:
	case Touch::Heals: {
		int before = target.hp;
		if (extra.touch == Touch::Heals)
			heal(user, target, extra.amount);
		else
			mend(target, int64_t(target.strength.stats.hp) * extra.amount / 100);
		if (target.hp > before)
			showValues(before - target.hp);
		return;
	}
	case Touch::Cheers:
		cheer(target, 100 * extra.amount);
		tellRage(target);
		return showEffect(target, rageRises + arrows, Once);
	case Touch::Steals:
		// The thief gets no more than the target has, so this must come before the target loses
		// it: 3000 wanted from 2000 gives 2000.
		cheer(user, std::min(100 * extra.amount, target.rage));
		cheer(target, -100 * extra.amount);
		tellRage(user);
		tellRage(target);
		return showEffect(target, rageFalls + arrows, Once);
	case Touch::Cleanses: {
		// Takes away one state, the one that has been there longest, as new ones are added at the
		// end. Its effect is ended first because erasing makes `bad` unusable.
		auto bad =
			std::ranges::find_if(target.states, [](const Fighter::State &state) { return !isGood(state.touch); });
		if (bad == target.states.end())
			return;
		showEffect(target, lookOf(bad->touch).lasting, Goes);
		target.states.erase(bad);
		return;
	}
	default:
		break;
	}

	// Bosses take no harmful state. Stealing was dealt with above and does work on them.
	if (!isGood(extra.touch) && target.bossKind > 0)
		return showEffect(target, immune, Once);
	int amount = extra.amount;
	// Set once from the attack of whoever caused it, whatever amount the text gave: attack 1000
	// burns for 300 a turn.
	if (extra.touch == Touch::Burning || extra.touch == Touch::Poisoned || extra.touch == Touch::Bleeding)
		amount = user.strength.stats.att * 30 / 100;
	else if (extra.touch == Touch::Shielded)
		amount = int(int64_t(target.strength.stats.hp) * amount / 100);
	else if (extra.touch == Touch::Taunted)
		amount = user.place + 1;
	Look look = lookOf(extra.touch);
	showEffect(target, look.word, Once);
	showEffect(target, look.lasting, Comes);
	// `endTurn` will count this state down at once, so it gets a turn more: two turns become
	// three, and two are left when his turn is over.
	bool ownTurn = acting == &target; // which is about to end
	target.states.push_back({extra.touch, amount, extra.turns + ownTurn});
}

// ---- the record ----

void writeSide(ByteWriter &out, const Side &side)
{
	out.b(std::ssize(side));
	for (const Fighter &each : side) {
		out.b(each.place).i(each.cardId).i(each.costume).i(each.shownHp()).i(each.rage).b(each.bossKind);
		out.i(each.soulDrop).h(std::ssize(each.drops));
		for (const Reward &drop : each.drops)
			write(out, drop);
	}
}

// Writes both sides before the first round, as the client starts from these values. `own` is
// changed in place, so life and rage go on into the next wave. When the rounds run out with an
// enemy standing, the wave is lost; when both sides have fallen, it counts as won.
Battle::Wave fightWave(Side &own, Side &enemies, int rounds, int64_t &damage)
{
	Battle::Wave wave;
	wave.record.i(1).i(rounds);
	writeSide(wave.record, own);
	writeSide(wave.record, enemies);
	Field field(own, enemies);
	while (wave.rounds < rounds && anyAlive(own) && anyAlive(enemies))
		field.round(++wave.rounds);
	wave.won = !anyAlive(enemies);
	wave.record.i(field.count).bytes += field.actions.bytes;
	damage += field.damage;
	return wave;
}
}

// The text names both cards and the chance first, and says in the end how often it is used.
static Fighter::PairSkill pairSkillOf(const World &world, const CardCfg &card)
{
	// Only the launcher named by the card's first entry gets the skill, so a pair doesn't have it
	// twice.
	if (card.skill.size() < 3 || card.hetirenwu.empty() || card.hetirenwu[0].launcher != card.id)
		return {};
	const std::string begins = "发动合体技，", ends = "，每场战斗限一次";
	const auto &[kind, name, text] = card.skill[2];
	size_t from = text.find(begins), to = text.find(ends);
	if (from == std::string::npos || to == std::string::npos)
		return {};
	// What lies between the two phrases is an ordinary skill text, which `Technique` can read.
	from += begins.size();
	return {card.hetirenwu[0].partner, world.skillNamed(name), Technique(text.substr(from, to - from))};
}

// Starts with full life, and with rage that gifts can raise up to full but not beyond. A card with
// fewer than two skills keeps the techniques of an empty `Fighter`.
Fighter devserver::fighter(const World &world, int place, int cardId, const Strength &strength)
{
	Fighter fighter{place, cardId, strength, strength.stats.hp,
					std::min(fullRage, startingRage + strength.gifts[Rage])};
	const CardCfg &card = recordOrEmpty<CardCfg>(cardId);
	if (card.skill.size() >= 2) {
		fighter.attack = Technique(card.skill[0].text);
		fighter.skill = Technique(card.skill[1].text);
	}
	if (card.z_skill.size() >= 2)
		fighter.awakened = {Technique(card.z_skill[0].text), Technique(card.z_skill[1].text), 2200000 + cardId,
							2300000 + cardId};
	fighter.pair = pairSkillOf(world, card);
	// The plainer cards share their looks.
	constexpr int blow = 1, storm = 2, care = 20;
	// Looks are numbered by card: 13100 has 2013100 for its attack and 2113100 for its skill. If
	// the world doesn't know them, a common look is chosen by whether the technique strikes or
	// helps.
	int attack = 2000000 + cardId, skill = 2100000 + cardId;
	fighter.attackLook = world.hasSkill(attack) ? attack : fighter.attack.most > 0 ? blow : care;
	fighter.skillLook = world.hasSkill(skill) ? skill : fighter.skill.most > 0 ? storm : care;
	return fighter;
}

Side devserver::lineUp(const World &world, Account &account)
{
	Side side;
	// Empty places are left out, so an index in the side isn't a place; the fighter carries his
	// own.
	for (int place = 0; place < 6; place++)
		if (const Card *card = account.card(account.order[size_t(place)])) {
			side.push_back(fighter(world, place, card->dataId, strengthOf(account, *card)));
			side.back().costume = card->costume;
		}
	return side;
}

Side devserver::lineUp(const World &world, const Person &person)
{
	Side side;
	for (int place = 0; place < 6; place++)
		for (const Card &card : person.cards)
			if (card.guid == person.order[size_t(place)])
				side.push_back(fighter(world, place, card.dataId, person.strengthOf(card)));
	return side;
}

void devserver::spread(const Rewards &loot, std::vector<Side> &enemies, RewardKind counted)
{
	// A boss gets five times the share of anybody else.
	auto partsOf = [](const Fighter &each) { return each.bossKind > 0 ? 5 : 1; };
	std::vector<Fighter *> all;
	int parts = 0;
	for (Side &wave : enemies)
		for (Fighter &each : wave) {
			all.push_back(&each);
			parts += partsOf(each);
		}
	std::vector<Fighter *> free;
	for (Reward reward : loot) {
		if (reward.kind == counted) {
			for (int left = parts; Fighter * each : all) {
				// Divides what is left by the parts that are left, so nothing is lost in rounding:
				// 100 among two plain enemies and a boss gives 14, 14 and 72.
				int share = int(int64_t(reward.count) * partsOf(*each) / left);
				each->soulDrop += share;
				reward.count -= share;
				left -= partsOf(*each);
			}
		} else if (reward.id > 0 && !all.empty()) {
			// Filled up again once everybody has had something: nobody carries a second drop
			// before each enemy has one.
			if (free.empty())
				free = all;
			auto chosen = free.begin() + randomBetween(0, int(free.size()) - 1);
			(*chosen)->drops.push_back(reward);
			free.erase(chosen);
		}
	}
}

// Works on copies of both sides, so the caller's fighters stay as they were and can be used for
// another battle.
Battle devserver::fight(Side own, const std::vector<Side> &enemies, int rounds)
{
	Battle battle;
	for (Side wave : enemies) {
		// Done before the `Field` is made, because removing the fallen moves the others in memory.
		std::erase_if(own, [](const Fighter &each) { return !isAlive(each); });
		for (Fighter &each : own) {
			// States and the awakened form end with a wave, while life, rage and a spent pair
			// skill carry over. Who is still below half can awaken again.
			each.states.clear();
			if (each.isAwake)
				changeForm(each);
		}
		battle.waves.push_back(fightWave(own, wave, rounds, battle.damage));
		battle.won = battle.waves.back().won;
		if (!battle.won)
			break;
	}
	return battle;
}

void devserver::tellWaves(Guest &guest, const Battle &battle, const Dialogues &dialogues)
{
	guest.tell(REC_FIGHT, S_FIGHT_FIGHT_BEGIN);
	for (size_t k = 0; k < battle.waves.size(); k++) {
		// Waves beyond the list have no dialogue, which is told as 0. The one after a wave is sent
		// if it was won.
		auto [before, after] = k < dialogues.size() ? dialogues[k] : std::pair(0, 0);
		bool won = battle.waves[k].won;
		ByteWriter body;
		body.i(won).i(before).i(won ? after : 0).bytes += battle.waves[k].record.bytes;
		guest.tell(REC_FIGHT, S_FIGHT_FIGHT_DATA, body);
	}
}

void devserver::tellResult(Guest &guest, bool won, const Rewards &rewards, const std::string &comfort, bool shown)
{
	ByteWriter body;
	// The layout is the same either way: a victory sends an empty text, a defeat a count of 0 and
	// no rewards.
	body.b(won ? 1 : 2).s(won ? "" : comfort).h(won ? std::ssize(rewards) : 0);
	if (won)
		for (const Reward &reward : rewards)
			write(body, reward);
	guest.tell(REC_FIGHT, shown ? S_FIGHT_OVER_DATA : S_FIGHT_OVER_DATA_AUTO, body);
}

void devserver::tellField(Guest &guest, const FieldOfBattle &field, const Battle &battle)
{
	// Without a name for the own side the guest's role name is shown, so his account has to be
	// there.
	guest.tell(REC_FIGHT, S_FIGHT_MAP_DATA,
			   ByteWriter()
				   .i(field.kind)
				   .i(field.map)
				   .i(std::ssize(battle.waves))
				   .i(field.canSkip)
				   .s(field.own.empty() ? guest.account->roleName : field.own)
				   .s(field.other));
}
