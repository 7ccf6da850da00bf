#pragma once

#include "Game/objs/Player.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"

// Every partner of the player's, to be advanced and raised, and the soul stones that become partners.
class UI_teamList : public FullScreen
{
public:
	void create() override;

private:
	void showTab(int tab);
	void refreshSoldier();
	void refreshPiece();

	Tabs tabs;
	Rows<std::shared_ptr<Card>> cards;
	Rows<std::shared_ptr<Piece>> pieces;
};
