/*
 * Reads the world boss replies and decides whether each opens a form or only refreshes one. The
 * wish to open something is kept in openRequest; the next status or fight uses it up, so later
 * ones only refresh. A fight that arrives unasked while the entrance is open takes the entrance's
 * place.
 */
#include "message/MsgWorldBoss.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/FightSession.h"
#include "message/ids/WorldBoss.h"
#include "message/MessageIds.h"
#include "message/RedDots.h"
#include "message/Replies.h"

static BossDamageRow readDamage(ByteReader &in) { return {in.s(), in.i()}; }

// A level below 1 is raised to 1, so a 0 in the body is kept as 1.
static BossStatus readStatus(ByteReader &in) { return {in.i() == 1, in.i(), std::max(1, in.i()), readTexts(in)}; }

static void showStatus(const BossStatus &status)
{
	// Reads and clears the wish in one step: of two answers in a row only the first can open the
	// entrance.
	bool asked = std::exchange(account<MsgWorldBoss>().openRequest, false);
	present("UI_rabbit_entrance", status, asked ? HomeThenOpen : RefreshIfOpen);
}

static BossFight readFight(ByteReader &in)
{
	// The values in braces are read from left to right, so they must follow both the body and the
	// fields of BossFight. The last number is the count of the damage rows.
	return {std::max(1, in.i()),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.i(),
			in.list(in.i(), readDamage)};
}

// The fight view opens when it was asked for, or in place of the entrance and its report when the fight begins.
static void showFight(const BossFight &fight)
{
	bool asked = std::exchange(account<MsgWorldBoss>().openRequest, false);
	if (!asked && front().isOpen("UI_rabbit_entrance")) {
		front().returnTo("UI_rabbit_entrance"); // the report, and whose team was looked at from there
		account<RedDots>().putOut(RDLIMIT_WORLD_BOSS);
		front().close("UI_rabbit_entrance");
		present("UI_rabbit", fight, OpenNew);
	} else {
		present("UI_rabbit", fight, asked ? OpenOrRefresh : RefreshIfOpen);
	}
}

static WorldBossOver readAttack(ByteReader &in) { return {in.i() == 1, in.i(), in.i()}; }

static BossHits readHits(ByteReader &in) { return {in.i(), in.list(in.i(), readDamage), in.list(in.i(), readDamage)}; }

static BossReport readReport(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) {
		return BossReport::Row{in.i(), in.s(), in.i(), in.i(), in.i() == 1};
	})};
}

static BossResult readResult(ByteReader &in) { return {in.s(), in.i(), in.s(), readRewards(in)}; }

void worldBossReplies(Replies &on)
{
	on.family(REC_WORLD_BOSS);
	on(S_BOSS_UI, readStatus, showStatus);
	on(S_BOSS_FIGHT_UI, readFight, showFight);
	on.aside(S_BOSS_FIGHT_DATA, readAttack, keepBossResult);
	on(S_BOSS_INSPIRE, readInt, [](int result) { front().toast(result == 1 ? "鼓舞成功！" : "鼓舞失败！"); });
	// Blows come unasked, so they leave the screens covered and reach only a fight view that is
	// already open.
	on.aside(S_BOSS_BITDATA, readHits, [](const BossHits &hits) { present("UI_rabbit", hits); });
	on.show(S_BOSS_LIST, readReport, "UI_rabbit_report", OpenNew);
	on.show(S_BOSS_CLOSE, readResult, "UI_rabbit", RefreshIfOpen);
}
