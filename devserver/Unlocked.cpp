/*
 * Fills an account for trying out screens: level and purse first, then cards, things, room in the
 * bags, cleared stages, friends and mail. Cards, gear and treasures are granted from the tables
 * and then changed in place in the account's lists, so the code leans on the order in which grants
 * land there. The mails come after the team and its gear, because they link to a battle in which
 * this account's line-up really fights.
 */
#include "Unlocked.h"

#include "Events.h"
#include "Friends.h"
#include "Mail.h"
#include "Neighbour.h"
#include "Reports.h"

#include "Game/tables/Tables.h"
#include "message/FightSession.h"

using namespace devserver;

// Cards of the best grades lead the team.
static void gatherCards(Account &account)
{
	constexpr int firstEnemy = 19000; // nobody recruits them
	std::vector<const CardCfg *> known;
	for (const CardCfg &card : tables().all<CardCfg>())
		if (card.id < firstEnemy)
			known.push_back(&card);
	// Stable, so cards of equal quality keep the order of the table and the same team comes out
	// each time.
	std::ranges::stable_sort(known, std::greater(), [](const CardCfg *card) { return card->quality; });
	// Old cards go first, so that the indexes below count the new ones from the best down. They
	// reach 39, so the table must have at least 40 cards below firstEnemy.
	account.cards.clear();
	for (const CardCfg *card : known)
		account.grant({{CardReward, card->id, 1}});
	for (size_t place = 0; place < 12; place++) {
		Card &card = account.cards[place];
		card.slot = int(place);
		card.level = place < 6 ? 60 : 40;
		card.advance = place < 6 ? 6 : 3;
	}
	for (size_t place = 0; place < 6; place++)
		account.order[place] = account.cards[place].guid;

	// Some to level, and some to give away.
	for (size_t n = 12; n < 40; n++)
		account.cards[n].level = 20;
	for (const CardCfg *card : known)
		if (card->quality <= Quality_A)
			account.grant({{CardReward, card->id, 1}});
}

// The best of each kind go to the team, in the order of its places.
static void dress(auto &things, auto kindOf)
{
	// Counts the places given out for each kind, from 0. The walk starts at the end of the list,
	// so what was granted last counts as best: of eight weapons the last gets slot 0, the third
	// slot 5, and the first two stay unworn.
	std::map<int, int> worn;
	for (auto thing = things.rbegin(); thing != things.rend(); ++thing)
		if (int &slot = worn[kindOf(*thing)]; slot < 6) {
			thing->ownerSlot = slot++;
			thing->level = 50;
		}
}

static void gatherThings(Account &account)
{
	for (const GearCfg &gear : tables().all<GearCfg>())
		account.grant({{GearReward, gear.id, 3}});
	dress(account.gears, [](const Gear &gear) { return gear.kind(); });
	// Worn pieces among them stay at 50.
	for (size_t n = 0; n < account.gears.size(); n += 7) // some that a rebirth is worth for
		account.gears[n].level = std::max(account.gears[n].level, 20);
	// Needs the final levels: a piece of level 50 has 49 steps paid for, one of level 1 none.
	for (Gear &gear : account.gears)
		for (int level = 1; level < gear.level; level++)
			gear.spent += gearPrice(level, getGearCfg(gear.dataId)->quality);

	for (const TreasureCfg &treasure : tables().all<TreasureCfg>())
		account.grant({{TreasureReward, treasure.id, 3}});
	auto place = [](const Treasure &treasure) { return getTreasureCfg(treasure.dataId)->posType; };
	dress(account.treasures, place);
	// dress has given slots to crystals as well, and level 50 to whatever it placed; both are
	// corrected here.
	for (Treasure &treasure : account.treasures)
		if (treasure.ownerSlot >= 0 && place(treasure) > 5) { // crystals are used up, not worn
			treasure.ownerSlot = -1;
			treasure.level = 1;
		} else if (treasure.ownerSlot >= 0) {
			treasure.level = 30;
			treasure.refined = 3;
		}

	for (const JewCfg &jewel : tables().all<JewCfg>())
		account.grant({{JewelReward, jewel.id, jewel.level <= 3 ? 5 : 1}});
	for (Jewel &jewel : account.jewels) // one of each kind on the first two partners
		if (int level = jewel.dataId % 100; level == 5 || level == 6) {
			// An id ending in 306 means level 6 and goes to slot 0, place 2; one ending in 205
			// goes to slot 1, place 1.
			jewel.ownerSlot = 6 - level;
			jewel.place = jewel.dataId / 100 % 10 - 1;
		}

	for (const ItemCfg &item : tables().all<ItemCfg>())
		account.give(item.id, 999);
	for (const PieceCfg &piece : tables().all<PieceCfg>())
		account.grant({{PieceReward, piece.id, piece.id % 3 == 0 ? 3 : 40}});
	for (const FashionCfg &costume : tables().all<FashionCfg>())
		account.grant({{CostumeReward, costume.id, 1}});
}

