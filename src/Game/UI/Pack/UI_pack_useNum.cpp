/*
 * Sends the request to use an item and, where more than one can be used, first asks how many. The
 * bag opens the pop-up with a UsableItem; confirming hands the picked count to useItem and closes
 * the form.
 */
#include "Game/UI/Pack/UI_pack_useNum.h"

#include "engine/SoundManager.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/IconItem.h"
#include "message/ids/Equip.h"
#include "message/Request.h"

void useItem(const Item &item, int count)
{
	request(SEND_EQUIP, C_ITEM_USE).i(item.m_guid).i(count).send();
	if (item.isTreasureBox())
		SoundManager::playEffect("sound/uiEffect/common_openbox_success.mp3");
	else if (item.m_dataId == staminaPill || item.m_dataId == energyPill)
		SoundManager::playEffect("sound/uiEffect/common_used_success.mp3");
}

void UI_pack_useNum::create()
{
	PopUp::create();
	show("ui_pack_useNum");
	auto [item, usable] = given<UsableItem>();
	if (!item)
		return;
	constexpr int mostAtOnce = 20;
	// With 35 usable the picker ends at 20, with 7 it ends at 7.
	int most = std::min(usable, mostAtOnce);
	IconItem icon(item);
	icon.ResetWidget(widget("icon"));
	icon.ResetWidgetForName(widget("name"));
	setText("maxNum", "当前可使用" + std::to_string(most) + "个");

	picker = CountPicker(most, CountPicker::Manner::use);
	pickCount(*layer, picker, [](int) {});
	onTap("btn_yes", [this, item = item] {
		useItem(*item, picker.count);
		closeForm();
	});
}
