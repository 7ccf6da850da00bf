/*
 * Writes what an account owns into messages and sends a client only what differs from what it was
 * last told. The memory of that is account.told: records of things by bag and guid, and single
 * values by a number. tellChanges first turns experience into levels, then goes through purse,
 * dots, cards and bags, which compare, remember and send. tellEverything makes that memory
 * invalid, sends the whole list of cards and lets tellChanges do most of the rest. Other functions
 * send single messages without comparing.
 */
#include "News.h"
#include "Dots.h"
#include "EverySecond.h"
#include "Raising.h"
#include "Room.h"

#include "Chapters.h"
#include "Game/Cons/Levels.h"
#include "Game/tables/Tables.h"
#include "message/ids/Charge.h"
#include "message/ids/Equip.h"
#include "message/ids/Gift.h"
#include "message/ids/Login.h"
#include "message/ids/Money.h"
#include "message/ids/Player.h"
#include "message/ids/Ui.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"

#include <algorithm>

#include <ctime>

using namespace devserver;

static void writeList(ByteWriter &out, const auto &entries, auto writeOne)
{
	out.i(std::ssize(entries));
	for (const auto &entry : entries)
		writeOne(out, entry);
}

static void writeBonds(ByteWriter &out, const Account &owner, const Card &card)
{
	for (size_t bond = 0; bond < 6; bond++)
		out.b(holds(owner, card, bond));
}

// The values that follow the card's own are those after its next advance.
static auto writeCard(const Account &owner, const StatsOf &statsOf)
{
	// The writer keeps only a reference to the owner, so it must not outlive him; statsOf is
	// copied into it.
	return [&owner, statsOf](ByteWriter &out, const Card &card) {
		Card advanced = card;
		advanced.advance++;
		Stats now = statsOf(card), next = statsOf(advanced);
		out.i(card.guid).i(card.dataId).i(card.costume).i(card.level).h(card.slot).i(now.hp).i(now.att).i(now.def);
		writeBonds(out, owner, card);
		out.h(0).i(partnerPrice(card.level)).i(card.exp).i(card.advance).i(next.hp).i(next.att).i(next.def);
		for (int art = 0; art < 3; art++)
			out.i(card.training.stage);
	};
}

static StatsOf strengthIn(const Account &account)
{
	return [&account](const Card &card) { return strengthOf(account, card).stats; };
}

// Which pieces of the gear's set its wearer has on, in the set's order.
static std::array<bool, 4> wornOfSet(const Account &account, const Gear &gear)
{
	// All stay false for gear that nobody wears or that belongs to no set. Two equal pieces on one
	// wearer count once.
	std::array<bool, 4> worn{};
	const GearCfg *record = getGearCfg(gear.dataId);
	const GearsetCfg *set = record ? getGearsetCfg(record->gearset) : nullptr;
	if (set && gear.ownerSlot >= 0)
		for (const Gear &other : account.gears)
			if (other.ownerSlot == gear.ownerSlot)
				for (size_t k = 0; k < worn.size(); k++)
					worn[k] |= set->equips[k] == other.dataId;
	return worn;
}

// All three values travel, in the order of the gear's table: the client reads their growth beside them.
static auto writeGear(const Account &owner)
{
	return [&owner](ByteWriter &out, const Gear &gear) {
		Stats adds = strengthOf(gear);
		out.i(gear.dataId).i(gear.guid).i(gear.level).i(gear.ownerSlot);
		out.i(gearPrice(gear.level, recordOrEmpty<GearCfg>(gear.dataId).quality));
		out.i(3).i(1).i(adds.hp).i(2).i(adds.att).i(3).i(adds.def);
		for (bool worn : wornOfSet(owner, gear))
			out.b(worn);
	};
}

// Grows like everything: from its base by so much a level.
static auto writeTreasure(ByteWriter &out, const Treasure &treasure)
{
	const TreasureCfg &record = recordOrEmpty<TreasureCfg>(treasure.dataId);
	out.i(treasure.dataId).i(treasure.guid).i(treasure.level).i(treasure.ownerSlot);
	writeList(out, record.baseData, [&](ByteWriter &out, const GrowingValue &value) {
		// Base 100 and growth 20 give 180 at level 5, as level 1 is the bare base.
		out.i(value.attribute).i(value.base + value.growth * (treasure.level - 1));
	});
	out.i(0).i(treasure.refined);
	writeList(out, priceOfRefining(treasure), [](ByteWriter &out, const Reward &need) { devserver::write(out, need); });
}

