/*
 * Plays the story against a devserver world in the same process and holds the numbers of its
 * battles, drops and gains to limits. Requests go straight to devserver::answer, so an answer has
 * taken effect when ask returns; fight replies are passed on to handleReply, which hands boards
 * and sweeps to Newcomer::open. The tests then read the account, the last battle in
 * fightSession(), or what open has kept. Nearly all of it depends on order: a battle must be
 * looked at before the next request replaces it.
 */
#include "answers/Answers.h"
#include "answers/Explore.h"
#include "Chapters.h"
#include "Neighbour.h"
#include "screens/OtherTime.h"
#include "Strength.h"

#include "Game/Cons/Levels.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/Account.h"
#include "message/FightSession.h"
#include "message/Front.h"
#include "message/ids/Equip.h"
#include "message/ids/Explore.h"
#include "message/ids/Fight.h"
#include "message/ids/Player.h"
#include "message/ids/WorldBoss.h"
#include "message/MessageIds.h"
#include "message/MsgFight.h"
#include "message/Replies.h"
#include "platform/base/Random.h"

#include <gtest/gtest.h>

namespace {
using devserver::Stage;

// A newcomer who plays the story as most do: whoever there is fights, dressed and trained as far as the purse reaches.
struct Newcomer : Front
{
	devserver::World world{SOURCE_DIR "/data"};
	// Other replies are dropped here; what they would tell is read from the account instead.
	devserver::Guest guest{world, [](const Message &reply) {
							   if (reply.type == REC_FIGHT)
								   handleReply(reply);
						   }};

	explicit Newcomer(int partner = 0)
	{
		// The front is in place before any request, and logIn comes before begin and grant because
		// both go through guest.account.
		setFront(this);
		guest.logIn(world.enlist("shitou", "secret"));
		guest.account->begin("石头", partner);
		for (int recruited : {13117, 12009}) // who came with the first draws
			guest.account->grant({{devserver::CardReward, recruited, 1}});
	}
	// The front is a plain pointer kept elsewhere, so it must not outlive this object.
	~Newcomer() override { setFront(nullptr); }

	void ask(int type, int command, const ByteWriter &body) { devserver::answer(guest, {type, command, body.bytes}); }

	// Seats come first, since gear is given only to slots that somebody holds. No request is
	// checked: one that the purse can't pay for simply changes nothing here, and the fight shows
	// whether the rest was enough.
	void prepare()
	{
		devserver::Account &account = *guest.account;
		auto inTeam = [&](int slot) { return std::ranges::count(account.cards, slot, &devserver::Card::slot) > 0; };
		for (int slot = 0; slot < 6; slot++)
			if (account.level >= openOpsLevel[size_t(slot)] && !inTeam(slot)) {
				// Whoever has a slot counts as 0, so the highest dataId among the idle wins: with
				// 13117 seated and 12009 and 11000 idle, 12009 is taken.
				auto best = std::ranges::max_element(
					account.cards, {}, [](const devserver::Card &card) { return card.slot < 0 ? card.dataId : 0; });
				ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(best->guid).i(slot));
			}
		for (size_t k = 0; k < account.gears.size(); k++) {
			// A copy, and a loop by index, because the request below may change account.gears
			// while it is being walked.
			auto gear = account.gears[k];
			for (int slot = 0; slot < 6 && gear.ownerSlot < 0; slot++) {
				// A piece goes to the first seated slot that has none of its kind or a lower
				// dataId. A worn 20001 gives way to a 20002, but not to a second 20001.
				auto worn = std::ranges::find_if(
					account.gears, [&](auto &each) { return each.ownerSlot == slot && each.kind() == gear.kind(); });
				if (inTeam(slot) && (worn == account.gears.end() || worn->dataId < gear.dataId)) {
					ask(SEND_EQUIP, C_EQUIP_PUTON, ByteWriter().i(slot).i(gear.guid).i(gear.kind()));
					// The copy still says that nobody wears it, so without this the same piece
					// would be asked onto the next slot too.
					break;
				}
			}
		}
		for (auto card : std::vector(account.cards))
			if (card.slot >= 0)
				ask(SEND_PLAYER, C_PLAYER_CARD_GRADE_UP, ByteWriter().i(card.guid));
		// Two passes over a copy of each list, so that each fighter and each worn piece has had
		// one turn before any has a second, however short the purse is.
		for (int times = 0; times < 2; times++) {
			for (auto card : std::vector(account.cards))
				if (card.slot >= 0)
					ask(SEND_PLAYER, C_PLAYER_CARD_LEVEL_5UP, ByteWriter().i(card.guid));
			for (auto gear : std::vector(account.gears))
				if (gear.ownerSlot >= 0)
					ask(SEND_EQUIP, C_EQUIP_STR, ByteWriter().i(gear.guid));
		}
	}

