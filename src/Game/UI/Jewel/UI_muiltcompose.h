#pragma once

#include "Game/objs/Jewel.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"

// A kind of jewels: its best one that can be made, and its name.
struct JewelKind
{
	int jewid = 0;
	std::string jewname;
};

// One kind of jewels, level by level: how many there are to spare, and a key that makes three of them one of the next.
// Opened with a `JewelKind`.
class UI_muiltcompose : public FullScreen
{
public:
	void create() override;

private:
	struct Level
	{
		const JewCfg *jewel;
		int spare; // worn by nobody
	};

	void countJewels();
	void fill(Widget &row, const Level &level);
	void compose(const JewCfg &jewel);
	void refreshTable(int result);

	JewelKind kind;
	std::vector<Level> levels;
	int composed = 0;	   // the level that was asked for last
	bool outdated = false; // an answer may have been lost: the next news of the bag hold the truth
	Rows<Level> list;
};
