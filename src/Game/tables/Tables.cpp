/*
 * Owns the one set of tables of the run and answers questions about it. `loadTables` fills it
 * through `TableLoader`; after that the rest of the program sees it only as constant, through
 * `tables()` and the look-ups. Records with an id are found by binary search in their store, while
 * levels and attributes index a list directly. Most look-ups return pointers or references into
 * the tables, so these must not be loaded anew once they are in use.
 */
#include "Game/tables/Tables.h"

#include "Game/tables/TableLoader.h"
#include "platform/base/Log.h"

namespace {
// The only way to the tables that allows changes; it stays inside this file, and others get the
// constant `tables()`.
Tables &theTables()
{
	static Tables tables;
	return tables;
}

template <typename T> const T *find(int id) { return tables().find<T>(id); }
}

const Tables &tables() { return theTables(); }

bool loadTables(const std::vector<std::string> &folders)
{
	static bool loaded = false;
	// After a success further calls return true without reading, whatever folders they name. After
	// a failure the next call tries again.
	return loaded = loaded || theTables().load(folders);
}

// Starts from empty tables, so that a second try doesn't build on what a failed one left. This
// ends the life of all records held before.
bool Tables::load(const std::vector<std::string> &folders)
{
	*this = Tables();
	return TableLoader(*this, folders).load();
}

template <typename T> const T &recordOrEmpty(int id)
{
	// One empty record per type, static so that the returned reference stays good.
	static const T empty{};
	const T *record = find<T>(id);
	if (!record)
		logOnce("no record for id " + std::to_string(id));
	return record ? *record : empty;
}

// The template's body is only visible here, so a type that other files use needs its line in this
// list, or the program won't link.
template const CardCfg &recordOrEmpty<CardCfg>(int);
template const FashionCfg &recordOrEmpty<FashionCfg>(int);
template const ItemCfg &recordOrEmpty<ItemCfg>(int);
template const GearCfg &recordOrEmpty<GearCfg>(int);
template const PieceCfg &recordOrEmpty<PieceCfg>(int);
template const TreasureCfg &recordOrEmpty<TreasureCfg>(int);
template const JewCfg &recordOrEmpty<JewCfg>(int);
template const FuBenCfg &recordOrEmpty<FuBenCfg>(int);

const CardCfg *getCardCfg(int id) { return find<CardCfg>(id); }
const TogetherCfg *getTogetherCfg(int id) { return find<TogetherCfg>(id); }
const HotTeamCfg *getHotTeamCfg(int id) { return find<HotTeamCfg>(id); }
const FashionCfg *getFashionCfg(int id) { return find<FashionCfg>(id); }
const DowerSkillData *getDowerSkillData(int id) { return find<DowerSkillData>(id); }
const ItemCfg *getItemCfg(int id) { return find<ItemCfg>(id); }
// The kind of a currency serves as its record's id.
const GoldCfg *getGoldCfg(int kind) { return find<GoldCfg>(kind); }
const ShopCfg *getShopCfg(int id) { return find<ShopCfg>(id); }
const GearCfg *getGearCfg(int id) { return find<GearCfg>(id); }
const GearsetCfg *getGearsetCfg(int id) { return find<GearsetCfg>(id); }
const PieceCfg *getPieceCfg(int id) { return find<PieceCfg>(id); }
const TreasureCfg *getTreasureCfg(int id) { return find<TreasureCfg>(id); }
const Store<TreasureCfg> &getTreasureForm() { return tables().all<TreasureCfg>(); }
const TreasureRefineCfg *getTreasureRefineCfg(int level) { return find<TreasureRefineCfg>(level); }
const JewCfg *getJewCfg(int id) { return find<JewCfg>(id); }
const Store<JewCfg> &getAllJewForm() { return tables().all<JewCfg>(); }
const FuBenCfg *getFuBenCfg(int id) { return find<FuBenCfg>(id); }
const DiscoverCfg *getDiscoverCfg(int id) { return find<DiscoverCfg>(id); }
const ModuleCfg *getModuleCfg(int id) { return find<ModuleCfg>(id); }
const MapCfg *getMapCfg(int id) { return find<MapCfg>(id); }
std::vector<int> getDiscoverMapIds() { return tables().discoverMapIds; }
const std::vector<int> &getCardViewJin() { return tables().cardViewJin; }
const std::vector<int> &getCardViewYin() { return tables().cardViewYin; }
const std::vector<int> &getCardViewTong() { return tables().cardViewTong; }

