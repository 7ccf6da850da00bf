#pragma once

#include "Game/tables/Records.h"

// Something that lies in the bag. Its type, id / 1000, says what using it does.
struct ItemCfg : ObjectCfg
{
	bool canSell = false;
	bool canUse = false;
	int price = -1; // in silver coins for one, -1 when it can't be sold
	std::array<int, 3> value{};

	int type() const { return id / 1000; }
};

// How a currency or meter (kinds 1 to 8) is shown; `id` is the kind.
struct GoldCfg : ObjectCfg
{
};

// The price of the first, second, third ... purchase of a day.
struct ShopCfg
{
	int id = 0;
	std::vector<int> price;
};

// How an attribute is called and written: form 0 as it stands, form 1 as hundredths of a percent.
struct AttributeCfg
{
	std::string name;
	int form = 0;
};

// A kind of equipment.
struct GearCfg : ObjectCfg
{
	int posType = 0; // 0 helmet, 1 clothes, 2 weapon, 3 gauntlets
	int rank = 0;
	int gearset = 0; // the set that it belongs to, 0 none
	std::string image_path;
	std::array<GrowingValue, 3> baseData{}; // growth in tenths of a point per level
};

// Four pieces that help each other.
struct GearsetCfg
{
	int id = 0;
	std::string name;
	std::array<int, 4> equips{};	// weapon, clothes, helmet, gauntlets
	std::array<int, 4> functions{}; // functions[k - 1]: the effect of k pieces worn, 0 none
};

// A fragment: a soul stone, a piece of equipment or a piece of a treasure.
struct PieceCfg : ObjectCfg
{
	int mix_id = 0; // what it composes into
	int p_type = 0; // 5 soul stone, 6 equipment, 7 treasure
};

// A bonus that a treasure gains at a level of its own.
struct LockedValue
{
	int attribute = 0;
	int value = 0;
	int unlockLevel = 0;
};

// A card that a treasure suits, with the name and the text of that bond.
struct TreasureBond
{
	std::string name;
	int cardId = 0;
	std::string text;
	int other = 0; // a second treasure that completes the same bond, 0 none
};

// A treasure: an amulet, a ring or the crystal that refines the others.
struct TreasureCfg : ObjectCfg
{
	int posType = 0; // 4 amulet, 5 ring, 6 refine crystal
	std::string image_path;
	std::vector<GrowingValue> baseData;
	std::vector<LockedValue> lockData;
	std::vector<int> pieceId;
	std::vector<TreasureBond> cooData;
};

// What one refine level adds, by quality (blue A, purple S) and slot.
struct TreasureRefineCfg
{
	int id = 0; // the refine level
	AttributeValue defense_blue;
	AttributeValue ring_blue;
	AttributeValue defense_purple;
	AttributeValue ring_purple;
};

// A jewel. `mix_num` of them make one `mix_id`; at `maxlv` and above nothing is offered, so test the level first.
struct JewCfg : ObjectCfg
{
	int level = 0;
	int maxlv = 0;
	int mix_id = 0;
	int mix_num = 0;
	int price = 0; // of combining, in silver coins
	AttributeValue att;
};

// The texts and prices of decomposing and rebirth.
struct ResolveTexts
{
	std::string fenjieDesc;
	std::string chongshengDesc;
	std::vector<std::string> duihua; // the shopkeeper: decompose, rebirth
	std::string fenjie_tanbanDesc_baowu;
	std::string fenjie_tanbanDesc_huoban;
	std::string fenjie_tanbanDesc_zhuangbei;
	std::string chongsheng_tanbanDesc_baowu;
	std::string chongsheng_tanbanDesc_huoban;
	std::string chongsheng_tanbanDesc_zhuangbei;
	std::vector<int> chongsheng_huoban_cost; // by advance level, the last for all above
	std::vector<int> chongsheng_zhuangbei_cost;
	std::vector<int> chongsheng_baowu_cost;
};

// The texts of recharging and of the VIP levels.
struct ChongZhiTexts
{
	std::vector<std::string> tequan_desc; // by VIP level
	std::string mouth_card_desc;
	std::string week_card_desc;
	std::string normal_card_desc;
	std::string bgfjj_desc;
	std::string xffl_desc;
	std::string czfl_desc;
	std::string shouchong_desc;
};
