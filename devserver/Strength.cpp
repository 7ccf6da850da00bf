/*
 * Gathers what makes a card strong into `gifts`, by Attribute, and works out life, attack and
 * defence from it. `strengthOf` for an account's card lets the add functions run first and
 * calculates last, since a percentage counts only if it has been gathered by then. Talents, set
 * bonuses and bonds come as Chinese sentences, which `Strength::add` reads clause by clause. Gear
 * goes another way: its values come as `Stats` and are raised by the percentages, while plain
 * gifts are added behind them.
 */
#include "Strength.h"

#include "Clauses.h"
#include "Game/tables/Tables.h"

#include <algorithm>
#include <cmath>

using namespace devserver;

// ---- what texts promise ----

bool Strength::add(const std::string &text)
{
	// A # stands for the number. Clauses that end in % are kept in hundredths: 暴击率+5% adds 500 to
	// CriticalChance, while 攻击+5 adds 5 to Attack.
	static const std::map<std::string, Attribute> promises = {
		{"生命+#", Life},
		{"攻击+#", Attack},
		{"防御+#", Defence},
		{"怒气+#%", Rage},
		{"生命+#%", LifePercent},
		{"生命值+#%", LifePercent},
		{"攻击+#%", AttackPercent},
		{"防御+#%", DefencePercent},
		{"最终伤害+#", Damage},
		{"最终伤害+#%", DamagePercent},
		{"受到的最终伤害-#", Guard},
		{"受到的最终伤害-#%", GuardPercent},
		{"受到的伤害降低#%", GuardPercent},
		{"暴击伤害+#%", CriticalDamage},
		{"暴击率+#%", CriticalChance},
		{"韧性+#%", Toughness},
		{"闪避率+#%", DodgeChance},
		{"命中率+#%", Accuracy},
		{"格挡率+#%", BlockChance},
		{"穿刺率+#%", Pierce},
		{"穿刺+#%", Pierce},
		{"吸血+#%", DrainPercent},
		{"受到的治疗效果提高#%", CaredPercent},
	};
	const std::vector<Clause> clauses = clausesOf(text);
	bool known = true;
	for (size_t k = 0; k < clauses.size();) {
		// Talents are asked first, as one of their phrases can span several clauses; what they
		// don't take is looked up singly.
		if (size_t understood = talents.take(clauses, k)) {
			k += understood;
			continue;
		}
		const Clause &clause = clauses[k++];
		if (clause.words.starts_with("装备") || clause.words.ends_with("一起上阵时")) // which ring or whom it takes
			continue;
		auto promise = promises.find(clause.words);
		// An unknown clause makes the answer false, but those after it are still read and added.
		if (promise == promises.end())
			known = false;
		else
			gifts[promise->second] += int(std::lround(clause.numbers[0] * (clause.words.ends_with('%') ? 100 : 1)));
	}
	return known;
}

static void addTalents(Strength &strength, const CardCfg &card, int advance)
{
	// An advance of 3 has the first three talents; one beyond the end of the list has them all.
	for (int step = 0; step < std::min(advance, int(card.dower.size())); step++)
		if (const DowerSkillData *talent = getDowerSkillData(card.dower[size_t(step)]))
			strength.add(talent->desc);
}

// ---- what is worn ----

static Stats &operator+=(Stats &all, const Stats &more)
{
	return all = {all.hp + more.hp, all.att + more.att, all.def + more.def};
}

Stats devserver::strengthOf(const Gear &gear)
{
	Strength adds;
	if (const GearCfg *record = getGearCfg(gear.dataId))
		for (const GrowingValue &value : record->baseData)
			adds.gifts[size_t(value.attribute)] += value.base + value.growth * (gear.level - 1) / 10;
	return {adds.gifts[Life], adds.gifts[Attack], adds.gifts[Defence]};
}

static Stats wornBy(const Account &account, const Card &card)
{
	Strength sets;
	Stats all;
	std::map<int, int> pieces; // by set
	for (const Gear &gear : account.gears)
		if (card.slot >= 0 && gear.ownerSlot == card.slot) {
			all += strengthOf(gear);
			const GearCfg *record = getGearCfg(gear.dataId);
			// The counter gives how many pieces of the set came before: the first piece adds
			// functions[0], the second functions[1]. So the bonus goes by the number of pieces and
			// not by which they are; a fifth would start again at 0.
			if (const GearsetCfg *set = record ? getGearsetCfg(record->gearset) : nullptr)
				if (const DowerSkillData *bonus = getDowerSkillData(set->functions[size_t(pieces[set->id]++) % 4]))
					sets.add(bonus->desc);
		}
	all += {sets.gifts[Life], sets.gifts[Attack], sets.gifts[Defence]};
	return all;
}

static void add(Strength &strength, const AttributeValue &value)
{
	// Keeps a number from a table inside the array: 0 and those from 33 on are dropped.
	if (value.attribute > 0 && value.attribute < attributes)
		strength.gifts[size_t(value.attribute)] += value.value;
}

// An amulet or a ring: its own values, those that its level has unlocked, and its refinement.
static void addTreasure(Strength &strength, const Treasure &treasure)
{
	const TreasureCfg &record = recordOrEmpty<TreasureCfg>(treasure.dataId);
	// Grows by the whole value for each level, not by tenths as gear does: base 50 and growth 10
	// at level 4 give 80.
	for (const GrowingValue &value : record.baseData)
		add(strength, {value.attribute, value.base + value.growth * (treasure.level - 1)});
	for (const LockedValue &value : record.lockData)
		if (treasure.level >= value.unlockLevel)
			add(strength, {value.attribute, value.value});
	if (const TreasureRefineCfg *refined = getTreasureRefineCfg(treasure.refined)) {
		constexpr int ring = 5;
		bool isRing = record.posType == ring, isPurple = record.quality >= Quality_S;
		add(strength, isRing ? (isPurple ? refined->ring_purple : refined->ring_blue)
							 : (isPurple ? refined->defense_purple : refined->defense_blue));
	}
}

