/*
 * Answers requests about the market, where players hold stalls, help at them and fight over them.
 * Most actions look the stall up through asked, check their own conditions, change the shared
 * market and then send the street anew along with the player's own stalls. Sending a street also
 * notes its holders in the account, which lets take notice that a stall has changed hands since.
 * Battles run through fightFor, and the player who stands to lose something is told by mail.
 */
#include "answers/Answers.h"
#include "Duel.h"
#include "Families.h"
#include "Mail.h"
#include "Market.h"
#include "Neighbour.h"
#include "Reports.h"

#include "Game/Cons/StallNames.h"
#include "message/ids/Beach.h"
#include "message/ids/Fight.h"
#include "platform/base/Clock.h"

using namespace devserver;

// ---- what the client is told ----

static void writePlayer(ByteWriter &out, World &world, int player, bool holder)
{
	// A player who can't be found is written as an empty neighbour, so that the client still reads
	// the same number of fields.
	const Neighbour seen = neighbour(world, player).value_or(Neighbour());
	out.i(seen.id).s(seen.name).i(seen.level).s(familyNameOf(world, player));
	if (holder)
		out.i(seen.vip);
	write(out, seen.team);
}

static void writeStall(ByteWriter &out, World &world, const Stall &stall)
{
	bool held = stall.holder != 0;
	// A stall that is free or past its time shows 0, not a negative rest.
	int64_t left = std::max<int64_t>(0, stall.until - Clock::wallSeconds());
	out.i(stall.id).i(stall.district()).i(stall.grade()).i(stall.street()).i(stallSign(stall.grade()));
	// The first number is the whole time in hours: 8 without an extension, 24 after two. The held
	// flag comes last because it tells whether a holder follows.
	out.i(8 * (1 + stall.extended)).i(held ? expectedFrom(world, stall) : 0).i(left).i(stall.extended).i(held);
	if (held)
		writePlayer(out, world, stall.holder, true);
	out.i(std::ssize(stall.helpers));
	for (const Stall::Helper &helper : stall.helpers)
		writePlayer(out, world, helper.player, false);
}

// Who held the stalls of a street when the player was told of it last.
static std::map<int, int> &seenBy(Account &account) { return account.own<std::map<int, int>>("stalls seen"); }

static void writeStreet(ByteWriter &out, const Guest &guest, int district, int street)
{
	World &world = guest.world;
	// Only the street told last counts, so the holders of any other are forgotten here.
	seenBy(*guest.account).clear();
	out.i(district).i(street).i(streetsOf(district));
	for (int slot = 1; slot <= stallsOfAStreet; slot++) {
		// The id is built from its parts: district 2, street 13, slot 4 give 20134. at() throws
		// for a missing stall, so callers must pass a street that exists.
		const Stall &stall = marketOf(world).stalls.at(district * 10000 + street * 10 + slot);
		writeStall(out, world, stall);
		seenBy(*guest.account)[stall.id] = stall.holder;
	}
}

static void writeOwn(ByteWriter &out, const Guest &guest)
{
	constexpr int holds = 1, helps = 2;
	int player = guest.account->id, count = 0;
	// The count goes out first but is known only after the loop, so the stalls are gathered in a
	// buffer of their own.
	ByteWriter own;
	Market &market = marketOf(guest.world);
	for (Stall *stall : {market.heldBy(player, false), market.heldBy(player, true), market.helpedBy(player)}) {
		if (!stall)
			continue;
		count++;
		auto helper = std::ranges::find(stall->helpers, player, &Stall::Helper::player);
		bool helping = helper != stall->helpers.end();
		own.i(helping ? helps : holds);
		writeStall(own, guest.world, *stall);
		// The start of the help, or 0 for a holder.
		own.i(helping ? helper->since : 0).i(0);
	}
	out.i(count).bytes += own.bytes;
}

