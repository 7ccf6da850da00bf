#pragma once

#include "Game/objs/Friend.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"

// The player's friends, to whom he gives energy; others whom he could invite; and the energy that friends have given
// him. Each list is asked for when its tab is chosen, and its page shows once the list is there.
class UI_friend : public FullScreen
{
public:
	void create() override;

private:
	using Person = std::shared_ptr<Friend>;

	void showMyFriends();
	void showRecommand();
	void showAssist();
	Rows<Person> &page(int tab);
	void search();

	struct Page
	{
		Ref<Widget> board;
		Rows<Person> rows;
	};
	std::array<Page, 3> pages;
	Tabs tabs;
	bool isFirst = true; // the friends weren't shown yet
};
