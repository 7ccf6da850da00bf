#pragma once

#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Boards/PopUp.h"
#include "message/MsgFamily.h"

// Who struck hardest in a chapter of the family's dungeon: in the family, and of all players, with the one who ended
// it. Opened with a `DamageRank`.
class UI_family_damageRank : public PopUp
{
public:
	void create() override;

private:
	void showKiller(const DamageRank::Killer &killer);
	void showRows(const std::string &panel, const std::string &list, const std::string &caption, float height,
				  const std::vector<DamageRank::Row> &rows);

	Tabs tabs;
};
