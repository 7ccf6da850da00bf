/*
 * Runs the prayer board: taps send requests, and the server's PrayerState decides what both racks
 * show. A flag set before a request makes the next state turn a rack over instead of just
 * redrawing it. While the stars of a full upper rack are flying, new states are stored but not
 * drawn, and the last star to arrive draws them. The star bar is moved separately, frame by frame.
 */
#include "Game/UI/Shop/UI_qifu_main.h"

#include "Game/UI/Art/Marks.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/ids/Prayer.h"
#include "message/Request.h"
#include "platform/base/Random.h"
#include "platform/widget/Slider.h"

static const char rules[] = "1.\t点亮任何一块下排福牌，或者点亮全部上排福牌，都能得到福星。\n\n"
							"2.\t下排翻出的脸跟上排哪块一样，就算祈福成功一次。上排四块全亮，再送一份福星。\n\n"
							"3.\t福星可以换奖励，攒得越多，换得越多。\n\n"
							"4.\t每天可以免费刷新1次。再要刷新，每次用1块祈福牌，没有牌就花金币。\n\n"
							"5.\t每天0点，祈福次数、免费刷新和福星奖励都从头算起。";

void UI_qifu_main::create()
{
	FullScreen::create();
	show("ui_qifu_main", Above::purse);
	if (getSceenProportion() <= SceenProportion_PAD)
		widget("bglayer").setScale(0.8f);
	for (int k = 1; k <= 4; k++)
		wishes.emplace_back(widget("paizi_up_" + std::to_string(k)));
	for (int k = 1; k <= 5; k++) {
		choice.emplace_back(widget("paizi_down_" + std::to_string(k)));
		// The tap carries an index, since the vector may move its plaques while it grows. The
		// widget names count from 1, the racks from 0.
		choice.back().place.onTap([this, k] { pray(size_t(k) - 1); });
	}
	findAs("three", [this] { return &choice[2].place; });
	onTap("bt_chakanshuoming", [] { createShuoMingLayer("祈福规矩", rules); });
	onTap("bt_getReward", [] { request(SEND_QIFU, C_BLESS_REWARDUI).send(); });
	onTap("bt_update", [this] { refreshChoice(); });
	keepCurrent([] { request(SEND_QIFU, C_BLESS_UI).send(); });

	on<PrayerState>([this](const PrayerState &news) {
		// Stored even while stars are gathering, because the refresh after the last star needs the
		// newest state.
		state = news;
		if (!gathering)
			refreshForm();
	});
	on<PrayerAnswered>([this] { gatherStars(); });
	onFrame([this](float dt) { fillBar(dt); });
	moveSometimes();
}

// Now and then the wind moves a plaque.
void UI_qifu_main::moveSometimes()
{
	constexpr float every = 3;
	after(every, [this] {
		size_t any = size_t(randomBetween(0, int(wishes.size() + choice.size()) - 1));
		// One try in 30, every 3 seconds, makes about one movement in 90 seconds. The nine plaques
		// are numbered through, wishes first, so number 6 is choice[2].
		if (!turning && randomBetween(1, 30) == 30)
			(any < wishes.size() ? wishes[any] : choice[any - wishes.size()]).sway();
		moveSometimes();
	});
}

// ---- the board ----

void UI_qifu_main::refreshForm()
{
	setText("qifu_num", "今日祈福次数:" + std::to_string(state.qifuLeftCount) + "/16");
	setMarkup("cost", "消耗: [i icon_jinbi.png] " + std::to_string(state.needGold) + " 或 [i icon_qifu.png] 1");
	setText("update_num", "免费刷新次数:" + std::to_string(state.freeUpdateCount));
	setMarkup("owner", "拥有: [i icon_qifu.png] ([c 0x00ff00]" + std::to_string(state.needItemNum) + "[c 0xffffff])");
	setText("tips", "点亮4个福牌,奖励" + std::to_string(state.rewardFuXingNum) + "福星");
	setText("fuxing_num", "福星数 : " + std::to_string(state.curFuXingNum));
	showRedPoint(state.rewardDot, findWidget(*layer, "bt_getReward"));
	// Must be read before the two exchanges below, which clear the flags so that each turn happens
	// once.
	turning = wishesTurn || choiceTurns;
	showRack(wishes, state.ups, std::exchange(wishesTurn, false));
	showRack(choice, state.downs, std::exchange(choiceTurns, false));
}