static void tellStreet(Guest &guest, int district, int street)
{
	ByteWriter body;
	writeStreet(body, guest, district, street);
	writeOwn(body, guest);
	guest.tell(REC_BEACH, S_BEACH_VIEW, body);
}

static void view(Guest &guest, int district, int street)
{
	if (street < 1 || street > streetsOf(district))
		return guest.say("这条街还没铺好");
	tellStreet(guest, district, street);
}

static void tellStreetOf(Guest &guest, const Stall &stall) { tellStreet(guest, stall.district(), stall.street()); }

// ---- battles ----

// Fights somebody else's team and shows it. The result opens behind the battle.
enum Prize
{
	WholeStall,
	ItsHelper
};
// The report is 0 when none was kept, as for a stall taken without a battle.
struct Outcome
{
	bool won;
	int report;
};
static Outcome fightFor(Guest &guest, Prize prize, int other)
{
	FieldOfBattle field{.kind = 3, .map = 50009, .other = nameOf(guest.world, other), .own = guest.account->roleName};
	Battle battle = fight(lineUp(guest.world, *guest.account), {rival(guest.world, other)->side});
	tellWaves(guest, battle);
	tellField(guest, field, battle);
	// The prize is sent as its number, so the order of the enum's values is part of what the
	// client reads.
	guest.tell(REC_FIGHT, S_BEACH_FIGHT_OVER, ByteWriter().i(battle.won).i(prize));
	// A report is kept only against somebody with an account. Nothing is paid or moved here; that
	// is left to the caller.
	return {battle.won, accountOf(guest.world, other) ? keepReport(guest.world, battle, field) : 0};
}

// Tells another player what was tried with his stall.
static void writeTo(const Guest &guest, int player, const Stall &stall, const Outcome &outcome)
{
	// The outcome is the attacker's: his victory means a lost stall for the reader.
	sendMail(
		guest.world, player,
		{.mode = outcome.won ? MAIL_DEAL_GO_BEACH : MAIL_DEAL_BEACH,
		 .occasion = outcome.won ? "stall_lost" : "stall_held",
		 .words = {{"who", guest.account->roleName}, {"place", placeOf(stall)}, {"stall", stallName(stall.grade())}},
		 .from = guest.account->id,
		 .battle = outcome.report,
		 .area = stall.district(),
		 .street = stall.street(),
		 .stall = stall.id,
		 .rival = guest.account->id});
}

// ---- what a player does ----

// The stall that a request names. Who is too young for the market, or asks for what isn't there, is told so.
static Stall *asked(Guest &guest, int stall)
{
	// The pointer returned leads into the market itself, so changes through it are lasting. On
	// null the player has already been told why, and callers just return.
	auto &stalls = marketOf(guest.world).stalls;
	auto found = stalls.find(stall);
	if (found == stalls.end())
		guest.say("这条街还没铺好");
	else if (guest.account->level < levelForStalls)
		guest.say("需45级开启，占领摊位可以获得大量银币");
	else
		return &found->second;
	return nullptr;
}

static Price priceOf(const Stall &stall)
{
	int hour = Clock::localHour();
	// The night runs over midnight, hence the "or": 23:00 and 8:59 are in it, 9:00 is not. It only
	// matters for golden stalls.
	bool night = hour >= 23 || hour < 9;
	Price price{{Stamina, 0, staminaForStall}};
	if (stall.golden())
		price.push_back({Gold, 0, goldForGolden + (night ? goldAtNight : 0)});
	return price;
}

