/*
 * Shows the results of a sweep, one list item for each run with its number, the player's level and
 * experience, and a strip of rewards. Without SweepResults the list stays empty. The level shown
 * is the current one, so a change of the player refreshes it in all runs alike.
 */
#include "Game/UI/MapFight/UI_lianzhanjiesuan.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/MapFight/ResultTitle.h"
#include "message/Changes.h"
#include "message/MsgFight.h"
#include "platform/widget/ListView.h"

static void showLevel(Widget &run)
{
	const Value &exp = player().m_exp;
	setNumber(run, "lvnum", player().m_level);
	setPercent(run, "expBar", float(exp.getPercent()));
	setText(run, "curExp", std::to_string(exp.getValue()) + "/" + std::to_string(exp.getMaxValue()));
}

void UI_lianzhanjiesuan::create()
{
	PopUp::create();
	z = std::max(z, 2);
	addColorBg(layer.get());
	// The title waits until the board has dropped in; -10 sets it ten points below the edge.
	dropIn("ui_lianzhanjiesuan", [this] { addResultTitle(widget("awardBoards"), ResultTitle::sweep, -10); });
	if (auto *results = ifGiven<SweepResults>())
		for (size_t i = 0; i < results->runs.size(); i++)
			addRun(int(i) + 1, results->runs[i]);
	onTap("bt_sure", [this] { closeForm(); });
	on<PlayerChanged>([this] { // the experience of the sweep comes behind its results
		auto &runs = widget<ListView>("listLayer");
		for (int i = 0; i < runs.count(); i++)
			showLevel(*runs.item(i));
	});
}

void UI_lianzhanjiesuan::addRun(int number, const Rewards &rewards)
{
	auto &runs = widget<ListView>("listLayer");
	runs.setItemModel("ui_lianzhan_item");
	Widget &run = runs.appendModel();
	::setText(run, "cishu", "第" + std::to_string(number) + "次");
	showLevel(run);

	auto &won = ::widget<ListView>(run, "awardLayer");
	fillRewardStrip(won, createObjs(rewards), "ui_lianzhan_award", {.icon = "icon", .name = "name", .count = "num"});
	Rect row = won.box();
	// Three awards 90 wide with a gap of 10 fill 3 * 100 - 10 = 290, so in a row of 500 the strip
	// moves right by 105. Without awards the result is not above 0, and the box stays as it is.
	float filled = won.count() * (won.item(0) ? won.item(0)->size.width + won.gap : 0) - won.gap;
	if (filled > 0 && filled < row.width) // a few stand in the middle
		won.setBox({row.x + (row.width - filled) / 2, row.y, filled, row.height});
}
