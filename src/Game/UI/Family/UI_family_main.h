#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgFamily.h"

// All families, for a player who has none yet: he applies to one, looks for one by its name, or founds his own. The
// server sends the list in pages, and the row below the last family asks for the next.
class UI_family_main : public FullScreen
{
public:
	void create() override;
	void free() override; // the next time the list begins anew

private:
	void refreshList(std::optional<bool> isLast);
	void search();

	Rows<std::optional<FamilyRecord>> families; // nothing: the row that asks for more
	bool lastCame = true;
};

// Asks for the name of a new family, and for its price.
class UI_family_create : public PopUp
{
public:
	void create() override;
};
