#pragma once

#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Boards/PopUp.h"
#include "platform/widget/PageView.h"

// Who may come: the faces of the three groups that partners are recruited from, fifteen to a page.
class UI_shop_enlistView : public PopUp
{
public:
	void create() override;

private:
	void showView(int tab);
	void fillPages(int tab);
	void showPageNumber();

	Tabs tabs;
	std::array<Ref<PageView>, 3> views; // each is built when it is first chosen
};
