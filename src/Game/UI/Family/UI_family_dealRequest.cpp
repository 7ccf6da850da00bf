/*
 * Lists applicants and sends the verdict on one of them, or on all at once. Tapping a button
 * changes nothing on the screen: rows go only when `FamilyRequestsDone` brings the ids that were
 * settled. The records held by `players` are therefore the one list of who is still waiting.
 */
#include "Game/UI/Family/UI_family_dealRequest.h"

#include "Game/UI/Art/Avatars.h"
#include "message/ids/Family.h"
#include "message/Request.h"

#include <algorithm>

static void fill(Widget &row, const FamilyRequests::Row &applicant)
{
	row.name = std::to_string(applicant.id);
	showAvatar(widget(row, "icon"), {applicant.dataId});
	setText(row, "name", "LV" + std::to_string(applicant.level) + " " + applicant.name);
	setText(row, "state", "");
	setText(row, "fightNum", "战斗力：" + std::to_string(applicant.fightNum));
	for (auto [button, agreed] : {std::pair("btn_agree", 1), {"btn_reject", 0}})
		onTap(row, button,
			  [id = applicant.id, agreed] { request(SEND_FAMILY, C_GUILD_DEAL_APPLY).i(id).i(agreed).send(); });
}

void UI_family_dealRequest::create()
{
	FullScreen::create();
	show("UI_Family_dealRequest", Above::nothing, Below::nothing);
	FamilyRequests requests = given<FamilyRequests>();
	setText("curNum", "家族成员数量：" + requests.numStr);
	players = Rows<FamilyRequests::Row>(*this, "listLayer", "UI_Family_requestItem", fill);
	players.whenEmpty("没人在门口等，门闩可以松一松");
	players.show(requests.dataList);
	// The current records are asked, not those the form was opened with, so once the last row has
	// gone this gives the hint instead of a request.
	onTap("btn_oneKey", [this] {
		if (players.records().empty())
			front().toast("当前没有需要审核的申请");
		else
			request(SEND_FAMILY, C_GUILD_DEAL_APPLY_ALL).send();
	});
	on<FamilyRequestsDone>([this](const FamilyRequestsDone &news) { refreshItem(news.ids); });
}

// Shows the list again without the settled ids. With rows 5, 8 and 9 and `done` holding 8, rows 5
// and 9 stay in their order; an id that isn't listed changes nothing.
void UI_family_dealRequest::refreshItem(const std::vector<int> &done)
{
	std::vector<FamilyRequests::Row> left = players.records();
	std::erase_if(left, [&](const auto &each) { return std::ranges::find(done, each.id) != done.end(); });
	players.show(std::move(left));
}
