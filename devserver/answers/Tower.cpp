/*
 * Runs the climb up the tower: fights, the timed sweep of floors cleared before, resets, bought
 * attempts and the lists. The state is the account's TowerClimb. A sweep has no timer: sweep()
 * works out from the clock what was cleared since, so the handlers that show or change the climb
 * call it before they decide anything, and tellTower then sends the new state. Floors are gained
 * through clearFloor alone, for fights, sweeps and paid completion alike.
 */
#include "answers/Tower.h"

#include "answers/Answers.h"
#include "Battle.h"
#include "Chat.h"
#include "Families.h"
#include "Neighbour.h"
#include "Privileges.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Tower.h"
#include "platform/base/Clock.h"

#include <algorithm>

using namespace devserver;

// ---- who is where ----

constexpr int attemptsPerFloor = 2, freeResets = 2, secondsPerSweptFloor = 20;

// An account's way up. Floors count from 0.
struct TowerClimb
{
	int floor = 0;			// where he stands; `towerFloors` when all are cleared
	int best = 0;			// how many he has ever cleared
	int defeats = 0;		// on this floor
	int64_t sweptFrom = 0;	// when the floor that is being swept was begun; 0 none is
	int64_t defeatsDay = 0; // the next day forgets them

	bool finished() const { return floor >= towerFloors; }
	// Even when all floors are cleared this is the last floor and not beyond it, so sweeping and
	// paid completion stop there, and that one must be fought for again.
	int reached() const { return std::min(best, towerFloors - 1); }

	KEPT(TowerClimb, floor, best, defeats, sweptFrom, defeatsDay)
};

static TowerClimb &climbOf(Account &account) { return account.own<TowerClimb>("tower"); }

// The people have climbed as high as their strength takes them.
int devserver::towerFloorsOf(World &world, int player)
{
	if (auto account = accountOf(world, player))
		return climbOf(*account).best;
	const Person *person = world.person(player);
	if (!person || person->level < 40)
		return 0;
	int zeal = person->temper == Temper::Climber ? 4 : person->temper == Temper::Idler ? -6 : 0;
	// A climber of level 50 comes to 50 - 37 + 4 = 17 floors, an idler to 7; an idler of level 40
	// would get -3, which becomes 0.
	return std::clamp(person->level - 37 + zeal, 0, towerFloors);
}

// ---- what a floor is ----

static const CardCfg &cardOnFloor(int floor, int place)
{
	static const std::vector<const CardCfg *> known = [] {
		std::vector<const CardCfg *> good;
		for (const CardCfg &card : tables().all<CardCfg>())
			if (card.quality >= Quality_A)
				good.push_back(&card);
		return good;
	}();
	// The choice is fixed by floor and place, so the guard whom the client was shown is the one
	// whom climbOn expects. With 20 cards, place 2 on floor 3 takes card (21 + 10) % 20 = 11.
	return known.empty() ? recordOrEmpty<CardCfg>(0) : *known[size_t(floor * 7 + place * 5) % known.size()];
}

// The floor's guard stands in front of his helpers.
static Side guardsOf(const World &world, int floor)
{
	Side side;
	Stats stats = towerFighter(floor + 1);
	static constexpr int places[towerFighters] = {1, 0, 2, 4, 3, 5};
	for (int k = 0; k < towerFighters; k++)
		side.push_back(fighter(world, places[k], cardOnFloor(floor, k).id, {stats}));
	return side;
}

// Every fifth floor, and the one that follows two others, must be won in time.
static int roundsOn(int floor) { return floor % 5 == 4 ? 10 : floor % 5 == 2 ? 15 : 20; }

static std::string conditionOf(int floor)
{
	int rounds = roundsOn(floor);
	return rounds < 20 ? "在" + std::to_string(rounds) + "个回合内打赢" : "打赢就行，茶已经沏上了";
}

static Rewards rewardsOf(int floor)
{
	Rewards rewards;
	// Floors 2, 8 and 14 hold ring essence, floors 5, 11 and 17 amulet essence, since a step of
	// three turns even into odd.
	if (floor % 3 == 2)
		rewards.push_back({ItemReward, floor % 2 ? amuletEssence : ringEssence, 1});
	rewards.push_back({Silver, 0, towerSilver(floor + 1)});
	return rewards;
}

