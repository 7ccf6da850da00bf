#include "News.h"

#include <ctime>

using namespace devserver;

static void writeList(ByteWriter &out, const auto &entries, auto writeOne)
{
	out.i(std::ssize(entries));
	for (const auto &entry : entries)
		writeOne(out, entry);
}

static int capacityOf(const Account &account, int bag)
{
	auto grown = account.capacity.find(bag);
	return 100 + (grown == account.capacity.end() ? 0 : grown->second);
}

// The values that follow the card's own are those after its next advance.
static auto writeCard(const Guest &guest)
{
	return [&guest](ByteWriter &out, const Card &card) {
		Card advanced = card;
		advanced.advance++;
		Stats now = guest.world.statsOf(*guest.account, card), next = guest.world.statsOf(*guest.account, advanced);
		out.i(card.guid).i(card.dataId).i(0).i(card.level).h(card.slot).i(now.hp).i(now.att).i(now.def);
		for (int bond = 0; bond < 6; bond++)
			out.b(0);
		out.h(0).i(partnerPrice(card.level)).i(0).i(card.advance).i(next.hp).i(next.att).i(next.def);
		for (int art = 0; art < 3; art++)
			out.i(1);
	};
}

// All three values travel, in the order of the gear's table: the client reads their growth beside them.
static auto writeGear(const World &world)
{
	return [&world](ByteWriter &out, const Gear &gear) {
		Stats adds = world.statsOf(gear);
		out.i(gear.dataId).i(gear.guid).i(gear.level).i(gear.ownerSlot).i(100 * gear.level);
		out.i(3).i(1).i(adds.hp).i(2).i(adds.att).i(3).i(adds.def);
		for (int set = 0; set < 4; set++)
			out.b(0);
	};
}

// A stack without anything in it is gone.
static void writeStack(ByteWriter &out, const Stack &stack)
{
	out.i(stack.count > 0 ? stack.dataId : -1).i(stack.guid);
	if (stack.count > 0)
		out.i(stack.count);
}

ByteWriter &devserver::write(ByteWriter &out, const Reward &reward)
{
	return out.i(reward.kind).i(reward.id).i(reward.count);
}

void devserver::grant(Account &account, const Rewards &rewards)
{
	for (const auto &[kind, id, count] : rewards)
		switch (kind) {
		case Silver:
			account.silver += count;
			break;
		case Gold:
			account.gold += count;
			break;
		case Soul:
			account.soul += count;
			break;
		case Stamina:
			account.stamina.value += count;
			break;
		case Energy:
			account.energy.value += count;
			break;
		case CardReward:
			account.cards.push_back({++account.lastGuid, id});
			break;
		case GearReward:
			account.gears.push_back({++account.lastGuid, id});
			break;
		case ItemReward:
			account.give(id, count);
			break;
		}
}

void devserver::tellLogin(Guest &guest)
{
	const Account &account = *guest.account;
	int role = account.roleName.empty() ? -1 : 0;
	guest.tell(REC_LOGIN, S_LOGIN_LOGININFO,
			   ByteWriter().i(account.id).s(account.name).s(account.roleName).i(role).s("dev").s("dev"));
}

void devserver::tellEverything(Guest &guest)
{
	const Account &account = *guest.account;
	tellLevel(guest);
	tellPurse(guest);
	tellMeters(guest);

	ByteWriter cards, progress;
	writeList(cards, account.cards, writeCard(guest));
	guest.tell(REC_PLAYER, S_PLAYER_ALLCARDINFO, cards);
	tellOrder(guest);
	tellCapacity(guest, CardBag);
	tellItems(guest, account.items);
	tellGears(guest, account.gears);
	for (int bag : {TreasureBag, JewelBag, SoulStoneBag, GearPieceBag, TreasurePieceBag})
		tellCapacity(guest, bag);
	guest.tell(REC_EQUIP, S_ALLFASHION_INFO, ByteWriter().i(0));

	writeList(progress, account.progress, [](ByteWriter &out, auto &chapter) {
		out.i(chapter.first);
		for (uint8_t state : chapter.second)
			out.b(state);
	});
	guest.tell(REC_PLAYER, S_PLAYER_CHPTER_SAVE, progress);
	guest.tell(REC_PLAYER, S_PLAYER_CORE_CARD, ByteWriter().i(account.cards.front().dataId));

	guest.tell(REC_GIFT, S_ALL_RED_DOT, ByteWriter().i(0));
	guest.tell(REC_GIFT, S_GIFT_ONLINE_GETSTATE, ByteWriter().i(-1));
	guest.tell(REC_CHONGZHI, S_VIPFIRST_BUTTON, ByteWriter().i(0).i(0));
	guest.tell(REC_GIFT, S_STA_REPORT, ByteWriter().i(0).i(0));
	guest.tell(REC_UI, S_MSG_CHATSYSTEM,
			   ByteWriter().i(1).s("百工坊开门啦").s("灯墙擦过了，粥在灶上。今天从门口第一盏灯点起吧！"));
	guest.tell(REC_UI, S_MSG_CHATSYSTEM_NEW, ByteWriter().i(1).s("码头风大，提灯的朋友请走里侧。"));
}

