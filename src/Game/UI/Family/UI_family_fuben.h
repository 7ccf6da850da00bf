#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgFamily.h"

// The chapters of the family's dungeon, with the tokens that open them; opened, and told anew, with `FamilyDungeon`.
class UI_family_fuben : public FullScreen
{
public:
	void create() override;

private:
	void refreshForm(const FamilyDungeon &dungeon);

	Rows<FamilyDungeon::Chapter> chapters;
};