	// Fights until the stage is won; gives how often it was lost. Who has lost sweeps the stage before, and sleeps when
	// he is tired.
	int win(const Stage &stage)
	{
		devserver::Account &account = *guest.account;
		// Six tries at most. Stamina is looked at anew before each, as the sweep after a loss may
		// have used it up.
		for (int lost = 0; lost < 6; lost++) {
			prepare();
			if (account.stamina.value < devserver::staminaPerStage)
				account.stamina.value = account.stamina.max;
			ask(SEND_FIGHT, C_FIGHT_CHAPTER, ByteWriter().i(stage.chapter).i(stage.index));
			// The account decides, not the battle. A stage that was cleared earlier would count as
			// won whatever happened, so each one should be asked for once, in order.
			if (account.state(stage) == devserver::Cleared) {
				before = stage;
				return lost;
			}
			account.sweepsFrom = 0;
			ask(SEND_FIGHT, C_FIGHT_CHAPTER_FAST, ByteWriter().i(before.chapter).i(before.index));
		}
		// Far above any limit that the test sets, so a stage never won fails there.
		return 99;
	}

	// What the stage's board names.
	Rewards named(const Stage &stage)
	{
		// The board is filled while ask runs, so it already belongs to this stage.
		ask(SEND_FIGHT, C_ASK_CHAPTER_INFO, ByteWriter().i(stage.chapter).i(stage.index));
		return board.drops;
	}

	// What a day of sweeping it brings.
	std::vector<Rewards> sweep(const Stage &stage)
	{
		devserver::Account &account = *guest.account;
		// Counts, stamina and the sweeping time are all put back, so each call is a fresh day
		// however many came before.
		account.today = {};
		account.stamina.value = account.stamina.max;
		account.sweepsFrom = 0;
		ask(SEND_FIGHT, C_FIGHT_CHAPTER_FAST, ByteWriter().i(stage.chapter).i(stage.index));
		return swept.runs;
	}

	// Keeps only the two kinds that the tests read, the newest replacing the last; anything else
	// is accepted and forgotten.
	bool open(const std::string &, const Payload &shown) override
	{
		if (auto *info = shown.as<StageInfo>())
			board = *info;
		if (auto *results = shown.as<SweepResults>())
			swept = *results;
		return true;
	}

	// The last stage won, which win sweeps after a loss.
	Stage before;
	StageInfo board;
	SweepResults swept;
};

