/*
 * Shows what clearing a chapter earns and lets the player claim it. The button's state is settled
 * once, when the board opens. A claim sends the request and then calls `m_fun`, so that the opener
 * can change its own picture without waiting for the answer.
 */
#include "Game/UI/MapFight/UI_tongguanjiangli.h"

#include "Game/objs/StageProgress.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/ids/Fight.h"
#include "message/Request.h"

void UI_tongguanjiangli::create()
{
	PopUp::create();
	z = std::max(z, 1);
	ChapterReward reward = given<ChapterReward>();
	const FuBenCfg *chapter = getFuBenCfg(reward.m_fubenId);
	ShownRewards rewards;
	for (const RewardCfg &earned : chapter ? chapter->tongguan : std::vector<RewardCfg>{})
		if (auto object = createObj(earned.kind, earned.id, earned.count))
			rewards.push_back(object);

	growFrom(reward.m_beginPosition, pickLayout(rewards.size(), {"ui_tongguanjiangli", "ui_tongguanjiangli_adapt_1",
																 "ui_tongguanjiangli_adapt_2"}));
	// Three stages cleared out of ten read "3/10"; an unknown chapter has a total of 0.
	std::string progress = std::to_string(stageProgress().getBigStageInfo(reward.m_fubenId).cleared) + "/" +
						   std::to_string(chapter ? chapter->subfuben.size() : 0);
	setMarkup("jindu", "[c 0xFFFF00]关卡进度 [c 0x00FF00]" + progress + " [c 0xFFFF00]通关后可获得奖励");
	fillRewardGrid(*layer, "scroll", rewards, RewardCount::brief);
	showButton(reward);
}

void UI_tongguanjiangli::showButton(const ChapterReward &reward)
{
	bool claimed = stageProgress().IsStageRewardOver(reward.m_fubenId);
	bool earned = !claimed && stageProgress().IsStageOver(reward.m_fubenId);
	widget("bt_ok").bright = earned;
	setText("bt_ok", claimed ? "已领取" : earned ? "领取" : "未通关");
	// The handler takes copies, since `reward` belongs to `create` and is gone by the time of the
	// tap. Unless the reward is there to claim, a tap just closes the board.
	onTap("bt_ok", [this, reward, earned] {
		if (earned) {
			request(SEND_FIGHT, C_FIGHT_STAGE_REWARD).i(reward.m_fubenId).send();
			if (reward.m_fun)
				reward.m_fun();
		}
		closeForm();
	});
}
