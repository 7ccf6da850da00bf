#pragma once

#include "Game/UI/Help/HelpTab.h"
#include "Game/UI/Rows.h"

// The assistant: what is worth doing right now, each hint with the way there.
class UI_xiaozhushou : public HelpTab
{
public:
	void create() override;

private:
	void showHints();

	Rows<int> hints;
};
