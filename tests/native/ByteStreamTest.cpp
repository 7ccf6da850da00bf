/*
 * Writes bytes with ByteWriter and checks what ByteReader makes of them, whole, cut short or with
 * impossible lengths. After a failed read the reader stays failed and gives zeros and empty texts.
 */
#include "platform/native/ByteStream.h"

#include <gtest/gtest.h>

namespace {
struct Pupil
{
	int id;
	std::string name;
	int slot;
};

// Braces evaluate from left to right, so the fields are read in wire order; plain function
// arguments would not promise that.
Pupil readPupil(ByteReader &in) { return {in.i(), in.s(), in.h()}; }

TEST(ByteStream, GivesBackWhatWasWritten)
{
	// The text comes back only up to its zero byte.
	ByteReader in(ByteWriter().i(-1).i(INT32_MAX).h(-1).b(200).s("星河\0物语").s("").bytes);
	EXPECT_EQ(in.i(), -1);
	EXPECT_EQ(in.i(), INT32_MAX);
	EXPECT_EQ(in.h(), -1);
	EXPECT_EQ(in.b(), 200);
	EXPECT_EQ(in.s(), "星河");
	EXPECT_EQ(in.s(), "");
	EXPECT_TRUE(in.ok());
	EXPECT_EQ(in.left(), 0u);
}

TEST(ByteStream, ReadsGbkTextsAsUtf8)
{
	ByteReader in(ByteWriter().s("\xD0\xC7\xBA\xD3").s("星河").bytes);
	EXPECT_EQ(in.s(), "星河");
	EXPECT_EQ(in.s(), "星河");
}

TEST(ByteStream, FailsOnceForAllWhereverItIsCut)
{
	std::string whole = ByteWriter().i(2).i(7).s("小麦").h(-1).i(8).s("青禾").h(3).b(9).bytes;
	// Tries every cut, from nothing to the whole; only the last may succeed.
	for (size_t length = 0; length <= whole.size(); length++) {
		ByteReader in(whole.substr(0, length));
		auto pupils = in.list(in.count(), readPupil);
		int last = in.b();
		EXPECT_LE(pupils.size(), 2u);
		EXPECT_EQ(in.ok(), length == whole.size()) << length;
		EXPECT_EQ(last, in.ok() ? 9 : 0);
		if (!in.ok()) {
			EXPECT_EQ(in.i(), 0);
			EXPECT_EQ(in.s(), "");
			EXPECT_EQ(in.left(), 0u);
		}
	}
}

TEST(ByteStream, RefusesLengthsThatCannotBe)
{
	// Four bytes follow the length, so 5 is the smallest count that is too large.
	for (int length : {-1, INT32_MIN, 5, INT32_MAX}) {
		std::string bytes = ByteWriter().i(length).i(0).bytes;
		ByteReader list(bytes), text(bytes);
		EXPECT_EQ(list.count(), 0);
		EXPECT_FALSE(list.ok());
		EXPECT_EQ(text.s(), "");
		EXPECT_FALSE(text.ok());
	}
	// A count of 3 fails because only two bytes follow it.
	ByteReader few(ByteWriter().h(-1).bytes), many(ByteWriter().b(3).h(0).bytes);
	EXPECT_EQ(few.shortCount(), 0);
	EXPECT_FALSE(few.ok());
	EXPECT_EQ(many.byteCount(), 0);
	EXPECT_FALSE(many.ok());
}
}
