#include "Game/Fight/FightResult.h"

#include "engine/SoundManager.h"
#include "Game/Fight/Fight.h"
#include "Game/Fight/FightLayer.h"
#include "message/Front.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"

namespace {
// One opener for each kind of result; each tells whether there was one to be shown.
struct ResultScreens
{
	const FightSession &session;

	bool operator()(std::monostate) const { return false; }
	bool operator()(const StageOver &over) const
	{
		if (over.result == 1)
			return won("UI_zhandoushengli", StageVictory{over, session.lastLevel, session.lastExp});
		return over.result == 2 && lost(over.msg);
	}
	bool operator()(SnatchResult over) const
	{
		over.fight_again = session.fight_again;
		return over.iswin > 0 ? won("UI_grabResult", over) : lost(over.msg);
	}
	bool operator()(const WorldBossOver &over) const { return show("UI_rabbit_fight_result", over); }
	bool operator()(const FamilyDungeonOver &over) const { return show("UI_familyfightshengli", over); }
	bool operator()(const ActDunFailed &over) const { return show("ActDunOver", over); }

	// A result whose screen doesn't open counts as confirmed: the player comes back to where the battle began.
	static bool show(const char *form, const Payload &result)
	{
		if (!open(form, result))
			Fight_confirm();
		return true;
	}
	static bool won(const char *form, const Payload &result)
	{
		SoundManager::playEffect("sound/bg/battle_win.mp3");
		return show(form, result);
	}
	static bool lost(const std::string &msg)
	{
		SoundManager::playEffect("sound/bg/battle_lose.mp3");
		return show("UI_zhandoushibai", Defeat{msg});
	}
};
}

void showFightResult(FightLayer &field)
{
	auto session = field.session;
	if (std::visit(ResultScreens{*session}, session->overdata))
		return showLevelUp();
	field.closeForm();
	front().queue(showLevelUp); // lies above a result that is queued behind the battle
}
