/*
 * Keeps the intimacy levels of the cards in MsgSmile and tells the screens of changes. The list
 * reply adds cards and updates levels, the detail reply sets the card being looked at and reports
 * a rise against the record held before. Cards added after the first filled list count as new
 * until updateNewNum clears their quality.
 */
#include "message/MsgSmile.h"

#include "Game/tables/Rules.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Favor.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

static int qualityOf(const IntimacyEntry &entry)
{
	const CardCfg *card = getCardCfg(entry.id);
	// A card missing from the table gets -1, so it is not counted among the cards of a real
	// quality.
	return card ? card->quality : -1;
}

int MsgSmile::newCards(int quality) const
{
	return int(std::count_if(soldierList.begin(), soldierList.end(), [quality](const IntimacyEntry &entry) {
		return entry.isNew && qualityOf(entry) == quality;
	}));
}

void MsgSmile::updateNewNum(int quality)
{
	for (IntimacyEntry &entry : soldierList)
		entry.isNew = entry.isNew && qualityOf(entry) != quality;
	changed(FavorChanged{});
}

static IntimacyEntry *find(std::vector<IntimacyEntry> &list, int card)
{
	// The pointer leads into the vector itself, so it must not be used after a card has been
	// added.
	auto found =
		std::find_if(list.begin(), list.end(), [card](const IntimacyEntry &entry) { return entry.id == card; });
	return found == list.end() ? nullptr : &*found;
}

using IntimacyLevels = std::vector<IntimacyEntry>;

static IntimacyLevels readLevels(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return IntimacyEntry{in.i(), in.i()}; });
}

static void mergeLevels(const IntimacyLevels &levels)
{
	MsgSmile &state = account<MsgSmile>();
	for (const IntimacyEntry &news : levels) {
		if (IntimacyEntry *known = find(state.soldierList, news.id))
			known->level = news.level;
		else if (news.id > 0)
			state.soldierList.push_back({news.id, news.level, !state.isFirst});
	}
	// The flag is changed only after the loop, so that no card of the first list counts as new. An
	// empty list leaves it set.
	state.isFirst = state.isFirst && levels.empty();
	changed(FavorChanged{});
}

static IntimacyRecord readIntimacy(ByteReader &in)
{
	IntimacyRecord record{in.i(), in.i(), in.i(), {}};
	int level = 0;
	// The level is the entry's position, from 0, and moves on over entries that are left out:
	// unlock levels 0, 1, 0, 1 fill levels 1 and 3.
	for (int n = in.i(); n > 0 && in.ok(); n--, level++) {
		IntimacyBonus bonus{in.i(), in.i(), in.i()};
		if (bonus.unlockLevel > 0)
			record.valueForm[level] = bonus;
	}
	return record;
}

// What the levels after `from` up to `to` gave.
static std::string bonusText(const IntimacyRecord &record, int from, int to)
{
	std::string text;
	for (auto &[level, bonus] : record.valueForm) {
		// The start is left out and the end included: a rise from 2 to 4 lists the bonuses of 3
		// and 4. Level 0 is never listed.
		if (level > from && level <= to && level > 0)
			text += attributeLine(bonus.attribute, bonus.value, "+") + "\n";
	}
	return text;
}

static void showIntimacy(const IntimacyRecord &news)
{
	MsgSmile &state = account<MsgSmile>();
	if (IntimacyEntry *listed = find(state.soldierList, news.id))
		listed->level = news.level;
	// The rise can only be seen while curData still holds the old record, so this comes before the
	// assignment below. Another card or an unchanged level reports none.
	if (state.curData && state.curData->id == news.id && news.level > state.curData->level) {
		int before = state.curData->level;
		present("UI_smill", IntimacyRose{int64_t(news.level) - before, bonusText(*state.curData, before, news.level)});
	}
	state.curData = news;
	present("UI_smill", news);
	changed(FavorChanged{});
}

static IntimacyGained readGain(ByteReader &in)
{
	// The first number is skipped; the gain is the second.
	in.i();
	return {in.i()};
}

static void gained(const IntimacyGained &gain)
{
	front().playEffect("sound/uiEffect/common_exp_up.mp3");
	present("UI_smill", gain);
}

void favorReplies(Replies &on)
{
	on.family(REC_FAVOR);
	on.aside(S_FAVOR_LIST, readLevels, mergeLevels);
	on(S_FAVOR_INFO, readIntimacy, showIntimacy);
	on(S_FAVOR_RES, readGain, gained);
}