// Only who comes up for the first time finds the chest.
static Rewards chestOn(int floor) { return floor % 5 == 4 ? Rewards{{Gold, 0, goldOfTowerChest}} : Rewards(); }

// ---- the sweep ----

// Clears the floor, and gives what it holds.
static void clearFloor(Account &account)
{
	TowerClimb &climb = climbOf(account);
	account.grant(rewardsOf(climb.floor));
	// The chest is decided before best is raised below; afterwards no floor would count as new. A
	// reset leaves best alone, so a chest comes once.
	if (climb.floor >= climb.best)
		account.grant(chestOn(climb.floor));
	climb.floor++;
	climb.best = std::max(climb.best, climb.floor);
	climb.defeats = 0;
}

// What was swept since somebody last looked; the brooms stop below the highest floor that was reached.
static void sweep(Account &account)
{
	TowerClimb &climb = climbOf(account);
	int64_t now = Clock::wallSeconds();
	while (climb.sweptFrom > 0 && climb.floor < climb.reached() && climb.sweptFrom + secondsPerSweptFloor <= now) {
		clearFloor(account);
		// Moves on by whole floors, not to now, so the floor just begun keeps its seconds: begun
		// at 100 and looked at by 150, two floors are cleared and 140 is the new start.
		climb.sweptFrom += secondsPerSweptFloor;
	}
	if (climb.floor >= climb.reached())
		climb.sweptFrom = 0;
	if (std::exchange(climb.defeatsDay, Clock::localDay()) != climb.defeatsDay)
		climb.defeats = 0;
}

// ---- what the client is told ----

int devserver::towerResetsLeft(Account &account) { return std::max(0, freeResets - account.today["tower resets"]); }

static int resetPrice(Account &account)
{
	// Up to 2 resets today the factor is 1, so the first paid one costs the plain price; after 3
	// resets it is 2, after 4 it is 3.
	return goldForReset * std::max(1, account.today["tower resets"] - freeResets + 1);
}

static void tellTower(Guest &guest, int command = S_TOWER_UI)
{
	Account &account = *guest.account;
	const TowerClimb &climb = climbOf(account);
	ByteWriter body;
	body.i(climb.finished());
	if (!climb.finished()) {
		const CardCfg &guard = cardOnFloor(climb.floor, 0);
		body.i(climb.floor).i(std::max(climb.floor, climb.reached())).i(guard.id).s(guard.name);
		body.s(conditionOf(climb.floor)).i(attemptsPerFloor - climb.defeats);
	}
	body.i(towerResetsLeft(account));
	if (!climb.finished()) {
		write(body, rewardsOf(climb.floor));
		Rewards chest = climb.floor >= climb.best ? chestOn(climb.floor) : Rewards();
		body.i(!chest.empty());
		if (!chest.empty())
			write(body, chest);
		int64_t next = 0, all = 0;
		if (climb.sweptFrom > 0) {
			next = climb.sweptFrom + secondsPerSweptFloor - Clock::wallSeconds();
			// With 10 seconds left on floor 5 and 8 reached, floors 6 and 7 follow at 20 seconds
			// each: 10 + 2 * 20 = 50. Callers sweep first, or next could fall below 0.
			all = next + int64_t(climb.reached() - climb.floor - 1) * secondsPerSweptFloor;
		}
		body.i(climb.sweptFrom > 0 ? 2 : 1).i(next).i(all).i(std::max(0, account.today["tower resets"] - freeResets));
	}
	body.i(resetPrice(account));
	guest.tell(REC_TOWER, command, body);
}

static void show(Guest &guest)
{
	constexpr int opens = 40;
	if (guest.account->level < opens)
		return guest.say("需40级开启，挑战层数越高可获得的奖励就越多");
	sweep(*guest.account);
	tellTower(guest);
}

