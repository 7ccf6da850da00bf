/*
 * Loads the texts that are addressed by name and hands them to the tables that show them, then
 * adds the rebirth prices, the remarks on rewards and the speakers of dialogues. The named rows
 * stay in a local list, from which the lambdas list and text take them one by one. The speakers
 * look up their pictures in the card table, so the cards must have been read before.
 */
#include "Game/tables/TableLoader.h"

// Texts and lists that stand alone, each known by its name.
void TableLoader::readTexts()
{
	struct Named
	{
		std::string name;
		std::vector<std::string> texts;
	};
	std::vector<Named> rows;
	read("texts.json", rows, [](Row &row, std::vector<Named> &into) {
		std::string name = row.text("name"), one = row.textOr("text");
		// A row has either one "text", which becomes a list of one, or several "texts", which are
		// only asked for if the first is empty.
		into.push_back({name, one.empty() ? row.texts("texts") : std::vector{one}});
	});
	auto list = [&](const char *name) {
		auto found = std::ranges::find(rows, name, &Named::name);
		if (found != rows.end())
			return std::move(found->texts);
		logLine("texts.json: \"" + std::string(name) + "\" is missing");
		// A missing name doesn't stop the loading: it goes on with an empty list, and only this
		// flag and the log tell of it.
		complete = false;
		return std::vector<std::string>();
	};
	auto text = [&](const char *name) {
		std::vector<std::string> texts = list(name);
		// Takes the first string of the list and drops others; a missing name yields an empty
		// string.
		return texts.empty() ? std::string() : std::move(texts[0]);
	};

	ResolveTexts &resolve = tables.resolve;
	resolve.fenjieDesc = text("fenjieDesc");
	resolve.chongshengDesc = text("chongshengDesc");
	resolve.duihua = list("duihua");
	resolve.fenjie_tanbanDesc_baowu = text("fenjie_tanbanDesc_baowu");
	resolve.fenjie_tanbanDesc_huoban = text("fenjie_tanbanDesc_huoban");
	resolve.fenjie_tanbanDesc_zhuangbei = text("fenjie_tanbanDesc_zhuangbei");
	resolve.chongsheng_tanbanDesc_baowu = text("chongsheng_tanbanDesc_baowu");
	resolve.chongsheng_tanbanDesc_huoban = text("chongsheng_tanbanDesc_huoban");
	resolve.chongsheng_tanbanDesc_zhuangbei = text("chongsheng_tanbanDesc_zhuangbei");
	struct Prices
	{
		std::vector<int> card, gear, treasure;
	};
	std::vector<Prices> rebirth; // one row
	read("rebirth_prices.json", rebirth, [](Row &row, std::vector<Prices> &into) {
		into.push_back({row.numbers("huoban"), row.numbers("zhuangbei"), row.numbers("baowu")});
	});
	// Without a row the costs stay as they were, and with several the last would win.
	for (Prices &prices : rebirth) {
		resolve.chongsheng_huoban_cost = std::move(prices.card);
		resolve.chongsheng_zhuangbei_cost = std::move(prices.gear);
		resolve.chongsheng_baowu_cost = std::move(prices.treasure);
	}

	ChongZhiTexts &chongZhi = tables.chongZhi;
	chongZhi.tequan_desc = list("tequan_desc");
	chongZhi.mouth_card_desc = text("mouth_card_desc");
	chongZhi.week_card_desc = text("week_card_desc");
	chongZhi.normal_card_desc = text("normal_card_desc");
	chongZhi.bgfjj_desc = text("bgfjj_desc");
	chongZhi.xffl_desc = text("xffl_desc");
	chongZhi.czfl_desc = text("czfl_desc");
	chongZhi.shouchong_desc = text("shouchong_desc");
	tables.guizeDesc = text("guizeDesc");

	startWeaponBond = {text("startWeaponBond_name"), text("startWeaponBond_text")};

	DiscoverTexts &discover = tables.discover;
	discover.Level_S = list("Level_S");
	discover.Level_A = list("Level_A");
	discover.Level_B = list("Level_B");
	discover.Level_C = list("Level_C");
	discover.Fight_Level_Desc = list("Fight_Level_Desc");
	read("reward_remarks.json", discover.Item_Desc, [](Row &row, std::vector<RemarkCfg> &remarks) {
		int kind = row.number("kind", 1);
		std::string text = row.text("text");
		// Repeats the text for each id: the ids 3 and 4 make two remarks of the same kind.
		for (int id : row.numbers("ids"))
			remarks.push_back({kind, id, text});
	});

	struct Speaker
	{
		std::string name;
		int card;
		bool awakened;
	};
	std::vector<Speaker> speakers;
	read("speakers.json", speakers, [](Row &row, std::vector<Speaker> &into) {
		into.push_back({row.text("id"), row.number("card", 1), row.flag("awakened")});
	});
	for (const Speaker &speaker : speakers) {
		auto card = std::ranges::find(records<CardCfg>(), speaker.card, &CardCfg::id);
		if (card == records<CardCfg>().end()) {
			missing("card", speaker.card, "speaker " + speaker.name);
			// The speaker is reported and left out, and the others are still read.
			continue;
		}
		// An awakened speaker takes the second picture, which only double cards have.
		tables.speakers[speaker.name] = {speaker.name, speaker.awakened ? card->z_cardres : card->cardres};
	}
}
