/*
 * Shows a fixed text about rewards between two figures, under the shared row of icons. Everything
 * is set once in `create`; the code here asks the server for nothing.
 */
#include "Game/UI/Gifts/UI_3chongli.h"

#include "Game/UI/Gifts/BenefitMenu.h"

void UI_3chongli::create()
{
	// 3 is this screen's place in the table of benefits, which lights its own icon.
	constexpr int benefit = 3, porter = 12006, smith = 13001;
	static const std::string rules =
		"[c 0x00ff00]一、登录领不删档内测礼包\n"
		"[c 0xffffff]到封测最后一天，一共来过3天，不删档内测时送您[c 0xffff00]300金币[c 0xffffff]；"
		"来过7天，送[c 0xffff00]500金币[c 0xffffff]。\n"
		"[c 0x00ff00]二、冲级抢不删档内测豪礼\n"
		"[c 0xffffff]到那天，百工坊有20级，送[c 0xffff00]1000金币[c 0xffffff]；"
		"有25级，送[c 0xffff00]1500金币、100000银币和5颗体力丹[c 0xffffff]。\n"
		"[c 0x00ff00]三、拼战力不删档内测有奖\n"
		"[c 0xffffff]到那天，战斗力排在前50名的，每位送[c 0xffff00]1000金币[c 0xffffff]。\n"
		"[c 0xff0000]【注】前两样各领一份，按够得着的最高一档算。"
		"上回测试得过奖的，按上回最高的一档算。第三样可以再得一次。";
	FullScreen::create();
	show("ui_huodong_3chongli", Above::nothing);
	createMenuList(*this, benefit);
	setMarkup("zi2", rules);
	addHost(*this, porter, 125);
	addHost(*this, smith, 508);
}
