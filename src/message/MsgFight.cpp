/*
 * Decodes the server's fight replies and feeds them to the fight session or straight to the
 * screens. Waves are collected in the session one by one, with the commands of their scripts
 * placed around the server's own. The map data then fills in the rest of the session and queues
 * the battle. The result of a battle on show is kept in the session's overdata, while results of
 * battles that aren't shown are presented at once. A stall result may come between the waves and
 * the map data, and waits in the account until the battle is queued.
 */
#include "message/MsgFight.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Fight.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/Request.h"
#include "platform/base/Log.h"

// A wave as it travels: the server's part, and the numbers of the scripts that speak before and after it, 0 none.
struct Wave
{
	int preScript = 0;
	int postScript = 0;
	FightData data;
};

// The count is read with in.h() before the rewards themselves, since an argument is evaluated
// before the call.
static Rewards readShortRewards(ByteReader &in) { return in.list(in.h(), readReward); }

static FightCardRecord readFighter(ByteReader &in)
{
	FightCardRecord card;
	card.slot = in.b();
	card.cardId = in.i();
	card.fashion = in.i();
	card.hp = in.i();
	card.rage = in.i();
	card.bossKind = in.b();
	card.soulDrop = in.i();
	card.drops = readShortRewards(in);
	return card;
}

// A braced list evaluates its parts from left to right, so the reads follow the order of the
// members. The other one-line readers here rely on this too; with a plain function call the order
// would be open.
static SkillTarget readTarget(ByteReader &in) { return {in.b(), in.i(), in.i(), in.h(), in.h()}; }

// Serves action kinds 3 and 8, which differ only in the list of partners. That list stands between
// the position and the skill id, so withPartners must fit the kind or everything after it is read
// from the wrong place.
static std::shared_ptr<FightCmd> readSkill(ByteReader &in, bool withPartners)
{
	auto skill = std::make_shared<SkillCmd>();
	skill->m_pos = in.b();
	if (withPartners)
		skill->partners = in.list(in.b(), [](ByteReader &in) { return in.b(); });
	skill->m_skillId = in.i();
	skill->enemies = in.list(in.b(), readTarget);
	skill->ours = in.list(in.b(), readTarget);
	skill->m_hp = in.h();
	skill->m_mp = in.h();
	return skill;
}

static std::shared_ptr<FightCmd> readEffect(ByteReader &in)
{
	auto effect = std::make_shared<FightCmd>(FightCmdId::Effect);
	effect->m_pos = in.b();
	effect->m_effectid = in.i();
	effect->m_state = in.b();
	return effect;
}

// New values of a card, with a number shown or without.
static std::shared_ptr<FightCmd> readValues(ByteReader &in, FightCmdId id)
{
	auto values = std::make_shared<FightCmd>(id);
	values->m_pos = in.b();
	// SetValue brings no number to show. Reading one for it would take the bytes of m_hp and m_mp.
	if (id == FightCmdId::ValueEffect)
		values->m_value = in.i();
	values->m_hp = in.h();
	values->m_mp = in.h();
	return values;
}

// Builds a command with a single value; the member pointer picks the field that the value goes to.
static std::shared_ptr<FightCmd> command(FightCmdId id, int FightCmd::*field, int value)
{
	auto cmd = std::make_shared<FightCmd>(id);
	(*cmd).*field = value;
	return cmd;
}

// One action of the server; nothing for a kind that isn't known.
static std::shared_ptr<FightCmd> readAction(ByteReader &in, int kind)
{
	switch (kind) {
	case 2:
		return readValues(in, FightCmdId::ValueEffect);
	case 3:
		return readSkill(in, false);
	case 4:
		return readEffect(in);
	case 5:
		return command(FightCmdId::addRound, &FightCmd::m_round, in.h());
	case 6:
		// The position comes as in.i() here but as in.b() for a dead card, so the two cases can't
		// share a reader.
		return command(FightCmdId::changeCard, &FightCmd::m_pos, in.i());
	case 7:
		return command(FightCmdId::CardDead, &FightCmd::m_pos, in.b());
	case 8:
		return readSkill(in, true);
	case 9:
		return readValues(in, FightCmdId::SetValue);
	default:
		return nullptr;
	}
}

