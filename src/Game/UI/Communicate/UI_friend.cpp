/*
 * Shows friends, recommended players and energy gifts on three pages. Choosing a tab only sends
 * the request for its list; when the news of that list comes, the matching method fetches the
 * page, which is built on first use, and fills its rows. Built pages are kept and merely hidden or
 * shown. Rows share their Friend objects with the lists, so a flag changed by a tap is still
 * changed when the row is filled again.
 */
#include "Game/UI/Communicate/UI_friend.h"

#include "Game/Cons/Looks.h"
#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/objs/SortOrders.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Communicate/Saying.h"
#include "Game/UI/Communicate/UI_friend_communicate.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/ids/Friend.h"
#include "message/MsgFriend.h"
#include "platform/widget/MyGui.h"

using Person = std::shared_ptr<Friend>;

// These numbers index the requests, the looks and the pages, so all of them have to keep this
// order.
enum
{
	myFriends,
	recommended,
	gifts
};

// ---- the rows ----

static void fillPerson(Widget &row, const Person &person)
{
	showAvatar(widget(row, "icon"), {person->m_dataId, person->m_fashionId});
	setText(row, "playerInfo", "LV" + std::to_string(person->m_level) + " " + person->m_name);
	setText(row, "battleNum", "战斗力：" + std::to_string(person->m_battleNum));
	// Emptied for every kind of row; friends and recommended players write their own state after
	// this call.
	setText(row, "playerState", "");
}

// Whether the gift has arrived is for the server to say: until then the friend keeps his place.
static void giveEnergy(Widget &row, int guid)
{
	// The flag is lowered in the player's list, so the button stays off when the row is filled
	// again. A friend who is no longer in the list is skipped here, yet the request still goes
	// out.
	if (auto person = player().m_friendList.find([guid](const Friend &each) { return each.m_guid == guid; }))
		person->isGiveEnergy = false;
	setEnabled(row, "btn_assist", false);
	request(SEND_FRIEND, C_FRIEND_GIVE).i(1).i(guid).send(false);
}

static void fillFriend(Widget &row, const Person &person)
{
	fillPerson(row, person);
	setText(row, "playerState", person->m_isOnline ? "在线" : "离线");
	widget(row, "playerState").setTextColor(wordColor(person->m_isOnline ? color_LightGreen : color_Grey));
	setEnabled(row, "btn_assist", person->isGiveEnergy);
	onTap(row, "btn_assist", [&row, guid = person->m_guid] { giveEnergy(row, guid); });
	onTap(row, "btn_communicat", [person] {
		open("UI_friend_communicate", FriendToMeet{person->m_guid, person->m_name});
	});
}

// Each of them is invited once, until others are recommended. Whoever was searched for may be a friend already.
static void fillRecommended(Widget &row, const Person &person)
{
	fillPerson(row, person);
	// Looked up by id among the player's friends: one who is found gets the words for it in place
	// of the invite button.
	bool known =
		player().m_friendList.find([&](const Friend &each) { return each.m_guid == person->m_guid; }) != nullptr;
	setText(row, "playerState", known ? "已是好友" : "");
	setVisible(row, "btn_invite", !known);
	onTap(row, "btn_view", [guid = person->m_guid] { viewLineup(guid); });
	setEnabled(row, "btn_invite", person->m_isInvite);
	onTap(row, "btn_invite", [&row, person] {
		request(SEND_FRIEND, C_FRIEND_ADD).i(person->m_guid).send();
		// `m_isInvite` means that he can still be invited. It is lowered on the shared object, so
		// scrolling or filling again doesn't bring the button back.
		person->m_isInvite = false;
		setEnabled(row, "btn_invite", false);
	});
}

static void fillGift(Widget &row, const Person &person)
{
	fillPerson(row, person);
	onTap(row, "btn_view", [guid = person->m_guid] { viewLineup(guid); });
	// The row isn't removed here; it goes when a new list of gifts is shown.
	onTap(row, "btn_get", [guid = person->m_guid] { request(SEND_FRIEND, C_FRIEND_GAIN).i(guid).send(); });
}

// ---- the pages ----

