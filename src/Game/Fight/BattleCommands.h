#pragma once

#include "Game/DialogManager.h"
#include "message/FightData.h"

#include <functional>

class FightLayer;

// What content scripts add to a battle besides the server's commands.

inline std::shared_ptr<const FightCmd> pauseFor(double seconds)
{
	auto pause = std::make_shared<FightCmd>(FightCmdId::Wait);
	pause->m_time = seconds;
	return pause;
}

// A card joins the field.
struct AddCardCmd : FightCmd
{
	explicit AddCardCmd(FightCardRecord card) : FightCmd(FightCmdId::AddCard), card(std::move(card)) {}
	FightCardRecord card;
};

// Somebody speaks.
struct TalkCmd : FightCmd
{
	explicit TalkCmd(DialogLine line) : FightCmd(FightCmdId::talk), line(std::move(line)) {}
	DialogLine line;
};

// Something happens on the screen that has no command of its own; it may show armatures.
struct FunCmd : FightCmd
{
	explicit FunCmd(std::function<void(FightLayer &)> function, std::vector<std::string> armatures = {})
		: FightCmd(FightCmdId::Fun), m_fun(std::move(function)), armatures(std::move(armatures))
	{
	}
	std::function<void(FightLayer &)> m_fun;
	std::vector<std::string> armatures;
};