static void writeJewel(ByteWriter &out, const Jewel &jewel)
{
	out.i(jewel.dataId).i(jewel.guid).i(jewel.ownerSlot).i(jewel.place);
}

static void writeStack(ByteWriter &out, const Stack &stack) { out.i(stack.dataId).i(stack.guid).i(stack.count); }

static void writeCostume(ByteWriter &out, const Costume &costume)
{
	out.i(costume.dataId).i(costume.level).i(costume.until);
}

ByteWriter &devserver::write(ByteWriter &out, const Reward &reward)
{
	return out.i(reward.kind).i(reward.id).i(reward.count);
}

// ---- what has changed ----

// The things of a bag that the client doesn't know as they are now, and the guids of those that are gone.
struct Changes
{
	int count = 0;
	std::string records;
	std::vector<int> gone;
};

static const std::string gone = "gone"; // in place of a thing's record: after a lost connection it is told again

static int guidOf(const auto &thing) { return thing.guid; }
static int guidOf(const Costume &costume) { return costume.dataId; }

// Writes each thing afresh and compares the bytes with those remembered under its guid, so a
// change counts whatever written field it is in, and nobody has to mark things as changed. At the
// end the new records replace the old ones, so the caller has to send the result: a second call
// finds nothing.
static Changes changesIn(const auto &things, std::map<int, std::string> &told, auto writeOne)
{
	Changes changes;
	std::map<int, std::string> now;
	for (const auto &thing : things) {
		ByteWriter record;
		writeOne(record, thing);
		auto before = told.find(guidOf(thing));
		if (before == told.end() || before->second != record.bytes) {
			changes.count++;
			changes.records += record.bytes;
		}
		now[guidOf(thing)] = std::move(record.bytes);
	}
	for (const auto &[guid, record] : told)
		if (!now.contains(guid)) {
			// A loss is reported once. The mark stays in the memory, and a thing that comes back
			// under the same guid differs from it and is sent again.
			if (record != gone)
				changes.gone.push_back(guid);
			now[guid] = gone;
		}
	told = std::move(now);
	return changes;
}

// Sends a value if the client was told another one. `seen` is what counts of it.
static void tellValue(Guest &guest, int type, int command, const ByteWriter &body, const std::string &seen)
{
	// The same map also holds the room of the bags under their small numbers and the dots under
	// negative ones, so the keys must not meet.
	std::string &before = guest.account->told.values[type * 1000 + command];
	// The mark at the end makes even an empty value differ from a fresh entry, which is the empty
	// string. So an empty order on the field is told once, too.
	if (std::exchange(before, seen + "!") != seen + "!")
		guest.tell(type, command, body);
}

static void tellValue(Guest &guest, int type, int command, const ByteWriter &body)
{
	tellValue(guest, type, command, body, body.bytes);
}

static void tellBag(Guest &guest, int bag, const auto &things, auto writeOne)
{
	Told &told = guest.account->told;
	Changes changes = changesIn(things, told.things[bag], writeOne);
	int capacity = capacityOf(*guest.account, bag);
	std::string room = std::to_string(capacity);
	// The exchange has to stand first: && stops at the first false, and the new room must be
	// remembered even when things have changed as well. A bag is also told when only its room is
	// new.
	if (std::exchange(told.values[bag], room) == room && changes.count == 0 && changes.gone.empty())
		return;
	ByteWriter body;
	// The count covers both kinds: two changed things and one gone make 3, and the gone one
	// follows as -1 and its guid.
	body.i(bag).i(capacity).i(changes.count + std::ssize(changes.gone)).bytes += changes.records;
	for (int guid : changes.gone)
		body.i(-1).i(guid);
	guest.tell(REC_EQUIP, S_PACKAGE_UPDATA, body);
}

static void tellPieces(Guest &guest, int bag)
{
	std::vector<Stack> pieces;
	for (const Stack &stack : guest.account->pieces)
		if (recordOrEmpty<PieceCfg>(stack.dataId).p_type == bag)
			pieces.push_back(stack);
	tellBag(guest, bag, pieces, writeStack);
}

