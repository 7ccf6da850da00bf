/*
 * Lets players use, sell and store items. Using one goes by its type: an invitation offers a
 * choice of partners, a voucher gives a costume, and the rest are turned into rewards from the
 * tables below. Those rewards are drawn first, then room is checked, then the price is paid, and
 * only then are they granted, so a refusal costs nothing. An invitation takes two messages, and
 * its offer is worked out anew for the second instead of being stored.
 */
#include "answers/Answers.h"
#include "Room.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Equip.h"
#include "message/ids/Ui.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- what is in an item ----

// One of the records that fit, each as likely.
template <typename Record, typename Test> static Reward anyOf(RewardKind kind, int count, Test fits)
{
	std::vector<int> ids;
	for (const Record &record : tables().all<Record>())
		if (fits(record))
			ids.push_back(record.id);
	// If no record fits, the reward has the id 0.
	return {kind, ids.empty() ? 0 : ids[size_t(randomBetween(0, int(ids.size()) - 1))], count};
}

static Reward pieces(BagKind bag, int quality, int count)
{
	return anyOf<PieceCfg>(PieceReward, count,
						   [=](const PieceCfg &piece) { return piece.p_type == bag && piece.quality == quality; });
}

// Pieces of a treasure for that place: 4 amulets, 5 rings.
static Reward treasurePieces(int place)
{
	return anyOf<PieceCfg>(PieceReward, 3, [=](const PieceCfg &piece) {
		// The bag is checked first, because only for pieces of a treasure does mix_id name a
		// treasure.
		const TreasureCfg *whole = piece.p_type == TreasurePieceBag ? getTreasureCfg(piece.mix_id) : nullptr;
		return whole && whole->posType == place && whole->quality < Quality_S;
	});
}

static Reward jewel(int lowest, int highest)
{
	return anyOf<JewCfg>(JewelReward, 1,
						 [=](const JewCfg &jewel) { return jewel.level >= lowest && jewel.level <= highest; });
}

static Reward gift(int lowest, int highest)
{
	return anyOf<ItemCfg>(ItemReward, 1, [=](const ItemCfg &item) {
		// The first value of such an item is its points at the inn, so the limits choose how good
		// a dish comes out.
		return item.type() == 1003 && item.value[0] >= lowest && item.value[0] <= highest;
	});
}