// A lost battle costs nothing, but nobody begins one without the price.
static void take(Guest &guest, int, int, int id)
{
	Stall *stall = asked(guest, id);
	if (!stall)
		return;
	// The holder is copied because occupy changes the stall, and the mail at the end must still
	// reach the old one.
	int player = guest.account->id, holder = stall->holder;
	if (holder == player)
		return guest.say("这本来就是您的摊");
	// If the street showed the stall free and somebody holds it now, the player sees the new state
	// instead of falling into a battle or a price he didn't expect. Sending the street renews the
	// note, so a second try goes through. A stall not in the note isn't held up.
	if (auto seen = seenBy(*guest.account).find(id); seen != seenBy(*guest.account).end() && seen->second != holder)
		return tellStreetOf(guest, *stall), guest.say("慢了一步，灯已经挂上了");
	// Worked out once, so that the check and the payment agree even if the night begins in
	// between.
	const Price price = priceOf(*stall);
	if (guest.account->shortOf(price)) {
		guest.pay(price); // says what is missing
		return;
	}
	// A free stall counts as won without a battle.
	Outcome outcome{true, 0};
	if (holder)
		outcome = fightFor(guest, WholeStall, holder);
	if (outcome.won) {
		guest.pay(price);
		occupy(guest.world, *stall, player);
	}
	if (holder)
		writeTo(guest, holder, *stall, outcome);
	tellStreetOf(guest, *stall);
}

static void assist(Guest &guest, int, int, int id)
{
	Stall *stall = asked(guest, id);
	if (!stall)
		return;
	int player = guest.account->id;
	// Helpers are taken only at a held stall that isn't golden, and nobody helps himself or twice
	// at the same stall.
	if (stall->holder == 0 || stall->golden() || stall->holder == player || stall->helps(player))
		return guest.say("这里现在不缺帮手");
	if (stall->helpers.size() >= helpersOfAStall)
		return guest.say("三位助手都坐满了");
	if (marketOf(guest.world).heldBy(player, false))
		return guest.say("您自己的摊还亮着灯，收了摊再来帮忙吧");
	help(guest.world, *stall, player);
	tellStreetOf(guest, *stall);
}

static void extend(Guest &guest, int, int, int id)
{
	Stall *stall = asked(guest, id);
	if (!stall)
		return;
	if (stall->holder != guest.account->id)
		return tellStreetOf(guest, *stall), guest.say("慢了一步，灯已经挂上了");
	// The number of extensions so far is also the index of the next price, so this check keeps it
	// inside the table.
	if (stall->extended >= int(std::size(goldToExtend)))
		return guest.say("占满二十四个钟头了，让灯歇歇");
	if (!guest.pay({{Gold, 0, goldToExtend[stall->extended]}, {Stamina, 0, staminaForStall}}))
		return;
	stall->extended++;
	// Added to the old end and not to the present time, so what is left of the stall's hours isn't
	// lost.
	stall->until += 8 * 3600;
	tellStreetOf(guest, *stall);
}

static void giveUp(Guest &guest, int, int, int id)
{
	Stall *stall = asked(guest, id);
	if (!stall)
		return;
	int player = guest.account->id;
	// Both the holder and a helper may leave; anybody else has an outdated street and gets it
	// anew.
	if (stall->holder != player && !stall->helps(player))
		return tellStreetOf(guest, *stall), guest.say("慢了一步，灯已经挂上了");
	const Rewards gains = leave(guest.world, *stall, player);
	tellStreetOf(guest, *stall);
	// Reads the first gain without a check, so leave has to return at least one entry, with a
	// count of 0 when nothing was earned.
	if (gains[0].count > 0)
		tellRewards(guest, "收摊了", "摊收好了，灯替您提回来了", gains);
	else
		guest.say("摊收好了，灯替您提回来了");
}