// The smallest part of a card's life that a blow took, in ten-thousandths. What a shield or a block held doesn't count.
int weakestBlow(const FightData &wave)
{
	constexpr int shield = 10092;
	// Both teams share these maps, which relies on slot and m_pos numbering the fighters of the
	// two sides without overlap.
	std::map<int, int> hp, shields;
	for (const auto *team : {&wave.mteam, &wave.oteam})
		for (const FightCardRecord &card : *team)
			hp[card.slot] = card.hp;
	// A whole life; it is also the answer when no blow counts, so such a wave can't lower the
	// minimum.
	int weakest = 10000;
	for (const auto &each : wave.cmdlist)
		if (auto skill = std::dynamic_pointer_cast<const SkillCmd>(each)) {
			for (const SkillTarget &target : skill->enemies) {
				// The new life is stored even when the blow isn't counted, or the next difference
				// would be wrong. From 9000 to 8700 gives 300. A deadly blow is left out, since it
				// can take no more than what remained and says little about its strength.
				int taken = std::exchange(hp[target.m_pos], target.m_hp) - target.m_hp;
				if (target.m_hp > 0 && !shields[target.m_pos] && !(target.m_info & (FS_V_SHANBI | FS_V_GEDANG)))
					weakest = std::min(weakest, taken);
			}
			for (const SkillTarget &target : skill->ours)
				hp[target.m_pos] = target.m_hp;
		} else if (each->id == FightCmdId::ValueEffect) {
			// Life also changes between blows. If an effect brings 8000 down to 7500 and a blow
			// then leaves 7300, the blow took 200 and not 700.
			hp[each->m_pos] = each->m_hp;
		} else if (each->id == FightCmdId::Effect && each->m_effectid == shield) {
			shields[each->m_pos] = each->m_state == 1;
		}
	return weakest;
}

// Adds up the round marks of all waves: waves of 4, 5 and 3 rounds give 12.
int roundsOf(const FightSession &battle)
{
	int rounds = 0;
	for (const auto &wave : battle.waves)
		rounds += int(std::ranges::count(wave->cmdlist, FightCmdId::addRound, [](auto &cmd) { return cmd->id; }));
	return rounds;
}

TEST(Story, IsWonWithWhatItGives)
{
	// Seeded before the world is built, so that the whole run repeats and the limits below can be
	// narrow.
	seedRandom(7);
	Newcomer player;
	devserver::Account &account = *player.guest.account;
	for (int chapter = 70000; chapter <= 70002; chapter++) {
		for (int index = 0; index < int(player.world.stages(chapter).size()); index++) {
			SCOPED_TRACE(std::to_string(chapter) + "," + std::to_string(index + 1));
			int lost = player.win({chapter, index});
			// The opening chapter allows no loss at all, later ones three a stage.
			EXPECT_LE(lost, chapter == 70000 ? 0 : 3);
			if (chapter == 70000) {
				// One level a stage there: index 0 leaves him at level 2, index 5 at level 7.
				EXPECT_EQ(account.level, index + 2);
			}
			// After a win the winning fight was the last request, so this is that battle and not a
			// sweep.
			int rounds = roundsOf(*fightSession()), weakest = 10000;
			for (const auto &wave : fightSession()->waves)
				weakest = std::min(weakest, weakestBlow(*wave));
			EXPECT_GE(rounds, 3);
			EXPECT_LE(rounds, 15); // five a wave
			// Two hundredths of a life; anything less would look like no blow at all.
			EXPECT_GE(weakest, 200);
		}
		// Claimed before the next chapter, which is fought with what this one gave.
		player.ask(SEND_FIGHT, C_FIGHT_STAGE_REWARD, ByteWriter().i(chapter));
	}

	// Whom he meets on his way is a match for him.
	auto &walk = account.own<devserver::Exploration>("exploration");
	while (walk.rival == 0) {
		// One step is put back before each press, so the day's allowance can't end the search.
		walk.steps.value = 1;
		player.ask(SEND_EXPLORE, C_EXPLORE_BUTTON, {});
	}
	// Compared as a ratio: a rival of 80 against a player of 100 gives 0.8 and passes.
	double power = devserver::neighbour(player.world, account.id)->power;
	double others = devserver::neighbour(player.world, walk.rival)->power;
	EXPECT_GE(others / power, 0.69);
	EXPECT_LE(others / power, 1.11);

	// The evening's boss leaves him most of her ten rounds.
	OtherTime evening(21, 1);
	player.ask(SEND_WORLD_BOSS, C_BOSS_HIT, ByteWriter().i(0));
	EXPECT_GE(roundsOf(*fightSession()), 6);
}

