#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Boards/PopUp.h"

class PageView;

// What a treasure hunt may find.
struct HuntPrizes
{
	Rewards data_hanjian; // the best
	Rewards data_xiyou;
	Rewards data_putong;
};

// The prizes of the treasure hunt on three tabs, twelve to a page.
class UI_mufu_valuableView : public PopUp
{
public:
	void create() override;

private:
	void showTab(int tab);
	void showPage(PageView &view, const Rewards &prizes);
	PageView &addPages(const Rewards &prizes);

	HuntPrizes all;
	std::array<PageView *, 3> views{}; // each from the first time it was shown
	Tabs tabs;
};
