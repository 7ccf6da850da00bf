#pragma once

#include "Game/tables/Tables.h"

#include <cstdint>
#include <memory>

// Something that can be owned, won, bought or shown: a card, a stack of items, so much silver. It knows its kind, the
// id of its record and how many there are; name, picture and quality come from the record.
class GameData
{
public:
	explicit GameData(int kind) : m_type(kind) {}
	virtual ~GameData() = default;

	// Takes another record. An id that the client doesn't know leaves an empty one, so that drawing stays safe.
	virtual void setDataId(int id) { m_dataId = id; }

	virtual std::string getName() const { return record().name; }
	virtual std::string getIcon() const { return record().icon_path; }
	virtual std::string getDesc() const { return record().desc; }
	virtual int getQuality() const { return record().quality; }

	// What draws it in full size: an armature for cards, a picture for currencies.
	virtual std::string getRes() const { return ""; }
	virtual std::string getLongDesc() const { return getDesc(); }

	int m_type;		  // TYPE_...
	int m_guid = 0;	  // the server's number of an owned object; 0 for rewards and prices
	int m_dataId = 0; // the number of its record
	int m_num = 0;	  // how many there are

protected:
	GameData(const GameData &) = default;
	GameData &operator=(const GameData &) = default;

	virtual const ObjectCfg &record() const;
};

// What gear adds to its wearer: as the server sent it, else the values of its record at level 1.
template <typename Rows>
std::vector<AttributeValue> sentOrBase(const std::vector<AttributeValue> &sent, const Rows &base)
{
	if (!sent.empty())
		return sent;
	std::vector<AttributeValue> values;
	for (const GrowingValue &value : base)
		values.push_back({value.attribute, value.base});
	return values;
}

// A GameData with a table of its own, whose record it keeps at hand.
template <typename Record, int kind> class TableObject : public GameData
{
public:
	TableObject() : GameData(kind) {}

	void setDataId(int id) override
	{
		m_dataId = id;
		m_data = &recordOrEmpty<Record>(id);
	}

	const Record *m_data = &empty;

protected:
	const ObjectCfg &record() const override { return *m_data; }

private:
	inline static const Record empty{};
};
