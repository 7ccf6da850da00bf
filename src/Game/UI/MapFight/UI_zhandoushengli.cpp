/*
 * Shows a won stage: cheering partners, rewards and a bar that runs from the old experience to the
 * new. `addWinners` needs the board and so comes after `dropIn`; it may move and shrink the board,
 * and sets `titleAbove` for the callback that adds the title. The bar's movement is a chain:
 * `raiseExperience` starts `fillBar`, which starts a second run when the level has risen.
 */
#include "Game/UI/MapFight/UI_zhandoushengli.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/MsgFight.h"
#include "platform/scene/Stage.h"
#include "platform/widget/LoadingBar.h"
#include "sdk/Tracking.h"

void UI_zhandoushengli::create()
{
	ResultScreen::create();
	SoundManager::playEffect("sound/uiEffect/eff_battle_win.mp3");
	StageVictory victory = given<StageVictory>();
	ShownRewards rewards = createObjs(victory.overdata.rewards);
	dropIn(pickLayout(rewards.size(), {"ui_zhandoushengli", "ui_zhandoushengli_adapt_1"}),
		   [this] { addResultTitle(widget("biankuang"), ResultTitle::victory, titleAbove); });
	addWinners();
	fillRewardGrid(*layer, "list", rewards, RewardCount::brief, true);
	raiseExperience(victory.m_lastLevel, victory.m_lastExp);
	shareOnTap("bt_fenxiang");
	onTap("bt_sure", [this] {
		sendFirstLogInfo({19, 31, 44});
		confirm();
	});
}

// The first three of the battle order cheer behind the board, as far up as the ribbon over their heads leaves room. A
// board that leaves too little moves down, and becomes smaller if that isn't enough.
void UI_zhandoushengli::addWinners()
{
	constexpr float ribbon = 265, overHeads = 62, figure = 290, least = 150, below = 10;
	Widget &frame = widget("biankuang");
	float window = VogGetWinSize().height;
	frame.at.y += std::max(0.0f, (window - 960) / 2);
	float top = frame.at.y + frame.size.height / 2, scale = 1;
	// In a window 960 high, a board 600 high with its top at 650 leaves 960 - 265 - 650 = 45, less
	// than 150. It shrinks to 800 / 865, about 0.92, and sits 10 above the window's edge, which
	// leaves just 150 under the shrunken ribbon.
	if (window - ribbon - top < least) {
		scale = std::min(1.0f, (window - least - below) / (ribbon + frame.size.height));
		frame.setScale(scale);
		frame.at.y = below + frame.size.height / 2 * scale;
		top = below + frame.size.height * scale;
	}
	// The room is capped at 261, the height of the largest figure. With only 150, the feet lie 111
	// below the board's top, hidden behind it.
	float room = std::min(window - ribbon * scale - top, 0.9f * figure), feet = top + room - 0.9f * figure;
	constexpr Point places[] = {{320, 0.9f}, {130, 0.78f}, {510, 0.78f}}; // and sizes
	int shown = 0;
	// Empty places are passed over. The first partner found takes the middle and is the largest.
	for (int position = 0; position < 6 && shown < 3; position++)
		if (auto card = player().getFightingCard(position)) {
			auto [x, size] = places[shown++];
			auto winner = std::make_shared<Node>();
			showCardArt(*winner, *card, {size, {x, feet}, 0, false});
			frame.parent()->add(winner, -1);
		}
	if (shown > 0)
		titleAbove = (room + overHeads) / scale;
}

// A new level fills the bar to its end and begins it once more, however many levels it were.
void UI_zhandoushengli::raiseExperience(int lastLevel, double lastExp)
{
	const Value &exp = player().m_exp;
	double reached = exp.getPercent();
	setText("Label_1884", std::to_string(exp.getValue()) + "/" + std::to_string(exp.getMaxValue()));
	setPercent("LoadingBar_1883", float(lastExp));
	setNumber("lvnum", lastLevel);
	after(0.5f, [=, this] {
		if (player().m_level == lastLevel)
			return fillBar(lastExp, reached);
		// From level 12 at 80 percent to level 13 at 30, the bar runs from 80 to 100, the number
		// changes, and it runs from 0 to 30.
		fillBar(lastExp, 100, [this, reached] {
			setNumber("lvnum", player().m_level);
			fillBar(0, reached);
		});
	});
}

void UI_zhandoushengli::fillBar(double from, double to, std::function<void()> done)
{
	constexpr float seconds = 2;
	auto &bar = widget<LoadingBar>("LoadingBar_1883");
	bar.onFrame([=, &bar, passed = 0.0f](float dt) mutable {
		passed = std::min(passed + dt, seconds);
		bar.setPercent(float(from + (to - from) * passed / seconds));
		if (passed < seconds)
			return;
		// The handler is removed before `done` is called, since `done` may start the next run on
		// the same bar, and removing it afterwards would stop that run.
		bar.onFrame({});
		if (done)
			done();
	});
}