// What an item's record names: packs from 4001 on always hold the same, the others surprise.
static Rewards contents(int pack)
{
	// These return before the switch and involve no dice. A new pack with fixed contents needs
	// only a row here.
	static const std::map<int, Rewards> known = {
		{4001, {{Silver, 0, 10000}}},
		{4002, {{Silver, 0, 50000}}},
		{4003, {{Silver, 0, 200000}}},
		{4004, {{ItemReward, advancePill, 10}}},
		{4005, {{ItemReward, advancePill, 50}}},
		{4006, {{ItemReward, advancePill, 100}}},
		{4007, {{ItemReward, amuletEssence, 20}}},
		{4008, {{ItemReward, amuletEssence, 100}}},
		{4009, {{ItemReward, ringEssence, 20}}},
		{4010, {{ItemReward, ringEssence, 100}}},
		{4011, {{ItemReward, sweepScroll, 10}}},
		{4012, {{ItemReward, sweepScroll, 50}}},
		{4013, {{ItemReward, bronzeChest, 5}, {ItemReward, bronzeKey, 5}}},
		{4014, {{ItemReward, silverChest, 5}, {ItemReward, silverKey, 5}}},
		{4015, {{ItemReward, goldChest, 5}, {ItemReward, goldKey, 5}}},
		{4016, {{ItemReward, goldChest, 10}, {ItemReward, goldKey, 10}}},
		{4017, {{ItemReward, wishPlaque, 5}}},
		{4018, {{ItemReward, wishPlaque, 20}}},
		{4019, {{ItemReward, bronzeScroll, 10}}},
		{4020, {{ItemReward, silverScroll, 5}}},
		{4021, {{ItemReward, goldScroll, 1}}},
		{4022, {{ItemReward, goldScroll, 10}}},
		{4023, {{ItemReward, trainingBook, 10}}},
	};
	if (auto found = known.find(pack); found != known.end())
		return found->second;

	// Where oneOf chooses, the whole list is built first, so pieces and treasurePieces draw even
	// if another entry is taken in the end.
	switch (pack) {
	case 90008: // bronze, silver and gold chest
		return {oneOf(Rewards{{Silver, 0, 8000}, {ItemReward, advancePill, 3}, {ItemReward, bronzeScroll, 1}})};
	case 90009:
		return {oneOf(Rewards{{Silver, 0, 40000},
							  {ItemReward, advancePill, 15},
							  {ItemReward, silverScroll, 1},
							  {Gold, 0, 40},
							  {ItemReward, amuletEssence, 20},
							  {ItemReward, ringEssence, 20},
							  pieces(GearPieceBag, Quality_A, 1)})};
	case 90151:
		return {oneOf(Rewards{{Silver, 0, 120000},
							  {ItemReward, advancePill, 50},
							  {ItemReward, goldScroll, 1},
							  {Gold, 0, 150},
							  {Magatama, 0, 500},
							  {ItemReward, ringEssence, 100},
							  treasurePieces(randomBetween(4, 5)),
							  {ItemReward, greenInvitation, 1}})};
	case 90152:
		return {pieces(GearPieceBag, Quality_S, 1)};
	case 90024:
		return {pieces(SoulStoneBag, Quality_A, 3)};
	case 90025:
		return {pieces(SoulStoneBag, Quality_S, 2)};
	case 90026:
		return {pieces(SoulStoneBag, Quality_SS, 1)};
	case 90030:
		return {gift(50, 100), gift(50, 100), gift(50, 100)};
	case 90031:
		return {gift(500, 1000), gift(500, 1000)};
	case 90040:
		return {anyOf<GearCfg>(GearReward, 1, [](const GearCfg &gear) { return gear.quality < Quality_S; })};
	case 90041:
		return {pieces(GearPieceBag, Quality_S, 2)};
	case 90050:
		return {treasurePieces(randomBetween(4, 5))};
	case 90051:
		return {treasurePieces(4)};
	case 90052:
		return {treasurePieces(5)};
	case 90060:
		return {jewel(1, 2)};
	case 90061:
		return {jewel(3, 4)};
	case 90062:
		return {jewel(5, 6)};
	case 90070:
		return {jewel(1, 3)};
	case 90071: // a basket of six eggs
		return {jewel(1, 3), jewel(1, 3), jewel(1, 3), jewel(1, 3), jewel(1, 3), jewel(1, 3)};
	case 90080:
		return {{Gold, 0, randomBetween(10, 50)}};
	case 90081:
		return {{Gold, 0, randomBetween(100, 500)}};
	case 90090:
		return {oneOf(Rewards{{ItemReward, bronzeScroll, 5}, {ItemReward, silverScroll, 1}})};
	case 90100:
		return {{ItemReward, advancePill, randomBetween(10, 30)}};
	case 90150:
		// The draw covers each id from amuletEssence to ringEssence, so the two have to stay in
		// that order with nothing unsuitable between them.
		return {{ItemReward, randomBetween(amuletEssence, ringEssence), 10}};
	}
	// An unknown pack holds nothing. If that leaves no rewards at all, useItem refuses the item
	// before taking it.
	return {};
}

// What so many of an item give.
static Rewards use(const ItemCfg &item, int count)
{
	static const std::map<int, RewardKind> amounts = {
		{1001, Stamina}, {1002, Energy}, {1004, Magatama}, {1005, Gold}, {1008, Soul}};
	// Plain amounts are multiplied at once: an item worth 20 used three times is a single reward
	// of 60.
	if (auto amount = amounts.find(item.type()); amount != amounts.end())
		return {{amount->second, 0, item.value[0] * count}};

	Rewards all;
	// Each item is opened by itself, so ten chests are ten separate draws.
	for (int i = 0; i < count; i++)
		for (int pack : item.value)
			for (const Reward &found : contents(pack)) {
				// Equal finds are added up: two bronze chests with 3 pills each give one reward of
				// 6, not two rows.
				auto same = std::ranges::find_if(
					all, [&](const Reward &each) { return each.kind == found.kind && each.id == found.id; });
				if (same == all.end())
					all.push_back(found);
				else
					same->count += found.count;
			}
	return all;
}

