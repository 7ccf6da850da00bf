/*
 * Lists the attempts of a series of snatches and hands over what they have won. create() writes
 * the outcome above the list, and addLines() adds one line per attempt from the same payload. The
 * button leads to fetch(), which closes this form and passes the awards on to the item board.
 */
#include "Game/UI/Grab/UI_grab_ten.h"

#include "Game/Cons/Looks.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "message/MsgGrab.h"
#include "message/UIMessage.h"
#include "platform/widget/ListView.h"

// The last attempt is the one that has won: a series ends with it.
static std::string outcome(const TenSnatches &snatches)
{
	const std::string tries = std::to_string(snatches.resForm.size());
	std::string text = "[s 25][c 0xFFFF00]抢夺[c 0x00FF00]" + tries + "[c 0xFFFF00]次，";
	if (snatches.grabId <= 0)
		return text + "[s 30][c 0x7D7D7D]没有抢到碎片";
	const PieceCfg &piece = recordOrEmpty<PieceCfg>(snatches.grabId);
	// The colour table is read one place beyond the quality, so a piece of quality 0 takes entry
	// 1.
	return text + "第[c 0x00FF00]" + tries + "[c 0xFFFF00]次抢到[s 30][c " + colorCfg_RGB[size_t(piece.quality) + 1] +
		   "]" + piece.name;
}

void UI_grab_ten::create()
{
	PopUp::create();
	show("ui_grab_ten");
	TenSnatches snatches = given<TenSnatches>();
	setMarkup("textResult", outcome(snatches));
	addLines();
	setText("btn_getReward", "自动抽取" + std::to_string(snatches.resForm.size()) + "次");
	onTap("btn_getReward", [this] { fetch(); });
}

void UI_grab_ten::addLines()
{
	Widget &place = widget("listLayer");
	auto list = std::make_shared<ListView>();
	list->resize(place.size);
	// The template in the layout stays as it is; its copy is made visible for the lines.
	auto model = widget("itemModel").clone();
	model->visible = true;
	list->setItemModel(model);
	place.add(list);
	int number = 0;
	for (const auto &[exp, silver, energy] : given<TenSnatches>().resForm) {
		Widget &line = list->appendModel();
		::setText(line, "itemTitle", "第" + std::to_string(++number) + "次");
		::setMarkup(line, "yinbi_num", "[s 25]+" + std::to_string(silver));
		::setMarkup(line, "exp_num", "[s 25]+" + std::to_string(exp));
		::setMarkup(line, "textJingli", "[s 30][c 0xFFFF00]精力[c 0xFF0000]-" + std::to_string(energy));
	}
	list->jumpToTop();
}

void UI_grab_ten::fetch()
{
	// Taken before the form closes, because both the fragment's number and the awards are needed
	// afterwards.
	TenSnatches snatches = given<TenSnatches>();
	closeForm();
	// Only a series that won a fragment goes back to the treasures first; the awards open in
	// either case.
	if (snatches.grabId > 0)
		GameUIManager::returnToUI("UI_grab");
	open("UI_getitem", RewardList{"抽取奖励", "恭喜主人获得", snatches.awardForm});
}