// Who asked for help, who speaks and who is a partner doesn't stand in the way.
TEST(Story, PassersByAreStrangers)
{
	Newcomer player;
	devserver::Account &account = *player.guest.account;
	constexpr int whoWroteTheLetter = 10012, whoSpeaks = 10005, partner = 10030;
	account.grant({{devserver::CardReward, partner, 1}});
	// Relies on grant having put the new card at the end; its guid then takes a place in the
	// order.
	account.order[3] = account.cards.back().guid;
	auto comes = [&](int chapter, int card) {
		return std::ranges::count(devserver::passersByIn(player.guest, chapter), card) > 0;
	};
	EXPECT_FALSE(comes(70002, whoWroteTheLetter));
	EXPECT_FALSE(comes(71002, whoWroteTheLetter)) << "at night neither";
	EXPECT_TRUE(comes(70003, whoWroteTheLetter));
	EXPECT_FALSE(comes(70010, whoSpeaks));
	EXPECT_FALSE(comes(70003, partner));
	// Goes on to the first chapter without stages, so new chapters are checked as well: leaving
	// people out must still leave four.
	for (int chapter = 70000; !player.world.stages(chapter).empty(); chapter++)
		EXPECT_GE(devserver::passersByIn(player.guest, chapter).size(), 4u) << chapter;
}

// What a stage's board names is what the stage gives; so is what the map names for a whole chapter.
TEST(Story, GivesWhatItNames)
{
	Newcomer player;
	devserver::Account &account = *player.guest.account;
	constexpr int chapter = 71005;
	account.level = 30;
	// Marked as cleared by hand, in this chapter and in the one 1000 below it, so that both can be
	// swept and the reward claimed.
	for (int index = 0; index < 10; index++)
		account.progress[chapter][size_t(index)] = account.progress[chapter - 1000][size_t(index)] = devserver::Cleared;
	for (Stage stage : {Stage{chapter, 2}, Stage{chapter, 9}, Stage{chapter - 1000, 2}}) {
		Rewards named = player.named(stage);
		named.push_back({devserver::ItemReward, bronzeScroll, 1}); // a surprise
		// Only type and id are compared; amounts may differ from the board.
		auto isNamed = [&named](const RewardTriple &each) {
			return std::ranges::any_of(named, [&](auto &drop) { return drop.type == each.type && drop.id == each.id; });
		};
		// Drops vary, so several days are swept to give the rare ones a chance to appear.
		for (int day = 0; day < 8; day++)
			for (const Rewards &run : player.sweep(stage))
				for (const RewardTriple &each : run)
					EXPECT_TRUE(isNamed(each))
						<< stage.chapter << "," << stage.index << ": " << each.type << " " << each.id;
	}

	auto stones = [&account] { return account.held(devserver::PieceReward, getFuBenCfg(chapter)->tongguan.back().id); };
	int before = stones();
	player.ask(SEND_FIGHT, C_FIGHT_STAGE_REWARD, ByteWriter().i(chapter));
	EXPECT_EQ(stones(), before + 10);
}

// A lucky blow of the hammer brings as many levels as the page of privileges says.
TEST(Story, LuckFollowsTheVipLevel)
{
	Newcomer player;
	devserver::Account &account = *player.guest.account;
	// Level and purse are high because a refused blow would put a 0 into gained, which none of the
	// expected sets holds.
	account.level = 300;
	account.silver = 2'000'000'000;
	for (auto [vip, luck] : {std::pair{5, std::set{1, 2, 3}}, {6, {1, 2, 3, 4}}, {11, {1, 3, 4, 5}}}) {
		account.vipLevel = vip;
		// A new piece for each vip level, so gears[0] is the one under the hammer and starts
		// afresh.
		account.gears.clear();
		account.grant({{devserver::GearReward, 20001, 1}});
		std::set<int> gained;
		for (int blow = 0; blow < 120; blow++) {
			int before = account.gears[0].level;
			player.ask(SEND_EQUIP, C_EQUIP_STR, ByteWriter().i(account.gears[0].guid));
			gained.insert(account.gears[0].level - before);
		}
		// Equality asks for both: no gain beyond the set, and each gain in it seen at least once
		// in 120 blows.
		EXPECT_EQ(gained, luck) << vip;
	}
}