// Whoever is beaten helps the player from now on.
static void grabHelper(Guest &guest, int, int, int id, int helper)
{
	Stall *from = asked(guest, id);
	if (!from)
		return;
	int player = guest.account->id;
	Stall *own = marketOf(guest.world).heldBy(player, false);
	if (!own || own == from)
		return guest.say("您还没有占领热闹或繁华地段的摊位，无法抢夺助手！");
	if (own->helpers.size() >= helpersOfAStall)
		return guest.say("三位助手都坐满了");
	// The helper may have left since the client was told of him. A player who helps at that stall
	// can't win himself either.
	if (!from->helps(helper) || helper == player)
		return guest.say("他刚刚下工，明天再来问问");
	// A lost battle moves nobody and sends no mail.
	if (fightFor(guest, ItsHelper, helper).won) {
		const std::string name = nameOf(guest.world, helper), place = placeOf(*from);
		// The words name the stall that lost its helper, but the area, street and stall are those
		// of the player's own, where the helper goes.
		sendMail(guest.world, from->holder,
				 {.mode = MAIL_DEAL_BEACH_FIGHT_BACK,
				  .occasion = "assistant_lost",
				  .words = {{"who", guest.account->roleName}, {"aid", name}, {"place", place}},
				  .from = player,
				  .area = own->district(),
				  .street = own->street(),
				  .stall = own->id,
				  .rival = player});
		takeHelper(guest.world, *from, *own, helper);
	}
	tellStreetOf(guest, *from);
}

// ---- finding ----

// Where the rival is now: at the stall that the mail is about, or at another.
static void findRival(Guest &guest, int, int, int id, int rival)
{
	Market &market = marketOf(guest.world);
	auto known = market.stalls.find(id);
	// The stall from the request is used only if the rival still holds it; otherwise his other
	// stalls are searched.
	Stall *stall =
		known != market.stalls.end() && known->second.holder == rival ? &known->second : market.heldBy(rival, false);
	if (!stall)
		stall = market.heldBy(rival, true);
	if (!stall)
		return guest.say("他已经收摊了，街上只剩一盏灯");
	ByteWriter body;
	writeStreet(body, guest, stall->district(), stall->street());
	// The stall's id stands between the street and the player's own stalls, unlike in the plain
	// view.
	body.i(stall->id);
	writeOwn(body, guest);
	guest.tell(REC_BEACH, S_BEACH_FIGHT_BACK, body);
}

static void findFree(Guest &guest, int district, int grade)
{
	for (const auto &[id, stall] : marketOf(guest.world).stalls)
		if (stall.holder == 0 && stall.district() == district && stall.grade() == grade) {
			// The first match is enough. Writing its street also renews the note of holders that
			// take compares with.
			ByteWriter body;
			writeStreet(body, guest, district, stall.street());
			return guest.tell(REC_BEACH, S_BEACH_ONEKEY_SEARCH, body.i(id));
		}
	guest.say("这个档次的摊都有人，换一档看看");
}

static void tellLog(Guest &guest)
{
	World &world = guest.world;
	const Market &market = marketOf(world);
	ByteWriter body;
	body.i(std::ssize(market.log));
	for (const Taking &taking : market.log) {
		constexpr int whole = 2, helper = 1;
		const Stall &stall = market.stalls.at(taking.stall);
		// A helper's id other than 0 marks the capture of a helper, and 0 that of a whole stall.
		body.i(taking.helper ? helper : whole).s(dateText(taking.when));
		body.i(taking.taker).s(nameOf(world, taking.taker)).i(taking.loser).s(nameOf(world, taking.loser));
		body.i(stall.district()).i(stall.street()).i(stall.grade());
		body.i(taking.helper).s(nameOf(world, taking.helper));
	}
	guest.tell(REC_BEACH, S_BEACH_LOG, body);
}

static const Answers market = {
	{SEND_BEACH, C_BEACH_VIEW, view},
	{SEND_BEACH, C_BEACH_DO, take},
	{SEND_BEACH, C_BEACH_ASSIST, assist},
	{SEND_BEACH, C_BEACH_EXPANDTIME, extend},
	{SEND_BEACH, C_BEACH_GIVEUP, giveUp},
	{SEND_BEACH, C_BEACH_ASSISTGRAB, grabHelper},
	{SEND_BEACH, C_BEACH_FIGHT_BACK, findRival},
	{SEND_BEACH, C_BEACH_ONEKEY_SEARCH, findFree},
	{SEND_BEACH, C_BEACH_LOG, tellLog},
};
