#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgChongZhi.h"

class PageView;

// What each VIP level allows, a page for each, and the pack that waits for it.
class UI_chongzhi_tequan : public PopUp
{
public:
	void create() override;

private:
	void addPages();
	void fillPage(int level);
	void turned();
	void refreshForm(const VipPrivileges &news);

	VipPrivileges levels;
	PageView *pageView = nullptr;
};
