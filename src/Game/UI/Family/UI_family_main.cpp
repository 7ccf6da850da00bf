/*
 * Shows the families collected so far in the account's `MsgFamily` and lets the player apply,
 * search or found one. The messages carry no rows to this screen: `FamilyListChanged` only says
 * that the shared list has changed, and `refreshList` rebuilds the rows from it. An empty optional
 * at the end of the rows stands for the button that asks for more.
 */
#include "Game/UI/Family/UI_family_main.h"

#include "message/Account.h"
#include "message/ids/Family.h"
#include "message/Request.h"
#include "platform/base/Text.h"

static void fill(Widget &row, const std::optional<FamilyRecord> &record)
{
	setVisible(row, "moreSearch", !record);
	setVisible(row, "poster", record.has_value());
	// The request carries the number of families already held, so with 20 known it sends 20. It is
	// counted in the shared list, because the shown rows include the extra one.
	onTap(row, "moreSearch",
		  [] { request(SEND_FAMILY, C_GUILD_PLAYER_VIEW).i(std::ssize(account<MsgFamily>().familyDataList)).send(); });
	row.name = record ? std::to_string(record->id) : "more";
	// The row that asks for more has no record, so nothing below may run for it.
	if (!record)
		return;
	setNumber(row, "rankNum", record->rank);
	setText(row, "name", "家族：" + record->name + " LV." + std::to_string(record->level));
	setText(row, "master", "族长：" + record->masterName + " LV." + std::to_string(record->masterLevel));
	setText(row, "num", "成员：" + record->numStr);
	setText(row, "joinCondition", "加入条件：" + record->condition);
	setText(row, "voice", "家族宣言：" + oneLine(record->voice));
	setText(row, "btn_request", record->isClick ? "申请" : "已申请");
	setEnabled(row, "btn_request", record->isClick);
	onTap(row, "btn_request", [id = record->id] { request(SEND_FAMILY, C_GUILD_APPLY).i(id).send(); });
}

void UI_family_main::create()
{
	FullScreen::create();
	show("UI_Family_main", Above::nothing);
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg11.jpg", 100);
	families = Rows<std::optional<FamilyRecord>>(*this, "listLayer", "UI_Family_item", fill);
	families.whenEmpty("还没有一家点灯，您来点头一盏");
	onTap("btn_search", [this] { search(); });
	onTap("btn_create", lead("UI_family_create"));
	on<FamilyListChanged>([this](const FamilyListChanged &news) { refreshList(news.isLast); });
}

void UI_family_main::free() { account<MsgFamily>().familyDataList.clear(); }

void UI_family_main::refreshList(std::optional<bool> isLast)
{
	// News without the flag leaves the last answer in force. With 12 families known and `isLast`
	// false, 13 rows are shown; a later message without the flag still keeps the extra row.
	lastCame = isLast.value_or(lastCame);
	const auto &known = account<MsgFamily>().familyDataList;
	std::vector<std::optional<FamilyRecord>> rows(known.begin(), known.end());
	if (!lastCame)
		rows.push_back({});
	families.show(std::move(rows));
}

void UI_family_main::search()
{
	// An empty name is stopped here with a hint and never reaches the server.
	std::string name = widget("searchText").text();
	if (name.empty())
		front().toast("请输入家族名称");
	else
		request(SEND_FAMILY, C_GUILD_SEARCH).s(name).send();
}

void UI_family_create::create()
{
	PopUp::create();
	show("UI_Family_create");
	setNumber("price", MsgFamily::createCost);
	onTap("btn_create", [this] { request(SEND_FAMILY, C_GUILD_CREATE).s(widget("inputText").text()).send(); });
}
