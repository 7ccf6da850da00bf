/*
 * Supplies sample contents for two dungeon screens, keyed by form name, with a lambda behind each
 * that builds its value.
 */
#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "Game/UI/ActDun/ActDun_BossSelect.h"
#include "message/FightSession.h"
#include "message/MsgActDun.h"

static const Samples actDun = {
	{"ActDun_BossSelect", [] { return ActDunMap{ActiveDungeon_GOLD}; }},
	{"ActDunOver",
	 [] {
		 ActDunFailed over{"造成伤害1234567，金蛋9颗", {}};
		 for (int kind = 1; kind <= 6; kind++)
			 over.objs.push_back({TYPE_JEW, 40001 + 100 * kind, 2});
		 return over;
	 }},
};
