/*
 * Shows a paged log in a scrolling list. Each FamilyLog that arrives replaces the kept page and
 * empties the list, after which the frame hook turns one record into a row per frame until it has
 * caught up. The paging buttons only send a request, and the list changes when an answer comes.
 */
#include "Game/UI/Family/UI_family_rizhi.h"

#include "message/ids/Family.h"
#include "message/Request.h"
#include "platform/widget/ListView.h"
#include "platform/widget/TextLabel.h"

void UI_family_rizhi::create()
{
	PopUp::create();
	show("UI_Family_rizhi");
	Widget &place = widget("scroll");
	place.visible = false;
	entries = &place.parent()->make<ListView>();
	entries->name = "entries";
	entries->setBox(place.box());
	entries->setGap(15);
	entries->setItemModel("UI_Family_rizhi_item");

	onTap("bt_up", [this] { turnTo(log.curPage - 1); });
	onTap("bt_down", [this] { turnTo(log.curPage + 1); });
	on<FamilyLog>([this](const FamilyLog &page) { updatePage(page); });
	onFrame([this](float) {
		if (built < log.entries.size())
			addEntry(log.entries[built++]);
	});
}

void UI_family_rizhi::turnTo(int page) const { request(SEND_FAMILY, C_GUILD_LOG_VIEW).i(page).send(); }

void UI_family_rizhi::updatePage(const FamilyLog &page)
{
	log = page;
	// Counting from 0 again goes with the cleared list, so a page that was only half built is
	// dropped cleanly.
	built = 0;
	entries->clear();
	entries->scrollToTop(0.1f);
	setText("page_num", std::to_string(log.curPage) + "/" + std::to_string(log.allPage));
	// On page 1 of 3 only "bt_down" shows and on page 3 of 3 only "bt_up", which keeps turnTo
	// within the range.
	setVisible("bt_up", log.allPage > 1 && log.curPage > 1);
	setVisible("bt_down", log.allPage > 1 && log.curPage < log.allPage);
}

void UI_family_rizhi::addEntry(const FamilyLog::Entry &entry)
{
	enum Sign
	{
		date = 1,
		lineBelow = 2
	};
	constexpr float width = 550, besideDate = 180;
	Widget &row = entries->appendModel();
	::setVisible(row, "riqi", entry.rizhi_sign == date);
	::setVisible(row, "line", entry.rizhi_sign == lineBelow);
	Widget &area = ::widget(row, "textQu");
	auto &text = area.make<TextLabel>("", 25.0f);
	text.anchor = {0, 0};
	text.at.x = entry.rizhi_sign == date ? besideDate : 0;
	text.setArea(width);
	text.setTextStroke();
	text.setPlayerMarkup(entry.rizhi_info);
	// The row grows only by what the text lacks: 90 of text in an area of 60 adds 30, while 40
	// adds nothing.
	row.resize({row.size.width, row.size.height + std::max(0.0f, text.textSize().height - area.size.height)});
	entries->layOut();
}
