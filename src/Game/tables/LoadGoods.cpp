/*
 * Fills the tables of goods: items, money, price ladders, gears, treasures, attributes, gear sets,
 * jewels and refine levels. Some rows map to one record, while a gear row unfolds into four
 * pieces. Jewels come from crossing two lists, and refine levels are computed without a file.
 * readGoods reads the gears before it makes the sets, since makeSet searches the gear table for
 * the members of each set. The attribute numbers 1, 2 and 3 mean hit points, attack and defence in
 * gears and refine levels alike.
 */
#include "Game/tables/TableLoader.h"

namespace {
void takeItem(Row &row, std::vector<ItemCfg> &items)
{
	ItemCfg item;
	item.id = row.number("id", 1);
	item.name = row.text("name");
	item.desc = row.text("desc");
	item.icon_path = row.text("icon_path");
	item.quality = row.number("quality", Quality_C, Quality_S);
	item.price = row.numberOr("price", -1);
	// A missing price is -1, and neither that nor a price of 0 lets the item be sold.
	item.canSell = item.price > 0;
	item.canUse = item.type() < 1100; // above stand the materials and tickets
	std::vector<int> value = row.numbersOrNone("value");
	// The copy below writes as many numbers as it is given, so the length is checked first.
	if (value.size() > item.value.size())
		throw BadRow("\"value\" holds more than three numbers");
	std::ranges::copy(value, item.value.begin());
	items.push_back(std::move(item));
}

void takeMoney(Row &row, std::vector<GoldCfg> &kinds)
{
	GoldCfg money;
	money.id = row.number("id", TYPE_GOLD, TYPE_ENY);
	money.name = row.text("name");
	money.icon_path = row.text("icon_path");
	money.quality = row.number("quality", Quality_C, Quality_SS);
	money.desc = row.textOr("desc");
	kinds.push_back(std::move(money));
}

void takeLadder(Row &row, std::vector<ShopCfg> &ladders)
{
	ShopCfg ladder{row.number("id", 1), row.numbers("price")};
	// Each ladder in the table thus has at least one price.
	if (ladder.price.empty())
		throw BadRow("\"price\" is empty");
	ladders.push_back(std::move(ladder));
}

std::string fourDigits(int number)
{
	// Only the last four digits count: 21003 gives "1003" and 20007 gives "0007". The number must
	// not be negative, as the sign would take up a place.
	std::string digits = std::to_string(number % 10000);
	return std::string(4 - digits.size(), '0') + digits;
}

// A row holds the four pieces of a group: weapon, clothes, helmet and gauntlets. Each slot has its own attributes.
void takeGears(Row &row, std::vector<GearCfg> &gears)
{
	int first = row.number("id", 1);
	// Holds what the four pieces share; each piece starts as a copy of it.
	GearCfg group;
	group.quality = row.number("quality", Quality_C, Quality_S);
	group.rank = row.number("rank", 1);
	group.gearset = row.numberOr("gearset", 0);
	int pictures = row.numberOr("pictures", first); // some groups look like others
	std::vector<std::vector<int>> values = row.tuples("values", 2);
	std::vector<std::string> names = row.texts("names"), descs = row.texts("descs");
	// The loop below relies on these counts, because the slots refer to values up to index 5 and
	// to names and descriptions up to index 3.
	if (values.size() != 6 || names.size() != 4 || descs.size() != 4)
		throw BadRow("a group has six values and four names and descriptions");

	struct Slot
	{
		int posType;
		std::array<int, 3> values; // which of the six serve as hit points, attack and defence; -1 none
	};
	// In the order of the row's names. The weapon takes pair 0 as attack, the clothes pair 1 as
	// hit points, the helmet pairs 2 and 3 as hit points and defence, the gauntlets pairs 4 and 5
	// as attack and defence.
	static const Slot slots[] = {{2, {-1, 0, -1}}, {1, {1, -1, -1}}, {0, {2, -1, 3}}, {3, {-1, 4, 5}}};
	for (int i = 0; i < 4; i++) {
		GearCfg gear = group;
		// A row with id 21001 yields 21001 to 21004, so the ids of two groups must lie at least
		// four apart.
		gear.id = first + i;
		gear.name = std::move(names[i]);
		gear.desc = std::move(descs[i]);
		gear.posType = slots[i].posType;
		gear.icon_path = "icons/gear/gear" + fourDigits(pictures + i) + ".png";
		gear.image_path = "bigicon/bgear" + fourDigits(pictures + i) + ".png";
		for (int k = 0; k < 3; k++) {
			int value = slots[i].values[k];
			// Every piece names all three attributes; one that the slot lacks gets its number k +
			// 1 but no values.
			gear.baseData[k] =
				value < 0 ? GrowingValue{k + 1} : GrowingValue{k + 1, values[value][0], values[value][1]};
		}
		gears.push_back(std::move(gear));
	}
}

void takeTreasure(Row &row, std::vector<TreasureCfg> &treasures)
{
	TreasureCfg treasure;
	treasure.id = row.number("id", 1);
	treasure.name = row.text("name");
	treasure.desc = row.text("desc");
	treasure.quality = row.number("quality", Quality_B, Quality_S);
	treasure.posType = row.number("posType", 4, 6);
	treasure.icon_path = "icons/treasure/treasure" + fourDigits(treasure.id) + ".png";
	treasure.image_path = "bigicon/btreasure" + fourDigits(treasure.id) + ".png";
	for (const std::vector<int> &value : row.tuples("baseData", 3))
		treasure.baseData.push_back({value[0], value[1], value[2]});
	for (const std::vector<int> &value : row.tuples("lockData", 3))
		treasure.lockData.push_back({value[0], value[1], value[2]});
	// Better treasures come in more pieces: a quality of value 2 makes n run from 1 to 5.
	// makePieces later turns each of these ids into a fragment.
	for (int n = 1; n <= 3 + treasure.quality; n++)
		treasure.pieceId.push_back(fragmentId(treasure.id, n));
	std::string bond = row.textOr("bond");
	Json cards = row.take("cards"); // card, bonus and, for some, a second treasure
	for (const Json &card : cards) {
		if (!card.is_array() || card.size() < 2 || !card[0].is_number_integer() || !card[1].is_string())
			throw BadRow("\"cards\" holds something else than a card and its bonus");
		// All cards of a treasure share the one bond name. The last number is 0 where no second
		// treasure is needed.
		treasure.cooData.push_back({bond, card[0], card[1], card.size() > 2 ? card[2].get<int>() : 0});
	}
	treasures.push_back(std::move(treasure));
}

// What a jewel of each level is like: its value before the kind's factor, its quality and the word that praises it.
struct JewelLevel
{
	int value;
	int quality;
	std::string word;
};

struct JewelKindRow
{
	std::string name;
	int attribute;
	double factor;
	std::string use; // "{}" stands for the value
};

JewCfg makeJewel(int kind, const JewelKindRow &gem, int level, const JewelLevel &grade)
{
	constexpr int highest = 10, highestMade = 7;
	JewCfg jewel;
	// Kind 2 at level 3 is 40203. The level has the last two digits to itself, so the next level
	// of the same kind is always id + 1.
	jewel.id = 40000 + kind * 100 + level;
	jewel.level = level;
	jewel.maxlv = highestMade;
	// Three jewels of one level make one of the next; the highest level has nothing to become,
	// which both zeros express.
	jewel.mix_id = level < highest ? jewel.id + 1 : 0;
	jewel.mix_num = level < highest ? 3 : 0;
	jewel.price = 5000 * level;
	jewel.quality = grade.quality;
	// Rounds halves up: a value of 25 with the factor 1.5 is 37.5 and becomes 38.
	jewel.att = {gem.attribute, int(std::floor(grade.value * gem.factor + 0.5))};
	jewel.name = gem.name + std::to_string(level) + "级";
	jewel.icon_path = "icons/jewel/jewel" + std::to_string(jewel.id) + ".png";
	std::string use = gem.use;
	// Only the first "{}" is filled in, and a text without one stays as it is.
	if (size_t at = use.find("{}"); at != std::string::npos)
		use.replace(at, 2, std::to_string(jewel.att.value));
	jewel.desc = grade.word + "的" + gem.name + "，" + use;
	return jewel;
}

// At refine level n an amulet has n times 250 hit points more, a ring n times 50 attack; of quality S three times that.
TreasureRefineCfg makeRefineLevel(int n)
{
	// Level 0 stays an empty record instead of naming attributes with a bonus of zero.
	if (n == 0)
		return {};
	// The first two bonuses are the plain ones, the last two those of quality S. Level 4 gives
	// 1000 and 200, or 3000 and 600.
	return {n, {1, 250 * n}, {2, 50 * n}, {1, 750 * n}, {2, 150 * n}};
}
}

