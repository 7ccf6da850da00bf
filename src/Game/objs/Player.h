#pragma once

#include "engine/List.h"
#include "engine/Value.h"
#include "Game/objs/BagChange.h"
#include "Game/objs/Card.h"
#include "Game/objs/Equip.h"
#include "Game/objs/Fashion.h"
#include "Game/objs/Friend.h"
#include "Game/objs/Item.h"
#include "Game/objs/Jewel.h"
#include "Game/objs/Piece.h"
#include "Game/objs/Treasure.h"

// A player's state as the server reports it: name and level, currencies, everything owned, line-up and battle order.
// There is one of the account that is logged in, `player()`, and one more while another player's team is looked at.
class Player
{
public:
	int m_guid = 0;
	std::string m_name = "玩家名称";
	int m_level = 1;
	Value m_exp;
	int m_vipLevel = 0;
	int m_nextVipLevelNeedGold = 0;
	int m_battleNum = 0; // battle power of the line-up
	int coreCardId = 0;

	int m_gold = 0;		 // silver coins
	int m_money = 0;	 // gold coins
	int m_prestige = 0;	 // honour
	int m_Soulpoint = 0; // magatama
	int jianghun = 0;	 // samurai soul
	int m_familyNum = 0; // family coins
	Value m_Stamina = unlimited();
	Value m_Energy = unlimited();
	Value explorePoint;

	// Everything owned, in the order in which the screens show it, and how much room there is for it.
	List<Card> m_cardList;
	List<Equip> m_propList;
	List<Item> m_itemList;
	List<Treasure> m_treasureList;
	List<Jewel> m_jewelList;
	List<Piece> m_cardPiece; // soul stones
	List<Piece> m_propPiece;
	List<Piece> m_treasurePiece;
	List<Fashion> m_fashionList;
	List<Friend> m_friendList;
	int cardVolume = 0;
	int equipVolume = 0;
	int itemVolume = 0;
	int treasureVolume = 0;
	int jewelVolume = 0;
	int cardPieceVolume = 0;
	int propPieceVolume = 0;
	int treasurePieceVolume = 0;

	// Who stands at each of the six places of a battle, by the card's guid: -1 nobody, 0 not told yet.
	std::array<int, 6> m_fightList{};

	// The guide of the tutorial that runs and the one that was finished last, -1 none.
	int curGuideId = -1;
	int doGuideId = -1;

	// How many stacks of soul stones, or of equipment pieces, are enough to compose something.
	int cardCombine() const;
	int propCombine() const;

	// The card at a place of the line-up, at a place of the battle order, or with a guid.
	std::shared_ptr<Card> getCardByPos(int slot) const;
	std::shared_ptr<Card> getFightingCard(int position) const;
	std::shared_ptr<Card> getCardById(int guid) const { return findByGuid(m_cardList, guid); }

	// The owned object with a guid.
	std::shared_ptr<Equip> getPropByPos(int guid) const { return findByGuid(m_propList, guid); }
	std::shared_ptr<Item> getItemByPos(int guid) const { return findByGuid(m_itemList, guid); }
	std::shared_ptr<Treasure> getTreasureByPos(int guid) const { return findByGuid(m_treasureList, guid); }
	std::shared_ptr<Jewel> getJewelByPos(int guid) const { return findByGuid(m_jewelList, guid); }
	std::shared_ptr<Fashion> getFashionByPos(int guid) const { return findByGuid(m_fashionList, guid); }
	std::shared_ptr<Item> getItemByDataId(int dataId) const;

	// How many there are of a data id: cards, pieces of equipment and jewels one by one, items and pieces summed or in
	// the first stack. Of treasures only those count that can be used up, without the one that is named.
	int getCardNum(int dataId) const;
	int getEquipNum(int dataId) const;
	int getJewelNum(int dataId) const;
	int getItemNum(int dataId) const;
	int getTreasureNum(int dataId, int exceptGuid = 0) const;
	int getCardPieceByNum(int dataId) const;
	int getEquipPieceByNum(int dataId) const;
	int getTreasurePieceByNum(int dataId) const;

	// The same by kind, for costs; 0 for kinds that aren't kept in a bag.
	int getObjNum(int kind, int dataId, int exceptGuid = 0) const;

	// Asks the server to put the card at a place of the line-up, or to empty the place.
	void changeCardByPos(const std::shared_ptr<Card> &card, int slot) const;

	// Takes a new battle order and tells the server, if it differs from the one that stands.
	void refreshFightingCard(const std::array<int, 6> &order);

private:
	static Value unlimited();
};

// The player who is logged in.
Player &player();