// Doesn't test for a slot below 0 itself; `strengthOf` calls it for cards that have a place.
static void addJewellery(Strength &strength, const Account &account, const Card &card)
{
	for (const Treasure &treasure : account.treasures)
		if (treasure.ownerSlot == card.slot)
			addTreasure(strength, treasure);
	for (const Jewel &jewel : account.jewels)
		if (jewel.ownerSlot == card.slot)
			add(strength, recordOrEmpty<JewCfg>(jewel.dataId).att);
}

// The levels take turns at life, attack and defence, and with more than two skills at the pair
// skill's chance too. Level 6 gives (6 - 1) % 4 = 1, attack, to such a card and (6 - 1) % 3 = 2,
// defence, to another, six times the basic value.
AttributeValue devserver::giftOfCloseness(const CardCfg &card, int level)
{
	bool hasPair = card.skill.size() > 2;
	switch ((level - 1) % (hasPair ? 4 : 3)) {
	case 0:
		return {Life, perCloseness.hp * level};
	case 1:
		return {Attack, perCloseness.att * level};
	case 2:
		return {Defence, perCloseness.def * level};
	default:
		return {PairSkillChance, pairSkillPerCloseness};
	}
}

static void addCloseness(Strength &strength, const Account &account, const CardCfg &card)
{
	auto known = account.closeness.find(card.id);
	// All levels up to the present one add their gift; a card that isn't in `closeness` gets
	// nothing.
	for (int level = 1; known != account.closeness.end() && level <= known->second.level; level++)
		add(strength, giftOfCloseness(card, level));
}

// ---- a partner ----

bool devserver::isTogether(const Account &account, int bond)
{
	const TogetherCfg *record = getTogetherCfg(bond);
	return record && std::ranges::all_of(record->ids, [&](int id) {
			   return std::ranges::any_of(account.cards,
										  [=](const Card &each) { return each.dataId == id && each.slot >= 0; });
		   });
}

bool devserver::holds(const Account &account, const Card &card, size_t bond)
{
	const CardCfg &record = recordOrEmpty<CardCfg>(card.dataId);
	if (card.slot < 0 || bond >= record.jiban.size())
		return false;
	// A bond with a record is one between cards; the others are about things worn and are judged
	// by their text.
	if (getTogetherCfg(record.jibanid[bond]))
		return isTogether(account, record.jibanid[bond]);
	// What stands before the first Chinese comma names the things that count. One worn thing whose
	// name is found there is enough.
	const std::string &text = record.jiban[bond].text, needs = text.substr(0, text.find("，"));
	auto wears = [&](const auto &things, auto recordOf) {
		return std::ranges::any_of(things, [&](const auto &thing) {
			const auto *worn = thing.ownerSlot == card.slot ? recordOf(thing.dataId) : nullptr;
			return worn && needs.find(worn->name) != std::string::npos;
		});
	};
	return wears(account.treasures, getTreasureCfg) || wears(account.gears, getGearCfg);
}

static void addBonds(Strength &strength, const Account &account, const Card &card)
{
	const std::vector<BondRow> &bonds = recordOrEmpty<CardCfg>(card.dataId).jiban;
	for (size_t bond = 0; bond < bonds.size(); bond++)
		if (holds(account, card, bond))
			strength.add(bonds[bond].text);
}

Strength devserver::strengthOf(const Account &account, const Card &card)
{
	Strength strength;
	const CardCfg &record = recordOrEmpty<CardCfg>(card.dataId);
	Stats worn = wornBy(account, card);
	addTalents(strength, record, card.advance);
	addCloseness(strength, account, record);
	if (card.slot >= 0) {
		addBonds(strength, account, card);
		addJewellery(strength, account, card);
	}
	auto &gifts = strength.gifts;
	// Follows the order of Attribute from Life on.
	for (size_t art = 0; art < card.training.gained.size(); art++)
		gifts[Life + art] += card.training.gained[art];
	// Counts in ten-thousandths as `times` does, so a costume gives 3 percent.
	const int dressedUp = card.costume ? 300 : 0;
	// With 1000 of its own, 200 worn, quality 2 and advance 1, `times` is 10000 + 3000 + 1000 =
	// 14000; that makes 1680, and a plain gift of 50 makes it 1730.
	auto grown = [&](size_t which, int more, Attribute percent, Attribute plain) {
		int own = record.baseData[which] + record.growData[which] * (card.level - 1) / 10;
		// In 64 bits, because the product can pass the range of int before it is divided.
		int64_t times = 10000 + 1500 * record.quality + 1000 * card.advance + dressedUp + gifts[percent];
		return int((own + more) * times / 10000) + gifts[plain];
	};
	strength.stats = {grown(0, worn.hp, LifePercent, Life), grown(1, worn.att, AttackPercent, Attack),
					  grown(2, worn.def, DefencePercent, Defence)};
	return strength;
}

// The stats are taken as final: percentages from the talents go into `gifts` but don't raise them
// again.
Strength devserver::strengthOf(int cardId, const Stats &stats, int advance)
{
	Strength strength{stats};
	addTalents(strength, recordOrEmpty<CardCfg>(cardId), advance);
	return strength;
}
