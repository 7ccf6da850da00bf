/*
 * Turns the rows of the card files into records: cards, enemies, bonds, costumes, effects, favor
 * levels, featured teams and recruit pools. readCards names a file and a function that takes one
 * row at a time, checks it, derives ids, paths and texts from it and appends the result. Cards and
 * enemies share fighter for their common fields and end up in one table, so a lookup by id finds
 * either. Featured cards and pools first go into local lists, because one row of theirs is spread
 * over several tables or chooses its target by name.
 */
#include "Game/tables/TableLoader.h"

namespace {
// Skills stand as [name, text]; the place tells the kind.
std::vector<SkillRow> skills(Row &row, const char *field)
{
	static const char *const kinds[] = {"普", "技", "合"};
	std::vector<SkillRow> list;
	Json rows = row.take(field);
	for (Json &skill : rows) {
		// The count is tested first, so a fourth pair is refused before it could index past the
		// three kinds.
		if (list.size() == 3 || !skill.is_array() || skill.size() != 2 || !skill[0].is_string() ||
			!skill[1].is_string())
			throw BadRow(std::string("\"") + field + "\" holds something else than up to three pairs of name and text");
		list.push_back({kinds[list.size()], skill[0].get<std::string>(), skill[1].get<std::string>()});
	}
	return list;
}

// What cards and enemies have in common.
CardCfg fighter(Row &row)
{
	CardCfg card;
	card.id = row.number("id", 1);
	card.name = row.text("name");
	card.quality = row.number("quality", Quality_C, Quality_SS);
	card.roletype = row.number("roletype", 0, CardType_Normal);
	card.cardres = row.text("cardres");
	card.z_cardres = row.textOr("z_cardres");
	// A second picture is what makes a double card; no field of the row says so directly.
	card.isDoubleCard = !card.z_cardres.empty();
	card.desc = row.text("desc");
	card.long_desc = card.desc + "「" + row.text("line") + "」";
	std::ranges::copy(row.numbers("baseData", 3), card.baseData.begin());
	std::ranges::copy(row.numbers("growData", 3), card.growData.begin());
	// Talents are listed from the advance level that opens the first one.
	std::vector<int> dower = row.numbersOrNone("dower");
	// The copy below doesn't check the room in its target, so a longer list has to stop here. A
	// shorter one leaves the remaining levels as they were.
	if (dower.size() > card.dower.size())
		throw BadRow("\"dower\" is longer than the advance levels");
	std::ranges::copy(dower, card.dower.begin());
	card.skill = skills(row, "skill");
	card.z_skill = skills(row, "z_skill");
	card.jibanid = row.numbersOrNone("jibanid");
	return card;
}

void takeCard(Row &row, std::vector<CardCfg> &cards)
{
	CardCfg card = fighter(row);
	card.icon_path = "icons/card/" + std::to_string(card.id) + ".png";
	card.source = row.textOr("source");
	// Cards below A keep the fragment number they were created with, and makePieces passes over
	// those where it is zero.
	if (card.quality >= Quality_A)
		card.fragment = fragmentId(card.id);
	std::string voice = row.textOr("voice");
	if (!voice.empty()) {
		card.s_common = voice + ".mp3";
		// With the voice "x" a card speaks "x.mp3"; only SS and double cards have "x_jx.mp3" as
		// well.
		if (card.quality == Quality_SS || card.isDoubleCard)
			card.s_arousal = voice + "_jx.mp3";
	}
	for (const std::vector<int> &pair : row.tuples("hetirenwu", 2))
		card.hetirenwu.push_back({pair[0], pair[1]});
	for (const std::vector<int> &drop : row.tuples("dropfrom", 2))
		card.dropfrom.push_back({drop[0], drop[1]});
	cards.push_back(std::move(card));
}

void takeEnemy(Row &row, std::vector<CardCfg> &cards)
{
	CardCfg card = fighter(row);
	// An enemy borrows the icon of the card with this number; without one its icon path stays
	// unset.
	if (int icon = row.numberOr("icon", 0))
		card.icon_path = "icons/card/" + std::to_string(icon) + ".png";
	cards.push_back(std::move(card));
}

void takeBond(Row &row, std::vector<TogetherCfg> &bonds)
{
	TogetherCfg bond;
	bond.id = row.number("id", 1);
	bond.name = row.text("name");
	bond.ids = row.numbers("ids");
	bond.dsc = row.text("bonus");
	bonds.push_back(std::move(bond));
}

void takeCostume(Row &row, std::vector<FashionCfg> &costumes)
{
	FashionCfg costume;
	costume.cardid = row.number("cardid", 1);
	// Card 12015 gets costume 1201500, so two rows for the same card would share an id.
	costume.id = costume.cardid * 100;
	costume.quality = Quality_S;
	costume.icon_path = "icons/card/" + std::to_string(costume.id) + ".png";
	costume.name = row.text("name");
	costume.desc = row.text("desc");
	costume.cost = row.number("cost", 0);
	costume.res = row.text("res");
	costumes.push_back(std::move(costume));
}

void takeFavor(Row &row, std::vector<FavorCfg> &levels)
{
	int needed = row.number("exp_a", 1);
	// The product comes before the division, which drops the remainder: 10 gives 50 / 4 = 12,
	// while 5 / 4 first would give 10.
	levels.push_back({needed, needed * 5 / 4});
}

// Writes a text for one grade: "{1.5}" stands for 1.5 times the grade.
std::string graded(const std::string &text, int grade)
{
	std::string result;
	size_t at = 0;
	while (true) {
		size_t open = text.find('{', at), close = text.find('}', at);
		// Without another well-formed pair of braces the rest is copied as it stands, including a
		// brace that has no partner.
		if (open == std::string::npos || close == std::string::npos || close < open)
			return result + text.substr(at);
		result += text.substr(at, open - at);
		char number[32];
		// atof stops at the closing brace. Fourteen digits hide the rounding of binary fractions:
		// "{0.1}" at grade 3 becomes "0.3" and not 0.30000000000000004.
		std::snprintf(number, sizeof number, "%.14g", std::atof(text.c_str() + open + 1) * grade);
		result += number;
		at = close + 1;
	}
}

// A row holds one effect, or a line of them: the grades from `from` to `to`, each `step` ids after the one before.
void takeEffect(Row &row, std::vector<DowerSkillData> &effects)
{
	int id = row.number("id", 1);
	std::string name = row.text("name"), desc = row.text("desc");
	int from = row.numberOr("from", 1), to = row.numberOr("to", 0), step = row.numberOr("step", 1);
	bool numbered = row.flag("numbered");
	// A single effect keeps its text untouched, braces included.
	if (to == 0)
		effects.push_back({id, name, desc});
	// The row's id belongs to grade 1 even if the line starts later: id 100, from 2, to 4 and step
	// 10 give 110, 120 and 130.
	for (int grade = from; grade <= to; grade++)
		effects.push_back(
			{id + (grade - 1) * step, numbered ? name + std::to_string(grade) : name, graded(desc, grade)});
}
}

