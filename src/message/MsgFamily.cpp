/*
 * Reads the family replies and drives the screens for the list of families, the player's own
 * family and the family dungeon. The account's MsgFamily is the shared state: the listed families,
 * the members, the dungeon and one chapter are kept there, since later messages or the screens
 * need them again. Other records go directly to their screen. For the dungeon, data and opening
 * come as separate messages, so the data has to arrive first.
 */
#include "message/MsgFamily.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Family.h"
#include "message/MessageIds.h"
#include "message/MsgFight.h"
#include "message/MsgRank.h"
#include "message/Replies.h"

static FamilyInfo readInfo(ByteReader &in)
{
	return {in.i(), in.i(), in.s(), in.i(), in.s(), in.i(), in.i(), in.s(), in.s(), in.i(), in.i()};
}

// All fields but the name are ints. Swapping two of them in the struct would still compile and
// show wrong numbers, so its order must follow the wire.
static FamilyMemberRecord readMember(ByteReader &in)
{
	return {in.i(), in.i(), in.i(), in.i(), in.s(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i()};
}

static FamilyRecord readFamily(ByteReader &in)
{
	return {in.i(), in.i(), in.s(), in.i(), in.s(), in.i(), in.s(), in.s(), in.s(), in.i() == 1};
}

struct OwnFamily
{
	FamilyInfo info;
	std::vector<FamilyMemberRecord> members;
};

static OwnFamily readOwnFamily(ByteReader &in) { return {readInfo(in), in.list(in.i(), readMember)}; }

static void showOwnFamily(const OwnFamily &family)
{
	// The members are stored before the screen is told, because the record that it gets holds only
	// the family's own data.
	account<MsgFamily>().memberDataList = family.members;
	// A player who has a family no longer needs the list of families to choose from, so that
	// screen goes first.
	front().close("UI_family_main");
	present("UI_family_mine", family.info, HomeThenOpen);
}

// Updates the same data as showOwnFamily, but closes nothing and doesn't ask for the home screen.
static void refreshOwnFamily(const OwnFamily &family)
{
	account<MsgFamily>().memberDataList = family.members;
	present("UI_family_mine", family.info);
}

struct FamilyPage
{
	bool last;
	std::vector<FamilyRecord> families;
};

static FamilyPage readPage(ByteReader &in) { return {in.i() == 1, in.list(in.i(), readFamily)}; }

static void addPage(const FamilyPage &page)
{
	auto &listed = account<MsgFamily>().familyDataList;
	if (!front().isOpen("UI_family_main"))
		listed.clear(); // what came when he was too young to see it
	// Pages add up while the screen is open: 10 families listed and 10 more give 20. If it is
	// closed, the list starts again with this page.
	listed.insert(listed.end(), page.families.begin(), page.families.end());
	present("UI_family_main", FamilyListChanged{page.last}, HomeThenOpen);
}

static std::vector<FamilyRecord> readFound(ByteReader &in) { return in.list(in.i(), readFamily); }

static void showFound(const std::vector<FamilyRecord> &found)
{
	// When nothing is found, the families listed before stay as they are and only a message
	// appears.
	if (found.empty()) {
		front().toast("此家族名不存在");
		return;
	}
	// A search replaces the list instead of adding to it, and its result is complete, hence the
	// true for the last page.
	account<MsgFamily>().familyDataList = found;
	present("UI_family_main", FamilyListChanged{true});
}

struct MayApply
{
	int familyId;
	bool may;
};

static MayApply readMayApply(ByteReader &in) { return {in.i(), in.i() == 1}; }

static void setMayApply(const MayApply &news)
{
	// The loop goes on after a match: pages are appended without a check for duplicates, so a
	// family may be listed twice, and both rows must change.
	for (FamilyRecord &family : account<MsgFamily>().familyDataList) {
		if (family.id == news.familyId)
			family.isClick = news.may;
	}
	// Without a value for isLast, the screen learns that rows changed but nothing about further
	// pages.
	present("UI_family_main", FamilyListChanged{});
}

// The text for the number of members comes first, then the count of requests and the requests.
static FamilyRequests readRequests(ByteReader &in)
{
	return {in.s(), in.list(in.i(), [](ByteReader &in) {
				return FamilyRequests::Row{in.i(), in.s(), in.i(), in.i(), in.i()};
			})};
}

static FamilyLog readLog(ByteReader &in)
{
	return {in.i(), in.i(), in.list(in.i(), [](ByteReader &in) { return FamilyLog::Entry{in.i(), in.s()}; })};
}

static FamilyShop readShop(ByteReader &in)
{
	return {in.i(), in.i(), in.list(in.i(), [](ByteReader &in) {
				return FamilyShop::Item{in.i(), in.i(), readReward(in), in.i(), in.i(), in.i()};
			})};
}

static void leftFamily(const std::string &message)
{
	front().close("UI_family_mine");
	front().toast(message);
}

static FamilyDungeon readDungeon(ByteReader &in)
{
	return {in.i(), in.i(), in.i(), in.list(in.i(), [](ByteReader &in) {
				return FamilyDungeon::Chapter{in.i(), in.i(), in.i(), in.i(), in.i()};
			})};
}

static void keepDungeon(const FamilyDungeon &dungeon)
{
	// Kept because the message that opens the screen brings no data and shows what is stored here.
	account<MsgFamily>().m_familyFubenData = dungeon;
	present("UI_family_fuben", dungeon);
}

static FamilyChapter readChapter(ByteReader &in)
{
	return {in.i(), in.list(in.i(), [](ByteReader &in) { return FamilyChapter::Stage{in.i(), in.i()}; })};
}

using DamageRow = DamageRank::Row;

// The rank is passed in because the killer comes without one. Family name and damage keep their
// defaults until the caller fills them.
static DamageRow readDamager(ByteReader &in, int rank) { return {rank, in.i(), in.s(), in.i(), readTeamIcons(in)}; }

static DamageRow readDamageRow(ByteReader &in, bool withFamily)
{
	// The argument is evaluated before the call, so the rank is taken from the stream ahead of the
	// id.
	DamageRow row = readDamager(in, in.i());
	if (withFamily)
		row.familyName = in.s();
	row.damage = in.i();
	return row;
}

static DamageRank readDamageRank(ByteReader &in)
{
	DamageRank ranking;
	ranking.id = in.i();
	// Only 1 means that a killer follows. Otherwise the optional stays empty and the list of all
	// players comes next.
	if (in.i() == 1) {
		// The killer is sent without rank and damage, so both are 0 here and shouldn't be shown as
		// a result.
		DamageRow who = readDamager(in, 0);
		who.familyName = in.s();
		ranking.killer = DamageRank::Killer{who, in.s()};
	}
	// Rows of all players name their family; in the second list, of members, that text is absent
	// from the wire. Reading it there would swallow the damage.
	ranking.allPlayers = in.list(in.i(), [](ByteReader &in) { return readDamageRow(in, true); });
	ranking.memberPlayers = in.list(in.i(), [](ByteReader &in) { return readDamageRow(in, false); });
	return ranking;
}

static void dungeonReplies(Replies &on)
{
	on(S_GUILD_CHAPTER_VIEW, readDungeon, keepDungeon);
	on(S_GUILD_CHAPTER_VIEW_OPEN,
	   [] { present("UI_family_fuben", account<MsgFamily>().m_familyFubenData, OpenOrRefresh); });
	// Only stores the chapter. The screen appears with the next message, which opens it from the
	// stored copy; before any chapter came, that would be an empty one.
	on(S_GUILD_ASK_CHAPTER, readChapter,
	   [](const FamilyChapter &chapter) { account<MsgFamily>().m_familySubFubenData = chapter; });
	on(S_GUILD_ASK_CHAPTER_OPEN,
	   [] { present("UI_gh_selectboss", account<MsgFamily>().m_familySubFubenData, OpenUnlessOpen); });
	on.show(S_GUILD_ASK_MAP_INFO, readStageInfo, "UI_familyfightzhunbei", OpenUnlessOpen);
	on.show(S_GUILD_DAMAGE_RANK, readDamageRank, "UI_family_damageRank", OpenNew);
	on.show(
		S_GUILD_CHAPTER_VIEW_INFO,
		[](ByteReader &in) {
			return FamilyChapterDrops{in.i(), readRewards(in)};
		},
		"UI_family_fuben_reward", OpenNew);
}

static void ownFamilyReplies(Replies &on)
{
	on(S_GUILD_PLAYER_VIEW, readOwnFamily, showOwnFamily);
	on(S_GUILD_PLAYER_REFRESH, readOwnFamily, refreshOwnFamily);
	on(S_GUILD_QUITFAMILY, readText, leftFamily);
	// Has no text to show, so unlike leftFamily it just closes the screen.
	on(S_GUILD_DISSOLVEGUILD, [] { front().close("UI_family_mine"); });
	on.show(
		S_GUILD_MOTIFY_MOTICE, [](ByteReader &in) { return FamilyNotice{in.s()}; }, "UI_family_mine", RefreshIfOpen);
	on.show(
		S_GUILD_MOTIFY_MANIFESTO, [](ByteReader &in) { return FamilyManifesto{in.s()}; }, "UI_family_mine",
		RefreshIfOpen);
	on.show(
		S_GUILD_SETUP,
		[](ByteReader &in) {
			return FamilyJoinRule{in.i(), in.i()};
		},
		"UI_family_mine", RefreshIfOpen);
	on.show(S_GUILD_APPLY_LIST, readRequests, "UI_family_dealRequest", OpenUnlessOpen);
	// The reply names the requests that were dealt with by id, so the open screen can drop those
	// rows without a new list.
	on.show(
		S_GUILD_DEAL_APPLY_ALL, [](ByteReader &in) { return FamilyRequestsDone{readInts(in)}; },
		"UI_family_dealRequest", RefreshIfOpen);
	on.show(S_GUILD_LOG_VIEW, readLog, "UI_family_rizhi", OpenOrRefresh);
	on.show(S_GUILD_LIST, readShop, "UI_family_shop", OpenOrRefresh);
	on.show(
		S_GUILD_WORSHIP_View,
		[](ByteReader &in) {
			return Worships{in.i(), in.i()};
		},
		"UI_family_mobai_fangshi", OpenOrRefresh);
	on.show(
		S_GUILD_WORSHIP_Re_View,
		[](ByteReader &in) {
			return Worshipped{in.i(), in.i()};
		},
		"UI_family_mobai", OpenUnlessOpen);
}

void familyReplies(Replies &on)
{
	on.family(REC_FAMILY);
	on(S_GUILD_ALL_VIEW, readPage, addPage);
	on(S_GUILD_SEARCH, readFound, showFound);
	on(S_GUILD_SINGLE_REFRESH, readMayApply, setMayApply);
	// The ranking reader is shared with other rankings, so the kind is fixed here.
	on.show(
		S_GUILD_REFRUSHRANKING, [](ByteReader &in) { return readRanking(in, RANK_FAMILY); }, "UI_family_rankList",
		OpenUnlessOpen);
	// Neither helper names a family of replies, so both must come after the call of family above.
	ownFamilyReplies(on);
	dungeonReplies(on);
}
