#pragma once

#include "Game/tables/Records.h"

struct SkillRow
{
	std::string kind; // 普, 技 or 合
	std::string name;
	std::string text;
};

// One line of a card's bond list: shown lit when the server's flag at the same place is set.
struct BondRow
{
	std::string name;
	std::string text;
};

// A stage that drops a card's soul stones; `stage0` counts from 0, as it travels.
struct DropSource
{
	int chapter = 0;
	int stage0 = 0;
};

// The two cards of a combination skill, the one who casts it first.
struct CardPair
{
	int launcher = 0;
	int partner = 0;
};

// A card as the game knows it: who it is, how it looks, what it can do and where it is found.
struct CardCfg : ObjectCfg
{
	int roletype = 0;	   // CardType_..., 0 for a few enemies
	std::string cardres;   // body armature
	std::string z_cardres; // body armature of the awakened form, or empty
	std::string long_desc;
	std::string source;			   // where the card comes from besides the drop stages, or empty
	std::string s_common;		   // voice, or empty
	std::string s_arousal;		   // voice of the awakening, or empty
	bool isDoubleCard = false;	   // a battle can turn the card into its awakened form
	int fragment = 0;			   // its soul stone, 0 none
	std::array<int, 3> baseData{}; // hit points, attack and defence at level 1
	std::array<int, 3> growData{}; // their gain per level, times ten
	std::array<int, 9> dower{};	   // dower[k - 1]: the talent of advance level +k, 0 none
	std::vector<SkillRow> skill;   // normal attack, skill and, for cards with a partner, combination skill
	std::vector<SkillRow> z_skill; // the same two of the awakened form, or empty
	std::vector<CardPair> hetirenwu;
	std::vector<int> jibanid;
	std::vector<BondRow> jiban; // as many as jibanid, in the same order
	std::vector<DropSource> dropfrom;
};

// A bond between cards that stand in one team.
struct TogetherCfg
{
	int id = 0;
	std::string name;
	std::string dsc;
	std::vector<int> ids;
};

// A featured card.
struct HotCardCfg
{
	int id = 0;
	std::string desc; // the camp's name, or empty
	int isHot = 0;	  // 2 core tape, 1 hot tape, 0 none
	int pieceId = 0;  // the card's soul stone
	std::vector<int> hotTeam;
};

// A recommended team, the card that it is built around first.
struct HotTeamCfg
{
	int id = 0;
	int starNum = 0;
	std::array<int, 6> teamForm{};
};

// A costume: another body and another icon for one card.
struct FashionCfg : ObjectCfg
{
	int cardid = 0;
	int cost = 0; // in gold coins, shown only
	std::string res;
};

// The intimacy that fills one level, for cards up to quality A and for those above.
struct FavorCfg
{
	int exp_a = 0;
	int exp_s = 0;
};

// A talent or another lasting effect, told in words; the server computes what it does.
struct DowerSkillData
{
	int id = 0;
	std::string name;
	std::string desc;
};