// ---- using ----

// The three partners of a grade who answer an invitation; always the same three.
static Rewards invited(const Stack &invitation)
{
	// The last digit of the item's id chooses the grade: 1 stands for Quality_A, 2 for the one
	// after it.
	int quality = Quality_A + invitation.dataId % 10 - 1;
	Rewards cards;
	for (const CardCfg &card : tables().all<CardCfg>())
		if (card.quality == quality && card.fragment > 0)
			cards.push_back({CardReward, card.id, 1});
	// The guid decides where the three begin. With 10 partners and guid 4, 12 % 10 is 2, so the
	// third to fifth are offered. It has to stay free of dice, since choose calculates the list
	// again and the index must mean the same partner. The lower limit of 1 avoids a division by
	// zero when no partner fits.
	std::ranges::rotate(cards, cards.begin() + invitation.guid * 3 % std::max<ptrdiff_t>(1, std::ssize(cards)));
	// With fewer than three, resize must not fill up with empty rewards.
	cards.resize(std::min<size_t>(cards.size(), 3));
	return cards;
}

static void invite(Guest &guest, const Stack &invitation)
{
	ByteWriter body;
	Rewards cards = invited(invitation);
	body.s("请选择一位伙伴").i(invitation.guid).i(std::ssize(cards));
	for (const Reward &card : cards)
		write(body, card);
	guest.tell(REC_UI, S_UI_REWARD_SELECT, body);
}

static void choose(Guest &guest, int guid, int index)
{
	const Stack *invitation = guest.account->stack(guid);
	// A negative index chooses nobody, and the invitation is kept.
	if (index < 0)
		return nothing(guest);
	// The guid comes from the client and may name any stack, so only ids from 1011000 to 1011999
	// are let through.
	if (!invitation || invitation->dataId / 1000 != 1011)
		return guest.say("这张约帖已经用掉了");
	// Worked out before the payment, because the stack that invitation points to may be gone after
	// it.
	Rewards cards = invited(*invitation);
	if (index >= std::ssize(cards) || !guest.pay({{ItemReward, invitation->dataId, 1}}))
		return;
	guest.account->grant({cards[size_t(index)]});
	tellRewards(guest, "使用成功", "您得到了：", {cards[size_t(index)]});
}

// A costume is worn for some days more, or for ever.
static void wear(Guest &guest, const ItemCfg &voucher)
{
	constexpr int64_t day = 24 * 3600;
	// Such an item's three values are read as the costume, its days and one that plays no part
	// here; negative days mean for ever.
	auto [costume, days, unused] = voucher.value;
	auto &owned = guest.account->costumes;
	auto known = std::ranges::find(owned, costume, &Costume::dataId);
	// Checked before the payment, so no voucher is spent on a costume that can't be worn any
	// longer than it already is.
	if (known != owned.end() && known->until < 0)
		return guest.say("这件时装已经永久拥有");
	if (!guest.pay({{ItemReward, voucher.id, 1}}))
		return;
	if (known == owned.end())
		known = owned.insert(owned.end(), {costume, 0, Clock::wallSeconds()});
	// Days are added to what is left: 7 days on top of 2 make 9. A costume that has run out starts
	// from now. The -1 is the mark for ever that the check above looks for.
	known->until = days < 0 ? -1 : std::max(known->until, Clock::wallSeconds()) + days * day;
	tellRewards(guest, "使用成功", "您得到了：", {{CostumeReward, costume, 1}});
}