// An action of an unknown kind has no known length: what follows it is left out, the wave is played without.
static void readActions(ByteReader &in, FightData &wave)
{
	// This kind has no content after its kind byte, but it still uses up one of the announced
	// actions.
	constexpr int nothing = 1;
	// A count of zero or less reads nothing, and a count larger than the message stops as soon as
	// the reader is no longer ok.
	for (int n = in.i(); n > 0 && in.ok(); n--) {
		int kind = in.b();
		if (kind == nothing)
			continue;
		auto action = readAction(in, kind);
		if (!action) {
			logLine("battle action of unknown kind " + std::to_string(kind) + ": the rest of the wave is left out");
			return;
		}
		wave.cmdlist.push_back(action);
	}
}

static Wave readWave(ByteReader &in)
{
	Wave wave;
	// Only exactly 1 counts as won.
	wave.data.iswin = in.i() == 1;
	wave.preScript = in.i();
	wave.postScript = in.i();
	wave.data.fightId = in.i();
	wave.data.fightRound = in.i();
	wave.data.mteam = in.list(in.b(), readFighter);
	wave.data.oteam = in.list(in.b(), readFighter);
	// Moves the enemies to slots of their own: slot 3 of oteam becomes 103, apart from slot 3 of
	// mteam. The positions in the actions are stored as they come, without this shift.
	for (FightCardRecord &enemy : wave.data.oteam)
		enemy.slot += 100;
	readActions(in, wave.data);
	return wave;
}

static void speak(int script, FightData &wave)
{
	// Script 12 runs as "script/12"; 0 and negative numbers mean that nobody speaks.
	if (script > 0)
		front().runScript("script/" + std::to_string(script), &wave);
}

// A script appends to the wave as far as it has got: the first one finds it empty.
static void addWave(const Wave &news)
{
	// The wave is shared because the session keeps it after this function has returned.
	auto wave = std::make_shared<FightData>();
	speak(news.preScript, *wave);
	// The commands of the first script are set aside because the next line overwrites the whole
	// wave. Anything else that the script set in the wave is lost there.
	auto commands = std::move(wave->cmdlist);
	*wave = news.data;
	// Puts the opening commands before the server's. With 2 from the first script and 5 from the
	// server, the second script finds 7 and appends behind them.
	wave->cmdlist.insert(wave->cmdlist.begin(), commands.begin(), commands.end());
	speak(news.postScript, *wave);

	// Each wave ends with a pause and then StepOver. They are added after the second script has
	// run, so that its commands still come before the end of the wave.
	auto pause = std::make_shared<FightCmd>(FightCmdId::Wait);
	pause->m_time = 1;
	wave->cmdlist.push_back(pause);
	wave->cmdlist.push_back(std::make_shared<FightCmd>(FightCmdId::StepOver));
	fightSession()->waves.push_back(wave);
}

struct MapData
{
	int fightType;
	int map;
	int waveCount;
	int canSkip;
	std::string nameA;
	std::string nameB;
};

static MapData readMapData(ByteReader &in) { return {in.i(), in.i(), in.i(), in.i(), in.s(), in.s()}; }

// A stall's result that came before its battle opens.
struct EarlyStallResult
{
	std::function<void()> show;
};

// Copies the map data into the session before the battle is queued. The waves are left alone, as
// they may have been collected already.
static void openBattle(const MapData &data)
{
	front().close("UI_mapfightzhunbei");
	FightSession &session = *fightSession();
	session.fighttype = data.fightType;
	session.map = data.map;
	session.group = data.waveCount;
	session.canjump = data.canSkip == 1;
	session.nameA = data.nameA;
	session.nameB = data.nameB;
	front().queueBattle();
	// Takes the waiting stall result out and clears it, so that a later battle doesn't show it
	// again. It is queued after the battle and so stands behind it.
	if (auto show = std::exchange(account<EarlyStallResult>().show, nullptr))
		front().queue(show);
}

static StageOver readStageOver(ByteReader &in) { return {in.b(), in.s(), readShortRewards(in)}; }

static FamilyDungeonOver readFamilyOver(ByteReader &in) { return {in.s(), in.s(), in.s(), readShortRewards(in)}; }

static ActDunFailed readActDunFailed(ByteReader &in) { return {in.s(), readShortRewards(in)}; }

