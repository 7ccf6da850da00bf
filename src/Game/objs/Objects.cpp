/*
 * Turns a kind, a record id and a count into an object that can be shown. The kind picks the
 * class, with currencies as the fallback, and then id and count are filled in; the guid stays 0.
 */
#include "Game/objs/Objects.h"

#include "Game/objs/Currency.h"
#include "Game/objs/Player.h"

static std::shared_ptr<GameData> createKind(int kind)
{
	switch (kind) {
	case TYPE_CARD:
		return std::make_shared<Card>();
	case TYPE_EQUIP:
		return std::make_shared<Equip>();
	case TYPE_TREASURE:
		return std::make_shared<Treasure>();
	case TYPE_JEW:
		return std::make_shared<Jewel>();
	case TYPE_ITEM:
		return std::make_shared<Item>();
	case TYPE_ITEMPOINT:
		return std::make_shared<Piece>();
	case TYPE_FASHION:
		return std::make_shared<Fashion>();
	default:
		return Currency::isCurrency(kind) ? std::make_shared<Currency>(kind) : nullptr;
	}
}

std::shared_ptr<GameData> createObj(int kind, int dataId, int count)
{
	auto object = createKind(kind);
	if (object) {
		object->setDataId(dataId);
		object->m_num = count;
	}
	return object;
}

std::vector<std::shared_ptr<GameData>> createObjs(const Rewards &rewards)
{
	std::vector<std::shared_ptr<GameData>> objects;
	for (const RewardTriple &reward : rewards) {
		// Left out by kind alone: an unknown id of a known kind still gives an object, with an
		// empty record.
		if (auto object = createObj(reward.type, reward.id, reward.num))
			objects.push_back(std::move(object));
	}
	return objects;
}
