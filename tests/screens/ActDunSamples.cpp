#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "Game/UI/ActDun/ActDun_BossSelect.h"
#include "message/FightSession.h"
#include "message/MsgActDun.h"

static const Samples actDun = {
	{"ActDun_BossSelect", [] { return ActDunMap{ActiveDungeon_GOLD}; }},
	{"ActDunOver",
	 [] {
		 return ActDunFailed{"造成伤害1234567，金蛋3颗", {{TYPE_JEW, 40101, 2}, {TYPE_JEW, 40102, 1}}};
	 }},
};
