/*
 * Derives a fragment record for each card that has a fragment, each gear of quality A or better
 * and each piece of a treasure, so those three tables must be filled before it runs.
 */
#include "Game/tables/TableLoader.h"

// Fragments are made of what they compose into: cards, equipment and treasures.
void TableLoader::makePieces()
{
	static const char *const numerals[] = {"一", "二", "三", "四", "五", "六"};
	std::vector<PieceCfg> &pieces = records<PieceCfg>();
	auto add = [&](int id, int kind, const ObjectCfg &whole, std::string name, std::string desc) {
		PieceCfg piece;
		piece.id = id;
		piece.quality = whole.quality;
		piece.name = whole.name + std::move(name);
		piece.icon_path = whole.icon_path;
		piece.desc = std::move(desc);
		// Leads back from the fragment to the whole that it makes.
		piece.mix_id = whole.id;
		piece.p_type = kind;
		pieces.push_back(std::move(piece));
	};
	for (const CardCfg &card : records<CardCfg>())
		if (card.fragment) {
			const char *needed = card.quality >= Quality_S ? "30" : "15";
			add(card.fragment, 5, card, "魂石", "集齐" + std::string(needed) + "个可以获得【" + card.name + "】");
		}
	for (const GearCfg &gear : records<GearCfg>())
		if (gear.quality >= Quality_A) {
			const char *needed = gear.quality >= Quality_S ? "10" : "5";
			add(fragmentId(gear.id), 6, gear, "碎片",
				"集齐" + std::string(needed) + "个碎片可以合成【" + gear.name + "】");
		}
	for (const TreasureCfg &treasure : records<TreasureCfg>()) {
		bool crystal = treasure.posType == 6;
		// The last digit of the id picks the numeral: an id ending in 3 takes index 2, "三". With
		// six numerals that digit has to be 1 to 6.
		for (int id : treasure.pieceId)
			add(id, 7, treasure, "碎片" + std::string(numerals[id % 10 - 1]),
				(crystal ? "集齐所有碎片可合成【" : "集齐所有碎片可合成宝物【") + treasure.name + "】");
	}
	sort<PieceCfg>();
}
