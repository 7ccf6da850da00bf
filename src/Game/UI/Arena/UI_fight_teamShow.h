#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/TeamForm/LineUpPage.h"
#include "platform/widget/PageView.h"

class AvatarStrip;

// Another player's line-up, to be looked at: a page for each of his partners, and how they stand in a battle. Opened
// with an `OtherPlayer`; `viewLineup` asks for one.
class UI_fight_teamShow : public PopUp
{
public:
	void create() override;

private:
	void addPages(Widget &board);
	void addFaces();
	void buildNextPage();
	void changeEquipJewel();
	void showTeamForm();
	LineUpPage *page(int index) const { return static_cast<LineUpPage *>(pages->page(index)); }

	std::shared_ptr<const Player> team;
	PageView *pages = nullptr;
	AvatarStrip *faces = nullptr;
	bool isShowEquip = true; // else the pages show jewels
	int built = 0;			 // pages so far
};
