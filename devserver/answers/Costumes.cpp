#include "answers/Answers.h"

#include "Game/tables/Tables.h"
#include "message/ids/Equip.h"
#include "platform/base/Clock.h"

#include <algorithm>

using namespace devserver;

static bool isOver(const Costume &costume) { return costume.until >= 0 && costume.until <= Clock::wallSeconds(); }

static Costume *owned(Account &account, int id)
{
	auto found = std::ranges::find(account.costumes, id, &Costume::dataId);
	return found == account.costumes.end() ? nullptr : &*found;
}

// The costume, if it is cut for that card.
static const FashionCfg *cutFor(const Card *card, int id)
{
	const FashionCfg *costume = getFashionCfg(id);
	return card && costume && costume->cardid == card->dataId ? costume : nullptr;
}

// 0 is the partner's own look.
static void wear(Guest &guest, int guid, int id)
{
	Card *card = guest.account->card(guid);
	const Costume *costume = owned(*guest.account, id);
	if (!card || (id != 0 && (!cutFor(card, id) || !costume || isOver(*costume))))
		return guest.say("这件衣裳现在穿不上");
	card->costume = id;
}

// For ever, and worn at once. Who has it for some days may keep it that way, too.
static void buy(Guest &guest, int guid, int id)
{
	Account &account = *guest.account;
	Card *card = account.card(guid);
	const FashionCfg *costume = cutFor(card, id);
	if (!costume)
		return guest.say("这件衣裳现在穿不上");
	Costume *known = owned(account, id);
	if (known && known->until < 0)
		return guest.say("这件时装已经永久拥有");
	if (!guest.pay({{Gold, 0, costume->cost}}))
		return;
	if (known)
		known->until = -1;
	else
		account.grant({{CostumeReward, id, 1}});
	card->costume = id;
}

// Whoever wears a costume whose time is over has his own clothes on again.
static const EverySecond wardrobe{[](World &world) {
	for (auto &[name, account] : world.accounts)
		for (const Costume &costume : account->costumes) {
			auto wearer = std::ranges::find(account->cards, costume.dataId, &Card::costume);
			if (!isOver(costume) || wearer == account->cards.end())
				continue;
			wearer->costume = 0;
			world.changed = true;
			if (auto guest = world.online.find(account->id); guest != world.online.end())
				tellChanges(*guest->second);
		}
}};

static const Answers costumes = {
	{SEND_EQUIP, C_CARD_USE_FASHION, wear},
	{SEND_EQUIP, C_CARD_BUY_FASHION, buy},
};