// Goes through all costumes, so the result is in the order of their ids; it is empty for a card
// without any.
std::vector<const FashionCfg *> getFashionCfgsForCard(int cardId)
{
	std::vector<const FashionCfg *> costumes;
	for (const FashionCfg &costume : tables().all<FashionCfg>())
		if (costume.cardid == cardId)
			costumes.push_back(&costume);
	return costumes;
}

const FavorCfg *getFavorCfg(int level)
{
	const std::vector<FavorCfg> &levels = tables().favor;
	// Levels count from 0 and are the index itself.
	return level >= 0 && level < int(levels.size()) ? &levels[level] : nullptr;
}

const AttributeCfg *valueNameForm(int attribute)
{
	const std::vector<AttributeCfg> &attributes = tables().attributes;
	// Attributes count from 1, so 0, which stands for none, gives nothing, and attribute 1 is the
	// first entry.
	return attribute >= 1 && attribute <= int(attributes.size()) ? &attributes[attribute - 1] : nullptr;
}

const SpeakerCfg *getDialogCfg(const std::string &name)
{
	auto found = tables().speakers.find(name);
	return found == tables().speakers.end() ? nullptr : &found->second;
}

const ModuleCfg *getModuleCfgByFormName(const std::string &key)
{
	// Many features may leave a gate key empty, and an empty key would match the first of those.
	if (key.empty())
		return nullptr;
	// When several features share a key, the one with the lowest id is returned.
	for (const ModuleCfg &feature : tables().all<ModuleCfg>())
		if (feature.mainModuleFormName == key || feature.submainModuleFormName == key)
			return &feature;
	return nullptr;
}

const ObjectCfg *GetCfgByTypeAndId(int kind, int id)
{
	const ObjectCfg *record = nullptr;
	switch (kind) {
	case TYPE_ITEM:
		record = getItemCfg(id);
		break;
	case TYPE_CARD:
		record = getCardCfg(id);
		break;
	case TYPE_EQUIP:
		record = getGearCfg(id);
		break;
	case TYPE_TREASURE:
		record = getTreasureCfg(id);
		break;
	case TYPE_ITEMPOINT:
		record = getPieceCfg(id);
		break;
	case TYPE_FASHION:
		record = getFashionCfg(id);
		break;
	default:
		// Any other kind is taken for a currency; `id` then only appears in the log.
		record = getGoldCfg(kind);
		break;
	}
	if (!record)
		logLine("配置文件缺失 type:" + std::to_string(kind) + ",id:" + std::to_string(id));
	return record;
}

std::string getItem_Desc(int kind, int id)
{
	// The hundred thousands of a fragment's id tell its family: `fragmentId(13100)` is 3131001,
	// less 3000000 that is 131001, which gives 1. Other kinds and ids outside the range get 0.
	int family = kind == TYPE_ITEMPOINT && id >= 3100001 && id <= 3399999 ? (id - 3000000) / 100000 : 0;
	// The first match in table order wins, so a remark for one id must stand before the general
	// one with -1.
	for (const RemarkCfg &remark : tables().discover.Item_Desc)
		if (remark.kind == kind && (remark.dataId == id || remark.dataId == -1 || remark.dataId == family))
			return remark.text;
	return "";
}

std::string getSuiPianDesc(int family)
{
	// Only a remark for the family itself counts; unlike in `getItem_Desc`, one with -1 doesn't
	// stand in for families 1 to 3.
	for (const RemarkCfg &remark : tables().discover.Item_Desc)
		if (remark.kind == TYPE_ITEMPOINT && remark.dataId == family)
			return remark.text;
	return "";
}

ChapterKind FuBenCfg::kind() const
{
	// The thousands of the id tell the kind: 71003 / 1000 is 71, an elite chapter. All numbers not
	// listed count as events.
	switch (id / 1000) {
	case 70:
		return ChapterKind::Story;
	case 71:
		return ChapterKind::Elite;
	case 73:
		return ChapterKind::Family;
	default:
		return ChapterKind::Event;
	}
}

const StageCfg *FuBenCfg::stage(int number) const
{
	return number >= 1 && number <= int(subfuben.size()) ? &subfuben[number - 1] : nullptr;
}

const std::vector<std::string> &DiscoverTexts::coinRemarks(int criticals) const
{
	// Every count other than 1, 2 and 3 gets the `Level_C` remarks.
	return criticals == 3 ? Level_S : criticals == 2 ? Level_A : criticals == 1 ? Level_B : Level_C;
}

const std::string &DiscoverTexts::banner(int grade) const
{
	// Static, because a reference to it is returned and must outlive the call.
	static const std::string none;
	return grade >= 0 && grade < int(Fight_Level_Desc.size()) ? Fight_Level_Desc[grade] : none;
}
