/*
 * Lets the player drag partners from board to board and hands over the new order once, when the
 * form is freed. `order` holds the guid and the figure for each position. A drag runs through
 * pick(), the move handler, drop() and exchange(), which changes only `order` and the screen.
 * `picked` names the position being dragged and is what the later steps start from.
 */
#include "Game/UI/TeamForm/UI_team_formChange.h"

#include "Game/objs/Player.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/TeamForm/BattleOrder.h"
#include "platform/scene/Stage.h"
#include "sdk/Tracking.h"

void UI_team_formChange::create()
{
	PopUp::create();
	show("ui_team_formation");
	for (int position = 0; position < int(order.size()); position++)
		addPartner(position);

	constexpr int beforeTheBoard = -1;
	// Relies on `picked` naming a position with a figure, so it may run only after pick() has
	// returned true.
	auto move = [this](Point where) { order[size_t(picked)].item->at = widget("teamFormation").fromWindow(where); };
	drags = stage().touches.listen(widget("teamFormation"), beforeTheBoard,
								   {.began = [this](Point where) { return pick(where); },
									.moved = move,
									.ended = [this](Point where) { drop(where); },
									.cancelled = [this] { drop({}); }});
}

void UI_team_formChange::free()
{
	// When the whole game is being left, the order is not handed over.
	if (GameUIManager::leavingGame)
		return;
	sendLogInfo(24);
	// The array starts without values and is filled from `order`, which must therefore have
	// exactly six entries.
	std::array<int, 6> guids;
	std::transform(order.begin(), order.end(), guids.begin(), [](const Partner &partner) { return partner.guid; });
	player().refreshFightingCard(guids);
}

// ---- the partners ----

void UI_team_formChange::addPartner(int position)
{
	// A free position keeps its empty entry. pick() passes over it for want of a figure, yet a
	// partner can be dropped there.
	if (auto card = player().getFightingCard(position)) {
		auto item = standingPartner(*card);
		item->name = "moveCard" + std::to_string(position + 1);
		item->at = standOn(board(position));
		widget("teamFormation").add(item, 1);
		order[size_t(position)] = {card->m_guid, item.get()};
	}
	showLabels(position, true);
}

void UI_team_formChange::showLabels(int position, bool shown)
{
	auto card = player().getCardById(order[size_t(position)].guid);
	nameStand(board(position), shown ? card.get() : nullptr);
}

// ---- dragging ----

bool UI_team_formChange::pick(Point where)
{
	for (size_t position = 0; position < order.size(); position++) {
		Widget *item = order[position].item;
		if (!item || !item->windowRect().contains(where))
			continue;
		picked = int(position);
		item->at = widget("teamFormation").fromWindow(where);
		item->setScale(1.2f);
		item->setZ(2);
		showLabels(picked, false);
		return true;
	}
	return false;
}

// Between the boards, or when the touch is taken away, he goes back.
void UI_team_formChange::drop(std::optional<Point> where)
{
	int target = picked;
	// The search runs downwards and each hit replaces the last, so the lowest position wins where
	// boards overlap. Without a point it does not run, and the target stays the old position.
	for (int position = int(order.size()) - 1; where && position >= 0; position--)
		if (board(position).windowRect().contains(*where))
			target = position;
	order[size_t(picked)].item->setScale(1);
	order[size_t(picked)].item->setZ(1);
	exchange(picked, target);
}

void UI_team_formChange::exchange(int from, int to)
{
	constexpr float seconds = 0.2f;
	// No new drag may begin while the figures glide; the end of the dragged partner's move turns
	// the touches on again.
	stage().touches.setEnabled(drags, false);
	Partner &going = order[size_t(from)], &other = order[size_t(to)];
	going.item->run(
		sequence(moveTo(seconds, standOn(board(to))), call([this] { stage().touches.setEnabled(drags, true); })));
	if (from != to && other.item)
		other.item->run(moveTo(seconds, standOn(board(from))));
	// `going` and `other` refer to the positions, not to the partners, so both moves must be
	// started before the swap. On an empty board the free entry goes to the old position; when
	// from and to are the same, he only glides back.
	std::swap(going, other);
	// The labels are read from `order` by position, so they are written after the swap.
	showLabels(from, true);
	showLabels(to, true);
}