// Whoever the first partner is, and without a thought for gear or levels.
TEST(Story, TheOpeningChapterIsLostByNobody)
{
	for (unsigned seed = 0; seed < 30; seed++) {
		seedRandom(seed);
		// The remainder goes round the three partners, ten seeds each. Nothing is prepared between
		// the stages.
		Newcomer player(int(seed % 3));
		for (int index = 0; index < 6; index++) {
			player.ask(SEND_FIGHT, C_FIGHT_CHAPTER, ByteWriter().i(70000).i(index));
			ASSERT_EQ(player.guest.account->state({70000, index}), devserver::Cleared)
				<< "seed " << seed << ", stage " << index + 1;
		}
	}
}

// What the tutorial leads to is enough until it leaves the player to himself: each place taken, everybody dressed twice
// and raised once, one of them advanced, one piece of gear under the hammer.
TEST(Story, IsWonByWhoeverFollowsTheGuide)
{
	constexpr int weapon = 2;
	for (unsigned seed = 0; seed < 12; seed++) {
		seedRandom(seed);
		Newcomer player(seed % 2 ? 0 : 2);
		devserver::Account &account = *player.guest.account;
		// The argument turns a slot into what the request wants: the slot itself for dressing, the
		// card's guid for raising.
		auto forAll = [&](int type, int command, auto argument) {
			for (int slot = 0; slot < 3; slot++)
				player.ask(type, command, ByteWriter().i(argument(slot)));
		};
		// Does what belongs to reaching one level. The order within level 7 matters: everybody is
		// dressed first, so the first fighter wears the weapon that is then strengthened.
		auto follow = [&](int level) {
			auto seat = [&](int slot, int card) {
				int guid = std::ranges::find(account.cards, card, &devserver::Card::dataId)->guid;
				player.ask(SEND_PLAYER, C_PLAYER_CHANGE_FIGHTER, ByteWriter().i(guid).i(slot));
			};
			if (level == 2)
				seat(1, 11000);
			if (level == 4)
				player.ask(SEND_PLAYER, C_PLAYER_CARD_GRADE_UP, ByteWriter().i(account.cardAt(0)->guid));
			if (level == 5)
				seat(2, 13117);
			if (level == 7 || level == 10)
				forAll(SEND_EQUIP, C_EQUIP_AUTOEQ, [](int slot) { return slot; });
			if (level == 7)
				for (const devserver::Gear &gear : std::vector(account.gears))
					if (gear.ownerSlot == 0 && gear.kind() == weapon)
						player.ask(SEND_EQUIP, C_EQUIP_AUTOSTR, ByteWriter().i(gear.guid));
			if (level == 8)
				forAll(SEND_PLAYER, C_PLAYER_CARD_LEVEL_5UP, [&](int slot) { return account.cardAt(slot)->guid; });
		};
		int level = 1;
		for (int chapter = 70000; account.level < 12; chapter++)
			for (int index = 0; index < int(player.world.stages(chapter).size()) && account.level < 12; index++) {
				// An account may rise several levels at once; from 4 to 6 both follow(5) and
				// follow(6) run, so no step of the guide is skipped.
				while (level < account.level)
					follow(++level);
				// Filled before each fight, so that a stage can't stay uncleared for want of
				// stamina.
				account.stamina.value = account.stamina.max;
				player.ask(SEND_FIGHT, C_FIGHT_CHAPTER, ByteWriter().i(chapter).i(index));
				ASSERT_EQ(account.state({chapter, index}), devserver::Cleared)
					<< "seed " << seed << ", " << chapter << ", stage " << index + 1;
			}
	}
}
}
