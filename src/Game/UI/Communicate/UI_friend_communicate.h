#pragma once

#include "Game/UI/Boards/PopUp.h"

struct FriendToMeet
{
	int player = 0;
	std::string name;
};

// What can be done with a friend: leave him a word, look at his team, part from him. Opened with a `FriendToMeet`.
class UI_friend_communicate : public PopUp
{
public:
	void create() override;

private:
	Widget &board(const std::string &layout);
	void showLeaveWords();
	void deleteFriend();

	FriendToMeet friendToMeet;
	std::map<std::string, Ref<Widget>> boards; // built so far
};
