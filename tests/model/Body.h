#pragma once

#include "platform/native/ByteStream.h"

// The body of a reply as the server writes it: plain values, and the records that many replies carry.
class Body
{
public:
	template <typename... Values> Body &i(Values... values)
	{
		(out.i(values), ...);
		return *this;
	}
	template <typename... Values> Body &h(Values... values)
	{
		(out.h(values), ...);
		return *this;
	}
	template <typename... Values> Body &b(Values... values)
	{
		(out.b(values), ...);
		return *this;
	}
	template <typename... Values> Body &s(Values... values)
	{
		(out.s(values), ...);
		return *this;
	}

	Body &join(const Body &rest)
	{
		out.bytes += rest.out.bytes;
		return *this;
	}

	// 500 silver and two stamina pills; the count before them may be shorter.
	Body &rewards() { return i(2, 1, 0, 500, 13, 1001001, 2); }
	Body &shortRewards() { return h(2).i(1, 0, 500, 13, 1001001, 2); }

	// The icons of two cards, one in a costume.
	Body &icons() { return i(2, 13100, 0, 13104, 1); }

	Body &card(int guid, int dataId = 13100, int slot = -1, int state = 0)
	{
		return i(guid, dataId, 0, 7)
			.h(slot)
			.i(900, 80, 30)
			.b(1, 0, 0, 0, 0, 0)
			.h(state)
			.i(200, 150, 2, 950, 85, 33, 3, 1, 2);
	}
	Body &equip(int guid, int dataId = 21001, int wearer = -1)
	{
		return i(dataId, guid, 5, wearer, 120, 1, 2, 60).b(1, 0, 0, 1);
	}
	Body &treasure(int guid, int dataId = 30101, int wearer = -1)
	{
		return i(dataId, guid, 1, wearer, 1, 5, 400, 2, 0, 1, 0).rewards();
	}
	Body &gone(int guid) { return i(-1, guid); }

	Body &fighter(int slot, int card) { return b(slot).i(card, 0, 10000, 0).b(0).i(3).shortRewards(); }
	Body &target(int slot, int flags) { return b(slot).i(flags, 345).h(6000, 1000); }

	Body &chat(int channel, const std::string &words)
	{
		return b(channel).i(11, 12).s("甲", "乙").i(3).s(words).i(1, 20, 5000, 0, 13100, 0);
	}
	Body &stall(int id, int district)
	{
		return i(id, district, 2, 1, 100, 8, 800, 60, 0, 1)
			.i(5)
			.s("主")
			.i(9)
			.s("")
			.i(1)
			.icons()
			.i(1, 6)
			.s("助")
			.i(8)
			.s("家")
			.icons();
	}

	operator std::string() const { return out.bytes; }

private:
	ByteWriter out;
};
