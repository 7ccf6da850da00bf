/*
 * Shows the treasures the player can complete on two shelves, one for rings and one for the rest,
 * and offers for each either to grab or to combine. `refresh` works out both lists anew from the
 * player's pieces whenever `PiecesChanged` arrives, and `showTreasures` rebuilds the cells. Apart
 * from that the screen counts down the truce and sells a new one on a board laid over itself.
 * Results of requests come back as messages, not as return values.
 */
#include "Game/UI/Grab/UI_grab.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Looks.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Bars/UserInfo.h"
#include "Game/UI/Boards/BoardParts.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Snatch.h"
#include "message/MsgGrab.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/ScrollView.h"

constexpr int amulet = 4, ring = 5;
constexpr int firstAmulet = 30101, firstRing = 31101; // always there, so that nobody finds an empty shelf

void UI_grab::create()
{
	FullScreen::create();
	show("ui_grab", Above::purse);
	onTap("btn_freeFight", [this] { freeFight(); });
	// The cell is looked up at the time of asking, since each refresh replaces it; before the
	// first one there is nothing to find.
	for (const char *key : {"btn_grab", "btn_combine"})
		findAs(key, [this, key] { return guideDeco ? findWidget(*guideDeco, key) : nullptr; });

	on<PiecesChanged>([this] { refresh(); });
	on<TruceChanged>([this](const TruceChanged &truce) { updateFreeTime(truce.seconds); });
	on<MetersChanged>([this] { showMeter(*layer, "jingliBar", "jingli", player().m_Energy); });
	showMeter(*layer, "jingliBar", "jingli", player().m_Energy);
	// The account keeps the moment the truce ends, while `updateFreeTime` wants the seconds left;
	// a truce that is over gives zero or less.
	updateFreeTime(account<MsgGrab>().freeOverTime - Clock::wallSeconds());
	refresh();

	// Both shelves are already filled, so changing tabs only shows one and hides the other.
	tabs = Tabs(*layer, {"check_grabDeco", "check_grabFood"}, [this](int tab) {
		setVisible("scroll1", tab == 0);
		setVisible("scroll2", tab == 1);
	});
	tabs.select(0);
}

// ---- the treasures ----

// The refining crystal stands among the amulets.
static std::vector<GrabTarget> targets(bool rings)
{
	std::vector<GrabTarget> all;
	for (const TreasureCfg &treasure : getTreasureForm()) {
		// Counts different pieces, not copies: holding 3, 0 and 1 of a treasure's three pieces
		// gives 2.
		int held = int(std::ranges::count_if(treasure.pieceId,
											 [](int piece) { return player().getTreasurePieceByNum(piece) > 0; }));
		bool always = treasure.id == firstAmulet || treasure.id == firstRing;
		// Every treasure that is not a ring falls to the first shelf.
		if ((treasure.posType == ring) == rings && (held > 0 || always))
			all.push_back({&treasure, held});
	}
	// The swapped arguments reverse the order of `sortGrabItem`; equals keep the order of the
	// table.
	std::ranges::stable_sort(all, [](const GrabTarget &a, const GrabTarget &b) { return sortGrabItem(b, a); });
	return all;
}

static void fillTreasure(Widget &cell, const GrabTarget &target)
{
	const TreasureCfg &treasure = *target.treasure;
	bool whole = target.isCanCombine();
	setPicture(cell, "treasureBoard", TreasureBoard[size_t(treasure.quality) + 1]);
	fillObject(cell, createObj(TYPE_TREASURE, treasure.id), {.icon = "icon", .name = "name"});
	widget(cell, "curNum").setTextColor(whole ? rgb(0x00ff00) : rgb(0xff0000));
	setText(cell, "curNum", std::to_string(target.getNum) + "/" + std::to_string(treasure.pieceId.size()));
	// Exactly one of the two buttons is visible, depending on whether the treasure can be
	// combined.
	setVisible(cell, "btn_grab", !whole);
	setVisible(cell, "btn_combine", whole);

	// Only the id is captured: the list of targets is gone by the time of a tap.
	auto shown = [id = treasure.id] { return ShownObject{createObj(TYPE_TREASURE, id)}; };
	onTap(cell, "icon", [shown] { open("UI_treasure_pieceShow", shown()); });
	onTap(cell, "btn_grab", [shown] { open("UI_grabList", shown()); });
	onTap(cell, "btn_combine", [id = treasure.id] { request(SEND_SNATCH, C_COMPOSE).i(id).send(); });
}

