#include "answers/Answers.h"
#include "News.h"

#include "Game/Cons/Levels.h"

#include <algorithm>

using namespace devserver;

// Whether the player's level has opened a place of the line-up.
static bool isOpen(const Account &account, int slot)
{
	return slot >= 0 && slot < 12 && account.level >= (slot < 6 ? openOpsLevel[slot] : openAssistLevel[slot - 6]);
}

// Puts a card in a place of the line-up, or empties the place. A card that already has another place changes over.
static void changeFighter(Guest &guest, ByteReader &in)
{
	int guid = in.i(), slot = in.i();
	if (!in.ok())
		return;
	Account &account = *guest.account;
	Card *card = account.card(guid);
	if (!isOpen(account, slot) || (guid != -1 && !card))
		return guest.say("这里不能上阵");
	auto before = std::ranges::find(account.cards, slot, &Card::slot);
	Card *leaving = before == account.cards.end() ? nullptr : &*before;
	bool last =
		std::ranges::count_if(account.cards, [](const Card &each) { return each.slot >= 0 && each.slot < 6; }) == 1;
	if (!card && leaving && slot < 6 && last)
		return guest.say("至少要留一位伙伴");

	std::vector<Card> changed;
	int free = card ? card->slot : -1;
	if (leaving && leaving != card) {
		leaving->slot = free;
		changed.push_back(*leaving);
	}
	if (card) {
		card->slot = slot;
		changed.push_back(*card);
	}

	// Who is in the team has a place on the field.
	for (int &place : account.order)
		if (Card *there = account.card(place); !there || there->slot < 0 || there->slot > 5)
			place = -1;
	for (const Card &each : account.cards)
		if (each.slot >= 0 && each.slot < 6 && std::ranges::find(account.order, each.guid) == account.order.end())
			*std::ranges::find(account.order, -1) = each.guid;
	tellOrder(guest);
	tellPurse(guest);
	tellTeam(guest, changed);
}

// Takes the order on the field as the player arranged it, if it holds the same cards. Nobody waits for an answer.
static void changeOrder(Guest &guest, ByteReader &in)
{
	std::array<int, 6> order;
	for (int &guid : order)
		guid = in.i();
	auto &known = guest.account->order;
	if (in.ok() && std::is_permutation(order.begin(), order.end(), known.begin()))
		known = order;
}

// Raises a card by so many levels, as far as the player's own level and his purse reach. A level costs as much silver
// as soul.
static void raiseLevel(Guest &guest, ByteReader &in, int levels)
{
	int guid = in.i();
	if (!in.ok())
		return;
	Account &account = *guest.account;
	Card *card = account.card(guid);
	if (!card || card->level >= account.level)
		return guest.say("伙伴等级不能超过百工坊等级");
	int before = card->level;
	for (; levels > 0 && card->level < account.level; levels--) {
		int price = partnerPrice(card->level);
		if (account.soul < price || account.silver < price)
			break;
		account.soul -= price;
		account.silver -= price;
		card->level++;
	}
	if (card->level == before)
		return guest.say("侍魂或银币不足");
	tellPurse(guest);
	tellCard(guest, *card);
}

// Advancing a card takes silver and pills.
constexpr int pill = 1104001;
static int pillsFor(const Card &card) { return pillsToAdvance(card.advance); }
static int silverFor(const Card &card) { return silverToAdvance(card.advance); }

static void showAdvance(Guest &guest, ByteReader &in)
{
	int guid = in.i();
	if (!in.ok())
		return;
	const Card *card = guest.account->card(guid);
	if (!card)
		return guest.say("没有这位伙伴");
	guest.tell(REC_PLAYER, S_PLAYER_CARD_ADVANCED,
			   ByteWriter()
				   .i(silverFor(*card))
				   .i(pill)
				   .i(pillsFor(*card))
				   .i(guest.account->held(pill))
				   .i(0)
				   .i(card->dataId)
				   .i(0));
}

static void advance(Guest &guest, ByteReader &in)
{
	int guid = in.i();
	if (!in.ok())
		return;
	Account &account = *guest.account;
	Card *card = account.card(guid);
	if (!card || card->advance >= highestAdvance)
		return guest.say("已经升到最高段");
	if (account.silver < silverFor(*card) || account.held(pill) < pillsFor(*card))
		return guest.say("材料不足");
	account.silver -= silverFor(*card);
	account.give(pill, -pillsFor(*card));
	card->advance++;
	tellPurse(guest);
	tellItems(guest, {*std::ranges::find(account.items, pill, &Stack::dataId)});
	std::erase_if(account.items, [](const Stack &stack) { return stack.count <= 0; });
	tellCard(guest, *card);
	ByteReader again(ByteWriter().i(guid).bytes);
	showAdvance(guest, again);
}

Answers devserver::playerAnswers()
{
	return {
		{C_PLAYER_CHANGE_FIGHTER, changeFighter},
		{C_PLAYER_CHANGE_FIGHTERINDEX, changeOrder},
		{C_PLAYER_CARD_LEVELUP, [](Guest &guest, ByteReader &in) { raiseLevel(guest, in, 1); }},
		{C_PLAYER_CARD_LEVEL_5UP, [](Guest &guest, ByteReader &in) { raiseLevel(guest, in, 5); }},
		{C_PLAYER_CARD_ADVANCED, showAdvance},
		{C_PLAYER_CARD_GRADE_UP, advance},
		{C_PLAYER_GUIDBACK, [](Guest &, ByteReader &in) { in.i(); }}, // a guide was seen; no answer expected
	};
}