static SnatchResult readSnatch(ByteReader &in)
{
	return {in.i(), in.i(), in.s(), in.s(), in.i(), readRewards(in), readRewards(in)};
}

// Four replies with different records end here, each converted to FightOverData. A later result
// replaces the one before.
static void keepResult(const FightOverData &result) { fightSession()->overdata = result; }

// Results of battles that aren't shown.

static void stageOver(const StageOver &over)
{
	// A battle that wasn't won shows nothing here.
	if (over.result != 1)
		return;
	front().playEffect("sound/bg/battle_win.mp3");
	// Level and experience are copied into the record now, so the screen keeps these values even
	// if the player's change later.
	present("UI_zhandoushengli", StageVictory{over, player().m_level, player().m_exp.getPercent()}, OpenNew);
}

static void snatchOver(const SnatchResult &over)
{
	front().playEffect(over.iswin > 0 ? "sound/bg/battle_win.mp3" : "sound/bg/battle_lose.mp3");
	if (over.iswin > 0)
		present("UI_grabResult", over, OpenNew);
	else
		present("UI_zhandoushibai", Defeat{}, OpenNew);
}

struct BeachOver
{
	int won;
	int kind;
};

static BeachOver readBeachOver(ByteReader &in) { return {in.i(), in.i()}; }

// Shown by itself, once its battle has closed.
static void beachOver(const BeachOver &over)
{
	// Captures the result by value, because the function may run long after this reply is gone.
	auto show = [=] {
		if (over.won > 0)
			present("UI_beach_result_win", BeachResult{over.kind}, OpenUnlessOpen);
		else
			present("UI_beach_result_lose", Nothing{}, OpenUnlessOpen);
	};
	// Waves without a map mean that openBattle hasn't filled the session yet. The result is then
	// left for openBattle to queue behind the battle; otherwise it is queued right away.
	bool battleIsToCome = !fightSession()->waves.empty() && fightSession()->map == 0;
	if (battleIsToCome)
		account<EarlyStallResult>().show = show;
	else
		front().queue(show);
}

// The reads must keep the order of the members of StageInfo. The stage number goes through
// readFromZero, unlike the plain numbers around it.
StageInfo readStageInfo(ByteReader &in)
{
	return {in.i(), readFromZero(in), in.i(), in.i(), in.i(), in.i(), readRewards(in)};
}

// Two levels of lists: first the number of runs, then the rewards of each run.
static SweepResults readSweep(ByteReader &in) { return {in.list(in.i(), readRewards)}; }

// The reset is requested only from the confirming button; the other button has no action.
static void askForReset(const std::string &question)
{
	front().ask({question, "确定", [] { request(SEND_FIGHT, C_FIGHT_RESET_TIME).send(); }, "取消"});
}

void fightReplies(Replies &on)
{
	on.family(REC_FIGHT);
	on.aside(S_FIGHT_FIGHT_BEGIN, beginFight);
	on.aside(S_FIGHT_FIGHT_DATA, readWave, addWave);
	on.aside(S_FIGHT_OVER_DATA, readStageOver, keepResult);
	on(S_SNATCH_STAGE_REWARD, readSnatch, keepResult);
	on(S_FIGHT_OVER_FAMILYFB, readFamilyOver, keepResult);
	on(S_FIGHT_ACTDUN_FAILED, readActDunFailed, keepResult);
	on(S_FIGHT_MAP_DATA, readMapData, openBattle);

	// These come in the same form as the kept results above, so the readers are shared and only
	// the handlers differ.
	on(S_FIGHT_OVER_DATA_AUTO, readStageOver, stageOver);
	on(S_SNATCH_STAGE_REWARD_AUTO, readSnatch, snatchOver);
	on(S_BEACH_FIGHT_OVER, readBeachOver, beachOver);

	on.show(S_CHAPTER_INFO, readStageInfo, "UI_mapfightzhunbei", OpenOrRefresh);
	on.show(S_FIGHT_LIST, readSweep, "UI_lianzhanjiesuan", OpenNew);
	on(S_FIGHT_SAODONG_INFO, readText, askForReset);
	on(S_FIGHT_ZHUNBEI_CLOSE, [] { front().close("UI_mapfightzhunbei"); });
}
