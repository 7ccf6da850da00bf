/*
 * Lists the rewards for numbers of completed explorations, with one key to claim them. create
 * fills the rows and finds out whether any can be claimed; later ExploreClaims marks rows by their
 * position, so its flags must be in the same order as the rows.
 */
#include "Game/UI/Discovery/UI_tansuojiangli.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/IconItem.h"
#include "message/ids/Explore.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"

static void fill(Widget &row, const ExploreRewards::Row &reward, int completed)
{
	constexpr size_t places = 4;
	// With 7 completed, a reward for 10 shows the number needed; from 10 on it reads as ready to
	// claim.
	bool earned = reward.times <= completed;
	setText(row, "text", earned ? "可领取" : "完成次数\n" + std::to_string(reward.times) + "次");
	if (reward.claimed)
		setClaimButton(widget(row, "text"), ClaimState::claimed);
	// A row has four places, named item1 to item4: further items aren't shown, and places without
	// an item are left as the layout has them.
	for (size_t k = 0; k < std::min(places, reward.items.size()); k++) {
		auto [kind, id, count] = reward.items[k];
		std::string item = "item" + std::to_string(k + 1);
		setVisible(row, item, true);
		fillObject(row, createObj(kind, id, count), {.icon = item, .name = item + "name", .count = item + "num"});
	}
}

void UI_tansuojiangli::create()
{
	PopUp::create();
	z = std::max(z, 1);
	show("ui_tansuojiangli");
	Widget &board = widget("bglayer");
	board.at = {VogWinCenterX(), VogWinCenterY()};
	if (getSceenProportion() <= SceenProportion_PAD)
		board.setScale(0.9f);

	auto rewards = given<ExploreRewards>();
	auto &list = widget<ListView>("scroll");
	bool claimable = false;
	for (const ExploreRewards::Row &row : rewards.rows) {
		fill(list.appendModel(), row, rewards.allTimesDays);
		claimable |= !row.claimed && row.times <= rewards.allTimesDays;
	}
	setText("curTimesText", "当前完成次数 " + std::to_string(rewards.allTimesDays));
	setEnabled("lingqu", claimable);
	// The request names no row.
	onTap("lingqu", [] { request(SEND_EXPLORE, C_EXPLORE_LINGJIANG).send(); });
	on<ExploreClaims>([this](const ExploreClaims &claims) { updateState(claims.claimed); });
}

void UI_tansuojiangli::updateState(const std::vector<bool> &claimed)
{
	auto &list = widget<ListView>("scroll");
	// The shorter of the two lists sets the limit, so a differing number of flags can't reach past
	// the rows.
	for (int k = 0; k < std::min(list.count(), int(claimed.size())); k++)
		if (claimed[size_t(k)])
			setClaimButton(::widget(*list.item(k), "text"), ClaimState::claimed, true);
	// The key goes off whatever the answer holds; what can be claimed is worked out again when the
	// screen is next opened.
	setEnabled("lingqu", false);
}
