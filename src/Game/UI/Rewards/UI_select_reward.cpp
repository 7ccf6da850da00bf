/*
 * Offers the rewards as rows and sends the index of the chosen one, or -1 when the close button is
 * tapped. A tap on a row goes through selectIndex, which leaves only that row's box ticked, and
 * then enables the confirm button.
 */
#include "Game/UI/Rewards/UI_select_reward.h"

#include "engine/SoundManager.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "message/ids/Ui.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "platform/widget/CheckBox.h"
#include "platform/widget/ListView.h"

constexpr int nothingChosen = -1;

void UI_select_reward::create()
{
	PopUp::create();
	show("ui_select_reward");
	RewardChoice choice = given<RewardChoice>();
	setText("title", choice.msg);
	for (size_t i = 0; i < choice.dataForm.size(); i++)
		addRow(int(i), choice.dataForm[i]);

	// seleceIndex starts at 0, which is also the first reward; the button stays off until a row is
	// tapped, so that 0 isn't sent without a choice.
	setEnabled("btn_ok", false);
	onTap("btn_ok", [this, id = choice.id] {
		request(SEND_UI, C_UI_REWARD_SELECT).i(id).i(seleceIndex).send();
		closeForm();
	});
	onTap("closeBtn", [this, id = choice.id] {
		SoundManager::playCloseFormEffect();
		request(SEND_UI, C_UI_REWARD_SELECT).i(id).i(nothingChosen).send(false);
		closeForm();
	});
}

void UI_select_reward::addRow(int index, const RewardTriple &reward)
{
	auto &list = widget<ListView>("listLayer");
	Widget &row = list.append(widget("itemModel").clone());
	row.visible = true;
	fillObject(row, createObj(reward.type, reward.id, reward.num),
			   {.icon = "icon", .name = "name", .text = "info", .count = "num", .details = true});
	::widget(row, "check").touchable = false;
	row.onTap([this, index] {
		selectIndex(index);
		setEnabled("btn_ok", true);
	});
}

void UI_select_reward::selectIndex(int index)
{
	auto &list = widget<ListView>("listLayer");
	// An index past the end changes nothing, and the earlier choice stays.
	if (index >= list.count())
		return;
	seleceIndex = index;
	for (int i = 0; i < list.count(); i++)
		::widget<CheckBox>(*list.item(i), "check").setSelected(i == index);
}
