#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <tuple>
#include <vector>

#include "Game/tables/CardRecords.h"
#include "Game/tables/GoodsRecords.h"
#include "Game/tables/Kinds.h"
#include "Game/tables/StageRecords.h"

// The records of one kind, in the order of their ids. Filled while the tables load, constant afterwards: a pointer to
// a record stays good for the whole run.
template <typename T> class Store
{
public:
	const T *find(int id) const
	{
		auto found = std::lower_bound(records.begin(), records.end(), id, [](const T &a, int b) { return a.id < b; });
		return found != records.end() && found->id == id ? &*found : nullptr;
	}

	auto begin() const { return records.begin(); }
	auto end() const { return records.end(); }
	int size() const { return int(records.size()); }

private:
	friend class TableLoader;
	std::vector<T> records;
};

// Everything that the game knows before the server says a word: cards, goods, stages and their texts. It only names,
// pictures and describes; every number that decides something is the server's.
class Tables
{
public:
	Tables() = default;
	Tables(Tables &&) = default; // no copies: records point at each other
	Tables &operator=(Tables &&) = default;

	// Reads all tables, each from the first folder that holds a sound copy, and links them. A broken file is refused
	// with file, row and reason in the log. False when a table was found nowhere.
	bool load(const std::vector<std::string> &folders);

	template <typename T> const Store<T> &all() const { return std::get<Store<T>>(stores); }
	template <typename T> const T *find(int id) const { return all<T>().find(id); }

	std::vector<HotCardCfg> hotCards;  // the order at the start of the game: three camps of four, then the others
	std::vector<std::string> hotCamps; // names of the four camps
	std::vector<int> cardViewJin;	   // what gold, silver and bronze recruiting can give
	std::vector<int> cardViewYin;
	std::vector<int> cardViewTong;
	std::vector<FavorCfg> favor;					 // by intimacy level, from 0
	std::vector<std::vector<std::string>> spitNames; // [art - 1][level - 1]
	std::vector<AttributeCfg> attributes;			 // [id - 1]
	ResolveTexts resolve;
	ChongZhiTexts chongZhi;
	std::string guizeDesc; // rules of the family dungeon
	std::map<std::string, SpeakerCfg> speakers;
	std::vector<int> discoverMapIds; // in the order in which they are visited
	DiscoverTexts discover;
	std::vector<HelpGo> helpGo;
	std::vector<HelpCategory> newerHelp_All;

private:
	friend class TableLoader;
	std::tuple<Store<CardCfg>, Store<TogetherCfg>, Store<HotTeamCfg>, Store<FashionCfg>, Store<DowerSkillData>,
			   Store<ItemCfg>, Store<GoldCfg>, Store<ShopCfg>, Store<GearCfg>, Store<GearsetCfg>, Store<PieceCfg>,
			   Store<TreasureCfg>, Store<TreasureRefineCfg>, Store<JewCfg>, Store<FuBenCfg>, Store<DiscoverCfg>,
			   Store<ModuleCfg>, Store<MapCfg>>
		stores;
};

// The tables of this run, empty until `loadTables`. Once they are loaded they stay: everybody holds their records.
const Tables &tables();
bool loadTables(const std::vector<std::string> &folders);

// The record of an id that the server named, or the kind's one empty record, so that drawing it is safe. An unknown id
// is logged once.
template <typename T> const T &recordOrEmpty(int id);

// Look-ups. An id without a record gives nothing.
const CardCfg *getCardCfg(int id);
const TogetherCfg *getTogetherCfg(int id);
const HotTeamCfg *getHotTeamCfg(int id);
const FashionCfg *getFashionCfg(int id);
std::vector<const FashionCfg *> getFashionCfgsForCard(int cardId);
const FavorCfg *getFavorCfg(int level);
const DowerSkillData *getDowerSkillData(int id);
const ItemCfg *getItemCfg(int id);
const GoldCfg *getGoldCfg(int kind);
const ShopCfg *getShopCfg(int id);
const AttributeCfg *valueNameForm(int attribute);
const GearCfg *getGearCfg(int id);
const GearsetCfg *getGearsetCfg(int id);
const PieceCfg *getPieceCfg(int id);
const TreasureCfg *getTreasureCfg(int id);
const Store<TreasureCfg> &getTreasureForm();
const TreasureRefineCfg *getTreasureRefineCfg(int level);
const JewCfg *getJewCfg(int id);
const Store<JewCfg> &getAllJewForm();
const FuBenCfg *getFuBenCfg(int id);
const SpeakerCfg *getDialogCfg(const std::string &name);
const DiscoverCfg *getDiscoverCfg(int id);
std::vector<int> getDiscoverMapIds();
const ModuleCfg *getModuleCfg(int id);
const ModuleCfg *getModuleCfgByFormName(const std::string &key);
const MapCfg *getMapCfg(int id);
const std::vector<int> &getCardViewJin();
const std::vector<int> &getCardViewYin();
const std::vector<int> &getCardViewTong();

// The record behind a reward, a price or a parcel: name, icon, quality, description. Currencies go by their kind
// alone. What has no record is logged and gives nothing.
const ObjectCfg *GetCfgByTypeAndId(int kind, int id);

// What 阿岚 says about a reward found on the way; "#" stands for the reward's name. Empty when she says nothing.
std::string getItem_Desc(int kind, int id);
// The same for a family of fragments: 1 soul stones, 2 equipment, 3 treasures.
std::string getSuiPianDesc(int family);