static void tellCards(Guest &guest)
{
	const Account &account = *guest.account;
	// Stats and bonds in a card's record are worked out from the account, so a card can be told
	// again though nothing in the card itself has changed.
	Changes changes =
		changesIn(account.cards, guest.account->told.things[CardBag], writeCard(account, strengthIn(account)));
	if (changes.count > 0) {
		ByteWriter body;
		body.i(changes.count).bytes += changes.records;
		guest.tell(REC_PLAYER, S_PLAYER_UPDATE_TEAM, body);
	}
	if (!changes.gone.empty()) {
		ByteWriter body;
		writeList(body, changes.gone, [](ByteWriter &out, int guid) { out.i(guid); });
		guest.tell(REC_PLAYER, S_PLAYER_KICKCARD, body);
	}
	tellValue(guest, REC_EQUIP, S_CARD_MAX_NUM, ByteWriter().i(capacityOf(account, CardBag)));
}

static void tellCostumes(Guest &guest)
{
	Changes changes = changesIn(guest.account->costumes, guest.account->told.things[0], writeCostume);
	if (changes.count == 0)
		return;
	ByteWriter body;
	body.i(changes.count).bytes += changes.records;
	guest.tell(REC_EQUIP, S_FASHION_INFO, body);
}

static int powerOf(const Guest &guest)
{
	int power = 0;
	for (const Card &card : guest.account->cards)
		if (card.slot >= 0 && card.slot < 6)
			power += strengthOf(*guest.account, card).power();
	return power;
}

static void tellMeters(Guest &guest)
{
	int64_t now = Clock::wallSeconds();
	for (auto [command, meter] :
		 {std::pair(S_STM_UPDATA, &guest.account->stamina), {S_ENY_UPDATA, &guest.account->energy}}) {
		// Points gained since the last look must be in before the value is read and compared.
		meter->refill(now);
		// The times to the next point and to the full meter travel but aren't compared. They run
		// down all the while, and comparing them would send a message at every look.
		tellValue(guest, REC_MONEY, command,
				  ByteWriter().i(meter->value).i(meter->max).i(meter->toNext(now)).i(meter->toFull(now)),
				  ByteWriter().i(meter->value).i(meter->max).bytes);
	}
}

// The client counts down to the next point and waits for it.
static const EverySecond meters{[](World &world) {
	for (auto [player, guest] : world.online)
		if (!guest->account->roleName.empty())
			tellMeters(*guest);
}};

static void tellPurse(Guest &guest)
{
	Account &account = *guest.account;
	tellValue(guest, REC_PLAYER, S_PLAYER_EXPANDLEVEL,
			  ByteWriter().i(account.exp).i(account.level).i(account.maxExp()));
	for (auto [command, value] : {std::pair(S_GOLD_UPDATA, account.silver),
								  {S_PGOLD_UPDATA, account.gold},
								  {S_PRES_UPDATA, account.honour},
								  {S_SOULP_UPDATA, account.magatama},
								  {S_EXPP_UPDATA, account.soul},
								  {S_BP_UPDATA, powerOf(guest)},
								  {S_FAMILY_UPDATA, account.familyCoins}})
		tellValue(guest, REC_MONEY, command, ByteWriter().i(value));
	tellValue(guest, REC_MONEY, S_EXP_UPDATA, ByteWriter().i(account.vipLevel).i(account.goldToNextVip));
	tellMeters(guest);
}

// ---- levels ----

static Rewards giftsFor(int levels)
{
	// tellLevels picks energy and gold out of this list by their places 1 and 2, so the order has
	// to stay.
	return {
		{Stamina, 0, staminaPerLevel * levels}, {Energy, 0, energyPerLevel * levels}, {Gold, 0, goldPerLevel * levels}};
}

// Turns enough experience into levels, each with its gifts, and gives how many they are.
static int riseLevels(Account &account)
{
	int before = account.level;
	// maxExp is asked anew after each level. If one level takes 100 and the next 120, 250 points
	// make two levels and leave 30.
	while (account.exp >= account.maxExp()) {
		account.exp -= account.maxExp();
		account.level++;
	}
	account.grant(giftsFor(account.level - before));
	return account.level - before;
}

static int placesOpen(int level)
{
	return int(std::ranges::count_if(openOpsLevel, [=](int needed) { return needed <= level; }));
}

