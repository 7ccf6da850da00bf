#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"

// Medals: nobody awards any yet, and nothing leads here. One in full, with what it adds.
class UI_medal : public FullScreen
{
public:
	void create() override;
};

// The cabinet for them, and in a second tab for their fragments.
class UI_medal_main : public FullScreen
{
public:
	void create() override;

private:
	void showMedalList();
	void showPieceList();

	Rows<std::string> medals, pieces;
	Tabs tabs;
};
