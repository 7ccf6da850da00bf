#include "answers/Answers.h"
#include "answers/Guide.h"
#include "Room.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Gacha.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

namespace {
// What a player has drawn so far.
struct Draws
{
	int64_t silverFree = 0, goldFree = 0; // when the next one is free
	int silver = 0, gold = 0;			  // draws from these groups

	KEPT(Draws, silverFree, goldFree, silver, gold)
};
}

static Draws &drawsOf(const Guest &guest) { return guest.account->own<Draws>("draws"); }

// The first gold draw surely brings quality S, then every tenth.
static bool isSure(const Draws &draws) { return draws.gold % sureGoldDraw == 0; }
static int untilSure(const Draws &draws) { return isSure(draws) ? 0 : sureGoldDraw - draws.gold % sureGoldDraw; }

namespace {
// Partners come from three groups.
struct Group
{
	const std::vector<int> &(*cards)();
	Odds odds;
	int scroll;
	int gold = 0;						// 0: scrolls alone
	int64_t Draws::*freeFrom = nullptr; // none of its draws are free
	int64_t freeEvery = 0;				// seconds
	int Draws::*count = nullptr;		// how often he has drawn
	int newcomers = 0;					// so many first draws bring partners whom he doesn't have
};
}
constexpr int64_t day = 24 * 3600;
static const Group bronzeGroup{getCardViewTong, bronzeDraw, bronzeScroll};
static const Group silverGroup{getCardViewYin,	   silverDraw, silverScroll,   silverDrawPrice,
							   &Draws::silverFree, day,		   &Draws::silver, 3};
static const Group goldGroup{getCardViewJin,   goldDraw, goldScroll,   goldDrawPrice,
							 &Draws::goldFree, 3 * day,	 &Draws::gold, 1};

// Whether a draw from silver and one from gold are free, as he was told last.
static std::string &freeAsTold(Guest &guest) { return guest.account->told.values[REC_GACHA * 1000 + S_UPDATE_GACHA]; }

static std::string freeNow(const Guest &guest)
{
	const Draws &draws = drawsOf(guest);
	int64_t now = Clock::wallSeconds();
	return std::string(draws.silverFree <= now ? "silver " : "") + (draws.goldFree <= now ? "gold" : "");
}

static void tellDraws(Guest &guest)
{
	const Draws &draws = drawsOf(guest);
	int64_t now = Clock::wallSeconds();
	freeAsTold(guest) = freeNow(guest);
	guest.tell(REC_GACHA, S_UPDATE_GACHA,
			   ByteWriter()
				   .i(std::max<int64_t>(0, draws.silverFree - now))
				   .i(std::max<int64_t>(0, draws.goldFree - now))
				   .i(untilSure(draws))
				   .i(silverGroup.gold)
				   .i(goldGroup.gold)
				   .i(tenGoldDrawsPrice)
				   .i(bronzeGroup.scroll)
				   .i(silverGroup.scroll)
				   .i(goldGroup.scroll)
				   .i(draws.gold > 0));
}
static const AtLogin draws(tellDraws);

// Who plays when one becomes free hears of it.
static const EverySecond freeDraws{[](World &world) {
	for (auto &[id, guest] : world.online)
		if (!guest->account->roleName.empty() && freeAsTold(*guest) != freeNow(*guest))
			tellDraws(*guest);
}};

enum Payment
{
	WithGold,
	ForFree,
	WithScroll
};

static bool payDraw(Guest &guest, const Group &group, int how)
{
	if (how == ForFree && group.freeFrom) {
		int64_t &freeFrom = drawsOf(guest).*group.freeFrom, now = Clock::wallSeconds();
		if (now < freeFrom) {
			guest.say("免费的还没到时候，先喝口水");
			return false;
		}
		freeFrom = now + group.freeEvery;
		if (&group == &goldGroup) // the second that the guide leads to
			didWhatIsShown(guest, FreeDrawGuide);
		return true;
	}
	if (how == WithScroll && guest.account->held(ItemReward, group.scroll) == 0) {
		guest.say("召唤卷轴用完了，街上走走常能捡到");
		return false;
	}
	if (how == WithScroll)
		return guest.pay({{ItemReward, group.scroll, 1}});
	return how == WithGold && group.gold > 0 && guest.pay({{Gold, 0, group.gold}});
}

// A card of the drawn grade; all of a grade are alike.
static int draw(Guest &guest, const Group &group)
{
	bool sure = &group == &goldGroup && isSure(drawsOf(guest));
	bool newcomer = group.count && (drawsOf(guest).*group.count)++ < group.newcomers;
	int grade = sure ? int(Quality_S) : drawn(group.odds);
	std::vector<int> cards;
	std::ranges::copy_if(group.cards(), std::back_inserter(cards),
						 [grade](int id) { return recordOrEmpty<CardCfg>(id).quality == grade; });
	auto owned = [&](int id) { return std::ranges::count(guest.account->cards, id, &Card::dataId) > 0; };
	if (newcomer && !std::ranges::all_of(cards, owned))
		std::erase_if(cards, owned);
	int card = cards[size_t(randomBetween(0, int(cards.size()) - 1))];
	guest.account->grant({{CardReward, card, 1}});
	guest.account->today["partners drawn"]++;
	return card;
}

static void recruit(Guest &guest, const Group &group, int how)
{
	if (!hasRoom(guest, CardBag) || !payDraw(guest, group, how))
		return;
	int card = draw(guest, group);
	tellChanges(guest);
	tellDraws(guest);
	guest.tell(REC_GACHA, S_GACHA_SINGLE, ByteWriter().i(card));
}

static void recruitTen(Guest &guest, int)
{
	if (!hasRoom(guest, CardBag) || !guest.pay({{Gold, 0, tenGoldDrawsPrice}}))
		return;
	ByteWriter cards;
	for (int n = 0; n < 10; n++)
		cards.i(draw(guest, goldGroup));
	tellChanges(guest);
	tellDraws(guest);
	guest.tell(REC_GACHA, S_GACHA_JINZU10, cards);
}

static const Answers recruiting = {
	{SEND_GACHA, C_GACHA_TONGZU, [](Guest &guest, int how) { recruit(guest, bronzeGroup, how); }},
	{SEND_GACHA, C_GACHA_YINZU, [](Guest &guest, int how) { recruit(guest, silverGroup, how); }},
	{SEND_GACHA, C_GACHA_JINZU, [](Guest &guest, int how) { recruit(guest, goldGroup, how); }},
	{SEND_GACHA, C_GACHA_JINZU10, recruitTen},
};