// What the new levels have brought, which the client sums up for the player.
static void tellLevels(Guest &guest, int gained)
{
	constexpr int snatching = 10, arena = 14; // the levels that open them
	const Account &account = *guest.account;
	// True for a level that was crossed just now: going from 9 to 11 opens 10 but not 14, and from
	// 10 to 11 opens neither.
	auto opens = [&](int level) { return account.level - gained < level && account.level >= level; };
	Rewards gifts = giftsFor(gained);
	ByteWriter summary;
	summary.i(10).i(gained).i(gifts[1].count).i(placesOpen(account.level)).i(gifts[2].count);
	summary.i(opens(snatching)).i(opens(arena)).i(account.energy.max).i(account.energy.max);
	summary.i(stepsHeld).i(stepsHeld);
	guest.tell(REC_PLAYER, S_PLAYER_UPDATALEVEL, summary);
	openChapters(guest);
}

// Only those that were lit or put out since: the client puts some out by itself when the player has looked.
void devserver::tellDots(Guest &guest)
{
	setDots(guest);
	ByteWriter body;
	int changed = 0;
	for (int dot = RD_GIFT_LOGIN; dot <= RD_EXPLORE; dot++) {
		// A dot never told is the empty string, the same as one put out, so after the memory is
		// cleared only lit dots are sent.
		std::string now = guest.account->dots.contains(dot) ? "lit" : "";
		if (dot == RD_LIMIT_ACT || std::exchange(guest.account->told.values[-dot], now) == now)
			continue;
		body.i(dot).i(!now.empty());
		changed++;
	}
	// The number of dots goes in front but is known only after the loop, so the two parts are
	// joined here.
	if (changed > 0)
		guest.tell(REC_GIFT, S_ALL_RED_DOT, {ByteWriter().i(changed).bytes + body.bytes});
}

void devserver::tellChanges(Guest &guest)
{
	Account &account = *guest.account;
	// Has to come first: the level, what is left of the experience and the gifts then go out with
	// the purse below. The count is kept for the summary at the end, which follows the new
	// figures.
	int gained = riseLevels(account);
	tellPurse(guest);
	tellDots(guest);
	tellCards(guest);
	ByteWriter order;
	for (int guid : account.order)
		order.i(guid);
	tellValue(guest, REC_PLAYER, S_PLAYER_FIGHTINDEXINFO, order);

	tellBag(guest, ItemBag, account.items, writeStack);
	tellBag(guest, GearBag, account.gears, writeGear(account));
	tellBag(guest, TreasureBag, account.treasures, writeTreasure);
	tellBag(guest, JewelBag, account.jewels, writeJewel);
	for (int bag : {SoulStoneBag, GearPieceBag, TreasurePieceBag})
		tellPieces(guest, bag);
	tellCostumes(guest);
	if (gained > 0)
		tellLevels(guest, gained);
}

// ---- single pieces of news ----

void devserver::tellLogin(Guest &guest)
{
	const Account &account = *guest.account;
	int role = account.roleName.empty() ? -1 : 0;
	guest.tell(REC_LOGIN, S_LOGIN_LOGININFO,
			   ByteWriter().i(account.id).s(account.name).s(account.roleName).i(role).s("dev").s("dev"));
}

static std::vector<void (*)(Guest &)> &toldAtLogin()
{
	// AtLogin objects can be statics of other files, whose order at the start isn't fixed; a
	// static inside the function exists as soon as the first of them registers.
	static std::vector<void (*)(Guest &)> functions;
	return functions;
}

AtLogin::AtLogin(void (*tell)(Guest &)) { toldAtLogin().push_back(tell); }