// Nobody knows what is in a chest, so there must be room for a thing. Other items always hold the same kind.
static bool hasRoomFor(Guest &guest, const ItemCfg &item, const Rewards &contents)
{
	auto holds = [&](int kind) { return std::ranges::find(contents, kind, &Reward::kind) != contents.end(); };
	constexpr int chest = 1006;
	// A chest needs room in the item bag even if this draw brought nothing but silver. Jewels are
	// asked about only when there are some among the contents.
	return (!holds(JewelReward) || hasRoom(guest, JewelBag)) &&
		   ((item.type() != chest && !holds(ItemReward)) || hasRoom(guest, ItemBag));
}

static void useItem(Guest &guest, int guid, int count)
{
	const Stack *stack = guest.account->stack(guid);
	// The count comes from the client; zero, a negative number or more than the stack holds is
	// refused here, before it is multiplied into price and rewards.
	if (!stack || count < 1 || count > stack->count)
		return guest.say("道具不足");
	const ItemCfg &item = recordOrEmpty<ItemCfg>(stack->dataId);
	if (!item.canUse)
		return guest.say("现在还用不上");
	// Invitations and vouchers are used one at a time, whatever count says.
	if (item.type() == 1011)
		return invite(guest, *stack);
	if (item.type() == 1010)
		return wear(guest, item);

	Price price = {{ItemReward, item.id, count}};
	// As many keys as chests are paid, in the same price.
	if (item.type() == 1006) // a chest and its key name each other
		price.push_back({ItemReward, item.value[0], count});
	Rewards rewards = use(item, count);
	if (rewards.empty())
		return guest.say("现在还用不上");
	if (!hasRoomFor(guest, item, rewards) || !guest.pay(price))
		return;
	guest.account->grant(rewards);
	tellRewards(guest, "使用成功", "您得到了：", rewards);
}

// ---- selling, and room for more ----

static void sellItems(Guest &guest, const std::vector<int> &guids)
{
	Account &account = *guest.account;
	int64_t silver = 0;
	for (int guid : guids) {
		const Stack *stack = account.stack(guid);
		// A guid without a stack looks up the record 0. That one must not be sellable, since the
		// stack is read further down.
		const ItemCfg &item = recordOrEmpty<ItemCfg>(stack ? stack->dataId : 0);
		if (!item.canSell)
			continue;
		// Added up before the stack is removed, and in 64 bits, as price times count may be too
		// much for an int. A guid sent twice finds no stack the second time and is counted once.
		silver += int64_t(std::max(item.price, 0)) * stack->count;
		account.remove(guid);
	}
	if (silver == 0)
		return guest.say("这些道具不能出售");
	constexpr int64_t most = 999'999'999;
	// A reward's count gets an int, so the sum is limited before it is narrowed.
	account.grant({{Silver, 0, int(std::min(silver, most))}});
	guest.say("出售成功，获得" + std::to_string(silver) + "银币");
}

// Shared by the question and the deed, so the player gets as many places as he was promised.
constexpr int moreRoom = 5;

static void askForRoom(Guest &guest, int bag)
{
	// Only asks; nothing is paid or changed until the client answers with C_PACK_EXPAND_YES, which
	// leads to makeRoom.
	guest.tell(
		REC_EQUIP, S_PACK_EXPAND_CONFIRM,
		ByteWriter().i(bag).s("花费" + std::to_string(goldForRoom) + "金币增加" + std::to_string(moreRoom) + "格？"));
}

static void makeRoom(Guest &guest, int bag)
{
	// The bag is a number from the client and becomes an index into capacity, so it is checked
	// before the gold is taken.
	if (bag < ItemBag || bag > CardBag)
		return guest.say("没有这个包");
	if (!guest.pay({{Gold, 0, goldForRoom}}))
		return;
	guest.account->capacity[bag] += moreRoom;
	guest.say("扩充成功");
}

static const Answers items = {
	{SEND_EQUIP, C_ITEM_USE, useItem},		   {SEND_UI, C_UI_REWARD_SELECT, choose},
	{SEND_EQUIP, C_EQUIP_ITEMSELL, sellItems}, {SEND_EQUIP, C_PACK_EXPAND, askForRoom},
	{SEND_EQUIP, C_PACK_EXPAND_YES, makeRoom},
};
