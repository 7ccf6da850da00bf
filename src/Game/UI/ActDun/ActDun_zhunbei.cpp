/*
 * Two pop-ups that stand before a fight and start it through the same request. The first shows the
 * attempts and possible drops of a stage from the ActDunInfo it was given; the second builds the
 * jewel dungeon's table of tiers from the account's dunlist. Both send the fight first and then
 * close.
 */
#include "Game/UI/ActDun/ActDun_zhunbei.h"

#include "Game/UI/Art/RewardGrid.h"
#include "message/Account.h"
#include "message/ids/ActDun.h"
#include "message/MsgActDun.h"
#include "message/Request.h"
#include "platform/widget/Image.h"
#include "platform/widget/Panel.h"

// Takes stages counted from 1 and sends them counted from 0, so the jewel dungeon's single stage 1
// goes out as 0.
static void fight(int dungeon, int stage) { request(SEND_ACTDUN, C_ACTDUN_ACTDUN).i(dungeon).i(stage - 1).send(); }

void ActDun_zhunbei::create()
{
	PopUp::create();
	z = std::max(z, 1);
	ActDunInfo info = given<ActDunInfo>();
	ShownRewards drops = createObjs(info.drops);
	growFrom({0, 0}, pickLayout(drops.size(), {"ui_zhandouzhunbei_fuben_3", "ui_zhandouzhunbei_fuben_3_adapt_1",
											   "ui_zhandouzhunbei_fuben_3_adapt_2"}));
	setText("Label_865", std::to_string(info.m_num));
	fillRewardGrid(*layer, "list", drops, RewardCount::none);
	onTap("bt_sure", [this, info] {
		fight(info.m_id, info.m_index);
		closeForm();
	});
}

// ---- jewels ----

void UI_jewel_fightStart::create()
{
	PopUp::create();
	show("UI_Jewel_fight_start");
	setText("textDes", "5回合内伤害总值达到对应档次时可获得相应数量的奖励");
	showTiers();
	onTap("btn_fight", [this] {
		fight(ActiveDungeon_JEW, 1);
		closeForm();
	});
}

// The table's first line holds the headings, and is the model of the others.
void UI_jewel_fightStart::showTiers()
{
	constexpr int stripe = 100;
	constexpr float air = 30;
	const auto &rows = account<MsgActDun>().dunlist;
	auto row = std::ranges::find(rows, int(ActiveDungeon_JEW), &ActDunRow::id);
	// If the dungeon isn't in the list there are no tiers, and only the headings stand in the
	// table.
	const auto tiers = row == rows.end() ? std::vector<ActDunRow::Tier>() : row->dataForm;

	Widget &table = widget("inner");
	auto &model = widget<Panel>("itemModel");
	// One line more than there are tiers, for the headings: four tiers make five lines, with the
	// description and some air on top.
	float line = model.size.height, lines = float(tiers.size() + 1);
	table.resize({table.size.width, lines * line + widget("textDes").size.height + air});
	for (size_t k = 0; k < tiers.size(); k++) {
		auto tier = std::static_pointer_cast<Panel>(model.clone());
		tier->name = "";
		// The clone starts at the model's place, so the first tier (k = 0) has to move by one
		// whole line to clear the headings.
		tier->at.y -= float(k + 1) * line;
		tier->colorAlpha = k % 2 ? stripe : 0;
		::setText(*tier, "text1", tiers[k].damage);
		Widget &count = ::widget(*tier, "text2");
		count.setText(std::to_string(tiers[k].rewards) + "颗");
		auto &egg = count.make<Image>("UIRes/UIProject/UI_res/UI_activity/gold_egg.png");
		egg.setScale(0.45f);
		egg.anchor = {0, 0.5f};
		// Half the label's width plus a gap of 5, so the text must be set before its width is read
		// here.
		egg.at = {count.size.width / 2 + 5, 0};
		table.add(tier);
	}
}
