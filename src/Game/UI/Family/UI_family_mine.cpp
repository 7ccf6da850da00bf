/*
 * Keeps a copy of the family's data in `family`, and reads the members from the list shared
 * through the account's `MsgFamily`. Messages renew the copy in whole or in part, and the menus
 * are built from it at the moment of the tap. `openManagement` offers what concerns the family,
 * `openAffairs` what concerns one member, with `affairsWith` deciding by the two posts. The menu
 * entries mostly send requests.
 */
#include "Game/UI/Family/UI_family_mine.h"

#include "Game/Cons/Looks.h"
#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Bars/FamilyMenu.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Boards/UI_menu.h"
#include "Game/UI/Family/FamilyWords.h"
#include "Game/UI/GameUIManager.h"
#include "message/Account.h"
#include "message/ids/Family.h"
#include "message/ids/Friend.h"
#include "message/ids/Ui.h"
#include "message/UIMessage.h"
#include "platform/base/Text.h"

// ---- the members ----

// How long he has been away, in hours and then in days.
static void showPresence(Widget &label, int hours)
{
	// The change to days comes after 24: 24 still reads as 24 hours, 25 as 1 day and 49 as 2 days,
	// since the division drops the rest. Zero or less means online.
	label.setText(hours > 24  ? "离线" + std::to_string(hours / 24) + "天"
				  : hours > 0 ? "离线" + std::to_string(hours) + "小时"
							  : "在线");
	label.setTextColor(wordColor(hours > 0 ? color_Grey : color_B));
}

// A post that is neither leader nor elder is shown as an ordinary member.
static void showPost(Widget &label, int post)
{
	label.setText(post == FAMILY_LEADER ? "族长" : post == FAMILY_ELDER ? "长老" : "族员");
	label.setTextColor(wordColor(post == FAMILY_LEADER ? color_Title : post == FAMILY_ELDER ? color_A : color_C));
}

static void fill(Widget &row, const FamilyMemberRecord &member)
{
	row.name = std::to_string(member.id);
	showAvatar(widget(row, "head"), {member.dataId});
	onTap(row, "head", [id = member.id] { viewLineup(id); });
	showPresence(widget(row, "onlineState"), member.offLineTime);
	showPost(widget(row, "zhiwu"), member.work);
	// A rank of zero or less is written as not being on the arena's list.
	setText(row, "info",
			member.name + " LV" + std::to_string(member.level) + "\n战斗力：" + std::to_string(member.fightNum) +
				"\n竞技场排名：" + (member.rank > 0 ? std::to_string(member.rank) : "未入榜") + "\n" +
				std::to_string(member.activeDayNum) + "日个人活跃值：" + std::to_string(member.activeNum));
	setVisible(row, "bt_mobai", false);
}

// ---- the screen ----

void UI_family_mine::create()
{
	FullScreen::create();
	show("UI_Family_mine", Above::nothing, Below::nothing);
	layer->add(createFamilyMainMenu(), 2);
	members = Rows<FamilyMemberRecord>(*this, "scroll", "UI_Family_mine_item",
									   [this](Widget &row, const FamilyMemberRecord &member) {
										   // The explicit `::` is needed because inside the lambda
										   // the form's own `onTap` would hide the free one that
										   // takes a row. Only the id is captured, so
										   // `openAffairs` looks the member up afresh when tapped.
										   fill(row, member);
										   ::onTap(row, "bt_zuwu", [this, id = member.id] { openAffairs(id); });
									   });
	onTap("bt_rizhi", [] { request(SEND_FAMILY, C_GUILD_LOG_VIEW).i(1).send(); });
	onTap("bt_guanli", [this] { openManagement(); });

	on<FamilyInfo>([this](const FamilyInfo &news) { refreshData(news); });
	// These three messages bring only a part of the data and are merged into `family`. That way
	// the writing sheet and the settings start from the current values when they are opened later.
	// The manifesto isn't shown on this screen, so it is only stored.
	on<FamilyNotice>([this](const FamilyNotice &news) {
		family.notice = news.text;
		showNotice();
	});
	on<FamilyManifesto>([this](const FamilyManifesto &news) { family.voice = news.text; });
	on<FamilyJoinRule>([this](const FamilyJoinRule &news) {
		family.joinType = news.type;
		family.joinLevel = news.level;
	});
}

// Whoever is no longer in the family has nothing left to choose or to write there.
void UI_family_mine::free()
{
	// The list is shared through the account and would otherwise outlive the screen.
	account<MsgFamily>().memberDataList.clear();
	for (const char *board : {"UI_menu", "UI_family_changeNotice", "UI_family_option", "UI_family_dealRequest"})
		GameUIManager::closeUIFormByName(board);
}

// The news replaces the whole copy, but the members aren't taken from it: the account's list must
// already be filled when this runs. The management button follows `myWork`, so a change of post
// shows with the next `FamilyInfo`. A `needExp` of zero or less is written as the highest level
// reached.
void UI_family_mine::refreshData(const FamilyInfo &news)
{
	family = news;
	setText("familyName", family.name + " LV." + std::to_string(family.level));
	setText("info", "家族成员：" + family.num + "\n总活跃值：" + std::to_string(family.activeNum) + "\n升级所需：" +
						(family.needExp > 0 ? std::to_string(family.needExp) : "已满级"));
	showNotice();
	setVisible("bt_guanli", family.myWork == FAMILY_LEADER || family.myWork == FAMILY_ELDER);
	members.show(account<MsgFamily>().memberDataList);
}

