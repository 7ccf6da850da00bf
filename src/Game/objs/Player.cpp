/*
 * Answers questions about what a player owns by searching the bags, and sends line-up changes to
 * the server. The lookups change nothing. Putting a card in a slot sends a request and leaves the
 * local state alone, while a new battle order is stored here first and then sent.
 */
#include "Game/objs/Player.h"

#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Player.h"
#include "message/Present.h"
#include "message/Request.h"

Player &player() { return account<Player>(); }

Value Player::unlimited()
{
	Value meter;
	meter.m_isLimitMax = false;
	return meter;
}

template <typename T> static int countOf(const List<T> &bag, int dataId)
{
	return bag.count([dataId](const T &object) { return object.m_dataId == dataId; });
}

// Takes the number of the first matching stack; further stacks of the same id aren't added, unlike
// in `getItemNum`.
template <typename T> static int firstStack(const List<T> &bag, int dataId)
{
	auto stack = bag.find([dataId](const T &object) { return object.m_dataId == dataId; });
	return stack ? stack->m_num : 0;
}

static bool composable(const Piece &piece) { return piece.isCanCompose(); }

int Player::cardCombine() const { return m_cardPiece.count(composable); }
int Player::propCombine() const { return m_propPiece.count(composable); }

std::shared_ptr<Card> Player::getCardByPos(int slot) const
{
	// Cards outside the line-up have -1 as their place, so a search for slot -1 would find one of
	// them.
	return slot < 0 ? nullptr : m_cardList.find([slot](const Card &card) { return card.m_pos == slot; });
}

std::shared_ptr<Card> Player::getFightingCard(int position) const
{
	// Both -1 and 0 stand for no known card, so they give nothing, as does a position outside the
	// list.
	if (position < 0 || position >= int(m_fightList.size()) || m_fightList[position] <= 0)
		return nullptr;
	return getCardById(m_fightList[position]);
}

std::shared_ptr<Item> Player::getItemByDataId(int dataId) const
{
	return m_itemList.find([dataId](const Item &item) { return item.m_dataId == dataId; });
}

int Player::getCardNum(int dataId) const { return countOf(m_cardList, dataId); }
int Player::getEquipNum(int dataId) const { return countOf(m_propList, dataId); }
int Player::getJewelNum(int dataId) const { return countOf(m_jewelList, dataId); }
int Player::getCardPieceByNum(int dataId) const { return firstStack(m_cardPiece, dataId); }
int Player::getEquipPieceByNum(int dataId) const { return firstStack(m_propPiece, dataId); }
int Player::getTreasurePieceByNum(int dataId) const { return firstStack(m_treasurePiece, dataId); }

int Player::getItemNum(int dataId) const
{
	// Summed in 64 bits and capped at the end, so that large stacks don't overflow: two of
	// 2000000000 give 2147483647.
	int64_t sum = 0;
	for (auto &item : m_itemList)
		sum += item->m_dataId == dataId ? item->m_num : 0;
	return int(std::min<int64_t>(sum, INT32_MAX));
}

int Player::getTreasureNum(int dataId, int exceptGuid) const
{
	return m_treasureList.count([=](const Treasure &treasure) {
		return treasure.m_dataId == dataId && treasure.m_guid != exceptGuid && treasure.isMaterial();
	});
}

int Player::getObjNum(int kind, int dataId, int exceptGuid) const
{
	switch (kind) {
	case TYPE_CARD:
		return getCardNum(dataId);
	case TYPE_EQUIP:
		return getEquipNum(dataId);
	case TYPE_TREASURE:
		return getTreasureNum(dataId, exceptGuid);
	case TYPE_JEW:
		return getJewelNum(dataId);
	case TYPE_ITEM:
		return getItemNum(dataId);
	default:
		return 0;
	}
}

void Player::changeCardByPos(const std::shared_ptr<Card> &card, int slot) const
{
	// A guid of -1 in place of a card's asks for the slot to be emptied.
	request(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER).i(card ? card->m_guid : -1).i(slot).send();
}

void Player::refreshFightingCard(const std::array<int, 6> &order)
{
	// An unchanged order sends no request and announces no change.
	if (order == m_fightList)
		return;
	m_fightList = order;
	Request change = request(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTERINDEX);
	for (int guid : m_fightList)
		change.i(guid);
	change.send(false);
	changed(LineUpChanged{});
}