// The sweep has reached the next floor, by the client's clock.
static void showNextFloor(Guest &guest)
{
	const TowerClimb &climb = climbOf(*guest.account);
	// Copied, because climb refers to the account's own state and moves along with the sweep. If
	// the client's clock was early, nothing has changed and it gets the plain state.
	int before = climb.floor;
	sweep(*guest.account);
	tellTower(guest, climb.floor > before ? S_TOWER_NEWFLOOR : S_TOWER_UI);
}

// ---- climbing ----

static void climbOn(Guest &guest, int guard)
{
	Account &account = *guest.account;
	TowerClimb &climb = climbOf(account);
	sweep(account);
	// The client names the guard it saw. If the climb has moved on to another one since, the
	// player is told where he stands instead of fighting somebody unexpected.
	if (climb.finished() || guard != cardOnFloor(climb.floor, 0).id)
		return tellTower(guest);
	if (climb.sweptFrom > 0)
		return guest.say("楼下还在扫，先把扫荡停下来");
	if (climb.defeats >= attemptsPerFloor)
		return guest.say("今天爬够了，腿也要过夜");

	// Kept aside, as clearFloor moves climb.floor on while the field below still means the floor
	// that was fought on. The chest, too, is settled before clearFloor raises best.
	int floor = climb.floor;
	std::vector<Side> guards = {guardsOf(guest.world, floor)};
	spread(rewardsOf(floor), guards);
	Battle battle = fight(lineUp(guest.world, account), guards);
	account.today["floors fought"]++;
	// A fight won too slowly counts as a defeat: on floor 4, winning with 11 rounds costs an
	// attempt and doesn't clear the floor.
	bool inTime = battle.waves.front().rounds <= roundsOn(floor), cleared = battle.won && inTime;
	bool chest = cleared && floor >= climb.best && !chestOn(floor).empty();
	tellWaves(guest, battle);
	tellResult(guest, cleared, rewardsOf(floor), battle.won ? "打是打赢了，就是没按规矩来" : "守灯人请您先喝口茶");
	if (cleared)
		clearFloor(account);
	else
		climb.defeats++;
	tellChanges(guest);
	tellField(guest, {.map = 50012, .other = cardOnFloor(floor, 0).name}, battle);

	if (chest) {
		remark(guest.world, "tower");
		guest.tell(REC_TOWER, S_TOWER_SHOW_CHEST);
	}
	tellTower(guest, cleared ? S_TOWER_NEWFLOOR : S_TOWER_UI);
}

static void buyAttempt(Guest &guest, ByteReader &in)
{
	TowerClimb &climb = climbOf(*guest.account);
	sweep(*guest.account); // a new day has its own attempts
	// Buying takes back one defeat, so there must be one; otherwise defeats would fall below 0 and
	// leave more than attemptsPerFloor.
	if (climb.finished() || climb.defeats == 0)
		return guest.say("次数还满着，先上去试试");
	int &bought = guest.account->today["tower attempts bought"];
	if (bought >= privilege(guest.account->vipLevel, "每天可额外购买观星塔挑战"))
		return guest.say("今天买够了，明天再爬");
	if (!agreed(in))
		return askFirst(guest, "花费" + std::to_string(goldForClimb) + "金币，再爬一次？", SEND_TOWER,
						C_TOWER_CLICK_BUY);
	if (!guest.pay({{Gold, 0, goldForClimb}}))
		return;
	bought++;
	climb.defeats--;
	guest.tell(REC_TOWER, S_TOWER_CAN_BUY);
	tellTower(guest);
}

static void reset(Guest &guest)
{
	Account &account = *guest.account;
	TowerClimb &climb = climbOf(account);
	sweep(account);
	if (climb.floor == 0)
		return guest.say("您就站在一楼");
	int &resets = account.today["tower resets"];
	int goldResets = privilege(account.vipLevel, "每天可额外用金币重置观星塔");
	if (resets >= freeResets + goldResets)
		return guest.say(goldResets > 0 ? "今天重置过了，明天再从楼下走" : "免费重置用完了，VIP等级高了才能用金币重置");
	// Free resets skip the payment. The price depends on the count, so it is taken before the
	// count goes up.
	if (resets >= freeResets && !guest.pay({{Gold, 0, resetPrice(account)}}))
		return;
	resets++;
	// best stays, so the way up can be swept or completed again, without its chests.
	climb.floor = climb.defeats = 0;
	climb.sweptFrom = 0;
	tellTower(guest, S_TOWER_NEWFLOOR);
}

