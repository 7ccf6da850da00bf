/*
 * Tells the player how often he was worshipped and shows the silver it brought as an object with
 * its amount. The button sends the claim and closes the form at once, without waiting for an
 * answer.
 */
#include "Game/UI/Family/UI_family_mobai.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "message/ids/Family.h"
#include "message/MsgFamily.h"
#include "message/Request.h"

void UI_family_mobai::create()
{
	PopUp::create();
	show("UI_Family_mobai");
	Worshipped thanks = given<Worshipped>();
	setMarkup("lefttimes", "您被其他玩家膜拜了[c 0xff0000]" + std::to_string(thanks.mobaiNum) + "[c 0x00561F]次");
	fillObject(*layer, createObj(TYPE_GOLD, 0, thanks.item_num), {.icon = "jiangliitem"});
	setNumber("itemnum", thanks.item_num);
	setText("desc", "膜拜规则说明：\n"
					"1.只能膜拜等级高于自己的家族成员。\n"
					"2.每次成功膜拜，可以获得一定的体力值，被膜拜的玩家则可以获得银币奖励。\n");
	onTap("bt_get", [this] {
		request(SEND_FAMILY, C_GUILD_WORSHIP_Re).send();
		closeForm();
	});
}