void devserver::tellLevel(Guest &guest)
{
	const Account &account = *guest.account;
	guest.tell(REC_PLAYER, S_PLAYER_EXPANDLEVEL, ByteWriter().i(account.exp).i(account.level).i(account.maxExp()));
}

void devserver::tellPurse(Guest &guest)
{
	const Account &account = *guest.account;
	int power = 0;
	for (const Card &card : account.cards)
		if (card.slot >= 0 && card.slot < 6) {
			Stats stats = guest.world.statsOf(account, card);
			power += stats.hp / 5 + stats.att + stats.def;
		}
	for (auto [command, value] : {std::pair(S_GOLD_UPDATA, account.silver),
								  {S_PGOLD_UPDATA, account.gold},
								  {S_PRES_UPDATA, 0},
								  {S_SOULP_UPDATA, 0},
								  {S_EXPP_UPDATA, account.soul},
								  {S_BP_UPDATA, power},
								  {S_FAMILY_UPDATA, 0}})
		guest.tell(REC_MONEY, command, ByteWriter().i(value));
	guest.tell(REC_MONEY, S_EXP_UPDATA, ByteWriter().i(0).i(100)); // the VIP level
}

void devserver::tellMeters(Guest &guest)
{
	int64_t now = std::time(nullptr);
	for (auto [command, meter] :
		 {std::pair(S_STM_UPDATA, &guest.account->stamina), {S_ENY_UPDATA, &guest.account->energy}}) {
		meter->refill(now);
		guest.tell(REC_MONEY, command,
				   ByteWriter().i(meter->value).i(meter->max).i(meter->toNext(now)).i(meter->toFull(now)));
	}
}

void devserver::tellOrder(Guest &guest)
{
	ByteWriter body;
	for (int guid : guest.account->order)
		body.i(guid);
	guest.tell(REC_PLAYER, S_PLAYER_FIGHTINDEXINFO, body);
}

void devserver::tellCard(Guest &guest, const Card &card)
{
	ByteWriter body;
	writeCard(guest)(body, card);
	guest.tell(REC_PLAYER, S_PLAYER_ADDCARD, body);
}

void devserver::tellTeam(Guest &guest, const std::vector<Card> &changed)
{
	ByteWriter body;
	writeList(body, changed, writeCard(guest));
	guest.tell(REC_PLAYER, S_PLAYER_UPDATE_TEAM, body);
}

void devserver::tellItems(Guest &guest, const std::vector<Stack> &changed)
{
	ByteWriter body;
	body.i(ItemBag).i(capacityOf(*guest.account, ItemBag));
	writeList(body, changed, writeStack);
	guest.tell(REC_EQUIP, S_PACKAGE_UPDATA, body);
}

void devserver::tellGears(Guest &guest, const std::vector<Gear> &changed)
{
	ByteWriter body;
	body.i(GearBag).i(capacityOf(*guest.account, GearBag));
	writeList(body, changed, writeGear(guest.world));
	guest.tell(REC_EQUIP, S_PACKAGE_UPDATA, body);
}

void devserver::tellCapacity(Guest &guest, int bag)
{
	int capacity = capacityOf(*guest.account, bag);
	if (bag == CardBag)
		guest.tell(REC_EQUIP, S_CARD_MAX_NUM, ByteWriter().i(capacity));
	else
		guest.tell(REC_EQUIP, S_PACKAGE_UPDATA, ByteWriter().i(bag).i(capacity).i(0));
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
	writeList(body, rewards, write);
	guest.tell(REC_UI, S_REWARD_LIST, body);
}