void TableLoader::readCards()
{
	read<CardCfg>("cards.json", takeCard);
	std::vector<CardCfg> enemies;
	// Enemies join the table of the cards, so the ids of both files have to differ from each
	// other.
	read("enemies.json", enemies, takeEnemy);
	std::ranges::move(enemies, std::back_inserter(records<CardCfg>()));

	read<TogetherCfg>("bonds.json", takeBond);
	read<FashionCfg>("costumes.json", takeCostume);
	read<DowerSkillData>("effects.json", takeEffect);
	read("favor.json", tables.favor, takeFavor);
	read("arts.json", tables.spitNames,
		 [](Row &row, std::vector<std::vector<std::string>> &arts) { arts.push_back(row.texts("names")); });

	// A featured card's teams are the card itself and five others.
	struct Featured
	{
		int id;
		int isHot;
		std::vector<std::vector<int>> teams;
	};
	std::vector<Featured> featured;
	read("hot_cards.json", featured, [](Row &row, std::vector<Featured> &into) {
		into.push_back({row.number("id", 1), row.number("isHot", 0, 2), row.tuples("teams", 5)});
	});
	for (const Featured &card : featured) {
		// The reference points into hotCards, which must not grow until this card is finished.
		HotCardCfg &entry = tables.hotCards.emplace_back();
		entry.id = card.id;
		entry.isHot = card.isHot;
		entry.pieceId = fragmentId(card.id);
		for (const std::vector<int> &others : card.teams) {
			// The teams of card 12015 are 120151, 120152 and so on. An eleventh would get 120161,
			// which is the first team of card 12016.
			HotTeamCfg team{card.id * 10 + int(entry.hotTeam.size()) + 1, 5, {card.id}};
			// The featured card keeps the first place, the five others follow it.
			std::ranges::copy(others, team.teamForm.begin() + 1);
			entry.hotTeam.push_back(team.id);
			records<HotTeamCfg>().push_back(team);
		}
	}
	read("hot_camps.json", tables.hotCamps,
		 [](Row &row, std::vector<std::string> &camps) { camps.push_back(row.text("name")); });

	// The pools stand as ranges of cards, in the order in which they are shown.
	struct Pool
	{
		std::string name;
		std::vector<int> cards;
	};
	std::vector<Pool> pools;
	read("recruit.json", pools, [](Row &row, std::vector<Pool> &into) {
		Pool pool{row.text("pool"), {}};
		// Both ends belong to the range: [3, 5] gives 3, 4 and 5. A range that runs backwards
		// gives nothing.
		for (const std::vector<int> &range : row.tuples("cards", 2))
			for (int id = range[0]; id <= range[1]; id++)
				pool.cards.push_back(id);
		into.push_back(std::move(pool));
	});
	// Any name but "jin" and "yin" ends up in cardViewTong, and a later pool of the same target
	// replaces the earlier one.
	for (Pool &pool : pools)
		(pool.name == "jin"	  ? tables.cardViewJin
		 : pool.name == "yin" ? tables.cardViewYin
							  : tables.cardViewTong) = std::move(pool.cards);
}
