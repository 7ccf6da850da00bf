/*
 * Checks rules that need no conversation with the server: rewards by rank, bounded values, the
 * byte form of an Agreement, the filters for addresses and picture paths, and the order of bags.
 * Most work on plain values. The sort orders use ModelTest because their objects look up their
 * data in the tables.
 */
#include "engine/Agreement.h"
#include "engine/Value.h"
#include "Game/Cons/RankReward.h"
#include "Game/objs/SortOrders.h"
#include "Game/tables/ItemIds.h"
#include "message/ServerTexts.h"
#include "RecordingFront.h"

TEST(RankReward, BandsDontJoinSmoothly)
{
	using Pair = std::pair<int, int>;
	// The ranks lie at both ends of each band. From 11 to 99 a rank costs 2 and 15, so rank 11 has
	// 1100 + 2 * 88 = 1276 and 15000 + 15 * 88 = 16320, far below rank 10. Ranks outside 1 to
	// 50000 get nothing.
	const std::pair<int, Pair> cases[] = {
		{1, {3000, 100000}},  {10, {1950, 55000}},	   {11, {1100 + 2 * 88, 15000 + 15 * 88}},
		{99, {1100, 15000}},  {100, {1099, 10990}},	   {199, {1000, 10000}},
		{200, {900, 9995}},	  {999, {600, 6000}},	   {1000, {500, 5000}},
		{50000, {100, 1000}}, {50001, {0, 0}},		   {0, {0, 0}},
		{INT32_MAX, {0, 0}},  {INT32_MIN + 1, {0, 0}},
	};
	for (auto &[rank, reward] : cases)
		EXPECT_EQ(getRandReward(rank), reward) << rank;
}

TEST(Value, StaysBetweenItsBoundsUnlessItMayExceedThem)
{
	// No percentage is negative, so -1 would show that the listener was not called.
	double told = -1;
	Value meter(0, 100);
	meter.m_valeListeners.add([&](double percent) { told = percent; });
	meter.setValue(150);
	EXPECT_EQ(meter.getValue(), 100);
	meter.setValue(-5);
	EXPECT_EQ(meter.getValue(), 0);
	EXPECT_EQ(told, 0);
	meter.m_isLimitMax = false;
	meter.setValue(150);
	EXPECT_EQ(meter.getValue(), 150);
	// The value may pass its maximum, but the percentage told stays at 100.
	EXPECT_EQ(told, 100);
	meter.setMaxValue(600);
	// A new maximum is told as well: 150 of 600 is 25.
	EXPECT_EQ(told, 25);
}

TEST(Agreement, ComesBackAsItWent)
{
	Agreement sent;
	sent.addInt(7);
	sent.addString("abc");
	ByteWriter out;
	writeAgreement(out, sent);
	// The number of values comes first, then each value behind a byte for its type, 1 for a number
	// and 2 for a string.
	EXPECT_EQ(out.bytes, ByteWriter().i(2).b(1).i(7).b(2).s("abc").bytes);
	ByteReader in(out.bytes);
	Agreement received = readAgreement(in);
	// Positions count from 1, and one past the end gives 0.
	EXPECT_EQ(received.getInt(1), 7);
	EXPECT_EQ(received.getString(2), "abc");
	EXPECT_EQ(received.getInt(3), 0);
}

TEST(ServerTexts, LeadNowhereElse)
{
	for (const char *good : {"http://a.example", "https://a.example/x?y=1"})
		EXPECT_EQ(webAddress(good), good);
	// Whatever does not begin with a web scheme or contains a space or line break gives an empty
	// text, not a repaired address.
	for (const char *bad : {"", "file:///etc/passwd", "javascript:1", "https://a b", "https://a\n-x", "-h http://a"})
		EXPECT_EQ(webAddress(bad), "") << bad;
	EXPECT_EQ(picturePath("icons/item/item1.png"), "icons/item/item1.png");
	// Only relative paths that stay below their folder pass; a drive or a climb through ".." does
	// not.
	for (const char *bad : {"/etc/passwd", "../../x.png", "icons/../../x.png", "c:\\x.png"})
		EXPECT_EQ(picturePath(bad), "") << bad;
}

class SortOrders : public ModelTest
{
protected:
	// The data ids of a bag after sorting.
	template <typename T, typename Order> static std::vector<int> sorted(std::vector<int> ids, Order order)
	{
		List<T> bag;
		for (int id : ids) {
			auto object = std::make_shared<T>();
			object->setDataId(id);
			bag.push_back(object);
		}
		bag.sort(order);
		// The ids were passed by value, so the list can be overwritten with the sorted result.
		for (size_t i = 0; i < ids.size(); i++)
			ids[i] = bag.ObjAtIndex(int(i))->m_dataId;
		return ids;
	}
};

using Ids = std::vector<int>;

TEST_F(SortOrders, PutFirstWhatIsLookedForFirst)
{
	EXPECT_EQ(sorted<Item>({1200001, porridge, smallStaminaPill, bronzeKey, greenInvitation, staminaPill, goldChest},
						   sortItem),
			  (Ids{goldChest, bronzeKey, greenInvitation, staminaPill, smallStaminaPill, porridge, 1200001}));
	// The order is not simply that of the ids: 40102 stands before 40101, yet 40201 comes last.
	EXPECT_EQ(sorted<Jewel>({40201, 40102, 40101}, sortJewel), (Ids{40102, 40101, 40201}));
	EXPECT_EQ(sorted<Treasure>({35200, 30101}, sortTreasure), (Ids{30101, 35200}));
}

TEST_F(SortOrders, KeepTheLineUpInItsOwnOrder)
{
	List<Card> cards;
	for (auto [id, slot] : {std::pair(10000, 2), std::pair(13100, -1), std::pair(10001, 0)}) {
		auto card = std::make_shared<Card>();
		card->setDataId(id);
		card->m_pos = slot;
		cards.push_back(card);
	}
	cards.sort(sortCard);
	// Slot -1 means outside the line-up. Sorting by the bare number would put that card first, but
	// it must come after slots 0 and 2.
	EXPECT_EQ(cards.ObjAtIndex(0)->m_pos, 0);
	EXPECT_EQ(cards.ObjAtIndex(1)->m_pos, 2);
}