void TableLoader::readGoods()
{
	read<ItemCfg>("items.json", takeItem);
	read<GoldCfg>("money.json", takeMoney);
	read<ShopCfg>("shop_prices.json", takeLadder);
	read<GearCfg>("gears.json", takeGears);
	read<TreasureCfg>("treasures.json", takeTreasure);
	read("attributes.json", tables.attributes, [](Row &row, std::vector<AttributeCfg> &attributes) {
		attributes.push_back({row.text("name"), row.number("form", 0, 1)});
	});

	// The effects of a set are told by six numbers: hit points for two pieces, attack and defence for three, and all
	// three for four.
	struct Set
	{
		int id;
		std::string name;
		std::vector<int> bonus;
	};
	std::vector<Set> sets;
	read("gear_sets.json", sets, [](Row &row, std::vector<Set> &into) {
		into.push_back({row.number("id", 1), row.text("name"), row.numbers("bonus", 6)});
	});
	// The place in this order becomes part of the effect ids, so it follows the set ids and not
	// the rows. A new set with a low id shifts the effects of all sets behind it.
	std::ranges::sort(sets, {}, &Set::id);
	for (size_t n = 0; n < sets.size(); n++)
		makeSet(sets[n].id, sets[n].name, int(n) + 1, sets[n].bonus);

	std::vector<JewelLevel> levels;
	read("jewel_levels.json", levels, [](Row &row, std::vector<JewelLevel> &into) {
		into.push_back({row.number("value", 1), row.number("quality", Quality_C, Quality_SS), row.text("word")});
	});
	std::vector<JewelKindRow> kinds;
	read("jewel_kinds.json", kinds, [](Row &row, std::vector<JewelKindRow> &into) {
		into.push_back({row.text("name"), row.number("attribute", 1), row.realOr("factor", 1), row.text("use")});
	});
	// Kind and level are the positions of the rows, counted from 1. A row inserted in the middle
	// of either file would renumber the jewels after it.
	for (size_t kind = 0; kind < kinds.size(); kind++)
		for (size_t level = 0; level < levels.size(); level++)
			records<JewCfg>().push_back(makeJewel(int(kind) + 1, kinds[kind], int(level) + 1, levels[level]));

	for (int level = 0; level <= 10; level++)
		records<TreasureRefineCfg>().push_back(makeRefineLevel(level));
}

