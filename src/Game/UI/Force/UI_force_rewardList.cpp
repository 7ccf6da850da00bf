/*
 * Lists the tiers of a PeakRewards message, each row with the tier's name and icons made from its
 * items; a new message fills the list again.
 */
#include "Game/UI/Force/UI_force_rewardList.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/RewardGrid.h"

static void fillTier(Widget &row, const PeakRewards::Tier &tier)
{
	setText(row, "title", tier.name);
	fillRewardIcons(row, createObjs(tier.itemList), 3);
}

void UI_force_rewardList::create()
{
	PopUp::create();
	show("ui_fight1_rewardView");
	tiers = {*this, "listLayer", "ui_fight1_rewardItem", fillTier};
	on<PeakRewards>([this](const PeakRewards &rewards) { tiers.show(rewards.tiers); });
}
