/*
 * Turns the server's records into owned objects, field by field in the order in which they arrive,
 * so moving one read shifts everything after it. Equipment, treasures, jewels, items and pieces
 * begin with the shared readHead and read on only if it returned an object. Cards and fashions
 * have layouts of their own.
 */
#include "message/BagRecords.h"

#include "message/Records.h"

// Braces evaluate from left to right, so the three numbers are taken in the order of the record.
static CardStats readStats(ByteReader &in) { return {in.i(), in.i(), in.i()}; }

std::shared_ptr<Card> readCard(ByteReader &in)
{
	auto card = std::make_shared<Card>();
	card->m_guid = in.i();
	card->setDataId(in.i());
	card->m_fashion = in.i();
	card->m_level = in.i();
	card->m_pos = in.h();
	card->m_curdata = readStats(in);
	// One byte for each entry of the array; another array size would shift all fields behind it.
	for (int &active : card->m_cooperation)
		active = in.b();
	card->m_state = in.h();
	card->m_maxExp = in.i();
	card->m_exp = in.i();
	card->m_addLevel = in.i();
	card->m_nextdata = readStats(in);
	card->spitLevel[1] = in.i(); // the art for hit points comes last
	card->spitLevel[2] = in.i();
	card->spitLevel[0] = in.i();
	return card;
}

std::vector<std::shared_ptr<Card>> readCards(ByteReader &in) { return in.list(in.i(), readCard); }

// Starts a record: the object with its ids, or only the guid of one that is gone.
template <typename T> static BagChange<T> readHead(ByteReader &in)
{
	int dataId = in.i(), guid = in.i();
	// The null object tells the callers that no further fields follow.
	if (dataId == -1)
		return {guid, nullptr};
	auto object = std::make_shared<T>();
	object->m_guid = guid;
	// The id is set only while the reader is still good, not after a read that failed.
	if (in.ok())
		object->setDataId(dataId);
	return {guid, object};
}

static std::vector<AttributeValue> readValues(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return AttributeValue{in.i(), in.i()}; });
}

BagChange<Equip> readEquip(ByteReader &in)
{
	auto change = readHead<Equip>(in);
	if (auto &equip = change.object) {
		equip->m_level = in.i();
		equip->ownerPos = in.i();
		equip->curMoney = in.i();
		equip->m_value = readValues(in);
		// Only a byte of exactly 1 counts as present.
		for (bool &present : equip->gearsets)
			present = in.b() == 1;
	}
	return change;
}

BagChange<Treasure> readTreasure(ByteReader &in)
{
	auto change = readHead<Treasure>(in);
	if (auto &treasure = change.object) {
		treasure->m_level = in.i();
		treasure->ownerPos = in.i();
		treasure->m_curdata = readValues(in);
		treasure->lockValue = readInts(in);
		treasure->m_refine_level = in.i();
		treasure->refineItem = readRewards(in);
	}
	return change;
}

BagChange<Jewel> readJewel(ByteReader &in)
{
	auto change = readHead<Jewel>(in);
	if (auto &jewel = change.object) {
		jewel->ownerPos = in.i();
		jewel->posType = in.i();
	}
	return change;
}

BagChange<Item> readItem(ByteReader &in)
{
	auto change = readHead<Item>(in);
	if (auto &item = change.object)
		item->m_num = in.i();
	return change;
}

BagChange<Piece> readPiece(ByteReader &in, PieceType type)
{
	auto change = readHead<Piece>(in);
	if (auto &piece = change.object) {
		// The type isn't in the record; the caller has to know it.
		piece->m_pieceType = type;
		piece->m_num = in.i();
	}
	return change;
}

BagChange<Fashion> readFashion(ByteReader &in)
{
	// There is no -1 case here, so the object is never null.
	auto fashion = std::make_shared<Fashion>();
	fashion->m_guid = in.i();
	fashion->setDataId(fashion->m_guid);
	fashion->m_level = in.i();
	fashion->m_overTime = in.i();
	return {fashion->m_guid, fashion};
}