void UI_friend::create()
{
	FullScreen::create();
	show("ui_friend", Above::nothing);
	tabs = Tabs(*layer, {"check_myFriends", "check_recommand", "check_assist"}, [](int tab) {
		// Indexed by tab. Choosing a tab asks each time, even if its page is built already.
		static const int lists[] = {C_FRIENDS_LIST, C_RANDS_LIST, C_REQS_LIST};
		request(SEND_FRIEND, lists[tab]).send();
	});
	tabs.select(myFriends);

	on<FriendsChanged>([this] { showMyFriends(); });
	on<RecommendedChanged>([this] { showRecommand(); });
	on<EnergyGiftsChanged>([this] { showAssist(); });
	on<EnergyGiven>([] { front().toast("援助成功！"); });
}

// The page of a tab, built when its list has come for the first time; it comes to the front if its tab is chosen.
Rows<UI_friend::Person> &UI_friend::page(int tab)
{
	// What sets the three pages apart: their layouts, the line for an empty list and the function
	// that fills a row.
	struct Look
	{
		const char *page, *row, *nobody;
		void (*fill)(Widget &row, const Person &person);
	};
	static const Look looks[] = {
		{"ui_friend_list", "ui_friend_listItem", "好友的钩子都空着，先挂一盏", fillFriend},
		{"ui_friend_search", "ui_friend_searchItem", "这一批都回家吃饭了，换一批", fillRecommended},
		{"ui_friend_inviteList", "ui_friend_inviteItem", "这会儿没人送精力，您先送也行", fillGift},
	};
	Page &page = pages[size_t(tab)];
	// Done once for each page; later calls go straight on to the visibility below.
	if (!page.board) {
		Widget &place = widget("showLayer");
		auto board = MyGui::createGui(looks[tab].page);
		place.add(board);
		// Stretched over the whole place, whatever size the layout has.
		board->setBox({0, 0, place.size.width, place.size.height});
		page.board = Ref(*board);
		page.rows = {*board, "listLayer", looks[tab].row, looks[tab].fill};
		page.rows.whenEmpty(looks[tab].nobody);
		// These buttons belong to the board, so they can be wired only after it was added to the
		// screen.
		if (tab == recommended) {
			onTap("btn_search", [this] { search(); });
			onTap("moreSearch", [] { request(SEND_FRIEND, C_RANDS_LIST).send(); });
		}
		if (tab == gifts)
			onTap("btn_getAll", [] { request(SEND_FRIEND, C_FRIEND_GAINALL).i(1).send(); });
	}
	// Goes by the chosen tab, not by `tab`: if the gifts arrive after the player has gone back to
	// his friends, their page is filled but stays hidden.
	for (int other = myFriends; other <= gifts; other++)
		if (pages[size_t(other)].board)
			pages[size_t(other)].board->visible = other == tabs.chosen();
	return page.rows;
}

// Copies the pointers, not the people.
static std::vector<Person> all(const List<Friend> &people) { return {people.begin(), people.end()}; }

void UI_friend::showMyFriends()
{
	List<Friend> &friends = player().m_friendList;
	// Sorts the player's own list in place, before its order is copied into the rows.
	friends.sort(sortFriend);
	page(myFriends).show(all(friends));
	setText("curFriendNum", std::to_string(friends.size()) + "/100");
	// The flag falls with the first list, whatever its length, so the advice comes at most once
	// for each screen, and only if that first list was empty.
	if (std::exchange(isFirst, false) && friends.size() == 0)
		letGuideSpeak(*layer, "您可以在推荐好友中邀请小伙伴们，在对方同意您的邀请后，就可互相援助精力了哦！");
}

void UI_friend::showRecommand() { page(recommended).show(all(account<MsgFriend>().randList)); }

void UI_friend::showAssist()
{
	page(gifts).show(all(account<MsgFriend>().assistList));
	setNumber("leftNum", account<MsgFriend>().leftGetNum);
}

void UI_friend::search()
{
	std::string name = widget("searchName").text();
	// An empty name is passed over in silence; canSay alone would answer it with a toast.
	if (!name.empty() && canSay(name))
		request(SEND_FRIEND, C_FRIEND_SEARCH).s(name).send();
}
