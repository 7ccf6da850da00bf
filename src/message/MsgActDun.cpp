/*
 * Reads the replies about activity dungeons and hands them to their screens. The list is stored
 * with the account before its screen is told, because that message carries no rows itself.
 */
#include "message/MsgActDun.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/ActDun.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/Replies.h"

static ActDunRow readRow(ByteReader &in)
{
	ActDunRow row{in.i(), in.i() == 1};
	// Rows differ in length: ids 1, 2 and 3 bring a count, and 3 also a list of tiers after it.
	if (row.id == ActiveDungeon_EXP || row.id == ActiveDungeon_GOLD || row.id == ActiveDungeon_JEW)
		row.num = in.i();
	if (row.id == ActiveDungeon_JEW)
		row.dataForm = in.list(in.i(), [](ByteReader &in) { return ActDunRow::Tier{in.s(), in.i()}; });
	return row;
}

static std::vector<ActDunRow> readRows(ByteReader &in) { return in.list(in.i(), readRow); }

static void keepRows(const std::vector<ActDunRow> &rows)
{
	auto &list = account<MsgActDun>().dunlist;
	// Replaces the old list whole, so the two fixed rows below don't pile up.
	list = rows;
	list.push_back({ActiveDungeon_YZZT, true});
	list.push_back({ActiveDungeon_BOSS, true});
	present("ActDunList", ActDunsChanged{});
}

static ActDunInfo readInfo(ByteReader &in) { return {in.i(), readFromZero(in), in.i(), readRewards(in)}; }

void actDunReplies(Replies &on)
{
	on.family(REC_ACTDUN);
	on(S_ACTDUN_DUNLIST, readRows, keepRows);
	on(S_ACTDUN_OPEN_ACTDUN, [] { present("ActDunList", Nothing{}, OpenUnlessOpen); });
	on.show(S_ACTDUN_DUNINFO, readInfo, "ActDun_zhunbei", OpenNew);
}
