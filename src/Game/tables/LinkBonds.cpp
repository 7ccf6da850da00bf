#include "Game/tables/TableLoader.h"

// The bond lists of the cards: first the bonds with other cards, then those with an amulet and a ring.
void TableLoader::makeBonds()
{
	std::map<int, BondRow> rows; // by bond id
	for (TogetherCfg &bond : records<TogetherCfg>()) {
		std::string names;
		for (int id : bond.ids) {
			const CardCfg *card = find<CardCfg>(id);
			if (!card)
				missing("card", id, "bond " + bond.name);
			else
				names += (names.empty() ? "" : "、") + card->name;
		}
		bond.dsc = names + "一起上阵时，" + bond.dsc;
		rows[bond.id] = {bond.name, bond.dsc};
	}

	// The cards with soul stones are numbered from the highest quality down, and so are their treasure bonds.
	std::map<int, std::vector<BondRow>> treasureBonds = makeTreasureBonds();
	int number = 0;
	for (int quality : {Quality_SS, Quality_S, Quality_A})
		for (CardCfg &card : records<CardCfg>()) {
			if (!card.fragment || card.quality != quality)
				continue;
			number++;
			int id = 110000 + number;
			for (const BondRow &row : treasureBonds[card.id]) {
				rows[id] = row;
				card.jibanid.push_back(id);
				id += 103;
			}
		}

	// The three partners that a game can start with have one more, with the weapon of the first recharge.
	static const std::map<int, int> startBonds{{13100, 120001}, {13104, 120002}, {13117, 120003}};
	for (CardCfg &card : records<CardCfg>()) {
		if (auto bond = startBonds.find(card.id); bond != startBonds.end()) {
			rows[bond->second] = startWeaponBond;
			card.jibanid.push_back(bond->second);
		}
	}

	for (CardCfg &card : records<CardCfg>())
		for (int id : card.jibanid) {
			if (!rows.contains(id))
				missing("bond", id, "card " + card.name);
			card.jiban.push_back(rows[id]);
		}
}

std::map<int, std::vector<BondRow>> TableLoader::makeTreasureBonds()
{
	std::map<int, std::vector<BondRow>> byCard;
	std::vector<std::pair<int, TreasureBond>> shared;
	for (TreasureCfg &treasure : records<TreasureCfg>())
		for (TreasureBond &bond : treasure.cooData) {
			std::string worn = treasure.name;
			if (bond.other) {
				const TreasureCfg *other = find<TreasureCfg>(bond.other);
				if (!other)
					missing("treasure", bond.other, treasure.name);
				else
					worn += "或" + other->name;
			}
			bond.text = "装备" + worn + "，" + bond.text;
			byCard[bond.cardId].push_back({bond.name, bond.text});
			if (bond.other)
				shared.push_back({bond.other, {bond.name, bond.cardId, bond.text, treasure.id}});
		}
	for (auto &[id, bond] : shared)
		for (TreasureCfg &treasure : records<TreasureCfg>())
			if (treasure.id == id)
				treasure.cooData.push_back(bond);
	return byCard;
}
