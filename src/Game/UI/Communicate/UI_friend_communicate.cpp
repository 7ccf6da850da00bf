/*
 * Offers what can be done with one friend, whom it keeps from its opening. Leaving a word and
 * parting each use a board laid over this one, which is loaded when first wanted and then hidden
 * and shown again.
 */
#include "Game/UI/Communicate/UI_friend_communicate.h"

#include "Game/Cons/Requests.h"
#include "Game/UI/Communicate/Saying.h"
#include "message/ids/Friend.h"

void UI_friend_communicate::create()
{
	PopUp::create();
	show("ui_friend_communicate");
	friendToMeet = given<FriendToMeet>();
	setText("textAsk", "想和你的好友 " + friendToMeet.name + "\n干点啥呢？");
	onTap("btn_leaveWords", [this] { showLeaveWords(); });
	onTap("btn_viewInfo", [this] { viewLineup(friendToMeet.player); });
	onTap("btn_delete", [this] { deleteFriend(); });
}

// A board over this one. It stays as the player has left it.
Widget &UI_friend_communicate::board(const std::string &layout)
{
	// The first access puts in an empty Ref, and that is what tells the next line to load the
	// board.
	Ref<Widget> &board = boards[layout];
	if (!board) {
		board = Ref(load(layout, 1));
		::onTap(*board, "btn_cancel", [board = board.get()] { board->visible = false; });
	}
	board->visible = true;
	return *board;
}

void UI_friend_communicate::showLeaveWords()
{
	Widget &letter = board("ui_friend_leaveWords");
	::onTap(letter, "btn_send", [this, &letter] {
		std::string words = widget("inputWords").text();
		// Refused words leave the letter open for the player to change.
		if (!canSay(words))
			return;
		request(SEND_FRIEND, C_LEVEL_WORD).i(friendToMeet.player).s(words).send();
		letter.visible = false;
	});
}

void UI_friend_communicate::deleteFriend()
{
	Widget &question = board("ui_friend_delete");
	::setText(question, "playerName", friendToMeet.name);
	::onTap(question, "btn_ok", [this] {
		request(SEND_FRIEND, C_FRIEND_DELETE).i(friendToMeet.player).send();
		// Asked for after the deletion, so that the new list can come without him.
		request(SEND_FRIEND, C_FRIENDS_LIST).send();
		closeForm();
	});
}
