#include "answers/Answers.h"
#include "Raising.h"
#include "Strength.h"

#include "Game/Cons/Levels.h"
#include "Game/tables/Tables.h"
#include "message/ids/Player.h"

#include <algorithm>
#include <set>

using namespace devserver;

// Whether the player's level has opened a place of the line-up.
static bool isOpen(const Account &account, int slot)
{
	return slot >= 0 && slot < 12 && account.level >= (slot < 6 ? openOpsLevel[slot] : openAssistLevel[slot - 6]);
}

// The others of the line-up cheer.
static bool fights(const Card &card) { return card.slot >= 0 && card.slot < 6; }

// Who shields the others stands in front, everybody else behind, while there is room.
static int &freePlace(Account &account, const Card &card)
{
	auto row = account.order.begin() + (recordOrEmpty<CardCfg>(card.dataId).roletype == CardType_T ? 0 : 3);
	auto place = std::find(row, row + 3, -1);
	return place != row + 3 ? *place : *std::ranges::find(account.order, -1);
}

// Puts a card in a place of the line-up, or empties the place. A card that already has another place changes over.
static void changeFighter(Guest &guest, int guid, int slot)
{
	Account &account = *guest.account;
	Card *card = account.card(guid);
	if (!isOpen(account, slot) || (guid != -1 && !card))
		return guest.say("这里不能上阵");
	Card *leaving = account.cardAt(slot);
	bool last = std::ranges::count_if(account.cards, fights) == 1;
	if (!card && leaving && slot < 6 && last)
		return guest.say("至少要留一位伙伴");

	if (leaving)
		leaving->slot = card ? card->slot : -1;
	if (card)
		card->slot = slot;

	// Who is in the team has a place on the field: that of the one whom he replaces, or else a free one that suits him.
	if (card && leaving && fights(*card) != fights(*leaving)) {
		auto [comes, goes] = fights(*card) ? std::pair(card, leaving) : std::pair(leaving, card);
		std::ranges::replace(account.order, goes->guid, comes->guid);
	}
	for (int &place : account.order)
		if (Card *there = account.card(place); !there || !fights(*there))
			place = -1;
	for (const Card &each : account.cards)
		if (fights(each) && std::ranges::find(account.order, each.guid) == account.order.end())
			freePlace(account, each) = each.guid;
}

static std::set<int> bondsOf(const Account &account)
{
	std::set<int> bonds;
	for (const Card &card : account.cards)
		if (card.slot >= 0)
			for (int bond : recordOrEmpty<CardCfg>(card.dataId).jibanid)
				if (isTogether(account, bond))
					bonds.insert(bond);
	return bonds;
}

// Tells which bonds a card would bring to the team in that place, and which it would take from it.
static void viewBondChange(Guest &guest, int guid, int slot)
{
	Account &account = *guest.account;
	Card *card = account.card(guid);
	if (!card || !isOpen(account, slot))
		return guest.say("这里不能上阵");
	const std::set<int> now = bondsOf(account);
	Card nobody{.slot = slot}, *there = account.cardAt(slot), &leaving = there ? *there : nobody;
	std::swap(card->slot, leaving.slot);
	const std::set<int> then = bondsOf(account);
	std::swap(card->slot, leaving.slot);

	ByteWriter body;
	for (auto [some, others] : {std::pair(&then, &now), {&now, &then}}) {
		std::vector<int> only;
		std::ranges::set_difference(*some, *others, std::back_inserter(only));
		body.i(std::ssize(only));
		for (int bond : only)
			body.i(bond);
	}
	guest.tell(REC_PLAYER, S_PLAYER_VIEW_COOCHANGE, body);
}

// Takes the order on the field as the player arranged it, if it holds the same cards. Nobody waits for an answer.
static void changeOrder(Guest &guest, int a, int b, int c, int d, int e, int f)
{
	std::array<int, 6> order{a, b, c, d, e, f};
	auto &known = guest.account->order;
	if (std::is_permutation(order.begin(), order.end(), known.begin()))
		known = order;
	nothing(guest);
}

// Raises a card by so many levels, as far as the player's own level and his purse reach. A level costs as much silver
// as soul.
static void raiseLevel(Guest &guest, int guid, int levels)
{
	Account &account = *guest.account;
	Card *card = account.card(guid);
	if (!card || card->level >= account.level)
		return guest.say("伙伴等级不能超过百工坊等级");
	auto price = [&] {
		int each = partnerPrice(card->level);
		return Price{{Soul, 0, each}, {Silver, 0, each}};
	};
	if (!guest.pay(price()))
		return;
	do
		card->level++;
	while (--levels > 0 && card->level < account.level && account.pay(price()));
}

static void showAdvance(Guest &guest, int guid)
{
	const Account &account = *guest.account;
	const Card *card = guest.account->card(guid);
	if (!card)
		return guest.say("没有这位伙伴");
	Price price = priceOfAdvance(*card);
	const Reward &silver = price[0], &pills = price[1];
	int copies = price.size() > 2 ? price[2].count : 0;
	guest.tell(REC_PLAYER, S_PLAYER_CARD_ADVANCED,
			   ByteWriter()
				   .i(silver.count)
				   .i(pills.id)
				   .i(pills.count)
				   .i(account.held(ItemReward, pills.id))
				   .i(copies)
				   .i(card->dataId)
				   .i(account.held(CardReward, card->dataId)));
}

static void advance(Guest &guest, int guid)
{
	Account &account = *guest.account;
	const Card *card = account.card(guid);
	if (!card || card->advance >= highestAdvance)
		return guest.say("已经升到最高段");
	if (!guest.pay(priceOfAdvance(*card)))
		return;
	account.card(guid)->advance++; // a copy that was given for it has left the list
	tellChanges(guest);
	showAdvance(guest, guid);
}

static const Answers players = {
	{SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, changeFighter},
	{SEND_PLAYER, C_PLAYER_CHANGE_FIGHTERINDEX, changeOrder},
	{SEND_PLAYER, C_PLAYER_VIEW_COOCHANGE, viewBondChange},
	{SEND_PLAYER, C_PLAYER_CARD_LEVELUP, [](Guest &guest, int guid) { raiseLevel(guest, guid, 1); }},
	{SEND_PLAYER, C_PLAYER_CARD_LEVEL_5UP, [](Guest &guest, int guid) { raiseLevel(guest, guid, 5); }},
	{SEND_PLAYER, C_PLAYER_CARD_ADVANCED, showAdvance},
	{SEND_PLAYER, C_PLAYER_CARD_GRADE_UP, advance},
};