// Called for a full refresh as well as for a new notice, so both put the text through the same
// steps. `oneLine` is applied before the markup is set.
void UI_family_mine::showNotice() { widget("gonggao").setPlayerMarkup(oneLine(family.notice)); }

// ---- what can be done ----

static std::function<void()> ask(int command)
{
	return [=] { request(SEND_FAMILY, command).send(); };
}
// The overload for commands that concern one member, whose id follows the command.
static std::function<void()> ask(int command, int member)
{
	return [=] { request(SEND_FAMILY, command).i(member).send(); };
}

// The same after a question.
static std::function<void()> confirm(const std::string &question, std::function<void()> act)
{
	// Returns an action that asks first; `act` is handed to the question's confirming choice and
	// isn't run here.
	return [=] { front().ask({question, "确定", act, "取消"}); };
}

void UI_family_mine::openManagement() const
{
	// The texts and the rule are copied into the entries as the menu is built, so each sheet opens
	// with what `family` held at that moment. An elder gets these four entries, the leader also
	// the one that dissolves the family.
	std::vector<MenuEntry> entries = {
		{"加入申请", ask(C_GUILD_APPLY_LIST)},
		{"修改公告", lead("UI_family_changeNotice", FamilyWords{FamilyWords::notice, family.notice})},
		{"修改宣言", lead("UI_family_changeNotice", FamilyWords{FamilyWords::manifesto, family.voice})},
		{"家族设置", lead("UI_family_option", FamilyJoinRule{family.joinType, family.joinLevel})},
	};
	if (family.myWork == FAMILY_LEADER)
		entries.push_back({"解散家族", confirm("您确定要解散家族吗？", ask(C_GUILD_DISSOLVEGUILD))});
	createFamilyMenu("家族管理", entries);
}

static void explainActivity(int today)
{
	createShuoMingLayer("活跃值说明", "1. 家族成员每消耗1点体力，家族就可以获得1点活跃值。\n\n"
									  "2. 活跃值用于家族升级，当总活跃值达到升级所需时，家族自动升级。\n\n"
									  "3. 团队新副本的开启与家族商店中的物品兑换有家族等级的条件限制。\n\n"
									  "4. 家族成员每人每天最多可为家族提供400点活跃值。\n\n"
									  "5. 今天您为家族贡献的活跃值为：" +
										  std::to_string(today) + "/400");
}

static void chatWith(const std::string &name)
{
	// Kind and name of the chat are left in the shared `UIMessage`, because the request itself
	// carries neither of them.
	account<UIMessage>().chatType = CHAT_PRIVATE;
	account<UIMessage>().chatName = name;
	request(SEND_UI, C_CHAT_FORM_REQUEST).i(1).send();
}

static std::vector<MenuEntry> ownAffairs(const FamilyMemberRecord &self, int ownPost)
{
	std::vector<MenuEntry> entries;
	// A leader isn't offered to quit. He can hand over his post through another member's menu, or
	// dissolve the family through the management menu.
	if (ownPost != FAMILY_LEADER)
		entries.push_back({"退出家族", confirm("\n您确定要退出家族吗？\n"
											   "退出家族后在1小时内不能加入其他家族，在24小时内不能加入本家族。",
											   ask(C_GUILD_QUITFAMILY))});
	entries.push_back({"活跃值说明", [today = self.curActiveNum] { explainActivity(today); }});
	return entries;
}

// The entries add up by post. A leader gets five for an elder: chat, friend, dismissal, transfer
// and expulsion. An elder gets three for an ordinary member and two for another elder. The player
// himself is recognised by his id and gets a different list altogether.
std::vector<MenuEntry> affairsWith(const FamilyMemberRecord &member, int ownPost)
{
	int id = member.id;
	if (id == player().m_guid)
		return ownAffairs(member, ownPost);
	// An empty result makes `openAffairs` open no menu at all.
	if (ownPost == FAMILY_LEADER && member.work == FAMILY_LEADER)
		return {};
	std::vector<MenuEntry> entries = {
		{"私聊", [name = member.name] { chatWith(name); }},
		{"加好友", [id] { request(SEND_FRIEND, C_FRIEND_ADD).i(id).send(); }},
	};
	if (ownPost == FAMILY_LEADER) {
		bool elder = member.work == FAMILY_ELDER;
		entries.push_back(
			{elder ? "撤职长老" : "任命长老", ask(elder ? C_GUILD_PATRIARCH_OFF : C_GUILD_PATRIARCH_ON, id)});
		entries.push_back(
			{"转让族长", confirm("您确定要将族长职位转让给" + member.name + "吗？", ask(C_GUILD_TRANS_MASTER, id))});
	}
	// An elder may expel only ordinary members, while the leader may expel elders too.
	if (ownPost == FAMILY_LEADER || (ownPost == FAMILY_ELDER && member.work == FAMILY_MEMBER))
		entries.push_back(
			{"踢出家族", confirm("您确定要将" + member.name + "踢出家族吗？", ask(C_GUILD_KICKFAMILYMEMBER, id))});
	return entries;
}

// The list may have been replaced since the row was drawn.
void UI_family_mine::openAffairs(int memberId) const
{
	// The id is searched in the present list and the post taken from there. If the member has gone
	// meanwhile, nothing matches and the tap has no effect.
	for (const FamilyMemberRecord &member : account<MsgFamily>().memberDataList)
		if (member.id == memberId)
			if (auto entries = affairsWith(member, family.myWork); !entries.empty())
				return createFamilyMenu("族务", entries);
}