void TableLoader::makeSet(int id, const std::string &name, int ordinal, const std::vector<int> &bonus)
{
	// The index into functions is the number of pieces worn less one, so the first is 0: a single
	// piece has no effect. The first set gets 342001, 343001 and 344001.
	GearsetCfg set{id, name + "套装", {}, {0, 342000 + ordinal, 343000 + ordinal, 344000 + ordinal}};
	for (const GearCfg &gear : records<GearCfg>())
		if (gear.gearset == id) {
			static const int places[] = {2, 1, 0, 3}; // by posType: sets begin with the weapon
			// If two gears of a set share a slot, the later one in the table stays.
			set.equips[places[gear.posType]] = gear.id;
		}
	// The inner parentheses make a std::string first, since two plain literals can't be added. A
	// bonus of 120 reads "攻击+120".
	auto plus = [&](const char *attribute, int which) { return attribute + ("+" + std::to_string(bonus[which])); };
	// Set effects join those of effects.json, so their ids must not occur there.
	std::vector<DowerSkillData> &effects = records<DowerSkillData>();
	effects.push_back({set.functions[1], name + "2件", plus("生命", 0)});
	effects.push_back({set.functions[2], name + "3件", plus("攻击", 1) + "，" + plus("防御", 2)});
	effects.push_back(
		{set.functions[3], name + "4件", plus("生命", 3) + "，" + plus("攻击", 4) + "，" + plus("防御", 5)});
	records<GearsetCfg>().push_back(std::move(set));
}
