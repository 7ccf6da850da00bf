/*
 * Reads five rankings into one Ranking type, all for the same screen. The player's or family's own
 * place and power come first, then the rows, whose layout depends on the type.
 */
#include "message/MsgRank.h"
#include "message/Families.h"
#include "message/ids/Ranking.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

static RankRow readRow(ByteReader &in)
{
	RankRow row{in.i(), in.s(), in.i(), in.s()};
	// This number isn't used but must be read, or every later field would be shifted by one.
	in.i();
	row.iconid = in.i();
	row.fid = in.i();
	row.rank = in.i();
	row.power = in.i();
	return row;
}

static FamilyRankRow readFamilyRow(ByteReader &in) { return {in.i(), in.s(), in.i(), in.s(), in.i()}; }

Ranking readRanking(ByteReader &in, RankType type)
{
	Ranking ranking{type, in.i(), in.i(), {}, {}};
	// Family rows are shorter and ordered differently, so a wrong type would misread the rest of
	// the reply.
	if (type == RANK_FAMILY)
		ranking.families = in.list(in.i(), readFamilyRow);
	else
		ranking.ranklist = in.list(in.i(), readRow);
	return ranking;
}

static auto ranked(RankType type)
{
	// The type comes from the message id, not from the content, so it is bound to the reader here.
	return [type](ByteReader &in) { return readRanking(in, type); };
}

void rankReplies(Replies &on)
{
	on.family(REC_RANKING);
	on.show(S_RANKING_BP, ranked(RANK_POWER), "UI_paihangbang", OpenOrRefresh);
	on.show(S_RANKING_GUILD, ranked(RANK_FAMILY), "UI_paihangbang", OpenOrRefresh);
	on.show(S_RANKING_ZDF, ranked(RANK_PEAK), "UI_paihangbang", OpenOrRefresh);
	on.show(S_RANKING_YTOWER, ranked(RANK_TOWER), "UI_paihangbang", OpenOrRefresh);
	on.show(S_RANKING_ARENA, ranked(RANK_ARENA), "UI_paihangbang", OpenOrRefresh);
}