void UI_qifu_main::showRack(std::vector<PrayerPlaque> &rack, const std::vector<PrayerState::Plaque> &plaques, bool turn)
{
	// The shorter of the two lists sets the limit, so a state with fewer plaques leaves the rest
	// as they are.
	for (size_t k = 0; k < std::min(rack.size(), plaques.size()); k++)
		if (turn)
			rack[k].turnTo(plaques[k], [this] { turning = false; });
		else
			rack[k].show(plaques[k]);
}

// 130 stars fill the bar. It climbs to what was won.
void UI_qifu_main::fillBar(float dt)
{
	constexpr int full = 130;
	constexpr float perSecond = 60;
	// In whole percent, at most 100: 65 stars give 65 * 100 / 130 = 50.
	auto wanted = float(std::min<int64_t>(100, int64_t(state.curFuXingNum) * 100 / full));
	// The starting value -1 and a drop in stars are taken over at once; only a gain is climbed,
	// from 20 to 50 percent in half a second.
	if (stars < 0 || stars > wanted)
		stars = wanted;
	else if (!gathering)
		stars = std::min(wanted, stars + perSecond * dt);
	widget<Slider>("jindutiao").setPercent(stars);
}

// ---- what the player does ----

Point UI_qifu_main::middleOf(const Widget &widget) const
{
	Rect place = widget.windowRect();
	// Stars fly in the layer's coordinates, so places of widgets anywhere in the tree are brought
	// there through the window's.
	return layer->fromWindow({place.x + place.width / 2, place.y + place.height / 2});
}

void UI_qifu_main::pray(size_t place)
{
	if (place >= state.downs.size() || flying || turning || gathering)
		return;
	// Copied now, as a new state may arrive during the flight.
	int face = state.downs[place].id;
	if (state.qifuLeftCount <= 0) // the server says why not
		return request(SEND_QIFU, C_BLESS_CLICK).i(face).send(false);
	flying = true;
	flyStar(*layer, middleOf(choice[place].place), middleOf(widget("jindutiao")), 0, 0.6f, [this, face] {
		flying = false;
		// The request leaves when the star has arrived, 0.8 seconds after the tap. The flag is set
		// first, so that the answer turns the lower rack.
		choiceTurns = true;
		request(SEND_QIFU, C_BLESS_CLICK).i(face).send();
	});
}

void UI_qifu_main::refreshChoice()
{
	// A single lit wish is enough to refuse new plaques.
	if (std::ranges::find(state.ups, int(PLAQUE_LIT), &PrayerState::Plaque::state) != state.ups.end())
		return front().toast("主人，当前已有目标祈福牌啦~");
	choiceTurns = true;
	request(SEND_QIFU, C_BLESS_FRESH).send();
}

// All four are lit: one star after the other flies off, and then come four new wishes.
void UI_qifu_main::gatherStars()
{
	constexpr float between = 0.2f;
	gathering = wishesTurn = true;
	for (size_t k = 0; k < wishes.size(); k++) {
		// Shown lit whatever the stored state says, as the news of success may come before a state
		// that has it.
		if (k < state.ups.size())
			wishes[k].show({state.ups[k].id, PLAQUE_LIT});
		bool last = k + 1 == wishes.size();
		// Star k leaves after 0.2 * k seconds. The fourth arrives after 0.6 + 0.2 + 0.2 = 1
		// second, and it alone carries the callback that ends the gathering.
		flyStar(*layer, middleOf(wishes[k].place), middleOf(widget("jindutiao")), between * float(k), between,
				last ? std::function<void()>([this] {
					gathering = false;
					refreshForm();
				})
					 : nullptr);
	}
}
