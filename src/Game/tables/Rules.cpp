/*
 * Works out texts, prices and orders from the loaded tables, so that screens agree on them. Most
 * functions look up a record, and a missing one turns into an empty text or 0 instead of an error.
 * The only state is in `HotCardOrder`: a setter arranges the camps, and `at` translates a
 * displayed row through that arrangement.
 */
#include "Game/tables/Rules.h"

std::string SpitNameData(int art, int level)
{
	const std::vector<std::vector<std::string>> &arts = tables().spitNames;
	// `art` has to be tested before `level`, because the last test already indexes with it.
	if (art < 1 || art > int(arts.size()) || level < 1 || level > int(arts[art - 1].size()))
		return "";
	return arts[art - 1][level - 1];
}

std::string cardBody(int cardId, int costumeId, bool awakened)
{
	const CardCfg *card = getCardCfg(cardId);
	if (!card)
		return "";
	// Tested before the costume, which therefore has no effect on an awakened card.
	if (awakened)
		return card->z_cardres;
	const FashionCfg *costume = getFashionCfg(costumeId);
	return costume ? costume->res : card->cardres;
}

std::string cardIcon(int cardId, int costumeId)
{
	const CardCfg *card = getCardCfg(cardId);
	if (!card)
		return "";
	const FashionCfg *costume = getFashionCfg(costumeId);
	return costume ? costume->icon_path : card->icon_path;
}

std::string numberText(double value)
{
	char text[64];
	// Whole numbers below 1e14 have at most fourteen digits, so %.14g prints them without an
	// exponent: 24 gives "24" and 12.50 gives "12.5". Larger ones are printed without decimals.
	std::snprintf(text, sizeof text, std::abs(value) < 1e14 ? "%.14g" : "%.0f", value);
	return text;
}

std::string valueExchange(double value, int form)
{
	switch (form) {
	case 0:
		return numberText(value);
	case 1:
		// 1250 becomes "12.5%".
		return numberText(value / 100) + "%";
	default:
		return "";
	}
}

std::string attributeLine(int attribute, double value, const std::string &joiner)
{
	const AttributeCfg *cfg = valueNameForm(attribute);
	return cfg ? cfg->name + joiner + valueExchange(value, cfg->form) : "";
}

// Adds up unit by unit until the last price is reached, then multiplies the rest. With prices 10,
// 20, 50, `bought` 1 and `count` 4, it adds 20, then 3 * 50, which makes 170. An empty ladder
// costs nothing, and units below 0 cost the first price.
int64_t ladderTotal(const ShopCfg &ladder, int bought, int count)
{
	int64_t total = 0, length = int64_t(ladder.price.size());
	for (int64_t unit = bought; length && unit < int64_t(bought) + count; unit++) {
		if (unit >= length - 1)
			return total + (int64_t(bought) + count - unit) * ladder.price.back();
		total += ladder.price[std::max<int64_t>(unit, 0)];
	}
	return total;
}

int ladderPrice(const ShopCfg &ladder, int bought) { return int(ladderTotal(ladder, bought, 1)); }

int piecesNeeded(int pieceType, int quality)
{
	if (quality < Quality_A)
		return 0;
	if (pieceType == pieceType_card)
		return quality == Quality_A ? 15 : 30;
	if (pieceType == pieceType_equip)
		return quality == Quality_A ? 5 : 10;
	return 0;
}

std::vector<TalentRow> talentRows(const CardCfg &card, int advance)
{
	std::vector<TalentRow> rows;
	// `k` is the place in `dower` and counts on past a talent without a record, so the later ones
	// keep their level. With `advance` 2 the second talent is open and the third locked.
	for (int k = 1; k <= int(card.dower.size()); k++)
		if (const DowerSkillData *talent = getDowerSkillData(card.dower[k - 1]))
			rows.push_back({talent, k, k > advance});
	return rows;
}

// Qualities from `Quality_S` up share one column, all lower ones the other.
int favorNeeded(int level, int quality)
{
	const FavorCfg *row = getFavorCfg(level);
	return !row ? 0 : quality >= Quality_S ? row->exp_s : row->exp_a;
}

void HotCardOrder::setCoreCard(int cardId)
{
	switch (cardId) {
	case 13100:
		return setTobanTeam();
	case 13117:
		return setSefuTeam();
	case 13104:
		return setHokuTeam();
	}
}

void HotCardOrder::setTobanTeam()
{
	// Place i on the screen shows camp `camps[i]` of the table.
	camps = {0, 1, 2};
	campsNamed = true;
}

void HotCardOrder::setSefuTeam()
{
	camps = {1, 0, 2};
	campsNamed = true;
}

void HotCardOrder::setHokuTeam()
{
	camps = {2, 1, 0};
	campsNamed = true;
}

int HotCardOrder::count() const { return int(tables().hotCards.size()); }

// After `setSefuTeam`, row 5 is place 1, which shows camp 0, so it gives row 1 of the table. Rows
// from 12 on lie outside `camps` and keep their place.
HotCardCfg HotCardOrder::at(int row) const
{
	constexpr int campSize = 4;
	const Tables &all = tables();
	int camp = row / campSize;
	bool ordered = camp < int(camps.size());
	if (ordered) {
		camp = camps[camp];
		row = camp * campSize + row % campSize;
	}
	if (row < 0 || row >= count())
		return {};
	// A copy, because `desc` may be replaced below and the table must stay as it was loaded.
	HotCardCfg card = all.hotCards[row];
	// The fourth camp never moves and always tells its name.
	if (camp < int(all.hotCamps.size()) && (!ordered || campsNamed))
		card.desc = all.hotCamps[camp];
	return card;
}

HotCardOrder &hotShowCard()
{
	static HotCardOrder order;
	return order;
}