// Clears the floors below the highest one at once.
static void complete(Guest &guest)
{
	Account &account = *guest.account;
	TowerClimb &climb = climbOf(account);
	sweep(account);
	int floors = climb.reached() - climb.floor;
	if (floors <= 0)
		return tellTower(guest);
	// In a tower of more than 10 floors, who stands on floor 4 with 10 cleared pays for 6 and
	// comes to floor 10, the first that he hasn't cleared.
	if (!guest.pay({{Gold, 0, goldForFloor * floors}}))
		return;
	Rewards gained;
	while (climb.floor < climb.reached()) {
		// Must come before clearFloor, which moves the floor on. No chests are listed, since these
		// floors lie below best.
		std::ranges::copy(rewardsOf(climb.floor), std::back_inserter(gained));
		clearFloor(account);
	}
	climb.sweptFrom = 0;
	Rewards rewards = summed(gained);
	tellTower(guest, S_TOWER_NEWFLOOR);
	tellRewards(guest, "立即完成", "一路上来，您得到了：", rewards);
}

constexpr int idle = 1; // no sweep runs, as the client last heard

static void startOrStopSweep(Guest &guest, int state)
{
	Account &account = *guest.account;
	TowerClimb &climb = climbOf(account);
	sweep(account);
	// Stopping forgets the seconds already spent on the current floor; starting counts that floor
	// from its beginning.
	climb.sweptFrom = state == idle && climb.floor < climb.reached() ? Clock::wallSeconds() : 0;
	tellTower(guest);
}

// ---- lists ----

static void showRewards(Guest &guest)
{
	ByteWriter body;
	body.i(towerFloors);
	for (int floor = 0; floor < towerFloors; floor++) {
		Rewards all = rewardsOf(floor), chest = chestOn(floor);
		all.insert(all.end(), chest.begin(), chest.end());
		write(body.i(floor + 1), all);
	}
	guest.tell(REC_TOWER, S_TOWER_REWARD, body);
}

static void showRanking(Guest &guest)
{
	constexpr size_t longest = 50;
	World &world = guest.world;
	std::vector<std::pair<int, int>> climbers; // floors, player
	for (int player : everybody(world))
		if (int floors = towerFloorsOf(world, player); floors > 0)
			climbers.push_back({floors, player});
	std::ranges::stable_sort(climbers, std::greater(), [](auto &climber) { return climber.first; });

	int self = guest.account->id, floors = towerFloorsOf(world, self);
	auto own = std::ranges::find(climbers, self, [](auto &climber) { return climber.second; });
	ByteWriter body;
	// The place is counted before the list is cut, so the 73rd still learns his place. Who has
	// cleared nothing isn't found and comes one behind the last: 121 with 120 climbers.
	body.i(own - climbers.begin() + 1).i(floors).i(std::min(longest, climbers.size()));
	climbers.resize(std::min(longest, climbers.size()));
	for (auto [height, player] : climbers) {
		Neighbour seen = neighbour(world, player).value_or(Neighbour());
		write(body.i(player).s(seen.name).i(seen.level).s(familyNameOf(world, player)).i(height), seen.team);
	}
	guest.tell(REC_TOWER, S_TOWER_RANK, body);
}

static const Answers tower = {
	{SEND_TOWER, C_TOWER_UI, show},
	{SEND_TOWER, C_TOWER_NEWFLOOR, showNextFloor},
	{SEND_TOWER, C_TOWER_FIGHT, climbOn},
	{SEND_TOWER, C_TOWER_CLICK_BUY, buyAttempt},
	{SEND_TOWER, C_TOWER_RESET, reset},
	{SEND_TOWER, C_TOWER_COMPLETE, complete},
	{SEND_TOWER, C_TOWER_REWARD, showRewards},
	{SEND_TOWER, C_TOWER_RANK, showRanking},
	{SEND_TOWER, C_TOWER_CLEAN, startOrStopSweep},
};
