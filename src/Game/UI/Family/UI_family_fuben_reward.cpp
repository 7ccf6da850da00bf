/*
 * Shows a chapter's possible drops in a reward layout whose button is replaced by a remark.
 */
#include "Game/UI/Family/UI_family_fuben_reward.h"

#include "Game/tables/Tables.h"
#include "Game/UI/Art/RewardGrid.h"
#include "message/MsgFamily.h"
#include "platform/widget/TextLabel.h"

void UI_family_fuben_reward::create()
{
	PopUp::create();
	FamilyChapterDrops drops = given<FamilyChapterDrops>();
	// The objects are made before `show`, because their number chooses among the three layouts.
	ShownRewards objects = createObjs(drops.dataForm);
	show(
		pickLayout(objects.size(), {"ui_tongguanjiangli", "ui_tongguanjiangli_adapt_1", "ui_tongguanjiangli_adapt_2"}));
	setText("Label_25", recordOrEmpty<FuBenCfg>(drops.fubenId).name);
	setMarkup("jindu", "[c 0xFFFF00]团队副本掉落");
	fillRewardGrid(*layer, "scroll", objects, RewardCount::brief);

	Widget &button = widget("bt_ok");
	setVisible("bt_ok", false);
	auto &remark = button.parent()->make<TextLabel>("挑战关卡后有概率掉落", 30.0f, rgb(0x7d0000));
	// The remark takes the hidden button's box, widened by 60 on both sides: x 100 and width 200
	// become x 40 and width 320, with the same centre.
	Rect place = button.box();
	constexpr float wider = 60;
	remark.setAlign(Align::center, Align::center);
	remark.setBox({place.x - wider, place.y, place.width + 2 * wider, place.height});
}
