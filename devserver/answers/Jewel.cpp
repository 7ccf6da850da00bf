#include "answers/Answers.h"

#include "Game/Cons/Levels.h"
#include "Game/tables/Tables.h"
#include "message/ids/Jewel.h"

#include <algorithm>

using namespace devserver;

// ---- wearing ----

static int kindOf(const Jewel &jewel) { return jewel.dataId / 100; }
static int levelOf(const Jewel &jewel) { return jewel.dataId % 100; }

static bool isOpen(const Account &account, int place)
{
	return place >= 0 && place < int(openJewelLevel.size()) && account.level >= openJewelLevel[size_t(place)];
}

static void wear(Jewel &jewel, int slot, int place) { jewel.ownerSlot = slot, jewel.place = place; }

// Puts a jewel in a place on the card there; the one before goes back into the bag. A card wears one of each kind.
static void putOn(Guest &guest, int slot, int guid, int place)
{
	Account &account = *guest.account;
	Jewel *chosen = account.jewel(guid);
	if (!chosen || slot < 0 || slot > 5 || !account.cardAt(slot) || !isOpen(account, place))
		return guest.say("这里不能镶嵌");
	for (const Jewel &worn : account.jewels)
		if (worn.ownerSlot == slot && worn.place != place && worn.guid != guid && kindOf(worn) == kindOf(*chosen))
			return guest.say("已装备了同种类的宝石");
	for (Jewel &worn : account.jewels)
		if (worn.ownerSlot == slot && worn.place == place)
			wear(worn, -1, -1);
	wear(*chosen, slot, place);
}

static void takeOff(Guest &guest, int guid)
{
	Jewel *jewel = guest.account->jewel(guid);
	if (!jewel)
		return guest.say("没有这颗宝石");
	wear(*jewel, -1, -1);
}

// Fills every open place on the card with the best that is to spare, best kinds first.
static void putOnBest(Guest &guest, int slot)
{
	Account &account = *guest.account;
	if (slot < 0 || slot > 5 || !account.cardAt(slot))
		return guest.say("这里不能镶嵌");
	std::map<int, Jewel *> best; // by kind; what is worn already stays unless something better is there
	for (Jewel &jewel : account.jewels) {
		if (jewel.ownerSlot >= 0 && jewel.ownerSlot != slot)
			continue;
		Jewel *&known = best[kindOf(jewel)];
		if (!known || std::pair(levelOf(jewel), jewel.ownerSlot) > std::pair(levelOf(*known), known->ownerSlot))
			known = &jewel;
	}
	if (best.empty())
		return guest.say("没有多余的宝石");
	std::vector<Jewel *> chosen;
	for (auto &[kind, jewel] : best)
		chosen.push_back(jewel);
	std::ranges::stable_sort(chosen, std::greater(), [](const Jewel *jewel) { return levelOf(*jewel); });
	for (Jewel &worn : account.jewels)
		if (worn.ownerSlot == slot)
			wear(worn, -1, -1);
	for (int place = 0; place < int(chosen.size()) && isOpen(account, place); place++)
		wear(*chosen[size_t(place)], slot, place);
}

// ---- three make one ----

// What a jewel grows into and what that takes beside itself; nothing at the highest level that can be made.
static const JewCfg *growing(int dataId)
{
	const JewCfg *jewel = getJewCfg(dataId);
	return jewel && jewel->level < jewel->maxlv ? jewel : nullptr;
}

// The jewel itself grows, also on its wearer; the others come out of the bag.
static void compose(Guest &guest, int guid)
{
	Account &account = *guest.account;
	const Jewel *jewel = account.jewel(guid);
	const JewCfg *record = jewel ? growing(jewel->dataId) : nullptr;
	if (!record)
		return guest.say("这颗宝石不能再合成了");
	const Jewel before = *jewel;
	auto others = [&](const Jewel &other) {
		return other.guid != guid && other.dataId == before.dataId && other.ownerSlot < 0;
	};
	int needed = record->mix_num - 1;
	if (std::ranges::count_if(account.jewels, others) < needed)
		return guest.say("宝石不足");
	if (!guest.pay({{Silver, 0, record->price}}))
		return;
	std::erase_if(account.jewels, [&](const Jewel &other) { return others(other) && needed-- > 0; });
	account.jewel(guid)->dataId = record->mix_id;
	tellChanges(guest);
	guest.tell(REC_JEWEL, S_JEW_COMPOSE, ByteWriter().i(guid).i(record->mix_id).i(before.ownerSlot).i(before.place));
}

static void composeSpare(Guest &guest, int dataId)
{
	const JewCfg *record = growing(dataId);
	if (!record)
		return guest.say("这种宝石不能再合成了");
	if (!guest.pay({{JewelReward, dataId, record->mix_num}, {Silver, 0, record->price}}))
		return;
	guest.account->grant({{JewelReward, record->mix_id, 1}});
	tellChanges(guest);
	guest.tell(REC_JEWEL, S_JEW_GROUPCOMPOSE, ByteWriter().i(1));
}

static const Answers jewels = {
	{SEND_JEWEL, C_JEW_PUTON, putOn},
	{SEND_JEWEL, C_JEW_TAKEOFF, takeOff},
	{SEND_JEWEL, C_JEW_ONEKEY_TAKEON, putOnBest},
	{SEND_JEWEL, C_JEW_COMPOSE, compose},
	{SEND_JEWEL, C_JEW_GROUPCOMPOSE, composeSpare},
};