void devserver::tellEverything(Guest &guest)
{
	// What this or another client held before may be gone by now.
	Account &account = *guest.account;
	account.told.values.clear();
	// The records are emptied, not erased: the guids must stay so that things lost meanwhile are
	// still reported as gone. An empty record also differs from the mark of a loss, so older
	// losses are told once more.
	for (auto &[bag, things] : account.told.things)
		for (auto &[guid, record] : things)
			record.clear();
	// Cards are forgotten altogether, since their whole list goes out next in a message of its
	// own. With nothing remembered, every card counts as changed and none as gone.
	account.told.things.erase(CardBag);
	ByteWriter cards, progress;
	Changes all = changesIn(account.cards, account.told.things[CardBag], writeCard(account, strengthIn(account)));
	cards.i(all.count).bytes += all.records;
	guest.tell(REC_PLAYER, S_PLAYER_ALLCARDINFO, cards);
	// The cards are remembered by now, so this repeats one only if its record has changed since.
	tellChanges(guest);

	writeList(progress, account.progress, [](ByteWriter &out, auto &chapter) {
		out.i(chapter.first);
		for (uint8_t state : chapter.second)
			out.b(state);
	});
	guest.tell(REC_PLAYER, S_PLAYER_CHPTER_SAVE, progress);
	guest.tell(REC_PLAYER, S_PLAYER_CORE_CARD, ByteWriter().i(account.firstPartner));

	guest.tell(REC_GIFT, S_GIFT_ONLINE_GETSTATE, ByteWriter().i(-1));
	guest.tell(REC_CHONGZHI, S_VIPFIRST_BUTTON, ByteWriter().i(0).i(0));
	guest.tell(REC_GIFT, S_STA_REPORT, ByteWriter().i(0).i(0));
	tellNotices(guest);
	guest.tell(REC_UI, S_MSG_CHATSYSTEM_NEW, ByteWriter().i(1).s("码头风大，提灯的朋友请走里侧。"));
	for (auto tell : toldAtLogin())
		tell(guest);
}

void devserver::tellLineUp(Guest &guest, const Account &owner, const StatsOf &statsOf)
{
	// Works on copies, so the owner keeps what he doesn't wear; an ownerSlot below 0 means that
	// nobody wears it.
	auto worn = [](const auto &things) {
		auto those = things;
		std::erase_if(those, [](const auto &thing) { return thing.ownerSlot < 0; });
		return those;
	};
	std::vector<Card> team = owner.cards;
	std::erase_if(team, [](const Card &card) { return card.slot < 0; });
	ByteWriter body;
	writeList(body, team, writeCard(owner, statsOf));
	writeList(body, worn(owner.gears), writeGear(owner));
	writeList(body, worn(owner.treasures), writeTreasure);
	writeList(body, worn(owner.jewels), writeJewel);
	writeList(body, owner.order, [](ByteWriter &out, int guid) { out.i(guid); });
	guest.tell(REC_PLAYER, S_PLAYER_VIEW_DATA, body);
}

void devserver::tellNotices(Guest &guest)
{
	static const std::vector<std::pair<std::string, std::string>> notices = {
		{"百工坊开门啦", "灯墙擦过了，粥在灶上。今天从门口第一盏灯点起吧！"},
		{"每日两餐", "中午十二点和晚上六点，灶上各留一份甜品，先到先热乎。吃了能多走六条街。"},
		{"今晚大满潮", "晚上九点，满潮大娘上堤找人打架。结伴去打，打完都有银币分。"},
	};
	ByteWriter body;
	writeList(body, notices, [](ByteWriter &out, const auto &notice) { out.s(notice.first).s(notice.second); });
	guest.tell(REC_UI, S_MSG_CHATSYSTEM, body);
}

void devserver::tellStage(Guest &guest, const Stage &stage, StageState state)
{
	guest.account->progress[stage.chapter][size_t(stage.index)] = state;
	guest.tell(REC_PLAYER, S_PLAYER_CHPTER_SAVE_CHANGE, ByteWriter().i(stage.chapter).i(stage.index).i(state));
}

void devserver::tellRewards(Guest &guest, const std::string &title, const std::string &message, const Rewards &rewards)
{
	ByteWriter body;
	body.s(title).s(message);
	write(body, rewards);
	guest.tell(REC_UI, S_REWARD_LIST, body);
}

// Nothing is remembered here: type and command travel with the question, so that the client can
// send them back with the yes.
void devserver::askFirst(Guest &guest, const std::string &question, int type, int command)
{
	constexpr int number = 1;
	ByteWriter body;
	body.s(question).s("好").s("算了");
	body.i(type).i(command).s("").i(1).b(number).i(1);
	body.i(0).i(0).s("").i(0).i(0);
	guest.tell(REC_UI, S_UI_TOPBOARD_FUN, body);
}

ByteWriter &devserver::write(ByteWriter &out, const Rewards &rewards)
{
	writeList(out, rewards, [](ByteWriter &body, const Reward &reward) { write(body, reward); });
	return out;
}

std::string devserver::dateText(int64_t seconds)
{
	std::time_t time = seconds;
	std::tm parts{};
	// The time is that of the server's own time zone. The 19 characters and their end fit into the
	// 32.
	localtime_r(&time, &parts);
	char text[32];
	std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S", &parts);
	return text;
}
