#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgGift.h"

// Gifts for coming on several days of the closed test without a break.
class UI_fengceqiandao : public FullScreen
{
public:
	void create() override;

private:
	void updateForm(const TestSignList &days);
};
