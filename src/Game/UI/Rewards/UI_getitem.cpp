/*
 * Plays a sound and shows received rewards in a grid. The rewards are turned into objects before
 * any layout is shown, because their number decides which of the three layouts is taken.
 */
#include "Game/UI/Rewards/UI_getitem.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/UIMessage.h"

// What can't be shown keeps its place, with its count alone.
static std::shared_ptr<GameData> shown(const RewardTriple &reward)
{
	if (auto object = createObj(reward.type, reward.id, reward.num))
		return object;
	auto unknown = std::make_shared<GameData>(reward.type);
	unknown->m_num = reward.num;
	return unknown;
}

void UI_getitem::create()
{
	PopUp::create();
	z = 10;
	SoundManager::playEffect("sound/uiEffect/common_get_success.mp3");
	RewardList received = given<RewardList>();
	ShownRewards rewards;
	for (const RewardTriple &reward : received.itemInfo)
		rewards.push_back(shown(reward));
	show(pickLayout(rewards.size(), {"ui_getitem", "ui_getitem_adapt_1", "ui_getitem_adapt_2"}));
	// The labels and the grid are parts of the layout, so they can be filled only after show.
	setText("title", received.title);
	setText("desc", received.message);
	fillRewardGrid(*layer, "list", rewards, RewardCount::full);
}