void UI_grab::refresh()
{
	showTreasures("scroll1", targets(false));
	showTreasures("scroll2", targets(true));
}

void UI_grab::showTreasures(const char *place, const std::vector<GrabTarget> &targets)
{
	constexpr int perLine = 3;
	constexpr float left = 30, column = 200, line = 340;
	auto &shelves = widget<ScrollView>(place);
	// Rebuilding changes the content, so the scroll position is kept as a share and restored at
	// the end.
	float percent = shelves.percent();
	// Seven treasures need three lines, 3 * 340 = 1020; a short list still fills the window of the
	// shelf, so that it hangs from the top.
	float height = std::max(shelves.size.height, line * std::ceil(float(targets.size()) / perLine));
	shelves.removeChildren();
	shelves.setContentSize({shelves.size.width, height});
	for (size_t i = 0; i < targets.size(); i++) {
		auto cell = MyGui::createGui("ui_grab_item");
		Size size = cell->size;
		fillTreasure(*cell, targets[i]);
		// Heights count upwards, so lines are taken off the top: the fifth cell, index 4, stands
		// in column 1 at 30 + 200 = 230, one line of 340 down.
		cell->setBox({left + column * float(i % perLine), height - line * float(i / perLine) - size.height, size.width,
					  size.height});
		// The first amulet is always listed, so each rebuild of the first shelf points the
		// tutorial at its new cell.
		if (targets[i].treasure->id == firstAmulet)
			guideDeco = Ref(*cell);
		shelves.content.add(cell);
	}
	shelves.jumpToPercent(percent);
}

// ---- the truce ----

void UI_grab::updateFreeTime(int64_t seconds)
{
	auto hide = [this] {
		setVisible("text0", false);
		setVisible("freeTime", false);
	};
	// Shown again first, because an earlier countdown may have hidden them; the check at the end
	// covers a truce already over.
	setVisible("text0", true);
	setVisible("freeTime", true);
	countDown(widget("freeTime"), double(seconds), {.done = hide});
	if (seconds <= 0)
		hide();
}

void UI_grab::freeFight()
{
	// The values go to the server as they are, 0 for the sign and 1 for gold, so their order
	// matters.
	enum Price
	{
		sign,
		gold
	};
	auto board = std::make_shared<TouchLayer>();
	board->takesEveryTouch = true;
	addColorBg(board.get());
	board->load("ui_grab_freeBattle");
	auto token = createObj(TYPE_ITEM, truceSign), coin = createObj(TYPE_PGOLD, 0, 20);
	std::string name = token->getName(), coins = coin->getName();
	::setPicture(*board, "icon1", token->getIcon());
	::setPicture(*board, "icon2", coin->getIcon());
	::setText(*board, "curNum", "当前拥有：" + std::to_string(player().getItemNum(truceSign)));
	::setText(*board, "need1", name + "x1");
	::setText(*board, "need2", coins + "x20");
	::setText(*board, "introduce", "消耗" + name + "或" + coins + "，可免战4小时");

	// The closures are kept by the board's own widgets and therefore hold a plain pointer; a
	// shared one would make the board keep itself alive.
	auto buy = [board = board.get()](Price with) {
		return [board, with] {
			request(SEND_SNATCH, C_ADD_AVOID).i(with).send();
			// Comes last, as the board and this closure with it may be gone afterwards.
			board->remove();
		};
	};
	for (const char *key : {"icon1", "key1"})
		::onTap(*board, key, buy(sign));
	for (const char *key : {"icon2", "key2"})
		::onTap(*board, key, buy(gold));
	::onTap(*board, "close", [board = board.get()] {
		SoundManager::playCloseFormEffect();
		board->remove();
	});
	layer->add(board, 5);
}
