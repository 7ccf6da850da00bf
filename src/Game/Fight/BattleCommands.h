#pragma once

#include "Game/DialogManager.h"
#include "message/FightData.h"

#include <functional>

class FightLayer;

// What content scripts add to a battle besides the server's commands.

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

// Something happens on the screen that has no command of its own.
struct FunCmd : FightCmd
{
	explicit FunCmd(std::function<void(FightLayer &)> function) : FightCmd(FightCmdId::Fun), m_fun(std::move(function))
	{
	}
	std::function<void(FightLayer &)> m_fun;
};