// Some friends, and a mail of each kind.
static void meetPeople(World &world, Account &account)
{
	circleOf(account).friends = {101, 105, 128, 138, 147, 152, 160};
	circleOf(account).gifts = {152, 147, 101};
	const std::map<std::string, std::string> words = {
		{"place", "第三条街"}, {"stall", "豪华摊位"}, {"silver", "8800"}, {"rank", "27"},
		{"score", "12"},	   {"thing", "左门碎片"}, {"aid", "一窗灯"}};
	int sender = 101;
	// Number 116 must be among the people of the world.
	const Person &rival = *world.person(116);
	int battle = keepReport(world, fight(lineUp(world, rival), {lineUp(world, account)}),
							{.kind = FIGHT_TYPE_PVP, .other = account.roleName, .own = rival.name});
	const std::vector<std::pair<int, std::string>> kinds = {{MAIL_DEAL_GO_BEACH, "stall_lost"},
															{MAIL_DEAL_BEACH, "stall_held"},
															{MAIL_DEAL_BEACH_FIGHT_BACK, "assistant_lost"},
															{MAIL_DEAL_GO_FORCE, "lost"},
															{MAIL_DEAL_GO_GRAB, "lost"},
															{MAIL_DEAL_REPLY, "125"},
															{MAIL_DEAL_NONE, "arena_pay"},
															{MAIL_DEAL_HAS_REJECT, "refused"},
															{MAIL_DEAL_HAS_AGREE, "agreed"},
															{MAIL_DEAL_GO_MATCH, "lost"},
															{MAIL_DEAL_YES_NO, "asks"}};
	for (const auto &[mode, occasion] : kinds) {
		Letter letter{mode, occasion, words};
		// Each letter gets a sender of its own: 105 for the first, 145 for the eleventh.
		letter.from = letter.rival = sender += 4;
		letter.battle = battle;
		letter.words["who"] = nameOf(world, letter.from);
		sendMail(world, account.id, letter);
	}
}

void devserver::unlock(World &world, Account &account)
{
	account.level = 80;
	account.silver = account.soul = 88'888'888;
	account.gold = account.honour = account.magatama = 888'888;
	account.familyCoins = account.peakCoins = account.peakPoints = 88'888;
	account.vipLevel = 8;
	gatherCards(account);
	gatherThings(account);
	for (int bag = 1; bag <= 8; bag++)
		account.capacity[bag] = 1900;
	// Stages count from 1, but progress from 0. The first number without a stage ends the chapter.
	for (const FuBenCfg &chapter : tables().all<FuBenCfg>())
		for (int stage = 1; chapter.stage(stage); stage++)
			account.progress[chapter.id][size_t(stage) - 1] = Cleared;
	meetPeople(world, account);
	merchantsDay(account) = std::numeric_limits<int64_t>::max(); // nobody stands in the way of a screen
}
