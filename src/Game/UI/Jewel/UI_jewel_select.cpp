/*
 * Lists the jewels that could go into one place on a partner and sends the chosen one to be put
 * on. create keeps the place it was opened with, which both the filter and putOn read afterwards.
 */
#include "Game/UI/Jewel/UI_jewel_select.h"

#include "Game/objs/Player.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Jewel/JewelRow.h"
#include "message/Front.h"
#include "message/ids/Jewel.h"
#include "message/Request.h"

void UI_jewel_select::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_team_assistList", Above::nothing);
	setText("topTitle", "选择宝石");
	place = given<GearPlace>();
	list = {*this, "listBoard", "UI_Jewel_Item", [this](Widget &row, const std::shared_ptr<Jewel> &jewel) {
				fillJewelRow(row, jewel);
				::setText(row, "describe", "");
				::setText(row, "btn", "装备");
				::onTap(row, "btn", [this, jewel] { putOn(*jewel); });
			}};
	findAs("btn", [this] { return list.inFirstRow("btn"); });
	list.whenEmpty("没有多余的宝石，萨尔沃那儿有");

	std::vector<std::shared_ptr<Jewel>> fitting;
	// What this partner wears already is left out, whichever place it is in. Free jewels and those
	// of other partners remain.
	std::ranges::copy_if(player().m_jewelList, std::back_inserter(fitting),
						 [this](const auto &jewel) { return jewel->ownerPos != place.stationId; });
	list.show(std::move(fitting));
}

// A partner wears one of a kind. The pop-up that led here shows what nobody wears any more.
void UI_jewel_select::putOn(const Jewel &jewel)
{
	// The place being filled is exempt: a ruby in place 2 keeps another ruby out of place 3, but
	// not out of place 2.
	auto same = player().m_jewelList.find([&](const Jewel &worn) {
		return worn.ownerPos == place.stationId && worn.posType != place.posType &&
			   worn.getJewelType() == jewel.getJewelType();
	});
	if (same)
		return front().toast("已装备了同种类的宝石：\n" + same->getName());
	request(SEND_JEWEL, C_JEW_PUTON).i(place.stationId).i(jewel.m_guid).i(place.posType).send();
	GameUIManager::closeUIFormByName("UI_jewel_info");
	closeForm();
}
